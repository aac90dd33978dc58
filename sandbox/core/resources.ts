/*
 * Derives the REST operations of the tables that aren't internal, as a map from keys such as "GET
 * path/:id" to handlers. Handlers that read, change or delete existing rows go through source,
 * which sorts the query into conditions and parameters and narrows the rows to those the table
 * lets this request see.
 */
import { notFound } from "./database.ts";
import { fail } from "./failure.ts";
import { type Filter, isObject, matcher, type Row, type Shape, select, shapeOf } from "./filter.ts";
import type { Call, Operations } from "./operations.ts";
import type { Table, Tables } from "./tables.ts";

/** What every resource can do by its table alone. */
export function resourceOperations(tables: Tables): Operations {
  const resources = Object.entries(tables).filter(([, table]) => !table.internal);
  return Object.assign({}, ...resources.map(([path, table]) => resource(path, table)));
}

function resource(path: string, table: Table): Operations {
  const list = (call: Call) => {
    const { rows, shape, filter } = source(path, table, call);
    return select(shape, filter)(rows);
  };
  const one = (call: Call, id: unknown) => {
    const { rows, shape, filter } = source(path, table, call);
    // Ids are compared as text, because the id in the path is a string while a stored one may be a
    // number.
    const row = rows.find((row) => String(row.id) === String(id)) ?? noRecord(call);
    // Conditions, order and limit are left out on purpose of the lookup by id: just include and
    // fields shape the single record.
    return select(shape, { include: filter.include, fields: filter.fields })([row])[0];
  };
  const reading: Operations = {
    [`GET ${path}`]: list,
    [`GET ${path}/count`]: (call) => {
      const { rows, shape, filter } = source(path, table, call);
      // Only the conditions count here; limit and offset don't lower the number, so it is the
      // total behind a page.
      return { count: rows.filter(matcher(shape, filter.where ?? {})).length };
    },
    [`GET ${path}/:id`]: (call) => one(call, call.params.id),
  };
  // Rows of a view are computed, so there is nothing to write to and no writing operation is
  // offered.
  if (table.view) return reading;

  const update = (call: Call) => {
    // Called for its failure, not its result: a row hidden by the table's only condition ends the
    // request here, before anything is changed.
    one(call, call.params.id);
    return call.db.update(path, call.params.id!, record(call.body));
  };
  return {
    ...reading,
    [`POST ${path}`]: ({ body, db }) =>
      Array.isArray(body) ? body.map((item) => db.insert(path, record(item))) : db.insert(path, record(body)),
    [`PATCH ${path}/:id`]: update,
    [`PUT ${path}/:id`]: update,
    [`DELETE ${path}/:id`]: (call) => {
      one(call, call.params.id);
      call.db.remove(path, call.params.id!);
    },
  };
}

const filterKeys = ["where", "include", "order", "limit", "offset", "fields", "dateFilter"];

/** The rows that this request may see, and the filter for them. */
function source(
  path: string,
  table: Table,
  call: Call,
): { rows: readonly Row[]; shape: Shape; filter: Filter } {
  // A where sent directly in the query wins over the one inside filter.
  const { filter = {}, where = filter.where ?? {}, ...flat } = call.query;
  if (!isObject(filter) || !isObject(where)) fail(400, "O filtro não é um objeto JSON.");
  const { parameters: names = [] } = table;
  const parameters: Row = {};
  const conditions: Row = {};
  for (const [name, value] of Object.entries(where))
    (names.includes(name) ? parameters : conditions)[name] = value;
  // Parameters may come inside where, inside filter or directly in the query, and the last of
  // these wins. Filter keys count only inside filter: filter.limit passes, but a limit directly in
  // the query is refused with 400.
  for (const [name, value] of Object.entries({ ...filter, ...flat })) {
    if (names.includes(name)) parameters[name] = value;
    else if (!filterKeys.includes(name) || name in flat)
      fail(400, `Parâmetro "${name}" desconhecido em ${path}.`);
  }
  const request = { ...call, parameters };
  const found = { filter: { ...filter, where: conditions } };
  if (table.view) {
    const rows = table.view(request);
    return { ...found, rows, shape: shapeOf(path, rows) };
  }
  const shape = call.db.shape(path);
  const rows = call.db.rows(path);
  return { ...found, shape, rows: table.only ? rows.filter(matcher(shape, table.only(request))) : rows };
}

/** What is no number is a misspelt operation rather than an id. */
function noRecord(call: Call): never {
  // An id of "12" means a missing record, while "sumary" is reported as an operation that doesn't
  // exist.
  return /^\d+$/.test(call.params.id ?? "") ? notFound() : unknownCall(call.request);
}

export function unknownCall(request: Request): never {
  return fail(404, `${request.method} ${new URL(request.url).pathname} não existe neste ambiente.`);
}

function record(body: unknown): Row {
  return isObject(body) && !Array.isArray(body)
    ? (body as Row)
    : fail(400, "O registro enviado não é um objeto.");
}
