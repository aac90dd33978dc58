/*
 * Lists credits across vendors and lets a master correct one of them in the dialog. Editing puts a
 * CreditForm into the state, submitting asks for confirmation and writes through paymentsStore,
 * and a success closes the form and has the grid read again. The switch and the refresh flag both
 * reach the grid through its filter.
 */
import Edit from "@mui/icons-material/EditOutlined";
import { DataGridColumn, DataGridFetch, RowButton, twoDecimals } from "@trevon/core";
import { Span } from "components";
import { Switch, useAction } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { isMaster } from "shared/roles";
import { invoicesReportStore, paymentsStore } from "stores";
import { CreditDialog, notice, question, saved } from "./CreditDialog";
import { CreditForm } from "./CreditForm";

/**
 * The description is taken out because this page does not ask for it. The company goes along
 * twice, inside the payment and beside it.
 */
async function correct(
  { hasWrongDate, payment: { description: _, ...payment }, type }: CreditForm,
  companyId: number,
) {
  // Thrown while sending, so it comes after the question has been answered and is told like a
  // refusal by the server; no request goes out.
  if (hasWrongDate) throw new Error("Data informada inválida. Verifique os campos de Criação e Liberação");
  await paymentsStore.addCredit({ ...payment, companyId }, companyId, type);
}

/** The credits of all vendors, whose papers and dates are corrected here. */
export const VendorCreditsPage = observer(function VendorCreditsPage() {
  const action = useAction();
  const [showWaiting, setShowWaiting] = useState(false);
  // Its value means nothing; turning it over changes the filter, which makes the grid fetch again.
  const [refresh, setRefresh] = useState(false);
  const [form, setForm] = useState<CreditForm | null>(null);
  const close = () => setForm(null);
  // A form that is opened meanwhile would write back what stood there before.
  const busy = action.busy || invoicesReportStore.busy() || paymentsStore.isWriting();

  const handleSubmit = () => {
    // Forms on this page are built from a row, so this mainly settles the type before companyId is
    // read.
    if (!form?.loaded) return;
    // Rows belong to different vendors, so the company comes from the credit and not from the
    // page.
    const { companyId } = form.loaded;
    action.run({
      question: question("Deseja atualizar os dados da nota?"),
      send: () => correct(form, companyId),
      success: saved,
      failure: notice,
      onSuccess: () => {
        close();
        setRefresh(!refresh);
      },
    });
  };

  // The edit column is there for a master and stays out of exports. The dialog is rendered beside
  // the grid and depends on the form state alone, so a form is new each time it is opened.
  return (
    <Span>
      <DataGridFetch
        store={invoicesReportStore}
        filter={{ showWaiting, refresh }}
        searchableFields={["all"]}
        titleBar={
          <Switch
            label="Somente Notas aguardando liberação"
            fullWidth={false}
            checked={showWaiting}
            onChange={setShowWaiting}
          />
        }
      >
        <DataGridColumn
          width={80}
          visible={isMaster()}
          noExport
          render={(_, __, credit) => (
            <RowButton
              label="Editar"
              icon={Edit}
              disabled={busy}
              onClick={() => setForm(new CreditForm(credit.toJS()))}
            />
          )}
        />
        <DataGridColumn title="Fornecedor" field="company" />
        <DataGridColumn title="Pedido" field="receipt" />
        <DataGridColumn title="Nota" field="invoice" />
        <DataGridColumn title="Valor" field="amount" formatter={twoDecimals} />
        <DataGridColumn title="Status" field="status" />
        <DataGridColumn title="Detalhe" field="description" />
        <DataGridColumn title="Criação" field="created" formatter="day" />
        <DataGridColumn title="Liberação" field="acceptedAt" formatter="day" />
        <DataGridColumn title="Depósito" field="depositAt" formatter="day" />
      </DataGridFetch>
      {form && <CreditDialog form={form} onSubmit={handleSubmit} onClose={close} />}
      {action.dialogs}
    </Span>
  );
});
