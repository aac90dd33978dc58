/*
 * Shows the audience of a campaign and lets a master choose another one. The choice is held as a
 * pending edit until it is undone or submitted, and submitting stores its id on the campaign.
 * Meanwhile the id and name are already those of the choice, while the filters below still belong
 * to the audience on the campaign.
 */
import { FormSection, InfoBox } from "components";
import { Autocomplete2 } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { isMaster } from "shared/roles";
import { type Audience, audiencesStore } from "stores";
import { AudienceFilters } from "../audiences/AudienceFilterPanel";
import type { PanelState } from "../common/Panel";
import { type BlockProps, EditFields, PendingButtons, usePendingSave } from "./pendingEdits";
import { saveCampaign } from "./saveCampaign";

interface Props extends BlockProps {
  panel: (key: string) => PanelState;
}

export const CampaignAudienceEditor = observer(function CampaignAudienceEditor(props: Props) {
  const { campaign, panel, handleInitCampaign } = props;
  // Undefined means that nothing is pending, which also disables the buttons.
  const [edited, setEdited] = useState<Audience>();
  const handleUndo = () => setEdited(undefined);
  const { busy, isSending, outcome, submit } = usePendingSave(handleUndo);
  const { audience, audienceId, companyId } = campaign.attributes;
  const shown = edited ?? audience;

  // The edit is dropped last, so the chosen name stays on screen until the campaign has been
  // initialised again, and a failed save leaves it pending. The comparison is with the audience
  // that was submitted: if B is picked while A is being saved, B stays as the next pending edit.
  const handleSubmit = () =>
    submit(async () => {
      await saveCampaign(campaign, () => ({ audienceId: edited?.id }));
      await handleInitCampaign();
      // Another one may have been chosen meanwhile.
      setEdited((chosen) => (chosen === edited ? undefined : chosen));
    });
  // Offers the audiences of the campaign's own company. Clearing the field leaves nothing pending,
  // so the display falls back to the audience on the campaign.
  const picker = (
    <EditFields heading="Editar Audiência">
      <Autocomplete2
        label="Audiência"
        Store={audiencesStore}
        filter={{ companyId }}
        initialValue={shown}
        // It also reports what it begins with, which others may have changed since.
        onSelectItem={(chosen) => chosen?.id !== shown?.id && setEdited(chosen as Audience | undefined)}
      />
    </EditFields>
  );
  return (
    <FormSection md={5} span title="Audiência">
      <div>
        <InfoBox title="Id" value={edited?.id ?? audienceId} editable={isMaster() && picker} />
        <InfoBox title="Nome" value={shown?.name} />
      </div>
      <AudienceFilters audience={audience} panel={panel} />
      {isMaster() && (
        <PendingButtons
          disabled={!edited}
          busy={busy}
          isSending={isSending}
          onUndo={handleUndo}
          onSubmit={handleSubmit}
        />
      )}
      {outcome}
    </FormSection>
  );
});
