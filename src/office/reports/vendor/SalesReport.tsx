/*
 * Lists the sales of one month for the current vendor's company. VendorOnly supplies the company
 * id for the filter, and isMerchant only passes through to the shared sale columns. The migration
 * column depends on the realm in UserStore, not on that of the vendor given by VendorOnly.
 */
import { DataGridColumn, UserStore } from "@trevon/core";
import { Span, VendorOnly } from "components";
import { salesReportStore } from "stores";
import { platformMonth } from "../frame/periods";
import { MonthlyReport, NO_PERMISSION } from "../frame/Report";
import { SaleColumns, TopUpColumns, type Viewer } from "../frame/sharedColumns";

/**
 * Lives at module level, so the period object survives when the report unmounts.
 */
const period = platformMonth();

/** One row for each sale, with the points of every level. */
export const SalesReport = ({ isMerchant }: Viewer) => (
  <VendorOnly message={NO_PERMISSION}>
    {({ companyId }) => (
      <Span>
        <MonthlyReport store={salesReportStore} period={period} filter={{ companyId }}>
          <DataGridColumn title="ID Venda" field="id_venda" />
          <DataGridColumn title="Registro de Venda" field="registro_de_venda" string />
          <DataGridColumn title="Status" field="status" />
          <DataGridColumn title="Detalhe" field="detalhe" />
          <SaleColumns isMerchant={isMerchant} />
          <DataGridColumn title="Migração" field="migracao" visible={UserStore.realm === "vek"} />
          <TopUpColumns />
        </MonthlyReport>
      </Span>
    )}
  </VendorOnly>
);
