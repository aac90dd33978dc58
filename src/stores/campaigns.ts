import {
  type Amount,
  Collection,
  type Day,
  type Flag,
  type Id,
  type Instant,
  Model,
  path,
  type WallClock,
} from "@trevon/core";
import { observable, observableRef, runInAction } from "mobx";
import type { AwardOption } from "./awards";
import type { Company, CustomStore, Seller } from "./organisation";
import type { CampaignUser, Participation } from "./participation";
import type { Product } from "./products";
import { type Other, recordOf } from "./records";
import type { Sale } from "./sales";
import type {
  Audience,
  RankingCalculation,
  RewardDistribution,
  RewardDistributionDetail,
  TargetGroup,
} from "./targets";
import type { UserRecord } from "./users";

export type CampaignTypeKey =
  | "VENDEU_GANHOU"
  | "VENDEU_GANHOU_FAIXA"
  | "ATIVOU_GANHOU"
  | "ACEITOU_GANHOU"
  | "CONVIDE_AMIGO"
  | "CLIENTE_OCULTO"
  | "QUIZ"
  | "META"
  | "META_LOJA"
  | "META_FAIXA"
  | "META_DIARIA"
  | "RANKING"
  | "RANKING_LOJA"
  | "PERSONALIZADA"
  | Other;

/** The ids of the types that screens tell by their id. */
export const CAMPAIGN_TYPE = { ranking: 5, storeRanking: 12 } as const;

export interface CampaignType {
  id: number;
  key: CampaignTypeKey;
  name: string;
}

type CampaignInputKey =
  | "NFE"
  | "CPF"
  | "MSISDN"
  | "IMEI"
  | "NUMERIC"
  | "GENERIC"
  | "CHASSI_CODE"
  | "REQUEST_AND_PROMOTER"
  | "REQUEST_VEK"
  | "SEARCH"
  | "INVITE_FRIEND"
  | "QUIZ"
  | Other;

export const CAMPAIGN_INPUT = { invoice: 3, inviteFriend: 4, quiz: 6 } as const;

/** The campaign types that allow one input only, with its id. */
export const FIXED_INPUT_IDS: Partial<Record<CampaignTypeKey, number>> = {
  CONVIDE_AMIGO: CAMPAIGN_INPUT.inviteFriend,
  QUIZ: CAMPAIGN_INPUT.quiz,
};

/** How a participant registers a sale. */
export interface CampaignInput {
  id: number;
  key: CampaignInputKey;
  name: string;
}

export interface Rule {
  id: number;
  name: string;
  companyId: number | null;
  /** The storage key of an uploaded PDF, or the regulation itself as HTML. */
  rule: string;
}

export interface CampaignBanner {
  id: number;
  description: string | null;
  picture: string | null;
  ruleId: number | null;
  rule?: Rule | null;
  /** The picture stays above the campaigns of the banner once they are accepted. */
  displayAfterAccept: Flag;
}

export interface CampaignOptions {
  buttonLabel?: string;
  /** A regular-expression literal: "/^[0-9]{8}$/i". */
  regex?: string;
  errorMessage?: string;
  size?: number;
  placeholder?: string;
  inputWithDdd?: Flag;
  overrideTypeName?: string;
  overrideSalesLabel?: string;
  overrideEligibilityLabel?: string;
  customRightLabel?: string;
  customRightValue?: string | number | { label: string };
  customReward?: string;
  percentagePoints?: Flag;
  hideSalesCount?: Flag;
  hideResume?: Flag;
  disabledResume?: Flag;
  hideProductsList?: Flag;
  hideRankingTable?: Flag;
  hidePrizeList?: Flag;
  hideValidationPeriod?: Flag;
  quizVideo?: string;
  quizImg?: string;
  quizUrl?: string;
}

export interface RankingAward {
  id: number;
  position: number;
  awardOptionId?: number;
  awardOption?: AwardOption;
  /** A further target that the winner must have reached. */
  targetId?: number | null;
}

export interface RankingConfig {
  id: number;
  instructions: string | null;
  scoreLabel: string | null;
  /** The participant also sees the ranking of those who are not eligible. */
  showNotEligibleRanking: Flag;
  extra: { hideEligibility?: Flag; pointsLabel?: string } | null;
  rankingAwardGroup?: { id: number; description: string; rankingAwards?: RankingAward[] };
}

