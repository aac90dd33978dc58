import type { CampaignRecord, Participation, UserRecord } from "stores";

/** What every card of a campaign that somebody takes part in is given. */
export interface CardProps {
  campaign: CampaignRecord;
  campaignUser: Participation;
  /** A test user whose view the office looks at: the card then leads nowhere. */
  user?: UserRecord;
  /** The participant wants to register a sale that needs more than one field. */
  onRegister?: () => void;
  /** The budget is shown once for the whole banner. */
  hideBudget?: boolean;
}

const isOneOf =
  (...keys: string[]) =>
  ({ campaignType }: CampaignRecord) =>
    keys.includes(campaignType?.key ?? "");

export const isRanking = isOneOf("RANKING", "RANKING_LOJA");
export const hasTargetOnly = isOneOf("META", "META_LOJA");
/** Their cards draw the targets with all thresholds. */
export const hasLadder = isOneOf("META_FAIXA", "VENDEU_GANHOU_FAIXA");
