/*
 * Defines the columns of the validation batch grid and the helpers that draw their cells. Plain
 * columns name a field; those that combine several values go through of, which drops the cell's
 * value and field name and passes the whole batch to a draw function. Sums come from the shared
 * figures module, and extra appends a difference in brackets.
 */
import WarningIcon from "@mui/icons-material/WarningAmber";
import { Box, CircularProgress } from "@mui/material";
import { CurrencyFormatter, DataGridColumn, DateTimeFormatter, figure } from "@trevon/core";
import type { ValidationBatchModel as Batch, ValidationBatch } from "stores";
import { batchSum, credited, paid, paidToManagers } from "./figures";

/**
 * Zero and undefined add nothing, so the bracket appears only where there is a difference.
 */
const extra = (amount?: number) => (amount ? ` (+${figure(amount)})` : "");

/**
 * A batch without a budget falls back to an empty object, has no year and gets an empty cell. The
 * month is not padded: year 2024 and month 5 give "2024-5". A closed budget shows the same text in
 * red with a tooltip.
 */
function budget(batch: Batch) {
  const { year, month, closed } = batch.g("monthlyBudget") ?? {};
  if (!year) return "";
  return closed ? (
    <Box component="span" title="Orçamento fechado" sx={{ color: "error.main" }}>
      {year}-{month}
    </Box>
  ) : (
    `${year}-${month}`
  );
}

/**
 * The spinner shows while the batch is being written, which includes waiting for its turn in a run
 * over several batches.
 */
function description(batch: Batch) {
  return (
    <>
      {batch.isWriting && <CircularProgress size={12} aria-label="Enviando..." sx={{ mr: 1 }} />}
      {batch.g("description")}
    </>
  );
}

function paidValue(batch: Batch) {
  const money = CurrencyFormatter(paid(batch));
  // The sum is negated before it is formatted: an inconsistency of -20 appears as an extra of +20.
  const text = money + extra(-batchSum(batch, "sumInconsistencies"));
  // Compares the formatted texts, not the numbers, so a difference too small to be displayed
  // raises no warning.
  if (money === CurrencyFormatter(credited(batch))) return text;
  return (
    <>
      {text} <WarningIcon fontSize="small" htmlColor="#FFAA00" titleAccess="Difere do valor total" />
    </>
  );
}

/**
 * Takes the last entry in the order of the array without sorting, so the payments must arrive
 * oldest first. An empty or missing list gives undefined.
 */
function lastPayment(payments: ValidationBatch["validationBatchPayments"]) {
  const last = payments?.at(-1);
  return last && `${DateTimeFormatter(last.created)} - ${CurrencyFormatter(last.sumCredit)}`;
}

/** A cell that is drawn from the whole batch. */
const of =
  <T,>(draw: (batch: Batch) => T) =>
  (_value: unknown, _field: string, batch: Batch) =>
    draw(batch);

/**
 * The needed transfers fall back to the paid count when they are zero or missing: with 0 needed
 * and 7 paid the cell shows 7. The sort key remains the named field, not the drawn text, and
 * several computed columns turn sorting off with noSort.
 */
export function BatchColumns() {
  return (
    <>
      <DataGridColumn title="Id" field="id" width={80} />
      <DataGridColumn title="Orçamento" field="monthlyBudget.month" width={140} render={of(budget)} />
      <DataGridColumn title="Descrição" field="description" render={of(description)} />
      <DataGridColumn title="Key" field="key" width={120} />
      <DataGridColumn title="Qtd Pré-vendas" field="countPresales" replaceBlank="-" />
      <DataGridColumn
        title="Estimativa pagamento"
        field="sumPresales"
        formatter="currency"
        replaceBlank="-"
      />
      <DataGridColumn title="Qtd Validações" field="countValidations" />
      <DataGridColumn title="Qtd Validações Processando" field="countProcessing" />
      <DataGridColumn title="Qtd Validações Aprovadas" field="countValidValidations" />
      <DataGridColumn
        title="Transfrências Necessárias"
        field="countCredits"
        numeric
        noSort
        render={of((batch) => batch.g("countCredits") || batch.g("countPaidCredits"))}
      />
      <DataGridColumn
        title="Transfrências Realizadas"
        field="countPaidCredits"
        numeric
        render={of((batch) => figure(batch.g("countPaidCredits")) + extra(batch.g("countExtraCredits")))}
      />
      <DataGridColumn
        title="Valor total (Gerentes)"
        field="sumCredit"
        numeric
        noSort
        render={of(
          (batch) => CurrencyFormatter(credited(batch)) + extra(batchSum(batch, "sumCreditManagers")),
        )}
      />
      <DataGridColumn
        title="Valor pago (Diff)"
        field="sumPaidCredits"
        numeric
        noSort
        render={of(paidValue)}
      />
      <DataGridColumn
        title="Valor pago Gerentes (Diff)"
        field="sumPaidCreditManagers"
        numeric
        noSort
        render={of(
          (batch) =>
            CurrencyFormatter(paidToManagers(batch)) + extra(-batchSum(batch, "sumManagerInconsistencies")),
        )}
      />
      <DataGridColumn title="Primeiro pagamento" field="confirmedAt" formatter="dateTime" />
      <DataGridColumn title="Data de criação" field="created" formatter="dateTime" />
      <DataGridColumn
        title="Último processamento"
        field="validationBatchProcessings"
        formatter={(all: ValidationBatch["validationBatchProcessings"]) =>
          DateTimeFormatter(all?.at(-1)?.created)
        }
      />
      <DataGridColumn
        title="Último Pagamento"
        field="validationBatchPayments"
        width={300}
        formatter={lastPayment}
      />
    </>
  );
}
