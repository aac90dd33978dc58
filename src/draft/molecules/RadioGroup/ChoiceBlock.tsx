import type { ReactNode } from "react";
import { makeStyles } from "tss-react/mui";

interface Props {
  /** Of the label, for the group that it names. */
  id: string;
  label?: ReactNode;
  children: ReactNode;
  classes?: { root?: string; label?: string };
}

const useStyles = makeStyles()((theme) => ({
  root: { padding: 16, backgroundColor: theme.palette.background.paper },
  label: { marginBottom: 8, fontSize: 16, fontWeight: 700 },
}));

/** A titled block of choices in a participant's form. */
export function ChoiceBlock({ id, label, children, classes: own }: Props) {
  const { classes } = useStyles(undefined, { props: { classes: own } });
  return (
    <div className={classes.root}>
      {label && (
        <div id={id} className={classes.label}>
          {label}
        </div>
      )}
      {children}
    </div>
  );
}
