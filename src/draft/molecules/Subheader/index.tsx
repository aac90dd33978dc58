/*
 * Draws a title as a second-level heading on a grey band, with the margin reset because browsers
 * give an h2 one of its own.
 */
import type { ReactNode } from "react";
import { makeStyles } from "tss-react/mui";

const useStyles = makeStyles()((theme) => ({
  root: {
    margin: 0,
    padding: "6px 16px",
    fontSize: 12,
    fontWeight: 500,
    color: theme.palette.grey[700],
    backgroundColor: theme.palette.grey[300],
  },
}));

/** A caption between the parts of a participant's page. */
export default function Subheader({ title }: { title: ReactNode }) {
  return <h2 className={useStyles().classes.root}>{title}</h2>;
}
