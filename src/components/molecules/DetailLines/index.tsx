import { Typography } from "@mui/material";
import type { ReactNode } from "react";
import { makeStyles } from "tss-react/mui";

interface Props {
  title?: ReactNode;
  /** A table with the values at the right and every other line shaded; else each value follows its label. */
  striped?: boolean;
  /** `DetailLine`s. */
  children?: ReactNode;
  className?: string;
}

const useStyles = makeStyles()((theme) => ({
  title: { padding: theme.spacing(1, 0), fontWeight: 500 },
  inset: { padding: theme.spacing(1.5, 2) },
  lines: { margin: 0 },
  striped: {
    "& > div": { flexWrap: "nowrap", gap: theme.spacing(2), padding: theme.spacing(1, 2) },
    "& > div:nth-of-type(odd)": { backgroundColor: theme.palette.background.default },
    "& > div > dt": { flexShrink: 0, maxWidth: "50%", fontWeight: 400, color: theme.palette.text.secondary },
    "& > div > dd": { flexGrow: 1, textAlign: "right" },
  },
}));

/** The facts of one record, a line each. */
export default function DetailLines({ title, striped, children, className }: Props) {
  const { classes, cx } = useStyles();
  return (
    <div className={className}>
      {title && (
        <Typography component="h3" className={cx(classes.title, striped && classes.inset)}>
          {title}
        </Typography>
      )}
      <dl className={cx(classes.lines, striped && classes.striped)}>{children}</dl>
    </div>
  );
}
