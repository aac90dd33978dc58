import Input from "draft/atoms/Input";
import type { ComponentProps } from "react";

/** Asks for the password of the user, mostly without a visible label. */
export default function PasswordField(props: Omit<ComponentProps<typeof Input>, "type">) {
  return <Input aria-label={props.label ? undefined : "Senha"} {...props} type="password" />;
}
