/*
 * Derives targets, audiences and ranking results from the plans of the campaigns and from the
 * stores and sellers. Most links rest on position: a goal's place in `goals`, counted from one, is
 * the id of its target, its product target and, unless it belongs to a prize, its target group.
 * Filters, calculation methods and audiences are numbered by their order in the same way.
 * `audienceTest` reads the stored filters back and decides who is invited, while `rankingItem`
 * pairs a place in a ranking with its prize.
 */
import type { Database } from "../core/database.ts";
import type { Row } from "../core/filter.ts";
import { hasMany, hasOne, type Tables } from "../core/tables.ts";
import { withNumbers } from "../core/typed.ts";
import { type Goal, plans } from "../story/plans.ts";
import { productsOf } from "./campaigns.ts";

/**
 * The order of the keys gives the filter ids, MERCHANT being 1 and CPF 6, so a new key belongs at
 * the end.
 */
const filters = {
  MERCHANT: "Rede",
  STATE: "Estado",
  STORE: "Loja",
  REALM: "Aplicativo",
  ROLE: "Cargo",
  CPF: "CPF",
};
type FilterKey = keyof typeof filters;

/**
 * These ids are written out and have gaps, unlike those of the filters and methods, so they must
 * not be worked out from the order.
 */
const targetTypes = {
  INDIVIDUAL: { id: 1, title: "Sua meta", resume: "Meta individual", picture: "INDIVIDUAL" },
  LOJA: { id: 3, title: "Meta da loja", resume: "Meta compartilhada pela loja", picture: "COMPARTILHADA" },
  CAMPANHA: { id: 5, title: "Meta da campanha", resume: "Meta igual para todos", picture: "GLOBAL" },
};

/**
 * A method's id is its place counted from one, as `target-groups` looks it up by key: FINANCIAL is
 * 4. Moving an entry would renumber those after it.
 */
const methods = [
  ["QUANTITY", "Quantidade vendida"],
  ["TARGET_RATE", "Percentual da meta"],
  ["CONVERSION", "Conversão de vendas"],
  ["FINANCIAL", "Valor vendido"],
  ["MANUAL", "Informada pelo fornecedor"],
  ["WELCOME", "Boas-vindas"],
  ["RANGE", "Faixas de quantidade"],
  ["RANGE_RATE", "Faixas de percentual"],
  ["RANGE_FINANCIAL", "Faixas de valor"],
  ["RANGE_FINANCIAL_RATE", "Faixas de percentual do valor"],
  ["RANGE_MANUAL", "Faixas informadas pelo fornecedor"],
  ["WEIGHT", "Peso dos produtos"],
] as const;

/** The goals of campaigns and of single prizes, in the order of their ids. */
const goals: { campaignId: number; goal: Goal; prizePosition: number | null }[] = plans.flatMap(
  ({ id: campaignId, goals = [], prizes = [] }) => [
    ...goals.map((goal) => ({ campaignId, goal, prizePosition: null })),
    ...prizes.flatMap(([, , goal], i) => (goal ? [{ campaignId, goal, prizePosition: i + 1 }] : [])),
  ],
);

/**
 * Each key in `values` becomes a filter of its own, and `negative` applies to all of them. Without
 * `values` the audience is open to everybody.
 */
interface Audience {
  companyId: number;
  name: string;
  values?: { [key in FilterKey]?: unknown[] };
  negative?: boolean;
}

/** The first ones are those of the vendors. */
function audiences(db: Database): Audience[] {
  // Gathers the states that have a city here. A Set compares objects by identity, so this counts
  // on getting the same object for the same state each time.
  const states = new Set(db.rows("cities").map(({ stateId }) => db.find("states", stateId)));
  // The order must be the same on each call: `audiences` and `audience-filters` both run through
  // this list, and the second one points to the first by place.
  return [
    ...db.rows("vendors").map(({ companyId }) => ({ companyId, name: "Todas as lojas" })),
    ...db.rows("merchants").flatMap(({ id, shortName }) => [
      { companyId: 2, name: `Rede ${shortName}`, values: { MERCHANT: [id] } },
      { companyId: 3, name: `Rede ${shortName}`, values: { MERCHANT: [id] } },
      { companyId: 2, name: `Todas menos ${shortName}`, values: { MERCHANT: [id] }, negative: true },
    ]),
    ...[...states].flatMap(({ initials }) => [
      { companyId: 2, name: `Lojas ${initials}`, values: { STATE: [initials] } },
      {
        companyId: 2,
        name: `Gerentes ${initials}`,
        values: { STATE: [initials], ROLE: ["GERENTE", "SUPERVISOR"] },
      },
    ]),
  ];
}

