/*
 * Draws a card with a title, a large figure and an optional icon above a divider, and a footer
 * with a caption on each side. Loading and lack of data appear as a translucent cover over the
 * whole card, which keeps its layout beneath. Sizes follow the width of the card itself, not that
 * of the window. The card holds no state and formats nothing, so its texts must arrive ready to
 * show.
 */
import { CircularProgress, Divider, Icon } from "@mui/material";
import type { ReactNode } from "react";
import { makeStyles } from "tss-react/mui";

export interface Props {
  title?: ReactNode;
  content?: ReactNode;
  leftFooter?: ReactNode;
  rightFooter?: ReactNode;
  /** Icons by their name in the icon font: "trending_up". */
  icon?: string;
  /**
   * Stands before its text, while `rightFooterIcon` follows its own, so the two icons take the
   * outer ends of the footer.
   */
  leftFooterIcon?: string;
  rightFooterIcon?: string;
  /** The side of the texts. */
  variant?: "left" | "right";
  /**
   * Lays a spinner over the card; the figure still shows through the cover.
   */
  busy?: boolean;
  /**
   * Puts a text over the card and hides the figure. Together with `busy`, both the spinner and the
   * text appear.
   */
  unavaiable?: boolean;
}

/** One of four cards on the smallest office screen. */
const NARROW = "@container (max-width: 210px)";

/**
 * `containerType` on the root is what NARROW measures, so its rules work on elements inside the
 * root and not on the root itself. A card 200px wide gets a 20px figure and a 28px icon; one of
 * 240px keeps 24px and 50px. The root's `position` holds the cover to the card, and its `overflow`
 * cuts the cover to the rounded corners.
 */
const useStyles = makeStyles()((theme) => ({
  root: {
    position: "relative",
    display: "flex",
    flexDirection: "column",
    height: "100%",
    borderRadius: theme.shape.borderRadius,
    overflow: "hidden",
    containerType: "inline-size",
    backgroundColor: theme.palette.background.paper,
  },
  main: {
    flex: 1,
    display: "flex",
    alignItems: "center",
    justifyContent: "space-between",
    gap: theme.spacing(2),
    padding: theme.spacing(2),
    [NARROW]: { gap: theme.spacing(1), padding: theme.spacing(1.5) },
  },
  right: { flexDirection: "row-reverse", textAlign: "right" },
  // The figures of cards in a row stand on one line, however long their titles are.
  texts: { alignSelf: "flex-end", minWidth: 0, overflowWrap: "break-word" },
  title: { fontSize: 12, textTransform: "uppercase", color: theme.palette.text.secondary },
  content: {
    fontSize: 24,
    lineHeight: 1.3,
    fontWeight: 700,
    fontVariantNumeric: "tabular-nums",
    [NARROW]: { fontSize: 20 },
  },
  icon: { fontSize: 50, color: theme.palette.primary.main, [NARROW]: { fontSize: 28 } },
  footer: {
    display: "flex",
    justifyContent: "space-between",
    gap: theme.spacing(1),
    minHeight: 48,
    padding: theme.spacing(1, 2),
    fontSize: 12,
    lineHeight: "16px",
    color: theme.palette.text.secondary,
    [NARROW]: { gap: 0, minHeight: 64, paddingInline: theme.spacing(1) },
  },
  caption: { display: "flex", alignItems: "center", gap: theme.spacing(0.5) },
  footerIcon: { fontSize: 16, color: theme.palette.grey[700] },
  cover: {
    position: "absolute",
    inset: 0,
    display: "flex",
    flexDirection: "column",
    alignItems: "center",
    justifyContent: "center",
    gap: theme.spacing(1),
    backgroundColor: "rgba(255, 255, 255, 0.8)",
  },
}));

/** One figure of a dashboard. */
export default function ResumeCard({
  title,
  content,
  leftFooter,
  rightFooter,
  icon,
  leftFooterIcon,
  rightFooterIcon,
  variant = "left",
  busy,
  unavaiable,
}: Props) {
  const { classes, cx } = useStyles();
  // The texts come before the icon in the DOM in both variants; `right` only reverses the row in
  // CSS. An unavailable figure is hidden through `visibility` and not removed, so it keeps its
  // height and the card does not shrink, while screen readers skip it.
  return (
    <section className={classes.root} aria-busy={busy}>
      <div className={cx(classes.main, variant === "right" && classes.right)}>
        <div className={classes.texts}>
          <div className={classes.title}>{title}</div>
          {/* The text over the card stands in its place. */}
          <div className={classes.content} style={{ visibility: unavaiable ? "hidden" : undefined }}>
            {content}
          </div>
        </div>
        {icon && <Icon className={classes.icon}>{icon}</Icon>}
      </div>
      <Divider />
      <div className={classes.footer}>
        <span className={classes.caption}>
          {leftFooterIcon && <Icon className={classes.footerIcon}>{leftFooterIcon}</Icon>}
          {leftFooter}
        </span>
        <span className={classes.caption}>
          {rightFooter}
          {rightFooterIcon && <Icon className={classes.footerIcon}>{rightFooterIcon}</Icon>}
        </span>
      </div>
      {(busy || unavaiable) && (
        <div className={classes.cover}>
          {busy && <CircularProgress aria-label="Carregando..." />}
          {unavaiable && "Não disponível"}
        </div>
      )}
    </section>
  );
}
