/*
 * Turns sales and point movements into the rows that charts draw. The sales views made by dataSet
 * share one path: chosenSales joins copied sales of earlier months with the recorded ones and
 * filters them, each fact gets the line its product is charted under, and the view groups and sums
 * the result. The monthly and yearly point views go through totals instead, which adds up a
 * vendor's movements by name. The told-sales rows matter to both time ranges, since their number
 * decides which sales may be copied backwards.
 */
import type { Database } from "../core/database.ts";
import { fail } from "../core/failure.ts";
import type { Row } from "../core/filter.ts";
import { createMaker, wallClock } from "../core/seed.ts";
import type { Table, Tables } from "../core/tables.ts";
import { habits, peopleOf, type SaleFact, type Scope, salesOf, statusNames } from "../story/facts.ts";
import { isTransfer, movementsOf, totalOf, type VendorMovement } from "../story/finance.ts";
import { historyOf } from "../story/history.ts";
import { groupBy, sum } from "../story/reports.ts";
import { inputOf } from "./campaigns.ts";
import type { Product } from "./products.ts";

/** A sale with what the charts call its product. */
type Fact = SaleFact & { line?: { name: string; position: number } };

/** What the charts can group by. */
const dimensions: Record<string, (fact: Fact) => string | number | null> = {
  // The date parts are cut from the text itself, so "2024-03-15T…" gives 2024, 3 and 15 with no
  // shift of time zone.
  created_year: ({ registered }) => Number(registered.slice(0, 4)),
  created_month: ({ registered }) => Number(registered.slice(5, 7)),
  created_day: ({ registered }) => Number(registered.slice(8, 10)),
  status_name: ({ status }) => status,
  product_name: ({ line }) => line?.name ?? null,
  // The list holds 20 colours and wraps, so positions 1 and 21 share one. A sale without a product
  // has neither name nor colour.
  color: ({ line }) => (line ? colours[line.position % colours.length]! : null),
  regional_grupo: ({ place }) => place.region,
  regional_name: ({ place }) => place.regional,
  shop_group: ({ place }) => place.merchant.alternativeName,
  loja: ({ place }) => place.store.stateDocument,
  shop_ddd: ({ place }) => place.store.ddd,
  codigo_loja: ({ place }) => place.code,
  cpfs: ({ user }) => user.cpf,
  // The type follows from the length of the input and the sale's id. With 44 characters, id 7
  // gives NFE and id 6 NFCE; with any other length, id 7 gives SAT and id 8 Outros.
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
  // A company called "Grupo Alfa Norte" becomes "Linha Alfa": the prefix goes and the first word
  // stays. The position comes from the company, so all its products share one colour.
  if (isNetwork)
    return {
      name: `Linha ${db.find("companies", companyId)?.name.replace("Grupo ", "").split(" ")[0]}`,
      position: companyId - 2,
    };
  if (companyId !== 2) return { name, position: id + 1 };
  // Category 1 takes position 0, and so on. Products whose category isn't found are gathered under
  // one fixed name and position.
  const category = db.find("product-categories", productCategoryId);
  return category ? { name: category.name, position: category.id - 1 } : { name: "Portáteis", position: 6 };
}

/**
 * The keys are the accepted values of group_by, and the values are names in dimensions. DISABLED
 * adds no field of its own, while a key that isn't here leads to a 400 in the views that look it
 * up.
 */
const periods: Record<string, string[]> = {
  DAY: ["created_year", "created_month", "created_day"],
  MONTH: ["created_year", "created_month"],
  YEAR: ["created_year"],
  DISABLED: [],
  shop_group: ["shop_group"],
};

/**
 * Each name is both a parameter and a key of dimensions. chosenSales looks it up there without a
 * check, so a name added here needs a dimension too.
 */
const lists = ["regional_name", "shop_ddd", "shop_group", "loja", "cpfs", "codigo_loja", "regional_grupo"];
const filters = [
  ...lists,
  ...["company_id", "companyId", "date_start", "date_end", "created_year", "merchant_mode", "legacy_id"],
  ...["group_by", "custom_group", "groupName", "only_validated"],
];

const DAY = 86_400_000;
const yearly = ["created_year", "companyId"];

/**
 * The history is rich only in the campaigns that run, which would dwarf all earlier months. So the analytics
 * tell most of this month's first sales again in each month of the year before, judged by now.
 */
