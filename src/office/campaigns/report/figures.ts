/*
 * Turns the status summary of a campaign into labelled counts for the report. The funnel splits
 * the audience into stages and drops the empty ones, whereas the counters keep their zeros. Both
 * choose between a quiz and a sales wording, and both derive the participants without an answer
 * through the same subtraction.
 */
import {
  type AudienceUser,
  CAMPAIGN_USER_STATUS,
  type CampaignRecord,
  type CampaignStatusResume,
} from "stores";

type Figure = [label: string, count: number];

export const isQuiz = ({ campaignType }: Pick<CampaignRecord, "campaignType">) =>
  campaignType?.key === "QUIZ";

/**
 * Those who answered are either awarded or not, so the rest of the participants is still to
 * answer: 10 participants with 3 awarded and 2 not leave 5.
 */
const unanswered = (resume: CampaignStatusResume) =>
  resume.participantsCount - resume.quizAward - resume.quizNotAward;

/** How far the audience has come, from those who never looked to those who were paid. */
export function funnelStages(resume: CampaignStatusResume, absent: AudienceUser[], quiz: boolean): Figure[] {
  // Looks at the first campaign entry of a user. Someone without an entry matches no status and is
  // counted in neither stage that uses this.
  const inStatus = (id: number) =>
    absent.filter(({ campaignUsers }) => campaignUsers?.[0]?.campaignUserStatusId === id).length;
  const {
    usersWithSalesCount: sold,
    usersWithSalesCountValid: valid,
    usersWithSalesCountPayd: paid,
  } = resume;
  // The sales counts are turned into stages by subtracting the next one from each: 7 sold, 4 valid
  // and 4 paid give 3, 0 and 4.
  const participating: Figure[] = quiz
    ? [
        ["Participa - Mas não respondeu", unanswered(resume)],
        ["Respondeu - Não premiados", resume.quizNotAward],
        ["Respondeu - Premiados", resume.quizAward],
      ]
    : [
        ["Participa - Sem venda", resume.participantsCount - sold],
        ["Participa - Com venda processando ou rejeitada", sold - valid],
        ["Participa - Com venda validada", valid - paid],
        ["Participa - Com prêmio entregue", paid],
      ];
  const stages: Figure[] = [
    ["Não visualizada - Usuários inativos", resume.notVisualizedCount],
    ["Não visualizada - Usuários ativos", resume.activeNotVisualizedCount],
    ["Visualiza - Mas não interagiu", inStatus(CAMPAIGN_USER_STATUS.active)],
    ["Rejeita", inStatus(CAMPAIGN_USER_STATUS.rejected)],
    ...participating,
  ];
  // Negative differences go along with the zeros: 5 participants against 7 with sales would give
  // -2, and that stage disappears.
  return stages.filter(([, count]) => count > 0);
}

/** The counters of the summary, but for the points. */
export function counters(resume: CampaignStatusResume, campaign: CampaignRecord): Figure[] {
  const audience: Figure[] = [
    ["Potencial de alcance", resume.audienceRange],
    ["Usuários participando", resume.participantsCount],
  ];
  // Has to be added before the lists below spread the audience, so that it stands third, ahead of
  // the quiz or sales counters.
  if (campaign.hasEligibility) audience.push(["Usuários elegíveis", resume.eligibilityCount]);
  return isQuiz(campaign)
    ? [
        ...audience,
        ["Tentativas realizadas", resume.quizAttempTotal],
        ["Tentativas realizadas dos premiados", resume.quizAttempAward],
        ["Usuários premiados", resume.quizAward],
        ["Usuários não premiados", resume.quizNotAward],
        ["Não responderam", unanswered(resume)],
      ]
    : [
        ...audience,
        ["Vendas registradas", resume.salesCount],
        ["Vendas processando", resume.salesCountProcessing],
        ["Vendas aprovadas", resume.salesCountValid],
        ["Vendas reprovadas", resume.salesCountRejected],
        ["Produtos premiados", resume.salesCountPayd],
      ];
}
