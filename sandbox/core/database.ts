/*
 * Keeps the sandbox's tables in memory and gives operations indexed reads, filtered lists with
 * relations, and saves that take nested records. A path leads to its store, filled at the first
 * access; single records are found through `by` and its indexes, and lists through `shape`, which
 * tells `select` how to follow relations. `save` and `remove` both end in `write`, which replaces
 * the rows and brings the indexes along. Since rows are replaced and not changed, a record read
 * earlier keeps its old values after a save.
 */
import { fail } from "./failure.ts";
import { asList, type Filter, fieldsOf, isObject, type Row, type Shape, select } from "./filter.ts";
import { type Calendar, createMaker } from "./seed.ts";
import type { RecordOf, Relation, Tables } from "./tables.ts";
import { keyOf, listKeyOf, tableOf } from "./words.ts";

type Id = number | string;

/** The tables as operations see them. Rows are frozen: they change through `insert`, `update` and `remove`. */
export interface Database {
  rows<P extends string>(path: P): readonly RecordOf<P>[];
  find<P extends string>(path: P, id: Id | null | undefined): RecordOf<P> | undefined;
  /** The rows whose field has this value, by an index. */
  by<P extends string>(path: P, field: string, value: unknown): readonly RecordOf<P>[];
  /** Rows by the list filter, with the relations that it includes. */
  list<P extends string>(path: P, filter?: Filter): RecordOf<P>[];
  insert<P extends string>(path: P, record: Row): RecordOf<P>;
  update<P extends string>(path: P, id: Id, changes: Row): RecordOf<P>;
  remove(path: string, id: Id): void;
  shape(path: string): Shape;
}

/**
 * What one table holds once it is made. `rows` is replaced as a whole at a write; `indexes` leads
 * from a field to its values as text, and from these to their rows in table order.
 */
interface Stored {
  rows: readonly Row[];
  fields: Map<string, "plain" | "nested">;
  indexes: Map<string, Map<string, Row[]>>;
  lastId: number;
}

export function createDatabase(tables: Tables, calendar: Calendar): Database {
  // Rows are made when somebody first asks for them, out of other rows: as these were at the start, whatever
  // was saved since.
  return open(tables, calendar, open(tables, calendar));
}

/**
 * Only a database without an `origin` runs the tables' own `rows`, handing them itself as `db`.
 * One with an `origin` starts from the finished array and goes its own way from the first write.
 */
