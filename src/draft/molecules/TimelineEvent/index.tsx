/*
 * Draws a timeline node in one of two forms. The compact variants give a disc that keeps its texts
 * in a tooltip and takes the action as its own click; the default gives a pin with the icon laid
 * over it and the texts and action written below. The action is sorted before either is drawn,
 * since only a label with a handler can become a click or a button.
 */
import { Icon, Tooltip, Typography, type TypographyProps } from "@mui/material";
import Button from "draft/atoms/Button";
import { isValidElement, type ReactElement, type ReactNode } from "react";
import { makeStyles } from "tss-react/mui";
import { Disc } from "./Disc";
import { Pin } from "./Pin";

export type TimelineVariant = "default" | "simple" | "small";

interface Props {
  color?: string;
  /** A name of the icon font. */
  icon?: string;
  title?: ReactNode;
  subtitle?: ReactNode;
  /** The hover text of the default variant. */
  description?: ReactNode;
  action?: ReactElement | { label?: ReactNode; onClick?: () => void };
  titleProps?: TypographyProps;
  subtitleProps?: TypographyProps;
  /** Set by the timeline, as is `first`. */
  variant?: TimelineVariant;
  first?: boolean;
}

/**
 * These offsets follow the drawing of `Pin` at its width of 190. The icon's middle is 75 + 20 = 95
 * across and 28 + 20 = 48 down, the centre of the circle. The texts start at 187 - 40 = 147, just
 * under the band that ends at 140.
 */
const useStyles = makeStyles()((theme) => ({
  root: { position: "relative", flexShrink: 0, width: 190, textAlign: "center", whiteSpace: "normal" },
  icon: {
    position: "absolute",
    top: 28,
    left: 75,
    color: theme.palette.common.white,
    fontSize: 40,
  },
  texts: { position: "relative", marginTop: -40, padding: theme.spacing(0, 2) },
  button: { marginTop: theme.spacing(0.5) },
}));

/** The outlined glyphs are drawn by their filled twins: one icon font is enough to load. */
const glyph = (name: string) => name.replace(/_outlined$/, "");

/** One node of a timeline. */
export default function TimelineEvent({
  color = "#e0e0e0",
  icon = "",
  title,
  subtitle,
  description,
  action,
  titleProps,
  subtitleProps,
  variant = "default",
  first = false,
}: Props) {
  const { classes } = useStyles();
  // A ready element is no command: the default variant draws it as it is, and the compact ones
  // leave it out.
  const command = isValidElement(action) ? undefined : action;

  if (variant !== "default") {
    const hint = (
      <div style={{ textAlign: "center" }}>
        {title}
        <br />
        {subtitle}
      </div>
    );
    // Without both texts the title stays empty and no tooltip opens; the hint's div alone would
    // count as content. The label is joined from plain strings only, as an element cannot be read
    // into an attribute.
    return (
      <Tooltip title={(title || subtitle) && hint}>
        <Disc
          variant={variant}
          color={color}
          hollow={variant === "small"}
          linked={!first}
          role={command ? undefined : "img"}
          aria-label={[title, subtitle].filter((text) => typeof text === "string").join(", ")}
          onClick={command && (() => command.onClick?.())}
        >
          <Icon>{glyph(icon)}</Icon>
        </Disc>
      </Tooltip>
    );
  }

  return (
    <div className={classes.root}>
      <Tooltip title={description}>
        <div>
          <Pin color={color} />
          <Icon className={classes.icon}>{glyph(icon)}</Icon>
        </div>
      </Tooltip>
      <div className={classes.texts}>
        {isValidElement(title) ? (
          title
        ) : (
          <Typography variant="subtitle1" {...titleProps}>
            {title}
          </Typography>
        )}
        {isValidElement(subtitle) ? (
          subtitle
        ) : (
          <Typography variant="caption" component="div" {...subtitleProps}>
            {subtitle}
          </Typography>
        )}
        {isValidElement(action) && action}
        {command && (
          <Button
            size="small"
            className={classes.button}
            sx={{ background: color, "&:hover": { background: color } }}
            onClick={command.onClick}
          >
            {command.label}
          </Button>
        )}
      </div>
    </div>
  );
}
