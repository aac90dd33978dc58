/*
 * Gives the shared `Dialog` a full screen, a sliding entrance and a centred column of at most 700
 * pixels. The caller's props are spread last and so override these defaults.
 */
import SlideUpTransition from "draft/atoms/SlideUpTransition";
import Dialog, { type Props } from "draft/molecules/Dialog";
import { makeStyles } from "tss-react/mui";

const useStyles = makeStyles()({
  content: { boxSizing: "border-box", width: "100%", maxWidth: 700, margin: "0 auto" },
});

/** Fills the screen, but keeps its lines short. */
export function StoreWindow(props: Props) {
  const { classes } = useStyles();
  return (
    <Dialog fullScreen contentClass={classes.content} slots={{ transition: SlideUpTransition }} {...props} />
  );
}
