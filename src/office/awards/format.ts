import dayjs from "dayjs";
import utc from "dayjs/plugin/utc";

dayjs.extend(utc);

type Amount = number | string | null | undefined;

const formatter = (minimumFractionDigits: number) => {
  const format = new Intl.NumberFormat("pt-BR", { minimumFractionDigits, maximumFractionDigits: 2 });
  // What is left of a subtraction must not read "-0,00".
  return (amount: Amount) =>
    (amount ?? "") === "" ? "" : format.format(Math.round(Number(amount) * 100) / 100 || 0);
};

/** "1.234,5" */
export const numberText = formatter(0);

/** "1.234,50" */
export const pointsText = formatter(2);

/** The dates of a credit are days in UTC, whatever time is stored with them. */
export const dayText = (date?: string | null) => (date ? dayjs.utc(date).format("DD/MM/YYYY") : "");
