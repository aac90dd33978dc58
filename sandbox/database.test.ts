/*
 * Checks the sandbox's database against a small set of tables: filters, ordering, embedded
 * relations, saves and the resources built on top. The tables are defined once, while the helper
 * database creates a new instance per call, so writes in one test do not reach another. A test
 * that has to see its own writes therefore keeps one instance in a variable. Expected results
 * depend on the order and the exact values of the sample rows.
 */
import { expect, test } from "vitest";
import { createDatabase } from "./core/database.ts";
import type { Filter } from "./core/filter.ts";
import type { Call } from "./core/operations.ts";
import { resourceOperations } from "./core/resources.ts";
import { createCalendar } from "./core/seed.ts";
import { hasList, hasMany, mergeTables } from "./core/tables.ts";

/**
 * Two groups are merged so that sellers collects its relations and owned lists from both: awards
 * from the first, goals from the second.
 */
const tables = mergeTables([
  {
    states: { rows: () => [{ initials: "SP" }, { initials: "BA" }] },
    stores: {
      // Rows without an id are numbered from 1 in order, so "Belém" is store 2.
      rows: () => [
        { name: "Água Viva", stateId: 1 },
        { name: "Belém", stateId: 2 },
      ],
      relations: { sellers: hasMany("sellers") },
    },
    sellers: {
      // The values are mixed on purpose of comparison: true beside 1, false beside 0, levels 2 and
      // 10, nulls, accents and a lower-case name. No store relation is declared here, yet the
      // tests reach "store" through storeId.
      rows: () => [
        {
          name: "Ana",
          storeId: 1,
          level: 2,
          active: true,
          start: "2024-03-10T12:00:00.000Z",
          extra: { ddd: "11" },
        },
        {
          name: "Érica",
          storeId: 2,
          level: 10,
          active: false,
          start: "2024-01-05T00:00:00.000Z",
          extra: null,
        },
        { name: "Bruno", storeId: 1, level: 2, active: 1, start: null, extra: { ddd: "71" } },
        {
          name: "caio",
          storeId: null,
          level: null,
          active: 0,
          start: "2024-02-20T23:30:00.000Z",
          extra: null,
        },
      ],
      relations: { awards: hasList("awards") },
      owns: ["awards"],
    },
    awards: { rows: () => [{ name: "Vale-compras" }] },
  },
  // Another file adds to the same table.
  {
    goals: {
      // Both goals belong to Ana, which lets the tests sort, limit and delete within one seller.
      rows: () => [
        { sellerId: 1, target: 5 },
        { sellerId: 1, target: 9 },
      ],
    },
    sellers: { relations: { goals: hasMany("goals") }, owns: ["goals"] },
    "sellers/my-store": {
      of: "sellers",
      // The declared parameter becomes a condition on storeId, on top of the client's own filter.
      only: ({ parameters }) => ({ storeId: parameters.store }),
      parameters: ["store"],
    },
    "reports/levels": {
      parameters: ["year"],
      // Rows are computed per request instead of stored; Number makes the year numeric even when
      // it arrives as text.
      view: ({ parameters }) => [1, 2, 3].map((level) => ({ level, year: Number(parameters.year) })),
    },
  },
]);
const database = () => createDatabase(tables, createCalendar());

/**
 * Joins the names in the order of the result, so one string checks both selection and sorting.
 */
const names = (filter: Filter) =>
  database()
    .list("sellers", filter)
    .map(({ name }) => name)
    .join(" ");

