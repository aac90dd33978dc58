/*
 * Defines the grids of the older reports, each a monthly report that joins a store, a period and
 * its columns. The month goes into the filter of the requests even where no navigator is drawn.
 * Most columns come from the shared runs, and the merchant flag passes through them to hide some.
 */
import { DataGridColumn } from "@trevon/core";
import { lastingPeriod } from "shared/period/Period";
import {
  exchangesReportStore,
  rankingReportStore,
  rrpPosReportStore,
  rrpReportStore,
  rrvReportStore,
  usersReportStore,
} from "stores";
import { NamedColumns } from "../frame/columns";
import { legacyMonth } from "../frame/periods";
import { MonthlyReport, type ReportProps } from "../frame/Report";
import {
  ParticipantColumns,
  ProductColumns,
  SaleColumns,
  SellerColumns,
  StoreColumns,
  SupervisorColumns,
  TimeColumns,
  type Viewer,
} from "../frame/sharedColumns";

/**
 * One period for each grid, so moving the month of the RRP leaves the RRV where it was. They are
 * made once with the module; made inside a component, they would start over at each mount. The
 * three from `legacyMonth` end at December 2018.
 */
const months = {
  rrp: legacyMonth(),
  rrv: legacyMonth(),
  ranking: legacyMonth(),
  rrpPos: lastingPeriod(),
  users: lastingPeriod(),
  exchanges: lastingPeriod(),
};

/**
 * Comes to 29 columns: 1 for points, 6 for the seller, 5 for the store, 6 for time, 4 for the
 * registration, 2 for the product, 4 for supervisors and 1 for migration. A merchant sees 25,
 * without the region and three supervisor columns.
 */
const RrpColumns = ({ isMerchant, codeAsText }: Viewer & { codeAsText?: boolean }) => (
  <>
    <DataGridColumn title="Pontos" field="pontos" numeric />
    <SellerColumns />
    <StoreColumns isMerchant={isMerchant} />
    <TimeColumns />
    <DataGridColumn title="ID Registro" field="id_registro" />
    <DataGridColumn title="Registro de venda" field="registro_de_venda" string={codeAsText} />
    <DataGridColumn title="Status" field="status" />
    <DataGridColumn title="Rejeição" field="rejeicao" />
    <ProductColumns />
    <SupervisorColumns isMerchant={isMerchant} />
    <DataGridColumn title="Migração" field="migracao" />
  </>
);

export const RrpReport = ({ isMerchant }: Viewer) => (
  <MonthlyReport store={rrpReportStore} period={months.rrp}>
    <RrpColumns isMerchant={isMerchant} codeAsText />
  </MonthlyReport>
);

/**
 * Passes neither flag, so nothing is hidden and the sale's code is not marked as text.
 */
export const RrpPosReport = () => (
  <MonthlyReport store={rrpPosReportStore} period={months.rrpPos}>
    <RrpColumns />
  </MonthlyReport>
);

/**
 * "Rejeição" reads `detalhe` here but `rejeicao` in the RRP grid: the two stores' rows name it
 * differently.
 */
export const RrvReport = ({ isMerchant }: Viewer) => (
  <MonthlyReport store={rrvReportStore} period={months.rrv}>
    <DataGridColumn title="ID Venda" field="id_venda" />
    <DataGridColumn title="Registro de Venda" field="registro_de_venda" />
    <DataGridColumn title="Status" field="status" />
    <DataGridColumn title="Rejeição" field="detalhe" />
    <SaleColumns isMerchant={isMerchant} />
    <DataGridColumn title="Migração" field="migracao" />
  </MonthlyReport>
);

/**
 * Leaves `acceptance` out, so the date on which the campaign was accepted stays hidden.
 */
export const RankingReport = ({ controlBar }: Pick<ReportProps, "controlBar">) => (
  <MonthlyReport store={rankingReportStore} period={months.ranking} controlBar={controlBar}>
    <DataGridColumn title="Pontos" field="pontos" numeric />
    <ParticipantColumns />
    <DataGridColumn title="Supervisor no mês" field="reca_supervisor" />
  </MonthlyReport>
);

/**
 * Each name is both heading and field. The names are split into groups because an option applies
 * to a whole group: CPF alone is formatted, and only the two point columns are numeric.
 */
export const UsersReport = () => (
  <MonthlyReport store={usersReportStore} period={months.users} navigator="none">
    <NamedColumns names={["NOME"]} />
    <NamedColumns names={["CPF"]} formatter="cpf" />
    <NamedColumns names={["EMAIL", "TELEFONE", "CARTAO_QUORVANE", "DATA_NASCIMENTO", "ID_VALE_PRESENTE"]} />
    <NamedColumns names={["DT_CRIACAO", "PERFIL_USO", "PDV", "LOJA", "CNPJ", "REDE", "CIDADE", "UF"]} />
    <NamedColumns names={["DATA_CADASTRO", "N1", "NIVEL", "REGIONAL"]} />
    <NamedColumns names={["PONTOS_VALIDADOS", "PONTOS_TROCADOS"]} numeric />
  </MonthlyReport>
);

/**
 * The groups also keep the order of the columns. Joining the lists around `VALOR` and `PONTOS`
 * would either move those two or spread `numeric` to their neighbours. Names serve as React keys,
 * so none may repeat within one list.
 */
export const ExchangesReport = () => (
  <MonthlyReport store={exchangesReportStore} period={months.exchanges} navigator="none">
    <NamedColumns names={["NOME", "EMAIL", "NIVEL", "ID_VALE_PRESENTE", "TIPO_PDV", "UF", "REGIONAL"]} />
    <NamedColumns names={["PREMIO", "RV"]} />
    <NamedColumns names={["VALOR", "PONTOS"]} numeric />
    <NamedColumns names={["ID_USUARIO", "USUARIO", "EMAIL_USUARIO"]} />
    <NamedColumns names={["CPF"]} formatter="cpf" />
    <NamedColumns names={["CARTAO", "DDD", "TELEFONE", "EMAIL_TROCA", "DATA_SOLICITACAO"]} />
    <NamedColumns names={["ANO_SOLICITACAO", "MES_SOLICITACAO", "TIPO_TROCA", "STATUS"]} />
  </MonthlyReport>
);
