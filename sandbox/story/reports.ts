import type { Database } from "../core/database.ts";
import type { Row } from "../core/filter.ts";
import { cents } from "../core/ledger.ts";
import { wallClock } from "../core/seed.ts";
import { type SaleFact, type Scope, salesOf } from "./facts.ts";

/* Periods, as the grids name them. */

export const monthly = ["year", "month", "companyId"];

/** The month "2026-03"; without a month there is no limit. */
export function month(start: string): Scope {
  const [year, number] = start.split("-").map(Number);
  return number ? { start, end: new Date(Date.UTC(year!, number, 1)).toISOString() } : {};
}

/** "03/2026" as the start of a date. */
export const turned = (text: unknown) => String(text).split("/").reverse().join("-");

/** From the first to the last day. */
export const days = (start: unknown, end: unknown): Scope => ({ start: String(start), end: `${end}T99` });

/** Whether that was on one of these days, on the clock in Brasília. */
export function isWithin(instant: string, start: string, end: string) {
  const day = wallClock(instant).slice(0, 10);
  return start <= day && day <= end;
}

/** The grids for the years before this platform show the same months of its last year under those dates. */
export function salesOfMonth(db: Database, { year, month: number, companyId }: Row): SaleFact[] {
  if (!year || Number(year) > 2018) return salesOf(db, { ...month(`${year}-${number}`), companyId });
  const now = wallClock();
  const latestYear = Number(now.slice(0, 4)) - (Number(number) < Number(now.slice(5, 7)) ? 0 : 1);
  const then = (date: string) => year + date.slice(4);
  return salesOf(db, month(`${latestYear}-${number}`)).map((fact) => {
    const { created, saleDate, validationDate } = fact.sale;
    const dates = {
      created: then(created),
      saleDate: then(saleDate),
      validationDate: validationDate && then(validationDate),
    };
    return { ...fact, sale: { ...fact.sale, ...dates } };
  });
}

/* Cells. */

/** Of an instant, or of a bare day. */
export const date = (value?: string | null) =>
  value ? (value[10] ? wallClock(value) : value).slice(0, 10).split("-").reverse().join("/") : null;
export const time = (value?: string | null) => (value ? wallClock(value).slice(11, 19) : null);
export const yesNo = (value: unknown) => (value ? "Sim" : "Não");
export const fileAddress = (key: string | null | undefined, { url }: Request) =>
  key ? `${new URL(url).origin}/s3/img/${key}` : null;
export const sum = <T>(items: readonly T[], read: (item: T) => number) =>
  cents(items.reduce((total, item) => total + read(item), 0));

/** Nobody is asked for it. */
export const birthDateOf = ({ id }: { id: number }) => `19${70 + (id % 30)}-0${1 + (id % 9)}-1${id % 10}`;

export function groupBy<T, K>(items: readonly T[], read: (item: T) => K): Map<K, T[]> {
  const groups = new Map<K, T[]>();
  for (const item of items) {
    const group = groups.get(read(item));
    if (group) group.push(item);
    else groups.set(read(item), [item]);
  }
  return groups;
}

export const exchangesOf = (db: Database, userId: number) =>
  db.by("award-exchanges", "userId", userId).filter(({ awardStatusId }) => ![2, 5].includes(awardStatusId));

export const priceOf = (db: Database, { awardOptionId, customExchangeId }: any): number =>
  (db.find("custom-exchanges", customExchangeId) ?? db.find("award-options", awardOptionId)!).price;
