/*
 * Uploads a CSV sheet to `saleLoadPictures/` and, given a store, saves a record that points to it.
 */
import { Typography } from "@mui/material";
import type { Collection } from "@trevon/core";
import { SheetInput } from "./SheetInput";
import { useSheetUpload } from "./useSheetUpload";

interface Props {
  /** Gets a record for each stored file. */
  store?: Collection;
}

export function SaleLoadPictureUploader({ store }: Props) {
  const upload = useSheetUpload({
    folder: "saleLoadPictures/",
    // Without a store this yields undefined and the upload ends with the storing; otherwise a
    // failed save counts as a failed upload.
    onStored: ({ filename }) => store?.build({ filePath: filename, loadStatus: "UPLOAD" }).save(),
  });
  return (
    <div>
      <Typography variant="caption" component="div" color="textSecondary" gutterBottom>
        Imagem
      </Typography>
      <SheetInput upload={upload} />
    </div>
  );
}

export { SaleLoadPictureUploader as SaleLoadPicturePage };
