/*
 * Serves the office side of campaigns: cloning one, reporting on its audience, sales and budget,
 * editing its product lines, rewards and boosts, and previewing what a test user is offered.
 * Handlers sit in one table keyed by HTTP verb and path, and work on rows through the database
 * handed to them. Reports work out their figures from the rows on each request, so nothing here
 * has to be kept in step when a sale or participation changes. Handlers count on fail not
 * returning: the lines after a failed check assume that the check held.
 */
import type { Database } from "../core/database.ts";
import { fail } from "../core/failure.ts";
import { cents } from "../core/ledger.ts";
import type { Operations } from "../core/operations.ts";
import { wallClock } from "../core/seed.ts";
import { type Campaign, campaignOf } from "../data/campaigns.ts";
import { audienceTest } from "../data/targets.ts";
import { progressOf, rewardOf } from "../story/figures.ts";
import { groupBy } from "../story/reports.ts";
import {
  byBanner,
  campaignFor,
  foreseen,
  foreseenId,
  invitationsOf,
  participationsOf,
} from "../story/view.ts";

/**
 * The first two are values of a sale's statusId, the third of a participation's
 * campaignUserStatusId. Both series have a 1, so they must not be swapped for one another.
 */
const inValidation = 1;
const approved = 2;
const joined = 1;

