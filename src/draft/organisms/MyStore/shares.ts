/** Amounts are kept in whole centavos, so that sums and comparisons are exact. */
export type Shares = Record<number, number>;

export const centavos = (amount: number) => Math.round(amount * 100);

/** "1.234,5" as it was typed; what cannot be read is nothing. */
export const readAmount = (text: string) => centavos(Number(text.replace(/\./g, "").replace(",", "."))) || 0;

export const total = (shares: Shares) => Object.values(shares).reduce((sum, share) => sum + share, 0);

/** The same for everybody; a rest that cannot be divided stays in the store. */
export function splitEqually(balance: number, users: { id: number }[]): Shares {
  const share = Math.max(0, Math.floor(balance / users.length));
  return Object.fromEntries(users.map(({ id }) => [id, share]));
}
