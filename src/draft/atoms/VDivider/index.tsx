/*
 * Draws a one-pixel upright line that fades at both ends and stretches to the height of its flex
 * row; `style` is spread last, so it overrides `margin`.
 */
import type { CSSProperties } from "react";
import { makeStyles } from "tss-react/mui";

interface Props {
  margin?: CSSProperties["margin"];
  style?: CSSProperties;
}

const useStyles = makeStyles()({
  root: {
    flexShrink: 0,
    alignSelf: "stretch",
    width: 1,
    background: "linear-gradient(rgba(255,255,255,0.1), #E1E1E8, #CBCBD1, #E1E1E8, rgba(255,255,255,0.9))",
  },
});

export default function VDivider({ margin, style }: Props) {
  return <div className={useStyles().classes.root} style={{ margin, ...style }} />;
}
