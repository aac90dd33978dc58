import type { Database } from "../core/database.ts";
import { fail } from "../core/failure.ts";
import type { Row } from "../core/filter.ts";
import type { Table, Tables } from "../core/tables.ts";
import { habits, peopleOf, type SaleFact, salesOf } from "../story/facts.ts";
import { groupBy, priceOf, sum } from "../story/reports.ts";
import { inputOf } from "./campaigns.ts";
import type { Product } from "./products.ts";

/** A sale with what the charts call its product. */
type Fact = SaleFact & { line?: { name: string; position: number } };

/** What the charts can group by. */
const dimensions: Record<string, (fact: Fact) => string | number | null> = {
  created_year: ({ sale }) => Number(sale.created.slice(0, 4)),
  created_month: ({ sale }) => Number(sale.created.slice(5, 7)),
  created_day: ({ sale }) => Number(sale.created.slice(8, 10)),
  status_name: ({ status }) => status,
  product_name: ({ line }) => line?.name ?? null,
  color: ({ line }) => (line ? colours[line.position % colours.length]! : null),
  regional_grupo: ({ place }) => place.region,
  regional_name: ({ place }) => place.regional,
  shop_group: ({ place }) => place.merchant.alternativeName,
  loja: ({ place }) => place.store.stateDocument,
  shop_ddd: ({ place }) => place.store.ddd,
  codigo_loja: ({ place }) => place.code,
  cpfs: ({ user }) => user.cpf,
  invoice_type: ({ sale }) =>
    sale.input.length === 44 ? (sale.id % 3 ? "NFE" : "NFCE") : sale.id % 4 ? "SAT" : "Outros",
};

/** None is near the colours that the charts give to the statuses and to the month before. */
const colours = (
  "#1f3a68 #e0275a #6a4c93 #f2a541 #4a90a4 #8d99ae #b5653c #f49ab5 #3a7d44 #b9a2e0 " +
  "#7a1f3d #a3c45a #5c5470 #d9c27e #9cc7e8 #c2410c #14532d #c026d3 #713f12 #334155"
).split(" ");

/** Few enough to tell apart: a network counts by make, Aurik by category, the other vendors one by one. */
function lineOf(db: Database, { id, name, companyId, productCategoryId }: Product, isNetwork: boolean) {
  if (isNetwork)
    return {
      name: `Linha ${db.find("companies", companyId)?.name.replace("Grupo ", "").split(" ")[0]}`,
      position: companyId - 2,
    };
  if (companyId !== 2) return { name, position: id + 1 };
  const category = db.find("product-categories", productCategoryId);
  return category ? { name: category.name, position: category.id - 1 } : { name: "Portáteis", position: 6 };
}

const periods: Record<string, string[]> = {
  DAY: ["created_year", "created_month", "created_day"],
  MONTH: ["created_year", "created_month"],
  YEAR: ["created_year"],
  DISABLED: [],
  shop_group: ["shop_group"],
};

const lists = ["regional_name", "shop_ddd", "shop_group", "loja", "cpfs", "codigo_loja", "regional_grupo"];
const filters = [
  ...lists,
  ...["company_id", "companyId", "date_start", "date_end", "created_year", "merchant_mode", "legacy_id"],
  ...["group_by", "custom_group", "groupName", "only_validated"],
];

/** The sales that the filters of a dashboard leave; an empty list is no filter. */
export function chosenSales(db: Database, chosen: Row): SaleFact[] {
  const year = Number(chosen.created_year) || null;
  const scope = {
    companyId: chosen.company_id ?? chosen.companyId,
    start: year ? `${year}` : instant(chosen.date_start),
    end: year ? `${year + 1}` : instant(chosen.date_end),
  };
  const tests = lists.flatMap((name) => {
    const wanted = new Set([chosen[name] ?? []].flat().map(String));
    return wanted.size > 0 ? [(fact: SaleFact) => wanted.has(String(dimensions[name]!(fact)))] : [];
  });
  return salesOf(db, scope)
    .filter((fact) => tests.every((test) => test(fact)))
    .sort((a, b) => a.sale.created.localeCompare(b.sale.created));
}

function instant(text?: string) {
  if (!text) return undefined;
  const time = Date.parse(text);
  return Number.isNaN(time) ? fail(400, `"${text}" não é uma data.`) : new Date(time).toISOString();
}

export const isInvoice = ({ campaign }: SaleFact) => inputOf(campaign) === "NFE";
const isApproved = ({ sale }: SaleFact) => sale.statusId === 2;

/** One row for each combination of the fields, with its sums. */
function group(facts: Fact[], fields: string[]): Row[] {
  const rows = new Map<string, Row>();
  for (const fact of facts) {
    const row: Row = Object.fromEntries(
      fields.map((field) => [
        field,
        (dimensions[field] ?? fail(400, `Agrupamento "${field}" desconhecido.`))(fact),
      ]),
    );
    const key = JSON.stringify(row);
    if (!rows.has(key)) rows.set(key, { ...row, sales_count: 0, points_sum: 0 });
    const sums = rows.get(key)!;
    sums.sales_count += fact.sale.quantity;
    sums.points_sum += fact.points;
  }
  return [...rows.values()];
}

