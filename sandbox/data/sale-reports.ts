/*
 * Answers the report requests about sales from one shared kind of row. The sales of a month arrive
 * as facts, a test may thin them out, and each remaining fact becomes a wide row with Portuguese
 * column names. On request that row is multiplied, once for each superior who earns from the sale.
 * The search report goes its own way: it picks its month and company itself and builds a smaller
 * row with other names. Nothing is stored here; rows are put together anew for each view.
 */
import type { Database } from "../core/database.ts";
import type { Row } from "../core/filter.ts";
import type { Table, Tables } from "../core/tables.ts";
import { daysSince, type SaleFact, salesOf } from "../story/facts.ts";
import { date, fileAddress, month, monthly, salesOfMonth, time, turned, yesNo } from "../story/reports.ts";
import type { User } from "./users.ts";

/** The columns of every report that lists sales. Put together from parts, so many would take ten times as long. */
function saleRow(fact: SaleFact, db: Database, request: Request): Row {
  // The sale, campaign and user are used directly, while product and validation may be missing and
  // are read with a fallback.
  const { sale, registered, campaign, product, user, roleDetail, place, points, status, validation } = fact;
  const { store, merchant, manager, supervisor } = place;
  // Stands in two columns: always as the detail, and as the reason of rejection only when the
  // status of the sale is 3.
  const detail = db.find("status-details", validation?.statusDetailId)?.description ?? null;
  // A share exists only if there is a supervisor to receive it. Rounding makes it 0 for a sale of
  // fewer than 5 points, and rowsByLevel then leaves the supervisor out.
  const pts_n1 = supervisor ? Math.round(points / 10) : 0;
  // A twentieth for the manager's side, counted in the total. With both superiors, 40 points give
  // 40 + 4 + 2 = 46.
  const pts_varejo = manager ? Math.round(points / 20) : 0;
  // Every row has the same keys, with null or 0 where there is nothing to tell, so the columns do
  // not depend on the sale. The days in validation run from the date of the sale, not from its
  // registration: sold 10 days ago and validated 4 days ago makes 6. The two columns for company 3
  // stay null for the others.
  return {
    id_venda: sale.id,
    registro_de_venda: sale.input,
    status,
    detalhe: detail,
    rejeicao: sale.statusId === 3 ? detail : null,
    produto: product?.name ?? null,
    campanha: campaign.name,
    regional: place.region,
    id_pdv: place.code,
    nome_pdv: store.stateDocument,
    uf: place.uf,
    rede: merchant?.alternativeName ?? null,
    ano_mes: registered.slice(0, 7).replace("-", ""),
    data_registro: date(sale.created),
    hora_registro: time(sale.created),
    data_validacao: date(sale.validationDate),
    hora_validacao: time(sale.validationDate),
    dias_em_validacao: sale.validationDate ? daysSince(sale.saleDate) - daysSince(sale.validationDate) : null,
    supervisor_atual: supervisor?.name ?? null,
    superior_atual: supervisor?.name ?? null,
    gerente_de_vendas_atual: manager?.name ?? null,
    supervisor_campanha: supervisor?.name ?? null,
    ddd_loja: store.ddd,
    migracao: yesNo(campaign.migrationConsumer),
    cadastro_usuario: date(user.created),
    valor_plano_recarga: campaign.companyId === 3 ? sale.price : null,
    flag_d3_pre: campaign.companyId === 3 ? "Não" : null,
    pontos: points,
    pontos_gerente: manager ? Math.round(points / 10) : 0,
    quantidade: sale.quantity,
    id_usuario: user.id,
    usuario: user.name,
    hierarquia: roleDetail === "VENDEDOR" ? "N0" : "N1",
    cpf: user.cpf,
    status_usuario: user.enabled ? "Ativo" : "Bloqueado",
    realm: user.realm,
    email: user.email,
    telefone: user.mobile,
    nivel: roleDetail,
    sale_date: date(sale.saleDate),
    id_registro: sale.id,
    evidence: db.find("evidence-types", validation?.evidenceTypeId)?.name ?? null,
    etapa: validation?.step ?? null,
    lowerCredit: yesNo(validation?.lowerCredit),
    diff: validation?.lowerCreditDetail?.diff ?? 0,
    diff_manager: 0,
    elegibilidade: yesNo(campaign.hasEligibility),
    isEligible: yesNo(db.find("campaign-users", sale.campaignUserId)?.eligible),
    price: sale.price,
    notaProductDescription: validation?.evidenceDetails?.produtos?.[0]?.descricao ?? product?.name ?? null,
    notaProductValue: sale.price,
    cpf_gerente: manager?.cpf ?? null,
    nome_gerente: manager?.name ?? null,
    gerente_de_rede_atual: manager?.name ?? null,
    cpf_gerente_de_rede_atual: manager?.cpf ?? null,
    cadastro_gerente_de_rede_atual: date(manager?.created),
    invoicePicture: fileAddress(sale.inputDetail.invoicePicture, request),
    customField: JSON.stringify({ inputDetail: sale.inputDetail }),
    pts_n0: points,
    pts_n1,
    pts_varejo,
    total: points + pts_n1 + pts_varejo,
  };
}

