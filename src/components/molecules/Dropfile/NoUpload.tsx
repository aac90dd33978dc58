import ErrorOutlined from "@mui/icons-material/ErrorOutlined";
import { Button, Typography } from "@mui/material";

export interface UploadFailure {
  message: string;
  /** The file whose transfer broke off: the camera may have kept no copy of it. */
  file?: File;
}

interface Props extends UploadFailure {
  disabled?: boolean;
  onRetry: (file: File) => void;
  onReset: () => void;
}

/** Says why there is no file, and what can be done about it. */
export function NoUpload({ message, file, disabled, onRetry, onReset }: Props) {
  return (
    <>
      <Typography variant="body2" component="div" role="alert">
        <ErrorOutlined color="error" />
        <div>{message}</div>
      </Typography>
      {file && (
        <Button size="small" disabled={disabled} onClick={() => onRetry(file)}>
          Tentar novamente
        </Button>
      )}
      <Button size="small" disabled={disabled} onClick={onReset}>
        Fazer upload de outro arquivo
      </Button>
    </>
  );
}
