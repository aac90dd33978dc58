import { Button, type ButtonProps, CircularProgress } from "@mui/material";
import { makeStyles } from "tss-react/mui";

interface Props extends ButtonProps {
  busy?: boolean;
  /** Takes the next press meanwhile: what it asks for runs side by side. */
  takesMore?: boolean;
}

const useStyles = makeStyles()({
  root: { minHeight: 44 },
  growing: { flexGrow: 1 },
});

/** A button that shows a spinner instead of its label while its request runs. */
export default function BusyButton({
  busy,
  takesMore,
  disabled,
  className,
  fullWidth = true,
  children,
  ...others
}: Props) {
  const { classes, cx } = useStyles();
  return (
    <Button
      data-read
      {...others}
      className={cx(classes.root, fullWidth && classes.growing, className)}
      disabled={(busy === true && !takesMore) || disabled === true}
      aria-busy={busy || undefined}
    >
      {busy ? <CircularProgress size={24} aria-label="Carregando..." /> : children}
    </Button>
  );
}
