import { CircularProgress, Modal } from "@mui/material";
import { ResourceLoader } from "@trevon/core";
import RichText from "draft/atoms/RichText";
import { type ReactNode, useId } from "react";
import { makeStyles } from "tss-react/mui";

export interface NotificationProps {
  /** HTML text, as is the description. */
  title?: string;
  description?: string;
  /** The key of a stored picture. */
  img?: string | null;
  /** Covers the application until the card goes away. */
  block?: boolean;
  anonymous?: boolean;
  /** The answer is on its way. */
  busy?: boolean;
  disabled?: boolean;
  children?: ReactNode;
}

/** What the answer cards share. */
export interface AnswerCardProps<Answer> extends Omit<NotificationProps, "children"> {
  options?: { confirmLabel?: string; denyLabel?: string; placeholder?: string };
  onConfirm?: (answer: Answer) => void;
}

const useStyles = makeStyles()((theme) => ({
  card: {
    position: "relative",
    display: "flex",
    width: "100%",
    maxWidth: 700,
    margin: "0 auto 10px",
    border: `1px solid ${theme.palette.primary.main}`,
    borderRadius: theme.shape.borderRadius,
    overflow: "hidden",
    background: theme.palette.background.paper,
  },
  box: {
    position: "absolute",
    top: 66,
    left: 0,
    right: 0,
    width: `calc(100% - ${theme.spacing(4)})`,
    maxWidth: 550,
    minHeight: 177,
    maxHeight: "calc(100% - 96px)",
    margin: "0 auto",
    borderWidth: 2,
    outline: 0,
  },
  anonymous: {
    background: "rgb(40, 40, 40)",
    color: theme.palette.common.white,
    "& a": { color: "#8cc2ff" },
    "& button:disabled": { color: theme.palette.grey[500], background: "rgba(255, 255, 255, 0.12)" },
  },
  borderless: { border: 0 },
  content: {
    flex: 1,
    minWidth: 0,
    display: "flex",
    flexDirection: "column",
    gap: theme.spacing(1),
    padding: theme.spacing(2),
    overflowY: "auto",
    overflowWrap: "anywhere",
    fontSize: 14,
  },
  title: { fontWeight: 700 },
  description: { fontWeight: 300, textAlign: "start" },
  picture: {
    width: "calc(100% - 20px)",
    aspectRatio: "5 / 2",
    maxHeight: 300,
    margin: "0 auto",
    objectFit: "contain",
  },
  // On a wide page buttons as wide as the card would look like bars.
  answer: {
    display: "flex",
    flexDirection: "column",
    gap: theme.spacing(1),
    width: "100%",
    maxWidth: 400,
    margin: "0 auto",
  },
  overlay: {
    position: "absolute",
    inset: 0,
    display: "grid",
    placeItems: "center",
    background: "rgba(255, 255, 255, 0.5)",
  },
}));

/** The frame of a notification that asks for an answer. */
export default function Notification({
  title = "",
  description = "",
  img,
  block,
  anonymous,
  busy,
  disabled,
  children,
}: NotificationProps) {
  const { classes, cx, theme } = useStyles();
  const id = useId();
  // Who cannot answer must still be able to leave.
  const blocks = block && !disabled;
  const card = (
    <section
      {...(blocks && { role: "dialog", "aria-modal": true, tabIndex: -1 })}
      aria-labelledby={id}
      aria-busy={busy}
      className={cx(
        classes.card,
        blocks && classes.box,
        anonymous && classes.anonymous,
        blocks && anonymous && classes.borderless,
      )}
      // The overlay stops a finger; this stops the keyboard, and leaves the focus where it is.
      onClickCapture={(event) => {
        if (!busy) return;
        event.preventDefault();
        event.stopPropagation();
      }}
    >
      <div className={classes.content}>
        <div id={id} className={classes.title}>
          <RichText>{title}</RichText>
        </div>
        <div className={classes.description}>
          <RichText>{description}</RichText>
        </div>
        {img && <img src={ResourceLoader.load(img)} alt="" loading="lazy" className={classes.picture} />}
        <div className={classes.answer} data-read>
          {children}
        </div>
      </div>
      {busy && (
        <div className={classes.overlay}>
          <CircularProgress aria-label="Enviando" />
        </div>
      )}
    </section>
  );
  if (!blocks) return card;
  return (
    <Modal open sx={{ zIndex: theme.zIndex.tooltip + 1 }}>
      {card}
    </Modal>
  );
}
