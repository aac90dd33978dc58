/*
 * Loads a sale with the relations its cards show, and derives the values that need more than a
 * lookup. `trackSale` reads the sale first, because its creation date and store are needed to find
 * the checkpoints and managers of that time. The other two functions are pure and work on data
 * already loaded.
 */
import { figure, type Id } from "@trevon/core";
import { checkpointsStore, type Manager, type Sale, salesPlainStore, type Validation } from "stores";

/** Fixed: a support tool does not speak the realm's currency. */
export const POINTS = "zrns";

/**
 * Keeps only the newest row of a relation, which is why `consideredDate` can take index 0 as the
 * latest.
 */
const latest = { order: "id desc", limit: 1 };
const shares = { rewardDistribution: { rewardDistributionDetails: "rewardDistributionTarget" } };

/**
 * Names each relation that the cards read. One removed here raises no error in the cards: their
 * optional chaining would just leave the rows empty.
 */
const EVERYTHING = [
  "productBoost",
  "status",
  { invoices: { invoiceChecks: { invoiceProducts: { knownProductAlias: "knownProduct" } } } },
  {
    relation: "ctmInputValidationVeks",
    scope: { ...latest, include: { relation: "ctmOutputValidationVeks", scope: latest } },
  },
  {
    validations: [
      "evidenceType",
      "status",
      "statusDetail",
      { validationBatch: "monthlyBudget" },
      { credits: [{ rewardDistributionDetail: "rewardDistributionTarget" }, "transaction"] },
    ],
  },
  {
    campaign: [
      "targetGroups",
      "campaignType",
      "audience",
      "campaignInput",
      "rule",
      { productCampaigns: "product" },
    ],
  },
  { campaignUser: "user" },
  { seller: { store: "merchant" } },
  {
    productCampaign: [
      "audience",
      "productBoosts",
      { product: { knownProducts: "knownProductBrand" } },
      { relation: "productCampaignRewardDistributions", scope: { include: shares, order: "step" } },
    ],
  },
];

/** Who answered for the seller's store under one checkpoint. */
export interface Hierarchy {
  id: number;
  description: string;
  managers: Manager[];
}

export async function trackSale(id: Id) {
  // `toJS` turns the stored model into plain data for the cards.
  const sale = (await salesPlainStore.find(id, EVERYTHING)).toJS();
  return { sale, checkpoints: await hierarchyAt(sale) };
}

async function hierarchyAt({ created, seller }: Sale): Promise<Hierarchy[]> {
  // Without a store the condition would be left out, and bring the managers of all stores.
  if (!seller?.storeId) return [];
  // Asks for the checkpoints in force when the sale was created, so later changes of managers do
  // not alter what is shown.
  const checkpoints = await checkpointsStore.inForceAt(created, seller.storeId);
  return checkpoints
    .map(({ id, description, changeCheckpoints }) => ({
      id,
      description,
      managers: changeCheckpoints?.flatMap(({ change }) => change?.managers ?? []) ?? [],
    }))
    .filter(({ managers }) => managers.length > 0);
}

/** The activation counts before the purchase, and that before the registration. */
export function consideredDate({ ctmInputValidationVeks, invoices, created }: Sale) {
  const activation = ctmInputValidationVeks?.[0]?.ctmOutputValidationVeks?.[0];
  // A present activation ends the search, even if its date is empty.
  if (activation) return activation.activationBovDate;
  const check = invoices?.[0]?.invoiceChecks?.[0];
  return check ? check.purchaseDate : created;
}

export function incorrectPayment({ lowerCredit, lowerCreditDetail }: Validation) {
  if (!lowerCredit) return "Não";
  const { reason, diff, diffManager1, diffManager2, diffManager3, diffManager4, diffManager5 } =
    lowerCreditDetail ?? {};
  const parts = [diff, diffManager1, diffManager2, diffManager3, diffManager4, diffManager5];
  // Each part is rounded to whole cents before adding, since decimal fractions do not add up
  // exactly: 0.1 and 0.2 give 10 + 20 = 30 cents, not 0.30000000000000004.
  const cents = parts.reduce((sum: number, part) => sum + Math.round((part ?? 0) * 100), 0);
  // The sign is turned because the differences are stored as positive amounts that were paid too
  // little.
  return `${figure(-cents / 100)} ${POINTS} | ${reason || "Motivo não especificado"}`;
}
