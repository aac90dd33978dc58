import { type ButtonProps, Button as ToolkitButton } from "@mui/material";

/** A filled button; `variant` gives the quieter ones. */
export default function Button(props: ButtonProps) {
  return <ToolkitButton variant="contained" {...props} />;
}