/**
 * Names the person columns exactly as saleRow does, because they are spread over a finished row to
 * replace the seller's.
 */
const earner = ({ id, name, cpf, email, mobile }: User, nivel: string) => ({
  id_usuario: id,
  usuario: name,
  cpf,
  email,
  telefone: mobile,
  nivel,
});

/** The seller's row, and one for each superior who earns from the sale. */
function rowsByLevel(row: Row, { place }: SaleFact, db: Database): Row[] {
  // The field pontos is named like the column it will replace. The manager's comes from
  // pontos_gerente and the supervisor's from pts_n1, both already rounded in the row.
  const superiors = [
    { hierarquia: "N1", user: place.manager, pontos: row.pontos_gerente },
    { hierarquia: "N2", user: place.supervisor, pontos: row.pts_n1 },
  ];
  // The seller's row stays unchanged and first. A superior who is missing or earns 0 adds nothing,
  // as flatMap drops the empty array. Later spreads win, so level, points and person change while
  // the other columns, such as total and realm, remain those of the sale. Each superior needs a
  // record in sellers, or reading the role detail throws.
  return [
    row,
    ...superiors.flatMap(({ user, ...level }) =>
      user && level.pontos > 0
        ? { ...row, ...level, ...earner(user, db.by("sellers", "userId", user.id)[0].roleDetail) }
        : [],
    ),
  ];
}

/**
 * Makes a table that has a view and no rows of its own; without a test it keeps every sale of the
 * month. It has to stand above the export, which calls it while the module loads.
 */
const ofSales = (test: (fact: SaleFact) => boolean = () => true): Table => ({
  parameters: [...monthly, "date", "groupByPoint"],
  // The test runs on the facts, before the costly wide row is built for them.
  view: ({ db, parameters, request }) =>
    salesOfMonth(db, parameters)
      .filter(test)
      .flatMap((fact) => {
        const row = saleRow(fact, db, request);
        // With groupByPoint one sale can give up to three rows, so quantities and prices must not
        // be summed across them. flatMap accepts the single row as well as the array.
        return parameters.groupByPoint ? rowsByLevel(row, fact, db) : row;
      }),
});

/**
 * Several names lead to the same unfiltered rows; only payments narrows them, to sales with status
 * 2.
 */
export default {
  "reports-controller/points": ofSales(),
  "reports-controller/payments": ofSales(({ sale }) => sale.statusId === 2),
  "reports-controller/rrp": ofSales(),
  "reports-controller/rrp-pos": ofSales(),
  "reports-controller/sales": ofSales(),
  "reports-controller/rrv": ofSales(),
  "reports-controller/search": {
    parameters: ["companyId", "currentDate"],
    // The company is set after the month is spread, so it cannot be overwritten by it. An amount
    // of 0 or one that is no number turns into null. The price stands in only when cashValue is
    // null or undefined; an empty text counts as 0 and so gives null. An unanswered hasProduct
    // stays null instead of reading as a no.
    view: ({ db, request, parameters: { companyId, currentDate } }) =>
      salesOf(db, { ...month(turned(currentDate)), companyId }).map(
        ({ sale, campaign, product, user, place, points }) => ({
          id: sale.id,
          reward: points,
          userName: user.name,
          cpf: user.cpf,
          email: user.email,
          regional: place.region,
          merchantName: place.merchant?.alternativeName ?? null,
          storeName: place.store.stateDocument,
          cnpj: place.store.cnpj,
          initials: place.uf,
          createdDate: date(sale.created),
          validationDate: date(sale.validationDate),
          input: sale.input,
          campaignName: campaign.name,
          productName: product?.name ?? null,
          hasProduct: sale.inputDetail.hasProduct === undefined ? null : yesNo(sale.inputDetail.hasProduct),
          cashValue: Number(sale.inputDetail.cashValue ?? sale.price) || null,
          countInvoices: sale.inputDetail.countInvoices ?? null,
          invoicesValue: Number(sale.inputDetail.invoicesValue) || null,
          childrenCode: null,
          dadCode: null,
          picture: fileAddress(sale.inputDetail.picture ?? sale.inputDetail.invoicePicture, request),
        }),
      ),
  },
} satisfies Tables;
