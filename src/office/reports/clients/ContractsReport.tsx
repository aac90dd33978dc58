/*
 * Shows one tab for each kind of contract report, all fed by the same store. The date range and
 * company come from VendorRange, and each tab adds its own key.
 */
import { GridTabs } from "components";
import { customQzReportStore } from "stores";
import { AnswerReport } from "./AnswerReport";
import { VendorRange } from "./VendorRange";

/**
 * Each key serves as tab value and is sent as reportKey; the order here is the tab order.
 */
const KINDS = {
  CONTRATOS_NAO_PONTUADOS: "Contratos não pontuados",
  CONTRATOS_PONTUADOS: "Contratos pontuados",
  CONTRATOS_RECEBIDOS: "Contratos recebidos",
  CONTRATOS_POR_CAMPANHA: "Contratos por campanha",
  RELATORIO_PARTICIPANTES: "Relatório participantes",
};

/** QZ's contracts. */
export const ContractsReport = () => (
  <VendorRange>
    {(filter) => (
      <GridTabs
        tabs={Object.entries(KINDS).map(([reportKey, label]) => ({
          value: reportKey,
          label,
          page: <AnswerReport store={customQzReportStore} filter={{ ...filter, reportKey }} noSearch />,
        }))}
      />
    )}
  </VendorRange>
);
