/*
 * Answers requests for made-to-order reports, as named views with their own columns and as
 * numbered reports. The views object holds title, columns and row builder together; from it come
 * the list for managers, the rows that say who may open what, and one table per view. The numbered
 * reports compute their rows directly from people, sales and transactions, and some share
 * personRow for the columns that describe a participant. Rows are worked out when a view is
 * called, so they follow the current state of the database.
 */
import type { Database } from "../core/database.ts";
import type { Row } from "../core/filter.ts";
import { belongsTo, type Table, type Tables } from "../core/tables.ts";
import { daysAgo, peopleOf, placesOf, type SaleFact, salesOf } from "../story/facts.ts";
import { date, exchangesOf, groupBy, month, sum, turned, yesNo } from "../story/reports.ts";

/** Reports that were made for somebody, each with the table that it shows. */
const views: Record<
  string,
  { name: string; description: string; columns: string[]; rows: (db: Database, period: Row) => Row[] }
> = {
  vendas_por_loja: {
    name: "Vendas por loja",
    description: "Vendas aprovadas e pontos de cada loja no mês",
    columns: ["Mês", "Rede", "Loja", "UF", "Vendas", "Pontos"],
    // turned brings the month into the form that month expects, while the row repeats it as it was
    // sent. Stores without sales in the month do not appear, and since no group is empty, facts[0]
    // can be read. Vendas counts status 2 alone; Pontos adds up the points of the whole group.
    rows: (db, { companyId, Mês }) =>
      [...groupBy(salesOf(db, { ...month(turned(Mês)), companyId }), ({ place }) => place.store.id)].map(
        ([, facts]) => ({
          Mês,
          Rede: facts[0]!.place.merchant?.alternativeName ?? null,
          Loja: facts[0]!.place.store.stateDocument,
          UF: facts[0]!.place.uf,
          Vendas: facts.filter(({ sale }) => sale.statusId === 2).length,
          Pontos: sum(facts, ({ points }) => points),
        }),
      ),
  },
  produtos_do_mes: {
    name: "Produtos do mês",
    description: "Quanto se vendeu de cada produto e por quanto",
    columns: ["Mês", "Produto", "Quantidade", "Preço médio"],
    // Sales without a product share the key undefined, which the default turns into "Outros". The
    // average is taken per sale, not per piece: prices of 100 and 200 give 150 whatever the
    // quantities.
    rows: (db, { companyId, Mês }) =>
      [...groupBy(salesOf(db, { ...month(turned(Mês)), companyId }), ({ product }) => product?.name)].map(
        ([Produto = "Outros", facts]) => ({
          Mês,
          Produto,
          Quantidade: sum(facts, ({ sale }) => sale.quantity),
          "Preço médio": Math.round(sum(facts, ({ sale }) => sale.price ?? 0) / facts.length),
        }),
      ),
  },
  lojas_participantes: {
    name: "Lojas participantes",
    description: "Todas as lojas e quantos vendedores elas têm",
    columns: ["Rede", "Loja", "CNPJ", "UF", "Vendedores"],
    // Starts from the places and not from sales, so a store without sellers is listed with 0. The
    // period has no influence here.
    rows: (db) =>
      [...placesOf(db).values()].map(({ store, merchant, uf }) => ({
        Rede: merchant?.alternativeName ?? null,
        Loja: store.stateDocument,
        CNPJ: store.cnpj,
        UF: uf,
        Vendedores: db.by("sellers", "storeId", store.id).length,
      })),
  },
};

/**
 * A view gets the month filter when "Mês" is its first column, so that column has to stay in
 * front.
 */
const described = Object.entries(views).map(([viewName, { name, description, columns }]) => ({
  viewName,
  name,
  description,
  options: { filter: columns[0] === "Mês", columns },
}));

/**
 * Values of roleDetail that count as management in the first numbered report.
 */
const managers = ["GERENTE", "SUPERVISOR"];

/**
 * Beside the fixed entries, one table is generated per view, under a path such as
 * reports/view/vendas_por_loja. A view added to the list above is reachable without further
 * changes here.
 */
