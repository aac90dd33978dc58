/*
 * Offers five round buttons in a `Notification` and sends the chosen mark only on confirmation, so
 * a choice can still be changed before. Confirming without a mark shows an error and sends
 * nothing. `options` is taken out of the props under the name `_`, which keeps it from travelling
 * on to `Notification` with the others.
 */
import { ButtonBase, FormHelperText } from "@mui/material";
import Button from "draft/atoms/Button";
import Notification, { type AnswerCardProps } from "draft/molecules/Notification";
import { useState } from "react";
import { makeStyles } from "tss-react/mui";

const useStyles = makeStyles()((theme) => ({
  marks: { display: "flex", justifyContent: "center", gap: theme.spacing(1) },
  mark: {
    width: 44,
    height: 44,
    borderRadius: "50%",
    background: "#e0e0e0",
    color: theme.palette.text.primary,
    font: "inherit",
    fontSize: 16,
    fontWeight: 700,
  },
  chosen: { background: theme.palette.secondary.main, color: theme.palette.secondary.contrastText },
}));

/** A notification that asks for a mark from 1 to 5. */
export default function NotificationRating({ options: _, onConfirm, ...others }: AnswerCardProps<number>) {
  const { classes, cx } = useStyles();
  // Zero stands for no choice yet. It lies outside the marks 1 to 5, so a plain truth test on
  // confirming is enough, and no button is drawn as pressed at first.
  const [chosen, setChosen] = useState(0);
  const [missed, setMissed] = useState(false);
  return (
    <Notification {...others}>
      {/* biome-ignore lint/a11y/useSemanticElements: a fieldset would bring a look of its own */}
      <div role="group" aria-label="Nota" className={classes.marks}>
        {[1, 2, 3, 4, 5].map((mark) => (
          <ButtonBase
            key={mark}
            aria-pressed={mark === chosen}
            className={cx(classes.mark, mark === chosen && classes.chosen)}
            onClick={() => setChosen(mark)}
          >
            {mark}
          </ButtonBase>
        ))}
      </div>
      <Button disabled={others.disabled} onClick={() => (chosen ? onConfirm?.(chosen) : setMissed(true))}>
        Confirmar
      </Button>
      {missed && (
        <FormHelperText error role="alert">
          Selecione uma nota e confirme.
        </FormHelperText>
      )}
    </Notification>
  );
}
