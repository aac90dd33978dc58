/*
 * Builds the report rows that clients receive: sales force productivity by area code, contracts,
 * yearly point balances and commissions. The views at the end take the request's parameters and
 * hand them to the builders, which draw on the facts of the story modules and store nothing
 * themselves. The sales force and sellersBelow belong together: both rely on leadersOf and planOf,
 * so the manager id and the sales by plan in one agree with the other. Balances are derived from
 * the account movements, month by month.
 */
import type { Database } from "../core/database.ts";
import type { Row } from "../core/filter.ts";
import { cents } from "../core/ledger.ts";
import { createMaker, wallClock } from "../core/seed.ts";
import type { Tables } from "../core/tables.ts";
import { type Person, type Place, peopleOf, type SaleFact, salesOf } from "../story/facts.ts";
import { isTransfer, movementsOf, totalOf } from "../story/finance.ts";
import { date, days, groupBy, month, sum } from "../story/reports.ts";

/* The sales force: its managers answer for the stores of an area code. */

const plans = ["d3", "cartao", "boleto"] as const;
/**
 * The plan follows from the sale's id alone, so a sale has the same plan in the area figures and
 * in the seller list. Id 7 leaves 1 and is "cartao".
 */
const planOf = ({ sale }: SaleFact) => plans[sale.id % plans.length]!;

/**
 * Makes one row per area code that has people in it. The month asked for fills the plain columns;
 * with history, the three months before it add the same columns with a suffix.
 */
function salesForce(db: Database, { companyId, ano, mes, loadHistory }: Row): Row[] {
  // People without a store are dropped here, which is what allows place! in the rest of the
  // function and in productivity.
  const team = peopleOf(db, companyId).filter(({ place }) => place);
  const areas = groupBy(team, ({ place }): string => place!.store.ddd);
  // The flag may arrive as a boolean or as text, hence the comparison through String.
  const months = [0, 1, 2, 3].slice(0, String(loadHistory) === "true" ? 4 : 1).map((back) => {
    // Date.UTC carries a month below zero into the year before: ano 2024, mes 1 and back 2 give
    // "2023-11". Building the date in UTC keeps toISOString from sliding into a neighbouring
    // month.
    const label = new Date(Date.UTC(Number(ano), Number(mes) - 1 - back, 1)).toISOString().slice(0, 7);
    return { label, facts: salesOf(db, { ...month(label), companyId }), suffix: back ? `_m${back}` : "" };
  });
  return [...areas].map(([ddd, team]) => {
    const { uf, region } = team[0]!.place!;
    const stores = db.by("stores", "ddd", ddd);
    const leaders = leadersOf(db, ddd);
    // usfo_n1 is the id that sellersBelow expects back as usfo_id.
    const row: Row = { fornecedor_id: 2, uf, ddd, regional: region, usfo_n1: leaders[0]!.id };
    for (const [i, { name, cpf }] of leaders.entries()) {
      Object.assign(row, { [`n${i + 1}_nome`]: name, [`n${i + 1}_cpf`]: cpf });
    }
    for (const { label, facts, suffix } of months) {
      const own = facts.filter(({ place }) => place.store.ddd === ddd);
      const figures = { ano_mes: label.replace("-", ""), ...productivity(stores.length, team, own) };
      // The suffix is empty for the month asked for, so two months back yields names such as
      // qtd_store_m2 and ano_mes_m2 beside the plain ones.
      for (const [name, value] of Object.entries(figures)) row[name + suffix] = value;
    }
    return row;
  });
}

/** The platform's own company has a sales force of the size that large vendors have. */
function nationwide(areas: Row[]): Row[] {
  // The areas are repeated in turn until there are 2000 rows; only the second-level name and CPF
  // are replaced, so the figures of an area recur unchanged.
  const make = createMaker("sales force");
  return Array.from({ length: 2000 }, (_, i) => ({
    ...areas[i % areas.length],
    n2_nome: make.person().name,
    n2_cpf: make.cpf(),
  }));
}

