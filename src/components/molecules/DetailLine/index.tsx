import { Link } from "@mui/material";
import SectionLink from "components/atoms/SectionLink";
import type { ReactNode } from "react";
import { written } from "shared/format/written";
import { makeStyles } from "tss-react/mui";

interface Props {
  label: ReactNode;
  value?: ReactNode;
  /** Stands for a value that is missing; 0 is a value. */
  empty?: ReactNode;
  /** The value leads to this path, if there is a value. */
  to?: string | false | null;
  /** The value, or what stands for it, is pressed to edit it. */
  onClick?: (() => void) | false;
  /** Follow the value: a mark, a small button. */
  children?: ReactNode;
}

const useStyles = makeStyles()((theme) => ({
  root: {
    fontSize: 14,
    display: "flex",
    flexWrap: "wrap",
    alignItems: "baseline",
    columnGap: theme.spacing(1),
    padding: theme.spacing(0.5, 0),
  },
  label: { fontWeight: 700, overflowWrap: "anywhere" },
  value: { minWidth: 0, margin: 0, overflowWrap: "anywhere" },
  button: { font: "inherit", textAlign: "inherit", verticalAlign: "baseline" },
  after: {
    display: "inline-flex",
    gap: theme.spacing(1),
    marginLeft: theme.spacing(1),
    verticalAlign: "middle",
  },
}));

/** A label and its value, within `DetailLines`. */
export default function DetailLine({ label, value, empty = "-", to, onClick, children }: Props) {
  const { classes } = useStyles();
  const isMissing = value === undefined || value === null || value === "";
  let content = isMissing ? empty : written(value);
  if (onClick) {
    content = (
      <Link
        component="button"
        type="button"
        color="secondary"
        className={classes.button}
        onClick={() => onClick()}
      >
        {content}
      </Link>
    );
  } else if (to && !isMissing) {
    content = <SectionLink to={to}>{content}</SectionLink>;
  }
  return (
    <div className={classes.root}>
      <dt className={classes.label}>{label}</dt>
      <dd className={classes.value}>
        {content}
        {children && <span className={classes.after}>{children}</span>}
      </dd>
    </div>
  );
}
