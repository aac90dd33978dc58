import {
  type Amount,
  Collection,
  type Filter,
  type Flag,
  Model,
  path,
  READS,
  type Where,
} from "@trevon/core";
import { observable } from "mobx";
import { recordOf } from "./records";
import type { UserRecord } from "./users";

/** A report has the columns that the backend gives it, named as in its files: "ano_mes", "PONTOS_VALIDADOS". */
export type ReportRow = Record<string, any>;

/** Reports differ by little more than their path, so that it comes with the instance. */
class ReportRecordsCollection<Row extends object = ReportRow> extends Collection<Model<Row>> {
  constructor(
    private readonly resource: string,
    defaults?: Filter,
  ) {
    super(defaults);
  }

  url = () => this.resource;
}

/** Rows that are only read: those of an office grid, or the data set of one chart. */
export class ReportRowsCollection<Row extends object = ReportRow> extends ReportRecordsCollection<Row> {
  withoutId = () => true;
}

interface PointsBand {
  label: string;
  /** Users in the band. */
  qtd: number;
}

/* Rows and answers that screens compute with. */

/** A report that is defined on the server. */
export interface ReportView {
  viewName: string;
  name: string;
  description: string | null;
  options?: {
    /** The rows are those of one company and month. */
    filter?: Flag;
    columns: string[];
  } | null;
}

/** One user's access to a view, which it repeats. */
export interface ReportLink extends ReportView {
  id: number;
  user?: UserRecord;
}

/** One seller below a manager of the sales force. */
interface ProductivitySeller {
  loja: string;
  id_especial_rede: string;
  vendedor: string;
  cpf_vendedor: string;
  phone: string | null;
  email: string | null;
  uf: string;
  ddd: string;
  regional: string;
  valid_sale_d3: number;
  valid_sale_cartao: number;
  valid_sale_boleto: number;
}

/** Number of participants by grade "A" to "D", by number of A grades, and by total score. */
export interface SellerScores {
  recency: Record<string, number>;
  frequency: Record<string, number>;
  value: Record<string, number>;
  recencyAverage: Amount;
  frequencyAverage: Amount;
  valueAverage: Amount;
  aCount: Record<string, number>;
  gradesCount: Record<string, number>;
  /** Null where nobody has been graded. */
  averageScore: Amount | null;
  qtdSellers: number;
}

/* Stores with operations or records of their own. */

class ReportCollection extends Collection<Model<ReportLink>> {
  url = () => "reports";

  @observable accessor listResult: ReportView[] | null = null;

  /** The views that the logged user may open. */
  list() {
    return this.keep("listResult", this.rpc("list", {}, READS));
  }
  /** A store for the rows of a view, which is the caller's own. */
  rowsOf({ viewName }: ReportView) {
    return new ReportRowsCollection(path`reports/view/${viewName}`);
  }
  linksOf({ viewName }: ReportView) {
    return this.scope().where({ viewName }).all();
  }
  grant({ viewName, name, description, options }: ReportView, userId: number) {
    return this.rpc("", { userId, viewName, name, description, options });
  }
}

class LittleFarmsReportCollection extends ReportRowsCollection {
  @observable accessor detailResult: ProductivitySeller[] = [];

  /** The sellers below one member of the hierarchy. */
  detail(filter: Where) {
    return this.keep("detailResult", this.rpcGet("detail", { filter }));
  }
}

class TaxReportModel extends recordOf<ReportRow>("reports-controller") {}

class TaxReportCollection extends ReportRowsCollection {
  model = () => TaxReportModel;

  @observable accessor taxReportResult: unknown = null;

  taxReport(data: Where) {
    return this.keep("taxReportResult", this.rpcGet("tax-report", { data }));
  }
}

class LegacyFinancialBalanceModel extends Model<ReportRow> {}

/** Transfers ("p"), exchanges ("t") and balance ("s") of each month: `p0617` are the transfers of June 2017. */
class LegacyFinancialBalanceReportCollection extends ReportRowsCollection {
  model = () => LegacyFinancialBalanceModel;
  numericFields = () => ["t_total", "p_total", "s_total"];
}