function open(tables: Tables, calendar: Calendar, origin?: Database): Database {
  const stores = new Map<string, Stored | "being made">();

  function stored(path: string): Stored {
    const table = tables[path] ?? missing(path);
    // A path with `of` has no store of its own: what is saved under one path shows under the
    // other.
    if (table.of) return stored(table.of);
    const store = stores.get(path);
    if (store === "being made") throw new Error(`The rows of the table "${path}" need themselves.`);
    if (store) return store;
    // The mark turns a circle into an error: if A needs B and B needs A, the second request for A
    // would otherwise recurse without end.
    stores.set(path, "being made");
    let rows: readonly Row[];
    try {
      rows =
        origin?.rows(path) ??
        (table.rows?.({ db, make: createMaker(path, calendar) }) ?? []).map((row, i) =>
          freeze({ id: i + 1, ...row }),
        );
    } catch (reason) {
      // Without this the mark would stay, and the next request would report a circle instead of
      // the real reason.
      stores.delete(path);
      throw reason;
    }
    // Ids that are not numbers count as 0: 3, 7 and "x" give 7, so the next record gets 8. An
    // empty table starts at 1.
    const lastId = rows.reduce((last, row) => Math.max(last, Number(row.id) || 0), 0);
    const fresh: Stored = { rows, fields: fieldsOf(rows), indexes: new Map(), lastId };
    stores.set(path, fresh);
    return fresh;
  }

  function by(path: string, field: string, value: unknown): readonly Row[] {
    const { rows, indexes } = stored(path);
    let index = indexes.get(field);
    if (!index) {
      index = new Map();
      for (const row of rows) {
        // Keys are text, so 37 and "37" find the same rows. Null and undefined would become the
        // words "null" and "undefined", which is why `find` turns them away first.
        const key = String(row[field]);
        const same = index.get(key);
        if (same) same.push(row);
        else index.set(key, [row]);
      }
      indexes.set(field, index);
    }
    return index.get(String(value)) ?? [];
  }

  const find = (path: string, id: unknown) =>
    id === null || id === undefined ? undefined : by(path, "id", id)[0];

  /** Declared relations, and those that follow from a field: `companyId` leads to "companies". */
  function relationOf(
    path: string,
    name: string,
    fields: { has(field: string): boolean },
  ): Relation | undefined {
    const { relations = {}, of } = tables[path] ?? missing(path);
    if (Object.hasOwn(relations, name)) {
      const relation = relations[name]!;
      if (relation.find) return relation;
      if (relation.foreignKey !== undefined)
        return { ...relation, foreignKey: relation.foreignKey || keyOf(path) };
      return { ...relation, key: relation.key ?? (relation.many ? listKeyOf(name) : `${name}Id`) };
    }
    if (of) return relationOf(of, name, fields);
    const table = tableOf(name);
    return fields.has(`${name}Id`) && tables[table] ? { table, key: `${name}Id` } : undefined;
  }

  function read({ table, many, foreignKey, key, find: search }: Relation, row: Row) {
    if (search) return search(row, db);
    if (foreignKey) return many ? by(table, foreignKey, row.id) : by(table, foreignKey, row.id)[0];
    if (many) return asList(row[key!]).flatMap((id) => find(table, id) ?? []);
    return find(table, row[key!]);
  }

  function shape(path: string): Shape {
    return {
      name: path,
      // An empty table cannot tell its fields, so every name is answered with "nested" instead of
      // undefined.
      field: (name) => (stored(path).rows.length > 0 ? stored(path).fields.get(name) : "nested"),
      relation(name) {
        const relation = relationOf(path, name, stored(path).fields);
        return (
          relation && {
            shape: shape(relation.table),
            // A value that stands in the row already is taken as it is.
            read: (row) => (row[name] === undefined ? read(relation, row) : row[name]),
          }
        );
      },
    };
  }

  function write(path: string, rows: readonly Row[], saved?: Row, before?: Row) {
    const store = stored(path);
    store.rows = rows;
    if (!saved) return store.indexes.clear();
    fieldsOf([saved], store.fields);
    // Paying a batch saves thousands of rows: the indexes follow instead of being built anew each time.
    for (const [field, index] of store.indexes) {
      // An inserted row goes to the end of its list, as it does in `rows`. An updated one takes
      // the old row's place if its key is the same; otherwise the field's index is dropped, since
      // appending could break the table's order. Each change makes a new array, so lists given out
      // earlier stay as they were.
      const key = String(saved[field]);
      const same = index.get(key) ?? [];
      if (!before) index.set(key, [...same, saved]);
      else if (key === String(before[field]))
        index.set(
          key,
          same.map((row) => (row === before ? saved : row)),
        );
      else store.indexes.delete(field);
    }
  }

  /** Stores a record as a client sends it, with the related records that came inside it. */
  function save(path: string, sent: Row, before?: Row): Row {
    const base = tables[path]?.of ?? path;
    const { beforeSave, owns = [] } = tables[base] ?? missing(base);
    const store = stored(base);
    checkIds(sent);
    const record: Row = { ...before, ...sent };
    const names = new Set([...store.fields.keys(), ...Object.keys(record)]);
    const children: [relation: Relation, sent: any[]][] = [];
    for (const [name, value] of Object.entries(record)) {
      const relation = relationOf(base, name, names);
      const isPlain = value !== null && !isObject(value);
      if (!relation || isPlain) continue;
      delete record[name];
      // `record` also carries the fields of `before`, but only what was sent this time may replace
      // owned records.
      const owned = owns.includes(name) && name in sent;
      if (before && !owned && Array.isArray(value))
        fail(422, `O registro foi enviado com a lista "${name}", que não se salva com ele.`);
      if (relation.foreignKey) {
        // Kept until the parent is stored, since the children need its final id.
        if (owned) children.push([relation, asList(value)]);
      } else if (relation.many) {
        record[relation.key!] = asList(value).map((related) =>
          owned ? saveRelated(relation, related) : idOf(related),
        );
      } else if (relation.key) {
        // `company: { id: 2 }` becomes `companyId: 2`, while `company: null` keeps a `companyId`
        // that is already there and otherwise stores null.
        const { key } = relation;
        if (owned && value) record[key] = saveRelated(relation, { id: record[key], ...value });
        else record[key] = idOf(value) ?? record[key] ?? null;
      }
    }
    if (!before) {
      record.id ??= store.lastId + 1;
      if (find(base, record.id)) fail(409, "Já existe um registro com este identificador.");
      if (store.fields.has("created")) record.created ??= new Date().toISOString();
    }
    // The hook may return another record; returning nothing keeps this one. `store.rows` is read
    // only afterwards, so that rows which the hook itself saved are not lost.
    const complete = freeze(beforeSave?.(record, before, db) ?? record);
    store.lastId = Math.max(store.lastId, Number(complete.id) || 0);
    const rows = before
      ? store.rows.map((row) => (row === before ? complete : row))
      : [...store.rows, complete];
    write(base, rows, complete, before);
    for (const [relation, related] of children) saveChildren(relation, complete.id, related);
    return complete;
  }

  // An object updates the record that has its id, or is inserted if there is none; a bare id
  // passes through without being looked up.
  function saveRelated({ table }: Relation, sent: any): Id {
    return isObject(sent) ? save(table, sent, find(table, sent.id)).id : sent;
  }

  /** The records sent are all that belong to this one. */
  function saveChildren(relation: Relation, id: Id, sent: Row[]) {
    const { table, foreignKey } = relation;
    const kept = sent.map((child) => saveRelated(relation, { ...child, [foreignKey!]: id }));
    // With 1, 2 and 3 stored and 1 and 3 sent, 2 is removed. An empty list removes them all, which
    // is how `remove` takes owned records along. A removal clears the indexes but not the array
    // walked here.
    for (const child of by(table, foreignKey!, id)) if (!kept.includes(child.id)) remove(table, child.id);
  }

  function remove(path: string, id: Id) {
    const base = tables[path]?.of ?? path;
    const record = find(base, id) ?? notFound();
    const rows = stored(base).rows.filter((row) => row !== record);
    write(base, rows);
    for (const name of tables[base]?.owns ?? []) {
      const relation = relationOf(base, name, stored(base).fields);
      if (relation?.foreignKey) saveChildren(relation, record.id, []);
    }
  }

  const db: Database = {
    rows: (path) => stored(path).rows as any,
    find: find as Database["find"],
    by: by as Database["by"],
    list: (path, filter) => select(shape(path), filter)(stored(path).rows) as any,
    insert: (path, record) => save(path, record) as any,
    // The stored id is set last, so `changes` cannot move a record to another id, and a "7" given
    // as text becomes the stored 7.
    update: (path, id, changes) =>
      save(path, { ...changes, id: find(path, id)?.id }, find(path, id) ?? notFound()) as any,
    remove,
    shape,
  };
  return db;
}

