/*
 * Shows a searchable grid of manual payment batches, highest id first, and tells for each how many
 * payments are still under way and how many are finished. Both count columns read the same field,
 * `manualPayments`, and differ only in the flag handed to `count`, which returns the formatter.
 * With one payment at step "END" and two at other steps the row shows 2 and 1; a batch without
 * payments shows empty cells, not 0. The button in the last column opens the subpage named by the
 * batch's id.
 */
import Details from "@mui/icons-material/ChevronRight";
import { DataGridColumn, DataGridFetch, RowButton, useRouter } from "@trevon/core";
import { AddButton, Span } from "components";
import { type ManualPaymentBatch, manualPaymentBatchesStore } from "stores";

/** A payment without a step counts as neither. */
const count = (isFinished: boolean) => (payments: ManualPaymentBatch["manualPayments"]) =>
  payments?.length
    ? payments.filter(({ manualPaymentStep: step }) => step && (step.key === "END") === isFinished).length
    : "";

/** The batches of all vendors. */
export function ManualPaymentBatchList() {
  const router = useRouter();
  return (
    <Span>
      <DataGridFetch
        store={manualPaymentBatchesStore}
        orderBy="id desc"
        searchableFields={["description", "id", "awardDescription"]}
        controlBar={<AddButton label="Criar um novo pagamento manual" />}
      >
        <DataGridColumn title="Id" field="id" width={80} />
        <DataGridColumn
          title="Em andamento"
          field="manualPayments"
          width={80}
          numeric
          formatter={count(false)}
        />
        <DataGridColumn
          title="Finalizados"
          field="manualPayments"
          width={80}
          numeric
          formatter={count(true)}
        />
        <DataGridColumn title="Fornecedor" field="company.name" />
        <DataGridColumn title="Prêmio" field="award.internalName" />
        <DataGridColumn title="Descrição" field="description" />
        <DataGridColumn title="Data de Criação" field="created" formatter="dateTime" />
        <DataGridColumn
          width={56}
          pinned="right"
          noExport
          render={(_, __, { id }) => (
            <RowButton label="Detalhes" icon={Details} onClick={() => router.pushSubpage(id)} />
          )}
        />
      </DataGridFetch>
    </Span>
  );
}
