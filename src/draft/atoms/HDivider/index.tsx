/*
 * Draws a horizontal line, one pixel high and shaded towards its ends, or the toolkit's divider
 * when `isDefault` is set. `className` applies to both.
 */
import { Divider } from "@mui/material";
import { makeStyles } from "tss-react/mui";

interface Props {
  /** The plain line of the toolkit instead of the shaded one. */
  isDefault?: boolean;
  className?: string;
}

const useStyles = makeStyles()({
  shaded: {
    width: "100%",
    height: 1,
    background:
      "linear-gradient(90deg, rgba(255,255,255,0.2), #E1E1E8, #CBCBD1, #E1E1E8, rgba(255,255,255,0.8))",
  },
});

export default function HDivider({ isDefault, className }: Props) {
  const { classes, cx } = useStyles();
  return isDefault ? <Divider className={className} /> : <div className={cx(classes.shaded, className)} />;
}
