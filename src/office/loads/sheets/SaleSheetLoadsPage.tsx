/*
 * Shows sale sheets under an uploader and lets each be processed by hand. A stored upload goes to
 * the store's `load`; `reload` follows a successful load and is also handed to `useProcessing` for
 * the processing. Observing is needed because the uploader's indeterminate state comes from
 * `isWriting`, read during render.
 */
import { DataGridColumn, DataGridFetch } from "@trevon/core";
import { Span } from "components";
import { observer } from "mobx-react-lite";
import { type SaleSheetLoadModel, saleSheetLoadsStore } from "stores";
import { SaleSheetUploader } from "../uploads/SaleSheetUploader";
import { BusyMark, DoneMark, useProcessing } from "./useProcessing";

const reload = () => saleSheetLoadsStore.clean();

/** Sheets of sales: uploaded first, then processed into sales. */
export const SaleSheetLoadsPage = observer(function SaleSheetLoadsPage() {
  const { button, dialogs } = useProcessing(saleSheetLoadsStore, reload);

  // Unlike with the card sheets, a status other than done or running gets the button, so a sheet
  // can be sent from whatever other state it is in.
  const action = (status: string, _: string, { id }: SaleSheetLoadModel) => {
    if (status === "CONCLUÍDO") return <DoneMark color="#4DAA3A" />;
    return status === "PROCESSANDO" ? <BusyMark color="secondary" /> : button(id);
  };

  // The promise of `load` goes back to the uploader, so the upload counts as running until it has
  // settled, and a failure is shown in the box without a `reload`.
  return (
    <Span vertical>
      <SaleSheetUploader
        indeterminate={saleSheetLoadsStore.isWriting("load")}
        onUploadComplete={(upload) => saleSheetLoadsStore.load(upload).then(reload)}
      />
      <DataGridFetch
        store={saleSheetLoadsStore}
        orderBy="id desc"
        searchableFields={["id", "name", "created", "modified"]}
      >
        <DataGridColumn title="Id" field="id" width={56} />
        <DataGridColumn title="Nome" field="name" />
        <DataGridColumn title="Status" field="loadStatus" width={130} />
        <DataGridColumn title="Linhas Carregadas" field="countLoad" width={110} />
        <DataGridColumn title="Vendas Processadas" field="countProcess" width={110} />
        <DataGridColumn title="Inserido em" field="created" width={140} formatter="dateTime" />
        <DataGridColumn title="" field="loadStatus" width={56} pinned="right" noExport render={action} />
      </DataGridFetch>
      {dialogs}
    </Span>
  );
});