export default {
  "POST campaigns/custom-clone": ({ body, db }) => {
    // The body spells campainCloneStart without its g, and the lookup goes by that exact spelling.
    const { campainCloneStart, campaignCloneEnd, originalCampaignId } = body?.campaignOptions ?? {};
    const original = db.find("campaigns", originalCampaignId) ?? fail(404, "Campanha não encontrada.");
    if (!campainCloneStart || !campaignCloneEnd) fail(422, "Informe o período da nova campanha.");
    // The copy must not take over the original's id or creation time. The insert supplies the new
    // id that the lines and target groups below are tied to.
    const { id: _, created: __, ...fields } = original;
    // The end comes as a bare day and is stretched to its last second in UTC, so 2024-05-31 is
    // stored as 2024-05-31T23:59:59Z. The start is stored as it came.
    const clone = db.insert("campaigns", {
      ...fields,
      internalName: `${original.internalName} (cópia)`,
      campaignStart: campainCloneStart,
      campaignEnd: `${campaignCloneEnd}T23:59:59Z`,
    });
    // The old line's id is kept apart because it finds the links to copy. Those links still name
    // the same reward distributions, so a later change to a distribution's details shows in both
    // campaigns.
    for (const { id, ...line } of db.by("product-campaigns", "campaignId", original.id)) {
      const copy = db.insert("product-campaigns", { ...line, campaignId: clone.id });
      for (const { id: _, ...link } of db.by(
        "product-campaign-reward-distributions",
        "productCampaignId",
        id,
      )) {
        db.insert("product-campaign-reward-distributions", { ...link, productCampaignId: copy.id });
      }
    }
    // Sales, participations and boosts are not carried over.
    for (const { id: _, ...link } of db.by("campaign-target-groups", "campaignId", original.id)) {
      db.insert("campaign-target-groups", { ...link, campaignId: clone.id });
    }
    return clone.id;
  },

  "GET campaigns/:id/status-resume": (call) => {
    const { db } = call;
    const campaign = campaignOf(call);
    const audience = audienceOf(db, campaign);
    const answers = db.by("campaign-users", "campaignId", campaign.id);
    const active = answers.filter(({ campaignUserStatusId }) => campaignUserStatusId === joined);
    const sales = db.by("sales", "campaignId", campaign.id);
    const paid = sales.filter(({ id }) => isPaid(db, id));
    // Counts distinct sellers, so someone with three sales in the list counts once.
    const sellers = (some: typeof sales) => new Set(some.map(({ sellerId }) => sellerId)).size;
    const withStatus = (status: number) => sales.filter(({ statusId }) => statusId === status);
    const tries = active.flatMap(({ id }) => db.by("quiz-tries", "campaignUserId", id));
    // One approved try makes a user a winner, and from then on all of that user's tries count as
    // winning attempts, failed ones included. If A fails once and then passes while B fails twice,
    // the totals are 4 tries, 2 winning attempts, 1 winner and 1 user without an award.
    const winners = new Set(tries.filter((quizTry) => quizTry.approved).map(({ userId }) => userId));
    // Answers of whatever status are taken off the audience. The remainder is split by a fixed
    // share rather than by any record of views: 7 silent people become 5 (4.2 rounded up) and 2
    // (2.8 rounded down).
    const silent = audience.length - answers.length;
    return {
      audienceRange: audience.length,
      participantsCount: active.length,
      eligibilityCount: active.filter(({ eligible }) => eligible).length,
      notVisualizedCount: Math.ceil(silent * 0.6),
      activeNotVisualizedCount: Math.floor(silent * 0.4),
      usersWithSalesCount: sellers(sales),
      usersWithSalesCountValid: sellers(withStatus(approved)),
      usersWithSalesCountPayd: sellers(paid),
      salesCount: sales.length,
      salesCountProcessing: withStatus(inValidation).length,
      salesCountValid: withStatus(approved).length,
      salesCountRejected: withStatus(3).length,
      salesCountPayd: paid.length,
      salesReward: paid.reduce((sum, sale) => cents(sum + rewardOf(db, sale)), 0),
      quizAttempTotal: tries.length,
      quizAttempAward: tries.filter(({ userId }) => winners.has(userId)).length,
      quizAward: winners.size,
      quizNotAward: new Set(tries.map(({ userId }) => userId)).size - winners.size,
      quizZerins: tries.reduce((sum, { reward }) => sum + reward, 0),
    };
  },
  "GET campaigns/:id/eligibility-chart": (call) => {
    const { db } = call;
    const { id } = campaignOf(call);
    // Bands 0 to 9 hold a tenth of progress each, and band 10 holds everyone at or above the full
    // target.
    const bands = Array.from({ length: 11 }, () => 0);
    const progress = progressOf(db, id);
    for (const participation of db.by("campaign-users", "campaignId", id)) {
      const targets = progress(participation);
      // Without targets the average would be 0 / 0, and NaN is no index into the bands.
      if (targets.length === 0) continue;
      const rate = targets.reduce((sum, target) => sum + target.rate, 0) / targets.length;
      // Rates of 0.5 and 1.2 average 0.85 and land in band 8. The cap puts a rate of 1.8 in band
      // 10 instead of past the end of the array.
      bands[Math.min(10, Math.floor(rate * 10))]!++;
    }
    return bands;
  },
  "GET campaigns/:id/resolve-user-audience": (call) => {
    const { db, query } = call;
    const campaign = campaignOf(call);
    const users = audienceOf(db, campaign).map((user) => ({
      ...user,
      campaignUsers: db
        .by("campaign-users", "campaignId", campaign.id)
        .filter(({ userId }) => userId === user.id),
    }));
    // Comparing as text accepts both a boolean and its string form. Someone with no participation
    // passes the filter, since undefined differs from joined, and so does someone whose first
    // participation has another status.
    return String(query.onlyNonParticipants) === "true"
      ? users.filter(({ campaignUsers }) => campaignUsers[0]?.campaignUserStatusId !== joined)
      : users;
  },
  "GET campaigns/:id/sales-chart": (call) =>
    perDay(
      campaignOf(call),
      call.db.by("sales", "campaignId", campaignOf(call).id).map(({ created }) => created),
    ),
  "GET campaigns/:id/participants-evolution": (call) =>
    perDay(
      campaignOf(call),
      call.db
        .by("campaign-users", "campaignId", campaignOf(call).id)
        .flatMap(({ agreementDate }) => agreementDate ?? []),
    ),
  "GET campaigns/:id/budget-limit": (call) => {
    const { db } = call;
    const campaign = campaignOf(call);
    const shared = db.find("budget-limit-groups", campaign.budgetLimitGroupId);
    // The group's budget takes precedence; the campaign's own applies when there is no group or
    // the group has no budget set.
    const budget = shared?.budget ?? campaign.budget;
    // The answer is a triple read by position: label, amount left, amount spent. This early return
    // keeps that shape.
    if (!campaign.hasBudget || !budget) return ["CampaignWithoutBudgetLimit", { data: [] }, { data: [] }];
    const sales = db.by("sales", "campaignId", campaign.id).filter(({ statusId }) => statusId === approved);
    // A campaign that shares a budget tells its part store by store.
    const parts = [...groupBy(sales, ({ storeId }) => (shared ? storeId : 0))];
    const spent = parts.map(([, own]) => own.reduce((sum, sale) => cents(sum + rewardOf(db, sale)), 0));
    // With no approved sales there are no parts, so the total defaults to 0 and the whole budget
    // is left. A shared budget with sales in a single store also ends here. Overspending shows as
    // 0 left, while the spent figure stays whole.
    if (parts.length < 2) {
      const [total = 0] = spent;
      return ["Orçamento da campanha", { data: [Math.max(0, budget - total)] }, { data: [total] }];
    }
    // The budget is divided equally among the stores that have approved sales: 900 over three
    // stores gives 300 each, so one that spent 120 has 180 left and one that spent 350 has 0. All
    // three lists follow the order of parts, which is what ties a label to its figures.
    return [
      parts.map(([storeId]) => db.find("stores", storeId)?.stateDocument),
      { data: spent.map((amount) => Math.max(0, cents(budget / parts.length - amount))) },
      { data: spent },
    ];
  },

  "POST product-campaigns/custom-edit": ({ body, db }) => {
    const { changedItems = [], deletedItems = [] } = body ?? {};
    for (const {
      productCampaignId,
      newProductId,
      rewardDistributionDetailId: detailId,
      ...detail
    } of changedItems) {
      // An item with a productCampaignId only swaps the product of that line; its reward fields
      // are then ignored.
      if (productCampaignId) db.update("product-campaigns", productCampaignId, { productId: newProductId });
      else {
        db.update("reward-distribution-details", detailId, {
          reward: detail.newReward,
          targetConfig: detail.newTargetConfig,
          rewardDistributionTargetId: detail.newRewardDistributionTargetId,
        });
      }
    }
    for (const {
      productCampaignId,
      rewardDistributionDetailId,
      productCampaignRewardDistributionId,
    } of deletedItems) {
      // One item may name up to three rows, each handled on its own. Only the product line passes
      // through the check for sales.
      if (productCampaignId) removeLine(db, productCampaignId);
      if (rewardDistributionDetailId) db.remove("reward-distribution-details", rewardDistributionDetailId);
      if (productCampaignRewardDistributionId) {
        db.remove("product-campaign-reward-distributions", productCampaignRewardDistributionId);
      }
    }
    return "Produtos alterados com sucesso!";
  },
  "POST product-campaigns/add-reward": ({ body, db }) => {
    const { reward, rewardDistributionTargetId, targetConfig, rewardDistributionId } = body ?? {};
    // Checked first so that no detail is inserted under a distribution that doesn't exist.
    if (!db.find("reward-distributions", rewardDistributionId)) fail(404, "Distribuição não encontrada.");
    db.insert("reward-distribution-details", {
      rewardDistributionId,
      rewardDistributionTargetId,
      reward,
      targetConfig,
      rate: null,
      level: targetConfig?.level ?? null,
    });
    return "Recompensa adicionada com sucesso!";
  },
  "POST product-campaigns/custom-create": ({ body, db }) => {
    const { product, reward, rewardDistributionTargetId, targetConfig, companyId, campaignId } = body ?? {};
    // Only the id is taken from the product in the body; the name comes from the stored row.
    const { id, name } = db.find("products", product?.id) ?? fail(422, "Escolha um produto.");
    // The distribution and the line must both exist before the link, which needs the id of each.
    const rewardDistribution = db.insert("reward-distributions", {
      companyId,
      reward,
      name: `${name} (campanha ${campaignId})`,
      rewardDistributionDetails: [
        { rewardDistributionTargetId, reward, targetConfig, rate: null, level: targetConfig?.level ?? null },
      ],
    });
    const line = db.insert("product-campaigns", { campaignId, productId: id, reward, audienceId: null });
    db.insert("product-campaign-reward-distributions", {
      productCampaignId: line.id,
      rewardDistributionId: rewardDistribution.id,
      step: 1,
      recurrent: false,
    });
    return "Produto adicionado com sucesso!";
  },
  "POST product-campaigns/add-booster": ({ body, db }) => {
    const {
      productCampaignIds = [],
      boostStart,
      boostEnd,
      boosterValue,
      boosterPropagation,
      ...flags
    } = body ?? {};
    if (productCampaignIds.length === 0) fail(422, "Selecione os produtos que serão acelerados.");
    // Written as a negated comparison so that NaN fails too: a missing or non-numeric value is
    // refused along with zero and negatives.
    if (!(Number(boosterValue) > 0)) fail(422, "Informe o valor do acelerador.");
    const chosen = productCampaignIds.map((id: number) => db.find("product-campaigns", id));
    // Propagation reaches every line with the same product, including lines of other campaigns.
    const alike = boosterPropagation
      ? chosen.flatMap(({ productId }: any) => db.by("product-campaigns", "productId", productId))
      : chosen;
    // Two chosen lines with the same product would each bring in the same set of lines. The Set
    // drops the repeats by object identity, which relies on the database handing back the same
    // object for the same row.
    for (const { id } of new Set<any>(alike)) {
      // The last space-separated part is taken as a UTC time: "2024-05-10 08:30" becomes
      // "2024-05-10T08:30Z" before it is parsed.
      db.insert("product-boosts", {
        productCampaignId: id,
        boostStart: new Date(boostStart.replace(/ (\S+)$/, "T$1Z")).toISOString(),
        boostEnd: new Date(boostEnd.replace(/ (\S+)$/, "T$1Z")).toISOString(),
        rate: Number(boosterValue),
        onlySeller: Boolean(flags.onlySeller),
        showOnlyOnDay: Boolean(flags.showOnlyOnDay),
      });
    }
  },

  "POST test-users": ({ body, db }) => {
    const cpf = String(body?.cpf ?? "");
    // A userId in the body wins over the cpf, which is looked up only when there is none.
    const userId = body?.userId ?? db.by("users", "cpf", cpf)[0]?.id ?? fail(404, "Usuário não encontrado.");
    if (db.by("test-users", "userId", userId).length > 0) fail(422, "Este usuário já está na lista.");
    return db.insert("test-users", { userId, description: body.description ?? null });
  },
  /** Participations and open invitations, banners included, as they would stand at that time. */
  "GET test-users/:id/available-campaigns": (call) => {
    const { db, realm, params, query } = call;
    const { userId } = db.find("test-users", params.id) ?? fail(404, "Usuário de teste não encontrado.");
    // A given date is normalised to ISO form; without one the preview stands at the current wall
    // clock.
    const now = query.date ? new Date(query.date).toISOString() : wallClock();
    const user = db.find("users", userId)!;
    const invited = db.list("campaigns", {
      where: { id: { inq: invitationsOf({ db, realm }, user, now).map(({ id }) => id) } },
      include: campaignFor(db, userId),
    });
    // Real participations come first. An invitation has no participation yet, so a foreseen one is
    // built with an id derived from the user and the campaign; a banner uses the first campaign it
    // holds.
    return [
      ...participationsOf({ db, realm }, userId, now),
      ...byBanner(invited).map((campaign) => ({
        ...foreseen(foreseenId(userId, (campaign.campaigns?.[0] ?? campaign).id)),
        campaign,
      })),
    ];
  },
} satisfies Operations;

