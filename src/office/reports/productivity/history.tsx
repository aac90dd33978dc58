/*
 * Turns the monthly fields of a row into a small line of four months, and supplies the legend of
 * its colours and the summary entries that give the row of totals the same fields. The names of
 * the earlier months are built in one place, from a field and the suffixes _m3 to _m1, and the
 * lines and the summary both rely on it.
 */
import { styled } from "@mui/material";
import type { SummaryEntry } from "@trevon/core";
import { SparkLine } from "draft";
import type { ReportRow } from "stores";

const BETTER = { color: "#008F00", label: "Melhorou" };
const SAME = { color: "rgb(124, 181, 236)", label: "Não mudou" };
const WORSE = { color: "#FF2600", label: "Piorou" };

/** The fields of three, two and one month before. */
const earlier = (field: string) => [3, 2, 1].map((back) => `${field}_m${back}`);

/**
 * Each of these is added up for its three earlier months only: qtd_store gives qtd_store_m3,
 * qtd_store_m2 and qtd_store_m1. The produtivity fields are averaged instead.
 */
const SUMMED = [
  "qtd_store",
  "qtd_store_with_sale",
  "qtd_seller_with_sale",
  "qtd_seller_with_sale_d3",
  "qtd_seller_with_sale_cartao",
  "qtd_seller_with_sale_boleto",
  "qtd_valid_sale",
  "valid_sale_d3",
  "valid_sale_cartao",
  "valid_sale_boleto",
];

/** What the row of the totals needs for lines of its own. */
export const HISTORY_SUMMARY: SummaryEntry[] = [
  ...["ano_mes", ...earlier("ano_mes")].map((field) => ({ field, first: true })),
  ...earlier("produtivity").map((field) => ({ field, numeric: true, average: true })),
  ...SUMMED.flatMap(earlier).map((field) => ({ field, numeric: true })),
];

/**
 * 10 after 9 is better, 9 after 9 the same and 8 after 9 worse. NaN, from a month that is missing
 * or no number, fails both comparisons and so counts as unchanged.
 */
function trendOf(now: number, before: number) {
  if (now < before) return WORSE;
  return now > before ? BETTER : SAME;
}

interface Props {
  row: ReportRow;
  field: string;
  percentage?: boolean;
}

/** The last four months of a figure, coloured by its latest step. */
export function History({ row, field, percentage }: Props) {
  // Oldest month first, the current one last. The parameter hides the prop of the same name, so
  // that one helper reads both the labels and the figures.
  const months = (field: string) => [...earlier(field), field].map((name) => row[name]);
  // Figures may arrive as text, and as text "10.0" would sort before "9.0", so they are parsed
  // before they are compared.
  const { color } = trendOf(Number.parseFloat(row[field]), Number.parseFloat(row[`${field}_m1`]));
  return (
    <SparkLine
      categories={months("ano_mes")}
      series={[{ color, data: months(field) }]}
      percentage={percentage}
    />
  );
}

const Line = styled("span")({ display: "flex", alignItems: "center", gap: 6 });
const Dot = styled("span")({ width: 16, height: 16, marginLeft: 6, borderRadius: "50%" });

export const HistoryLegend = () => (
  <Line>
    Em relação ao mês anterior:
    {[BETTER, SAME, WORSE].map(({ color, label }) => (
      <Line key={label}>
        <Dot style={{ backgroundColor: color }} />
        {label}
      </Line>
    ))}
  </Line>
);
