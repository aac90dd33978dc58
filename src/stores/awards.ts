import {
  type Amount,
  Collection,
  type Flag,
  type Id,
  type Instant,
  type Model,
  path,
  type Realm,
  UserStore,
  WRITES,
} from "@trevon/core";
import { observable } from "mobx";
import { PaginatedCollection } from "./paginated";
import type { PixKey, UserRecord } from "./users";

/* The catalogue. */

export interface AwardGroup {
  id: number;
  name: string;
  /** Shows the three lists below and the participant's favourites instead of its own awards. */
  isHighlight?: Flag;
  awards?: AwardRecord[];
  weekHighlights?: AwardRecord[] | null;
  bestChoices?: AwardRecord[] | null;
  mostExchanged?: AwardRecord[] | null;
}

export interface AwardRecord {
  id: number;
  name: string;
  internalName?: string | null;
  reportLabel?: string | null;
  /** Formatted text. */
  description?: string | null;
  picture?: string | null;
  banner?: string | null;
  integrationCode?: string | null;
  displayOrder?: number | null;
  highlightDisplayOrder?: number | null;

  awardGroupId?: number | null;
  awardGroup?: AwardGroup | null;
  awardInputId?: number;
  awardInput?: AwardInput | null;
  awardMethodId?: number;
  awardMethod?: AwardMethod | null;
  realm?: Pick<Realm, "id" | "name" | "appName"> | null;
  /** The fixed values. */
  awardOptions?: AwardOption[] | null;

  enabled?: Flag;
  /** Offered, but closed for the moment. */
  paused?: Flag;
  /** Left out of the office catalogue. */
  hidden?: Flag;
  isHighlight?: Flag;
  isCategoryHighlight?: Flag;
  isBestChoice?: Flag;
  /** Networks allow it one by one only. */
  hasRestriction?: Flag;

  /** The participant may type any value, in reais, within these bounds. */
  allowCustomValue?: Flag;
  allowOnlyInteger?: Flag;
  min?: Amount | null;
  max?: Amount | null;
  /** Money added to an open value, after `feeRate` has multiplied it. */
  fee?: Amount | null;
  feeRate?: Amount | null;

  lastEditionBy?: string | null;
  created?: Instant;
}

/** Two awards that are delivered without a voucher: the office only confirms that they were. */
export const CONE_AWARD_ID = 172;
export const CUSTOM_DELIVERY_AWARD_ID = 178;

/** Awards that a realm pays out by itself. */
export const PREPAID_CARD_AWARD_ID = 11;
export const BANK_TRANSFER_AWARD_ID = 13;

/** What the participant supplies at the redemption; unknown kinds are treated as "EMAIL". */
export interface AwardInput {
  id: number;
  key: "ADDRESS" | "CARD" | "PHONE" | "BANK_ACCOUNT" | "BILLET" | "LIVELO" | "CPF" | "PIX" | "EMAIL";
}

/** The integration that delivers the award. */
export interface AwardMethod {
  id: number;
  key: string;
}

/** The condition on awards that leaves out those which the office does not manage. */
export const NOT_EXTERNAL = { awardMethod: { key: { neq: ["EXTERNAL"] } } };

export interface AwardOption {
  id: number;
  awardId?: number;
  award?: AwardRecord;
  option: string | null;
  description: string | null;
  integrationCode?: string | null;
  displayOrder?: number | null;
  /** Money charged; the realm's quotation turns it into points. */
  price: Amount;
  /** What the platform pays for it. */
  cost: Amount;
  /** The money that the participant receives. */
  value: number | string | null;
  /** Money charged besides the amount of a bank slip. */
  fee?: Amount | null;
  /** Validity in days; 0 for none. */
  duration?: number | null;
  enabled?: 0 | 1;
  created?: Instant;
}

interface FavouriteAward {
  id?: number;
  awardId: number;
  award: AwardRecord | null;
}

/* Who may have what. */

