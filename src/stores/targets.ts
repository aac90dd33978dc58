import {
  type Amount,
  Collection,
  type Flag,
  type Id,
  type Instant,
  Model,
  path,
  type Realm,
} from "@trevon/core";
import { observable } from "mobx";
import type { AwardExchange } from "./awards";
import type { RankingAward } from "./campaigns";
import type { StoreRecord } from "./organisation";
import type { Product } from "./products";
import { type Other, recordOf } from "./records";
import type { UserRecord } from "./users";

/* Who is invited. */

export interface Audience {
  id: number;
  name: string;
  companyId: number;
  audienceFilters?: AudienceFilter[] | null;
}

export interface AudienceFilter {
  id: number;
  audienceId: number;
  filterId?: number;
  filter?: FilterKind;
  /** Key of the kind, while the filter is edited. */
  filterKey?: FilterKey;
  /** JSON text of a list of texts. */
  value: string;
  /** The filter excludes instead of including. */
  negative: Flag;
  /** Position, while the filter is edited. */
  index?: number;
}

export type FilterKey = "MERCHANT" | "STATE" | "STORE" | "REALM" | Other;

export interface FilterKind {
  id: number;
  key: FilterKey;
  name: string;
}

/* What a participant must reach. */

export interface TargetType {
  id: number;
  key: "INDIVIDUAL" | "LOJA" | "CAMPANHA" | Other;
  description: string;
  title?: string;
  resume?: string;
  /** Kind of the icon. */
  picture?: "GLOBAL" | "COMPARTILHADA" | "INDIVIDUAL" | Other;
}

/** The id of the method that counts reais in place of units. */
export const FINANCIAL_METHOD_ID = 4;

export interface TargetCalculationMethod {
  id: number;
  key:
    | "QUANTITY"
    | "TARGET_RATE"
    | "CONVERSION"
    | "FINANCIAL"
    | "MANUAL"
    | "WELCOME"
    | "RANGE"
    | "RANGE_RATE"
    | "RANGE_FINANCIAL"
    | "RANGE_FINANCIAL_RATE"
    | "RANGE_MANUAL"
    | "WEIGHT"
    | Other;
  description: string;
  usePercentual?: Flag;
}

export type IndicatorRenderer = "PROGRESS_BAR" | "CHECKBOX" | "QUANTITY" | "NO_TARGET" | "DAILY" | Other;

/** Targets that are measured and drawn in one way. */
export interface TargetGroup {
  id: number;
  name: string;
  title?: string | null;
  description?: string | null;
  picture?: string | null;
  priority?: number;
  companyId?: number;
  targetTypeId: number;
  targetType?: TargetType;
  targetCalculationMethodId: number;
  targetCalculationMethod?: TargetCalculationMethod;
  indicatorRenderer: IndicatorRenderer;
  /** Inside an empty bar. */
  indicatorText?: string | null;
  /** Markup before and after a figure. */
  prefix?: string | null;
  sufix?: string | null;
  /** The target starts again each time it is reached. */
  isCircular?: Flag;
  fromPreSale?: Flag;
  extra?: { hidden?: Flag } | null;
  /** The one target of the whole campaign. */
  targetId?: number | null;
  target?: Target | null;
  targetUsers?: TargetUser[] | null;
  targetStores?: TargetStore[] | null;
}

export interface Target {
  id: number;
  name: string;
  description?: string | null;
  reward: Amount | null;
  isGlobal: Flag;
  productTargets?: ProductTarget[] | null;
}

export interface ProductTarget {
  id: number;
  targetId: number;
  description?: string | null;
  /** The amount to reach. */
  target: Amount;
  reward?: Amount | null;
  /** Position, while the target is edited. */
  index?: number;
  productTargetProducts?: { id?: number; productId?: number; product?: Product }[] | null;
}

export interface TargetUser {
  id: number;
  userId: number;
  user?: UserRecord;
  targetGroupId: number;
  targetGroup?: TargetGroup;
  targetId: number;
  target?: Target;
  reward: Amount | null;
}

export interface TargetStore {
  id: number;
  storeId: number;
  store?: StoreRecord;
  targetGroupId: number;
  targetGroup?: TargetGroup;
  targetId: number;
  target?: Target;
  reward: Amount | null;
}

/* How the reward of a sale is shared along the hierarchy. */

export interface RewardDistribution {
  id: number;
  name: string;
  companyId: number;
  rewardDistributionDetails?: RewardDistributionDetail[] | null;
}

export interface RewardDistributionDetail {
  id: number;
  rewardDistributionId?: number;
  rewardDistribution?: RewardDistribution;
  rewardDistributionTargetId: number;
  rewardDistributionTarget?: RewardDistributionTarget;
  reward: Amount | null;
  rate: Amount | null;
  targetConfig?: { level?: number } | null;
  level?: number | null;
  /** Position, while the distribution is edited. */
  index?: number;
}

export const SELLER_TARGET_ID = 1;

/** Who receives a share; "SELLER" is the one who sold. */
export interface RewardDistributionTarget {
  id: number;
  key: "SELLER" | Other;
  name: string;
}

