/*
 * Sets the position, large and in the primary colour, beside an optional message. Both are drawn
 * as given, so an ordinal sign or other formatting is up to the caller. The pale background is
 * fixed and does not follow the theme.
 */
import type { ReactNode } from "react";
import { makeStyles } from "tss-react/mui";

interface Props {
  position: ReactNode;
  message?: ReactNode;
}

const useStyles = makeStyles()((theme) => ({
  root: {
    display: "flex",
    alignItems: "center",
    gap: theme.spacing(2),
    padding: theme.spacing(1, 2),
    borderRadius: theme.shape.borderRadius,
    background: "#FDEEB7",
    fontSize: 14,
    textAlign: "left",
  },
  position: { fontSize: 30, lineHeight: 1.2, fontWeight: 900, color: theme.palette.primary.main },
}));

/** The participant's place in a ranking, with what the campaign says about it. */
export default function PositionDetail({ position, message }: Props) {
  const { classes } = useStyles();
  return (
    <div className={classes.root}>
      <span className={classes.position}>{position}</span>
      {message}
    </div>
  );
}
