import { type Load, PageLoading } from "@trevon/core";
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import RetryAlert from "../RetryAlert";

interface Props<T> {
  /** What `useLoad` gave. */
  load: Load<T>;
  /** Stands in the shape of what comes. */
  placeholder?: ReactNode;
  children: ReactNode | ((answer: T) => ReactNode);
}

/** Shows its content once the load has its answer, never that of earlier inputs; else why there is none. */
export default observer(function Loaded<T>({ load, placeholder = <PageLoading />, children }: Props<T>) {
  const { answer, loaded, outdated, errorMessage, reload } = load;
  const isThere = loaded && !outdated;
  return (
    <>
      {errorMessage && <RetryAlert message={errorMessage} onRetry={reload} sx={{ m: 1 }} />}
      {isThere && (typeof children === "function" ? children(answer as T) : children)}
      {!isThere && !errorMessage && placeholder}
    </>
  );
});
