import ErrorOutlined from "@mui/icons-material/ErrorOutlined";
import { Button, Typography } from "@mui/material";

interface Props {
  /** A refusal, or the file whose transfer broke off. */
  failure: string | File;
  disabled?: boolean;
  onRetry: (file: File) => void;
  onReset: () => void;
}

/** Says why there is no file, and what can be done about it. */
export function NoUpload({ failure, disabled, onRetry, onReset }: Props) {
  const isRefused = typeof failure === "string";
  return (
    <>
      <Typography variant="body2" component="div" role="alert">
        <ErrorOutlined color="error" titleAccess={isRefused ? undefined : "Falha no envio"} />
        {isRefused && <div>{failure}</div>}
      </Typography>
      {!isRefused && (
        <Button size="small" disabled={disabled} onClick={() => onRetry(failure)}>
          Tentar novamente
        </Button>
      )}
      <Button size="small" disabled={disabled} onClick={onReset}>
        Fazer upload de outro arquivo
      </Button>
    </>
  );
}
