/*
 * Answers what a signed-in seller or manager sees of campaigns: invitations, team results by
 * store, product and seller, rankings, prizes and a company's month. Manager views follow one
 * path: the user's managed stores give the team, the team is narrowed to those who joined the
 * campaign, and their sales are attached and filtered. Two shared builders take a test for which
 * sales count, one starting from product lines and the other from sellers. The handlers themselves
 * insert and update nothing, so they can be called in whatever order.
 */
import type { Database } from "../core/database.ts";
import { cents } from "../core/ledger.ts";
import type { Call, Operations } from "../core/operations.ts";
import { wallClock } from "../core/seed.ts";
import { campaignOf, isRanking, typeOf } from "../data/campaigns.ts";
import { productTargetsOf, rewardOf } from "../story/figures.ts";
import { byBanner, campaignFor, invitationsOf, participationsOf, productLine } from "../story/view.ts";

/**
 * Two sale statuses, then one participation status; the equal 1s belong to different fields.
 */
const inValidation = 1;
const approved = 2;
const joined = 1;

export default {
  "GET campaigns/available": (call) => {
    const { db, user, query } = call;
    // The client lists the campaigns it already shows. Ids from a query may be text, and the Set
    // matches numbers strictly, hence the conversion.
    const current = new Set((query.currentCampaigns ?? []).map(Number));
    const ids = invitationsOf(call, user).flatMap(({ id }) => (current.has(id) ? [] : id));
    const campaigns = db.list("campaigns", {
      where: { id: { inq: ids } },
      include: campaignFor(db, user.id),
      order: "displayOrder",
    });
    return byBanner(campaigns);
  },

  /** What a manager's people take part in. */
  "GET campaigns/manager-available": (call) => {
    const { db, user, realm } = call;
    const team = teamOf(call);
    // Several sellers may have joined the same campaign; the Set keeps it to one entry.
    const ids = new Set(
      team.flatMap(({ userId }) =>
        participationsOf({ db, realm }, userId)
          .filter(({ campaignUserStatusId }) => campaignUserStatusId === joined)
          .map(({ campaignId }) => campaignId),
      ),
    );
    return db
      .list("campaigns", {
        where: { id: { inq: [...ids] } },
        include: campaignFor(db, user.id),
        order: "id desc",
      })
      .filter(({ availableToManagers }) => !availableToManagers)
      .map((campaign) => {
        const sellers = membersOf(call, campaign.id);
        // Only sellers who joined count here, so a campaign's figures leave out the rest of the
        // team.
        const sales = sellers.flatMap((seller) => salesOf(db, campaign.id, seller.id));
        const valid = sales.filter(({ statusId }) => statusId === approved);
        // Each approved sale is worth a tenth of its reward, rounded, but at least one point:
        // rewards of 34 and 2 give 3 + 1 = 4.
        const points = valid.reduce((sum, sale) => sum + Math.max(1, Math.round(rewardOf(db, sale) / 10)), 0);
        // Shaped like a participation, though it is put together here for the manager. Adding
        // 100,000 gives campaign 57 the id 100057, apart from real participation ids as long as
        // those stay lower. count holds approved sales, while countPre holds sales of every
        // status.
        return {
          id: 100_000 + campaign.id,
          campaignId: campaign.id,
          campaign,
          userId: user.id,
          campaignUserStatusId: joined,
          isManager: true,
          managerKind: "MERCHANT_MANAGER",
          managerLevel: 2,
          count: valid.length,
          countPre: sales.length,
          countProcessing: sales.filter(({ statusId }) => statusId === inValidation).length,
          countStores: storesOf(call).length,
          countSellers: sellers.length,
          eligible: true,
          target: 0,
          balance: points,
          reward: points,
          position: null,
          positionAll: null,
        };
      });
  },

  "GET campaigns/:id/stores": (call) =>
    typeOf(campaignOf(call)) === "META_LOJA" && campaignOf(call).id === estateAgencies
      ? agencies(call)
      : storesOf(call).map((storeId) => {
          // Each managed store needs a custom-stores row, because its nested store is read without
          // a check.
          const [customStore] = call.db.list("custom-stores", {
            where: { storeId },
            include: { store: { merchant: "company" } },
          });
          // A store where nobody joined is still listed, with no sellers.
          const sellers = membersOf(call, campaignOf(call).id)
            .filter((seller) => seller.storeId === storeId)
            .map((seller) => withSales(call.db, campaignOf(call).id, seller));
          return { customStore: { ...customStore, store: { ...customStore.store, sellers } } };
        }),
  "GET campaigns/:id/products": (call) => {
    // These are seller ids, not user ids, because sales refer to sellers.
    const team = new Set(membersOf(call, campaignOf(call).id).map(({ id }) => id));
    return lines(call, ({ sellerId, statusId }) => team.has(sellerId) && statusId === approved);
  },
  "GET campaigns/:id/user-sales": (call) => {
    // The user's own sales count in every status here. Products without a sale stay in the list
    // with an empty one.
    const [seller] = call.db.by("sellers", "userId", call.user.id);
    return lines(call, ({ sellerId }) => sellerId === seller?.id);
  },
  "GET campaigns/:id/product-sellers": (call) => sellersOf(call, ({ statusId }) => statusId === approved),
  "GET campaigns/:id/product-sales": (call) => {
    // Sale rows are compared strictly, so the query value has to become a number first.
    const productCampaignId = Number(call.query.productCampaignId);
    return sellersOf(
      call,
      (sale) => sale.statusId === approved && sale.productCampaignId === productCampaignId,
    );
  },
  "GET campaigns/:id/seller-sales": (call) => {
    const sellerId = Number(call.query.sellerId);
    // Sales still in validation are kept along with approved ones; only status 3 is left out.
    // Products with nothing left are dropped.
    return lines(call, (sale) => sale.sellerId === sellerId && sale.statusId !== 3)
      .filter(({ sales }) => sales.length > 0)
      .map(({ id, product, sales }) => ({ id, picture: product.picture, product, sales }));
  },
  "GET campaigns/:id/products/:productId": (call) =>
    membersOf(call, campaignOf(call).id)
      .map((seller) => withSales(call.db, campaignOf(call).id, seller))
      .map((seller) => ({
        ...seller,
        sales: seller.sales.filter(
          ({ productCampaign }: any) => String(productCampaign?.productId) === call.params.productId,
        ),
      }))
      .filter(({ sales }) => sales.length > 0),
  "GET campaigns/:id/stores/:storeId": (call) =>
    membersOf(call, campaignOf(call).id)
      .filter(({ storeId }) => String(storeId) === call.params.storeId)
      .map((seller) => withSales(call.db, campaignOf(call).id, seller)),

  "GET campaigns/:id/dashboard-ranking": (call) =>
    ranked(call, true).map(({ id, positionAll, user }) => ({ id, label: `${positionAll}º ${user.name}` })),
  "GET campaigns/:id/ranking": (call) => {
    const { db, user, query } = call;
    const campaign = campaignOf(call);
    const all = String(query.rankingAll) === "true";
    const rows = ranked(call, all).map((row) => ({
      id: row.id,
      position: all ? row.positionAll : row.position,
      picture: row.user.picture,
      label: row.user.name,
      result: row.rankingResult,
      highlight: row.userId === user.id,
    }));
    // Rows are merged by store before the cut below, so the short form shows five stores rather
    // than the stores of the first five people.
    const shown = typeOf(campaign) === "RANKING_LOJA" ? byStore(db, call, rows) : rows;
    return String(query.resume) === "true" ? shown.slice(0, 5) : shown;
  },
  "GET campaigns/:id/prizes": (call) => {
    const { db, user } = call;
    const { id, rankingConfigId } = campaignOf(call);
    const [own] = db.by("campaign-users", "campaignId", id).filter(({ userId }) => userId === user.id);
    // A user who has no participation gets an empty list, and the prizes are still shown.
    const sales = own ? db.by("sales", "campaignUserId", own.id) : [];
    return db
      .list("ranking-awards", {
        where: { rankingAwardGroupId: db.find("ranking-configs", rankingConfigId)?.rankingAwardGroupId ?? 0 },
        include: { awardOption: "award" },
        order: "position",
      })
      .map(({ id, position, awardOption, targetId }) => {
        const target = db.find("targets", targetId);
        const productTargets = target ? productTargetsOf(db, target.id)(sales) : [];
        // An award without a target has no parts, and every is true for an empty list, so it
        // counts as achieved. With parts at 10 of 10 and 3 of 5 the award is not achieved, and its
        // sales figure is 13.
        const achieved = productTargets.every((part) => part.sales >= part.target);
        // The target is described only while it is unachieved. That also guards the read of its
        // description: a missing target always counts as achieved, so it never gets there.
        return {
          id,
          position,
          awardOption,
          achieved,
          sales: productTargets.reduce((sum, part) => sum + part.sales, 0),
          target: achieved ? null : { description: target.description, productTargets },
        };
      });
  },
  "GET campaigns/:id/avaiable-product-campaigns": (call) => lines(call, () => false),
  "GET campaigns/:id/last-validation-date": (call) =>
    call.db
      .by("validations", "campaignId", campaignOf(call).id)
      .reduce<string | null>((last, { created }) => (last && last > created ? last : created), null),

  /** The figures of a company's month. */
  "GET campaigns/overview": ({ query, db }) => {
    // Reduced to a prefix such as 2024-05, which isOf compares with the start of each row's date.
    const month = new Date(query.date).toISOString().slice(0, 7);
    const campaigns = db.by("campaigns", "companyId", query.companyId);
    const sales = campaigns.flatMap(({ id }) => db.by("sales", "campaignId", id)).filter(isOf(month));
    const credits = db
      .by("validations", "companyId", query.companyId)
      .flatMap(({ id }) => db.by("validation-credits", "validationId", id))
      .filter(isOf(month));
    // Ranks people by money credited, not by number of sales. Credits of 10 and 5.5 to one user
    // beat a single 12 to another. Users whose isManager isn't strictly equal to the flag are
    // passed over.
    const best = (isManager: boolean) => {
      const sums = new Map<number, number>();
      for (const { accountId, amount } of credits) {
        const account = db.find("accounts", accountId);
        if (db.find("users", account?.userId)?.isManager === isManager) {
          sums.set(account.userId, cents((sums.get(account.userId) ?? 0) + amount));
        }
      }
      // The sort is stable, so on a tie the user credited first stays ahead.
      const [first] = [...sums].sort(([, a], [, b]) => b - a);
      const { name, cpf } = db.find("users", first?.[0]) ?? {};
      // The sales field carries the credited sum. With no matching credits the answer is null.
      return first ? { name, cpf, sales: first[1] } : null;
    };
    return {
      totalSales: sales.length,
      bestSeller: best(false),
      bestManager: best(true),
      totalRewards: {
        count: credits.length,
        zerins: credits.reduce((sum, { amount }) => cents(sum + amount), 0),
      },
    };
  },
} satisfies Operations;

