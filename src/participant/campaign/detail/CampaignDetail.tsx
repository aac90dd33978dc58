/*
 * Puts together the page of one campaign for a participant, from the header and the summary to the
 * targets, the budget, the block for the campaign's type and the footer's dialogs. The
 * participation comes in as a model with its campaign, and the page loads what is still lacking.
 * Results kept on the participation are used again when they are already there, while those in
 * campaignsStore are emptied on unmount. Stores and Days load their own data, and are mounted only
 * for the roles and campaign types that show them.
 */
import { Paper } from "@mui/material";
import { DateFormatter, DayFormatter, useLoad } from "@trevon/core";
import {
  CampaignBudgetCard,
  CampaignDetailHeader,
  CampaignDetailSubheader,
  CampaignElementTarget,
  FooterBar,
  InfoDialog,
  LoadFailures,
  MaxReward,
  RegulationDialog,
  RichText,
} from "draft";
import { observer } from "mobx-react-lite";
import { useLayoutEffect, useState } from "react";
import { hasLadder, hasTargetOnly, isRanking } from "shared/campaign/cardProps";
import { campaignsStore, type Participation } from "stores";
import { makeStyles } from "tss-react/mui";
import { AbandonButton } from "../AbandonButton";
import { Notice, Page, Section } from "../Section";
import { ManagerStoresPanel } from "../sales/ManagerStoresPanel";
import { StoreTargetFilter } from "../sales/StoreTargetFilter";
import { CampaignContent } from "./CampaignContent";
import { DailyTargetTable } from "./DailyTargetTable";
import { ESTATE_AGENCIES, isInRealm, resolveSubheader } from "./summary";
import { TargetsPanel } from "./TargetsPanel";

interface Props {
  /**
   * Has to carry its campaign already, since the code reads it without a check for null.
   */
  campaignUser: Participation;
}

const useStyles = makeStyles()((theme) => ({
  banner: {
    padding: theme.spacing(1.5, 2),
    borderRadius: 6,
    background: theme.palette.primary.main,
    color: theme.palette.primary.contrastText,
    fontSize: 18,
  },
  instructions: {
    padding: theme.spacing(1, 2),
    fontSize: 13,
    color: theme.palette.text.secondary,
    "& > *": { margin: theme.spacing(1, 0) },
  },
}));

