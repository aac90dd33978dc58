/** The sum over a list that may be missing. Counts, such as a quantity, may arrive as text. */
export const sumOf = <Item>(items: Item[] | null | undefined, amount: (item: Item) => unknown) =>
  (items ?? []).reduce((sum, item) => sum + Number(amount(item) ?? 0), 0);