export default {
  filters: { rows: () => Object.entries(filters).map(([key, name]) => ({ key, name })) },

  audiences: {
    rows: ({ db }) => audiences(db).map(({ companyId, name }) => ({ companyId, name })),
    relations: { audienceFilters: hasMany("audience-filters") },
    owns: ["audienceFilters"],
  },
  "audience-filters": {
    // Writes one row per filter key, so the managers of a state give two rows. The values are
    // stored as a JSON list of strings, [4] as ["4"], because `audienceTest` compares text.
    rows: ({ db }) =>
      audiences(db).flatMap(({ values = {}, negative = false }, i) =>
        Object.entries(values).map(([key, list]) => ({
          audienceId: i + 1,
          filterId: Object.keys(filters).indexOf(key) + 1,
          value: JSON.stringify(list.map(String)),
          negative,
        })),
      ),
    /** New filters of the editor name their kind by its key. */
    beforeSave: ({ index: _, filterKey, ...filter }, _stored, db) => ({
      ...filter,
      filterId: filterKey ? db.by("filters", "key", filterKey)[0]?.id : filter.filterId,
      negative: Boolean(filter.negative),
    }),
  },

  "target-types": {
    rows: () =>
      Object.entries(targetTypes).map(([key, type]) => ({ ...type, key, description: type.resume })),
  },
  "target-calculation-methods": {
    rows: () =>
      methods.map(([key, description]) => ({ key, description, usePercentual: key === "TARGET_RATE" })),
  },

  "target-groups": {
    // Goals of prizes are skipped, but the id still comes from the place in `goals`. If the second
    // of three goals belongs to a prize, the groups are 1 and 3, which match targets 1 and 3.
    // `targetId` is set for goals of the whole campaign; for the other kinds the target is named
    // by `target-users` or `target-stores`.
    rows: ({ db }) =>
      goals.flatMap(({ campaignId, goal, prizePosition }, i) =>
        prizePosition
          ? []
          : [
              {
                id: i + 1,
                name: `${goal.title} ${db.find("campaigns", campaignId)!.internalName}`,
                title: goal.title,
                description: null,
                picture: null,
                priority: 1,
                companyId: db.find("campaigns", campaignId)!.companyId,
                targetTypeId: targetTypes[goal.kind].id,
                targetCalculationMethodId: methods.findIndex(([key]) => key === goal.method) + 1,
                indicatorRenderer: goal.renderer ?? "PROGRESS_BAR",
                indicatorText: null,
                prefix: goal.prefix ?? null,
                sufix: goal.sufix ?? null,
                label: goal.label ?? null,
                isCircular: goal.isCircular ?? false,
                fromPreSale: false,
                extra: {},
                targetId: goal.kind === "CAMPANHA" ? i + 1 : null,
              },
            ],
      ),
    relations: { targetUsers: hasMany("target-users"), targetStores: hasMany("target-stores") },
    owns: ["targetUsers", "targetStores"],
    beforeSave: (group) => withNumbers(group, "priority"),
  },
  "campaign-target-groups": {
    // Finds the campaign through the id of the group, which works because that id is the goal's
    // place plus one.
    rows: ({ db }) =>
      db
        .rows("target-groups")
        .map(({ id }) => ({ campaignId: goals[id - 1]!.campaignId, targetGroupId: id })),
  },

  targets: {
    // Has one target per goal, those of prizes included. None may be left out, as their places are
    // the ids used elsewhere. Missing rewards become 0 and missing ranges an empty list.
    rows: () =>
      goals.map(({ campaignId, goal, prizePosition }) => ({
        campaignId,
        prizePosition,
        name: goal.title,
        description: goal.title,
        reward: goal.reward ?? 0,
        isGlobal: goal.kind === "CAMPANHA",
        targetRanges: (goal.ranges ?? []).map(([target, targetText, ruleDescription, awardDescription]) => ({
          target,
          targetText,
          ruleDescription,
          awardDescription,
        })),
      })),
    relations: { productTargets: hasMany("product-targets") },
    owns: ["productTargets"],
    beforeSave: (target) => withNumbers(target, "reward"),
  },
  "product-targets": {
    // Each target has one product target in the same order, so both have the same id, and
    // `product-target-products` can use the place of the goal for it.
    rows: () =>
      goals.map(({ goal }, i) => ({ targetId: i + 1, description: null, target: goal.amount, reward: null })),
    relations: { productTargetProducts: hasMany("product-target-products") },
    // `index` is taken out of the entry before it is saved; the other fields are kept.
    beforeSave: ({ index: _, ...target }) => withNumbers(target, "target", "reward"),
  },
  "product-target-products": {
    rows: ({ db }) =>
      goals.flatMap(({ campaignId, goal }, i) => {
        const products = db
          .by("product-campaigns", "campaignId", campaignId)
          .map(({ productId }) => db.find("products", productId)!);
        // A goal that names products is narrowed to them; otherwise all products of the campaign
        // count.
        return (goal.products ? productsOf(products, goal.products) : products).map(({ id }) => ({
          productTargetId: i + 1,
          productId: id,
        }));
      }),
  },
  "target-users": {
    // Salespeople get each individual target, except where the user id leaves 5 when divided by
    // 12, such as 5, 17 and 29. The group's id also serves as `targetId`, since both come from the
    // same goal.
    rows: ({ db }) =>
      db.by("target-groups", "targetTypeId", targetTypes.INDIVIDUAL.id).flatMap(({ id }) =>
        db
          .rows("sellers")
          .filter((seller) => seller.roleDetail === "VENDEDOR" && seller.userId % 12 !== 5)
          .map(({ userId }) => ({ userId, targetGroupId: id, targetId: id, reward: null })),
      ),
    beforeSave: ({ index: _, ...entry }) => withNumbers(entry, "reward"),
  },
  "target-stores": {
    // Every store takes part in each shared target, and again one id stands for group and target.
    rows: ({ db }) =>
      db
        .by("target-groups", "targetTypeId", targetTypes.LOJA.id)
        .flatMap(({ id }) =>
          db
            .rows("stores")
            .map((store) => ({ storeId: store.id, targetGroupId: id, targetId: id, reward: null })),
        ),
    beforeSave: ({ index: _, ...entry }) => withNumbers(entry, "reward"),
  },

  /** Snapshots of the running rankings. */
  "ranking-calculations": {
    // Two snapshots are made per ranking, 14 and 7 days back. A campaign must have started before
    // the earlier one, so that neither precedes its start.
    rows: ({ db, make }) =>
      db
        .rows("campaigns")
        .filter((campaign) => campaign.rankingConfigId && campaign.campaignStart < make.day(-14))
        .flatMap(({ id }) =>
          [-14, -7].map((day) => ({
            campaignId: id,
            referenceDate: make.day(day, "12:00"),
            closure: false,
            resume: { participantes: db.by("campaign-users", "campaignId", id).length },
            validationRuleId: null,
            disableIntegration: false,
            created: make.day(day, "13:00"),
          })),
        ),
  },
  "ranking-calculation-items": {
    // Participants without a position are left out, and the rest come in the order of their
    // places.
    rows: ({ db }) =>
      db
        .rows("ranking-calculations")
        .flatMap(({ id, campaignId }) =>
          db
            .list("campaign-users", { where: { campaignId, position: { neq: null } }, order: "position" })
            .map((participation) => rankingItem(db, id, participation)),
        ),
    relations: { awardDelivery: hasOne("award-deliveries") },
  },
  "award-deliveries": { internal: true },

  "reward-distribution-targets": {
    // The details below refer to these by place: 1 is the seller and 3 the manager on the
    // merchant's side.
    rows: () =>
      [
        ["SELLER", "Vendedor"],
        ["VENDOR_MANAGER", "Supervisor Fornecedor"],
        ["MERCHANT_MANAGER", "Supervisor Varejo"],
        ["MERCHANT", "Varejo"],
        ["FREE", "Pagamento Livre"],
      ].map(([key, name]) => ({ key, name })),
  },
  /** One per reward that the products of a company bring; a tenth of it goes to the manager of the store. */
  "reward-distributions": {
    rows: ({ db }) =>
      db.rows("vendors").flatMap(({ companyId }) => {
        // A reward shared by several products gives one distribution. The sort compares numbers,
        // as the default one would go by text and put 100 before 20.
        const rewards = new Set(db.by("products", "companyId", companyId).map(({ reward }) => reward));
        return [...rewards]
          .sort((a, b) => a - b)
          .map((reward) => ({
            companyId,
            reward,
            name: `Vendedor ${reward}, gerente ${managerShare(reward)}`,
          }));
      }),
    relations: { rewardDistributionDetails: hasMany("reward-distribution-details") },
    owns: ["rewardDistributionDetails"],
  },
  "reward-distribution-details": {
    // Each distribution has two parts, the full reward for the seller and the manager's share on
    // top of it. The manager's level is given twice, as a field and within the JSON text of
    // `targetConfig`, so both must change together.
    rows: ({ db }) =>
      db.rows("reward-distributions").flatMap(({ id, reward }) => [
        { ...share, rewardDistributionId: id, rewardDistributionTargetId: 1, reward },
        {
          ...share,
          rewardDistributionId: id,
          rewardDistributionTargetId: 3,
          reward: managerShare(reward),
          targetConfig: '{"level":2}',
          level: 2,
        },
      ]),
    beforeSave: ({ index: _, ...detail }) => withNumbers(detail, "reward", "rate"),
  },
} satisfies Tables;

