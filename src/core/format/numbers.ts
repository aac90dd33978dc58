const formatter = (options: Intl.NumberFormatOptions) => {
  const format = new Intl.NumberFormat("pt-BR", { maximumFractionDigits: 2, ...options });
  // What is left of a subtraction must not read "-0,00".
  return (amount: number | string | null | undefined) =>
    (amount ?? "") === "" ? "" : format.format(Number(amount)).replace(/^-(?=[0,]+$)/, "");
};

/** "1.234,5"; nothing for a missing value. */
export const figure = formatter({});

/** "1.234,50" */
export const twoDecimals = formatter({ minimumFractionDigits: 2 });
