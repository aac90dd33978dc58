import { RealmStore } from "@trevon/core";
import type { AwardRecord } from "stores";

/** Plural and singular of the realm's points. */
export type WalletName = readonly [string?, string?];

/** The name that follows an amount of money once it is shown in points. */
export const pointsName = (amount: number | string | undefined, [plural, singular]: WalletName) =>
  Number(amount) * RealmStore.walletQuotation === 1 ? singular : plural;

/** Of an award with open values, the lowest of these. */
export function lowestPrice({ allowCustomValue, min, awardOptions }: AwardRecord) {
  if (allowCustomValue) return Math.max(min ?? 1, 1);
  return awardOptions?.length ? Math.min(...awardOptions.map(({ price }) => price)) : 0;
}