export interface CampaignElementContent {
  title?: string;
  description?: string;
  /** "DETAIL" keeps a "RESUME" element off the card. */
  showOnly?: "DETAIL" | Other;
  indicatorText?: string;
  sufix?: string;
  /** Where the marker stands, as a fraction of the target. */
  handcap?: Amount;
  columns?: { field: string; label: string; isWallet?: Flag }[];
  current?: Amount;
  target?: Amount;
  /** Figures of a "RESUME" element. */
  label?: string;
  plural?: string;
  value?: string | number;
  highlight?: Flag;
  noPluralize?: Flag;
  isCurrency?: Flag;
}

/** A widget of a campaign. */
export interface CampaignElement {
  id: number;
  campaignId?: number;
  type: "RESUME" | "PROGRESS_BAR" | "RANGE_PROGRESS_BAR" | "CHECKBOX" | "TABLE" | Other;
  visibleInCard: Flag;
  data: CampaignElementContent | null;
  campaignElementData?: CampaignElementData[] | null;
}

/** What a widget shows to one participant; rows for a "TABLE". */
export interface CampaignElementData {
  id: number;
  userId: number;
  campaignElementId: number;
  data: (CampaignElementContent & Record<string, any>) | Record<string, any>[] | null;
}

export interface ProductBoost {
  id: number;
  productCampaignId?: number;
  boostStart: WallClock;
  boostEnd: WallClock;
  rate: Amount;
  /** The boost counts for the seller alone, not for the hierarchy above. */
  onlySeller: Flag;
  showOnlyOnDay?: Flag;
}

export interface ProductCampaignRewardDistribution {
  id: number;
  productCampaignId: number;
  rewardDistributionId: number;
  rewardDistribution?: RewardDistribution;
  recurrent: Flag;
  step: number;
}

/** A product in a campaign. */
export interface ProductCampaign {
  id: number;
  campaignId: number;
  productId: number;
  product?: Product;
  /** Points per sale. */
  reward: Amount;
  audienceId?: number | null;
  audience?: Audience | null;
  productBoosts?: ProductBoost[] | null;
  productCampaignRewardDistributions?: ProductCampaignRewardDistribution[] | null;
  sales?: Sale[] | null;
}

export interface QuizAnswer {
  id: number;
  answer: string;
  /** Known to the office only. */
  correct?: Flag;
}

export interface QuizQuestion {
  id: number;
  question: string;
  questionSubject?: { id?: number; description: string };
  answers: QuizAnswer[];
  /** The chosen answer, -1 while there is none. */
  currentAnswer?: number;
}

/** The quiz of a campaign as the office reads it. */
export interface QuizRecord {
  id: number;
  campaignId?: number;
  amountOfQuestions: number;
  attempts: number;
  passingScore: Amount;
  rewardDistribution?: RewardDistribution;
  questionSubjectQuizs?: {
    id: number;
    questionSubject?: { id: number; description: string; questions?: QuizQuestion[] };
  }[];
}

/** The quiz as the participant takes it. */
export interface QuizDetail {
  id: number;
  approved: Flag;
  /** How often it may be tried. */
  attempts: number;
  lastScore: Amount | null;
  passingScore: Amount;
  reward: Amount;
  questions: QuizQuestion[];
}

interface QuizResult {
  approved: Flag;
  correctCount: number;
  totalCount: number;
}

