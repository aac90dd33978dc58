/*
 * Puts a CSV upload into `cards/` behind one button, with nothing further done once the file is
 * stored.
 */
import { SheetInput } from "./SheetInput";
import { useSheetUpload } from "./useSheetUpload";

/** Turns green once its file is stored. */
export function CardFileUploadButton() {
  const upload = useSheetUpload({ folder: "cards/" });
  return (
    <SheetInput
      upload={upload}
      spinner
      variant="contained"
      color={upload.uploadComplete ? "success" : "primary"}
    />
  );
}
