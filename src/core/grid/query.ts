import dayjs from "dayjs";
import { ClockFormatter, DateFormatter, DateTimeFormatter, DayFormatter } from "../format/formatters";
import type { Filter, Where } from "../rest/filter";
import type { Column } from "./DataGridColumn";

export interface Sort {
  field: string;
  descending: boolean;
  /** The rows have ids, which decide between equal ones. */
  hasId?: boolean;
}

const keysOf = (order: string | string[] = []) =>
  [order].flat().flatMap((text) => text.split(",").map((key) => key.trim().split(/\s+/)));

export function firstSort(order?: string | string[]): Sort | null {
  const [field, direction = "asc"] = keysOf(order)[0] ?? [];
  return field ? { field, descending: direction.toLowerCase() === "desc" } : null;
}

/** The chosen column first, then the grid's own order. */
export function orderText(
  order: string | string[] | undefined,
  sort?: Sort | null,
  hasId = sort?.hasId,
): string {
  const keys = keysOf(order);
  if (sort) keys.unshift([sort.field, sort.descending ? "desc" : "asc"]);
  // Equal rows would change places between two pages.
  if (hasId) keys.push(["id"]);
  const fields = keys.map(([field]) => field);
  return keys
    .filter(([field], i) => fields.indexOf(field) === i)
    .map((key) => key.join(" "))
    .join(", ");
}

/** A CPF or CNPJ is shown with its punctuation, and stored without it and perhaps without leading zeros. */
export function spellings(text: string): string[] {
  const isDocument = /^(?=.*\d)[\w./-]+$/.test(text) && /\w{3}[./-]|\.\w{3}/.test(text);
  if (!isDocument) return [text];
  const code = text.replace(/[./-]/g, "");
  return [text, code.length >= 11 ? code.replace(/^0+(?=\d)/, "") : code];
}

const DATE = /^(\d\d\/(?:\d\d|\d{4}|\d\d\/\d{4}))(?: (\d\d:\d\d))?$/;
const INSTANTS: unknown[] = [DateFormatter, DateTimeFormatter];
const DATES = [...INSTANTS, DayFormatter, ClockFormatter];
const AMOUNT = /^-?(R\$ ?\d[\d.]*|\d[\d.]*(?=,))(,\d+)?%?$/i;

/** "26/12/2026 22:30" is "2026-12-26T22:30"; the day or the year may be missing. */
function dateOf(text: string) {
  const [, date, time] = DATE.exec(text) ?? [];
  return date && date.split("/").reverse().join("-") + (time ? `T${time}` : "");
}

/** How the backend writes a date or an amount: "01/07/2025" is "2025-07-01", and "R$ 1.299,90" is 1299.9. */
function stored(text: string): string[] {
  const date = dateOf(text);
  // Between the day and the hour stands a "T" or a blank.
  if (date) return [date.replace("T", "_")];
  if (!AMOUNT.test(text)) return [];
  return [String(Number(text.replace(/[^\d,-]/g, "").replace(",", ".")))];
}

/** Instants are stored in UTC, where the reader's month, day or minute begins at another hour. */
function spansOf(date: string): Where[] {
  if (/^\d\d-/.test(date)) {
    const next = new Date().getFullYear() + 1;
    return Array.from({ length: 10 }, (_, ago) => spansOf(`${next - ago}-${date}`)).flat();
  }
  const start = dayjs(date);
  // "29/02" would find the first of March in most years.
  const exists = start.format("YYYY-MM-DDTHH:mm").startsWith(date);
  const end = start.add(Number(exists), date.includes("T") ? "minute" : date.length > 7 ? "day" : "month");
  return [{ gte: start.toISOString(), lt: end.toISOString() }];
}

/**
 * Adds the search for a text anywhere in one of the fields. A dotted path becomes a condition on the related
 * records; "all" travels like a field and stands for every column of a report.
 */
export function withSearch(where: Where = {}, fields: string[], text: string, columns: Column[] = []): Where {
  if (!text || fields.length === 0) return where;
  const like = (text: string): Where => ({ like: `%${text}%` });
  const likes = [...spellings(text), ...stored(text)].map(like);
  const date = dateOf(text);
  const dated = columns.filter(({ field, formatter }) => date && field && DATES.includes(formatter));
  const testsOf = (name: string) => {
    const formatter = dated.find(({ field }) => field === name)?.formatter;
    // No list shows `modified`, but some search it.
    if (date && (INSTANTS.includes(formatter) || name === "modified")) return spansOf(date);
    // The columns that show dates are searched one by one.
    return name === "all" && dated.length > 0 ? [like(text)] : likes;
  };
  const searched = fields.includes("all") ? [...fields, ...dated.map(({ field }) => field!)] : fields;
  /** The dot in a report's "Vlr.pago" belongs to the name. */
  const isName = (name: string) => columns.some(({ field, untyped }) => untyped && field === name);
  const stepsOf = (name: string) => (isName(name) ? [name] : name.replace(/\[\d+\]/g, "").split("."));
  const conditions = searched.flatMap((field) =>
    testsOf(field).map((test) =>
      stepsOf(field).reduceRight((condition, step) => ({ [step]: condition }), test),
    ),
  );
  return { ...where, and: [...(where.and ?? []), { or: conditions }] };
}

interface ListQuery {
  where?: Where | null;
  order?: string;
  fields?: string[];
  limit?: number;
  offset?: number;
}

/** Tells one list from another. Screens flip `refresh` to load the same one again. */
export const nameOf = (filter?: object | null) =>
  JSON.stringify(filter, (key, value) => (key === "refresh" ? undefined : value));

/** The store's own query with the conditions of the grid added to its own. */
export function listFilter(defaults: Filter, { where, order, ...others }: ListQuery): Filter {
  return { ...defaults, ...others, order: order || defaults.order, where: { ...defaults.where, ...where } };
}
