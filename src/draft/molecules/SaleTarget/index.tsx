/*
 * Draws how far a count has come towards a target. Both figures are turned into numbers first, and
 * then the cases are tried in order: no target, target reached, and last the bar with its label
 * and marker. The early returns matter, because what follows divides by the target and relies on
 * the count being smaller than it.
 */
import { figure } from "@trevon/core";
import RichText from "draft/atoms/RichText";
import Slider from "draft/atoms/Slider";
import { makeStyles } from "tss-react/mui";

export interface Props {
  current?: number | string | null;
  target?: number | string | null;
  /** The unit in the singular and in the plural. */
  sufix?: readonly [string, string];
  /** The thick bar of the campaign cards. */
  rounded?: boolean;
  /**
   * Hides only the "3 / 10" text; what is shown at a count of zero stays.
   */
  hideTargetLabel?: boolean;
  /** Shown while there is nothing to count; without it the target itself is. */
  indicatorText?: string | null;
  reachedText?: string;
  /** Where the marker stands, as a fraction of the target. */
  handcap?: number | null;
}

const useStyles = makeStyles()((theme) => ({
  root: { position: "relative", width: "100%", minHeight: 16, fontSize: 12, lineHeight: "16px" },
  pill: {
    border: `1px solid ${theme.palette.primary.main}`,
    borderRadius: 8,
    lineHeight: "14px",
    color: theme.palette.primary.main,
    textAlign: "center",
  },
  reached: {
    background: theme.palette.primary.main,
    color: theme.palette.primary.contrastText,
    fontWeight: 700,
  },
  track: {
    height: 16,
    border: `1px solid ${theme.palette.primary.main}`,
    borderRadius: 8,
    background: theme.palette.background.paper,
  },
  before: { borderRadius: 8 },
  after: { opacity: 0 },
  text: { whiteSpace: "nowrap", textAlign: "left", color: theme.palette.primary.main },
  over: { position: "absolute", top: 0, left: 0, right: 0 },
  inside: { paddingRight: 5, color: theme.palette.primary.contrastText, textAlign: "right" },
  centred: { textAlign: "center" },
  marker: {
    position: "absolute",
    top: -5,
    bottom: 0,
    width: 1,
    marginLeft: 2,
    background: theme.palette.primary.dark,
    "&::before": {
      content: '""',
      position: "absolute",
      top: 0,
      left: -3,
      border: "3.5px solid transparent",
      borderTopColor: theme.palette.primary.dark,
    },
  },
}));

/** How far a participant is from a target. */
export default function SaleTarget({
  current,
  target,
  sufix = ["venda", "vendas"],
  rounded,
  hideTargetLabel,
  indicatorText,
  reachedText = "A meta foi atingida.",
  handcap,
}: Props) {
  const { classes, cx } = useStyles();
  // Null, undefined, "" and text that is no number all end as 0, since NaN || 0 is 0. The
  // conversion has to come before the comparison: as text, "9" >= "10" would be true.
  const [done, whole] = [Number(current) || 0, Number(target) || 0];
  if (!whole) return <div className={cx(classes.root, classes.pill)}>Não existe meta definida.</div>;
  // A count above the target is reached as well, so the share below stays under 100.
  if (done >= whole)
    return <div className={cx(classes.root, classes.pill, classes.reached)}>{reachedText}</div>;

  // 3 of 10 gives 30, and a padding of 30% + 5px starts the label past the filled part. From 70 on
  // the label gets the share as its width and is aligned right: 8 of 10 puts it in a box 80% wide.
  const share = Math.max((100 * done) / whole, 0);
  // On the thick bar the text lies over the track; otherwise it follows the slider in the normal
  // flow.
  const text = cx(classes.text, rounded && classes.over);
  // The marker's fraction is rounded up to whole percents and capped: 0.333 gives 34%, 1.5 gives
  // 100%. A handcap of 0 draws no marker, just as null does.
  return (
    <div className={classes.root}>
      <Slider
        value={done}
        max={whole}
        aria-label="Progresso"
        aria-valuetext={`${figure(done)} de ${figure(whole)}`}
        classes={
          rounded ? { container: classes.track, trackBefore: classes.before, trackAfter: classes.after } : {}
        }
      />
      {done <= 0 ? (
        <div className={cx(text, classes.centred)}>
          {indicatorText || (
            <>
              Meta: {figure(whole)} <RichText component="span">{sufix[whole === 1 ? 0 : 1]}</RichText>
            </>
          )}
        </div>
      ) : (
        !hideTargetLabel && (
          <div
            className={cx(text, share >= 70 && classes.inside)}
            style={share < 70 ? { paddingLeft: `calc(${share}% + 5px)` } : { width: `${share}%` }}
          >
            {figure(done)} / {figure(whole)}
          </div>
        )
      )}
      {handcap ? (
        <div className={classes.marker} style={{ left: `${Math.min(100, Math.ceil(100 * handcap))}%` }} />
      ) : null}
    </div>
  );
}
