import { RealmStore } from "@trevon/core";
import { CustomRealmOptions } from "draft";
import { figure } from "shared/format/numbers";
import type { CampaignRecord, QuizDetail } from "stores";

/** What passing the quiz brings: "40 Zerins", or what the campaign calls it. */
export function quizReward({ customOptions }: CampaignRecord, { reward }: QuizDetail) {
  const [plural, singular] = CustomRealmOptions.walletName();
  const points = reward * (RealmStore.walletQuotation || 1);
  return customOptions?.customReward || `${figure(points)} ${points === 1 ? singular : plural}`;
}