function productivity(qtd_store: number, team: Person[], facts: SaleFact[]) {
  // Status 2 counts as valid and 1 as waiting; a sale in another status enters neither list and
  // none of the figures.
  const [valid, waiting] = [2, 1].map((status) => facts.filter(({ sale }) => sale.statusId === status));
  const different = <T>(items: T[]) => new Set(items).size;
  const sellersOf = (some: SaleFact[]) => different(some.map(({ user }) => user.id));
  // Rounds to three decimals, so 5 of 12 is 0.417, and gives 0 instead of dividing by zero when
  // there is nothing to compare with.
  const rate = (part: number, whole: number) => (whole ? Math.round((1000 * part) / whole) / 1000 : 0);
  const withSeller = different(team.map(({ place }) => place!.store.id));
  const withSale = different(valid!.map(({ place }) => place.store.id));
  const selling = sellersOf(valid!);
  // Needed to tell who has waiting sales only: a seller with one valid and three waiting sales is
  // left out of that count.
  const sellers = new Set(valid!.map(({ user }) => user.id));
  const byPlan = plans.map((plan) => [plan, valid!.filter((fact) => planOf(fact) === plan)] as const);
  return {
    qtd_store,
    qtd_store_with_seller: withSeller,
    qtd_store_without_seller: qtd_store - withSeller,
    qtd_store_with_sale: withSale,
    qtd_store_without_sale: qtd_store - withSale,
    produtivity: rate(withSale, qtd_store),
    qtd_sellers: team.length,
    qtd_seller_with_sale: selling,
    qtd_seller_without_sale: team.length - selling,
    qtd_sellers_with_only_processing_sale: sellersOf(waiting!.filter(({ user }) => !sellers.has(user.id))),
    produtivity_seller: rate(selling, team.length),
    qtd_valid_sale: valid!.length,
    qtd_processing_sale: waiting!.length,
    ...Object.fromEntries(
      byPlan.flatMap(([plan, sales]) => [
        [`qtd_seller_with_sale_${plan}`, sellersOf(sales)],
        [`valid_sale_${plan}`, sales.length],
        [`produtivity_sale_${plan}`, rate(sales.length, valid!.length)],
      ]),
    ),
  };
}

/** Seven levels above the sellers of an area. */
function leadersOf(db: Database, ddd: string) {
  const managers = db.rows("users").filter(({ isManager }) => isManager);
  // The first two levels shift with the area code, while the higher ones are the same people for
  // the whole country. With 8 managers, area 11 gets positions 11 % 8 = 3 and 16 % 8 = 0, then 2,
  // 7, 4, 1 and 6. There must be at least one manager, or the positions are not numbers.
  return Array.from(
    { length: 7 },
    (_, i) => managers[(i * 5 + (i < 2 ? Number(ddd) : 0)) % managers.length]!,
  );
}

/** The sellers below the manager of an area, with their sales by plan. */
export function sellersBelow(db: Database, { usfo_id, ano, mes, companyId }: Row): Row[] {
  const facts = salesOf(db, { ...month(`${ano}-${mes}`), companyId }).filter(
    ({ sale }) => sale.statusId === 2,
  );
  // Recomputes the first-level leader of the store's area instead of looking up a stored link.
  // Area codes that leave the same remainder share a leader, so the answer can span several areas.
  const isBelow = (place?: Place) => place && leadersOf(db, place.store.ddd)[0]!.id === Number(usfo_id);
  return peopleOf(db, companyId)
    .filter(({ place }) => isBelow(place))
    .map(({ user, place }) => {
      // Counting per person keeps sellers without approved sales in the list, with zeros.
      const count = (plan: string) =>
        facts.filter((fact) => fact.user.id === user.id && planOf(fact) === plan).length;
      return {
        loja: place!.store.stateDocument,
        id_especial_rede: place!.code,
        vendedor: user.name,
        cpf_vendedor: user.cpf,
        phone: user.mobile,
        email: user.email,
        uf: place!.uf,
        ddd: place!.store.ddd,
        regional: place!.region,
        ...Object.fromEntries(plans.map((plan) => [`valid_sale_${plan}`, count(plan)])),
      };
    });
}

/* Contracts. */

const contract = ({ sale, campaign, user, place, status, points }: SaleFact) => ({
  Contrato: sale.input,
  Parceiro: place.merchant?.alternativeName ?? null,
  Vendedor: user.name,
  CPF: user.cpf,
  Campanha: campaign.name,
  "Data da venda": date(sale.saleDate),
  Situação: status,
  Pontos: points,
});

/**
 * Keyed by the reportKey of the request. People come as a function so that they are gathered only
 * for the report that lists them.
 */
const contracts: Record<string, (facts: SaleFact[], people: () => Person[]) => Row[]> = {
  CONTRATOS_NAO_PONTUADOS: (facts) => facts.filter(({ sale }) => sale.statusId !== 2).map(contract),
  CONTRATOS_PONTUADOS: (facts) => facts.filter(({ sale }) => sale.statusId === 2).map(contract),
  CONTRATOS_RECEBIDOS: (facts) => facts.map(contract),
  CONTRATOS_POR_CAMPANHA: (facts) =>
    [...new Set(facts.map(({ campaign }) => campaign))].map((campaign) => {
      // Campaigns are compared as objects, as in the Set above, so facts of one campaign must
      // share the same campaign object.
      const own = facts.filter((fact) => fact.campaign === campaign);
      return { Campanha: campaign.name, Contratos: own.length, Pontos: sum(own, ({ points }) => points) };
    }),
  RELATORIO_PARTICIPANTES: (_, people) =>
    people().map(({ user, place, lastAccess }) => ({
      Nome: user.name,
      CPF: user.cpf,
      Email: user.email,
      Loja: place?.store.stateDocument ?? null,
      "Último acesso": date(lastAccess),
    })),
};

