/*
 * Stacks small fixed reports on one page, each with its own store and columns. The first two are
 * filtered by the current vendor's company. The other three get no filter and are mounted only for
 * the master and operations roles, so nobody else's visit renders them. All go through
 * ClientReport, which gives them a common height and no search.
 */
import { DataGridColumn } from "@trevon/core";
import { Center, VendorOnly } from "components";
import { hasRole } from "shared/roles";
import {
  customReport1Store,
  customReport2Store,
  customReport3Store,
  customReport4Store,
  customReport5Store,
} from "stores";
import { NamedColumns } from "../frame/columns";
import { Report, type ReportProps } from "../frame/Report";

/**
 * Spread into the filter of the first-sale report next to the company id. The merchant and the
 * start date therefore stay the same whichever vendor is current.
 */
const CORVELLA = { merchantId: 3589, startDate: "2020-06-06 00:00:00" };

/**
 * The props are spread last, so a report can override the height or the missing search; none on
 * this page does.
 */
const ClientReport = (props: ReportProps) => <Report height={400} noSearch {...props} />;

/**
 * Shared by the four reports that carry a person's CPF and name. The columns appear where the
 * component stands among its siblings: in the first report after SAP and before REGIONAL. The
 * fifth report names its columns after the server's fields and does not use it.
 */
const PersonColumns = () => (
  <>
    <DataGridColumn title="CPF" field="userCpf" />
    <DataGridColumn title="NOME" field="userName" />
  </>
);

/** Small reports that single clients have asked for. */
export const CustomReportsPage = () => (
  <VendorOnly>
    {({ companyId }) => (
      <Center>
        <ClientReport title="Gerentes Vestaro e Corvella" store={customReport1Store} filter={{ companyId }}>
          <DataGridColumn title="SAP" field="customStoreKey" />
          <PersonColumns />
          <DataGridColumn title="REGIONAL" field="storeCategoryName" />
          <DataGridColumn title="REDE" field="merchantName" />
          <DataGridColumn title="DATA CADASTRO" field="userCreated" formatter="dateTime" />
        </ClientReport>
        <ClientReport
          title="Primeira venda Corvella"
          store={customReport2Store}
          filter={{ companyId, ...CORVELLA }}
        >
          <DataGridColumn title="SAP" field="customStoreKey" />
          <PersonColumns />
          <DataGridColumn title="REGIONAL" field="storeCategoryName" />
          <DataGridColumn title="DATA CADASTRO" field="userCreated" formatter="dateTime" />
          <DataGridColumn title="TEVE A PRIMEIRA VENDA VALIDADA?" field="isFirstSaleValid" />
          <DataGridColumn title="PRODUTO" field="productName" />
          <DataGridColumn title="BÔNUS" field="producReward" numeric />
        </ClientReport>
        {hasRole("master", "operations") && <PlatformReports />}
      </Center>
    )}
  </VendorOnly>
);

/** These reach across all companies. */
const PlatformReports = () => (
  <>
    <ClientReport title="Acesso administradores" store={customReport3Store}>
      <PersonColumns />
      <DataGridColumn title="APP" field="userRealm" />
      <DataGridColumn title="Fornecedores" field="vendors" />
      <DataGridColumn title="Redes" field="merchants" />
      <DataGridColumn title="Total de acessos" field="total" />
      <DataGridColumn title="Total de acessos no mês" field="totalMonth" />
      <DataGridColumn title="Último acesso'" field="lastAccess" formatter="dateTime" />
    </ClientReport>
    <ClientReport title="Saldo atual usuários" store={customReport4Store}>
      <DataGridColumn title="ID" field="userId" />
      <PersonColumns />
      <DataGridColumn title="APP" field="userRealm" />
      <DataGridColumn title="Saldo Atual" field="currentBalance" numeric />
      <DataGridColumn title="Ganho no mês" field="balanceMonth" numeric />
      <DataGridColumn title="Fez alguma troca?" field="haveExchange" />
      <DataGridColumn title="Último acesso" field="lastAccess" formatter="dateTime" />
      <DataGridColumn title="Rede" field="merchantName" />
    </ClientReport>
    <ClientReport title="Quessa - MS" store={customReport5Store}>
      <NamedColumns names={["ID", "NOME", "DATA_EMISSAO", "PRODUTO", "DETALHE_PRODUCTO"]} />
      <NamedColumns names={["QUANTIDADE", "VALOR_UNIDADE", "VALOR_TOTAL", "PREMIACAO"]} numeric />
      <NamedColumns names={["STATUS", "NOTA"]} />
    </ClientReport>
  </>
);