/** Where the participant stands in a campaign, what it brings, and what is still to be sold. */
export const CampaignDetail = observer(function CampaignDetail({ campaignUser }: Props) {
  const { classes } = useStyles();
  const [modalInstrucoes, setModalInstrucoes] = useState(false);
  const [modalRegulamento, setModalRegulamento] = useState(false);
  const { isManager, customMessage, positionAll } = campaignUser.attributes;
  const campaign = campaignUser.g("campaign")!;
  const { id, name, customOptions, campaignType, instructions, maxReward } = campaign;

  // The header reads the answer from lastValidationDateResult, through lastUpdate.
  useLoad(() => campaignsStore.lastValidationDate(id), [id]);
  // Who comes from the home brings along what the cards have loaded.
  useLoad(() => {
    // Only campaigns with eligibility, a target or a ladder need this result. CampaignContent
    // shows a skeleton for a ladder until it is there.
    const isNeeded = campaign.hasEligibility || hasTargetOnly(campaign) || hasLadder(campaign);
    return isNeeded && !campaignUser.resolveTargetResult ? campaignUser.resolveTarget?.() : undefined;
  }, [campaignUser, campaign]);
  useLoad(() => {
    // Compared with null and not just tested for truth, so that a count of 0 would pass as loaded
    // and not be requested again.
    const isNeeded = isRanking(campaign) && campaignUser.participantsCountResult === null;
    return isNeeded ? campaignUser.participantsCount?.() : undefined;
  }, [campaignUser, campaign]);
  // Before the next screen begins to load.
  useLayoutEffect(
    () => () =>
      campaignsStore.assign({
        storesResult: [],
        productsResult: [],
        userSalesResult: [],
        lastValidationDateResult: [],
        rankingResult: null,
        prizesResult: null,
      }),
    [],
  );

  // Until the budget has been resolved this is false, so the section already stands while its card
  // waits for the figures.
  const isBudgetHidden = campaignUser.resolveBudgetResult?.indicatorRenderer === "HIDDEN";
  // The campaign must have a budget and the participation a way to resolve it. The double negation
  // matters in the JSX below, where React would print a bare 0.
  const hasBudget = !!campaign.hasBudget && campaignUser.resolveBudget && !isBudgetHidden;
  // A missing list becomes an empty one, so the check of the length below is enough to drop the
  // whole section.
  const elements = campaign.campaignElements?.filter(({ type }) => type !== "RESUME") ?? [];
  return (
    <>
      <Page>
        <CampaignDetailHeader
          campaign={campaign}
          campaignName={name}
          img={campaign.picture}
          validationPeriod={campaign.validationPeriod}
          type={customOptions?.overrideTypeName || campaignType?.name}
          lastUpdate={lastUpdate(campaignsStore.lastValidationDateResult)}
          beginning={DayFormatter(campaign.campaignStart)}
          ending={DayFormatter(campaign.campaignEnd)}
        />
        <LoadFailures />
        {campaign.message && <div className={classes.banner}>{campaign.message}</div>}
        {customMessage && <div className={classes.banner}>{customMessage}</div>}
        {Boolean(maxReward) && (
          <MaxReward value={maxReward!} bySale={campaignType?.key === "VENDEU_GANHOU"} />
        )}
        {!customOptions?.hideResume && (
          <Section title="Resumo">
            <CampaignDetailSubheader info={resolveSubheader(campaignUser)} />
          </Section>
        )}
        {campaignType?.key === "PERSONALIZADA" && instructions && (
          <Paper variant="outlined">
            <RichText className={classes.instructions}>{instructions}</RichText>
          </Paper>
        )}
        {isRanking(campaign) && !isManager && !positionAll && (
          <Notice>
            Você aceitou a campanha recentemente, em breve sua posição no ranking será atualizada.
          </Notice>
        )}
        <TargetsPanel campaignUser={campaignUser} />
        {hasBudget && (
          <Section title="Orçamento">
            <CampaignBudgetCard campaignUser={campaignUser} />
          </Section>
        )}
        {!!isManager && <Stores campaignUser={campaignUser} />}
        <CampaignContent campaignUser={campaignUser} />
        {elements.length > 0 && (
          <Section title="Informações complementares">
            {elements.map((element) => (
              <CampaignElementTarget key={element.id} element={element} />
            ))}
          </Section>
        )}
        {campaignType?.key === "META_DIARIA" && !isManager && <Days campaignUser={campaignUser} />}
        <AbandonButton campaignId={id} />
      </Page>
      <InfoDialog open={modalInstrucoes} title="Instruções" onClose={() => setModalInstrucoes(false)}>
        {instructions ? <RichText>{instructions}</RichText> : "Esta campanha não tem instruções."}
      </InfoDialog>
      <RegulationDialog
        open={modalRegulamento}
        rule={campaign.rule?.rule}
        onClose={() => setModalRegulamento(false)}
      />
      <FooterBar
        secondaryButton={Boolean(campaign.ruleId)}
        secondaryLabel="Regulamento"
        onSecondaryClick={() => setModalRegulamento(true)}
        tertiaryButton={instructions !== ""}
        tertiaryLabel="Instruções"
        onTertiaryButtonClick={() => setModalInstrucoes(true)}
      />
    </>
  );
});

/** Nothing before the answer, "-" when no sale has been validated yet. */
function lastUpdate(date: string | null | never[]) {
  // The list is what the cleanup puts in the store, so it stands for "no answer yet"; an answer is
  // a string or null.
  if (Array.isArray(date)) return null;
  // Only text that begins like a year, such as "2026-01-02", goes through DateFormatter. Other
  // text is shown as it came, and null or an empty string gives "-".
  return /^\d{4}-/.test(date ?? "") ? DateFormatter(date) : date || "-";
}

/**
 * Mounted for managers only. Outside the one realm they all get the panel of stores; inside it
 * just a single campaign has a section, with a filter in place of the panel.
 */
const Stores = observer(function Stores({ campaignUser }: Props) {
  const id = campaignUser.g("campaignId");
  // Has to stay above the returns below, as hooks must run in the same order on every render.
  const { loaded } = useLoad(() => campaignsStore.stores(id), [id]);
  const stores = campaignsStore.storesResult;
  if (!isInRealm("melvo_campanhas")) {
    return (
      <Section title="Lojas">
        <ManagerStoresPanel data={stores} busy={!loaded} />
      </Section>
    );
  }
  // An empty list counts only once it has loaded. Before that the section stays and shows itself
  // as busy, or it would be missing until the stores arrive.
  if (id !== ESTATE_AGENCIES || (loaded && stores.length === 0)) return null;
  return (
    <Section title="Imobiliárias">
      <StoreTargetFilter data={stores} busy={!loaded} />
    </Section>
  );
});

/**
 * The days are kept on the participation, so coming back to the same one asks for nothing again.
 * The table gets null as long as there is no answer, which keeps that apart from an empty list.
 */
const Days = observer(function Days({ campaignUser }: Props) {
  // An empty list is an answer too.
  useLoad(() => (campaignUser.detailResult ? undefined : campaignUser.detail?.()), [campaignUser]);
  return (
    <Section title="Meta diária">
      <DailyTargetTable data={campaignUser.detailResult ?? null} />
    </Section>
  );
});
