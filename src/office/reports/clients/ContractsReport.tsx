import { Paper } from "@mui/material";
import { GridTabs, Span } from "components";
import { observer } from "mobx-react-lite";
import { customQzReportStore } from "stores";
import { AnswerReport } from "./AnswerReport";
import { useVendorRange } from "./useVendorRange";

const KINDS = {
  CONTRATOS_NAO_PONTUADOS: "Contratos não pontuados",
  CONTRATOS_PONTUADOS: "Contratos pontuados",
  CONTRATOS_RECEBIDOS: "Contratos recebidos",
  CONTRATOS_POR_CAMPANHA: "Contratos por campanha",
  RELATORIO_PARTICIPANTES: "Relatório participantes",
};

/** QZ's contracts. */
export const ContractsReport = observer(function ContractsReport() {
  const { filter, picker } = useVendorRange();
  return (
    <Span vertical>
      <Paper sx={{ alignSelf: "flex-start", px: 1 }}>{picker}</Paper>
      <GridTabs
        tabs={Object.entries(KINDS).map(([reportKey, label]) => ({
          value: reportKey,
          label,
          page: <AnswerReport store={customQzReportStore} filter={{ ...filter, reportKey }} noSearch />,
        }))}
      />
    </Span>
  );
});