/** For an administrative login: everything can be read, nothing changed. */
export function readOnly(db: Database): Database {
  const refuse = () => fail(403, "O login administrativo é somente leitura.");
  return { ...db, insert: refuse, update: refuse, remove: refuse };
}

export const notFound = () => fail(404, "Registro não encontrado.");

/** An id and the object beside it that name two records: whichever counts, the other one is lost. */
function checkIds(sent: any) {
  if (!isObject(sent)) return;
  for (const [name, value] of Object.entries<any>(sent)) {
    const id = sent[`${name}Id`];
    // Compared as text, so 2 and "2" agree, while `companyId: 2` beside `company: { id: 3 }` is
    // refused.
    if (isObject(value) && value.id !== undefined && id !== undefined && String(value.id) !== String(id))
      fail(422, `"${name}Id" é ${id}, mas "${name}" é o registro ${value.id}.`);
    checkIds(value);
  }
}

const idOf = (related: any) => (isObject(related) ? related.id : related);

function missing(path: string): never {
  throw new Error(`There is no table "${path}".`);
}

function freeze<T>(value: T): T {
  // A value that is frozen already ends the descent, so saving a changed row walks only its new
  // parts.
  if (!isObject(value) || Object.isFrozen(value)) return value;
  for (const key in value) freeze(value[key]);
  return Object.freeze(value);
}
