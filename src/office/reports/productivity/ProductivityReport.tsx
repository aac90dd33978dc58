/*
 * Draws the productivity of a month by manager in a grid, with a month navigator and two switches
 * in the title bar, and opens the sellers of a clicked row in a dialog. The period and the company
 * form one scope that goes into the filter of the grid and into that of the dialog. The history
 * switch is part of the grid's filter too, so turning it asks for the rows again, while both
 * switches together decide the columns.
 */
import { Tooltip } from "@mui/material";
import { DataGridFetch } from "@trevon/core";
import { Divider, Span, VendorOnly } from "components";
import { PeriodNavigator, Switch } from "draft";
import { observer } from "mobx-react-lite";
import { useMemo, useState } from "react";
import { usePeriod } from "shared/period/Period";
import { littleFarmsStore } from "stores";
import { NO_PERMISSION } from "../frame/Report";
import { HISTORY_SUMMARY, HistoryLegend } from "./history";
import { ProductivityColumns } from "./ProductivityColumns";
import { ProductivityDetailDialog, type Team } from "./ProductivityDetailDialog";

/** What the sales force of a vendor sold in a month, by manager and area. */
export const ProductivityReport = () => (
  <VendorOnly message={NO_PERMISSION}>{({ companyId }) => <Productivity companyId={companyId} />}</VendorOnly>
);

const Productivity = observer(function Productivity({ companyId }: { companyId: number }) {
  const period = usePeriod();
  // Both switches sit in one object, so a single update sets them together and the memo of the
  // columns has one identity to watch. Turning the details on or off sets loadHistory to false,
  // and the history switch is disabled while the details are shown, so the two are never on
  // together.
  const [switches, setSwitches] = useState({ showFullColumns: false, loadHistory: false });
  // Null means that no dialog is open. The filter is put together at the click, with the row's
  // usfo_n1 sent as usfo_id, and it keeps the scope of that moment even if the month changes
  // later.
  const [team, setTeam] = useState<Team | null>(null);
  const { showFullColumns, loadHistory } = switches;
  // The same year and month also name the export: with 2024 and 5, "little-farms" in the file name
  // becomes "2024-5_productivity".
  const scope = { ano: period.year, mes: period.month, companyId };
  // New columns would have the totals of thousands of rows added up again whenever the dialog opens.
  const columns = useMemo(() => <ProductivityColumns {...switches} />, [switches]);
  // The history switch is wrapped in a span because a disabled control may fire no pointer events,
  // and its tooltip would then not open while the details are on.
  return (
    <Span vertical>
      <DataGridFetch
        clientSide
        style={{ minHeight: 400 }} // Its headers are high.
        store={littleFarmsStore}
        filter={{ ...scope, loadHistory }}
        searchableFields={["all"]}
        exportFile={(name) => name.replace("little-farms", `${scope.ano}-${scope.mes}_productivity`)}
        fieldsToSummary={HISTORY_SUMMARY}
        titleBar={
          <>
            <Divider />
            <PeriodNavigator period={period} showPicker />
            <Divider />
            <Tooltip
              describeChild
              disableInteractive
              placement="top"
              title="Esta opção requer um alto poder de processamento e pode causar lentidão na página."
            >
              <span>
                <Switch
                  label="Histórico"
                  checked={loadHistory}
                  disabled={showFullColumns}
                  onChange={(loadHistory) => setSwitches({ showFullColumns, loadHistory })}
                />
              </span>
            </Tooltip>
            <Divider />
            <Switch
              label="Mostrar mais detalhes"
              fullWidth={false}
              checked={showFullColumns}
              onChange={(showFullColumns) => setSwitches({ showFullColumns, loadHistory: false })}
            />
          </>
        }
        statusLeft={loadHistory && <HistoryLegend />}
        onItemClick={(_, { n1_nome, usfo_n1, n1_cpf }) =>
          setTeam({ manager: n1_nome, filter: { usfo_id: usfo_n1, n1_cpf, ...scope } })
        }
      >
        {columns}
      </DataGridFetch>
      {team && <ProductivityDetailDialog team={team} onClose={() => setTeam(null)} />}
    </Span>
  );
});
