import { Button, type ButtonProps, CircularProgress } from "@mui/material";
import { makeStyles } from "tss-react/mui";

interface Props extends ButtonProps {
  busy?: boolean;
}

const useStyles = makeStyles()({
  root: { minHeight: 44 },
  growing: { flexGrow: 1 },
});

/** A button that shows a spinner instead of its label while its request runs. */
export default function BusyButton({
  busy,
  disabled,
  className,
  fullWidth = true,
  children,
  ...others
}: Props) {
  const { classes, cx } = useStyles();
  return (
    <Button
      {...others}
      className={cx(classes.root, fullWidth && classes.growing, className)}
      disabled={busy === true || disabled === true}
      aria-busy={busy || undefined}
    >
      {busy ? <CircularProgress size={24} color="secondary" aria-label="Carregando..." /> : children}
    </Button>
  );
}