// Several rows pin down finer rules. Level 10 counts as greater than 2, so numbers are not
// compared as text. The pattern "%E%" finds "Érica", while the dot in "%.%" stands for itself. A
// null level passes neq 2, but a missing store does not pass neq "SP" on its state. Nulls come
// last even in descending order. A bare "desc" sorts by id: 4, 3, 2, 1, from which offset 1 and
// limit 2 leave Bruno and Érica.
test.each<[Filter, string]>([
  [{ where: { level: 2, active: true } }, "Ana Bruno"],
  [{ where: { id: "3" } }, "Bruno"],
  [{ where: { level: null } }, "caio"],
  [{ where: { level: { gt: 2 } } }, "Érica"],
  [{ where: { level: { gte: 2, lt: 10 } } }, "Ana Bruno"],
  [{ where: { level: { neq: 2 } } }, "Érica caio"],
  [{ where: { name: { neq: ["Ana", "caio"] } } }, "Érica Bruno"],
  [{ where: { id: { inq: [1, "4"] } } }, "Ana caio"],
  [{ where: { id: { nin: [1, 4] } } }, "Érica Bruno"],
  [{ where: { name: { like: "%E%" } } }, "Érica"],
  [{ where: { name: { like: "%.%" } } }, ""],
  [{ where: { or: [{ all: { like: "%10%" } }] } }, "Ana Érica"],
  [{ where: { start: { gte: "2024-02-20 00:00:00", lte: "2024-02-20 23:59:59" } } }, "caio"],
  [{ where: { or: [{ name: "Ana" }, { and: [{ active: 0 }, { level: 10 }] }] } }, "Ana Érica"],
  [{ where: { store: { state: { initials: "SP" } } } }, "Ana Bruno"],
  [{ where: { "store.state.initials": { neq: "SP" } } }, "Érica"],
  [{ where: { store: null } }, "caio"],
  [{ where: { goals: { target: { gt: 8 } } } }, "Ana"],
  [{ where: { extra: { ddd: "71" } } }, "Bruno"],
  [{ order: "name" }, "Ana Bruno caio Érica"],
  [{ order: "level desc, name desc" }, "Érica Bruno Ana caio"],
  [{ order: ["store.name DESC", "id desc"] }, "Érica Bruno Ana caio"],
  [{ order: "desc", offset: 1, limit: 2 }, "Bruno Érica"],
])("lists by %j", (filter, expected) => {
  expect(names(filter)).toBe(expected);
});

test.each<[Filter, string]>([
  [{ include: "shop" }, '"shop"'],
  [{ include: { store: "region" } }, '"region"'],
  [{ where: { name: { regexp: "A" } } }, '"regexp"'],
  [{ where: { nome: "Ana" } }, '"nome"'],
  [{ order: "nome" }, '"nome"'],
  [{ order: "Situação desc" }, 'Campo "Situação"'],
  [{ order: "name up" }, '"name up"'],
])("refuses %j and names the mistake", (filter, named) => {
  // Given a string, toThrow looks for it inside the message, so the error has to quote the faulty
  // name.
  expect(() => names(filter)).toThrow(named);
});

test("embeds relations in every way they can be asked for", () => {
  const store = { id: 1, name: "Água Viva", stateId: 1, state: { id: 1, initials: "SP" } };
  const goals = [{ target: 9 }];
  // Targets 5 and 9 both exceed 1; descending order with limit 1 leaves 9, and fields strips the
  // rest of the goal.
  const scope: Filter = { where: { target: { gt: 1 } }, order: "target desc", limit: 1, fields: ["target"] };
  const [seller] = database().list("sellers", {
    where: { id: 1 },
    fields: ["name"],
    include: ["store", { store: "state" }, { relation: "goals", scope }],
  });
  // The relations appear although fields asks for the name alone.
  expect(seller).toEqual({ name: "Ana", store, goals });
});

