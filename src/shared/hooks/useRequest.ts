import { failureMessage, useRouter } from "@trevon/core";
import { useRef, useState } from "react";

/**
 * What a press sends to the backend: one request at a time, with the message of the one that failed.
 * Only who is still on the same page is led on by the answer.
 */
export function useRequest() {
  const router = useRouter();
  const running = useRef(false);
  const [busy, setBusy] = useState(false);
  const [errorMessage, setErrorMessage] = useState<string | null>(null);

  const send = async <T>(
    request: () => Promise<T> | undefined,
    onSuccess?: (answer: T | undefined) => void,
  ) => {
    if (running.current) return;
    const { pathname } = router;
    running.current = true;
    setBusy(true);
    setErrorMessage(null);
    try {
      const answer = await request();
      if (router.pathname === pathname) onSuccess?.(answer);
    } catch (failure) {
      setErrorMessage(failureMessage(failure));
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
  return { busy, errorMessage, send, dismiss, failure };
}
