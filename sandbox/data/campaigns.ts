/*
 * Turns the plans of the story into campaigns and the tables around them: rules, product lines,
 * boosts, elements, rankings and prizes. A campaign, its rule and its ranking configuration share
 * the id of the plan, which is how later tables find their way back through planOf(). Product
 * lines come from the campaigns, and boosts and reward distributions from the lines. Besides the
 * tables it exports small tests on a campaign, such as whether it runs now, and its save hooks
 * turn form input into numbers and UTC dates.
 */
import { fail } from "../core/failure.ts";
import type { Call } from "../core/operations.ts";
import { picture, regulationFile } from "../core/pictures.ts";
import { wallClock } from "../core/seed.ts";
import { computed, hasMany, type Tables } from "../core/tables.ts";
import { withNumbers } from "../core/typed.ts";
import { planOf, plans } from "../story/plans.ts";
import type { Product } from "./products.ts";

/**
 * Adds the row types to the shared Records interface for the type checker; nothing of this remains
 * at run time.
 */
declare module "../core/tables.ts" {
  interface Records {
    campaigns: Campaign;
    "product-campaigns": ProductCampaign;
    "product-boosts": ProductBoost;
  }
}

/**
 * Start and end are texts and are compared as such, so both need the same ISO form; saving brings
 * them to it. The index signature admits further fields, such as paused, without a check.
 */
export interface Campaign {
  id: number;
  name: string;
  internalName: string;
  companyId: number;
  campaignTypeId: number;
  campaignInputId: number;
  campaignStart: string;
  campaignEnd: string;
  enabled: boolean;
  hasEligibility: boolean;
  audienceId: number | null;
  campaignBannerId: number | null;
  /** Only the participants of this realm see the campaign. */
  realm: string | null;
  [field: string]: any;
}

/**
 * Joins one product to one campaign. The reward is the line's own and may differ from the
 * product's, as it does in rankings.
 */
export interface ProductCampaign {
  id: number;
  campaignId: number;
  productId: number;
  reward: number;
  [field: string]: any;
}

/**
 * Belongs to a product line and not to the campaign, so a boost applies to one product of it.
 */
export interface ProductBoost {
  id: number;
  productCampaignId: number;
  boostStart: string;
  boostEnd: string;
  rate: number;
  onlySeller: boolean;
  showOnlyOnDay: boolean;
}

/** The client knows some types and inputs by their ids: 5 and 12, 3, 4 and 6. */
export const types = {
  VENDEU_GANHOU: [1, "Vendeu, ganhou"],
  META: [2, "Meta individual"],
  QUIZ: [3, "Quiz"],
  CONVIDE_AMIGO: [4, "Convide um amigo"],
  RANKING: [5, "Ranking"],
  ATIVOU_GANHOU: [6, "Ativou, ganhou"],
  META_LOJA: [7, "Meta da loja"],
  META_FAIXA: [8, "Meta por faixa"],
  VENDEU_GANHOU_FAIXA: [9, "Vendeu, ganhou por faixa"],
  META_DIARIA: [10, "Meta diária"],
  PERSONALIZADA: [11, "Personalizada"],
  RANKING_LOJA: [12, "Ranking de lojas"],
  ACEITOU_GANHOU: [13, "Aceitou, ganhou"],
  CLIENTE_OCULTO: [14, "Cliente oculto"],
} as const;

/**
 * The ids are written out, so the order of the entries is free, but an id must not occur twice:
 * keyOf() returns the first match.
 */
export const inputs = {
  CPF: [1, "CPF do cliente"],
  MSISDN: [2, "Número da linha"],
  NFE: [3, "Nota fiscal"],
  INVITE_FRIEND: [4, "Indicação de amigo"],
  IMEI: [5, "IMEI do aparelho"],
  QUIZ: [6, "Quiz"],
  NUMERIC: [7, "Número"],
  GENERIC: [8, "Texto livre"],
  CHASSI_CODE: [9, "Bilhete ou chassi"],
  REQUEST_AND_PROMOTER: [10, "Pedido e promotor"],
  REQUEST_VEK: [11, "Ordem de serviço"],
  SEARCH: [12, "Pesquisa de produtos"],
} as const;

