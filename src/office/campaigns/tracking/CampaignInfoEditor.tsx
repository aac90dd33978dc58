/*
 * Shows the main data of a campaign and lets them be edited in place. Changes to the fields gather
 * in a CampaignInfoEdits object, whose effective values are what the boxes draw, and they are
 * submitted or undone together. The picture goes its own way and is saved at once. Cloning asks
 * for two new dates, has the store make the copy and then moves on to the copy's page.
 */
import Copy from "@mui/icons-material/ContentCopy";
import { Box, Button, Stack, Typography } from "@mui/material";
import { DayFormatter, UserStore, useRouter } from "@trevon/core";
import { Dropfile, FormSection, InfoBox } from "components";
import { Autocomplete2, DateField, RegulationDialog, Switch, TextField, useAction } from "draft";
import { observer } from "mobx-react-lite";
import { useMemo, useState } from "react";
import { type CampaignRecord, campaignsStore, type Rule, rulesStore } from "stores";
import { FieldRow } from "../common/FieldRow";
import { FormDialog } from "../common/FormDialog";
import { periodText } from "../common/periodText";
import { CampaignInfoEdits } from "./CampaignInfoEdits";
import { type BlockProps, EditFields, PendingButtons, usePendingSave } from "./pendingEdits";
import { saveCampaign } from "./saveCampaign";

export const CampaignInfoEditor = observer(function CampaignInfoEditor({
  campaign,
}: Pick<BlockProps, "campaign">) {
  const router = useRouter();
  // Memoised so that a redraw keeps the pending changes. Another campaign object brings a new set
  // of edits, and what was pending on the old one is no longer shown.
  const edits = useMemo(() => new CampaignInfoEdits(campaign), [campaign]);
  const { busy, isSending, outcome, submit } = usePendingSave(edits.handleUndo);
  // One state serves both dialogs, so they cannot be open together, and null means that neither
  // is.
  const [opened, setOpened] = useState<"clone" | "regulation" | null>(null);
  const close = () => setOpened(null);
  // field is taken off its object here, and handleUndo and handleSubmit are passed on as bare
  // functions. They have to keep working when detached from edits, as bound or arrow members do.
  const { effective, field } = edits;
  // The status switch records a pending edit like the text fields do, so it takes effect with the
  // submit. The determinationDate box is drawn just where there is an effective date. The
  // regulation dialog and its button go by the rule on the campaign, not by a pending choice. The
  // clone dialog is mounted only while open, so each opening begins with untouched dates.
  return (
    <FormSection md={7} title={`Campanha  ${campaign.id}`}>
      <Box sx={{ display: "grid", gap: 2, gridTemplateColumns: "minmax(0, 2fr) minmax(170px, 1fr)" }}>
        <Stack spacing={1.25}>
          <FieldRow min={110}>
            <InfoBox title="Id" value={campaign.id} />
            <InfoBox
              title="Status da campanha"
              value={
                <Box sx={{ display: "flex", alignItems: "center", height: 27 }}>
                  <Switch
                    label={effective.enabled ? "Ativa" : "Inativa"}
                    checked={effective.enabled}
                    onChange={(enabled) => edits.handleChange({ enabled })}
                  />
                </Box>
              }
            />
          </FieldRow>
          <InfoBox
            title="Nome"
            value={effective.name}
            editable={
              <EditFields heading="Editar nome da campanha">
                <TextField multiline maxRows={4} label="Novo nome" {...field("name")} />
              </EditFields>
            }
          />
          <InfoBox title="Fornecedor" value={campaign.g("company.name")} />
        </Stack>
        <Stack spacing={1.25}>
          <CampaignPicture campaign={campaign} />
          <Button
            variant="outlined"
            endIcon={<Copy />}
            sx={{ px: 1 }}
            // The copy is made of what is stored, and takes the place of this page: edits of other blocks end with it.
            disabled={busy || !edits.disabledButton}
            onClick={() => router.depart(() => setOpened("clone"))}
          >
            Clonar campanha
          </Button>
        </Stack>
      </Box>
      <div>
        <InfoBox
          title="Período de campanha"
          value={periodText(effective.campaignStart, effective.campaignEnd)}
          editable={
            <EditFields heading="Editar período da campanha">
              <DateField label="Início de campanha" {...field("campaignStart")} />
              <DateField label="Fim de campanha" {...field("campaignEnd")} />
            </EditFields>
          }
        />
        {effective.determinationDate && (
          <InfoBox
            title="determinationDate"
            value={DayFormatter(effective.determinationDate)}
            editable={
              <EditFields heading="Editar determinationDate">
                <DateField label="determinationDate" {...field("determinationDate")} />
              </EditFields>
            }
          />
        )}
        <InfoBox
          title="Período de validação (dias)"
          value={effective.validationPeriod?.toString()}
          editable={
            <EditFields heading="Editar período de validação">
              <TextField
                autoFocus
                type="number"
                label="Período de validação"
                {...field("validationPeriod")}
              />
            </EditFields>
          }
        />
        <InfoBox
          title="Regulamento"
          value={effective.rule?.name}
          actionLabel={campaign.g("rule") && "Ver regulamento"}
          action={() => setOpened("regulation")}
          editable={
            <EditFields heading="Editar regulamento">
              <Autocomplete2
                label="Regulamento"
                Store={rulesStore}
                initialValue={effective.rule}
                // It also reports what it begins with, which others may have changed since.
                onSelectItem={(rule) =>
                  rule?.id !== effective.rule?.id && edits.handleChange({ rule: rule as Rule | undefined })
                }
              />
            </EditFields>
          }
        />
      </div>
      <PendingButtons
        disabled={edits.disabledButton}
        busy={busy}
        isSending={isSending}
        onUndo={edits.handleUndo}
        onSubmit={() => submit(edits.handleSubmit)}
      />
      {outcome}
      <RegulationDialog open={opened === "regulation"} rule={campaign.g("rule.rule")} onClose={close} />
      {opened === "clone" && <CloneDialog id={campaign.id} {...effective} onClose={close} />}
    </FormSection>
  );
});

