import { useTheme } from "@mui/material";
import { figure } from "@trevon/core";

interface Props {
  /** Where the bar stands in the caller's drawing: its top left corner. */
  x: number;
  y: number;
  /** How far it is filled. */
  percentage: number;
  title?: string;
  subtitle?: string;
  /** Written beside the cut marks, from the top. */
  yValue: { a?: number; b?: number; c?: number; d?: number };
}

const HEIGHT = 62;
/** Heights of the marks that cut the bar into five bands. */
const CUTS = [49.6, 37.2, 24.8];

/** One vertical gauge, 10 by 62 units, as part of a larger drawing. */
export default function BarChart({ x, y, percentage, title, subtitle, yValue }: Props) {
  const { palette } = useTheme();
  const filled = (60 * Math.min(Math.max(percentage, 0), 100)) / 100;
  const bottom = y + HEIGHT;
  const values = [yValue.a, yValue.b, yValue.c, yValue.d];
  // Long ones must not reach what stands to the left.
  const size = Math.min(7, ...values.map((value) => 25 / figure(value).length));
  const text = { fill: palette.primary.contrastText, textAnchor: "middle" } as const;
  return (
    <g>
      <rect x={x} y={y} width={10} height={HEIGHT} rx={5} fill="#fff" stroke="#000" strokeWidth={0.5} />
      <rect
        x={x + 1}
        y={bottom - 1 - filled}
        width={8}
        height={filled}
        rx={Math.min(4, filled / 2)}
        fill={palette.primary.light}
      />
      {CUTS.map((height) => (
        <rect key={height} x={x - 3} y={bottom - height} width={6} height={0.4} />
      ))}
      {values.map(
        (value, i) =>
          value !== undefined && (
            <text key={i} {...text} textAnchor="end" x={x - 4} y={bottom - 52 + 12 * i} fontSize={size}>
              {figure(value)}
            </text>
          ),
      )}
      <text {...text} x={x + 5} y={y - 10} fontSize={7}>
        {title}
      </text>
      <text {...text} x={x + 5} y={y - 4} fontSize={6} fontStyle="italic">
        {subtitle}
      </text>
    </g>
  );
}
