/*
 * Lists card sheets with their load state and takes new ones in. A stored file is registered, then
 * read under the id that registration returns, and a row offers the process button once its status
 * is `ARQUIVO CARREGADO`. `useProcessing` supplies that button, the watching of the read and the
 * dialogs, which have to be rendered here.
 */
import { DataGridColumn, DataGridFetch } from "@trevon/core";
import { Span } from "components";
import { type CardSheetLoadModel, cardSheetLoadsStore } from "stores";
import { SheetBox } from "../uploads/SheetBox";
import { BusyMark, DoneMark, useProcessing } from "./useProcessing";

/** Sheets of cards: uploaded and read first, then processed. */
export function CardSheetLoads() {
  const { button, watch, dialogs } = useProcessing(cardSheetLoadsStore);

  const handleStored = ({ filename }: { filename: string }) => {
    const registered = cardSheetLoadsStore.register(filename);
    // Reading takes its time, and the box is free for the next sheet meanwhile.
    watch(
      registered.then(
        ({ id }) => cardSheetLoadsStore.load(id),
        () => {},
      ),
    );
    // The box waits for registration alone and shows its failure, which is why the watched chain
    // swallows that rejection; a failed read reaches `watch` instead.
    return registered;
  };
  // A status outside the two named here falls through to the done mark.
  const action = (status: string, _: string, { id }: CardSheetLoadModel) => {
    if (status === "ARQUIVO CARREGADO") return button(id);
    return status === "PROCESSANDO" ? <BusyMark /> : <DoneMark />;
  };

  return (
    <Span vertical>
      <SheetBox folder="cardLoadPictures/" format="xlsx" onStored={handleStored} />
      <DataGridFetch
        store={cardSheetLoadsStore}
        orderBy="id desc"
        searchableFields={["id", "created", "modified"]}
      >
        <DataGridColumn title="Id" field="id" width={56} />
        <DataGridColumn title="Total Carregado" field="countLoad" width={100} />
        <DataGridColumn title="Total Processado" field="countProcess" width={105} />
        <DataGridColumn title="Nome" field="name" />
        <DataGridColumn title="Inserido em" field="created" width={105} formatter="date" />
        <DataGridColumn title="Status" field="loadStatus" width={175} />
        <DataGridColumn title="" field="loadStatus" width={56} pinned="right" noExport render={action} />
      </DataGridFetch>
      {dialogs}
    </Span>
  );
}