/** Unlike the other fields it is saved as soon as it changes. */
const CampaignPicture = observer(function CampaignPicture({ campaign }: Pick<BlockProps, "campaign">) {
  const action = useAction();
  // Three cases: a new picture is sent right away, null on a campaign without a picture does
  // nothing, and null on one that has a picture is sent after a confirmation.
  const handleUpdatePictureCampain = (picture: string | null) => {
    // Shared by replacing and removing, where a null picture is what removes it.
    const send = () => saveCampaign(campaign, () => ({ picture }));
    if (picture) return action.run({ send });
    if (!campaign.g("picture")) return;
    const message =
      "Tem certeza de que deseja remover a imagem da camapanha?\n" +
      "Esta ação afetará a visibilidade da campanha e não poderá ser desfeita.";
    action.run({
      question: { message, disagreeButtonMessage: "Não remover", agreeButtonMessage: "Desejo remover" },
      send,
    });
  };
  // The drop area is disabled while a save is running, so a second picture cannot be sent on top
  // of the first.
  return (
    <>
      <Dropfile
        imageOnly
        label="Selecione a imagem da Campanha"
        value={campaign.g("picture")}
        disabled={action.busy || UserStore.adminLogin}
        onUploadFinish={handleUpdatePictureCampain}
      />
      {action.dialogs}
    </>
  );
});

/**
 * The two campaign dates are the old period, used for display, and do not reach the clone unless
 * they are given anew.
 */
type CloneProps = Pick<CampaignRecord, "id" | "campaignStart" | "campaignEnd"> & { onClose: () => void };

function CloneDialog({ id, campaignStart, campaignEnd, onClose }: CloneProps) {
  const router = useRouter();
  const action = useAction();
  // The fields begin at the old period, but both dates have to be given anew.
  const [start, setStart] = useState<string | null>();
  // Each date has three states: undefined is untouched and shows the old date, null has been
  // cleared and shows an empty field, and a text is the new date. The fields therefore test for
  // undefined, as falling back on null as well would bring the old date back after clearing.
  const [end, setEnd] = useState<string | null>();
  // Repeats the condition of the confirm button, which also narrows both dates to strings for the
  // compiler. With either of them untouched or cleared, nothing is sent.
  const submitCampaignClone = () =>
    start &&
    end &&
    action.run({
      // The keys are spelt as the store's clone method takes them, so they have to be changed
      // together with it.
      send: () =>
        campaignsStore.clone({ campainCloneStart: start, campaignCloneEnd: end, originalCampaignId: id }),
      // Swaps the last part of the current path, along with any slashes after it, for the id of
      // the copy: /campaigns/12/ becomes /campaigns/57. This relies on the page's path ending in
      // the campaign id.
      onSuccess: (cloneId) => router.push(router.pathname.replace(/[^/]+\/*$/, String(cloneId))),
    });
  return (
    <>
      <FormDialog
        title="Clonar campanha"
        busy={action.busy}
        isPressed={action.isPressed}
        disabled={!start || !end}
        onConfirm={submitCampaignClone}
        onClose={onClose}
      >
        <Typography color="textSecondary">Escolha as duas datas da nova campanha.</Typography>
        <FieldRow>
          <DateField
            label="Início da nova campanha"
            value={start === undefined ? campaignStart : start}
            onChange={setStart}
          />
          <DateField
            label="Fim da nova campanha"
            value={end === undefined ? campaignEnd : end}
            onChange={setEnd}
          />
        </FieldRow>
      </FormDialog>
      {action.dialogs}
    </>
  );
}
