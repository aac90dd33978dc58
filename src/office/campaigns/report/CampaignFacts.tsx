/*
 * Shows the basic facts of a campaign in a side panel, with dialogs for the campaign type, the
 * audience and the regulation. The info boxes and the dialogs are tied by one piece of state that
 * names the open dialog. The panel changes nothing itself: editing is a link to another page,
 * drawn for the owning company and for masters. The audience dialog has its own component, which
 * shows the audience's filters.
 */
import Edit from "@mui/icons-material/EditOutlined";
import { Button, Stack, Typography } from "@mui/material";
import { useRouter } from "@trevon/core";
import { FormSection, InfoBox } from "components";
import { InfoDialog, RegulationDialog, RichText } from "draft";
import { useState } from "react";
import { isMaster } from "shared/roles";
import type { CampaignRecord } from "stores";
import { AudienceFilters } from "../audiences/AudienceFilterPanel";
import { FieldRow } from "../common/FieldRow";
import { usePanels } from "../common/Panel";
import { periodText } from "../common/periodText";

/**
 * Used twice: as the tip beside the campaign type and as the opening line of its dialog.
 */
const TYPE_TIP = "Define o modelo de regras, apuração e premiação da campanha.";

interface Props {
  campaign: CampaignRecord;
  /** The current company, which may only read the campaigns of others. */
  companyId: number;
}

/** Whose campaign it is, and by which rules it runs. */
export function CampaignFacts({ campaign, companyId }: Props) {
  // Each of these relations may be absent, and its box then gets no value. The audience and
  // regulation boxes also get no action label, as there would be nothing to open. The type box
  // keeps its label, because its dialog shows instructions that come from the campaign itself.
  const { company, campaignType, campaignInput, audience, rule } = campaign;
  const router = useRouter();
  // One name instead of three flags, so two dialogs cannot be open together; null means that all
  // are closed.
  const [opened, setOpened] = useState<"type" | "audience" | "regulation" | null>(null);
  // Gives a dialog the props to spread for its name. Closing sets null whichever dialog asks,
  // which is enough since only one can be open.
  const dialog = (name: typeof opened) => ({ open: opened === name, onClose: () => setOpened(null) });
  // Depends on `enabled` alone: a published campaign may be over or not yet begun, which the
  // period beside it tells.
  const state = campaign.enabled ? "Publicada" : "Não publicada";
  return (
    <FormSection
      md={4}
      span
      title={campaign.internalName}
      subtitle={`${state} - ${periodText(campaign.campaignStart, campaign.campaignEnd)}`}
    >
      <div>
        <InfoBox
          title="Anúnciante"
          info="Nome da empresa que está patrocinando a campanha."
          value={company?.name}
        />
        <InfoBox
          title="Tipo de campanha"
          info={TYPE_TIP}
          value={campaignType?.name}
          actionLabel="Saiba mais"
          action={() => setOpened("type")}
        />
        <InfoBox
          title="Tipo de registro"
          info="Qual dado deve ser registrado pelo usuário no APP."
          value={campaignInput?.name}
        />
        <InfoBox
          title="Audiência"
          info="Quais usuário devem ter acesso a campanha"
          value={audience?.name}
          actionLabel={audience && "Ver Audiência"}
          action={() => setOpened("audience")}
        />
        <InfoBox
          title="Regulamento"
          info="Qual regulamento é exibido para o usuário no momento do aceite da campanha"
          value={rule?.name}
          actionLabel={rule && "Ver regulamento"}
          action={() => setOpened("regulation")}
        />
      </div>
      {(campaign.companyId === companyId || isMaster()) && (
        <Button startIcon={<Edit />} onClick={() => router.push(`/campaigns/list/edit/${campaign.id}`)}>
          Editar campanha
        </Button>
      )}
      <InfoDialog {...dialog("type")} title={campaignType?.name}>
        <Typography color="textSecondary" gutterBottom>
          {TYPE_TIP}
        </Typography>
        <RichText>{campaign.instructions}</RichText>
      </InfoDialog>
      <InfoDialog {...dialog("audience")} title="Relatório de audiência" maxWidth="lg">
        <AudienceReport campaign={campaign} />
      </InfoDialog>
      <RegulationDialog {...dialog("regulation")} rule={rule?.rule} />
    </FormSection>
  );
}

/**
 * Takes `audienceId` from the campaign and not from the audience, so the number shows even if the
 * relation is absent.
 */
function AudienceReport({ campaign: { audience, audienceId, company } }: { campaign: CampaignRecord }) {
  // Held here, so the panels' state belongs to this report and is passed on to the filters.
  const panel = usePanels();
  return (
    <Stack spacing={2}>
      <Typography color="textSecondary">Anúnciante - {company?.name}</Typography>
      <FieldRow>
        <InfoBox title="Nome" info="Nome da audiência." value={audience?.name} />
        <InfoBox title="ID" info="ID da audiência." value={audienceId} />
      </FieldRow>
      <AudienceFilters audience={audience} panel={panel} withExport />
    </Stack>
  );
}