export interface AwardRealm {
  id: number;
  awardId: number;
  award?: AwardRecord;
  realm?: Pick<Realm, "id" | "name" | "appName">;
  enabled: Flag;
  /** Offered by default in networks whose awards the realm does not manage. */
  secure: Flag;
}

interface MerchantAwardRealm {
  id?: number;
  awardRealmId: number;
  merchantId: Id;
  awardRealm?: AwardRealm;
}

/** Awards blocked for a whole realm, or for the networks in `value`. */
export interface AwardFilter {
  id: number;
  realm: string;
  filterKey: "ALL" | "MERCHANT";
  value: number[];
  /** Sent on creation. */
  awardIds?: number[];
  award?: AwardRecord;
  description?: string | null;
  picture?: string | null;
  created?: Instant;
}

/* Redemptions. */

export interface AwardExchange {
  id: number;
  userId?: number;
  user?: UserRecord;
  awardId: number;
  /** An exchange has an option, or for an open value a custom exchange. */
  awardOptionId: number | null;
  awardOption?: AwardOption | null;
  customExchangeId?: number | null;
  customExchange?: CustomExchange | null;
  awardStatusId: number;
  awardStatus?: AwardStatus;
  /** The delivery target in one line, and in full. */
  input?: string | number | null;
  inputDetail?: ExchangeInput | null;
  integrationCode?: string | null;
  integrationDetail?: {
    voucherCode?: string;
    Pedido?: { Informacoes?: { codPedido?: string | number } };
  } | null;
  companyId?: number | null;
  created?: Instant;
  modified?: Instant;

  /** Only sent on creation: the open value (see `inCentavos`), and the participant's password. */
  customValue?: number | null;
  password?: string | null;
}

/** All others are in progress. */
export const AWARD_STATUS = { refused: 2, delivered: 3, new: 4, cancelled: 5 } as const;

/** The exchange came to nothing. */
export const isRefusedExchange = (status?: AwardStatus) =>
  status?.id === AWARD_STATUS.refused || status?.id === AWARD_STATUS.cancelled;

export interface AwardStatus {
  id: number;
  description: string;
}

export interface CustomExchange {
  id: number;
  awardId: number;
  award?: AwardRecord;
  price: Amount;
  value: number | string;
}

/** What was supplied, by the kind of the award's input. */
export interface ExchangeInput extends Partial<PixKey> {
  pixKey?: string;
  phone?: string;
  email?: string;
  cpf?: string;
  pontos?: string;
  /** A delivery address. */
  id?: number;
  postalCode?: string;
  /** A bank slip. */
  billetType?: string;
  valueFromCode?: number;
  value?: number;
  billetDueDate?: string | number;
  validCode?: Flag;
  bankCode?: string;
  /** Made by the system instead of the participant. */
  fromSystem?: Flag;
  systemDisplayInfo?: string;
}

interface ManagedAwardExchange {
  id: number;
  input: string;
  awardId: number;
  awardName: string;
  value: number | string;
  userName: string;
  userMobile: string | null;
  userEmail: string | null;
  created: Instant;
}

interface ExchangeCost {
  id: number;
  key: string;
  integrationCode: string | null;
  custo: number | string;
  created: Instant;
}

export interface UserCard {
  id: number;
  userId?: number;
  externalCode: string;
  cardNumber: string;
  enabled: Flag;
  userCardStatus?: { id: number; description: string } | null;
  created?: Instant;
}

interface CardHistory {
  balance?: Amount;
  transactions: { id: number; amount: Amount; entryType: string; createdAt: Instant; summary: string }[];
}

/** An open value as it is sent. */
export const inCentavos = (reais: number) => Math.round(reais * 100);

/** The money that an open value costs, fees included. */
export const openValuePrice = (award: Pick<AwardRecord, "fee" | "feeRate">, reais: number) =>
  reais * (award.feeRate || 1) + (award.fee || 0);

