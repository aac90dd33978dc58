import { Alert, Button, type Theme } from "@mui/material";
import type { SystemStyleObject } from "@mui/system";

interface Props {
  message: string;
  onRetry: () => void;
  sx?: SystemStyleObject<Theme>;
}

/** Says within a page why a part of it could not be loaded. */
const RetryAlert = ({ message, onRetry, sx }: Props) => (
  <Alert
    severity="error"
    sx={{ alignItems: "center", flexWrap: "wrap", ...sx }}
    // In a narrow panel the button goes under the message instead of squeezing it.
    slotProps={{ message: { sx: { flex: "1 1 120px" } }, action: { sx: { py: 0 } } }}
    action={
      <Button color="inherit" sx={{ whiteSpace: "nowrap" }} onClick={onRetry}>
        Tentar novamente
      </Button>
    }
  >
    {message}
  </Alert>
);

export default RetryAlert;
