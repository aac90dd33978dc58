/*
 * Defines the card for each campaign type and maps the type's key to it. The cards share one
 * pattern: CampaignCardBase is the frame, CampaignStatsRow inside it gets labels and values
 * fitting the type, and a footer adds what else is needed, such as days or a ladder. Values are
 * read from the participation and its targets within observers, so the figures change when those
 * arrive. The range cards share Ladder, which differs only in the function that turns targets into
 * props.
 */
import { Skeleton } from "@mui/material";
import { useRouter } from "@trevon/core";
import { observer } from "mobx-react-lite";
import type { ComponentProps, ComponentType, ReactNode } from "react";
import type { CardProps } from "shared/campaign/cardProps";
import { meanRate, targetsOf, targetsReached } from "shared/campaign/progress";
import type { TargetProgress } from "stores";
import ProgressDisplayer from "../ProgressDisplayer";
import { CampaignCardBase } from "./CampaignCardBase";
import { CampaignStatsRow } from "./CampaignStatsRow";
import { DailyCampaignDays } from "./DailyCampaignDays";
import { toBar, toLadder } from "./ranges";
import { earnings, NO_TARGET, Participants } from "./statistics";

const SaleCampaignCard = observer(function SaleCampaignCard(props: CardProps & { footer?: ReactNode }) {
  // An empty override counts as none, because the label is chosen with ||.
  const { overrideSalesLabel } = props.campaign.customOptions ?? {};
  const sales = props.campaign.campaignType?.key === "CONVIDE_AMIGO" ? "Convites" : "Vendas";
  return (
    <CampaignCardBase {...props}>
      <CampaignStatsRow {...props} centerLabel={overrideSalesLabel || sales} rightLabel="Acúmulo" />
    </CampaignCardBase>
  );
});

const DailyTargetCampaignCard = (props: CardProps) => (
  <SaleCampaignCard {...props} footer={<DailyCampaignDays campaignUser={props.campaignUser} />} />
);

/** A click leads to the questions. Managers have none to answer: they come to the detail. */
const QuizCampaignCard = observer(function QuizCampaignCard(props: CardProps) {
  const router = useRouter();
  const openQuiz = () => router.push(`/quiz/${props.campaign.id}`);
  // With a user given, the card is seen from the view of a test user and must not open the quiz.
  // Undefined leaves the click to CampaignCardBase.
  const hasQuestions = !props.user && !props.campaignUser.g("isManager");
  return (
    <CampaignCardBase {...props} handleMainClick={hasQuestions ? openQuiz : undefined}>
      <CampaignStatsRow {...props} centerLabel="Tentativas" rightLabel="Acúmulo" />
    </CampaignCardBase>
  );
});

const RankingCampaignCard = observer(function RankingCampaignCard(props: CardProps) {
  // The default of 0 applies to undefined only. A null reward stays null, and CampaignStatsRow
  // then shows countPre in its place.
  const { isManager, position, reward = 0, target } = props.campaignUser.attributes;
  // A position comes before both other forms. As a percentage, a reward of 170 with a target of
  // 200 gives "85.00"; a target of 0 gives "-" instead of a division by zero.
  const score = position
    ? { centerLabel: "Posição", centerValue: `${position}º` }
    : props.campaign.customOptions?.percentagePoints
      ? { centerLabel: "% Meta", centerValue: target ? ((100 * (reward ?? 0)) / target).toFixed(2) : "-" }
      : { centerLabel: "Pontos", centerValue: reward };
  // A manager has no score of their own: without the spread there is no centerLabel, and the
  // centre box is left out.
  return (
    <CampaignCardBase {...props}>
      <CampaignStatsRow
        {...props}
        {...(!isManager && score)}
        rightLabel={isManager ? "Elegíveis" : "Participando"}
        rightValue={<Participants campaignUser={props.campaignUser} />}
      />
    </CampaignCardBase>
  );
});

