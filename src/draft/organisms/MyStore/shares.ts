import { readNumber } from "shared/format/typed";

/** Amounts are kept in whole centavos, so that sums and comparisons are exact. */
export type Shares = Record<number, number>;

export const centavos = (amount: number) => Math.round(amount * 100);

/** Of a typed amount; not a number for what cannot be read. */
export const readCentavos = (text: string) => centavos(Number(readNumber(text)));

/** The same for everybody; a rest that cannot be divided stays in the store. */
export function splitEqually(balance: number, users: { id: number }[]): Shares {
  const share = Math.max(0, Math.floor(balance / users.length));
  return Object.fromEntries(users.map(({ id }) => [id, share]));
}
