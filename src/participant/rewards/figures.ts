/** "1.234,50" */
export const money = (amount: number | null | undefined) =>
  Number(amount ?? 0).toLocaleString("pt-BR", { minimumFractionDigits: 2 });

/** "1234,5" */
export const plainNumber = (value: number) => Number(value).toLocaleString("pt-BR", { useGrouping: false });
