/*
 * Turns a value and its maximum into a percentage, which sets both the width of the fill and the
 * number told to screen readers. The raw pair survives in the value text alone.
 */
import { makeStyles } from "tss-react/mui";

interface Props {
  value: number;
  max: number;
  primary: boolean;
  label?: string;
}

/**
 * The minimum width keeps a tiny share visible, while a share of 0 draws no fill.
 */
const useStyles = makeStyles<{ primary: boolean; share: number }>()((theme, { primary, share }) => {
  const color = primary ? theme.palette.primary.main : "#C4C4C4";
  return {
    outline: {
      height: 16,
      border: `1px solid ${color}`,
      borderRadius: 8,
      overflow: "hidden",
      background: theme.palette.background.paper,
    },
    fill: {
      width: `calc((100% - 16px) * ${share / 100})`,
      minWidth: share > 0 ? "3%" : 0,
      height: "100%",
      borderRadius: 8,
      background: color,
    },
  };
});

/** The plain bar: how much of the whole is there. */
export function ProgressBar({ value, max, primary, label }: Props) {
  // `|| 0` catches the NaN of 0 / 0, and the clamp holds the rest within 0 to 100: 12 of 10 gives
  // 120, cut to 100.
  const share = Math.min(Math.max((100 * value) / max || 0, 0), 100);
  const { classes } = useStyles({ primary, share });
  return (
    // biome-ignore lint/a11y/useFocusableInteractive: it only displays
    <div
      role="slider"
      aria-label={label}
      aria-valuenow={Math.round(share)}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuetext={`${value} de ${max}`}
      aria-orientation="horizontal"
      aria-readonly
      className={classes.outline}
    >
      <div className={classes.fill} />
    </div>
  );
}