/**
 * A sale is paid as soon as one of its validations has a credit, whatever the sale's own status
 * says.
 */
const isPaid = (db: Database, saleId: number) =>
  db
    .by("validations", "saleId", saleId)
    .some(({ id }) => db.by("validation-credits", "validationId", id).length > 0);

/**
 * Goes through seller rows, so a user without one is never in the audience. The test is built once
 * and then applied to each user.
 */
const audienceOf = (db: Database, { audienceId }: Campaign) => {
  const isInvited = audienceTest(db, audienceId);
  return db.rows("sellers").flatMap(({ userId }) => {
    const user = db.find("users", userId)!;
    return isInvited(user) ? [user] : [];
  });
};

/**
 * Sales refer to their line by id, so a line that has any must stay. The check has to come before
 * the removal. Links to reward distributions are not touched here; deletedItems names them
 * separately.
 */
function removeLine(db: Database, id: number) {
  if (db.by("sales", "productCampaignId", id).length > 0) {
    fail(422, "Este produto já tem vendas registradas e não pode ser removido.", {
      code: "BLOCKED_DELETION",
    });
  }
  db.remove("product-campaigns", id);
}

/** Every day on which the campaign has run so far. */
function perDay({ campaignStart, campaignEnd }: Campaign, dates: string[]) {
  // Days are cut from the wall-clock form of each date, not from the raw text.
  const byDay = groupBy(dates, (date) => wallClock(date).slice(0, 10));
  // The earlier of the campaign's end and now, so a campaign that hasn't begun gives an empty
  // list.
  const last = Math.min(Date.parse(campaignEnd), Date.parse(wallClock()));
  const days = [];
  // Starts at midnight UTC of the first day, so today is included at whatever hour the campaign
  // began. From 1 March 10:00 to 3 March 09:00 there are three entries. Steps of 24 hours hold
  // because UTC has no clock changes.
  for (let time = Date.parse(campaignStart.slice(0, 10)); time <= last; time += 86_400_000) {
    const day = new Date(time).toISOString().slice(0, 10);
    // Days without dates are listed with 0, which leaves no gaps in the chart.
    days.push({ date: `${day} 00:00:00`, count: byDay.get(day)?.length ?? 0 });
  }
  return days;
}
