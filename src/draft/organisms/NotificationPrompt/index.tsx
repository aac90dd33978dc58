/*
 * Puts a small form into a `Notification` and hands the typed text to `onConfirm`. Being a form,
 * it takes Enter as well as the button, and both end in `handleSubmit`. An empty answer is not
 * passed on but marks the field with an error.
 */
import Button from "draft/atoms/Button";
import Input from "draft/atoms/Input";
import Notification, { type AnswerCardProps } from "draft/molecules/Notification";
import { type FormEvent, useState } from "react";
import { makeStyles } from "tss-react/mui";

const useStyles = makeStyles()((theme) => ({
  form: {
    display: "flex",
    alignItems: "flex-start",
    gap: theme.spacing(1),
    "& ::placeholder": { fontSize: 13 },
  },
  button: { flexShrink: 0, minWidth: 48, height: 48, borderRadius: 24, padding: theme.spacing(0, 1) },
}));

/** A notification that asks for a written answer. */
export default function NotificationPrompt({ options, onConfirm, ...others }: AnswerCardProps<string>) {
  const { classes } = useStyles();
  const [answer, setAnswer] = useState("");
  const [missed, setMissed] = useState(false);
  // Also serves as the accessible name of the field, which has no visible label.
  const placeholder = options?.placeholder || "Insira sua resposta";

  const handleSubmit = (event: FormEvent) => {
    // Without this the browser would submit the form itself and load the page anew.
    event.preventDefault();
    if (answer) onConfirm?.(answer);
    else setMissed(true);
  };

  return (
    <Notification {...others}>
      <form className={classes.form} onSubmit={handleSubmit}>
        <Input
          size="small"
          customPlaceholder
          value={answer}
          onChange={({ target }) => setAnswer(target.value)}
          placeholder={placeholder}
          errorText={missed && "Preencha o campo de feedback"}
          slotProps={{ htmlInput: { "aria-label": placeholder } }}
        />
        <Button type="submit" className={classes.button} disabled={others.disabled}>
          {options?.confirmLabel || "Ok"}
        </Button>
      </form>
    </Notification>
  );
}
