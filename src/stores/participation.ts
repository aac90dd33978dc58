import {
  type Amount,
  Collection,
  type Day,
  type Flag,
  type Id,
  type Instant,
  type Model,
  UserStore,
} from "@trevon/core";
import { observable } from "mobx";
import {
  type CampaignBanner,
  type CampaignRecord,
  type CampaignUserStatusDetail,
  campaignsStore,
} from "./campaigns";
import { PaginatedCollection } from "./paginated";
import type { Transaction } from "./payments";
import { type Other, recordOf } from "./records";
import type { Sale } from "./sales";
import type { ProductTarget, TargetGroup } from "./targets";
import type { UserRecord } from "./users";

/* A participant in a campaign. */

export const CAMPAIGN_USER_STATUS = { active: 1, rejected: 3 } as const;
const CAMPAIGN_USER_STATUS_DETAIL = { takingPart: 1 } as const;

export interface CampaignUser {
  id: number;
  campaignId: number;
  campaign?: CampaignRecord;
  userId: number;
  user?: UserRecord;
  campaignUserStatusId: number;
  campaignUserStatus?: { id: number; description: string };
  campaignUserStatusDetailId?: number | null;
  campaignUserStatusDetail?: CampaignUserStatusDetail | null;
  rejectionReason?: string | null;
  agreementDate?: Instant | null;
  rejectionDate?: Instant | null;
  /** A manager's view of the people below. */
  isManager?: Flag;
  /** Whose share of the rewards the manager receives. */
  managerKind?: string | null;
  managerLevel?: number | null;
  /** Until then rewards are provisional. */
  eligible?: Flag;
  /** 0 while none is set. */
  target?: Amount;
  /** Validated sales, passed quizzes or accepted invitations. */
  count?: number | null;
  /** Everything registered, quiz tries included. */
  countPre?: number;
  countProcessing?: number;
  countStores?: number;
  countSellers?: number;
  /** Points earned, and points still provisional. */
  balance?: Amount;
  reward?: Amount | null;
  /** In the ranking of the eligible, and of all. */
  position?: number | null;
  positionAll?: number | null;
  rankingResult?: Amount | null;
  /** Who leads the ranking. */
  resume?: { userId: number; position: number | null; name: string; balance: Amount } | null;
  customMessage?: string | null;
  sumPrice?: Amount;
  sales?: Sale[] | null;
  /** The participations in the campaigns of one banner come together in one row. */
  banner?: CampaignBanner;
  campaigns?: CampaignUser[] | null;
}

/** How far a participant is from one target. */
export interface TargetProgress {
  id?: number;
  targetGroup: TargetGroup;
  /** The backend found no consistent target. */
  notDefined?: Flag;
  current?: Amount;
  target?: Amount;
  productTargets?: (Partial<ProductTarget> & { sales: Amount; target: Amount })[] | null;
  /** Where the marker stands, as a fraction of the target. */
  handcap?: Amount | null;
  /** Unit of the target, in the singular. */
  label?: string | null;
  isFinancial?: Flag;
  achieved?: Flag;
  reward?: Amount | null;
  /** How often a circular target was reached. */
  circularMultiplier?: number;
  /** 0 to 1. */
  rate: Amount;
  count?: number;
  sumPrice?: Amount;
  targetRanges?:
    | {
        target: Amount;
        targetText: string | null;
        ruleDescription: string;
        awardDescription: string;
      }[]
    | null;
}

export interface BudgetProgress {
  /** "REGRESS_BAR" shows what is left, any other what is used. */
  indicatorRenderer: "REGRESS_BAR" | "HIDDEN" | Other;
  /** Provisional amounts count as used. */
  fromProvisioned: Flag;
  /** Only the percentage is shown. */
  hideBudget: Flag;
  title?: string | null;
  description?: string | null;
  budgetType?: { resume: string; description: string };
  budgetItems?:
    | {
        current: Amount;
        currentProvisioned: Amount;
        target: Amount;
        budget: Amount;
        isSoldOut: Flag;
      }[]
    | null;
}

export interface DayProgress {
  day: number | string;
  status: "achieved" | "failed" | Other;
  validationDaily?: { day: Day; count: number; target: Amount; reward: Amount } | null;
}

export class CampaignUserModel extends recordOf<CampaignUser>("campaign-users") {
  @observable accessor detailResult: DayProgress[] | null = null;
  @observable accessor participantsCountResult: number | null = null;
  /** One target may come without its list. */
  @observable accessor resolveTargetResult: TargetProgress[] | TargetProgress | null = null;
  @observable accessor resolveBudgetResult: BudgetProgress | null = null;

  detail() {
    return this.keep("detailResult", this.rpcGet("detail"));
  }
  participantsCount() {
    return this.keep("participantsCountResult", this.rpcGet("participants-count"));
  }
  resolveTarget() {
    return this.keep("resolveTargetResult", this.rpcGet("resolve-target"));
  }
  resolveBudget() {
    return this.keep("resolveBudgetResult", this.rpcGet("resolve-budget"));
  }

  get isRejected() {
    return this.g("campaignUserStatusId") === CAMPAIGN_USER_STATUS.rejected;
  }
  /** The participant may accept the campaign again. */
  cancelRejection() {
    const undecided = {
      campaignUserStatusId: CAMPAIGN_USER_STATUS.active,
      campaignUserStatusDetailId: CAMPAIGN_USER_STATUS_DETAIL.takingPart,
      rejectionReason: null,
    };
    return this.save(undecided, { optimistic: false });
  }
}

