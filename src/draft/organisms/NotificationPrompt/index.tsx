import Button from "draft/atoms/Button";
import Notification, { type AnswerCardProps } from "draft/molecules/Notification";
import TextField from "draft/molecules/TextField";
import { type FormEvent, useState } from "react";
import { makeStyles } from "tss-react/mui";

const useStyles = makeStyles()((theme) => ({
  form: { display: "flex", alignItems: "flex-start", gap: theme.spacing(1) },
  input: { background: theme.palette.background.paper },
  button: { flexShrink: 0, minWidth: 44, padding: theme.spacing(0, 1), borderRadius: 22 },
}));

/** A notification that asks for a written answer. */
export default function NotificationPrompt({ options, onConfirm, ...others }: AnswerCardProps<string>) {
  const { classes } = useStyles();
  const [answer, setAnswer] = useState("");
  const [missed, setMissed] = useState(false);
  const placeholder = options?.placeholder || "Insira sua resposta";

  const handleSubmit = (event: FormEvent) => {
    event.preventDefault();
    if (answer) onConfirm?.(answer);
    else setMissed(true);
  };

  return (
    <Notification {...others}>
      <form className={classes.form} onSubmit={handleSubmit}>
        <TextField
          size="small"
          value={answer}
          onChange={setAnswer}
          placeholder={placeholder}
          error={missed}
          helperText={missed && "Preencha o campo de feedback"}
          slotProps={{ htmlInput: { "aria-label": placeholder }, input: { className: classes.input } }}
        />
        <Button type="submit" className={classes.button} disabled={others.disabled}>
          {options?.confirmLabel || "Ok"}
        </Button>
      </form>
    </Notification>
  );
}
