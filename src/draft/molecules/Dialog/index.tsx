import ArrowBack from "@mui/icons-material/ArrowBack";
import Close from "@mui/icons-material/Close";
import {
  DialogActions,
  DialogContent,
  type DialogProps,
  DialogTitle,
  IconButton,
  Dialog as ToolkitDialog,
  useMediaQuery,
} from "@mui/material";
import { AppStore } from "@trevon/core";
import { type ReactNode, useId, useState } from "react";
import { useCover } from "shared/hooks/useCover";
import { useKept } from "shared/hooks/useKept";
import { makeStyles } from "tss-react/mui";
import { useVisibleArea } from "./useVisibleArea";

export interface Props extends Omit<DialogProps, "title" | "content"> {
  title?: ReactNode;
  /** The body; children serve as well. */
  content?: ReactNode;
  /** The buttons at the bottom. */
  actions?: ReactNode;
  contentClass?: string;
  /** Fills small screens unless it is given as false. */
  fullScreen?: boolean;
  disableBackdropClick?: boolean;
  /** Name of the close button, which stands in for missing actions. */
  closeLabel?: string;
  /** What the phone's way back does, in place of `onClose`. */
  onBack?: () => void;
}

const useStyles = makeStyles()((theme) => ({
  floating: { "--_dialogMargin": theme.spacing(2), margin: "var(--_dialogMargin)", minWidth: 280 },
  fullScreen: { margin: 0 },
  header: { display: "flex", alignItems: "flex-start", padding: theme.spacing(1, 1, 0, 3) },
  bar: {
    alignItems: "center",
    gap: theme.spacing(1),
    padding: theme.spacing(0.5),
    marginBottom: theme.spacing(1),
    borderBottom: `1px solid ${theme.palette.divider}`,
  },
  title: { flex: 1, minWidth: 0, padding: theme.spacing(1, 2, 1, 0), overflowWrap: "break-word" },
  content: {
    paddingTop: theme.spacing(1),
    overflowWrap: "break-word",
    // A list leaves room for the title, a line of fields and the buttons: else the window would scroll beside it.
    "--sheet-height": "calc(100dvh - 200px)",
  },
  untitled: { paddingTop: theme.spacing(3), "--sheet-height": "calc(100dvh - 140px)" },
  actions: { flexWrap: "wrap", gap: theme.spacing(1), padding: theme.spacing(1, 2, 1.5) },
}));

/** The base window of all dialogs. One that was never open costs a page of twenty cards nothing. */
export default function Dialog(props: Props) {
  const [isUsed, setIsUsed] = useState(props.open);
  if (props.open && !isUsed) setIsUsed(true);
  return isUsed && <Window {...props} />;
}

function Window({
  open,
  title,
  content,
  children = content,
  actions,
  contentClass,
  fullScreen,
  disableBackdropClick,
  closeLabel = "Fechar",
  onClose,
  onBack,
  role,
  slotProps,
  style,
  "aria-label": label,
  ...others
}: Props) {
  const { classes, cx, theme } = useStyles();
  const id = useId();
  const isSmall = useMediaQuery(theme.breakpoints.down("sm"), { noSsr: true });
  const fills = fullScreen ?? isSmall;
  const area = useVisibleArea(open);
  const shown = useKept(open, { title, children, actions });
  // On a phone it is a page of its own, and is left like one.
  const isPage = Boolean(onClose) && fills && isSmall;
  const close = () => onClose?.({}, "escapeKeyDown");
  // A phone that is turned is wide, but still has its way back.
  const hasWayBack = isSmall || AppStore.device.isMobile;
  useCover(open && hasWayBack && Boolean(onBack ?? onClose), onBack ?? close);
  const closable = onClose && !shown.actions && !isPage;
  const contentId = `${id}content`;
  const naming = {
    "aria-label": label,
    "aria-labelledby": label ? undefined : shown.title ? id : contentId,
    "aria-describedby": role === "alertdialog" && shown.title ? contentId : undefined,
  };
  return (
    <ToolkitDialog
      {...others}
      open={open}
      role={role}
      fullScreen={fills}
      onClose={(event, reason) => {
        if (reason !== "backdropClick" || !disableBackdropClick) onClose?.(event, reason);
      }}
      style={{ ...area, ...style }}
      slotProps={{
        ...slotProps,
        paper: { className: fills ? classes.fullScreen : classes.floating, ...naming, ...slotProps?.paper },
      }}
    >
      {(shown.title || closable || isPage) && (
        <div className={cx(classes.header, isPage && classes.bar)}>
          {isPage && (
            <IconButton aria-label="Voltar" onClick={close}>
              <ArrowBack />
            </IconButton>
          )}
          <DialogTitle
            id={id}
            className={classes.title}
            component={typeof shown.title === "string" ? "h2" : "div"}
          >
            {shown.title}
          </DialogTitle>
          {closable && (
            <IconButton color="secondary" aria-label={closeLabel} onClick={close}>
              <Close />
            </IconButton>
          )}
        </div>
      )}
      {shown.children && (
        <DialogContent
          id={contentId}
          className={cx(classes.content, !shown.title && !closable && classes.untitled, contentClass)}
        >
          {shown.children}
        </DialogContent>
      )}
      {shown.actions && (
        <DialogActions
          disableSpacing
          className={classes.actions}
          // Held down since the press that opened the window, the key would answer it unread.
          onKeyDown={(event) => event.repeat && event.key === "Enter" && event.preventDefault()}
        >
          {shown.actions}
        </DialogActions>
      )}
    </ToolkitDialog>
  );
}