/* Balances. */

const twoDigits = (number: number) => String(number).padStart(2, "0");

/** Points earned ("p"), exchanged ("t") and left ("s") in each month of a year. */
function yearlyBalances(db: Database, { companyId, ano }: Row): Row[] {
  const year = Number(ano || wallClock().slice(0, 4));
  const accounts = groupBy(movementsOf(db, Number(companyId) || 1), ({ person }) => person.user.id);
  return [...accounts.values()].map((lines) => {
    // The last line stands for the present state, which requires the movements in order of time;
    // the findLast below depends on that too.
    const { person, balance } = lines.at(-1)!;
    const { user, seller, place } = person;
    const row: Row = {
      usuario_nome: user.name,
      cpf: user.cpf,
      regional: place?.uf ?? null,
      pdv: place?.store.stateDocument ?? null,
      cod_pdv: place?.code ?? null,
      rede: place?.merchant?.alternativeName ?? null,
      nivel: seller?.roleDetail === "VENDEDOR" ? "N0" : "N1",
      saldo_usuario: balance,
    };
    const totals = { p: 0, t: 0 };
    for (let number = 1; number <= 12; number++) {
      const start = `${year}-${twoDigits(number)}`;
      // Month and short year form the column names: March 2024 is "0324", giving p0324, t0324 and
      // s0324.
      const key = twoDigits(number) + String(year).slice(2);
      const own = lines.filter(({ date }) => wallClock(date).startsWith(start));
      const earned = totalOf(own.filter(isTransfer));
      // What was exchanged is the gap between earnings and the net total: with 100 earned and a
      // net of 70, traded is 30. It is thus positive although the movements themselves lower the
      // balance.
      const traded = cents(earned - totalOf(own));
      // Takes the balance after the last movement up to the end of that month, so a quiet month
      // repeats the earlier balance and months before the first movement show 0.
      const kept = lines.findLast(({ date }) => wallClock(date).slice(0, 7) <= start)?.balance ?? 0;
      totals.p = cents(totals.p + earned);
      totals.t = cents(totals.t + traded);
      Object.assign(row, { [`p${key}`]: earned, [`t${key}`]: traded, [`s${key}`]: kept });
    }
    // The totals are texts with two decimals, unlike the monthly numbers. s_total is the latest
    // balance of the account, even when an earlier year was asked for.
    return {
      ...row,
      p_total: totals.p.toFixed(2),
      t_total: totals.t.toFixed(2),
      s_total: balance.toFixed(2),
    };
  });
}

export default {
  "little-farms": {
    parameters: ["ano", "mes", "loadHistory", "companyId"],
    view: ({ db, parameters }) => {
      const now = wallClock();
      // The parameters are spread last, so a year and month in the request replace the current
      // ones.
      const areas = salesForce(db, { ano: now.slice(0, 4), mes: now.slice(5, 7), ...parameters });
      return parameters.companyId === 1 ? nationwide(areas) : areas;
    },
  },
  "reports-controller/custom-qz-report": {
    parameters: ["companyId", "start", "end", "reportKey"],
    // Without a start the period is left open, and an unknown reportKey gives an empty list.
    view: ({ db, parameters: { companyId, start, end, reportKey = "CONTRATOS_NAO_PONTUADOS" } }) =>
      contracts[reportKey]?.(salesOf(db, { ...(start && days(start, end)), companyId }), () =>
        peopleOf(db, companyId),
      ) ?? [],
  },
  "legacy-balanco-financeiros": {
    parameters: ["ano", "companyId", "userId"],
    view: ({ db, parameters }) => yearlyBalances(db, parameters),
  },
  "commission-tarvels/report": {
    parameters: ["year", "quarter"],
    view: ({ db, parameters: { year, quarter } }) =>
      peopleOf(db, 6).map(({ user, seller }) => {
        // The maker is named after user, year and quarter, which ties the figures to that
        // combination and not to the order of the rows.
        const make = createMaker(`commission ${user.id} ${year} ${quarter}`);
        // Both commissions derive from this one amount: 100 would give 6.25 for semdsr and 7.5 for
        // comdsr.
        const resultadoPessoal = make.money(55, 118);
        return {
          matricula: String(4000 + user.id),
          cargo: seller?.roleDetail ?? null,
          area: make.pick(["Varejo", "Projetos", "Sell out"]),
          empresa: "Tarvel Móveis",
          unidadeNegocio: make.pick(["Sala", "Quarto", "Escritório"]),
          resultadoPessoal,
          comdsr: cents(resultadoPessoal * 0.0625 * 1.2),
          semdsr: cents(resultadoPessoal * 0.0625),
        };
      }),
  },
} satisfies Tables;
