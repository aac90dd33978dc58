/*
 * Lists the stores of one network, highest id first, with a button for loading more of them from a
 * sheet. The button only calls onLoadSheet, since the parent owns the dialog that takes the file.
 * It is disabled for admin logins and while the merchants store is writing to this network's
 * load-store path, which the component can follow because it is an observer.
 */
import Upload from "@mui/icons-material/UploadFileOutlined";
import { DataGridColumn, DataGridFetch, RowButton, UserStore } from "@trevon/core";
import { observer } from "mobx-react-lite";
import { merchantsStore, storesStore } from "stores";

export const LinkedStoresGrid = observer(function LinkedStoresGrid({
  merchantId,
  onLoadSheet,
}: {
  merchantId: number;
  onLoadSheet: () => void;
}) {
  return (
    <DataGridFetch
      store={storesStore}
      filter={{ merchantId }}
      orderBy="id desc"
      searchableFields={["name", "cnpj", "stateDocument"]}
      controlBar={
        <RowButton
          label="Carregar lojas"
          icon={Upload}
          color="primary"
          disabled={UserStore.adminLogin || merchantsStore.isWriting(`${merchantId}/load-store`)}
          onClick={onLoadSheet}
        />
      }
      height={560}
      disablePaper
    >
      <DataGridColumn title="Id" field="id" width={50} />
      <DataGridColumn title="Nome" field="name" />
      <DataGridColumn title="CNPJ" field="cnpj" />
      <DataGridColumn title="Razão social" field="stateDocument" />
      <DataGridColumn title="Nome Fantasia" field="stateDocument" />
    </DataGridFetch>
  );
});
