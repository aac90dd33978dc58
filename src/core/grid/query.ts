import { DateTimeFormatter } from "../format/formatters";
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
  const isDocument = /^[\d./-]+$/.test(text) && /\d{3}[./-]|\.\d{3}/.test(text);
  if (!isDocument) return [text];
  const digits = text.replace(/\D/g, "");
  return [text, digits.length >= 11 ? digits.replace(/^0+(?=\d)/, "") : digits];
}

const DAY = /^\d\d\/(\d\d|\d{4}|\d\d\/\d{4})$/;
const TIME = /^(\d\d)\/(\d\d)\/(\d{4}) (\d\d):(\d\d)$/;
const AMOUNT = /^-?(R\$ ?\d[\d.]*|\d[\d.]*(?=,))(,\d+)?%?$/i;

/** How the backend writes a date or an amount: "01/07/2025" is "2025-07-01", and "R$ 1.299,90" is 1299.9. */
function stored(text: string): string[] {
  if (DAY.test(text)) return [text.split("/").reverse().join("-")];
  const [, day, month, year, hour, minute] = TIME.exec(text)?.map(Number) ?? [];
  // Between the date and the time stands a "T" or a blank.
  if (year)
    return [new Date(year, month! - 1, day, hour, minute).toISOString().slice(0, 16).replace("T", "_")];
  if (!AMOUNT.test(text)) return [];
  return [String(Number(text.replace(/[^\d,-]/g, "").replace(",", ".")))];
}

/** What is stored with its time is so in UTC, where the user's day begins and ends at another hour. */
function spanOf(text: string): Where | undefined {
  const [, day, month, year] = /^(\d\d)\/(\d\d)\/(\d{4})$/.exec(text)?.map(Number) ?? [];
  const start = (day: number) => new Date(year!, month! - 1, day).toISOString();
  return day ? { gte: start(day), lt: start(day + 1) } : undefined;
}

/** The dot in a report's "Vlr. pago" or "Qtd." belongs to the name. */
const stepsOf = (field: string) => field.replace(/\[\d+\]/g, "").split(/\.(?=\w)/);

/**
 * Adds the search for a text anywhere in one of the fields. A dotted path becomes a condition on the related
 * records; "all" travels like a field and stands for every column of a report.
 */
export function withSearch(where: Where = {}, fields: string[], text: string, columns: Column[] = []): Where {
  if (!text || fields.length === 0) return where;
  const likes = [...spellings(text), ...stored(text)].map((text): Where => ({ like: `%${text}%` }));
  const span = spanOf(text);
  const hasTime = (name: string) =>
    columns.some(({ field, formatter }) => field === name && formatter === DateTimeFormatter);
  const conditions = fields.flatMap((field) =>
    (span && hasTime(field) ? [span] : likes).map((test) =>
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

/** The store's own query with the conditions of the grid added to its own. */
export function listFilter(defaults: Filter, { where, order, ...others }: ListQuery): Filter {
  return { ...defaults, ...others, order: order || defaults.order, where: { ...defaults.where, ...where } };
}
