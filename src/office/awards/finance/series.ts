import type { PointsDataRow } from "stores";

/** Which field of a row names it, and which holds its points. */
export interface Measure {
  name: "award_name" | "regional_name";
  points: "trade_points" | "points_sum";
  /** The name whose series stands before all others. */
  first?: string;
}

/** A series for each name, over the months that any of them has. */
export function byMonth(rows: PointsDataRow[], { name, points, first }: Measure) {
  const names = [...new Set(rows.map((row) => row[name]))].sort(
    (a, b) => Number(b === first) - Number(a === first),
  );
  return {
    categories: [...new Set(rows.map((row) => Number(row.created_month)))].sort((a, b) => a - b),
    series: names.map((own) => ({
      name: own,
      data: rows
        .filter((row) => row[name] === own)
        .map((row) => ({ name: Number(row.created_month), y: Number(row[points]) })),
    })),
  };
}

export const slices = (rows: PointsDataRow[], { name, points }: Measure) => [
  { name: "Pontos", data: rows.map((row) => ({ name: row[name], y: Number(row[points]) })) },
];
