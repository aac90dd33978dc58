/*
 * Shows a person's score, grades and status above a line chart of the score over time. The
 * engagement comes from the caller, and the panel keeps no state of its own. Without an engagement
 * a grey icon takes the place of the upper part, while the chart stays and has no data to draw.
 */
import PlaceholderIcon from "@mui/icons-material/DonutLarge";
import { ActivityChart } from "draft";
import type { Series } from "draft/charts/series";
import type { Score } from "draft/molecules/ActivityChart";
import { makeStyles } from "tss-react/mui";
import { PercentLineChart } from "./PercentLineChart";

/**
 * The three grades come from `Score`, which `ActivityChart` also reads, so one object serves both.
 */
export interface Engagement extends Score {
  status: string;
  /**
   * A category labels the values at the same position in each series.
   */
  chartData: { series: Series[]; categories: string[] };
}

/**
 * Letter, field of the engagement and shade of the primary colour, in the order shown. `as const`
 * keeps them as literal types; as plain strings they could not index the engagement and the
 * palette. The letters serve as keys and must differ.
 */
const GRADES = [
  ["R", "recencyCategory", "dark"],
  ["F", "frequencyCategory", "main"],
  ["V", "valueCategory", "light"],
] as const;

const useStyles = makeStyles()(({ palette, spacing }) => ({
  root: { display: "flex", flexDirection: "column", alignItems: "center" },
  row: { width: "70%", display: "flex", alignItems: "center", justifyContent: "space-around" },
  grades: {
    display: "flex",
    gap: spacing(2),
    margin: 0,
    fontSize: 24,
    fontWeight: 500,
    textAlign: "center",
    "& dd": { margin: 0 },
  },
  status: {
    width: 220,
    marginTop: 15,
    borderRadius: 10,
    fontSize: 14,
    lineHeight: "20px",
    textAlign: "center",
    color: palette.primary.contrastText,
    backgroundColor: palette.primary.main,
  },
  placeholder: { fontSize: 154, color: palette.grey[400] },
  chart: { width: "100%", marginTop: 5 },
}));

/** One person's grades for recency, frequency and value, and how the score moved. */
export function EngagementPanel({ engagement }: { engagement: Engagement | null }) {
  const { classes, theme } = useStyles();
  // For a null engagement the optional chaining below yields undefined, which lets the chart fall
  // back to its empty lists; null would not.
  return (
    <div className={classes.root}>
      {engagement ? (
        <>
          <div className={classes.row}>
            <ActivityChart userScore={engagement} w={125} h={125} />
            <dl className={classes.grades}>
              {GRADES.map(([letter, field, shade]) => (
                <div key={letter} style={{ color: theme.palette.primary[shade] }}>
                  <dt>{letter}</dt>
                  <dd>{engagement[field]}</dd>
                </div>
              ))}
            </dl>
          </div>
          <div className={classes.status}>{engagement.status}</div>
        </>
      ) : (
        <PlaceholderIcon className={classes.placeholder} />
      )}
      <div className={classes.chart}>
        <PercentLineChart
          series={engagement?.chartData.series}
          categories={engagement?.chartData.categories}
        />
      </div>
    </div>
  );
}