export interface CampaignRecord {
  id: number;
  name: string;
  /** The name in the office. */
  internalName: string;
  internalDescription?: string | null;
  description?: string | null;
  instructions?: string | null;
  picture?: string | null;
  priority?: number;
  displayOrder?: number;
  companyId: number;
  company?: Company;
  enabled: Flag;
  paused: Flag;
  isGlobal: Flag;
  publish: Flag;
  campaignStart: WallClock;
  campaignEnd: WallClock;
  determinationDate?: Day | null;
  /** Days until sales are validated. */
  validationPeriod?: number;
  inputDelayLimit?: number | null;
  maxSales?: number | null;
  maxReward?: Amount | null;
  budget?: Amount;
  committedValue?: Amount;
  count?: number;
  currentBalance?: Amount;
  hasEligibility: Flag;
  hasBudget: Flag;
  message?: string | null;
  canMigrate?: Flag;
  migrationConsumer?: Flag;
  availableToManagers?: Flag;
  managerNeedsAccept?: Flag;
  campaignTypeId: number;
  campaignType?: CampaignType;
  campaignInputId: number;
  campaignInput?: CampaignInput;
  ruleId?: number | null;
  rule?: Rule | null;
  audienceId?: number | null;
  audience?: Audience | null;
  productCampaigns?: ProductCampaign[] | null;
  targetGroups?: TargetGroup[] | null;
  campaignTargetGroups?: { id: number; targetGroupId: number; targetGroup?: TargetGroup }[] | null;
  rankingConfig?: RankingConfig | null;
  rankingCalculations?: RankingCalculation[] | null;
  quizzes?: QuizRecord[] | null;
  campaignElements?: CampaignElement[] | null;
  campaignResume?: Record<string, any> | null;
  campaignBannerId?: number | null;
  campaignBanner?: CampaignBanner | null;
  campaignBudgetLimitGroups?: { id?: number; budgetLimitGroup?: { id: number } }[];
  customOptions?: CampaignOptions | null;
  /** An invitation to a whole banner carries these two in place of a campaign's own fields. */
  banner?: CampaignBanner;
  campaigns?: CampaignRecord[] | null;
}

export interface CampaignStatusResume {
  audienceRange: number;
  participantsCount: number;
  eligibilityCount: number;
  notVisualizedCount: number;
  activeNotVisualizedCount: number;
  usersWithSalesCount: number;
  usersWithSalesCountValid: number;
  usersWithSalesCountPayd: number;
  salesCount: number;
  salesCountProcessing: number;
  salesCountValid: number;
  salesCountRejected: number;
  salesCountPayd: number;
  salesReward: Amount;
  quizAttempTotal: number;
  quizAttempAward: number;
  quizAward: number;
  quizNotAward: number;
  quizZerins: Amount;
}

export interface DayCount {
  /** "YYYY-MM-DD 00:00:00" */
  date: string;
  count: number;
}

/** "CampaignWithoutBudgetLimit", the one label or the labels of the bars; then their amounts. */
export type BudgetLimitChart = [
  labels: string | string[],
  available: { data: number[] },
  consumed: { data: number[] },
];

export type AudienceUser = UserRecord & { campaignUsers?: CampaignUser[] };

type CampaignFigures =
  | "statusResumeResult"
  | "eligibilityChartResult"
  | "resolveUserAudienceResult"
  | "salesChartResult"
  | "participantsEvolutionResult"
  | "budgetLimitResult";

export class CampaignModel extends recordOf<CampaignRecord>("campaigns") {
  @observable accessor statusResumeResult: CampaignStatusResume | null = null;
  /** Participants per tenth of their target, then the eligible ones. */
  @observable accessor eligibilityChartResult: number[] | null = null;
  @observable accessor resolveUserAudienceResult: AudienceUser[] | null = null;
  @observable accessor salesChartResult: DayCount[] | null = null;
  @observable accessor participantsEvolutionResult: DayCount[] | null = null;
  @observable accessor budgetLimitResult: BudgetLimitChart | never[] | null = [];

  statusResume() {
    return this.#figures("statusResumeResult", "status-resume");
  }
  eligibilityChart() {
    return this.#figures("eligibilityChartResult", "eligibility-chart");
  }
  resolveUserAudience(onlyNonParticipants = false) {
    return this.#figures("resolveUserAudienceResult", "resolve-user-audience", {
      count: "false",
      onlyNonParticipants,
    });
  }
  salesChart() {
    return this.#figures("salesChartResult", "sales-chart");
  }
  participantsEvolution() {
    return this.#figures("participantsEvolutionResult", "participants-evolution");
  }
  budgetLimit() {
    return this.#figures("budgetLimitResult", "budget-limit");
  }

  /** The field is null meanwhile: the charts draw their loading state from it. */
  #figures<K extends CampaignFigures>(field: K, operation: string, query?: object): Promise<this[K]> {
    this.overwrite({ [field]: null });
    return this.keep(field, this.rpcGet(operation, query));
  }
}

export const AGENCY_STATUS = { neutral: 1, pending: 2 } as const;

/** A store in a manager's drill-down: its sellers and their sales stand below the custom store. */
export interface CampaignStoreRow {
  customStore?: CustomStore;