/**
 * Like the arrow functions below, this constant is set only after the table above is built. That
 * works because handlers read it when called; using it while the table is being built would throw.
 */
const estateAgencies = 1189;

/**
 * Takes the month first and returns the test, so the same filter serves both sales and credits.
 */
const isOf = (month: string) => (row: { created: string }) => wallClock(row.created).startsWith(month);
/** The stores of a manager, and the sellers in them. */
const storesOf = ({ db, user }: Call): number[] =>
  db.by("sellers", "userId", user.id)[0]?.managedStores ?? [];
/**
 * Someone who manages no stores gets an empty team, and the views built on it come out empty
 * rather than failing. Other roles in the same store are left out.
 */
const teamOf = (call: Call) =>
  storesOf(call).flatMap((id) =>
    call.db.by("sellers", "storeId", id).filter(({ roleDetail }) => roleDetail === "VENDEDOR"),
  );
/**
 * Participations name users while the team is made of sellers, so the two are matched on userId.
 */
const membersOf = (call: Call, campaignId: number) => {
  const members = new Set(
    call.db
      .by("campaign-users", "campaignId", campaignId)
      .filter(({ campaignUserStatusId }) => campaignUserStatusId === joined)
      .map(({ userId }) => userId),
  );
  return teamOf(call).filter(({ userId }) => members.has(userId));
};

