/*
 * Lists the named parts as toggle buttons and keeps no state of its own: the caller holds the
 * switched-off names and gets a new list with each click. The place decides the layout, and in a
 * narrow card the list on the right takes the form of the one at the bottom.
 */
import { ButtonBase } from "@mui/material";
import { makeStyles } from "tss-react/mui";
import type { Part } from "./options";

interface Props {
  /**
   * All parts, including those switched off, or there would be no button to bring them back.
   */
  parts: readonly Part[];
  /** "keys": only the colours, over the top left corner of the drawing. */
  place: "bottom" | "right" | "keys";
  switchedOff: readonly string[];
  /**
   * Gets the complete new list, not just the name that changed.
   */
  onChange: (switchedOff: string[]) => void;
}

/** A card without room for a legend beside its drawing. */
export const NARROW = "@container chart (max-width: 420px)";

/**
 * The `& button` rule is more specific than the `entry` class, so its 24 pixels win over the 28
 * there.
 */
const below = { flexFlow: "row wrap", fontSize: 12, "& button": { minHeight: 24 } };
/**
 * Spread after `below`, it replaces the whole `& button` rule, so the height becomes 22.
 */
const tight = { "& button": { minHeight: 22, padding: "0 4px" } };

const useStyles = makeStyles()((theme) => ({
  root: {
    display: "flex",
    margin: 0,
    padding: 0,
    listStyle: "none",
    overflowY: "auto",
    scrollbarWidth: "thin",
  },
  bottom: { ...below, justifyContent: "center", [NARROW]: tight },
  right: {
    flexDirection: "column",
    maxWidth: "50%",
    fontSize: 16,
    fontWeight: 300,
    [NARROW]: { ...below, ...tight, justifyContent: "center", maxWidth: "none", fontWeight: 400 },
  },
  keys: { position: "absolute", top: 0, left: 0, flexDirection: "column" },
  entry: {
    justifyContent: "flex-start",
    gap: theme.spacing(0.75),
    minHeight: 28,
    padding: theme.spacing(0.25, 1),
    borderRadius: 6,
    font: "inherit",
    textAlign: "left",
    "&:hover": { backgroundColor: theme.palette.action.hover },
    // The list scrolls, and would cut off a ring outside.
    "&.Mui-focusVisible": { outlineOffset: -2 },
    '&[aria-pressed="false"]': { opacity: 0.5, textDecoration: "line-through" },
  },
  colour: { flexShrink: 0, width: 12, height: 12, borderRadius: 3, printColorAdjust: "exact" },
}));

/** Names the parts by their colours and switches them on and off. */
export function Legend({ parts, place, switchedOff, onChange }: Props) {
  const { classes, cx } = useStyles();
  // A part without a name gets no entry and so can't be switched off here.
  const named = parts.filter(({ name }) => name);
  // With ["A"] switched off, a click on B gives ["A", "B"] and a click on A gives []. Names are
  // the identity: parts that share one go on and off together.
  const toggle = (name: string) =>
    onChange(
      switchedOff.includes(name) ? switchedOff.filter((other) => other !== name) : [...switchedOff, name],
    );
  return (
    <ul className={cx(classes.root, classes[place])} aria-label="Legenda">
      {named.map(({ name, color }, position) => (
        <li key={position}>
          <ButtonBase
            className={classes.entry}
            aria-pressed={!switchedOff.includes(name)}
            aria-label={name}
            title={place === "keys" ? name : undefined}
            onClick={() => toggle(name)}
          >
            <span className={classes.colour} style={{ backgroundColor: color }} />
            {place !== "keys" && name}
          </ButtonBase>
        </li>
      ))}
    </ul>
  );
}
