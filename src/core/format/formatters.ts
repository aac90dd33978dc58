import dayjs from "dayjs";
import utc from "dayjs/plugin/utc";

dayjs.extend(utc);

type Empty = null | undefined | "";
const isEmpty = (value: unknown): value is Empty => value === null || value === undefined || value === "";

const money = new Intl.NumberFormat("pt-BR", { style: "currency", currency: "BRL" });

/** A moment, which the reader's own clock shows. */
export type Instant = string & { kind?: "instant" };
/** A day without an hour: "2026-12-26", or its first or last second in UTC. */
export type Day = string & { kind?: "day" };
/** The day and hour as they were typed, kept in UTC: 18:00 is six wherever the reader is. */
export type WallClock = string & { kind?: "wall clock" };

/** Money, points, a rate or whatever else may have a fraction: backends send it as text, too. See `AMOUNTS`. */
export type Amount = number & { kind?: "amount" };

const dateText = (date: dayjs.Dayjs, format: string) => (date.isValid() ? date.format(format) : "");

/** Some fields hold an instant, or a day where the office has typed it or a sheet has brought it. */
const isStoredDay = (value: string | Date) =>
  typeof value === "string" && /^[\d-]{10}(T(00:00:00(\.0+)?|23:59:59(\.\d+)?)Z)?$/.test(value);

/** The reader's day of an instant; a stored day as it was stored. */
export const DateFormatter = (value: Instant | Date | Empty) =>
  isEmpty(value) ? "" : dateText(isStoredDay(value) ? dayjs.utc(value) : dayjs(value), "DD/MM/YYYY");

export const DateTimeFormatter = (value: Instant | Date | Empty) =>
  isEmpty(value) ? "" : dateText(dayjs(value), "DD/MM/YYYY HH:mm");

/** For fields that may hold only a day: the hour where there is one. */
export const KnownTimeFormatter = (value: Instant | Empty) =>
  value && isStoredDay(value) ? DateFormatter(value) : DateTimeFormatter(value);

export const DayFormatter = (value: Day | WallClock | Empty) =>
  isEmpty(value) ? "" : dateText(dayjs.utc(value), "DD/MM/YYYY");

export const ClockFormatter = (value: WallClock | Empty) =>
  isEmpty(value) ? "" : dateText(dayjs.utc(value), "DD/MM/YYYY HH:mm");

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

/** A CNPJ, or the key of an invoice, without its punctuation. Since July 2026 new ones have letters. */
export const codeOf = (text: unknown) =>
  String(text ?? "")
    .toUpperCase()
    .replace(/[^\dA-Z]/g, "");

/**
 * A letter has slipped into a CNPJ: its last two digits, which follow from the others, are wrong. An "A" counts 17.
 * Those of digits only are not judged.
 */
export function isMisspelt(cnpj: string) {
  const isRight = (length: number) => {
    const sum = [...cnpj.slice(0, length)]
      .reverse()
      .reduce((total, character, i) => total + (character.charCodeAt(0) - 48) * (2 + (i % 8)), 0);
    return Number(cnpj[length]) === (sum % 11 < 2 ? 0 : 11 - (sum % 11));
  };
  return cnpj.length >= 14 && /[A-Z]/.test(cnpj) && !(isRight(12) && isRight(13));
}

/** "12.345.678/0001-95" or "12.ABC.345/01DE-35"; stored numbers may have lost their leading zeros. */
export const CnpjFormatter = (value: number | string | Empty) =>
  isEmpty(value)
    ? ""
    : codeOf(value)
        .padStart(14, "0")
        .replace(/^(..)(...)(...)(....)(\d\d)$/, "$1.$2.$3/$4-$5");

const percentage = new Intl.NumberFormat("pt-BR", { style: "percent", maximumFractionDigits: 2 });

/** A fraction: 0.25 is "25%". */
export const PercentageFormatter = (value: number | string | Empty) =>
  isEmpty(value) ? "" : percentage.format(Number(value) || 0);
