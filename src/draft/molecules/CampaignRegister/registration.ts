import type { CampaignRecord, StoreRecord } from "stores";

type RegisteredCampaign = Pick<CampaignRecord, "id" | "campaignInput" | "campaignType">;

/** Where sales of the campaign are registered; nothing when the invoice at hand decides. */
export function registrationPath(
  campaign: RegisteredCampaign,
  store?: StoreRecord | null,
): string | undefined {
  const { id, campaignInput, campaignType } = campaign;
  if (campaignInput?.key === "SEARCH") return `/search/${id}`;
  if (campaignType?.key === "QUIZ") return `/quiz/${id}`;
  if (campaignType?.key === "ATIVOU_GANHOU") return `/migration-products/${id}`;
  const register = `/campaign/${id}/sale-register`;
  if (campaignType?.key === "CONVIDE_AMIGO" || campaignInput?.key !== "NFE") return register;
  if (store?.inputConfig === "IMAGE") return `${register}/image`;
  if (store?.inputConfig === "IMAGE_KEY") return `${register}/image-key`;
}

/** The numbers of the states by which invoice keys begin. */
const STATE_CODES: Record<string, number> = {
  RO: 11,
  AC: 12,
  AM: 13,
  RR: 14,
  PA: 15,
  AP: 16,
  TO: 17,
  MA: 21,
  PI: 22,
  CE: 23,
  RN: 24,
  PB: 25,
  PE: 26,
  AL: 27,
  SE: 28,
  BA: 29,
  MG: 31,
  ES: 32,
  RJ: 33,
  SP: 35,
  PR: 41,
  SC: 42,
  RS: 43,
  MS: 50,
  MT: 51,
  GO: 52,
  DF: 53,
};

/** The digits that the access key of an invoice of this store begins with: state and year. */
export function keyBeginning(store?: StoreRecord | null, now = new Date()) {
  const state = store?.contactData?.city?.state?.initials ?? "";
  return `${STATE_CODES[state] ?? 21}${String(now.getFullYear()).slice(-2)}`;
}