  /* A campaign for estate agencies answers with their progress instead. */
  name?: string;
  status?: { id: number; description: string };
  /** 1 for an agency that is not registered. */
  invalid?: number | null;
  achieved?: Flag;
  grupo?: string;
  target?: Amount;
  sales?: Amount;
}

export interface ProductSellerRow {
  id: number;
  name: string;
  seller: Seller;
}

interface SellerProductRow {
  /** The product-campaign. */
  id: number;
  picture: string | null;
  product: Product;
  sales: Sale[];
}

export interface RankingRow {
  id: number;
  position: number;
  picture: string | null;
  /** The participant or, in a ranking of stores, the store. */
  label: string;
  result: number | string;
  /** The participant's own row. */
  highlight: Flag;
}

export interface PrizeRow {
  id: number;
  position: number;
  awardOption: AwardOption;
  achieved: Flag;
  sales?: Amount;
  target?: {
    description: string | null;
    productTargets: {
      id: number;
      target: Amount;
      sales: Amount;
      description: string | null;
      productTargetProducts?: { product: Product }[] | null;
    }[];
  } | null;
}

interface CampaignOverview {
  totalSales: number;
  bestSeller: { name: string; cpf: string; sales: Amount } | null;
  bestManager: { name: string; cpf: string; sales: Amount } | null;
  totalRewards: { count: number; zerins: Amount };
}

interface CloneOptions {
  /** Spelt as the backend expects it. */
  campainCloneStart: Day;
  campaignCloneEnd: Day;
  originalCampaignId: Id;
}

interface CampaignSearch {
  companyId: number;
  start: string;
  end: string;
  withDisabled: boolean;
}

const targetProducts = { target: { productTargets: { productTargetProducts: "product" } } };
const targetsAndRewards = [
  {
    productCampaigns: [
      {
        productCampaignRewardDistributions: {
          rewardDistribution: { rewardDistributionDetails: "rewardDistributionTarget" },
        },
      },
      "product",
      "productBoosts",
    ],
  },
  {
    campaignTargetGroups: {
      targetGroup: [
        targetProducts,
        { targetStores: targetProducts },
        { targetUsers: targetProducts },
        "targetType",
        "targetCalculationMethod",
      ],
    },
  },
];

class CampaignCollection extends Collection<CampaignModel> {
  url = () => "campaigns";
  model = () => CampaignModel;

  /** Invitations, and banner groups of invitations. */
  @observable accessor availableResult: CampaignModel[] = [];
  /** What a manager's people take part in, as participations. */
  @observable accessor managerAvailableResult: Participation[] = [];
  // A manager may have thousands of stores: their answers are only read, so what is in them need not be observable.
  @observableRef accessor storesResult: CampaignStoreRow[] = [];
  @observableRef accessor productsResult: ProductCampaign[] = [];
  @observableRef accessor userSalesResult: ProductCampaign[] = [];
  @observableRef accessor productSellersResult: ProductSellerRow[] = [];
  @observableRef accessor productSalesResult: ProductSellerRow[] = [];
  @observableRef accessor sellerSalesResult: SellerProductRow[] = [];
  @observable accessor dashboardRankingResult: { id: number; label: string }[] | null = null;
  @observableRef accessor rankingResult: RankingRow[] | null = null;
  @observable accessor prizesResult: PrizeRow[] | null = null;
  @observable accessor overviewResult: CampaignOverview | null = null;
  @observable accessor avaiableProductCampaignsResult: ProductCampaign[] = [];
  /** The date itself; an empty list before the first answer. */
  @observable accessor lastValidationDateResult: string | null | never[] = [];

