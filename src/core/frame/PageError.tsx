/*
 * Fills a PageNotice with the wording of a failure and a button to try again.
 */
import type { ReactNode } from "react";
import { PageNotice } from "./PageNotice";

interface Props {
  /**
   * An empty string counts as no message and gives the general text.
   */
  message?: string;
  /**
   * Left out, the button loads the whole page again.
   */
  onRetry?: () => void;
  /** Other ways on. */
  children?: ReactNode;
}

/** A full-page failure with a way on. */
export const PageError = ({ message, onRetry = () => window.location.reload(), children }: Props) => (
  <PageNotice
    title="Algo deu errado"
    text={message || "Ocorreu um erro inesperado. Tente novamente em alguns instantes."}
    action="Tentar novamente"
    onAction={onRetry}
  >
    {children}
  </PageNotice>
);