export default {
  "reports-controller/manager-report": {
    // Leaves out the options and numbers the views from 1 in the order of their definition.
    view: () => described.map(({ options: _, ...view }, i) => ({ id: i + 1, ...view })),
  },
  /** Who may open which view. */
  reports: {
    // User 3 may open the first three views and user 4 only the first, so the order of the views
    // also decides access.
    rows: () =>
      [3, 4].flatMap((userId) =>
        described.slice(0, userId === 3 ? 3 : 1).map((view) => ({ ...view, userId })),
      ),
    relations: { user: belongsTo("users") },
  },
  ...Object.fromEntries(
    Object.entries(views).map(([viewName, { rows }]): [string, Table] => [
      `reports/view/${viewName}`,
      { parameters: ["companyId", "Mês"], view: ({ db, parameters }) => rows(db, parameters) },
    ]),
  ),

  "custom-reports/1": {
    parameters: ["companyId"],
    // People without a seller record have no role and are left out by the same test.
    view: ({ db, parameters: { companyId } }) =>
      peopleOf(db, companyId)
        .filter(({ seller }) => managers.includes(seller?.roleDetail))
        .map(personRow),
  },
  "custom-reports/2": {
    parameters: ["companyId", "merchantId", "startDate"],
    view: ({ db, parameters: { companyId } }) =>
      [...groupBy(salesOf(db, { companyId }), ({ user }) => user.id)].map(([, facts]) => {
        // The earliest sale by creation date describes the person's start. Comparing as text works
        // as long as the dates share one format with the year first; toSorted leaves the grouped
        // list as it was.
        const first = facts.toSorted((a, b) => a.sale.created.localeCompare(b.sale.created))[0]!;
        return {
          ...personRow(first),
          isFirstSaleValid: yesNo(first.sale.statusId === 2),
          productName: first.product?.name ?? null,
          producReward: first.points,
        };
      }),
  },
  "custom-reports/3": {
    // The usage figures are computed from the user's id so that they stay the same between calls:
    // id 3 gives a total of 40 + 111 = 151 and a month of 3 + 33 % 28 = 8. The month reaches 30 at
    // most and the total starts at 40, so the month cannot exceed it.
    view: ({ db }) =>
      db.list("users", { where: { isOfficeUser: true }, include: ["vendors", "merchants"] }).map((user) => ({
        id: user.id,
        userCpf: user.cpf,
        userName: user.name,
        userRealm: user.realm,
        vendors: user.vendorIds
          .map((id) => db.find("companies", db.find("vendors", id)?.companyId)?.name)
          .join(", "),
        merchants: user.merchantIds.map((id) => db.find("merchants", id)?.alternativeName).join(", "),
        total: 40 + ((user.id * 37) % 300),
        totalMonth: 3 + ((user.id * 11) % 28),
        lastAccess: daysAgo(user.id % 6),
      })),
  },
  "custom-reports/4": {
    view: ({ db }) =>
      peopleOf(db).map(({ user, place, lastAccess }) => {
        const exchanges = exchangesOf(db, user.id);
        // Keeps the last 30 days of the person's account. These are still movements in both
        // directions; balanceMonth below counts only types with a positive operation and adds 0
        // for the rest.
        const credits = db
          .by("transactions", "accountId", user.accountId)
          .filter(({ transactionDate }) => transactionDate > daysAgo(30));
        return {
          id: user.id,
          userId: user.id,
          userCpf: user.cpf,
          userName: user.name,
          userRealm: user.realm,
          currentBalance: db.find("accounts", user.accountId)?.currentBalance ?? 0,
          balanceMonth: sum(credits, ({ amount, transactionTypeId }) =>
            db.find("transaction-types", transactionTypeId).operation > 0 ? amount : 0,
          ),
          haveExchange: yesNo(exchanges.length > 0),
          lastAccess,
          merchantName: place?.merchant?.alternativeName ?? null,
        };
      }),
  },
  "custom-reports/5": {
    // Limited to the last 60 days, to stores in MS and to sales with a known product, which is why
    // product! holds. A sale without a price keeps null as its unit value but has a total of 0.
    view: ({ db }) =>
      salesOf(db, { start: daysAgo(60) })
        .filter(({ product, place }) => product && place.uf === "MS")
        .map(({ sale, user, product, points, status }) => ({
          id: sale.id,
          ID: sale.id,
          NOME: user.name,
          DATA_EMISSAO: date(sale.saleDate),
          PRODUTO: product!.name,
          DETALHE_PRODUCTO: null,
          QUANTIDADE: sale.quantity,
          VALOR_UNIDADE: sale.price,
          VALOR_TOTAL: (sale.price ?? 0) * sale.quantity,
          PREMIACAO: points,
          STATUS: status,
          NOTA: sale.input,
        })),
  },
} satisfies Tables;

/**
 * Shared by the first two numbered reports. It accepts both a person and a sale fact, since both
 * carry user and place; without a place the store columns are null. As a const below the tables it
 * exists only once the module has loaded, so it may be used inside a view but not while the tables
 * are being built.
 */
const personRow = ({ user, place }: { user: any; place?: SaleFact["place"] }) => ({
  id: user.id,
  customStoreKey: place?.code ?? null,
  userCpf: user.cpf,
  userName: user.name,
  storeCategoryName: place?.region ?? null,
  merchantName: place?.merchant?.alternativeName ?? null,
  userCreated: user.created,
});
