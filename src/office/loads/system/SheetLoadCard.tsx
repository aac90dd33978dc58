/*
 * Draws one load card: a drop field stores the sheet, an optional select refines the load, and the
 * button sends both with the current vendor's company to `engineeringStore.load`. The `method`
 * ties it together, as the request key, the write flag to watch, the catalogue key and the default
 * instruction key. Either outcome goes to `setMessage`, so the page decides how it is shown.
 * Observing keeps the button in step with the stores.
 */
import { MenuItem, Select, Button as TextButton } from "@mui/material";
import { failureMessage, UserStore } from "@trevon/core";
import { Dropfile, FormSection } from "components";
import { Button, RichText, useLoadInstruction } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { resultText } from "shared/format/resultText";
import { useRequest } from "shared/hooks/useRequest";
import { engineeringStore, vendorsStore } from "stores";
import { makeStyles } from "tss-react/mui";
import { LoadHelp } from "./LoadHelp";
import type { LoadCard } from "./loadCards";
import { loadTypeCatalog } from "./loadTypeCatalog";

export interface SheetLoadCardProps extends LoadCard {
  /** Gets what the backend says, of success and of failure. */
  setMessage: (message: string) => void;
  /**
   * Withholds `hold` from the drop field, so no instruction result comes back from there.
   */
  disableLoadInstructionEdit?: boolean;
}

/**
 * The doubled `&&` raises the specificity, so this height can win over a single-class rule of the
 * drop field.
 */
const useStyles = makeStyles()((theme) => ({
  drop: { "&&": { minHeight: 96 } },
  actions: { display: "flex", flexWrap: "wrap", alignItems: "center", gap: theme.spacing(1, 2) },
  select: { minWidth: 0, maxWidth: "100%", fontSize: 14 },
}));

/** Uploads one sheet and has one method of the backend load it. */
export const SheetLoadCard = observer(function SheetLoadCard({
  title,
  method,
  customKey,
  selectLabel,
  options = [],
  setMessage,
  disableLoadInstructionEdit,
}: SheetLoadCardProps) {
  const { classes } = useStyles();
  // What the drop field reports, or null while there is no file. A finished load does not reset
  // it.
  const [upload, setUpload] = useState<string | null>(null);
  // 0 stands for no choice and matches the disabled placeholder item; cards without a select send
  // it as `option`.
  const [select, setSelect] = useState<string | 0>(0);
  const { send } = useRequest(title, {
    key: method,
    report: (answer) => <RichText>{resultText(answer)}</RichText>,
  });
  // Also of an earlier visit: the same sheet, chosen anew, would be another load to the backend.
  const busy = engineeringStore.isWriting(method);
  // `tomvale-target-load` gives `TOMVALE_TARGET_LOAD`; a `customKey` is taken as it stands.
  const key = customKey ?? method.toUpperCase().replaceAll("-", "_");
  const { loadInstruction, hold, edit, dialogs } = useLoadInstruction(key);
  // Undefined for a method outside the catalogue, and the card then has no help.
  const entry = loadTypeCatalog[method];

  // When the file goes, null is passed to `hold` too, so that no instruction outlives its sheet.
  const handleUploadFinish = (file: string | null) => {
    setUpload(file);
    if (!file) hold(null);
  };
  // The vendor is read at the click, so the one selected at that moment counts; without one
  // nothing is sent.
  const handleLoad = () => {
    const { currentVendor } = vendorsStore;
    if (!currentVendor) return setMessage("Selecione um fornecedor válido");
    if (!upload) return;
    const body = { file: upload, option: select, companyId: currentVendor.companyId };
    send(
      () => engineeringStore.load(method, body),
      (answer) => setMessage(resultText(answer)),
      (failure) => setMessage(failureMessage(failure)),
    );
  };

  const actions = (
    <div className={classes.actions}>
      <Button disabled={busy || !upload || UserStore.adminLogin} onClick={handleLoad}>
        {busy ? "Carregando..." : "Carregar"}
      </Button>
      {selectLabel && (
        <Select
          variant="standard"
          disableUnderline
          className={classes.select}
          inputProps={{ "aria-label": selectLabel }}
          value={select}
          onChange={({ target }) => setSelect(target.value)}
        >
          <MenuItem value={0} disabled>
            {selectLabel}
          </MenuItem>
          {options.map((option) => (
            <MenuItem key={option} value={option}>
              {option}
            </MenuItem>
          ))}
        </Select>
      )}
    </div>
  );

  return (
    <FormSection
      compact
      sm={4}
      title={title}
      rightTitle={entry && <LoadHelp title={title} entry={entry} />}
      extra={actions}
    >
      {loadInstruction && upload && (
        <TextButton size="small" onClick={edit}>
          Editar instruções de carga
        </TextButton>
      )}
      <Dropfile
        sheetOnly
        noLabel
        className={classes.drop}
        disabled={UserStore.adminLogin}
        loadInstructionKey={key}
        loadInstructionResult={disableLoadInstructionEdit ? undefined : hold}
        onUploadFinish={handleUploadFinish}
      />
      {dialogs}
    </FormSection>
  );
});
