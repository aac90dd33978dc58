/*
 * Creates the rows of each stored table once and prints the time taken; it asserts nothing.
 */
import { test } from "vitest";
import { createDatabase } from "./core/database.ts";
import { createCalendar } from "./core/seed.ts";
import { mergeTables, type Tables } from "./core/tables.ts";
test("all tables", () => {
  const tables = mergeTables(Object.values(import.meta.glob<Tables>("./data/*.ts", { eager: true, import: "default" })));
  const t0 = performance.now();
  const db = createDatabase(tables, createCalendar());
  const out = [];
  for (const [path, table] of Object.entries(tables)) {
    if (table.view || table.of) continue;
    const t = performance.now();
    const n = db.rows(path).length;
    out.push(`${path} ${n} ${(performance.now() - t).toFixed(0)}ms`);
  }
  // Tables at 0 ms are left out unless they have under 50 rows: "x 12 0ms" stays, "x 300 0ms"
  // goes.
  console.log(out.filter((l) => !l.endsWith(" 0ms") || / [0-4]?\d? /.test(l)).join("\n"), performance.now() - t0);
});