/* Stores. */

class AwardCollection extends Collection<Model<AwardRecord>> {
  url = () => "awards";

  #lastMark: Promise<unknown> = Promise.resolve();

  /**
   * Marks the award as a favourite, or takes the mark away, although it is a read. Each answer is the whole list, so one
   * mark waits for the other.
   */
  async favorite(id: Id) {
    const mark = () => awardUsersStore.replace(this.rpcGet(path`${id}/favorite`, {}, WRITES));
    const marked = this.asOneWrite("favorite", this.#lastMark, mark);
    this.#lastMark = marked.catch(() => {});
    await marked;
  }
}

class AwardUserCollection extends Collection<Model<FavouriteAward>> {
  url = () => "award-users";

  @observable accessor myResult: FavouriteAward[] = [];

  my() {
    return this.replace(this.rpcGet("my"));
  }
  replace(favourites: Promise<FavouriteAward[]>) {
    return this.keep("myResult", favourites);
  }
  /** Which award the realm pays out by itself; answers the one that the backend has taken. */
  async changePreference(awardId: number): Promise<number> {
    const { preferenceAwardId } = await UserStore.rpc("change-preference-award", {
      preferenceAwardId: awardId,
    });
    UserStore.loggedInstance?.set({ preferenceAwardId });
    // The choice is made, even if the user cannot be read now.
    await UserStore.refresh().catch(() => {});
    return preferenceAwardId;
  }
}

class AwardOptionCollection extends Collection<Model<AwardOption>> {
  url = () => "award-options";
}

class AwardInputCollection extends Collection<Model<AwardInput>> {
  url = () => "award-inputs";
}

class AwardMethodCollection extends Collection<Model<AwardMethod>> {
  url = () => "award-methods";
}

class AwardRealmCollection extends Collection<Model<AwardRealm>> {
  url = () => "award-realms";

  @observable accessor availableAwardResult: Model<AwardRealm>[] = [];

  availableAwards(realm: string) {
    const offered = this.scope().where({ award: { enabled: true }, enabled: true, realm: { name: realm } });
    return this.keep("availableAwardResult", this.buildAll(offered.rows()));
  }
}

class MerchantAwardRealmCollection extends Collection<Model<MerchantAwardRealm>> {
  url = () => "merchant-award-realms";

  /** The awards that the sellers of a network may redeem: those of one app, or all with the name of their app. */
  ofMerchant(merchantId: Id, realm?: string) {
    const links = this.scope().where({ merchantId });
    if (realm) return links.where({ awardRealm: { realm: { name: realm } } }).rows();
    return links.include({ awardRealm: { relation: "realm", scope: { fields: ["name"] } } }).rows();
  }
}

class AwardFilterCollection extends Collection<Model<AwardFilter>> {
  url = () => "award-filters";
}

class AwardExchangeCollection extends Collection<Model<AwardExchange>> {
  url = () => "award-exchanges";

  sendVoucher(awardExchangeId: Id, voucherCode: string, pinCode: string) {
    return this.rpc("fix-delivery", { voucherCode, pinCode, onlyConfirm: false, awardExchangeId });
  }
  /** For what is delivered without a voucher. */
  confirmDelivery(awardExchangeIds: Id[]) {
    return this.rpc("fix-delivery", {
      voucherCode: null,
      pinCode: null,
      onlyConfirm: true,
      awardExchangeIds,
    });
  }
  /** Cancels the exchange and returns its points, although it is a read. */
  chargeback(id: Id) {
    return this.rpcGet(path`${id}/chargeback`, {}, WRITES);
  }

