import { CircularProgress, Fab, type FabProps, Icon } from "@mui/material";
import { makeStyles } from "tss-react/mui";

interface Props extends FabProps {
  busy?: boolean;
  /** A name of the icon font: "save", "add". */
  icon?: string;
}

const useStyles = makeStyles()((theme) => ({
  root: { margin: theme.spacing(0, 1) },
  icon: { marginRight: theme.spacing(1) },
}));

/** A floating button that shows a spinner instead of its label while its request runs. */
export default function BusyFabButton({ busy, disabled, icon, className, children, ...others }: Props) {
  const { classes, cx } = useStyles();
  return (
    <Fab
      variant="extended"
      {...others}
      className={cx(classes.root, className)}
      disabled={Boolean(busy || disabled)}
      aria-busy={busy || undefined}
    >
      {icon && <Icon className={classes.icon}>{icon}</Icon>}
      {busy ? <CircularProgress size={24} aria-label="Carregando..." /> : children}
    </Fab>
  );
}
