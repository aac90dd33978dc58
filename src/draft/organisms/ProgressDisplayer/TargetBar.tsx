import { figure } from "@trevon/core";
import SaleTarget from "draft/molecules/SaleTarget";
import { makeStyles } from "tss-react/mui";
import { ProgressBar } from "./ProgressBar";

export interface Target {
  /** Names the bar for who cannot see it. */
  name?: string;
  current: number;
  target: number;
  /** The thresholds on the way, ascending. */
  handcap?: number[];
  /** One text per threshold, in place of its figure. */
  handcapLegend?: (string | null | undefined)[];
  /** Shown until there is something to count. */
  indicatorText?: string;
}

const useStyles = makeStyles()((theme) => ({
  root: { position: "relative" },
  marked: { paddingTop: 18 },
  indicator: {
    position: "absolute",
    bottom: 1,
    left: "50%",
    transform: "translateX(-50%)",
    padding: theme.spacing(0, 0.5),
    background: theme.palette.background.paper,
    color: theme.palette.primary.main,
    fontSize: 12,
    lineHeight: "14px",
    whiteSpace: "nowrap",
  },
  mark: { position: "absolute", bottom: 0, width: 1, height: 21, marginLeft: -7, background: "#909090" },
  legend: {
    position: "absolute",
    bottom: 21,
    left: 0,
    transform: "translateX(-50%)",
    color: theme.palette.text.secondary,
    fontSize: 12,
    lineHeight: "12px",
    whiteSpace: "nowrap",
  },
}));

/** The way to one target, with its thresholds. */
export function TargetBar({ name, current, target, handcap, handcapLegend, indicatorText }: Target) {
  const { classes, cx } = useStyles();
  // There is no way to go, which is said as on every other bar.
  if (target === 0 || current >= target) return <SaleTarget current={current} target={target} />;

  const marks = (handcap ?? [])
    .map((mark, i) => ({ mark, legend: handcapLegend ? handcapLegend[i] : figure(mark) }))
    .filter(({ mark }) => mark !== target);
  const isUnderWay = !handcap || current >= (handcap[0] ?? Number.POSITIVE_INFINITY);
  return (
    <div className={cx(classes.root, marks.length > 0 && classes.marked)}>
      <ProgressBar value={current} max={target} primary={isUnderWay} label={name} />
      {marks.map(({ mark, legend }, i) => (
        <div key={i} className={classes.mark} style={{ left: `${(100 * mark) / target}%` }}>
          <span className={classes.legend}>{legend}</span>
        </div>
      ))}
      {current <= 0 && indicatorText && <div className={classes.indicator}>{indicatorText}</div>}
    </div>
  );
}
