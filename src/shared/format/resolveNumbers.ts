/** "2.50K": in thousands or millions by the size of the reference, so that figures side by side agree. */
export function resolveNumbers(amount: number | string | null, reference?: number | null) {
  const value = Number(amount);
  const size = typeof reference === "number" ? reference : value;
  if (size >= 1_000_000) return `${(value / 1_000_000).toFixed(2)}M`;
  if (size > 999) return `${(value / 1000).toFixed(2)}K`;
  return value.toFixed(2);
}
