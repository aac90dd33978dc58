import type { ReactNode } from "react";

type Amount = number | string | null | undefined;

const formatter = (options: Intl.NumberFormatOptions) => {
  const format = new Intl.NumberFormat("pt-BR", { maximumFractionDigits: 2, ...options });
  // What is left of a subtraction must not read "-0,00".
  return (amount: Amount) =>
    (amount ?? "") === "" ? "" : format.format(Number(amount)).replace(/^-(?=[0,]+$)/, "");
};

/** "1.234,5"; nothing for a missing value. */
export const figure = formatter({});

/** "1.234,50" */
export const twoDecimals = formatter({ minimumFractionDigits: 2 });

/**
 * For a value of any kind: ids and years are numbers too, so that only a fraction tells an amount. "1.234" is one
 * that has been written already.
 */
export function written(value: ReactNode): ReactNode {
  const number = typeof value === "string" && /^-?\d+\.(?!\d{3}$)\d+$/.test(value) ? Number(value) : value;
  return typeof number === "number" && !Number.isInteger(number) ? figure(number) : number;
}
