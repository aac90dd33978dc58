import { figure, RealmStore } from "@trevon/core";
import { CustomRealmOptions } from "draft";
import { pointsName } from "shared/rewards/prices";
import type { CampaignRecord, QuizDetail } from "stores";

/** What passing the quiz brings: "40 Zerins", or what the campaign calls it. */
export function quizReward({ customOptions }: CampaignRecord, { reward }: QuizDetail) {
  const points = figure(reward * RealmStore.walletQuotation);
  return customOptions?.customReward || `${points} ${pointsName(reward, CustomRealmOptions.walletName())}`;
}