  available(currentCampaigns: number[]) {
    return this.keep("availableResult", this.buildAll(this.rpcGet("available", { currentCampaigns })));
  }
  managerAvailable() {
    const rows = this.rpcGet<CampaignUser[]>("manager-available");
    return this.keep(
      "managerAvailableResult",
      rows.then((users) =>
        users.filter(({ campaign }) => campaign).map((user): Participation => new Model(user, this.url())),
      ),
    );
  }
  stores(campaignId: Id) {
    return this.keep("storesResult", this.rpcGet(path`${campaignId}/stores`));
  }
  products(campaignId: Id) {
    return this.keep("productsResult", this.rpcGet(path`${campaignId}/products`));
  }
  userSales(campaignId: Id) {
    return this.keep("userSalesResult", this.rpcGet(path`${campaignId}/user-sales`));
  }
  productSellers(campaignId: Id) {
    return this.keep("productSellersResult", this.rpcGet(path`${campaignId}/product-sellers`));
  }
  productSales(campaignId: Id, productCampaignId: number) {
    const rows = this.rpcGet(path`${campaignId}/product-sales`, { productCampaignId });
    return this.keep("productSalesResult", rows);
  }
  sellerSales(campaignId: Id, sellerId: number) {
    return this.keep("sellerSalesResult", this.rpcGet(path`${campaignId}/seller-sales`, { sellerId }));
  }
  sellersOfProduct(campaignId: Id, productId: Id): Promise<Seller[]> {
    return this.rpcGet(path`${campaignId}/products/${productId}`);
  }
  sellersOfStore(campaignId: Id, storeId: Id): Promise<Seller[]> {
    return this.rpcGet(path`${campaignId}/stores/${storeId}`);
  }
  dashboardRanking(campaignId: Id) {
    return this.keep("dashboardRankingResult", this.rpcGet(path`${campaignId}/dashboard-ranking`));
  }
  ranking(campaignId: Id, resume: boolean, isManager: boolean, rankingAll: boolean) {
    const rows = this.rpcGet(path`${campaignId}/ranking`, { resume, isManager, rankingAll });
    return this.keep("rankingResult", rows);
  }
  prizes(campaignId: Id) {
    return this.keep("prizesResult", this.rpcGet(path`${campaignId}/prizes`));
  }
  overview(companyId: number, date: string) {
    this.overwrite({ overviewResult: null }); // screens draw their loading state from null
    return this.keep("overviewResult", this.rpcGet("overview", { companyId, date }));
  }
  /** The products that a seller may register; the path is spelt as the backend has it. */
  avaiableProductCampaigns(campaignId: Id, sellerId: number) {
    const rows = this.rpcGet(path`${campaignId}/avaiable-product-campaigns`, { sellerId });
    return this.keep("avaiableProductCampaignsResult", rows);
  }
  lastValidationDate(campaignId: Id) {
    return this.keep("lastValidationDateResult", this.rpcGet(path`${campaignId}/last-validation-date`));
  }
  /** The campaigns of a company in a period, with their targets and rewards. */
  runningIn({ companyId, start, end, withDisabled }: CampaignSearch) {
    const where = { companyId, campaignStart: { lte: end }, campaignEnd: { gte: start } };
    return this.scope()
      .where(withDisabled ? where : { ...where, enabled: 1 })
      .include(targetsAndRewards)
      .all();
  }
  /** Gives the id of the new campaign. */
  clone(campaignOptions: CloneOptions): Promise<number> {
    return this.rpc("custom-clone", { campaignOptions });
  }
}

class CampaignTypeModel extends Model<CampaignType> {}

class CampaignTypeCollection extends Collection<CampaignTypeModel> {
  url = () => "campaign-types";
  model = () => CampaignTypeModel;
}

class CampaignInputCollection extends Collection<Model<CampaignInput>> {
  url = () => "campaign-inputs";
}

class CampaignBannerModel extends Model<CampaignBanner> {}

class CampaignBannerCollection extends Collection<CampaignBannerModel> {
  url = () => "campaign-banners";
  model = () => CampaignBannerModel;
}

class CampaignElementDataCollection extends Collection<Model<CampaignElementData>> {
  url = () => "campaign-element-data";
}

/** Why a participation has its status; those of a rejected one are the reasons to choose from. */
export interface CampaignUserStatusDetail {
  id: number;
  description: string;
  campaignUserStatusId: number;
}

class CampaignUserStatusDetailCollection extends Collection<Model<CampaignUserStatusDetail>> {
  url = () => "campaign-user-status-details";
}

export type ProductLineChange =
  | { productCampaignId: number; newProductId: number }
  | {
      rewardDistributionDetailId: number;
      newReward: number | null;
      newTargetConfig: unknown;
      newRewardDistributionTargetId: number;
    };

export type ProductLineDeletion =
  | { productCampaignId: number }
  | { rewardDistributionDetailId: number }
  | { productCampaignRewardDistributionId: number };

export interface NewReward {
  reward: Amount | null;
  rewardDistributionTargetId: number;
  targetConfig: RewardDistributionDetail["targetConfig"];
}

