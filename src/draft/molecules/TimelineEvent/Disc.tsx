/*
 * Draws a round node and, when it is linked, a bar that reaches back over the space to its left
 * neighbour. The variant picks the measures from a table, the style hook turns them and the
 * colours into classes, and the component adds the caller's class last. Whether a click handler is
 * given decides between a button and a plain div.
 */
import { ButtonBase } from "@mui/material";
import type { HTMLAttributes, Ref } from "react";
import { makeStyles } from "tss-react/mui";

interface Props extends HTMLAttributes<HTMLElement> {
  ref?: Ref<any>;
  variant: "simple" | "small";
  color: string;
  /** A white disc with a coloured ring, instead of a filled one. */
  hollow?: boolean;
  /** A bar joins it to the node on its left. */
  linked: boolean;
}

export const EMPTY = "#f2f2f2";

/**
 * `gap` is both the right margin of one disc and the length of the bar drawn by the next, so a row
 * of equal discs joins without a break.
 */
const SIZES = {
  simple: { disc: 72, gap: 31, icon: 40 },
  small: { disc: 32, gap: 11, icon: 16 },
};

const useStyles = makeStyles<Pick<Props, "variant" | "color" | "hollow">>()(
  (theme, { variant, color, hollow }) => {
    const { disc, gap, icon } = SIZES[variant];
    return {
      root: {
        position: "relative",
        display: "inline-flex",
        alignItems: "center",
        justifyContent: "center",
        flexShrink: 0,
        width: disc,
        height: disc,
        marginRight: gap,
        border: `3px solid ${color}`,
        borderRadius: "50%",
        background: hollow ? theme.palette.common.white : color,
        color: hollow ? color : theme.palette.common.white,
        "& .material-icons": { fontSize: icon },
      },
      linked: {
        "&::before": {
          content: '""',
          position: "absolute",
          top: "50%",
          right: "calc(100% + 3px)",
          width: gap,
          height: 3,
          marginTop: -1.5,
          background: EMPTY,
        },
      },
    };
  },
);

/** The round node of the compact timelines. */
export function Disc({ variant, color, hollow, linked, className, onClick, ...others }: Props) {
  const { classes, cx } = useStyles({ variant, color, hollow });
  const props = { ...others, className: cx(classes.root, linked && classes.linked, className) };
  // The other props, `ref` among them, go to the drawn element: a tooltip around the disc needs
  // that to place itself.
  return onClick ? <ButtonBase {...props} onClick={onClick} /> : <div {...props} />;
}
