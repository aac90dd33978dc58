import { RealmStore } from "@trevon/core";
import type { AwardRecord } from "stores";

/** Plural and singular of the realm's points. */
export type WalletName = readonly [string?, string?];

/** The name that follows an amount of money once it is shown in points. */
export const pointsName = (amount: number | string | undefined, [plural, singular]: WalletName) =>
  Number(amount) * RealmStore.walletQuotation === 1 ? singular : plural;

export function lowestPrice({ awardOptions }: AwardRecord) {
  return awardOptions?.length ? Math.min(...awardOptions.map(({ price }) => price)) : 0;
}