  /** Sends the e-mail of an exchange again; where several addresses are known, it answers them instead. */
  async resendInvoice(awardExchangeId: Id, selectedEmail?: string): Promise<string[] | null> {
    const answer = await this.rpc("resend-invoice", { awardExchangeId, selectedEmail });
    return answer?.code === "EMAIL_CHANGE" ? answer.value : null;
  }
  /** Spends the participant's points on the award. */
  custom(exchange: AwardExchange) {
    return this.rpc("custom", exchange);
  }
}

class AwardExchangeApprovalCollection extends AwardExchangeCollection {}

class ManagedAwardExchangeCollection extends Collection<Model<ManagedAwardExchange>> {
  url = () => "manage-award-exchanges";
}

class ExchangeFinancialReportCollection extends Collection<Model<ExchangeCost>> {
  url = () => "award-exchanges/finantial-report";
}

class UserCardCollection extends Collection<Model<UserCard>> {
  url = () => "user-cards";

  @observable accessor cardHistoryResult: CardHistory = { transactions: [] };
  @observable accessor validateResult: UserCard[] = [];

  cardHistory(id: Id, month: string, year: string) {
    return this.keep("cardHistoryResult", this.rpcGet(path`${id}/history`, { month, year }));
  }
  /** The participant's cards that can receive the award; fails with 404 and the reason when none can. */
  validate(awardId: Id) {
    this.overwrite({ validateResult: [] });
    return this.keep("validateResult", this.rpcGet("validate", { awardId }));
  }
}

export class BilletCollection extends Collection {
  url = () => "billet";
}

/** The participant's own. */
class MyAwardExchangeCollection extends PaginatedCollection<Model<AwardExchange>> {
  url = () => "award-exchanges/my";

  /** The id of the last recent redemption of the award that was not refused, else 0. */
  async newestOf(awardId: number) {
    const rows = await this.rows({ filter: { limit: 10, order: "desc", offset: 0, dateFilter: 30 } });
    const awardOf = (row: AwardExchange) => row.awardId ?? (row.customExchange ?? row.awardOption)?.award?.id;
    // One that does not tell its award may be of this one.
    const own = rows.filter((row) => (awardOf(row) ?? awardId) === awardId);
    return Math.max(0, ...own.filter((row) => !isRefusedExchange(row.awardStatus)).map(({ id }) => id));
  }
}

/* Shared instances. */

const optionsBy = (order: string) => ({
  relation: "awardOptions",
  scope: { where: { enabled: 1 }, order },
});
const delivery = ["awardGroup", "awardInput", "awardMethod"];

export const awardsStore = new AwardCollection({
  include: ["realm", "awardGroup", optionsBy("id desc"), "awardMethod", "awardInput"],
  order: "id desc",
});
export const enabledAwardsStore = new AwardCollection({
  include: ["awardGroup", optionsBy("displayOrder asc"), "awardMethod", "awardInput"],
  where: { enabled: true },
  order: "displayOrder",
});
export const awardUsersStore = new AwardUserCollection();
export const awardOptionsStore = new AwardOptionCollection({
  include: { award: delivery },
  order: "displayOrder asc",
});
export const awardInputsStore = new AwardInputCollection();
export const awardMethodsStore = new AwardMethodCollection();
export const awardRealmsStore = new AwardRealmCollection({
  include: [{ award: ["realm", ...delivery] }, "realm"],
});
export const merchantAwardRealmsStore = new MerchantAwardRealmCollection();
export const awardFiltersStore = new AwardFilterCollection({ include: { award: "awardGroup" } });
/** The approvals are a list of the same exchanges, with the same columns. */
const exchange = {
  include: [
    { customExchange: { award: delivery } },
    { awardOption: { award: delivery } },
    "user",
    "awardStatus",
  ],
};
export const awardExchangesStore = new AwardExchangeCollection(exchange);
export const awardExchangeApprovalsStore = new AwardExchangeApprovalCollection(exchange);
export const managedAwardExchangesStore = new ManagedAwardExchangeCollection();
export const exchangeFinancialReportStore = new ExchangeFinancialReportCollection();
export const userCardsStore = new UserCardCollection();
export const myAwardExchangesStore = new MyAwardExchangeCollection();
