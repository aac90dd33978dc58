/*
 * Keeps a button fixed to the foot of the page with the message of the score, and opens the dialog
 * with the results on a press. The open state lives here, and ScoreDialog stays mounted and is
 * told by a flag. A spacer of the same height takes up room in the flow, so that the end of the
 * page is not hidden behind the button.
 */
import { ButtonBase } from "@mui/material";
import { useState } from "react";
import type { UserScore } from "stores";
import { makeStyles } from "tss-react/mui";
import { ScoreDialog } from "./ScoreDialog";

interface Props {
  userScore: UserScore;
  medals?: string;
}

/**
 * Used by both the spacer and the button, which have to be equally high. With a safe area of 34px
 * both measure 114px, and the bottom padding of the button leaves 80px for the text.
 */
const HEIGHT = "calc(80px + env(safe-area-inset-bottom))";

/**
 * The clamp to two lines works only together with the box display, the vertical orientation and
 * the hidden overflow.
 */
const useStyles = makeStyles()((theme) => ({
  spacer: { flexShrink: 0, height: HEIGHT },
  root: {
    position: "fixed",
    left: 0,
    right: 0,
    bottom: 0,
    zIndex: theme.zIndex.appBar,
    height: HEIGHT,
    padding: "0 16px env(safe-area-inset-bottom)",
    flexDirection: "column",
    justifyContent: "center",
    gap: 2,
    textAlign: "center",
    font: "inherit",
    fontSize: 14,
    color: theme.palette.primary.contrastText,
    backgroundColor: theme.palette.primary.main,
    // Beside the drawer.
    [theme.breakpoints.up("sm")]: { left: 350 },
  },
  message: {
    display: "-webkit-box",
    WebkitBoxOrient: "vertical",
    WebkitLineClamp: 2,
    overflow: "hidden",
    fontWeight: 700,
  },
  more: { fontSize: 12 },
}));

/** The tip of the day at the bottom of the home; it opens the participant's results. */
export default function SwipeUpFooter({ userScore, medals }: Props) {
  const { classes } = useStyles();
  const [open, setOpen] = useState(false);
  // Material UI pads elements of the class mui-fixed while a modal locks the scrolling, so the bar
  // does not jump when the scrollbar goes.
  return (
    <>
      <div className={classes.spacer} />
      <ButtonBase
        className={`${classes.root} mui-fixed`}
        aria-haspopup="dialog"
        onClick={() => setOpen(true)}
      >
        <span className={classes.message}>"{userScore.message}"</span>
        <span className={classes.more}>Clique aqui para mais informações</span>
      </ButtonBase>
      <ScoreDialog open={open} onClose={() => setOpen(false)} userScore={userScore} medals={medals} />
    </>
  );
}
