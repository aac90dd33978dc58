import { countWrites, detailsOf, failureMessage, tellInFrame, useRouter, whenReadAgain } from "@trevon/core";
import { createContext, type ReactNode, useContext, useEffect, useRef, useState } from "react";

/** What the page shows is being changed already, by this visit or an earlier one. */
export const PageBusy = createContext(false);

/**
 * What a press sends to the backend: one request at a time, with the message of the one that failed.
 * Only who is still on the same page is led on by the answer; who has left it is told of a failure in the frame.
 * There `part` names the part of the page that has sent it, where the page has several, and `report` gives what an
 * answer says that is the only account of what was done.
 */
export function useRequest(part?: string, report?: (answer: any) => ReactNode) {
  const router = useRouter();
  const isPageBusy = useContext(PageBusy);
  const running = useRef(false);
  const isThere = useRef(false);
  const [busy, setBusy] = useState(false);
  const [errorMessage, setErrorMessage] = useState<string | null>(null);
  useEffect(() => {
    isThere.current = true;
    return () => {
      isThere.current = false;
    };
  }, []);

  const send = async <T>(
    request: () => Promise<T> | undefined,
    onSuccess?: (answer: T | undefined) => void,
  ) => {
    if (running.current) return;
    const { visit } = router;
    const tellAway = tellInFrame(part);
    running.current = true;
    setBusy(true);
    setErrorMessage(null);
    try {
      const before = countWrites();
      const sent = request();
      // A press that writes does so at once.
      const writes = countWrites() > before;
      const answer = await sent;
      if (router.visit === visit) onSuccess?.(answer);
      else if (writes) tellAway(undefined, report?.(answer));
    } catch (failure) {
      if (!isThere.current) tellAway(failure);
      setErrorMessage(failureMessage(failure));
      // Nothing is offered anew before the page shows what became of it.
      if (detailsOf(failure).unanswered) await whenReadAgain();
    } finally {
      running.current = false;
      setBusy(false);
    }
  };
  const dismiss = () => setErrorMessage(null);
  /** For an `AlertDialog` that tells of the failure. */
  const failure = {
    open: errorMessage !== null,
    title: "Atenção!",
    message: errorMessage,
    onClose: dismiss,
  };
  return { busy: busy || isPageBusy, isSending: busy, errorMessage, send, dismiss, failure, isThere };
}