/**
 * Gives the key, such as QUIZ for the type 3, or undefined for an id that is not listed.
 */
export const typeOf = (campaign: Campaign) => keyOf(types, campaign.campaignTypeId);
export const inputOf = (campaign: Campaign) => keyOf(inputs, campaign.campaignInputId);
/**
 * Takes the id from the route's parameters. Callers need no check of their own, since an unknown
 * id ends in the 404 failure.
 */
export const campaignOf = ({ db, params }: Pick<Call, "db" | "params">): Campaign =>
  db.find("campaigns", params.id) ?? fail(404, "Campanha não encontrada.");
/**
 * Covers both RANKING and RANKING_LOJA.
 */
export const isRanking = (campaign: Campaign) => [5, 12].includes(campaign.campaignTypeId);

/** By the clock of this machine, so that the countdown also shows where that is not Brasília's. */
const soon = () => new Date(Date.now() + (45 - new Date().getTimezoneOffset()) * 60_000).toISOString();

/**
 * The default is evaluated at each call, so it is the current time. A campaign has started from
 * the very moment of campaignStart.
 */
export const hasStarted = (campaign: Campaign, now = wallClock()) => campaign.campaignStart <= now;
/**
 * Both ends of the period count as running. Pass the same now when several campaigns are compared,
 * so that they are judged at one moment.
 */
export const isRunning = (campaign: Campaign, now = wallClock()) =>
  campaign.enabled && !campaign.paused && hasStarted(campaign, now) && campaign.campaignEnd >= now;

