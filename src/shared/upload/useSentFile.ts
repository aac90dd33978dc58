import { useEffect, useState } from "react";

interface SentFile {
  file: File;
  /** How the screen names the stored file once it knows of it. */
  value: string;
}

/**
 * The file that was just sent stands in for the stored one, which need not be loaded then. As soon as
 * the screen shows another value, such as the next record's, it is forgotten.
 */
export function useSentFile(value: string | null | undefined) {
  const [sent, setSent] = useState<SentFile | null>(null);
  const [known, setKnown] = useState(value || "");
  if (known !== (value || "")) {
    setKnown(value || "");
    if (sent?.value !== value) setSent(null);
  }
  return { sent, setSent, preview: usePreview(sent?.file) };
}

function usePreview(file?: File) {
  const [address, setAddress] = useState<string>();
  useEffect(() => {
    if (!file?.size || !file.type.startsWith("image/")) return;
    const created = URL.createObjectURL(file);
    setAddress(created);
    return () => {
      URL.revokeObjectURL(created);
      setAddress(undefined);
    };
  }, [file]);
  return address;
}
