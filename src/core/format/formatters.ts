import dayjs from "dayjs";
import utc from "dayjs/plugin/utc";

dayjs.extend(utc);

type Empty = null | undefined | "";
const isEmpty = (value: unknown): value is Empty => value === null || value === undefined || value === "";

const money = new Intl.NumberFormat("pt-BR", { style: "currency", currency: "BRL" });

const dateText = (date: dayjs.Dayjs, format: string) => (date.isValid() ? date.format(format) : "");

/** The backend keeps a day as its first or last second in UTC; elsewhere that may be another day. */
const isStoredDay = (value: string | Date) =>
  typeof value === "string" && /T(00:00:00(\.0+)?|23:59:59(\.\d+)?)Z$/.test(value);

/** A stored day as it was stored; an instant by the reader's calendar. */
export const DateFormatter = (value: string | Date | Empty) =>
  isEmpty(value) ? "" : dateText(isStoredDay(value) ? dayjs.utc(value) : dayjs(value), "DD/MM/YYYY");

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

/** "12.345.678/0001-95"; stored numbers may have lost their leading zeros. */
export const CnpjFormatter = (value: number | string | Empty) =>
  isEmpty(value)
    ? ""
    : String(value)
        .replace(/\D/g, "")
        .padStart(14, "0")
        .replace(/^(\d{2})(\d{3})(\d{3})(\d{4})(\d{2})$/, "$1.$2.$3/$4-$5");

const percentage = new Intl.NumberFormat("pt-BR", { style: "percent", maximumFractionDigits: 2 });

/** A fraction: 0.25 is "25%". */
export const PercentageFormatter = (value: number | string | Empty) =>
  isEmpty(value) ? "" : percentage.format(Number(value) || 0);