function earlierSales(db: Database, { companyId, start = "", end = "9" }: Scope): SaleFact[] {
  const make = createMaker("earlier sales");
  const told = db.rows("told-sales").length;
  // Ids up to the number of told sales count as told, which relies on ids running from 1 without
  // gaps. A sale registered afterwards therefore doesn't change the earlier months.
  const running = salesOf(db, { companyId, start: make.month(0) }).filter(({ sale }) => sale.id <= told);
  return Array.from({ length: 13 }, (_, i) => i + 1).flatMap((back) => {
    const [first, next] = [make.month(-back), make.month(1 - back)];
    // Bounds and dates are compared as text, which works because ISO dates sort by time. The
    // defaults "" and "9" leave a side open.
    if (next <= start || first >= end) return [];
    const days = (Date.parse(next) - Date.parse(first)) / DAY;
    // The percentage of sales that a month keeps falls with its distance and sways with the sine:
    // about 90 for one month back, 73 for two and 65 for thirteen.
    const share = 84 - 2 * back + 9 * Math.sin(2 * back);
    return running.flatMap((fact) => {
      // Gives a whole number from 0 to sides - 1 that depends only on the sale, the salt and the
      // month, so the same copy looks the same in every request. The different salts keep day,
      // share and status from moving together.
      const dice = (sides: number, salt: number) =>
        Math.floor(sides * Math.abs((Math.sin(fact.sale.id * salt + back) * 10_000) % 1));
      // The roll stays below the number of days, so the date can't leave its month. The 0.6 puts
      // it 14 hours and 24 minutes into the day.
      const created = new Date(Date.parse(first) + (dice(days, 3) + 0.6) * DAY).toISOString();
      // The bounds are tested again for each sale, because they may cut through a month that
      // passed the test above.
      if (dice(100, 5) >= share || created < start || created >= end) return [];
      // Status 3 stays, and a roll of 0 out of twelve turns another sale into it; the rest become
      // 2. No earlier sale is left undecided, and those with status 3 lose their points below.
      const statusId = fact.sale.statusId === 3 || dice(12, 7) === 0 ? 3 : 2;
      // A copy, so that the stored sale keeps its own date and status.
      const sale = { ...fact.sale, created, statusId };
      return {
        ...fact,
        sale,
        registered: created,
        status: statusNames[statusId]!,
        points: statusId === 3 ? 0 : fact.points,
      };
    });
  });
}

/** The sales that the filters of a dashboard leave; an empty list is no filter. Approved ones have a product. */
export function chosenSales(db: Database, chosen: Row): SaleFact[] {
  // A year takes precedence over the two dates: 2024 gives the bounds "2024" and "2025", and as
  // text each date within 2024 sorts between them. Zero, a missing value or text that isn't a
  // number leaves the dates in charge.
  const year = Number(chosen.created_year) || null;
  const scope = {
    companyId: chosen.company_id ?? chosen.companyId,
    start: year ? `${year}` : instant(chosen.date_start),
    end: year ? `${year + 1}` : instant(chosen.date_end),
  };
  // Values are compared as text, so 11 and "11" match. Within one list a single match is enough,
  // but a sale must pass every list that isn't empty.
  const tests = lists.flatMap((name) => {
    const wanted = new Set([chosen[name] ?? []].flat().map(String));
    return wanted.size > 0 ? [(fact: SaleFact) => wanted.has(String(dimensions[name]!(fact)))] : [];
  });
  // Both sources see the same scope and the same tests. Sorting comes last because the copied
  // months are joined on without regard to order.
  return [...earlierSales(db, scope), ...salesOf(db, scope)]
    .filter((fact) => (fact.product || !isApproved(fact)) && tests.every((test) => test(fact)))
    .sort((a, b) => a.sale.created.localeCompare(b.sale.created));
}

function instant(text?: string) {
  // A missing or empty date leaves that side open, while unreadable text is refused. The rest is
  // brought to the ISO form in UTC that the text comparisons need.
  if (!text) return undefined;
  const time = Date.parse(text);
  return Number.isNaN(time) ? fail(400, `"${text}" não é uma data.`) : new Date(time).toISOString();
}

/**
 * The campaign's kind of input decides, not what the sale itself holds.
 */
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
    // The key is taken before the sums join the row, so it holds the grouping fields alone. JSON
    // keeps null apart from the text "null". The map keeps the order in which combinations first
    // appear.
    const key = JSON.stringify(row);
    if (!rows.has(key)) rows.set(key, { ...row, sales_count: 0, points_sum: 0 });
    const sums = rows.get(key)!;
    // Counts pieces, not sales: one sale with quantity 3 adds 3.
    sums.sales_count += fact.sale.quantity;
    sums.points_sum += fact.points;
  }
  return [...rows.values()];
}

