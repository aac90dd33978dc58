/*
 * Creates a validation batch for a chosen network, normally from a sheet with its stores. The form
 * edits one batch model in place, which is either an unsaved one still held by the store or a new
 * one. Submitting checks whether a file is needed, sets company and month, and saves. Success
 * resets the store and puts another batch into the form, while a save without an answer takes the
 * file off the batch.
 */
import { Button, MenuItem, Stack } from "@mui/material";
import { Form, UserStore, useLoad } from "@trevon/core";
import { Center, ColumnHelp, Dropfile, FormSection, VendorOnly } from "components";
import { BusyButton, Loaded, Select, useAction } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { Period } from "shared/period/Period";
import { merchantsStore, validationBatchesStore } from "stores";
import { SHEET_SECTION } from "./network";

/** A batch that has been saved already must not be written over. */
function openBatch() {
  // With nothing held, isNew reads as undefined and a batch is built, just as for one that has
  // been saved. Only an unsaved batch is taken up again, together with what was entered in it.
  const held = validationBatchesStore.workingModel;
  return held?.isNew ? held : validationBatchesStore.build();
}

/** Creates a validation batch from a sheet with the stores of a network. */
export const MerchantStoreSheetUpload = () => (
  <VendorOnly>{({ companyId }) => <BatchForm companyId={companyId} />}</VendorOnly>
);

const BatchForm = observer(function BatchForm({ companyId }: { companyId: number }) {
  const action = useAction();
  // Loaded once for each mount. A network without an alternative name is offered under its
  // company's name.
  const networks = useLoad(() => merchantsStore.scope().order("alternativeName").rows(), []);
  // The function itself is passed, so React calls it for the first render only. Calling it here
  // would look up or build a batch on every render.
  const [batch, setBatch] = useState(openBatch);
  const [uploadError, setUploadError] = useState("");
  const [uploading, setUploading] = useState(false);
  const { merchantId, file, fromPresale, manualInput, validations } = batch.attributes;

  // A new choice also clears the earlier complaint about a missing file. The key is null when no
  // file is chosen.
  const handleFile = (key: string | null) => {
    batch.set({ file: key });
    setUploadError("");
  };
  const handleSubmit = () => {
    // Manual input needs at least one validation; without one, nothing is sent.
    if (manualInput && !validations?.length) return;
    // Manual input needs no file. Otherwise a presale batch needs one in any case, and any other
    // batch needs one unless the preview is valid. With a valid preview, a batch with fromPresale
    // false passes without a file, while one with fromPresale true is stopped.
    const needsFile = !manualInput && (fromPresale || !validationBatchesStore.previewResult?.valid);
    if (needsFile && !file) return setUploadError("O upload do arquivo é obrigatório");
    // Set at submit time and not on opening, because the batch may have been held by the store
    // since an earlier visit.
    batch.set({ companyId, month: new Period().date });
    // The save is registered as "create", the same name the submit button asks isWriting for. The
    // button is therefore busy during such a write even when this component's own action did not
    // start it.
    action.run({
      send: () => validationBatchesStore.asOneWrite("create", () => batch.save(null, { patch: false })),
      // The batch may exist: the sheet goes out again only if it is chosen again.
      onUnanswered: () => batch.set({ file: null }),
      success: { title: "Sucesso!", message: "Lote criado com sucesso" },
      // The saved batch must not stay in the form, where the next submit would write to it again.
      // It is no longer new, so openBatch passes over it.
      onSuccess: () => {
        validationBatchesStore.reset([]);
        setBatch(openBatch());
      },
    });
  };

  return (
    <Loaded load={networks}>
      {(offered) => (
        <Center>
          <Form onSubmit={handleSubmit}>
            <FormSection title="Selecione uma rede">
              <Select
                label="Rede"
                required
                value={merchantId}
                onChange={(id) => batch.set({ merchantId: id })}
              >
                {offered.map(({ id, alternativeName, company }) => (
                  <MenuItem key={id} value={id}>
                    {alternativeName || company?.name}
                  </MenuItem>
                ))}
              </Select>
            </FormSection>
            <FormSection {...SHEET_SECTION}>
              <ColumnHelp heading="O arquivo deve ter colunas com os seguintes nomes:" columns="CNPJ" />
              <Dropfile
                sheetOnly
                value={file}
                error={uploadError}
                onUploading={setUploading}
                onUploadFinish={handleFile}
              />
            </FormSection>
            <Stack direction="row" spacing={2} sx={{ justifyContent: "flex-end" }}>
              <Button disabled={action.busy} onClick={() => batch.set({ fromPresale: !fromPresale })}>
                {fromPresale ? "Mudar para lote automático" : "Mudar para lote manual"}
              </Button>
              <BusyButton
                type="submit"
                variant="contained"
                fullWidth={false}
                sx={{ minWidth: 200 }}
                busy={action.busy || validationBatchesStore.isWriting("create")}
                disabled={uploading || UserStore.adminLogin}
              >
                Criar lote
              </BusyButton>
            </Stack>
          </Form>
          {action.dialogs}
        </Center>
      )}
    </Loaded>
  );
});
