/*
 * Draws a small chart as plain SVG, with an area, a line and dots, or a dash when no value is
 * known. A pointer over it picks the nearest point, whose name and value then stand over the faded
 * drawing. Names, values and the picked position share one index, gaps included; the drawn points
 * leave the gaps out.
 */
import { grouped, paletteColor, readPoint, type Series } from "draft/charts/series";
import { type PointerEvent, useState } from "react";
import { makeStyles } from "tss-react/mui";

interface Props {
  /** One series. */
  series: readonly Series[];
  /** The names of its points. */
  categories?: readonly (string | number)[];
  /** The values are parts of 1. */
  percentage?: boolean;
  loading?: boolean;
}

const [WIDTH, HEIGHT, MARGIN] = [120, 20, 3];

const useStyles = makeStyles()({
  root: {
    position: "relative",
    display: "inline-block",
    width: WIDTH,
    height: HEIGHT,
    fontSize: 11,
    lineHeight: `${HEIGHT}px`,
    textAlign: "center",
    whiteSpace: "nowrap",
    verticalAlign: "middle",
  },
  faded: { opacity: 0.2 },
  text: { position: "absolute", inset: 0, pointerEvents: "none" },
});

/** A line for the cell of a table. Hundreds of them may stand on a page, so they do without a library. */
export default function SparkLine({ series, categories = [], percentage, loading }: Props) {
  const { classes, cx } = useStyles();
  const [pointed, setPointed] = useState<number | null>(null);
  // Any series after the first is ignored; a missing one counts as empty.
  const { data = [], color = paletteColor(0) } = series[0] ?? {};

  const values = data.map((point) => readPoint(point).y);
  const known = values.filter((value) => value !== null);
  // Past this line at least one value is known, so the first and the last point used in the
  // drawing exist.
  if (known.length === 0) return <span className={classes.root}>{!loading && "-"}</span>;

  // Zero is always within the range, because the area is closed along it: values 5 and 10 give 0
  // to 10, and -5 alone gives -5 to 0.
  const [low, high] = [Math.min(0, ...known), Math.max(0, ...known)];
  // Four values stand 114 / 3 = 38 apart. A single value divides by 1 instead of 0.
  const step = (WIDTH - 2 * MARGIN) / Math.max(values.length - 1, 1);
  // SVG counts downwards, hence the subtraction. In a range of 0 to 10 the value 5 lies at 20 - 3
  // - 0.5 * 14 = 10. If all values are 0, the range is replaced by 1 and they lie at 17.
  const heightOf = (value: number) =>
    HEIGHT - MARGIN - ((value - low) / (high - low || 1)) * (HEIGHT - 2 * MARGIN);
  // A gap yields no point, but the others keep the x of their index, and the line runs straight
  // across it.
  const points = values.flatMap((value, i) =>
    value === null ? [] : [{ x: MARGIN + i * step, y: heightOf(value) }],
  );
  const line = points.map(({ x, y }) => `${x},${y}`).join(" ");

  const written = (value: number | null) => {
    if (value === null) return "-";
    return percentage ? `${Math.round(value * 100)}%` : grouped(value);
  };
  const handleMove = ({ clientX, currentTarget }: PointerEvent) => {
    // With a step of 38, a pointer 80 pixels from the left gives (80 - 3) / 38, rounded to 2.
    // Within the margins the result could fall outside the data, so it is clamped below.
    const position = Math.round((clientX - currentTarget.getBoundingClientRect().left - MARGIN) / step);
    setPointed(Math.min(Math.max(position, 0), values.length - 1));
  };
  // A dot is a path of no length, which becomes visible through its round cap.
  return (
    <span className={classes.root} onPointerMove={handleMove} onPointerLeave={() => setPointed(null)}>
      <svg
        role="img"
        aria-label={values.map((value, i) => `${categories[i] ?? i + 1}: ${written(value)}`).join("; ")}
        className={cx((loading || pointed !== null) && classes.faded)}
        width={WIDTH}
        height={HEIGHT}
        fill={color}
      >
        <polygon
          points={`${points[0]!.x},${heightOf(0)} ${line} ${points.at(-1)!.x},${heightOf(0)}`}
          fillOpacity={0.25}
        />
        <polyline points={line} fill="none" stroke={color} />
        <path
          d={points.map(({ x, y }) => `M${x},${y}h0`).join("")}
          stroke={color}
          strokeWidth={2}
          strokeLinecap="round"
        />
      </svg>
      {pointed !== null && (
        <span className={classes.text}>
          {categories[pointed]}: <b>{written(values[pointed]!)}</b>
        </span>
      )}
    </span>
  );
}
