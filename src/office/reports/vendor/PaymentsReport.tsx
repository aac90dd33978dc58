/*
 * Lists the points of sellers and supervisors in a chosen month, with the column groups that it
 * shares with other reports placed among its own. VendorOnly supplies the company for the filter,
 * or shows the message where there is no permission. The vendor thus decides the rows, while the
 * realm decides whether the quantity or the two columns on the rewarded manager are visible.
 */
import { DataGridColumn, UserStore } from "@trevon/core";
import { VendorOnly } from "components";
import { paymentsReportStore } from "stores";
import { platformMonth } from "../frame/periods";
import { MonthlyReport, NO_PERMISSION } from "../frame/Report";
import {
  CorrectionColumns,
  RegistrationColumns,
  SellerColumns,
  StoreColumns,
  SupervisorColumns,
  TimeColumns,
  TopUpColumns,
} from "../frame/sharedColumns";

/**
 * Made once as the module loads and not on each render, so the report gets the same period object
 * whenever it is drawn again.
 */
const period = platformMonth();

/** Its columns follow the realm of the application, not that of the vendor. */
export const PaymentsReport = () => (
  <VendorOnly message={NO_PERMISSION}>
    {({ companyId }) => (
      <MonthlyReport store={paymentsReportStore} period={period} navigator="picker" filter={{ companyId }}>
        <DataGridColumn title="Pontos Vendedor" field="pontos" numeric />
        <DataGridColumn title="Pontos Supervisores" field="pontos_gerente" numeric />
        <DataGridColumn title="Quantidade" field="quantidade" visible={UserStore.realm === "brantel"} />
        <SellerColumns />
        <StoreColumns />
        <TimeColumns />
        <RegistrationColumns />
        <SupervisorColumns />
        <TopUpColumns />
        <CorrectionColumns />
        <DataGridColumn
          title="Cpf Gerente pontuado"
          field="cpf_gerente"
          visible={UserStore.realm === "vek"}
        />
        <DataGridColumn
          title="Nome Gerente pontuado"
          field="nome_gerente"
          visible={UserStore.realm === "vek"}
        />
      </MonthlyReport>
    )}
  </VendorOnly>
);
