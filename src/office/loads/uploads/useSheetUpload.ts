import { failureMessage } from "@trevon/core";
import { useState } from "react";
import { useRequest } from "shared/hooks/useRequest";
import type { SignAnswer } from "shared/upload/upload";
import { useUpload } from "shared/upload/useUpload";

/** By their endings: systems do not agree on the content type of a CSV file. */
const formats = {
  csv: { accept: "text/csv", ending: ".csv" },
  xlsx: { accept: ".xlsx", ending: ".xlsx" },
};

export interface SheetUploadOptions {
  folder: string;
  format?: keyof typeof formats;
  /** The upload counts as running until this has settled, and fails with it. */
  onStored?: (answer: SignAnswer, originalName: string) => unknown;
}

export type SheetUpload = ReturnType<typeof useSheetUpload>;

/** Stores the sheet that a `SheetInput` is given, and hands its key on. */
export function useSheetUpload({ folder, format = "csv", onStored }: SheetUploadOptions) {
  const [originalName, setOriginalName] = useState("");
  const [isStored, setStored] = useState(false);
  const [uploadError, setUploadError] = useState<string | null>(null);
  // Apart from what is done with the sheets that are there already.
  const handing = useRequest("Envio da planilha");
  const { progress, start } = useUpload({
    folder,
    filename: "card",
    beforeFinish: (answer) => handing.send(async () => onStored?.(answer, originalName)),
    onFinish: () => setStored(true),
    onError: (failure) => setUploadError(failureMessage(failure)),
  });
  const { accept, ending } = formats[format];

  const choose = (file: File) => {
    const fits = file.name.toLowerCase().endsWith(ending);
    setOriginalName(file.name);
    setStored(false);
    setUploadError(fits ? null : `Arquivo em formato inválido. Envie um arquivo ${ending}.`);
    handing.dismiss();
    if (fits) start(file);
  };
  return {
    uploadComplete: isStored && handing.errorMessage === null,
    uploadError: uploadError ?? handing.errorMessage,
    uploading: progress !== null,
    uploadProgress: progress ?? 0,
    originalName,
    accept,
    ending,
    choose,
  };
}
