/*
 * Takes a sheet and loads it into a checkpoint as one kind of table. The upload field yields a key
 * that is held in state and makes the load button appear; pressing it runs the checks in
 * handleLoad and then sends the change. Success tells the parent to reload and close, while a
 * request without an answer drops the sheet, and the button with it.
 */
import { Button, Stack } from "@mui/material";
import { ColumnHelp, Dropfile, FormSection, RealmSelect } from "components";
import { BusyButton, Dialog, TextField, useAction } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { type ChangeTable, type CheckpointModel, currentCompanyId, vendorsStore } from "stores";
import { PROCESSING_FAILED, versionTables } from "./versionTables";

interface Props {
  checkpoint: CheckpointModel;
  table: ChangeTable;
  /**
   * Called only after a successful load, just before onClose.
   */
  onLoad: () => void;
  onClose: () => void;
}

/** Loads one sheet into a checkpoint. */
export const VersionLoadDialog = observer(function VersionLoadDialog({
  checkpoint,
  table,
  onLoad,
  onClose,
}: Props) {
  const action = useAction();
  const [sheet, setSheet] = useState<string | null>(null);
  // True when the rows name networks instead of stores. It picks the texts of the dialog and is
  // also sent with the sheet, so what the user reads matches what is loaded.
  const [merchantUpload, setMerchantUpload] = useState(false);
  // Stays empty unless the app select is shown, which is the case without a current vendor or for
  // the ValidatorBase table.
  const [chosenRealm, setChosenRealm] = useState("");
  const [description, setDescription] = useState("");
  const { currentVendor } = vendorsStore;
  const { title, subtitle, help } = versionTables(merchantUpload)[table];

  // Each refusal returns before anything is sent, so the sheet and the description stay in place
  // for another try.
  const handleLoad = (filename: string) => {
    const refuse = (message: string) => action.tell({ title: "Atenção", message });
    // A choice made in the dialog wins over the app of the current vendor. An empty choice counts
    // as none because of the || operator, so the vendor's app is used, and only when both are
    // missing is the user asked to pick one.
    const realm = chosenRealm || currentVendor?.realm;
    if (!realm) return refuse("Seleciona para qual aplicativo você quer disponibilizar essa carga");
    // The company in use can differ from the one that owns the checkpoint, and a sheet must not be
    // loaded across the two.
    if (checkpoint.g("companyId") !== currentCompanyId()) {
      return refuse(
        "Verifique a lista de fornecedores e varejos, você está tentando fazer uma carga para um fornecedor incorreto",
      );
    }
    action.run({
      send: () => checkpoint.loadChange(realm, table, filename, description, merchantUpload),
      failure: PROCESSING_FAILED,
      // The versions behind the dialog tell whether it was loaded.
      onUnanswered: () => setSheet(null),
      onSuccess: () => {
        onLoad();
        onClose();
      },
    });
  };

  // Closing is blocked while an action is busy, here and in the dialog's onClose, because the
  // action's own dialogs are rendered inside this one and would vanish with it.
  const actions = (
    <>
      <Button disabled={action.busy} onClick={onClose}>
        Fechar
      </Button>
      {sheet && (
        <BusyButton
          variant="contained"
          fullWidth={false}
          busy={action.busy}
          onClick={() => handleLoad(sheet)}
        >
          Carregar
        </BusyButton>
      )}
    </>
  );
  // Only a hierarchy can be loaded by network; for the other tables this is false and renders
  // nothing. The label names the kind that a click switches to, not the one in force: while
  // merchantUpload is false it offers "por rede". A sheet that is already uploaded is kept across
  // the switch.
  const kindButton = table === "Manager" && (
    <Button variant="contained" disabled={action.busy} onClick={() => setMerchantUpload(!merchantUpload)}>
      {merchantUpload ? "Carregar hierarquia por loja" : "Carregar hierarquia por rede"}
    </Button>
  );
  return (
    <Dialog
      open
      fullWidth
      maxWidth="md"
      aria-label={title}
      actions={actions}
      disableBackdropClick
      onClose={() => !action.busy && onClose()}
    >
      <FormSection title={title} subtitle={subtitle} rightTitle={kindButton} paper={false} padding={false}>
        <Dropfile sheetOnly value={sheet} disabled={action.busy} onUploadFinish={(key) => setSheet(key)} />
        <Stack direction="row" spacing={2}>
          {(!currentVendor || table === "ValidatorBase") && (
            <RealmSelect value={chosenRealm} onChange={setChosenRealm} />
          )}
          <TextField
            id="change-description"
            label="Descrição"
            autoFocus
            readOnly={action.isPressed}
            value={description}
            onChange={setDescription}
          />
        </Stack>
        {help && <ColumnHelp {...help} />}
      </FormSection>
      {action.dialogs}
    </Dialog>
  );
});
