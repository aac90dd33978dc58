/*
 * Draws three concentric progress rings in an SVG, with the score as text in the middle. Each ring
 * is a full grey circle under a coloured arc whose visible part is set by a dash offset. The same
 * three results also go into the spoken label, where a missing one is read as 0.
 */
import { useTheme } from "@mui/material";
import { figure } from "@trevon/core";

export interface Score {
  score?: number | string | null;
  /** Results from 0 to 100. */
  bestResult?: number | null;
  teamAverage?: number | null;
  personalResult?: number | null;
  recencyCategory?: string | null;
  frequencyCategory?: string | null;
  valueCategory?: string | null;
}

interface Props {
  userScore: Score;
  /**
   * Sizes the drawing alone: the white border of 12px comes on top, because the box is a
   * content-box.
   */
  w?: number | string;
  h?: number | string;
}

/** Where the score begins, by the length of its text, so that it stands in the middle. */
const SCORE_START: Record<number, number> = { 5: 42.5, 6: 40.5, 7: 38.5 };

/**
 * Gives nothing when the text has no entry in the table: a missing score becomes "NaN%", and 1000
 * becomes "1000,00%" with 8 characters.
 */
function scoreText(score: Score["score"]) {
  // Two decimals are always written, so 7.5 becomes "7,50%", 5 characters that start at 42.5, and
  // 100 becomes "100,00%", 7 that start at 38.5.
  const text = `${Number.parseFloat(String(score)).toFixed(2).replace(".", ",")}%`;
  const x = SCORE_START[text.length];
  return x && !text.startsWith("NaN") ? { text, x } : undefined;
}

/** The results of a participant beside those of the team, as three rings. */
export default function ActivityChart({ userScore, w, h }: Props) {
  const { palette, typography } = useTheme();
  const { bestResult, teamAverage, personalResult } = userScore;
  // With strokes 12 wide the rings cover 38 to 50, 25 to 37 and 12 to 24, which leaves a gap of 1
  // between them and touches the edge of the view box.
  const rings = [
    { radius: 44, colour: "#EE7A31", value: bestResult, category: userScore.recencyCategory },
    { radius: 31, colour: "#6ACFA3", value: teamAverage, category: userScore.frequencyCategory },
    { radius: 18, colour: palette.primary.main, value: personalResult, category: userScore.valueCategory },
  ];
  const score = scoreText(userScore.score);
  const ring = { cx: 50, cy: 50, fill: "none", strokeWidth: 12 };
  return (
    <svg
      viewBox="0 0 100 100"
      role="img"
      aria-label={`Seu resultado: ${figure(personalResult ?? 0)}. Média da equipe: ${figure(teamAverage ?? 0)}. Melhor resultado: ${figure(bestResult ?? 0)}.`}
      style={{
        position: "relative",
        zIndex: 1,
        boxSizing: "content-box",
        width: w,
        height: h,
        border: "12px solid white",
        borderRadius: "50%",
        backgroundColor: "white",
        fontFamily: typography.fontFamily,
        fontWeight: 700,
      }}
    >
      {rings.map(({ radius, colour, value, category }) => {
        // A little under the circumference (6.2832 times the radius); the round ends cover the
        // rest at 100. For radius 44 it is about 273.8, so a value of 25 is offset by 205.3 and
        // shows 68.4. An empty value or 0 is drawn as 1, which leaves a dot.
        const length = 6.2222 * radius;
        return (
          <g key={radius}>
            <circle {...ring} r={radius} stroke="#E6E6E6" strokeDasharray={290} />
            <circle
              {...ring}
              r={radius}
              stroke={colour}
              strokeLinecap="round"
              strokeDasharray={length}
              strokeDashoffset={(length * (100 - Math.min(value || 1, 100))) / 100}
              transform="rotate(-90 50 50)"
            />
            <text x={50} y={53 - radius} fontSize={8} textAnchor="middle" fill={palette.primary.contrastText}>
              {category?.toUpperCase()}
            </text>
          </g>
        );
      })}
      {score && (
        <text x={score.x} y={52} fontSize={6} fill={palette.primary.main}>
          {score.text}
        </text>
      )}
    </svg>
  );
}
