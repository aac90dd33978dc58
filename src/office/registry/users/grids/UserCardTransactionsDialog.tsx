/*
 * Shows the movements of one card for a chosen month, with its current balance as the title.
 * Moving the period changes the month or year, which loads the history again. A failed load shows
 * an alert with a retry above the grid.
 */
import { Button, Tooltip } from "@mui/material";
import { DataGrid, DataGridColumn, figure, useLoad } from "@trevon/core";
import { Dialog, PeriodNavigator, RetryAlert } from "draft";
import { observer } from "mobx-react-lite";
import { usePeriod } from "shared/period/Period";
import { userCardsStore } from "stores";

interface Props {
  cardId: number;
  open: boolean;
  onClose: () => void;
}

/** The movements of a prepaid card, month by month. */
export const UserCardTransactionsDialog = observer(function UserCardTransactionsDialog(props: Props) {
  const { cardId, open, onClose } = props;
  const period = usePeriod();
  const { month, year } = period;
  // All three values are dependencies, since the answer belongs to one card in one month.
  const history = useLoad(() => userCardsStore.cardHistory(cardId, month, year), [cardId, month, year]);
  // Rows of an outdated answer are hidden, so one month's movements never stand under another. The
  // balance is not tied to that check and may still come from the previous answer; without a
  // figure the title shows "...". The span gives the tooltip an element to attach to.
  return (
    <Dialog
      open={open}
      fullWidth
      maxWidth="lg"
      aria-label="Transações do cartão"
      actions={<Button onClick={onClose}>Ok</Button>}
      onClose={onClose}
    >
      {history.errorMessage && <RetryAlert message={history.errorMessage} onRetry={history.reload} />}
      <DataGrid
        rows={(!history.outdated && history.answer?.transactions) || []}
        busy={history.busy}
        title={`Saldo atual: ${figure(history.answer?.balance) || "..."}`}
        titleBar={
          <Tooltip
            title="Período para exibir as transações do cartão selecionado"
            describeChild
            disableInteractive
            placement="right"
          >
            <span>
              <PeriodNavigator period={period} showPicker />
            </span>
          </Tooltip>
        }
        height={600}
        showExport={false}
        disablePaper
        disableSummary
      >
        <DataGridColumn title="ID" field="id" />
        <DataGridColumn title="Valor" field="amount" formatter="currency" />
        <DataGridColumn title="Tipo" field="entryType" />
        <DataGridColumn title="Data" field="createdAt" formatter="dateTime" />
        <DataGridColumn title="Descrição" field="summary" />
      </DataGrid>
    </Dialog>
  );
});
