/*
 * Compiles a filter into a function that takes rows and returns the wanted ones, reading them
 * through a `Shape` that knows their fields and relations. `select` prepares the conditions, order
 * and includes up front, so a name or operator the shape does not know is refused with 400 before
 * rows are filtered. The prepared parts then run in a fixed order: filter, sort, cut out the page,
 * embed relations. Relations lead back into `matcher`, `reader` and `select` with the shape of the
 * other side, which is how nesting works.
 */
import { fail } from "./failure.ts";

export type Row = Record<string, any>;
export type Where = Record<string, any>;
export type Include = string | Include[] | { relation: string; scope?: Filter } | { [relation: string]: any };

export interface Filter {
  where?: Where;
  include?: Include;
  order?: string | string[];
  limit?: number;
  offset?: number;
  fields?: string[];
  /** Only what was created in the last so many days. */
  dateFilter?: number;
}

/** What the filter needs to know about rows to read them, and to notice a misspelt request. */
export interface Shape {
  name: string;
  /** Whether some row has the field, and whether it holds objects. */
  field(name: string): "plain" | "nested" | undefined;
  relation(
    name: string,
  ): { shape: Shape; read(row: Row): Row | readonly Row[] | null | undefined } | undefined;
}

type Test = (row: Row) => boolean;

/** Values nested in a row: nothing is known about them. */
const anything: Shape = { name: "", field: () => "nested", relation: () => undefined };

/** The shape of rows that stand in no table. */
export function shapeOf(name: string, rows: readonly Row[]): Shape {
  const fields = fieldsOf(rows);
  return {
    name,
    // Without rows no field can be known, so every name passes as "nested" instead of being
    // refused. With rows, a name that none of them has gives undefined, which `known` turns into a
    // 400.
    field: (field) => (rows.length > 0 ? fields.get(field) : "nested"),
    relation: () => undefined,
  };
}

export function fieldsOf(rows: readonly Row[], known = new Map<string, "plain" | "nested">()) {
  for (const row of rows) {
    for (const field in row) {
      // "nested" sticks: one row with an object or array decides for the field, even if later rows
      // hold null there.
      if (known.get(field) !== "nested") known.set(field, isObject(row[field]) ? "nested" : "plain");
    }
  }
  return known;
}

/** Prepares a filter once; what it returns picks, orders, cuts and completes rows. */
export function select(shape: Shape, filter: Filter = {}): (rows: readonly Row[]) => Row[] {
  const matches = matcher(shape, filter.where ?? {});
  const sort = sorter(shape, filter.order);
  const complete = completer(shape, filter);
  // Taken once, when the filter is prepared. A `dateFilter` of 7 reaches back 604,800,000 ms; 0 or
  // none leaves `since` falsy and switches the test off. With the test on, a row without a
  // readable `created` drops out, as NaN is never >= anything.
  const since = filter.dateFilter && Date.now() - filter.dateFilter * 86_400_000;
  const start = Number(filter.offset ?? 0);
  // Offset 20 with limit 10 cuts 20 to 30. Limit 0 gives an empty page, while null or none runs to
  // the end.
  const end = filter.limit === undefined || filter.limit === null ? undefined : start + Number(filter.limit);
  return (rows) => {
    const found = rows.filter((row) => matches(row) && (!since || Date.parse(row.created) >= since));
    // Sorting has to come before the cut, or the page would hold the wrong rows. Completing comes
    // last, so relations are embedded just for the rows of the page.
    return sort(found).slice(start, end).map(complete);
  };
}

export function matcher(shape: Shape, where: Where): Test {
  const tests = Object.entries(where).map(([key, condition]): Test => {
    // An empty "and" holds for every row, an empty "or" for none.
    if (key === "and" || key === "or") {
      const parts = asList(condition).map((part) => matcher(shape, part));
      return key === "and"
        ? (row) => parts.every((test) => test(row))
        : (row) => parts.some((test) => test(row));
    }
    const [name, rest] = step(key);
    // "store.city" becomes a condition { city: ... } on `store`, and deeper paths unfold one step
    // per call. Each dotted key is tested on its own, so two keys on one list may be met by two
    // different entries of it.
    return rest ? related(shape, name, { [rest]: condition }) : field(shape, name, condition);
  });
  return (row) => tests.every((test) => test(row));
}

function field(shape: Shape, name: string, condition: any): Test {
  // The search box of a report looks through every column.
  const isSearch = name === "all" && !shape.field(name);
  const kind = isSearch ? "plain" : known(shape, name);
  const isComparison = isObject(condition) && !Array.isArray(condition);
  const comparisons = Object.entries(isComparison ? condition : { eq: condition });
  const unknown = comparisons.find(([operator]) => !Object.hasOwn(operators, operator));
  // An object whose keys are not all operators is read as a condition on the related or nested
  // record: { store: { city: "Recife" } }. On a plain field it can only be a mistake.
  if (unknown) {
    if (kind !== "plain") return related(shape, name, condition);
    fail(400, `Operador "${unknown[0]}" desconhecido no campo "${name}" de ${shape.name}.`);
  }
  const tests = comparisons.map(([operator, operand]) => operators[operator]!(operand));
  const holds = (value: any) => tests.every((test) => test(value));
  if (isSearch) return (row) => Object.values(row).some(holds);
  const relation = shape.relation(name);
  // Operators applied to a relation itself see its first record, or undefined if there is none.
  // That makes { store: null } find the rows without a store.
  return (row) => holds(relation ? asList(relation.read(row))[0] : row[name]);
}