/* How a ranking ends. */

export interface RankingCalculation {
  id: number;
  campaignId: number;
  referenceDate: Instant;
  created: Instant;
  closure: Flag;
  resume: Record<string, any> | null;
  /** Must be chosen before the prizes are paid. */
  validationRuleId: number | null;
  /** Prizes are not handed to their supplier by themselves. */
  disableIntegration: Flag;
  /** The month whose budget pays; set before paying. */
  month?: string | null;
}

export interface RankingCalculationItem {
  id: number;
  rankingCalculationId: number;
  userId: number;
  user?: UserRecord;
  position: number;
  target: Amount | null;
  points: Amount;
  rankingAwardId: number | null;
  rankingAward?: RankingAward | null;
  awardDelivery?: { id: number; awardExchange?: AwardExchange | null } | null;
}

/* Stores. */

/** A row of a table whose columns the backend chooses. */
export type FlatRow = Record<string, string | number | boolean | null>;

export class AudienceModel extends recordOf<Audience>("audiences") {
  /** What one of the filters selects. */
  resolveValues(filterId: Id) {
    return this.rpcGet<FlatRow[]>(path`resolve-values/${filterId}`);
  }
  /** The same as a spreadsheet. */
  exportValues(filterId: Id, fields: string[]) {
    const columns = fields.map((field) => ({ title: field, field }));
    return this.rpcGet<Blob>(path`resolve-values/${filterId}/export`, { columns }, { responseType: "blob" });
  }
}

class AudienceCollection extends Collection<AudienceModel> {
  url = () => "audiences";
  model = () => AudienceModel;
}

class AudienceFilterCollection extends Collection<Model<AudienceFilter>> {
  url = () => "audience-filters";
}

class FilterCollection extends Collection<Model<FilterKind>> {
  url = () => "filters";
}

/** For a grid, which leaves one page of rows in its store; the realm selects count on all of them in theirs. */
class RealmPageCollection extends Collection<Model<Realm>> {
  url = () => "realms";
}

class TargetGroupCollection extends Collection<Model<TargetGroup>> {
  url = () => "target-groups";

  /** The targets of a group, with whom they are for. */
  detail(id: Id) {
    return this.rpcGet<FlatRow[]>(path`${id}/detail`);
  }
}

class TargetModel extends recordOf<Target>("targets") {}

class TargetCollection extends Collection<TargetModel> {
  url = () => "targets";
  model = () => TargetModel;
}

class TargetUserCollection extends Collection<Model<TargetUser>> {
  url = () => "target-users";
}

class TargetStoreCollection extends Collection<Model<TargetStore>> {
  url = () => "target-stores";
}

class ProductTargetCollection extends Collection<Model<ProductTarget>> {
  url = () => "product-targets";
}

class RewardDistributionCollection extends Collection<Model<RewardDistribution>> {
  url = () => "reward-distributions";
}

class RewardDistributionDetailCollection extends Collection<Model<RewardDistributionDetail>> {
  url = () => "reward-distribution-details";
}

class RewardDistributionTargetCollection extends Collection<Model<RewardDistributionTarget>> {
  url = () => "reward-distribution-targets";
}

export class RankingCalculationModel extends Model<RankingCalculation> {
  /** A message for the user, once there is one. */
  @observable accessor payResult: string | never[] = [];

  pay() {
    return this.keep("payResult", this.rpc("pay", { body: this.toJS() }));
  }
}

class RankingCalculationCollection extends Collection<RankingCalculationModel> {
  url = () => "ranking-calculations";
  model = () => RankingCalculationModel;

  /** A message for the user. */
  @observable accessor calculateResult: string | null = null;

  calculate(campaignId: number) {
    return this.keep("calculateResult", this.rpc("calculate", { campaignId }));
  }
}

class RankingCalculationItemCollection extends Collection<Model<RankingCalculationItem>> {
  url = () => "ranking-calculation-items";
}

/* Shared instances. */

export const audiencesStore = new AudienceCollection({ include: { audienceFilters: "filter" } });
export const audienceFiltersStore = new AudienceFilterCollection();
export const realmPagesStore = new RealmPageCollection();
export const filtersStore = new FilterCollection();
export const targetGroupsStore = new TargetGroupCollection({
  include: ["targetType", "targetCalculationMethod"],
});
export const targetsStore = new TargetCollection();
export const targetUsersStore = new TargetUserCollection();
export const targetStoresStore = new TargetStoreCollection();
export const productTargetsStore = new ProductTargetCollection();
export const rewardDistributionsStore = new RewardDistributionCollection({
  include: "rewardDistributionDetails",
});
export const rewardDistributionDetailsStore = new RewardDistributionDetailCollection();
export const rewardDistributionTargetsStore = new RewardDistributionTargetCollection();
export const rankingCalculationsStore = new RankingCalculationCollection();
export const rankingCalculationItemsStore = new RankingCalculationItemCollection({
  include: [
    "user",
    { awardDelivery: { awardExchange: "awardStatus" } },
    { rankingAward: { awardOption: "award" } },
  ],
});