const dataSet = (view: (facts: Fact[], chosen: Row, db: Database) => Row[]): Table => ({
  parameters: filters,
  view({ db, parameters }) {
    const isNetwork = String(parameters.merchant_mode) === "true";
    const facts = chosenSales(db, parameters).map((fact) => ({
      ...fact,
      line: fact.product && lineOf(db, fact.product, isNetwork),
    }));
    return view(facts, parameters, db);
  },
});

export default {
  "re-sales-days/filter": dataSet((facts, { group_by = "DISABLED", custom_group = [], only_validated }) => {
    const period = periods[group_by] ?? fail(400, `Agrupamento "${group_by}" desconhecido.`);
    const fields = [...period, ...[custom_group].flat(), "status_name", "product_name", "color"];
    return group(String(only_validated) === "true" ? facts.filter(isApproved) : facts, [...new Set(fields)]);
  }),
  /** The participants by what became of their sales. */
  "re-sales-days/users": dataSet((facts, { company_id }, db) => {
    const sellers = groupBy(facts, ({ user }) => user.id);
    const idle = peopleOf(db, company_id).filter(({ user }) => !sellers.has(user.id));
    const isSelling = (own: SaleFact[]) => own.some(isApproved);
    const status = (seller_status: string, groups: SaleFact[][]) => ({
      seller_status,
      sales_count: groups.length,
      points_sum: sum(groups.flat(), ({ points }) => points),
    });
    return [
      status("Com venda aprovada", [...sellers.values()].filter(isSelling)),
      status(
        "Com venda em validação",
        [...sellers.values()].filter((own) => !isSelling(own)),
      ),
      { seller_status: "Sem venda no mês", sales_count: idle.length, points_sum: 0 },
    ];
  }),

  "invoice-data/filter": dataSet((facts, { group_by = "YEAR" }) =>
    group(facts.filter(isInvoice), [
      ...(periods[group_by] ?? fail(400, `Agrupamento "${group_by}" desconhecido.`)),
      "status_name",
    ]),
  ),
  "invoice-types-by-regionals/filter": dataSet((facts) =>
    group(
      facts.filter((fact) => isInvoice(fact) && isApproved(fact)),
      ["created_year", "regional_name", "invoice_type"],
    ),
  ),
  /** How many users registered one, two or more invoices, by the age of their registration. */
  "invoice-users/filter": dataSet((facts, { companyId, created_year }, db) => {
    const ages = new Map(peopleOf(db, companyId).map((person) => [person.user.id, habits(person).cadastro]));
    const users = [...groupBy(facts.filter(isInvoice), ({ user }) => user.id)]
      .map(([id, own]) => ({ cadastro: ages.get(id) ?? "Antigo", sales_count: own.length }))
      .sort((a, b) => a.sales_count - b.sales_count);
    const alike = groupBy(users, ({ cadastro, sales_count }) => `${sales_count} ${cadastro}`);
    return [...alike.values()].map((same) => ({
      created_year: Number(created_year),
      ...same[0],
      count_user: same.length,
    }));
  }),
  "invoice-quantity-products/filter": dataSet((facts) =>
    [1, 2].flatMap((quantity) =>
      group(
        facts.filter((fact) => isInvoice(fact) && fact.product && fact.sale.quantity === quantity),
        ["created_year", "product_name"],
      ).map((row) => ({ ...row, quantity })),
    ),
  ),

  "re-sales-months/filter": dataSet((facts, { groupName }) =>
    group(facts.filter(isApproved), [
      "created_year",
      "regional_name",
      ...(groupName === "created_month" ? ["created_month"] : []),
    ]),
  ),
  "re-trades-months/filter": {
    parameters: ["created_year", "companyId"],
    view: ({ db, parameters }) => redemptions(db, parameters, true),
  },
  "re-trades-years/filter": {
    parameters: ["created_year", "companyId"],
    view: ({ db, parameters }) => redemptions(db, parameters, false),
  },
} satisfies Tables;

/** Points that were exchanged and not given back. */
function redemptions(db: Database, { created_year, companyId }: Row, byMonth: boolean): Row[] {
  const company = Number(companyId) || 1;
  const exchanges = db
    .list("award-exchanges", { where: { userId: { neq: null } }, order: "created" })
    .filter(({ created }) => created.startsWith(String(created_year ?? "")))
    .filter(
      (exchange) => ![2, 5].includes(exchange.awardStatusId) && [1, exchange.companyId].includes(company),
    );
  const monthOf = ({ created }: { created: string }) => Number(created.slice(5, 7));
  const alike = groupBy(exchanges, (exchange) => `${byMonth && monthOf(exchange)} ${exchange.awardId}`);
  return [...alike.values()].map((same) => ({
    award_name: db.find("awards", same[0]!.awardId)?.name ?? null,
    ...(byMonth && { created_month: monthOf(same[0]!) }),
    trade_points: sum(same, (exchange) => priceOf(db, exchange)),
  }));
}