/** A condition on related or nested records holds when one of them fulfils it. */
function related(shape: Shape, name: string, where: Where): Test {
  known(shape, name);
  const relation = shape.relation(name);
  const test = matcher(relation?.shape ?? anything, where);
  // With nothing related the list is empty and the condition fails, even a negative one such as {
  // "store.city": { neq: "Recife" } }.
  return (row) => asList(relation ? relation.read(row) : row[name]).some(test);
}

const operators: Record<string, (operand: any) => (value: any) => boolean> = {
  eq: (operand) => (Array.isArray(operand) ? among(operand) : equals(operand)),
  // As a plain negation this also holds for empty values, unlike the four comparisons by order
  // below.
  neq: (operand) => not(operators.eq!(operand)),
  inq: (operand) => among(asList(operand)),
  nin: (operand) => not(among(asList(operand))),
  gt: (operand) => ordered(operand, (difference) => difference > 0),
  gte: (operand) => ordered(operand, (difference) => difference >= 0),
  lt: (operand) => ordered(operand, (difference) => difference < 0),
  lte: (operand) => ordered(operand, (difference) => difference <= 0),
  like(operand) {
    // Special characters must be escaped before % and _ are translated, or the ".*" put in would
    // be escaped too. "Ág%" becomes ^ag.*$ and finds "Água"; without a % the whole value has to
    // match.
    const pattern = fold(String(operand))
      .replace(/[\\^$.*+?()[\]{}|]/g, "\\$&")
      .replace(/%/g, ".*")
      .replace(/_/g, ".");
    const expression = new RegExp(`^${pattern}$`, "s");
    return (value) => !isEmpty(value) && expression.test(fold(String(value)));
  },
};

const not = (test: (value: any) => boolean) => (value: any) => !test(value);

function equals(operand: any) {
  const wanted = scalar(operand);
  // A null operand asks for missing values, so undefined counts as well.
  if (wanted === null) return isEmpty;
  return (value: any) => {
    const given = scalar(value);
    // Values of different types are compared as text, so 5 from a row equals "5" from a query
    // string.
    return (
      given === wanted ||
      (given !== null && typeof given !== typeof wanted && String(given) === String(wanted))
    );
  };
}

function among(operands: any[]) {
  // Everything is compared as text, with empty values as "null", so a null in the list finds them.
  // An empty list matches nothing, and `nin` with one matches everything.
  const wanted = new Set(operands.map((operand) => String(scalar(operand))));
  return (value: any) => wanted.has(String(scalar(value)));
}

function ordered(operand: any, holds: (difference: number) => boolean) {
  const limit = rank(operand);
  return (value: any) => !isEmpty(value) && limit !== null && holds(compare(rank(value), limit));
}

/** Flags become 1 and 0, and dates a number, so that every way to write them compares alike. */
function scalar(value: any): any {
  if (isEmpty(value)) return null;
  if (typeof value === "boolean") return Number(value);
  if (typeof value !== "string" || !/^\d{4}-\d\d-\d\d([T ]|$)/.test(value)) return value;
  // `Date.parse` takes a bare date as UTC but a date with a time and no zone as local time. Adding
  // the Z makes "2024-01-31" and "2024-01-31 00:00:00" the same number, 1706659200000, on any
  // machine.
  const hasZone = value.length === 10 || /(Z|[+-]\d\d:?\d\d)$/.test(value);
  const instant = Date.parse(hasZone ? value : `${value.replace(" ", "T")}Z`);
  // Text that looks like a date but is none, such as "2024-13-45", stays text.
  return Number.isNaN(instant) ? value : instant;
}

/** What values are ordered by: "Água" stands beside "agua", and the "31/01/2024" of a report before "01/02/2024". */
function rank(value: any): any {
  // Day-first dates are turned round before `scalar`, which recognises only the year-first form:
  // "31/01/2024" becomes "2024-01-31" and then a number.
  const plain = scalar(
    typeof value === "string" ? value.replace(/^(\d\d)\/(\d\d)\/(\d{4})/, "$3-$2-$1") : value,
  );
  return typeof plain === "string" ? fold(plain) : plain;
}

/** Compares ranks; empty values come first. */
function compare(a: any, b: any): number {
  if (a === null || b === null) return Number(a !== null) - Number(b !== null);
  if (typeof a === "string" && typeof b === "string") return Number(a > b) - Number(a < b);
  // Text that is no number gives NaN against a number; the 0 makes the two count as equal, so the
  // sort never receives NaN.
  return Number(a) - Number(b) || 0;
}

