/*
 * Renders the message of a failed load beside a button that calls its `reload`. An empty or
 * missing `errorMessage` renders nothing, so a caller can place it without a check of its own.
 */
import { FormHelperText, Link } from "@mui/material";
import type { Load } from "@trevon/core";

/** Says under a select why it has nothing to offer. */
export default function OptionsFailure({ load }: { load: Pick<Load<unknown>, "errorMessage" | "reload"> }) {
  if (!load.errorMessage) return null;
  return (
    <FormHelperText error role="alert" sx={{ mx: 0 }}>
      {load.errorMessage}{" "}
      <Link
        component="button"
        type="button"
        color="secondary"
        sx={{ font: "inherit", verticalAlign: "baseline" }}
        onClick={load.reload}
      >
        Tentar novamente
      </Link>
    </FormHelperText>
  );
}