export default {
  "campaign-types": { rows: () => lookup(types) },
  "campaign-inputs": { rows: () => lookup(inputs) },

  rules: {
    // The rule of a plan takes the plan's id, and campaigns rely on that for ruleId. Merchant
    // rules start above 2000 to keep clear of them, so plan ids should stay below.
    rows: ({ db, make }) => [
      ...plans.map(({ id, name, companyId, rule, days }) => ({
        id,
        name: `Regulamento ${name} ${make.day(days[0]).slice(0, 7)}`,
        companyId,
        rule: rule ?? regulationFile(name),
      })),
      ...db.rows("merchants").map(({ companyId, shortName }) => ({
        id: 2000 + companyId,
        name: `Regulamento da rede ${shortName}`,
        companyId,
        rule: regulationFile(`Rede ${shortName}`),
      })),
    ],
  },

  "campaign-banners": {
    // ruleId points at the rules 1 to 4, which are those of the plans with these ids.
    rows: () =>
      ["Festival Aurik", "Semana do Consumidor", "Inverno em casa", "Aniversário Aurik"].map(
        (description, i) => ({
          description,
          picture: picture("banner", description),
          ruleId: i + 1,
          displayAfterAccept: i < 2,
        }),
      ),
  },

  campaigns: {
    rows: ({ db, make }) =>
      plans.map((plan) => {
        // Goals default to an empty list, which makes hasEligibility false.
        const { id, name, companyId, type, input, goals = [], prizes, fields } = plan;
        // The end is a day or the word "soon". In that case soon() gives the machine's local time
        // plus 45 minutes, written as if it were UTC: with an offset of 180 minutes it adds 45 -
        // 180 = -135 minutes to the present instant.
        const [start, end] = plan.days;
        // The plan's own fields come last and override anything above them. determinationDate is
        // five days after the end, which cannot be computed for "soon" and stays null there. An
        // audience has to be found by the plan's name for it or by company, since the first match
        // is read without a check. rankingConfigId equals the id because ranking-configs uses the
        // plan's id too.
        return {
          id,
          name,
          internalName: `${name} ${make.day(start).slice(0, 7)}`,
          internalDescription: null,
          description: plan.description ?? null,
          instructions: plan.instructions ?? null,
          message: null,
          picture: picture("product", `${plan.products?.[0] ?? types[type][1]}`),
          priority: 10,
          displayOrder: id,
          companyId,
          campaignTypeId: types[type][0],
          campaignInputId: inputs[input][0],
          campaignStart: make.day(start),
          campaignEnd: end === "soon" ? soon() : make.day(end, "23:59"),
          determinationDate: prizes && end !== "soon" ? make.day(end + 5) : null,
          validationPeriod: input === "NFE" ? 7 : input === "QUIZ" ? 0 : 1,
          inputDelayLimit: 30,
          maxSales: null,
          maxReward: null,
          budget: 0,
          committedValue: 0,
          count: 0,
          currentBalance: 0,
          enabled: true,
          paused: false,
          isGlobal: false,
          publish: true,
          hasEligibility: goals.length > 0,
          hasBudget: false,
          canMigrate: false,
          migrationConsumer: false,
          availableToManagers: false,
          managerNeedsAccept: false,
          ruleId: id,
          audienceId: (plan.audience
            ? db.by("audiences", "name", plan.audience)
            : db.by("audiences", "companyId", companyId))[0].id,
          campaignBannerId: null,
          rankingConfigId: prizes ? id : null,
          customOptions: {},
          realm: null,
          created: make.day(start - 5, "14:00"),
          ...fields,
        };
      }),
    relations: {
      productCampaigns: hasMany("product-campaigns"),
      campaignElements: hasMany("campaign-elements"),
      campaignTargetGroups: hasMany("campaign-target-groups"),
      campaignBudgetLimitGroups: hasMany("campaign-budget-limit-groups"),
      campaignUsers: hasMany("campaign-users"),
      campaignMerchants: hasMany("campaign-merchants"),
      rankingCalculations: hasMany("ranking-calculations"),
      quizzes: hasMany("quizzes"),
      sales: hasMany("sales"),
      targetGroups: computed("target-groups", (campaign, db) =>
        db
          .by("campaign-target-groups", "campaignId", campaign.id)
          .map(({ targetGroupId }) => db.find("target-groups", targetGroupId)),
      ),
      campaignResume: computed("campaigns", ({ id }, db) => ({
        id,
        participants: db.by("campaign-users", "campaignId", id).length,
        sales: db.by("sales", "campaignId", id).length,
      })),
    },
    owns: ["productCampaigns"],
    // Numbers may arrive from a form as text, so they are converted before storing. A date that
    // cannot be read stops the save with a 422.
    beforeSave: (campaign) => ({
      ...withNumbers(campaign, "priority", "displayOrder", "maxSales", "maxReward", "validationPeriod"),
      campaignStart: inUtc(campaign.campaignStart),
      campaignEnd: inUtc(campaign.campaignEnd),
    }),
  },

  "product-campaigns": {
    // Takes the enabled products of the campaign's company whose names begin as the plan says. In
    // a ranking each line is worth 1 whatever the product's reward, so that sales are counted and
    // not points.
    rows: ({ db }) =>
      db.rows("campaigns").flatMap((campaign) =>
        productsOf(db.by("products", "companyId", campaign.companyId), planOf(campaign.id).products).map(
          (product) => ({
            campaignId: campaign.id,
            productId: product.id,
            reward: isRanking(campaign) ? 1 : product.reward,
            audienceId: campaign.audienceId,
          }),
        ),
      ),
    relations: {
      productBoosts: hasMany("product-boosts"),
      productCampaignRewardDistributions: hasMany("product-campaign-reward-distributions"),
      /** As the client spells it. */
      productCampaignRewadDistributions: hasMany("product-campaign-reward-distributions"),
      sales: hasMany("sales"),
    },
    owns: ["productCampaignRewardDistributions"],
    // Takes index off the line, so that it is not stored.
    beforeSave: ({ index: _, ...line }) => withNumbers(line, "reward"),
  },
  "product-campaign-reward-distributions": {
    // Links a line to the distribution of the same company that has the same reward.
    rows: ({ db }) =>
      db.rows("product-campaigns").flatMap((line) => {
        const product = db.find("products", line.productId)!;
        // Compares with the product's reward and not with the line's, which is 1 in rankings and
        // would find the wrong distribution or none.
        const distribution = db
          .by("reward-distributions", "companyId", product.companyId)
          .find(({ reward }) => reward === product.reward);
        // A product without a fitting distribution simply gets no link.
        return distribution
          ? [{ productCampaignId: line.id, rewardDistributionId: distribution.id, step: 1, recurrent: false }]
          : [];
      }),
    beforeSave: ({ index: _, ...link }) => withNumbers(link, "step"),
  },
  /** Sales of the best product count twice for some days. */
  "product-boosts": {
    // Needs the product lines first, since a boost refers to one by id.
    rows: ({ db, make }) =>
      plans.flatMap(({ id, boosts = [] }) => {
        const lines = db.by("product-campaigns", "campaignId", id);
        // Of equal rewards the first line wins. Starting from lines[0] keeps reduce() from
        // throwing on a campaign without lines; best is then undefined, which does no harm as long
        // as that plan has no boosts.
        const best = lines.reduce((best, line) => (line.reward > best.reward ? line : best), lines[0]!);
        // The first boost of a plan is for sellers only, further ones are not.
        return boosts.map(([start, end, rate], j) => ({
          productCampaignId: best.id,
          boostStart: make.day(start),
          boostEnd: make.day(end, "23:59"),
          rate,
          onlySeller: j === 0,
          showOnlyOnDay: false,
        }));
      }),
  },

  "campaign-elements": {
    rows: ({ db }) =>
      db.rows("campaigns").flatMap(({ id }) => {
        // own is a function that computes a user's data. It is taken off here and used by
        // campaign-element-data instead.
        const { elements = [] } = planOf(id);
        return elements.map(({ own: _, ...element }) => ({
          campaignId: id,
          visibleInCard: false,
          ...element,
        }));
      }),
    relations: { campaignElementData: hasMany("campaign-element-data") },
  },
  "campaign-element-data": {
    // Gives each user with an account a row for each element that has data of its own.
    rows({ db }) {
      // Relies on the elements being numbered from 1 in the order of the plans: with two elements
      // in the first plan and one in the second, id 3 finds own[2]. Elements without a function
      // stay in the list as undefined; filtering them out would shift the positions.
      const own = plans.flatMap(({ elements = [] }) => elements.map((element) => element.own));
      const people = db.rows("users").filter(({ accountId }) => accountId);
      return db
        .rows("campaign-elements")
        .flatMap(({ id }) =>
          own[id - 1]
            ? people.map((user) => ({ userId: user.id, campaignElementId: id, data: own[id - 1]!(user.id) }))
            : [],
        );
    },
  },

  "budget-limit-groups": { rows: () => [{ budget: 18_000 }, { budget: 42_000 }, { budget: 25_000 }] },
  "campaign-budget-limit-groups": {
    // The generated campaigns have this field only if their plan sets it in fields, so most
    // defaults above say nothing of it.
    rows: ({ db }) =>
      db
        .rows("campaigns")
        .filter(({ budgetLimitGroupId }) => budgetLimitGroupId)
        .map(({ id, budgetLimitGroupId }) => ({ campaignId: id, budgetLimitGroupId })),
  },

  "ranking-configs": {
    // Plans with prizes get one configuration, and its id serves for the award group as well. What
    // the plan says under ranking overrides the defaults.
    rows: () =>
      plans.flatMap(({ id, prizes, ranking }) =>
        prizes
          ? [
              {
                id,
                rankingAwardGroupId: id,
                instructions: null,
                scoreLabel: "Vendas",
                showNotEligibleRanking: false,
                extra: null,
                ...ranking,
              },
            ]
          : [],
      ),
  },
  "ranking-award-groups": {
    rows: ({ db }) =>
      db.rows("ranking-configs").map(({ id }) => ({ id, description: `Prêmios ${planOf(id).name}` })),
    relations: { rankingAwards: hasMany("ranking-awards") },
  },
  "ranking-awards": {
    // A prize is a pair of award and value, and the value has to be one of the award's fixed ones:
    // award 20 with 100 is found, with 75 the lookup would throw. The place in the list is the
    // position in the ranking. targetId stays null where no target has that prize position.
    rows: ({ db }) =>
      db.rows("ranking-configs").flatMap(({ id }) =>
        planOf(id).prizes!.map(([awardId, value], i) => ({
          rankingAwardGroupId: id,
          position: i + 1,
          awardOptionId: db.by("award-options", "awardId", awardId).find((option) => option.value === value)!
            .id,
          targetId:
            db.by("targets", "campaignId", id).find((target) => target.prizePosition === i + 1)?.id ?? null,
        })),
      ),
  },

  "campaign-user-statuses": {
    // The order matters: an active participation is recognised elsewhere by status 1.
    rows: () => ["Ativo", "Inativo", "Rejeitado"].map((description) => ({ description })),
  },
  "campaign-user-status-details": {
    // The number is the status a reason belongs to, by its place in the list above: 1 active, 2
    // inactive, 3 rejected.
    rows: () =>
      [
        [1, "Participando"],
        [2, "Saiu da loja participante"],
        [3, "Não vendo esses produtos"],
        [3, "O prêmio não me interessa"],
        [3, "As regras são difíceis de cumprir"],
        [3, "Já participo de campanhas demais"],
        [3, "Outro motivo"],
      ].map(([campaignUserStatusId, description]) => ({ campaignUserStatusId, description })),
  },

  "test-users": {
    rows: ({ make }) =>
      [
        [1, "Vendedora da loja modelo"],
        [2, "Gerente da loja modelo"],
        [21, "Vendedor com poucas campanhas"],
      ].map(([userId, description]) => ({ userId, description, created: make.day(-30, "14:00") })),
  },
  "product-inputs": {
    rows: () => lookup(inputs).map(({ key, name }) => ({ key, name })),
  },
  users: { relations: { campaignUsers: hasMany("campaign-users") } },
} satisfies Tables;

