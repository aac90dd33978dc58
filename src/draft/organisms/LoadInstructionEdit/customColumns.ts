import type { LoadInstruction } from "stores";

/** A line of an ordered list. Its name is typed key by key, so it cannot be what tells it from the others. */
export interface Named {
  id: number;
  name: string;
}

export interface ListEntry extends Named {
  column: string;
}

type Content =
  | { kind: "relation"; value: string[] }
  | { kind: "fixed"; value: string | number }
  | { kind: "list"; value: ListEntry[] };

export type CustomColumn = Named & Content;
export type Kind = Content["kind"];
type StoredColumns = NonNullable<NonNullable<LoadInstruction["data"]>["columns"]>;

let lastId = 0;
export const named = (name = ""): Named => ({ id: ++lastId, name });

export const emptyColumn = (kind: Kind): CustomColumn =>
  kind === "fixed" ? { ...named(), kind, value: "" } : { ...named(), kind, value: [] };

/** Lines of one name become the last of them, at the place of the first. */
export const merged = <Line extends Named>(lines: Line[]) => [
  ...new Map(lines.map((line) => [line.name, line])).values(),
];

export const changed = <Line extends Named>(lines: Line[], line: Line) =>
  lines.map((other) => (other.id === line.id ? line : other));

export const without = <Line extends Named>(lines: Line[], { id }: Named) =>
  lines.filter((other) => other.id !== id);

/** The kind is not stored: it follows from the shape of the value. */
export function readColumns(stored?: StoredColumns | null): CustomColumn[] {
  return Object.entries(stored ?? {}).map(([name, value]) => {
    if (Array.isArray(value)) return { ...named(name), kind: "relation", value };
    if (value === null || typeof value !== "object")
      return { ...named(name), kind: "fixed", value: value ?? "" };
    const entries = Object.entries(value).map(([name, column]) => ({ ...named(name), column }));
    return { ...named(name), kind: "list", value: entries };
  });
}

/** Throws what the user has yet to fill in. */
export function writeColumns(columns: CustomColumn[]): StoredColumns {
  return Object.fromEntries(merged(columns).map((column) => [column.name, storedValue(column)]));
}

function storedValue({ name, kind, value }: CustomColumn) {
  if (!name.trim()) throw new Error("O nome da coluna não pode ficar em branco");
  if (kind === "fixed") return value === "" ? null : value;
  if (kind === "list") return Object.fromEntries(value.map(({ name, column }) => [name, column]));
  if (!value.length) throw new Error(`A coluna ${name} não pode ficar vazia`);
  return value;
}