const dataSet = (view: (facts: Fact[], chosen: Row, db: Database) => Row[]): Table => ({
  parameters: filters,
  view({ db, parameters }) {
    // Text and boolean both work, since the parameter is turned into text first.
    const isNetwork = String(parameters.merchant_mode) === "true";
    const facts = chosenSales(db, parameters).map((fact) => ({
      ...fact,
      line: fact.product && lineOf(db, fact.product, isNetwork),
    }));
    return view(facts, parameters, db);
  },
});

export default {
  /** Those that were there at the start. */
  "told-sales": { internal: true, rows: ({ db }) => historyOf(db).sales.map(({ id }) => ({ id })) },
  "re-sales-days/filter": dataSet((facts, { group_by = "DISABLED", custom_group = [], only_validated }) => {
    const period = periods[group_by] ?? fail(400, `Agrupamento "${group_by}" desconhecido.`);
    // custom_group may be one name or a list. The set below drops a name that the period already
    // brought in, such as shop_group.
    const fields = [...period, ...[custom_group].flat(), "status_name", "product_name", "color"];
    return group(String(only_validated) === "true" ? facts.filter(isApproved) : facts, [...new Set(fields)]);
  }),
  /** The participants by what became of their sales. */
  "re-sales-days/users": dataSet((facts, { company_id }, db) => {
    const sellers = groupBy(facts, ({ user }) => user.id);
    // Idle means without a sale among the filtered ones, so a narrower filter moves people into
    // this group.
    const idle = peopleOf(db, company_id).filter(({ user }) => !sellers.has(user.id));
    // One approved sale is enough for the first group. Sellers with sales but no approved one go
    // to the second, and sales_count here is a number of people.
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
    const invoices = [...groupBy(facts.filter(isInvoice), ({ user }) => user.id)];
    // With so few users nearly every count would be a column of its own.
    const step = Math.ceil(Math.max(0, ...invoices.map(([, own]) => own.length)) / 24);
    const users = invoices
      .map(([id, own]) => ({
        cadastro: ages.get(id) ?? "Antigo",
        sales_count: step * Math.ceil(own.length / step),
      }))
      .sort((a, b) => a.sales_count - b.sales_count);
    // The users are already sorted by count, and the grouping keeps that order for the rows.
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

  "re-sales-months/filter": {
    parameters: [...yearly, "groupName"],
    // totals drops a movement whose name is null, so a transfer without a region travels as
    // "Outras" and becomes null again in the row.
    view: ({ db, parameters }) =>
      totals(db, parameters, parameters.groupName === "created_month", (line) =>
        isTransfer(line) ? (line.person.place?.regional ?? "Outras") : null,
      ).map(({ name, value, ...row }) => ({
        ...row,
        // Not every store lies in one.
        regional_name: name === "Outras" ? null : name,
        points_sum: value,
      })),
  },
  "re-trades-months/filter": redemptions(true),
  "re-trades-years/filter": redemptions(false),
} satisfies Tables;

/** The movements of a vendor's year, added up by a name; those without one are left out. */
function totals(
  db: Database,
  { created_year, companyId }: Row,
  byMonth: boolean,
  nameOf: (line: VendorMovement) => string | null,
) {
  // Without a usable companyId this falls back to vendor 1, and without a year each date matches.
  // The year and the month are both read through wallClock, so they agree at the turn of a year.
  const lines = movementsOf(db, Number(companyId) || 1).filter(
    (line) => wallClock(line.date).startsWith(String(created_year ?? "")) && nameOf(line),
  );
  const monthOf = ({ date }: VendorMovement) => Number(wallClock(date).slice(5, 7));
  // Without months the key starts with the constant "false", which leaves the name to decide.
  // Groups whose total is zero are dropped at the end.
  return [...groupBy(lines, (line) => `${byMonth && monthOf(line)} ${nameOf(line)}`).values()]
    .map((same) => ({
      name: nameOf(same[0]!),
      ...(byMonth && { created_month: monthOf(same[0]!) }),
      value: totalOf(same),
    }))
    .filter(({ value }) => value);
}

/** Points that were exchanged and not given back. */
function redemptions(byMonth: boolean): Table {
  return {
    parameters: yearly,
    // Transfers get no name and so fall out. The sign is turned, so a total of -500 is shown as
    // 500 points.
    view: ({ db, parameters }) =>
      totals(db, parameters, byMonth, (line) => (isTransfer(line) ? null : line.detail)).map(
        ({ name, value, ...row }) => ({ ...row, award_name: name, trade_points: -value }),
      ),
  };
}
