import { Alert, CircularProgress, Stack, Typography } from "@mui/material";
import { observer } from "mobx-react-lite";
import {
  createContext,
  type ReactNode,
  type SubmitEvent,
  useContext,
  useLayoutEffect,
  useRef,
  useState,
} from "react";
import { detailsOf, type FailureDetails } from "../../rest/failure";
import { RealmStore } from "../../session/RealmStore";
import { PasswordRule } from "../PasswordRule";
import { useSettings, useTexts } from "../settings";
import { BackLink } from "./links";

interface Props {
  title: string;
  text?: ReactNode;
  /** The label of the button. */
  action: string;
  /** Gets the fields by name. What it is rejected with is shown on the form, which keeps what was typed. */
  onSend: (fields: Record<string, string>) => Promise<unknown>;
  /** Sends at once what is already filled in. */
  immediate?: boolean;
  /** Why the person is here: the end of an earlier login. */
  reason?: FailureDetails | null;
  children?: ReactNode;
  /** The other ways on. */
  below?: ReactNode;
}

type Complaints = Record<string, string>;
const none: Complaints = {};

const WrongFields = createContext(none);

/** What is wrong with the field of this name. */
export const useWrong = (name: string) => useContext(WrongFields)[name];

/**
 * A form of the login pages. The fields keep their own values: password managers fill them without
 * telling anyone, so they are read when the form is sent.
 */
export const LoginForm = observer(function LoginForm({
  title,
  text,
  action,
  onSend,
  immediate,
  reason,
  children,
  below = <BackLink />,
}: Props) {
  const { loginType, loginMask, renderer } = useSettings();
  const { Form, Button } = renderer;
  const { realmResolved } = RealmStore;
  const form = useRef<HTMLFormElement>(null);
  const sending = useRef(false);
  const [busy, setBusy] = useState(false);
  /** Pressed before the realm was known, which the request names. */
  const [early, setEarly] = useState(false);
  const [failure, setFailure] = useState(reason);
  const [wrong, setWrong] = useState(none);

  async function handleSubmit(event: SubmitEvent<HTMLFormElement>) {
    event.preventDefault();
    if (sending.current) return;
    if (!realmResolved) return setEarly(true);
    const inputs = [...event.currentTarget.querySelectorAll("input")].filter(
      ({ validity }) => !validity.valid,
    );
    setWrong(Object.fromEntries(inputs.map((input) => [input.name, complaint(input)])));
    if (inputs[0]) return inputs[0].focus();

    const fields = Object.fromEntries(new FormData(event.currentTarget)) as Record<string, string>;
    // Phone keyboards and copied texts bring blanks along; in a password they may be meant.
    for (const name in fields) if (name !== "password") fields[name] = fields[name]!.trim();
    // The backend knows a CPF by its digits.
    if (loginType === "cpf" && !loginMask) fields.username = fields.username?.replace(/\D/g, "") ?? "";

    sending.current = true;
    setBusy(true);
    try {
      await onSend(fields);
      setFailure(null);
    } catch (reason) {
      setFailure(detailsOf(reason));
    } finally {
      sending.current = false;
      setBusy(false);
    }
  }

  useLayoutEffect(() => {
    if (!realmResolved) return;
    if (early || (immediate && form.current!.checkValidity()))
      form.current!.dispatchEvent(new Event("submit", { bubbles: true, cancelable: true }));
  }, [immediate, early, realmResolved]);

  const isWaiting = busy || (early && !realmResolved);
  return (
    <Form ref={form} onSubmit={handleSubmit} onInput={() => setWrong(none)} noValidate>
      <Stack sx={{ gap: 2 }}>
        <Typography component="h1" variant="h5">
          {title}
        </Typography>
        {text && <Typography color="textSecondary">{text}</Typography>}
        <WrongFields value={wrong}>{children}</WrongFields>
        {failure && (
          // It keeps its room until the next answer: a second tap would press what moves under the finger.
          <Alert severity="error" sx={{ visibility: isWaiting ? "hidden" : "visible" }}>
            <FailureText {...failure} />
          </Alert>
        )}
        {/* Not disabled while busy: that would take the focus away from whoever works by keyboard. */}
        <Button type="submit" variant="contained" size="large" aria-busy={isWaiting}>
          {isWaiting ? <CircularProgress size={24} color="inherit" aria-label="Carregando..." /> : action}
        </Button>
        {below}
      </Stack>
    </Form>
  );
});

const complaint = ({ validity }: HTMLInputElement) =>
  validity.valueMissing ? "Preencha este campo." : "Este campo está incompleto.";

function FailureText({ code, detail, message }: FailureDetails) {
  const { userBlocked, userBlockedWithoutEmail } = useTexts();
  if (code === "USER_BLOCKED") {
    if (!detail?.email) return userBlockedWithoutEmail;
    const insert = (text = "") => text.replace("${email}", () => detail.email);
    const [before, bold, after] = userBlocked.split(/<\/?b>/);
    return (
      <>
        {insert(before)}
        <b>{insert(bold)}</b>
        {insert(after)}
      </>
    );
  }
  return (
    <>
      {message}
      {code === "PASSWORD_RULE" && <PasswordRule rules={detail} />}
    </>
  );
}
