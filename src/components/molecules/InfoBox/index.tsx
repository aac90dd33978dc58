/*
 * Shows a titled value in a box, with room for an explanation, a second value, a link, an action
 * and a dialog of inputs. The box keeps no copy of what is edited: the inputs in `editable` report
 * to the screen that gave them, and the new value comes back through `value`. Its own state is
 * only whether the dialog is open. The Ok button and the dialog's own closing both run through
 * `close`, which looks at the rendered inputs through a ref.
 */
import Edit from "@mui/icons-material/EditOutlined";
import Info from "@mui/icons-material/InfoOutlined";
import Open from "@mui/icons-material/OpenInNew";
import { Button, ButtonBase, Divider, IconButton, Tooltip } from "@mui/material";
import { Link } from "@trevon/core";
import Dialog from "draft/molecules/Dialog";
import { type ReactNode, useRef, useState } from "react";
import { written } from "shared/format/written";
import { hasRefusal } from "shared/hooks/useRefusal";
import { makeStyles } from "tss-react/mui";

interface Props {
  /**
   * A plain string also names the dialog for screen readers; with any other node that name is
   * "Editar".
   */
  title?: ReactNode;
  /**
   * Goes through `written` first, and "-" takes its place when that gives nothing to show.
   */
  value?: ReactNode;
  /** Explains the title. */
  info?: string;
  secondaryTitle?: ReactNode;
  /**
   * Rendered as given, without `written`. When it is undefined, `secondaryTitle` is left out too.
   */
  secondaryValue?: ReactNode;
  /** The path that the link button opens, and what the button says of it. */
  link?: string;
  /**
   * Without it the link button is named "Abrir" for screen readers.
   */
  tip?: string;
  /** The inputs that the edit button shows; the screen that gives them saves them. */
  editable?: ReactNode;
  /**
   * Runs from the button under the divider, which appears only with an `actionLabel`; an action
   * alone cannot be reached.
   */
  action?: () => void;
  actionLabel?: ReactNode;
}

/**
 * The icon of `info` measures 16px and its padding adds 14px on each side, so 44px can be touched,
 * while the equal negative margin keeps its place in the row at 16px.
 */
const useStyles = makeStyles()((theme) => ({
  root: {
    margin: "10px 0",
    borderRadius: theme.shape.borderRadius,
    backgroundColor: theme.palette.grey[100],
    "&:first-of-type": { marginTop: 0 },
    "&:last-of-type": { marginBottom: 0 },
  },
  main: { display: "flex", alignItems: "center" },
  texts: { flex: 1, minWidth: 0, padding: theme.spacing(1.5, 2) },
  title: { display: "flex", alignItems: "center", gap: theme.spacing(0.5), fontSize: 12 },
  // Easy to touch without taking the room for it.
  info: { display: "flex", padding: 14, margin: -14, "& svg": { fontSize: 16 } },
  value: { fontSize: 18, fontWeight: 500, overflowWrap: "break-word", whiteSpace: "pre-line" },
  secondary: { marginTop: theme.spacing(1) },
  edited: { minWidth: "min(350px, 100%)" },
}));

/** A value under its name. */
export default function InfoBox({
  title,
  value,
  info,
  secondaryTitle,
  secondaryValue,
  link,
  tip,
  editable,
  action,
  actionLabel,
}: Props) {
  const { classes, cx } = useStyles();
  const [editing, setEditing] = useState(false);
  // Wraps the inputs so that `close` can search their DOM; null while they are not mounted.
  const fields = useRef<HTMLDivElement>(null);
  // Only hides the dialog: whatever the inputs have already reported to the screen stays, so
  // closing is no cancel.
  const close = () => {
    // What was typed wrong would be taken for no change.
    if (!hasRefusal(fields.current)) setEditing(false);
  };
  return (
    <div className={classes.root}>
      <div className={classes.main}>
        <div className={classes.texts}>
          <div className={classes.title}>
            {title}
            {info && (
              <Tooltip title={info} enterTouchDelay={0}>
                <ButtonBase className={classes.info} aria-label={info}>
                  <Info />
                </ButtonBase>
              </Tooltip>
            )}
          </div>
          <div className={classes.value}>{written(value) || "-"}</div>
          {secondaryValue && (
            <>
              <div className={cx(classes.title, classes.secondary)}>{secondaryTitle}</div>
              <div className={classes.value}>{secondaryValue}</div>
            </>
          )}
        </div>
        {link && (
          <Tooltip title={tip}>
            <IconButton component={Link} to={link} aria-label={tip || "Abrir"} color="secondary">
              <Open />
            </IconButton>
          </Tooltip>
        )}
        {editable && (
          <IconButton aria-label="Editar" color="secondary" onClick={() => setEditing(true)}>
            <Edit />
          </IconButton>
        )}
      </div>
      {actionLabel && (
        <>
          <Divider />
          <Button fullWidth onClick={() => action?.()}>
            {actionLabel}
          </Button>
        </>
      )}
      {editable && (
        <Dialog
          open={editing}
          fullScreen={false}
          aria-label={typeof title === "string" ? title : "Editar"}
          onClose={close}
          actions={
            <Button autoFocus onClick={close}>
              Ok
            </Button>
          }
        >
          <div ref={fields} className={classes.edited}>
            {editable}
          </div>
        </Dialog>
      )}
    </div>
  );
}
