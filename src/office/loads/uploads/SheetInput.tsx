import Upload from "@mui/icons-material/UploadFileOutlined";
import { Button, type ButtonProps, CircularProgress, Stack, Typography } from "@mui/material";
import { UserStore } from "@trevon/core";
import { useRef } from "react";
import type { SheetUpload } from "./useSheetUpload";

interface Props extends Pick<ButtonProps, "variant" | "color" | "disabled"> {
  upload: SheetUpload;
  /** Turns on the button during an upload, for pages without a progress bar. */
  spinner?: boolean;
}

/** The button that chooses a sheet, with the state of its upload beside it. */
export function SheetInput({ upload, spinner, disabled, ...look }: Props) {
  const input = useRef<HTMLInputElement>(null);
  const { uploading, uploadComplete, uploadError, originalName } = upload;
  const isClosed = disabled || uploading || UserStore.adminLogin;
  const state = uploading
    ? `Enviando: ${originalName}`
    : uploadComplete
      ? `Enviado: ${originalName}`
      : `Formato ${upload.ending}`;
  return (
    <Stack direction="row" sx={{ alignItems: "center", flexWrap: "wrap", columnGap: 2, rowGap: 1 }}>
      <Button
        variant="outlined"
        {...look}
        startIcon={<Upload />}
        disabled={isClosed}
        onClick={() => input.current?.click()}
      >
        Escolher arquivo
        {spinner && uploading && (
          <CircularProgress size={24} aria-label="Enviando" sx={{ position: "absolute" }} />
        )}
      </Button>
      <input
        ref={input}
        hidden
        type="file"
        accept={upload.accept}
        disabled={isClosed}
        onChange={({ target }) => {
          const file = target.files?.[0];
          // After a failure the same file may be chosen again, and the browser tells only of another one.
          target.value = "";
          if (file) upload.choose(file);
        }}
      />
      <Typography
        variant="body2"
        role={uploadError ? "alert" : "status"}
        color={uploadError ? "error" : "textSecondary"}
        sx={{ overflowWrap: "anywhere" }}
      >
        {uploadError ?? state}
      </Typography>
    </Stack>
  );
}