const salesOf = (db: Database, campaignId: number, sellerId: number) =>
  db.by("sales", "sellerId", sellerId).filter((sale) => sale.campaignId === campaignId);

function withSales(db: Database, campaignId: number, seller: { id: number }) {
  const [found] = db.list("sellers", {
    where: { id: seller.id },
    include: ["user", { store: "customStore" }],
  });
  // Ids are collected first because the related product comes only with the listing below, which
  // looks sales up by id.
  const ids = salesOf(db, campaignId, seller.id).map(({ id }) => id);
  const sales = db.list("sales", { where: { id: { inq: ids } }, include: { productCampaign: "product" } });
  // Not every sale came with an identifier.
  const identified = sales.map((sale) => (sale.id % 2 ? { ...sale, input: null } : sale));
  return { ...found, id: seller.id, sales: identified };
}

/** The sellers of a manager with those of their sales that count. */
const sellersOf = (call: Call, counts: (sale: any) => boolean) =>
  membersOf(call, campaignOf(call).id)
    .map((member) => withSales(call.db, campaignOf(call).id, member))
    .map((seller) => ({
      id: seller.id,
      name: seller.user.name,
      seller: { ...seller, sales: seller.sales.filter(counts) },
    }))
    .filter(({ seller }) => seller.sales.length > 0);