/**
 * Makes rows of a keyed list: META with [2, "Meta individual"] becomes id 2, key META and that
 * name. Being a constant below the tables, it can be called from their row functions but not while
 * the module loads.
 */
const lookup = (entries: Record<string, readonly [id: number, name: string]>) =>
  Object.entries(entries).map(([key, [id, name]]) => ({ id, key, name }));

/**
 * The reverse search, from id to key. The same id means different things in the two lists: 12 is
 * RANKING_LOJA among the types and SEARCH among the inputs.
 */
const keyOf = <K extends string>(entries: Record<K, readonly [id: number, name: string]>, id: number) =>
  (Object.keys(entries) as K[]).find((key) => entries[key][0] === id);

/** The form of the office sends dates without a zone. */
function inUtc(date: string | null) {
  // As text, since a missing date would be the first day of 1970.
  const instant = new Date(String(date).replace(/T[\d:.]+$/, "$&Z"));
  // The pattern adds Z to a time that ends in digits, so T10:00 becomes T10:00Z. A time that
  // already ends in Z or carries an offset does not match and is read as it is. A null becomes the
  // text "null", which is no date and leads to the 422.
  return Number.isNaN(instant.getTime())
    ? fail(422, "Informe o período da campanha.")
    : instant.toISOString();
}

/**
 * Matches by the beginning of the name, so one entry can select several products, and upper and
 * lower case count. Without names nothing is selected, not everything.
 */
export const productsOf = (products: readonly Product[], names: string[] = []) =>
  products.filter(({ name, enabled }) => enabled && names.some((start) => name.startsWith(start)));
