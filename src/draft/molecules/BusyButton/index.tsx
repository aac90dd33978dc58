import { Button, type ButtonProps, CircularProgress } from "@mui/material";
import { makeStyles } from "tss-react/mui";

interface Props extends ButtonProps {
  busy?: boolean;
}

const useStyles = makeStyles()({
  root: { flexGrow: 1, minHeight: 44 },
});

/** A button that shows a spinner instead of its label while its request runs. */
export default function BusyButton({ busy, disabled, className, fullWidth: _, children, ...others }: Props) {
  const { classes, cx } = useStyles();
  return (
    <Button
      {...others}
      className={cx(classes.root, className)}
      disabled={busy === true || disabled === true}
      aria-busy={busy || undefined}
    >
      {busy ? <CircularProgress size={24} color="secondary" aria-label="Carregando..." /> : children}
    </Button>
  );
}
