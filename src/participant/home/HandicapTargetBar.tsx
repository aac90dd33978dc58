/*
 * Draws a progress bar between a minimum and a target, with markers and labels at the values in
 * between. A single function turns values into percentages of the width, so the filled part and
 * the markers share one scale. The labels above and below the bar come from two parallel sets of
 * lists, matched by index. Without a target there is no scale, and a short message takes the place
 * of the bar.
 */
import { resolveNumbers } from "shared/format/resolveNumbers";
import type { CommissionIndicator } from "stores";
import { makeStyles } from "tss-react/mui";

/**
 * The fields of the target are spread into the props, next to the one value of the indicator that
 * its legends need.
 */
type Props = CommissionIndicator["target"] & Pick<CommissionIndicator, "targetValueTarget">;

const useStyles = makeStyles()((theme) => {
  // Shared by the marker line and its label, so that they are seen as belonging together.
  const marker = "#F08119";
  return {
    // On the smallest phones the amounts stand below: the labels need their room.
    root: { position: "relative", flex: "1 1 180px", margin: "20px 0 16px" },
    track: { height: 16, overflow: "hidden", border: "1px solid", borderRadius: 8 },
    done: { height: "100%", background: "currentColor" },
    marker: { position: "absolute", top: -3, width: 1, height: 21, background: marker },
    label: {
      position: "absolute",
      transform: "translateX(-50%)",
      color: marker,
      fontSize: 10,
      lineHeight: "14px",
      fontWeight: 600,
      whiteSpace: "nowrap",
    },
    missing: {
      flex: 1,
      padding: theme.spacing(0, 1),
      border: `1px solid ${theme.palette.primary.main}`,
      borderRadius: 10,
      color: theme.palette.primary.main,
      fontSize: 12,
      textAlign: "center",
    },
  };
});

/** How far an indicator is, between the markers from which on it counts. */
export function HandicapTargetBar({ targetValueTarget, ...bar }: Props) {
  const { current, target, minTarget = 0 } = bar;
  // Decimals in a list come as text.
  const handcap = bar.handcap?.map(Number);
  // Converted like the upper list. Text would break the strict comparison with the target further
  // down, as "100" is not equal to 100.
  const handcapBottom = bar.handcapBottom?.map(Number);
  const { classes } = useStyles();
  // Also covers a target of 0. It has to come after the hook above, which must run on every
  // render.
  if (!target) return <div className={classes.missing}>Não existe meta definida.</div>;

  // Share of the way from the minimum to the target: with a minimum of 20 and a target of 120, a
  // value of 70 stands at 100 * 50 / 100 = 50%.
  const position = (value: number) => (100 * (value - minTarget)) / (target - minTarget);
  // The filled part stays within the track: a value below the minimum gives 0, one beyond the
  // target 100. The markers use the position without these limits.
  const percent = Math.min(Math.max(position(current), 0), 100);
  // A legend without a suffix is resolved against the target value of the indicator. Otherwise the
  // legend, or the value if there is none, gets one decimal, a comma and the suffix: 12.5 with "%"
  // becomes "12,5%".
  const text = (value: number, legend?: number | null, sufix?: string | null) =>
    legend != null && !sufix
      ? resolveNumbers(legend, targetValueTarget)
      : Number(legend ?? value)
          .toFixed(1)
          .replace(".", ",") + (sufix ?? "");
  // The bar takes the primary colour from the first marker on, or at once if there are no markers.
  // Upper markers beyond the target are left out. A lower label stands under the upper marker of
  // the same index, and at its own value only if there is none; one equal to the target is not
  // drawn.
  return (
    <div className={classes.root}>
      <ProgressTrack percent={percent} primaryColor={!handcap || current >= handcap[0]!} />
      {handcap?.map(
        (value, i) =>
          value <= target && (
            <div key={i}>
              <div className={classes.marker} style={{ left: `${position(value)}%` }} />
              <div className={classes.label} style={{ left: `${position(value)}%`, bottom: 20 }}>
                {text(value, bar.handcapLegend?.[i], bar.sufix)}
              </div>
            </div>
          ),
      )}
      {handcapBottom?.map(
        (value, i) =>
          value !== target && (
            <div
              key={i}
              className={classes.label}
              style={{ left: `${position(handcap?.[i] ?? value)}%`, top: 18 }}
            >
              {text(value, bar.handcapBottomLegend?.[i], bar.bottomSufix)}
            </div>
          ),
      )}
    </div>
  );
}

/**
 * The colour is set on the track, and its border and the filled part both inherit it. A percentage
 * of 1 is drawn 3% wide, but 0 stays empty, and the meter still reports the true value to
 * assistive technology.
 */
function ProgressTrack({ percent, primaryColor }: { percent: number; primaryColor: boolean }) {
  const { classes, theme } = useStyles();
  const color = primaryColor ? theme.palette.primary.main : "#C4C4C4";
  return (
    // biome-ignore lint/a11y/useSemanticElements: the browser's own meter cannot be styled everywhere
    <div
      role="meter"
      aria-label="Atingimento"
      aria-valuenow={percent}
      className={classes.track}
      style={{ color }}
    >
      {/* A beginning can be seen, however small it is. */}
      <div className={classes.done} style={{ width: `${percent && Math.max(percent, 3)}%` }} />
    </div>
  );
}
