/*
 * Links pending lines to known products through alias rules. A rule arrives with a product:
 * saveAlias stores it and marks the lines that caughtBy selects, and a line counts as pending
 * while it carries no alias id. The invoice-products route uses the same selection without storing
 * anything, so it shows what a rule would catch.
 */
import type { Database } from "../core/database.ts";
import { fail } from "../core/failure.ts";
import type { Where } from "../core/filter.ts";
import type { Call, Operations } from "../core/operations.ts";
import { withNumbers } from "../core/typed.ts";

export default {
  "GET known-products/count-pending": ({ db }) =>
    db.rows("alias-groups").map((group) => ({ ...group, count: pendingOf(db, group.id).length })),
  "GET known-products/pending": ({ query, db }) => {
    const aliasGroup =
      db.find("alias-groups", query.aliasGroupId) ?? fail(404, "Grupo de alias não encontrado.");
    // One line is handed out at a time; once it is marked with an alias, the next request gets
    // another.
    const [line] = pendingOf(db, aliasGroup.id);
    return line ? { ...line, noPending: false, aliasGroup } : { noPending: true, aliasGroup };
  },
  "POST known-products/invoice-products": ({ body, db }) => {
    const rows = new Map<string, any>();
    for (const { description, code, ean, brand, value } of caughtBy(db, body ?? {})) {
      // Lines are grouped by description, with the other fields taken from the first one: three
      // lines with the same description give one row with count 3.
      const row = rows.get(description) ?? { description, code, ean, brand, value, count: 0 };
      rows.set(description, { ...row, count: row.count + 1 });
    }
    return [...rows.values()];
  },
  "POST known-products": (call) => {
    const { body, db } = call;
    const { brand, name } = body ?? {};
    if (!brand || !name) fail(422, "Informe a marca e o nome do produto.");
    const knownProductBrandId = brandOf(db, brand);
    // A product with the same name and brand is reused, so several rules can point to it.
    const known =
      db
        .by("known-products", "knownProductBrandId", knownProductBrandId)
        .find((known) => known.name === name) ??
      db.insert("known-products", { name, code: null, ean: null, knownProductBrandId });
    return saveAlias(call, known.id) ?? known;
  },
  "PUT known-products/:id": (call) => {
    const { params, body, db } = call;
    // The alias fields are taken out so that they are not stored on the product; saveAlias reads
    // them from the body itself.
    const { selectedAliasId: _, selectedAlias: __, force: ___, knownProductBrand, ...fields } = body ?? {};
    const known = db.update("known-products", params.id!, {
      ...fields,
      knownProductBrandId: brandOf(db, knownProductBrand?.name),
    });
    saveAlias(call, known.id);
    return known;
  },
} satisfies Operations;

const pendingOf = (db: Database, aliasGroupId: number) =>
  db.by("pending-lines", "aliasGroupId", aliasGroupId).filter((line) => !line.knownProductAliasId);

function brandOf(db: Database, name?: string) {
  // A blank name is refused like a missing one. The trimmed name is used for both the search and
  // the insert, so stray spaces do not create a second brand.
  const wanted = name?.trim() || fail(422, "Informe a marca do produto.");
  return (
    db.by("known-product-brands", "name", wanted)[0] ?? db.insert("known-product-brands", { name: wanted })
  ).id;
}

/** Stores the rule that came with a known product and marks the lines that it catches. */
function saveAlias({ body, db }: Call, knownProductId: number) {
  const { selectedAliasId = -1, selectedAlias, force } = body;
  if (!selectedAlias) return undefined;
  // The id and the nested group are dropped: the row to change is chosen by selectedAliasId, where
  // the default of -1 leads to an insert.
  const { id: _, aliasGroup: __, ...rule } = selectedAlias;
  if (!rule.aliasGroupId) fail(422, "Escolha o grupo do alias.");
  const fields = { ...withNumbers(rule, "priority", "minValue", "maxValue"), knownProductId };
  const alias =
    selectedAliasId > 0
      ? db.update("known-product-aliases", selectedAliasId, fields)
      : db.insert("known-product-aliases", fields);
  // Forcing releases the lines this alias held before, so those its new patterns no longer fit
  // become pending again. It must come before the marking below, which skips lines that have an
  // alias.
  if (force) {
    for (const { id } of db.by("pending-lines", "knownProductAliasId", alias.id)) {
      db.update("pending-lines", id, { knownProductAliasId: null });
    }
  }
  for (const { id, knownProductAliasId } of caughtBy(db, alias)) {
    if (!knownProductAliasId) db.update("pending-lines", id, { knownProductAliasId: alias.id });
  }
  return alias;
}

/** The lines that fit the patterns of a rule and none of its negative ones. */
function caughtBy(db: Database, alias: any) {
  const patterns = {
    description: alias.matchDescription,
    ean: alias.matchEan,
    brand: alias.matchBrand,
    code: alias.matchCode,
  };
  const given = Object.entries(patterns).filter(([, pattern]) => pattern);
  // Without this, a rule with no pattern would select lines by value alone or not narrow them at
  // all.
  if (given.length === 0) return [];
  const where: Where = Object.fromEntries(given.map(([field, like]) => [field, { like }]));
  if (Number(alias.minValue) > 0) where.value = { gte: Number(alias.minValue) };
  // The spread keeps the lower bound: 10 and 50 give gte 10 and lte 50. A bound of zero or none
  // sets no limit.
  if (Number(alias.maxValue) > 0) where.value = { ...where.value, lte: Number(alias.maxValue) };
  const refused = [
    ...listed(alias.noMatchDescription).map((like) => ({ description: { like } })),
    ...listed(alias.noMatchBrand).map((like) => ({ brand: { like } })),
  ];
  // Fitting a single negative pattern is enough to exclude a line, whether by description or by
  // brand.
  const excluded = new Set(
    refused.length > 0 ? db.list("pending-lines", { where: { or: refused } }).map(({ id }) => id) : [],
  );
  return db.list("pending-lines", { where }).filter(({ id }) => !excluded.has(id));
}

/**
 * "abc, ,def" gives "abc" and "def"; empty pieces are dropped so that they do not become patterns.
 */
const listed = (patterns?: string | null) =>
  (patterns ?? "")
    .split(",")
    .map((pattern) => pattern.trim())
    .filter(Boolean);
