import { Alert, Button } from "@mui/material";

/** Says within a page why a part of it could not be loaded. */
export const RetryAlert = ({ message, onRetry }: { message: string; onRetry: () => void }) => (
  <Alert
    severity="error"
    sx={{ alignItems: "center" }}
    slotProps={{ action: { sx: { py: 0 } } }}
    action={
      <Button color="inherit" sx={{ whiteSpace: "nowrap" }} onClick={onRetry}>
        Tentar novamente
      </Button>
    }
  >
    {message}
  </Alert>
);
