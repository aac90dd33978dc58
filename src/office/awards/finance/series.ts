import { paletteColor } from "draft/charts/series";
import { distinct, named, sumsOver } from "draft/charts/sums";
import { inCentavos, type PointsDataRow } from "stores";

/** Which field of a row names it, and which holds its points. */
export interface Measure {
  name: "award_name" | "regional_name";
  points: "trade_points" | "points_sum";
  /** The name whose series stands before all others. */
  first?: string;
}

/** Colours go by the totals of the year, so that the columns and the pie beside them agree. */
function colorsOf(rows: PointsDataRow[], { name, points }: Measure) {
  const total = (own: string) => inCentavos(sumsOver([own], rows, name, points)[0] ?? 0);
  const ranked = distinct(rows, name).sort((a, b) => total(b) - total(a) || a.localeCompare(b));
  return (own = "") => paletteColor(ranked.indexOf(own));
}

/** A series for each name, over the months that any of them has. */
export function byMonth(answer: PointsDataRow[], measure: Measure) {
  const { name, points, first } = measure;
  const rows = named(answer, name);
  const names = distinct(rows, name).sort((a, b) => Number(b === first) - Number(a === first));
  const colorOf = colorsOf(rows, measure);
  return {
    categories: [...new Set(rows.map((row) => Number(row.created_month)))].sort((a, b) => a - b),
    series: names.map((own) => ({
      name: own,
      color: colorOf(own),
      data: rows
        .filter((row) => row[name] === own)
        .map((row) => ({ name: Number(row.created_month), y: Number(row[points]) })),
    })),
  };
}

export function slices(answer: PointsDataRow[], measure: Measure) {
  const { name, points } = measure;
  const rows = named(answer, name);
  const colorOf = colorsOf(rows, measure);
  const data = rows.map((row) => ({ name: row[name], y: Number(row[points]), color: colorOf(row[name]) }));
  return [{ name: "Pontos", data }];
}
