/*
 * Builds the sandbox database from its data files and prints how its sales and users are spread.
 * Nothing is asserted, so it fails only on an exception or a timeout.
 */
import { test } from "vitest";
import { createDatabase } from "../../sandbox/core/database.ts";
import { createCalendar } from "../../sandbox/core/seed.ts";
import { mergeTables } from "../../sandbox/core/tables.ts";
test("db", () => {
  const tables = mergeTables(Object.values(import.meta.glob("../../sandbox/data/*.ts", { eager: true, import: "default" })) as any);
  const db = createDatabase(tables, createCalendar());
  const group = (rows: any[], key: (r: any) => string) => { const m: any = {}; for (const r of rows) m[key(r)] = (m[key(r)] ?? 0) + 1; return m; };
  // Starts after the database is built, so the printed time covers only reading the sales.
  const t = performance.now();
  const sales = db.rows("sales");
  console.log(sales.length, performance.now() - t, sales[0]);
  // Groups by month and company, as in "2024-05 c3"; a sale without a known campaign would throw.
  console.log(group(sales as any, (s) => s.created.slice(0, 7) + " c" + db.find("campaigns", s.campaignId)!.companyId));
  console.log(group(sales as any, (s) => s.statusId));
  console.log(group(sales as any, (s) => db.find("campaigns", s.campaignId)!.name));
  console.log(db.rows("campaign-users").length, db.rows("campaign-users")[0]);
  console.log(db.rows("users").length, group(db.rows("users") as any, (u) => u.realm));
  console.log(new Set(sales.map((s) => s.sellerId)).size);
}, 60000);