test("stores what comes inside a record in its own tables", () => {
  const db = database();
  const [ana] = db.list("sellers", { where: { id: 1 }, include: "goals" });
  // Goal 1 is changed, goal 2 is left out and one goal comes without an id, so a single save
  // covers update, removal and insertion.
  const changes = {
    ...ana,
    storeId: 2,
    goals: [{ ...ana.goals[0], target: 6 }, { target: 7 }],
    awards: [{ name: "Pix" }],
  };
  db.update("sellers", 1, changes);

  const include = ["store", "goals", "awards"];
  const [saved] = db.list("sellers", { where: { id: 1 }, include });
  expect(saved.store.name).toBe("Belém");
  // The new goal gets id 3; the number 2 of the removed goal is not given out again.
  expect(saved.goals.map(({ id, target }: any) => [id, target])).toEqual([
    [1, 6],
    [3, 7],
  ]);
  expect(saved.awards).toEqual([{ id: 2, name: "Pix" }]);
  expect(db.rows("goals")).toHaveLength(2);
  // Belém now has Érica and Ana, so the move also shows from the store's side.
  expect(db.list("stores", { include: "sellers" })[1].sellers).toHaveLength(2);

  // Goals are owned by the seller, so both remaining ones go with her.
  db.remove("sellers", 1);
  expect(db.rows("goals")).toHaveLength(0);
});

test("takes the related record that a client puts in place of the old one", () => {
  const db = database();
  expect(db.update("sellers", 1, { store: { id: 2 } })).toMatchObject({ storeId: 2 });
  // A save that does not mention the store leaves the earlier choice in place.
  expect(db.update("sellers", 1, { level: 3 })).toMatchObject({ storeId: 2, level: 3 });
});

// Stores do not own their sellers, hence the first refusal. The others give a storeId that
// contradicts the embedded store, including null against 1 and a pair nested inside a goal's extra
// field.
test.each<[string, object, string]>([
  ["stores", { sellers: [] }, '"sellers"'],
  ["sellers", { storeId: 2, store: { id: 1 } }, '"storeId"'],
  ["sellers", { storeId: null, store: { id: 1 } }, '"storeId"'],
  ["sellers", { goals: [{ extra: { storeId: 2, store: { id: 1 } } }] }, '"storeId"'],
])("refuses a save of %s with %j", (path, changes, named) => {
  expect(() => database().update(path, 1, changes)).toThrow(named);
});

test("takes an id as text, and a related record without one", () => {
  // The text "1" and the number 1 count as the same id, so this pair is no contradiction.
  const changes = { storeId: "1", store: { id: 1 }, level: 3 };
  expect(database().update("sellers", 1, changes)).toMatchObject({ level: 3 });
  // A store without an id cannot contradict storeId, which then decides.
  expect(database().update("sellers", 1, { storeId: 2, store: { name: "Belém" } }).storeId).toBe(2);
});

// The assignment goes one level down, into extra, so freezing the row's outer object alone would
// not pass. Modules run in strict mode, where writing to a frozen object throws a TypeError.
test("keeps the rows from being changed behind its back", () => {
  const [first] = database().rows("sellers");
  expect(() => {
    first.extra.ddd = "21";
  }).toThrow(TypeError);
});

test("narrows and computes resources by the parameters of a request", () => {
  const operations = resourceOperations(tables);
  // Calls an operation directly with the few parts of a Call that it needs; the cast covers the
  // others.
  const ask = (path: string, query: object) =>
    operations[`GET ${path}`]!({
      db: database(),
      query,
      params: {},
      request: new Request("http://x/"),
    } as Call);
  expect(ask("sellers/my-store", { store: "1", filter: { where: { name: "Bruno" } } })).toHaveLength(1);
  // A parameter may also come inside where. Store 1 has Ana and Bruno, hence 2.
  expect(ask("sellers/my-store/count", { where: { store: 1 } })).toEqual({ count: 2 });
  // Levels 2 and 3 pass the filter on the computed rows, and the limit keeps the first.
  expect(ask("reports/levels", { filter: { where: { year: 2024, level: { gt: 1 } }, limit: 1 } })).toEqual([
    { level: 2, year: 2024 },
  ]);
  // The plain sellers resource declares no parameters, so an unknown one is refused by name.
  expect(() => ask("sellers", { year: 2024 })).toThrow('"year"');
});
