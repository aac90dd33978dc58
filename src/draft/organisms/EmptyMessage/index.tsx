/*
 * Shows a large icon over a centred message, and turns the whole area into a button when there is
 * something to do.
 */
import Inbox from "@mui/icons-material/InboxOutlined";
import { ButtonBase } from "@mui/material";
import type { ComponentType, ReactNode } from "react";
import { makeStyles } from "tss-react/mui";

interface Props {
  content?: ReactNode;
  /**
   * Gets its size and colour through `className` alone, so a custom icon has to apply it.
   */
  customIcon?: ComponentType<{ className?: string }>;
  onClick?: () => void;
}

const useStyles = makeStyles()((theme) => ({
  root: {
    display: "flex",
    flexDirection: "column",
    alignItems: "center",
    gap: theme.spacing(1),
    width: "100%",
    padding: theme.spacing(3),
    textAlign: "center",
    fontSize: 16,
    color: theme.palette.text.secondary,
  },
  icon: { width: 100, height: "auto", fontSize: 100, color: theme.palette.grey[400] },
}));

/** Says what belongs here while there is none of it. */
export default function EmptyMessage({ content = "", customIcon: Icon = Inbox, onClick }: Props) {
  const { classes } = useStyles();
  const message = (
    <>
      <Icon className={classes.icon} />
      <div>{content}</div>
    </>
  );
  // The button is rendered as a `div` because the content may hold block elements, which a real
  // button must not contain. The handler is called without the event.
  return onClick ? (
    <ButtonBase component="div" className={classes.root} onClick={() => onClick()}>
      {message}
    </ButtonBase>
  ) : (
    <div className={classes.root}>{message}</div>
  );
}
