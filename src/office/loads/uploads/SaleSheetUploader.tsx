import { LinearProgress } from "@mui/material";
import type { SignAnswer } from "shared/upload/upload";
import { UploadPaper } from "./SheetBox";
import { SheetInput } from "./SheetInput";
import { useSheetUpload } from "./useSheetUpload";

interface Props {
  /** What it fails with is shown in the box. */
  onUploadComplete: (upload: SignAnswer & { originalName: string }) => unknown;
  /** The file has arrived, and the page is at work on it. */
  indeterminate?: boolean;
}

export function SaleSheetUploader({ onUploadComplete, indeterminate }: Props) {
  const upload = useSheetUpload({
    folder: "saleLoadPictures/",
    onStored: (answer, originalName) => onUploadComplete({ ...answer, originalName }),
  });
  return (
    <UploadPaper>
      <SheetInput upload={upload} disabled={indeterminate} />
      <LinearProgress
        variant={indeterminate ? "indeterminate" : "determinate"}
        color="secondary"
        value={indeterminate ? undefined : upload.uploadProgress}
        aria-label="Envio"
        sx={{ visibility: upload.uploading || indeterminate ? "visible" : "hidden" }}
      />
    </UploadPaper>
  );
}