export interface NewBooster {
  productCampaignIds: number[];
  /** "YYYY-MM-DD HH:mm:ss" */
  boostStart: WallClock;
  boostEnd: WallClock;
  boosterValue: number | null;
  onlySeller: 0 | 1;
  /** Also for the other campaigns that have the product. */
  boosterPropagation: 0 | 1;
  showOnlyOnDay: 0 | 1;
}

/** Its remote operations answer with a message for the user. */
class ProductCampaignCollection extends Collection<Model<ProductCampaign>> {
  url = () => "product-campaigns";

  customEdit(changedItems: ProductLineChange[], deletedItems: ProductLineDeletion[]) {
    return this.rpc<string>("custom-edit", { changedItems, deletedItems });
  }
  customCreate(product: Product, reward: NewReward, companyId: number, campaignId: number) {
    return this.rpc<string>("custom-create", { product, ...reward, companyId, campaignId });
  }
  addReward(reward: NewReward, rewardDistributionId: number) {
    return this.rpc<string>("add-reward", { ...reward, rewardDistributionId });
  }
  addBooster(booster: NewBooster) {
    return this.rpc<unknown>("add-booster", booster);
  }
}

class ProductCampaignRewardDistributionCollection extends Collection<
  Model<ProductCampaignRewardDistribution>
> {
  url = () => "product-campaign-reward-distributions";
}

/** What a product is registered by. */
class ProductInputModel extends Model {}

export class ProductInputCollection extends Collection<ProductInputModel> {
  url = () => "product-inputs";
  model = () => ProductInputModel;
}

class RuleModel extends Model<Rule> {}

class RuleCollection extends Collection<RuleModel> {
  url = () => "rules";
  model = () => RuleModel;
}

class QuizCollection extends Collection<Model<QuizRecord>> {
  url = () => "quizzes";

  @observable accessor detailResult: QuizDetail | null = null;
  @observable accessor submitTryResult: QuizResult | null = null;

  detail(campaignId: Id) {
    this.overwrite({ detailResult: null }); // a quiz that cannot be read cannot be started
    return this.keep(
      "detailResult",
      this.rpcGet<QuizDetail | null>("detail", { campaignId }).then(withoutAnswers),
    );
  }
  submitTry(quizId: Id, questions: { questionId: number; answer: number }[]) {
    return this.keep("submitTryResult", this.rpc(path`${quizId}/submit-try`, { questions }));
  }

  /** Without records: takes back the answers of the quiz. */
  reset(records?: Model<QuizRecord>[]) {
    if (records) super.reset(records);
    else runInAction(() => withoutAnswers(this.detailResult));
  }
}

function withoutAnswers(quiz: QuizDetail | null) {
  if (!quiz) return null;
  // A quiz that lives elsewhere may come without.
  quiz.questions ??= [];
  for (const question of quiz.questions) question.currentAnswer = -1;
  return quiz;
}

interface ChecklistConfig {
  id: number;
  description: string;
}

export interface ChecklistItem {
  id?: number;
  configId: number;
  description: string;
  instructions: string | null;
  status: "SIM" | "NAO" | "PARCIAL" | null;
  comments: string | null;
  reminder: Instant | null;
  picture: string | null;
  created?: Instant | null;
}

/** A store within the participant's reach, with its past evaluations, the latest first. */
export interface ChecklistStore {
  id: number;
  name: string;
  cnpj: string | null;
  customStore?: { key: string } | null;
  rawAddress: string | null;
  checklists: { id?: number; created: Instant; grade: Amount; nextReminder: Instant | null }[] | null;
}

/** The evaluation of one store by one user. */
export interface Checklist<Item = ChecklistItem> {
  /** 0 to 100. */
  grade: Amount;
  /** In how many days one may ask to be reminded. */
  reminderDays: number[] | null;
  groups: { id: number; label: string; items: Item[] }[];
  details?: string;
  storeId?: number;
  configId?: number;
}

interface StoreChecklists {
  store: ChecklistStore;
  /** Those who evaluated the store, the participant first. */
  users: { id: number; name: string }[];
}

export type EditedChecklist = Checklist<Model<ChecklistItem>>;

class ChecklistCollection extends Collection<Model<ChecklistItem>> {
  url = () => "checklists";

