import { useEffect, useRef, useState } from "react";
import { type SignAnswer, type UploadOptions, upload } from "shared/upload/upload";

export interface UploadSettings extends Omit<UploadOptions, "signal"> {
  onStart?: (file: File) => void;
  /** Runs once the file is stored; the upload counts as running until it has settled. */
  beforeFinish?: (answer: SignAnswer) => Promise<void>;
  onFinish?: (answer: SignAnswer, file: File) => void;
  onError?: (failure: unknown, file: File) => void;
}

/**
 * The uploads of one field, one at a time: a new one replaces the one before it. A field that has left
 * the page reports nothing more, because the record that it belonged to may be another one by then.
 */
export function useUpload(settings: UploadSettings) {
  /** A percentage while a file is on its way, else null. */
  const [progress, setProgress] = useState<number | null>(null);
  const running = useRef<AbortController>(null);
  // The form may have been drawn anew since the upload began: only its newest callbacks know what was typed.
  const latest = useRef(settings);
  useEffect(() => {
    latest.current = settings;
  });
  useEffect(() => () => running.current?.abort(), []);

  const cancel = () => {
    running.current?.abort();
    setProgress(null);
  };

  const start = (file: File) => {
    running.current?.abort();
    const { signal } = (running.current = new AbortController());
    const { folder, filename, prefix, onStart } = latest.current;
    const onProgress = (percentage: number) => {
      if (signal.aborted) return;
      setProgress(percentage);
      latest.current.onProgress?.(percentage);
    };
    const end = (report: () => void) => {
      if (signal.aborted) return;
      setProgress(null);
      report();
    };

    onStart?.(file);
    setProgress(0);
    upload(file, { folder, filename, prefix, onProgress, signal })
      .then(async (answer) => {
        if (!signal.aborted) await latest.current.beforeFinish?.(answer);
        return answer;
      })
      .then(
        (answer) => end(() => latest.current.onFinish?.(answer, file)),
        (failure) => end(() => latest.current.onError?.(failure, file)),
      );
  };

  return { progress, start, cancel };
}
