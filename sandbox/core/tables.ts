import type { Database } from "./database.ts";
import type { Row, Where } from "./filter.ts";
import type { Call } from "./operations.ts";
import type { Maker } from "./seed.ts";

/**
 * Record types by resource path. A data file may add its own, and operations then read typed rows:
 * declare module "../core/tables.ts" { interface Records { campaigns: Campaign } }
 */
// biome-ignore lint/suspicious/noEmptyInterface: data files fill it
export interface Records {}

export type RecordOf<Path extends string> = Path extends keyof Records ? Records[Path] : any;

export interface Table {
  /** The rows at the start, made when somebody first asks for them. Rows without an id get one. */
  rows?: (world: { db: Database; make: Maker }) => Row[];
  /** Relations beyond those that follow from a field such as "companyId". */
  relations?: Record<string, Relation>;
  /** Relations whose records are saved together with this one when they are sent inside it. */
  owns?: string[];
  /** Looks at a record before it is stored: refuses it, or returns what to store in its place. */
  beforeSave?: (record: any, stored: any, db: Database) => Row | undefined;

  /** Another path to the table named here, with its rows and relations. */
  of?: string;
  /** The condition that rows must fulfil to be seen on this path. */
  only?: (call: Call) => Where;
  /** Rows that are computed for each request, as in a report. */
  view?: (call: Call) => Row[];
  /** Conditions and query values that are no fields; `only` and `view` find them in `call.parameters`. */
  parameters?: string[];

  /** Kept for operations; no resource of the client. */
  internal?: boolean;
}

export type Tables = Record<string, Table>;

export interface Relation {
  table: string;
  many?: boolean;
  /** The field of the related records that holds the id of this one. */
  foreignKey?: string;
  /** The field of this record that holds the id of the related one, or the list of ids. */
  key?: string;
  /** For what no key tells. */
  find?: (row: any, db: Database) => Row | readonly Row[] | null | undefined;
}

/** One record, named by a field of this one: belongsTo("users", "createdById"). */
export const belongsTo = (table: string, key?: string): Relation => ({ table, key });

/** The records that name this one: hasMany("sales"), or hasMany("sales", "sellerId"). */
export const hasMany = (table: string, foreignKey = ""): Relation => ({ table, foreignKey, many: true });

/** The one record that names this one. */
export const hasOne = (table: string, foreignKey = ""): Relation => ({ table, foreignKey });

/** The records whose ids this one lists: `vendors` by the field `vendorIds`. */
export const hasList = (table: string, key?: string): Relation => ({ table, key, many: true });

/** Whatever the function finds: computed("stores", (seller, db) => ...). */
export const computed = (table: string, find: Relation["find"]): Relation => ({ table, find });

/** Several files may speak about one table; one of them gives its rows. */
export function mergeTables(parts: Tables[]): Tables {
  const merged: Tables = {};
  for (const [path, table] of parts.flatMap((part) => Object.entries(part))) {
    const before = merged[path];
    if (before?.rows && table.rows) throw new Error(`Two files give rows to the table "${path}".`);
    merged[path] = {
      ...before,
      ...table,
      relations: { ...before?.relations, ...table.relations },
      owns: [...(before?.owns ?? []), ...(table.owns ?? [])],
    };
  }
  return merged;
}