/** A participation on the screen: a manager's view has the same fields, but offers no figures. */
export type Participation = Model<CampaignUser> & Partial<Omit<CampaignUserModel, keyof Model<CampaignUser>>>;

/** One campaign, or all campaigns of a banner. */
export type CampaignReference =
  | { id: number }
  | { banner: true; id: number; campaignIds: number[] }
  | { campaignBannerId: number; campaignIds: number[] };

/** The device on which the participant decided. */
export interface AgreementEvidence {
  platform: unknown;
}

class CampaignUserCollection extends Collection<CampaignUserModel> {
  url = () => "campaign-users";
  model = () => CampaignUserModel;

  @observable accessor availableResult: CampaignUserModel[] = [];
  @observable accessor internalAvailableResult: CampaignUserModel[] = [];
  /** The visit to the terms that ended in an acceptance, of which the next page tells. */
  @observable accessor acceptedOn: number | null = null;

  /** The invitations that follow the participant's campaigns, for those who wait for them too. */
  invitations: Promise<unknown> = Promise.resolve();

  /** The participant's campaigns; the invitations, which exclude them, follow on their own. */
  async available(refreshCampaigns = true) {
    const [users] = await Promise.all([
      this.#keepOwn(this.rpcGet("available"), refreshCampaigns),
      refreshCampaigns && UserStore.logged?.isManager && campaignsStore.managerAvailable(),
    ]);
    return users;
  }
  /** The active campaigns of another user. */
  async internalAvailable(userId: Id) {
    const rows = this.rpcGet("internal-available", { userId }).then(participationsOf);
    await this.keep("internalAvailableResult", this.buildAll(rows));
  }
  accept(campaign: CampaignReference, evidenceDetails: AgreementEvidence) {
    return this.#keepOwn(this.rpc("accept", { campaign, evidenceDetails }));
  }
  reject(
    campaign: CampaignReference,
    rejectionDetail: { campaignUserStatusDetailId: Id },
    evidenceDetails: AgreementEvidence,
  ) {
    return this.#keepOwn(this.rpc("reject", { campaign, rejectionDetail, evidenceDetails }));
  }

  async #keepOwn(answer: Promise<CampaignUser[]>, refreshCampaigns = true) {
    const rows = answer.then(participationsOf);
    const users = await this.keep("availableResult", this.buildAll(rows));
    if (refreshCampaigns) {
      this.invitations = campaignsStore.available((await rows).flatMap(({ campaign }) => campaign?.id ?? []));
      // When they cannot be read, the old ones stay.
      this.invitations.catch(() => {});
    }
    return users;
  }
}

/** Those that come together in the row of their banner stand for themselves from here on. */
const participationsOf = (rows: CampaignUser[]) =>
  rows.flatMap(({ banner, campaigns, ...row }): CampaignUser[] => {
    if (!banner) return row.campaign ? [row] : [];
    const group = { campaignBannerId: banner.id, campaignBanner: banner };
    return (campaigns ?? []).map((member) => ({ ...member, campaign: { ...group, ...member.campaign! } }));
  });

/** How a participant sells, on the scales of recency, frequency and value. */
export interface UserScore {
  /** The tip of the day. */
  message?: string | null;
  score?: Amount;
  bestResult?: Amount;
  teamAverage?: Amount;
  personalResult?: Amount;
  recencyCategory?: string;
  frequencyCategory?: string;
  valueCategory?: string;
  /** Positions, 0 to 100; absent until there are enough sales. */
  percentValue?: Amount;
  percentFrequency?: Amount;
  percentRecency?: Amount;
  /** Cut values between the grades. */
  valueAB?: Amount | null;
  valueBC?: Amount | null;
  valueCD?: Amount | null;
  frequencyAB?: Amount | null;
  frequencyBC?: Amount | null;
  frequencyCD?: Amount | null;
  recencyAB?: Amount | null;
  recencyBC?: Amount | null;
  recencyCD?: Amount | null;
}

class UserScoreCollection extends Collection<Model<UserScore>> {
  url = () => "user-scores";

  /** That of the logged user becomes the working record. */
  async mine() {
    return this.init(await this.rpcGet<UserScore>("my"));
  }
}

/* The participant's lists, which grow as they are scrolled. */

class MySaleCollection extends PaginatedCollection<Model<Sale>> {
  url = () => "sales/my";
}
class MyTransactionCollection extends PaginatedCollection<Model<Transaction>> {
  url = () => "transactions/my";
}
/* Shared instances. */

export const campaignUsersStore = new CampaignUserCollection({
  include: [
    { campaign: [{ productCampaigns: "product" }, "company", "campaignType", "rule", "campaignInput"] },
    "campaignUserStatus",
    "campaignUserStatusDetail",
    { user: "seller" },
    "sales",
  ],
});
export const campaignParticipantsStore = new CampaignUserCollection({
  include: { user: { seller: { store: { customStores: "storeCategories" } } } },
});
export const userScoresStore = new UserScoreCollection();
export const mySalesStore = new MySaleCollection();
export const myTransactionsStore = new MyTransactionCollection();
