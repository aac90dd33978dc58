import { Input, type InputProps } from "@mui/material";
import { usePassword } from "../../../draft/atoms/Input/usePassword";

/** A bare password input, named by its placeholder. */
export default function PasswordField(props: Omit<InputProps, "type">) {
  return <Input sx={{ minHeight: 44 }} {...props} {...usePassword()} />;
}