/** The products of a campaign with those of their sales that count. */
function lines(call: Call, counts: (sale: any) => boolean): any[] {
  const { db } = call;
  return db
    .list("product-campaigns", { where: { campaignId: campaignOf(call).id }, include: productLine })
    .map((line) => {
      // The test sees plain sale rows, before the validation is attached, so it can rely only on
      // the sale's own fields. A test that is never true gives the bare product list.
      const ids = db
        .by("sales", "productCampaignId", line.id)
        .filter(counts)
        .map(({ id }) => id);
      return { ...line, sales: db.list("sales", { where: { id: { inq: ids } }, include: "validation" }) };
    });
}

/** The participants in their order; the others come in when all are asked for. */
function ranked(call: Call, all: boolean) {
  const campaign = campaignOf(call);
  // Campaigns of other kinds have no order to show and get an empty list.
  if (!isRanking(campaign)) return [];
  // One column serves both as filter and as order, so participants without a place in it are left
  // out.
  const place = all ? "positionAll" : "position";
  return call.db.list("campaign-users", {
    where: { campaignId: campaign.id, [place]: { neq: null } },
    include: "user",
    order: place,
  });
}

/** In a ranking of stores, each of them has one row. */
function byStore(db: Database, call: Call, rows: any[]) {
  const own = db.by("sellers", "userId", call.user.id)[0]?.storeId;
  const seen = new Map<number, any>();
  for (const row of rows) {
    // The row's id is still that of a participation here, which is how its store is found. Each
    // participant therefore needs a seller row.
    const { storeId } = db.by("sellers", "userId", db.find("campaign-users", row.id)!.userId)[0]!;
    const store = db.find("stores", storeId);
    // Rows arrive in ranking order, so the first one met for a store is its best and stands for
    // it. With places 1 and 2 in one store and 3 in another, two rows remain, at positions 1 and
    // 3; they are not renumbered.
    if (!seen.has(storeId))
      seen.set(storeId, { ...row, id: storeId, label: store.stateDocument, highlight: storeId === own });
  }
  return [...seen.values()];
}

/** The client shows the stores of one campaign as estate agencies. */
const agencies = (call: Call) =>
  call.db
    .rows("stores")
    .slice(0, 24)
    .map((store, i) => {
      // Figures come from the store's place in the list alone, so they repeat from call to call
      // while that order holds. Targets cycle through 20, 25, 30 and 35. The fourth store (i = 3)
      // has 21 sales against 35 and misses; the fifth has 28 against 20 and achieves.
      const target = 20 + (i % 4) * 5;
      const sales = (i * 7) % 40;
      // In every five stores the first gets status 1, the second status 2 and the other three
      // status 3.
      const status = [
        { id: 1, description: "Aguardando cadastro" },
        { id: 2, description: "Cadastro em análise" },
        { id: 3, description: "Cadastro aprovado" },
      ][Math.min(i % 5, 2)]!;
      // The name drops the first word of stateDocument and puts its own in front.
      return {
        id: store.id,
        name: `Imobiliária ${store.stateDocument.split(" ").slice(1).join(" ")}`,
        status,
        invalid: Number(i % 6 === 5),
        achieved: sales >= target,
        grupo: `GRUPO${(i % 4) + 1}`,
        target,
        sales,
      };
    });
