import { twoDecimals } from "@trevon/core";

/** "1.234,50" */
export const money = (amount: number | null | undefined) => twoDecimals(amount ?? 0);

/** "1234,5" */
export const plainNumber = (value: number | string) =>
  Number(value).toLocaleString("pt-BR", { useGrouping: false });
