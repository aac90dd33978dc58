import dayjs from "dayjs";
import utc from "dayjs/plugin/utc";

dayjs.extend(utc);

type Empty = null | undefined | "";
const isEmpty = (value: unknown): value is Empty => value === null || value === undefined || value === "";

const money = new Intl.NumberFormat("pt-BR", { style: "currency", currency: "BRL" });

const dateText = (date: dayjs.Dayjs, format: string) => (date.isValid() ? date.format(format) : "");

/** The backend keeps days as midnight in UTC; west of it the local day would be the one before. */
export const DateFormatter = (value: string | Date | Empty) =>
  isEmpty(value) ? "" : dateText(typeof value === "string" ? dayjs.utc(value) : dayjs(value), "DD/MM/YYYY");

export const DateTimeFormatter = (value: string | Date | Empty) =>
  isEmpty(value) ? "" : dateText(dayjs(value), "DD/MM/YYYY HH:mm");

/** "R$ 1.234,50", with a plain blank, so that texts compare and paste as typed. */
export const CurrencyFormatter = (value: number | string | Empty) =>
  isEmpty(value) ? "" : money.format(Number(value) || 0).replace(/\u00a0/g, " ");

export const CpfFormatter = (value: number | string | Empty) =>
  isEmpty(value)
    ? ""
    : String(value)
        .replace(/\D/g, "")
        .padStart(11, "0")
        .replace(/^(\d{3})(\d{3})(\d{3})(\d{2})$/, "$1.$2.$3-$4");

const percentage = new Intl.NumberFormat("pt-BR", { style: "percent", maximumFractionDigits: 2 });

/** A fraction: 0.25 is "25%". */
export const PercentageFormatter = (value: number | string | Empty) =>
  isEmpty(value) ? "" : percentage.format(Number(value) || 0);