/**
 * Spread first in each detail, so that the manager's row can replace the nulls for level and
 * config.
 */
const share = { rate: null, targetConfig: null, level: null };
/**
 * Rounds a tenth to a whole number but gives at least 1: 50 gives 5, 25 gives 3 and 4 gives 1.
 */
const managerShare = (reward: number) => Math.max(1, Math.round(reward / 10));

function parse(text: string) {
  try {
    return JSON.parse(text);
  } catch {
    // Text that is not JSON is handed back unchanged instead of throwing.
    return text;
  }
}

/** What the filters of an audience compare of a participant. */
const facts: Record<FilterKey, (place: { user: any; seller: any; store: any; state: any }) => unknown> = {
  // A participant without a store or seller gives undefined in these readers. It is compared as
  // the text "undefined", so an ordinary filter fails and a negative one passes.
  MERCHANT: ({ store }) => store?.merchantId,
  STATE: ({ state }) => state?.initials,
  STORE: ({ store }) => store?.id,
  REALM: ({ user }) => user.realm,
  ROLE: ({ seller }) => seller?.roleDetail,
  CPF: ({ user }) => user.cpf,
};

/** A test for many users; without an audience or its filters everybody is invited. */
export function audienceTest(db: Database, audienceId: number | null) {
  // The filters are read and parsed once, and the returned function uses them for each user. Later
  // changes to the filters need a new test.
  const conditions = db
    .by("audience-filters", "audienceId", audienceId)
    .map(({ filterId, value, negative }) => ({
      read: facts[db.find("filters", filterId)?.key as FilterKey],
      values: new Set<string>(parse(value)),
      negative,
    }));
  return (user: any) => {
    if (conditions.length === 0) return true;
    // The first seller record of a user decides the store and the role.
    const [seller] = db.by("sellers", "userId", user.id);
    const store = db.find("stores", seller?.storeId);
    const place = { user, seller, store, state: stateOf(db, store) };
    // All filters must hold, while within one filter any value will do. For a negative filter on
    // merchant 4, a user of merchant 4 gives true !== true and is left out, and one of merchant 5
    // gives false !== true and passes.
    return conditions.every(({ read, values, negative }) => values.has(String(read?.(place))) !== negative);
  };
}

/**
 * Follows the store to its contact data, city and state. The optional chaining hands undefined on
 * when a link is missing, so no step throws on reading a field.
 */
export const stateOf = (db: Database, store: any) =>
  db.find("states", db.find("cities", db.find("contact-data", store?.contactDataId)?.cityId)?.stateId);

/** The place of a participant in a ranking calculation, with the prize for it. */
export function rankingItem(db: Database, rankingCalculationId: number, participation: Row) {
  const { campaignId, userId, position, target, rankingResult } = participation;
  const config = db.find("ranking-configs", db.find("campaigns", campaignId)?.rankingConfigId);
  // The prize must be for exactly this position. With prizes for places 1 to 3, the fourth still
  // gets an item, but its `rankingAwardId` is null.
  const award = db
    .by("ranking-awards", "rankingAwardGroupId", config?.rankingAwardGroupId)
    .find((award) => award.position === position);
  return {
    rankingCalculationId,
    userId,
    position,
    target,
    points: rankingResult,
    rankingAwardId: award?.id ?? null,
  };
}
