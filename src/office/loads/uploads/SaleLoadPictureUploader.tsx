import { FormHelperText, Typography } from "@mui/material";
import { type Collection, failureMessage, UserStore } from "@trevon/core";
import { Uploader } from "components";
import { useId, useState } from "react";

interface Props {
  /** Gets a record for each stored file. */
  store?: Collection;
}

export function SaleLoadPictureUploader({ store }: Props) {
  const id = useId();
  const [uploading, setUploading] = useState(false);
  const [uploadError, setUploadError] = useState("");
  const tell = (failure: unknown) => setUploadError(failureMessage(failure));
  return (
    <div>
      <Typography
        component="label"
        htmlFor={id}
        variant="caption"
        color="textSecondary"
        sx={{ display: "block" }}
      >
        Imagem
      </Typography>
      <Uploader
        id={id}
        required
        accept="text/csv"
        folder="saleLoadPictures/"
        filename="card"
        disabled={uploading || UserStore.adminLogin}
        onStart={() => {
          setUploading(true);
          setUploadError("");
        }}
        onFinish={({ filename }) => {
          setUploading(false);
          store?.build({ filePath: filename, loadStatus: "UPLOAD" }).save().catch(tell);
        }}
        onError={(failure) => {
          setUploading(false);
          tell(failure);
        }}
      />
      {uploadError && (
        <FormHelperText error role="alert">
          {uploadError}
        </FormHelperText>
      )}
    </div>
  );
}