  /** The company of the current vendor has its stores audited. */
  @observable accessor checklistEnabled = false;
  @observable accessor inMyStoresResult: ChecklistStore[] | null = null;
  @observable accessor myStoresResult: ChecklistStore[] | null = null;
  @observable accessor configsResult: ChecklistConfig[] | null = null;
  @observable accessor saveResult: unknown = null;
  @observable accessor byStoreResult: StoreChecklists | null = null;
  @observable accessor byStoreUserResult: EditedChecklist | null = null;
  /** The participant's own evaluation, kept by the evaluation screen while it shows another's. */
  @observable accessor byStoreMyUserResult: EditedChecklist | null = null;

  inMyStores(configId: number) {
    return this.keep("inMyStoresResult", this.rpcGet("in-my-stores", { configId }));
  }
  myStores() {
    return this.keep("myStoresResult", this.rpcGet("my-stores"));
  }
  configs() {
    return this.keep("configsResult", this.rpcGet("configs"));
  }
  save(data: Checklist) {
    return this.keep("saveResult", this.rpc("save", { data }));
  }
  byStore(storeId: Id, configId: Id) {
    return this.keep("byStoreResult", this.rpcGet("by-store", { storeId, configId }));
  }
  byStoreUser(storeId: Id, configId: Id, userId: Id) {
    const checklist = this.rpcGet<Checklist>("by-store-user", { storeId, configId, userId });
    return this.keep("byStoreUserResult", checklist.then(this.#editable));
  }

  #editable = (checklist: Checklist): EditedChecklist => ({
    ...checklist,
    groups: checklist.groups.map((group) => ({
      ...group,
      items: group.items.map((item) => this.build(item)),
    })),
  });
}

interface TestUser {
  id: number;
  userId: number;
  description: string | null;
  user?: UserRecord;
}

export class TestUserModel extends Model<TestUser> {
  @observable accessor availableCampaignsResult: CampaignUser[] | undefined;

  /** What the user would see at that time: ISO text on the minute. */
  availableCampaigns(date: string | null) {
    return this.keep("availableCampaignsResult", this.rpcGet("available-campaigns", { date }));
  }
}

class TestUserCollection extends Collection<TestUserModel> {
  url = () => "test-users";
  model = () => TestUserModel;
}

/* Shared instances. */

const rankingPrizes = { rankingConfig: { rankingAwardGroup: { rankingAwards: { awardOption: "award" } } } };

export const campaignsStore = new CampaignCollection({
  include: [
    {
      productCampaigns: [
        { productCampaignRewardDistributions: { rewardDistribution: "rewardDistributionDetails" } },
        "product",
        "productBoosts",
      ],
    },
    "company",
    { audience: { audienceFilters: "filter" } },
    "campaignInput",
    "campaignType",
    "rule",
    "campaignResume",
    rankingPrizes,
    { targetGroups: [{ targetUsers: "targetGroup" }, { targetStores: "targetGroup" }] },
    {
      quizzes: [
        { questionSubjectQuizs: { questionSubject: { questions: "answers" } } },
        { rewardDistribution: "rewardDistributionDetails" },
      ],
    },
  ],
  order: "enabled desc",
});

export const rankingCampaignsStore = new CampaignCollection({
  include: ["rankingCalculations", rankingPrizes],
});

/** The monthly campaign cards. */
export const campaignListStore = new CampaignCollection({
  include: [{ productCampaigns: "product" }, "company", "targetGroups", "campaignType", "rule"],
  order: "enabled desc",
});

export const campaignTypesStore = new CampaignTypeCollection();
export const campaignInputsStore = new CampaignInputCollection();
export const campaignBannersStore = new CampaignBannerCollection({ include: "rule" });
export const campaignElementDataStore = new CampaignElementDataCollection();
export const campaignUserStatusDetailsStore = new CampaignUserStatusDetailCollection();
export const productCampaignsStore = new ProductCampaignCollection({
  include: "productCampaignRewadDistributions",
});
export const productCampaignRewardDistributionsStore = new ProductCampaignRewardDistributionCollection();
export const rulesStore = new RuleCollection();
export const quizzesStore = new QuizCollection();
export const checklistsStore = new ChecklistCollection();
export const testUsersStore = new TestUserCollection({ include: { user: { seller: "store" } } });
