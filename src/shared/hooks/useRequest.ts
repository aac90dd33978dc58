import { Failure, failureMessage, type Load, type Model } from "@trevon/core";
import { createContext, useContext, useEffect, useRef, useState } from "react";
import { earlierPress, type Options, sendPress } from "shared/sendPress";

const UNFINISHED = "O envio anterior desta página ainda não terminou. Aguarde um momento.";
const UNREAD = "Os dados desta página mudaram. Carregue-os novamente antes de salvar.";

/** What the page shows is being changed or read again, whoever asked for that; or it could not be read again. */
export const PageState = createContext<"busy" | "unread" | undefined>(undefined);

/** For an observer: the state of a page that shows these records. */
export function pageState({ busy, errorMessage }: Load<unknown>, records: Model[]) {
  if (busy || records.some(({ isWriting }) => isWriting)) return "busy";
  return errorMessage === null ? undefined : "unread";
}

export type PressOptions = Pick<Options<any>, "key" | "report">;

/**
 * What a press sends to the backend: one request at a time, with the message of the one that failed. While a
 * request from an earlier visit of the page is under way, it is busy too. Where the page has several parts, each names
 * its `heading`.
 */
export function useRequest(heading?: string, { key, report }: PressOptions = {}) {
  const state = useContext(PageState);
  const [earlier, setEarlier] = useState(() => earlierPress(heading, key));
  const [isSending, setSending] = useState(false);
  const [errorMessage, setErrorMessage] = useState<string | null>(null);
  const isRunning = useRef(false);
  const isThere = useRef(false);

  useEffect(() => {
    isThere.current = true;
    earlier?.then(() => setEarlier(undefined));
    return () => {
      isThere.current = false;
    };
  }, [earlier]);

  const send = async <T>(
    request: () => Promise<T> | T,
    onSuccess?: (answer: T) => void,
    onFailure?: (reason: unknown) => void,
  ) => {
    if (isRunning.current) return;
    isRunning.current = true;
    setSending(true);
    setErrorMessage(null);
    const ask = () => {
      // Some controls stay enabled meanwhile.
      if (earlier) throw new Failure({ message: UNFINISHED, statusCode: 409 });
      if (state === "unread") throw new Failure({ message: UNREAD, statusCode: 409 });
      return request();
    };
    const handleFailure = (reason: unknown) => {
      setErrorMessage(failureMessage(reason));
      onFailure?.(reason);
    };
    await sendPress(ask, handleFailure, {
      heading,
      key,
      report,
      onSuccess,
      isThere: () => isThere.current,
    });
    isRunning.current = false;
    setSending(false);
  };
  const dismiss = () => setErrorMessage(null);
  /** For an `AlertDialog` that tells of the failure. */
  const failure = {
    open: errorMessage !== null,
    title: "Atenção!",
    message: errorMessage,
    onClose: dismiss,
  };
  /** A press of this or an earlier visit is under way. Fields rest meanwhile. */
  const isPressed = isSending || earlier !== undefined;
  /** The same, or the page is being read again. Buttons rest meanwhile. */
  const busy = isPressed || state === "busy";
  return { busy, isPressed, isSending, errorMessage, send, dismiss, failure, isThere };
}
