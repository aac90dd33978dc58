/*
 * Shows the dialog in which a sheet of stores is dropped, previewed and confirmed. All its state
 * sits in one StoreSheetLoad, which the inputs call directly and whose observable fields redraw
 * the dialog. Dropping a file brings the preview, its result enables the confirm button, and the
 * outcome of the load then takes the place of the preview. While the load runs the dialog can be
 * neither closed nor given another file.
 */
import { Button, LinearProgress, Typography } from "@mui/material";
import { ColumnHelp, Dropfile, FormSection } from "components";
import { Dialog, Switch } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import type { StoreSheetLoadResult } from "stores";
import { SHEET_SECTION } from "./network";
import { StoreSheetLoad } from "./StoreSheetLoad";

interface Props {
  merchantId: number;
  open: boolean;
  /** How "Sobrescrever redes" stands at first. */
  override?: boolean;
  /**
   * The caller names the button, which serves both to cancel before a load and to leave after it.
   */
  closeLabel: string;
  onClose: () => void;
}

export const StoreSheetLoadDialog = observer(function StoreSheetLoadDialog(props: Props) {
  const { merchantId, open, override = false, closeLabel, onClose } = props;
  // Made once per mount, so a later change of merchantId or override does not reach it. It also
  // outlasts closing, as the parent only turns open off.
  const [load] = useState(() => new StoreSheetLoad(merchantId, override));
  // A load cannot be called back, so its outcome is waited for.
  const isLoading = load.running === "load";

  // Also called by the dialog itself, not only by the button, so the disabled button alone would
  // not keep it open during a load.
  const handleClose = () => {
    if (isLoading) return;
    // Drops the result and any preview still on its way, but keeps the sheet and the switch for
    // the next opening. Confirming then needs the sheet to be set anew, as there is no result.
    load.clear();
    onClose();
  };
  // The confirm button needs a result, and each run clears the result first, so it is disabled
  // from the press until the answer and cannot send a load twice. It goes away once the load is
  // confirmed.
  const actions = (
    <>
      <Button disabled={isLoading} onClick={handleClose}>
        {closeLabel}
      </Button>
      {!load.confirmed && (
        <Button variant="contained" autoFocus disabled={!load.result} onClick={load.confirm}>
          Confirmar
        </Button>
      )}
    </>
  );
  return (
    <Dialog open={open} fullWidth aria-label={SHEET_SECTION.title} actions={actions} onClose={handleClose}>
      <FormSection {...SHEET_SECTION} paper={false} padding={false}>
        <Dropfile
          sheetOnly
          value={load.sheet}
          error={load.error}
          disabled={isLoading}
          onUploadFinish={load.setSheet}
        />
        <ColumnHelp
          heading="O arquivo pode ter colunas com os seguintes nomes:"
          columns="CNPJ*, CODIGO, NOME, ID_FORNECEDOR"
        />
        {load.running && <LinearProgress aria-label="Carregando..." />}
        {load.result && <Outcome result={load.result} />}
        <Switch
          label="Sobrescrever redes"
          fullWidth={false}
          checked={load.override}
          onChange={load.setOverride}
        />
      </FormSection>
    </Dialog>
  );
});

/**
 * Serves the preview and the load alike: the lines on created and failed stores appear only if the
 * result has a truthy create. The details may be absent, which gives empty inner lists. Each is an
 * object keyed by store, whose value is the failure in one and the present network in the other.
 */
function Outcome({ result }: { result: StoreSheetLoadResult }) {
  return (
    <Typography component="ul" variant="body2" sx={{ m: 0, pl: 3, lineHeight: 1.8 }}>
      <li>Total de lojas: {result.total}</li>
      {!!result.create && (
        <>
          <li>Total de lojas criadas: {result.created}</li>
          <li>
            Falha na criação: {result.faildAdd}
            <ul>
              {Object.entries(result.faildAddDetail ?? {}).map(([store, detail]) => (
                <li key={store}>
                  {store}{" "}
                  <Button size="small" onClick={() => console.log(detail)}>
                    Console Log
                  </Button>
                </li>
              ))}
            </ul>
          </li>
        </>
      )}
      <li>Lojas que já estão cadastradas: {result.alreadyExist}</li>
      <li>Lojas que precisam ser cadastradas: {result.willBeAdded}</li>
      <li>
        Lojas que precisam mudar de Rede: {result.alreadyExistOtherMerchant}
        <ul>
          {Object.entries(result.alreadyExistOtherMerchantDetail ?? {}).map(([store, network]) => (
            <li key={store}>{`${store} ${network}`}</li>
          ))}
        </ul>
      </li>
    </Typography>
  );
}
