import Visibility from "@mui/icons-material/Visibility";
import VisibilityOff from "@mui/icons-material/VisibilityOff";
import { Box, IconButton } from "@mui/material";
import { observer } from "mobx-react-lite";
import { type ComponentProps, createContext, type ReactNode, useContext, useState } from "react";
import type { PlainTextFieldProps } from "../../forms/PlainTextField";
import { RealmStore } from "../../session/RealmStore";
import { useSettings } from "../settings";
import { useWrong } from "./LoginForm";

type Mask = (RegExp | string)[];

interface FieldProps extends Omit<PlainTextFieldProps, "slotProps"> {
  name: string;
  /** One pattern or fixed character per position; all of them have to be filled. */
  mask?: Mask;
  /** Properties of the input element. */
  input?: ComponentProps<"input">;
  action?: ReactNode;
}

export function Field({ name, mask, input, action, ...others }: FieldProps) {
  const { TextField, MaskedInput } = useSettings().renderer;
  const wrong = useWrong(name);
  return (
    <TextField
      {...others}
      name={name}
      error={wrong !== undefined}
      helperText={wrong}
      slotProps={{
        input: { endAdornment: action, ...(mask && { inputComponent: MaskedInput }) },
        htmlInput: { required: true, ...(mask && { mask, pattern: `.{${mask.length}}` }), ...input },
      }}
    />
  );
}

const CPF: Mask = Array.from("###.###.###-##", (character) => (character === "#" ? /\d/ : character));

/**
 * The login name last typed, which the person need not type again on the next page. It ends with its answer: the next one
 * on the device may be somebody else.
 */
export const TypedName = createContext({ current: "" });

export const LoginNameField = observer(function LoginNameField() {
  const { loginType, loginLabel, loginMask } = useSettings();
  const typed = useContext(TypedName);
  const isCpf = loginType === "cpf";
  const mask = loginMask ?? (isCpf ? CPF : undefined);
  const takesLetters =
    mask?.some((pattern) => typeof pattern !== "string" && (pattern.test("a") || pattern.test("A"))) ?? true;
  // The realm decides what is typed here.
  if (!RealmStore.realmResolved)
    return <Box sx={{ height: 56, border: 1, borderColor: "divider", borderRadius: 1 }} />;
  return (
    <Field
      name="username"
      label={loginLabel ?? (isCpf ? "CPF" : "Usuário")}
      mask={mask}
      defaultValue={typed.current}
      onChange={({ target }) => {
        typed.current = target.value;
      }}
      input={{
        autoComplete: "username",
        autoCapitalize: "none",
        spellCheck: false,
        inputMode: takesLetters ? "text" : "numeric",
      }}
    />
  );
});

interface PasswordProps {
  label?: string;
  /** For password managers: the one in use, or one that is being chosen. */
  autoComplete: "current-password" | "new-password";
}

export function PasswordField({ label = "Senha", autoComplete }: PasswordProps) {
  const [shown, setShown] = useState(false);
  return (
    <Field
      name="password"
      label={label}
      type={shown ? "text" : "password"}
      input={{ autoComplete, autoCapitalize: "none", spellCheck: false }}
      action={
        <IconButton
          edge="end"
          aria-label={shown ? "Ocultar senha" : "Mostrar senha"}
          onClick={() => setShown(!shown)}
        >
          {shown ? <VisibilityOff /> : <Visibility />}
        </IconButton>
      }
    />
  );
}