const TargetCampaignCard = observer(function TargetCampaignCard(props: CardProps) {
  const { campaign, campaignUser } = props;
  // The first target decides for the whole card. A circular one shows how often something was
  // counted, since a share would say little about a target that starts over.
  const isCircular = targetsOf(campaignUser)?.[0]?.targetGroup.isCircular;
  const hasElement = campaign.campaignElements?.some(
    ({ type, visibleInCard }) => type === "PROGRESS_BAR" && visibleInCard,
  );
  // The message needs a target of exactly 0, so it does not appear while the target is undefined.
  // A progress bar visible in the card also suppresses it, as there is then something to show.
  return (
    <CampaignCardBase {...props}>
      <CampaignStatsRow
        {...props}
        centerLabel="Progresso"
        centerValue={isCircular ? campaignUser.g("count") : targetsReached(campaignUser)}
        {...earnings(props)}
        blockMessage={campaignUser.g("target") === 0 && !hasElement ? NO_TARGET : undefined}
      />
    </CampaignCardBase>
  );
});

interface LadderProps extends Pick<CardProps, "campaign" | "campaignUser"> {
  /**
   * Must accept an empty list as well, since Ladder calls it as soon as the targets are known.
   */
  read: (targets: TargetProgress[]) => ComponentProps<typeof ProgressDisplayer>;
}

/** The targets with their thresholds; before they are there, a place as high as they will be. */
const Ladder = observer(function Ladder({ campaign, campaignUser, read }: LadderProps) {
  const targets = targetsOf(campaignUser);
  if (targets) return <ProgressDisplayer {...read(targets)} />;
  // A row takes 34 pixels as a checkbox and 79 otherwise, on top of a base of 14: one of each
  // gives 14 + 34 + 79 = 127. Without target groups a single large row is assumed, which gives 93.
  const rows = campaign.targetGroups?.map(({ indicatorRenderer }) =>
    indicatorRenderer === "CHECKBOX" ? 34 : 79,
  );
  const height = (rows ?? [79]).reduce((sum, row) => sum + row, 14);
  return <Skeleton variant="rounded" height={height} animation={false} />;
});

const RangeTargetCampaignCard = observer(function RangeTargetCampaignCard(props: CardProps) {
  const { count, target, eligible, reward } = props.campaignUser.attributes;
  // A target of one unit is either missed or reached, and so would distort the mean.
  const counted = targetsOf(props.campaignUser)?.filter((item) => (item.target ?? 0) > 1) ?? null;
  // Progress is "-" when count or target is 0 or absent. While not eligible the reward is labelled
  // as provisional and highlighted.
  return (
    <CampaignCardBase {...props} footer={<Ladder {...props} read={toLadder} />}>
      <CampaignStatsRow
        {...props}
        centerLabel="Progresso"
        centerValue={count && target ? meanRate(counted) : "-"}
        rightLabel={eligible ? "Acúmulo" : "Provisionado"}
        rightValue={reward}
        highlightRight={!eligible}
      />
    </CampaignCardBase>
  );
});

/**
 * The arrow passes on the item alone, without the index and array that map would add.
 */
const toBars = (targets: TargetProgress[]) => ({ eligibilities: targets.map((item) => toBar(item)) });

const RangeSaleCampaignCard = (props: CardProps) => (
  <CampaignCardBase {...props} footer={<Ladder {...props} read={toBars} />}>
    <CampaignStatsRow {...props} centerLabel="Vendas" rightLabel="Acúmulo" />
  </CampaignCardBase>
);

/** The card of each campaign type. */
export const cards: Record<string, ComponentType<CardProps>> = {
  VENDEU_GANHOU: SaleCampaignCard,
  ATIVOU_GANHOU: SaleCampaignCard,
  ACEITOU_GANHOU: SaleCampaignCard,
  CONVIDE_AMIGO: SaleCampaignCard,
  CLIENTE_OCULTO: SaleCampaignCard,
  PERSONALIZADA: SaleCampaignCard,
  META_DIARIA: DailyTargetCampaignCard,
  QUIZ: QuizCampaignCard,
  RANKING: RankingCampaignCard,
  RANKING_LOJA: RankingCampaignCard,
  META: TargetCampaignCard,
  META_LOJA: TargetCampaignCard,
  META_FAIXA: RangeTargetCampaignCard,
  VENDEU_GANHOU_FAIXA: RangeSaleCampaignCard,
};
