/*
 * Turns the scores of sellers into column charts: one for the grades on each scale, one for the
 * number of A's and one for the spread of total scores. A shared helper picks the counts by key in
 * a fixed order of categories, so neither the order nor the gaps of the answer matter.
 */
import { Grid, useTheme } from "@mui/material";
import { figure } from "@trevon/core";
import { ColumnChart } from "draft";
import type { SellerScores } from "stores";

const GRADES = ["A", "B", "C", "D"];
/**
 * The totals "0" to "12", as text because they are looked up as keys of the counts.
 */
const TOTALS = Array.from({ length: 13 }, (_, total) => String(total));

/**
 * The literal types let the key with "Average" behind it, such as recencyAverage, and the shade of
 * the palette be checked by the compiler.
 */
const SCALES = [
  { key: "recency", title: "Recência", caption: "Média de recência: ", shade: "dark" },
  { key: "frequency", title: "Frequência", caption: "Média de frequência: ", shade: "main" },
  { key: "value", title: "Valor", caption: "Média de valor: ", shade: "light" },
] as const;

/** How many sellers have which grades, as cells of the grid around it; without scores they are loading. */
export function UserScoreCharts({ scores }: { scores?: Partial<SellerScores> }) {
  const { primary } = useTheme().palette;
  // Counts of { A: 1, D: 4 } over the four grades give 1, 0, 0, 4. Without scores there is no
  // series, only the loading state; scores that lack this set of counts give zeros.
  const chart = (
    categories: string[],
    counts?: Record<string, number>,
    series?: { name: string; color: string },
  ) => ({
    categories,
    series: scores ? [{ ...series, data: categories.map((category) => counts?.[category] ?? 0) }] : [],
    loading: !scores,
    chartHeight: 300,
    disabledLegend: true,
    allowDecimals: false,
  });
  return (
    <>
      {SCALES.map(({ key, title, caption, shade }) => (
        <Grid key={key} size={{ xs: 4, lg: 2 }}>
          <ColumnChart
            title={title}
            description={scores ? caption + averageText(scores[`${key}Average`]) : "Carregando..."}
            {...chart(GRADES, scores?.[key], { name: title, color: primary[shade] })}
          />
        </Grid>
      ))}
      <Grid size={{ xs: 4, lg: 2 }}>
        <ColumnChart title="Quantidade de A's" {...chart(["AAA", "AA", "A", "0"], scores?.aCount)} />
      </Grid>
      <Grid size={{ xs: 8, lg: 4 }}>
        <ColumnChart title="Distribuição de usuários por score" {...chart(TOTALS, scores?.gradesCount)} />
      </Grid>
    </>
  );
}

/**
 * Text is shown as it comes, a number is formatted, and a missing average counts as 0.
 */
const averageText = (average?: number | string | null) =>
  typeof average === "string" ? average : figure(average ?? 0);