class DataAnalyticReportCollection extends ReportRowsCollection {
  scores(companyId: number, merchantId: number | null): Promise<SellerScores | null> {
    return this.rpcGet("users/processed", { filter: { where: { companyId, merchantId } } });
  }
}

/* Known to the backend, but shown by no screen so far. */

class ReportsControllerModel extends Model<ReportRow> {}

export class ReportsControllerCollection extends Collection<ReportsControllerModel> {
  url = () => "reports-controller";
  model = () => ReportsControllerModel;

  @observable accessor salesReportResult: unknown = null;
  @observable accessor usersSalesResult: unknown = null;
  @observable accessor campaignBudgetResult: unknown = null;

  salesReport(data: Where) {
    return this.keep("salesReportResult", this.rpcGet("sales-report", { data }));
  }
  usersSales(data: Where) {
    return this.keep("usersSalesResult", this.rpcGet("users-sales", { data }));
  }
  campaignBudget(data: Where) {
    return this.keep("campaignBudgetResult", this.rpcGet("campaign-budget", { data }));
  }
}

class ReSellersReportModel extends Model<ReportRow> {}

export class ReSellersReportCollection extends Collection<ReSellersReportModel> {
  url = () => "re-sellers";
  model = () => ReSellersReportModel;
}

export class ReManagersReportCollection extends Collection {
  url = () => "re-managers";
}

export class DataAnalyticUsersReportCollection extends Collection {
  url = () => "data-analytic-users";
}

/* Shared instances: reports. */

const report = (name: string) => new ReportRowsCollection(`reports-controller/${name}`);

export const accessLogReportStore = report("access-log");
export const accessLogDetailReportStore = report("access-log-detail");
export const campaignAcceptReportStore = report("campaign-accept-report");
export const campaignAudiencesReportStore = report("campaign-audiences");
/** Asked for the campaigns of a month with its end as `campaignStart` and its start as `campaignEnd`. */
export const campaignOverviewsReportStore = report("campaign-overviews");
export const campaignUsersReportStore = report("campaign-users");
export const customQzReportStore = report("custom-qz-report");
export const exchangesReportStore = report("exchanges");
export const invitedUserStoresReportStore = report("invited-user-stores");
export const invoicesReportStore = report("invoices");
export const managerReportStore = new ReportRecordsCollection<ReportView>(
  "reports-controller/manager-report",
);
export const paymentsReportStore = report("payments");
export const pointsReportStore = report("points");
export const rankingReportStore = report("ranking");
export const rankingUserReportStore = report("ranking-user");
export const rrpPosReportStore = report("rrp-pos");
export const rrpReportStore = report("rrp");
export const rrvReportStore = report("rrv");
export const salesReportStore = report("sales");
export const searchReportStore = report("search");
export const searchTicketsReportStore = report("search-tickets");
export const sellersReportStore = report("sellers");
export const usersReportStore = report("users");
export const userTransactionsLedgerReportStore = report("user-transactions");
export const vendorTransactionsReportStore = report("vendor-transactions");
export const taxReportStore = new TaxReportCollection("reports-controller/tax-report");
export const paymentsQuantityReportStore = new ReportRowsCollection<PointsBand>(
  "reports-controller/payments-quantity",
);

export const customReport1Store = new ReportRecordsCollection("custom-reports/1");
export const customReport2Store = new ReportRecordsCollection("custom-reports/2");
export const customReport3Store = new ReportRecordsCollection("custom-reports/3");
export const customReport4Store = new ReportRecordsCollection("custom-reports/4");
export const customReport5Store = new ReportRecordsCollection("custom-reports/5");
export const invitedUsersStore = new ReportRowsCollection("invited-users");
export const reportInvitesStore = new ReportRecordsCollection("report-invites");
export const tarvelCommissionReportStore = new ReportRowsCollection("commission-tarvels/report");
export const littleFarmsStore = new LittleFarmsReportCollection("little-farms", {
  where: { fornecedor_id: 2 },
});
export const legacyFinancialBalancesStore = new LegacyFinancialBalanceReportCollection(
  "legacy-balanco-financeiros",
);

/* Shared instances: services. */

export const reportsStore = new ReportCollection({ include: "user" });
export const dataAnalyticsStore = new DataAnalyticReportCollection("data-analytic");