function sorter(shape: Shape, order: string | string[] = []) {
  // A lone "desc" stands for "created desc, id desc", where the id separates rows of the same
  // moment.
  const byAge = shape.field("created") ? ["created", "id"] : ["id"];
  const keys = asList(order)
    .flatMap((text: string) => String(text).split(","))
    .filter((text) => text.trim())
    // The participant's own lists send the direction alone.
    .flatMap((text) => (/^(asc|desc)$/i.test(text) ? byAge.map((field) => `${field} ${text}`) : text))
    .map((text) => {
      const parts = /^([\p{L}\d_.]+)(?:\s+(asc|desc))?$/iu.exec(text.trim());
      if (!parts) fail(400, `Ordem "${text.trim()}" desconhecida.`);
      const [, path = "id", direction = "asc"] = parts;
      return { read: reader(shape, path), sign: direction.toLowerCase() === "desc" ? -1 : 1 };
    });
  return (rows: Row[]) => {
    if (keys.length === 0) return rows;
    // Ranks are worked out once per row, since the sort compares each row many times. Rows equal
    // in all keys keep their order, as the sort is stable.
    const marked = rows.map((row) => ({ row, values: keys.map((key) => rank(key.read(row))) }));
    marked.sort((a, b) => {
      for (let i = 0; i < keys.length; i++) {
        const difference = compare(a.values[i], b.values[i]);
        // The sign also turns empty values round: first when ascending, last when descending.
        if (difference !== 0) return difference * keys[i]!.sign;
      }
      return 0;
    });
    return marked.map(({ row }) => row);
  };
}

/** Reads a dotted path through relations and nested values. */
function reader(shape: Shape, path: string): (row: Row) => any {
  const [name, rest] = step(path);
  known(shape, name);
  if (!rest) return (row) => row[name];
  const relation = shape.relation(name);
  const next = reader(relation?.shape ?? anything, rest);
  return (row) => {
    // Of several related records the first one decides; without any, the null ranks as empty.
    const [first] = asList(relation ? relation.read(row) : row[name]);
    return first === undefined ? null : next(first);
  };
}

/** Embeds the included relations and keeps the chosen fields. */
function completer(shape: Shape, { include, fields }: Filter): (row: Row) => Row {
  const parts = [...scopes(include)].map(([name, scope]) => {
    const relation = shape.relation(name);
    if (!relation && shape.field(name) !== "nested") {
      fail(400, `Relação "${name}" desconhecida em ${shape.name}.`);
    }
    // An included relation gets a filter of its own, with conditions, order and limit. Nested
    // values that are no relation are taken over whole, so their scope is dropped.
    return { name, relation, pick: select(relation?.shape ?? anything, relation ? scope : {}) };
  });
  for (const name of fields ?? []) known(shape, name);
  return (row) => {
    // The row is copied, so that embedding does not write into the record it came from.
    const kept = fields ? Object.fromEntries(fields.map((name) => [name, row[name]])) : { ...row };
    for (const { name, relation, pick } of parts) {
      const value = relation ? relation.read(row) : row[name];
      // A single record passes through `pick` as a list of one; if the scope's conditions rule it
      // out, the field becomes null.
      kept[name] = Array.isArray(value) ? pick(value) : (pick(asList(value))[0] ?? null);
    }
    return kept;
  };
}

/** Every way to write an include, as one scope per relation. */
function scopes(include: Include | undefined, found = new Map<string, Filter>()): Map<string, Filter> {
  const add = (name: string, scope: Filter = {}) => {
    const before = found.get(name);
    // A relation named twice keeps both includes, while for the other settings the later scope
    // wins: ["store", { store: "city" }] embeds the store with its city.
    const both = [before?.include, scope.include].filter(Boolean) as Include[];
    found.set(name, { ...before, ...scope, include: both });
  };
  if (typeof include === "string") add(include);
  else if (Array.isArray(include)) for (const item of include) scopes(item, found);
  else if (typeof include?.relation === "string") add(include.relation, include.scope);
  else for (const [name, inner] of Object.entries(include ?? {})) add(name, { include: inner });
  return found;
}

function known(shape: Shape, name: string) {
  // A relation goes before a field of the same name.
  const kind = shape.relation(name) ? "nested" : shape.field(name);
  return kind ?? fail(400, `Campo "${name}" desconhecido em ${shape.name}.`);
}

function step(path: string): [name: string, rest: string] {
  const dot = path.indexOf(".");
  return dot < 0 ? [path, ""] : [path.slice(0, dot), path.slice(dot + 1)];
}

/** Capitals and accents do not matter in a search. */
function fold(text: string) {
  // NFD splits "á" into "a" and a combining mark, which is then removed. Plain ASCII text skips
  // that work.
  return (/[^ -~]/.test(text) ? text.normalize("NFD").replace(/[\u0300-\u036f]/g, "") : text).toLowerCase();
}

const isEmpty = (value: any) => value === null || value === undefined;
export const isObject = (value: any) => typeof value === "object" && value !== null;

/**
 * Lets callers treat a missing, a single and a multiple value alike.
 */
export function asList(value: any): any[] {
  if (isEmpty(value)) return [];
  return Array.isArray(value) ? value : [value];
}
