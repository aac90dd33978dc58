import {
  type Amount,
  Collection,
  type Day,
  Failure,
  type Flag,
  type Id,
  type Instant,
  Model,
  path,
  READS,
  type RequestOptions,
  UserStore,
  type WallClock,
  type Where,
  WRITES,
} from "@trevon/core";
import { observable } from "mobx";
import type { CheckpointChange } from "./checkpoints";
import type { Payment } from "./payments";
import { recordOf } from "./records";
import type { Sale } from "./sales";
import type { RealmRoleDetail, UserRecord } from "./users";

/* Companies, and the two kinds of them that office users work for. */

export interface Company {
  id: number;
  name: string;
  /** Stored-file key of the logo. */
  picture?: string | null;
  enabled: Flag;
  companyConfig?: CompanyConfig | null;
  consent?: CompanyConsent | null;
  vendor?: Vendor | null;
}

export interface CompanyConfig {
  id?: number;
  checklistEnabled?: Flag;
  requireAddressMessage?: string | null;
  financialEmail?: string | null;
  operationalEmail?: string | null;
  customOptions?: CompanyOptions | null;
}

interface CompanyOptions {
  hidePreSaleInfo?: Flag;
  /** The networks that a push audience of the platform's own realm is limited to. */
  notification?: { merchants?: number[] };
  /** Extra report columns: title `key`, taken from `inputDetail.<value>` of the row. */
  reports?: { rrp?: { columns?: { key: string; value: string }[] } };
}

export interface CompanyConsent {
  id: number;
  consentItems?: ConsentItem[] | null;
  userConsents?: { id: number; userId: number; enabled: Flag }[];
  companies?: Company[] | null;
}

export interface ConsentItem {
  id: number;
  name: string;
  description?: string | null;
}

export interface Vendor {
  id: number;
  companyId: number;
  company?: Company;
  /** Key of the realm that the vendor runs in. */
  realm: string;
  created?: Instant;
}

export interface VendorBalance {
  addedCredits: Amount;
  payment: Amount;
  transaction: Amount;
  preSale: Amount;
  ranking: Amount;
  balance: Amount;
  paymentDetail: BalanceDetailLine[];
}

/** The transaction type of what the platform has transferred to a vendor; such a credit is never edited. */
export const VENDOR_TRANSFER = 6;

export interface BalanceDetailLine {
  description: string;
  amount: Amount;
  paymentCreated: Day | null;
  paymentAcceptedAt: Day | null;
  transactionTypeId: number;
  payment?: Payment | null;
}

export interface MonthlyBudgetEntry {
  id: number;
  year: number;
  month: number;
  /** The budget as it was set, and the one in force. */
  budgetInfo: Amount | null;
  budget: Amount | null;
  spend: Amount;
  closed: Flag;
  /** Notifications at 50, 80 and 90 %. */
  notificate1: Flag;
  notificate2: Flag;
  notificate3: Flag;
}

export interface VendorUser {
  id: number;
  cpf: string;
  name: string;
  realm: string;
  email: string | null;
}

interface VendorRealm {
  name: string;
  showRealmInReport: Flag;
}

export interface MerchantRecord {
  id: number;
  companyId: number;
  company?: Company;
  alternativeName: string;
  shortName?: string | null;
  fantasyName?: string | null;
  cnpjRoot?: string | null;
  color?: string;
  appbarColor?: string;
  validated?: Flag;
  managed?: Flag;
  /** Participant path, without the leading "/", that sellers of the network see first. */
  firstScreen?: string | null;
  created?: Instant;
  createdByUser?: { name: string } | null;
  lastAwardEditionBy?: number | null;
  merchantAwardRealms?: AwardLink[] | null;

  /** Only sent when saving. */
  realm?: string;
  solicitationTicket?: string;
  /** CNPJs of the first stores; `vinculateStores` links them to the new network. */
  store?: string[];
  vinculateStores?: Flag;
  /** Only in the answer. */
  resumeStore?: { countSuccess: number; countError: number; errorCnpjs: string[] };
}

/** Lets the sellers of a network redeem an award of an app; a network that is not saved yet has no id. */
export interface AwardLink {
  id?: number;
  awardRealmId: number;
  merchantId?: Id;
  /** Read where the links of several apps stand side by side. */
  awardRealm?: { realm?: { name: string } | null };
}

/** What loading a sheet of stores into a network has done, or in a preview would do. */
export interface StoreSheetLoadResult {
  total: number;
  /** The stores that were created, or could not be, are reported. */
  create?: Flag;
  created?: number;
  faildAdd?: number;
  faildAddDetail?: Record<string, unknown> | null;
  alreadyExist: number;
  willBeAdded: number;
  alreadyExistOtherMerchant: number;
  alreadyExistOtherMerchantDetail?: Record<string, string> | null;
}

/** A store that already belongs to another network. */
export interface StoreLinkConflict {
  cnpj: string;
  merchantName: string;
}

/** A campaign as the editor of a network lists it. */
export interface MerchantCampaign {
  id: number;
  internalName: string;
  company?: { name: string };
  campaignStart: WallClock;
  campaignEnd: WallClock;
  /** Not empty while the network may see the campaign. */
  campaignMerchants: { id: number; merchantId?: number }[];
}

/* The places where people work, and who answers for them. */

export interface StoreRecord {
  id: number;
  name: string;
  cnpj: string;
  stateDocument?: string | null;
  ddd?: string | null;
  /** How the sellers of the store register invoices. */
  inputConfig?: "IMAGE" | "IMAGE_KEY" | "ONLY_KEY" | null;
  merchantId?: number | null;
  merchant?: MerchantRecord | null;
  customStore?: CustomStore | null;
  customStores?: CustomStore[] | null;
  contactDataId?: number | null;
  contactData?: ContactData | null;
  sellers?: Seller[] | null;
  sales?: Sale[] | null;
  /** The present holders of the store's manager roles. */
  currentManager?: { realmRoleDetail: RealmRoleDetail; user: UserRecord }[];
  created?: Instant;
}

export interface StoreUser {
  id: number;
  /** None where only the CPF is known. */
  name: string | null;
  cpf: string;
  accountId: number;
}

/** A client's own code for a store. */
export interface CustomStore {
  id: number;
  key: string;
  name?: string | null;
  ddd?: string | null;
  stateInitials?: string | null;
  companyId?: number;
  company?: Company;
  storeId?: number;
  store?: StoreRecord;
  storeCategory?: StoreCategory | null;
  storeCategories?: StoreCategory[] | null;
  /** The versions of the store base that hold the code. */
  validities?: { id: number; changeId: number; change?: CheckpointChange }[] | null;
  customStoreManagers?: CustomStoreManager[] | null;
  customStoreTrees?: { id: number; storeGroupId: number }[];
}

export interface StoreCategory {
  id: number;
  name: string;
}

export interface Seller {
  id: number;
  userId?: number;
  user?: UserRecord;
  storeId: number | null;
  store?: StoreRecord | null;
  /** Key of the role. */
  roleDetail?: string | null;
  realmRoleDetail?: RealmRoleDetail | null;
  /** Ids of the stores that a role for several stores manages. */
  managedStores?: number[] | null;
  blockStoreChange?: Flag;
  blockValidation?: Flag;
  blockPaymentValidation?: Flag;
  userSellerManagers?: UserSellerManager[] | null;
  sales?: Sale[] | null;
}

export type SellerBlock = "blockStoreChange" | "blockValidation" | "blockPaymentValidation";

export interface SellerOverview {
  invited: number;
  total: number;
  invitedPercentage: Amount;
  withAccessLog: number;
  withAccessLogPercentage: Amount;
  withCampaignUser: number;
  withCampaignUserPercentage: Amount;
  /** The daily accesses. */
  dataChart: { x?: string; y: number }[];
}

/** The manager that was chosen for one level of the hierarchy. */
export interface UserSellerManager {
  realmRoleDetailId: number;
  quantityWhenSelected: number;
  userId: number | "NOT_FOUND" | "NOT_HAVE";
  managerName: string | null;
  managerCpf: string | null;
  detail?: string | null;
}

export interface Manager {
  id: number;
  userId: number;
  user?: UserRecord;
  changeId?: number;
  level?: number;
  priority?: number;
  company?: Company;
  customStoreManagers?: CustomStoreManager[] | null;
  /** Name and CPF in the answers that offer the managers of a store. */
  label?: string;
  userCpf?: string;
}

export interface CustomStoreManager {
  id: number;
  manager?: Manager;
  customStore?: CustomStore;
}

interface StoreGroup {
  id: number;
  salesManagerId: number;
  customStore?: CustomStore | null;
  user?: UserRecord | null;
  storeGroup?: StoreGroupNode | null;
}

interface StoreGroupNode {
  id: number;
  name?: string;
  storeGroupTrees?: { id: number; storeGroup: StoreGroupNode }[];
  customStoreTrees?: { id: number; customStore: CustomStore }[];
}

/* Addresses. */

export interface ContactData {
  id: number;
  postalCode: string | null;
  address: string | null;
  addressNumber: string | null;
  addressDetail: string | null;
  district: string | null;
  cityId: number | null;
  city?: City | null;
  ddd?: string | null;
  phone?: string | null;
  dddMobile?: string | null;
  mobile?: string | null;
}

export interface City {
  id: number;
  name: string;
  stateId?: number;
  state?: State;
}

interface State {
  id: number;
  name: string;
  initials: string;
  code?: string;
}

interface District {
  id: number;
  district: string;
  cityId: number;
}

/* Stores. */

class CompanyCollection extends Collection<Model<Company>> {
  url = () => "companies";
}

class VendorCollection extends Collection<Model<Vendor>> {
  url = () => "vendors";

  /** An element of the logged user's `vendors`. While it is set, no merchant is current. */
  @observable accessor currentVendor: Vendor | null = null;
  @observable accessor balanceResult: VendorBalance | null = null;
  @observable accessor budgetResult: MonthlyBudgetEntry[] | null = null;
  @observable accessor usersResult: VendorUser[] | null = null;
  @observable accessor realmResult: VendorRealm[] | null = null;

  balance() {
    return this.keep("balanceResult", this.#ofCurrent("balance"));
  }
  budget(year: number) {
    return this.keep("budgetResult", this.#ofCurrent("budget", { year }));
  }
  users(vendorId: Id) {
    return this.keep("usersResult", this.rpcGet("users", { vendorId }));
  }
  realm() {
    return this.keep("realmResult", this.rpcGet("realm"));
  }
  /** Changes the budget of a month. Who has to wait before that names the vendor, as another one may be chosen meanwhile. */
  updateBudget(
    year: number,
    month: number,
    value: number | string,
    closed: "true" | "false",
    notificate1: boolean,
    notificate2: boolean,
    notificate3: boolean,
    vendorId = this.currentVendor?.id,
  ) {
    const budget = { year, month, value, closed, notificate1, notificate2, notificate3, vendorId };
    return this.#ofCurrent("update-budget", budget, WRITES);
  }
  /** Takes the office user's right to see the vendor away, although it is a read. */
  deleteUserVendor(userId: Id, vendorId: Id) {
    return this.rpcGet("delete-user-vendor", { userId, vendorId }, WRITES);
  }

  async #ofCurrent<A = any>(
    operation: string,
    query?: Record<string, any>,
    options?: RequestOptions,
  ): Promise<A> {
    const vendorId =
      query?.vendorId ?? this.currentVendor?.id ?? missing("Escolha um fornecedor para continuar.");
    return this.rpcGet(operation, { ...query, vendorId }, options);
  }
}

class MerchantCollection extends Collection<Model<MerchantRecord>> {
  url = () => "merchants";

  /** An element of the logged user's `merchants`. While it is set, no vendor is current. */
  @observable accessor currentMerchant: MerchantRecord | null = null;
  @observable accessor availableCampaignsResult: Model<MerchantCampaign>[] = [];

  availableCampaigns(id: Id) {
    const rows = this.rpcGet<MerchantCampaign[]>(path`${id}/available-campaigns`);
    return this.keep(
      "availableCampaignsResult",
      rows.then((campaigns) => campaigns.map((campaign) => new Model(campaign, "campaigns"))),
    );
  }
  changeCampaignPermission(id: Id, campaignId: number, add: boolean) {
    return this.rpc(path`${id}/change-campaign-permission`, { campaignId, add });
  }
  /** With `overrideMerchant` the stores of other networks move to this one. */
  loadStore(id: Id, filename: string, preview: boolean, overrideMerchant: boolean) {
    const sheet = { filename, preview, overrideMerchant };
    return this.rpc<StoreSheetLoadResult>(path`${id}/load-store`, sheet, { writes: !preview });
  }
}

interface StoreTransfer {
  accountId: number;
  storeId: Id;
  realm: string;
  users: (Pick<StoreUser, "id" | "name" | "cpf" | "accountId"> & { value: number })[];
}

export class StoreModel extends recordOf<StoreRecord>("stores") {}

class StoreCollection extends Collection<StoreModel> {
  url = () => "stores";
  model = () => StoreModel;

  /* What the home, the work place screens and the office wizard hand on to each other. */
  @observable accessor editingStore = false;
  @observable accessor changeOnlyHierarchy = false;
  @observable accessor editReason = "";
  @observable accessor findValue = "";
  @observable accessor workingStore: StoreRecord | null = null;

  @observable accessor existResult: Pick<StoreRecord, "id" | "name"> | null = null;
  @observable accessor managerResult: unknown = null;
  @observable accessor usersResult: StoreUser[] | null = null;
  /** What its manager is about to give to the people of a store, in centavos by their ids, until it is sent. */
  @observable accessor shares: Record<Id, number> = {};
  /** The store where the logged seller works. */
  @observable accessor sellerStore: StoreRecord | null = null;
  /** Whether `current` has been asked since the login. */
  called = false;

  exist(cnpj: string, field: "cnpj" | null = null) {
    return this.keep(
      "existResult",
      this.rpc<Pick<StoreRecord, "id" | "name"> | null>("exist", { cnpj, field }, READS),
    );
  }
  manager() {
    return this.keep("managerResult", this.rpc("manager", {}, READS));
  }
  listUsers(storeId: Id, realm: string) {
    return this.keep("usersResult", this.rpc("list-user", { storeId, realm }, READS));
  }
  /** Hands points of a store's account on to its people. */
  transfer(transfer: StoreTransfer) {
    return this.rpc("transfer", transfer);
  }
  current() {
    this.called = true;
    const id = UserStore.logged?.seller?.storeId ?? 0;
    const rows = this.scope().where({ id }).rows();
    return this.keep(
      "sellerStore",
      rows.then(([store]): StoreRecord | null => store ?? null),
    );
  }
  /**
   * Finds a store by the client's code ("SAP", or a realm), "CNPJ", "NAME" or "cnpj_or_sap". Fails with
   * 412 when the store is unknown and has to be registered with the name of its network.
   */
  async customFind(value: string, method = "SAP"): Promise<StoreRecord> {
    const store = await this.rpcGet<StoreRecord | null>(path`${method}/${value}`, {});
    if (!store) throw new Error("Loja não encontrada.");
    return store;
  }
  withIds(ids: number[]) {
    return inPortions(ids, (inq) => this.scope().where({ id: { inq } }).rows());
  }
  /** Those of the stores that already belong to another network. */
  checkStoresExists(cnpj: string[]) {
    return inPortions(cnpj, (cnpj) =>
      this.rpcGet<StoreLinkConflict[] | null>("check-stores-exists", { cnpj }),
    );
  }
}

const PORTION = 200;

/** A list travels in the address of the request, which servers refuse when it gets too long. */
async function inPortions<T, Row>(list: T[], ask: (portion: T[]) => Promise<Row[] | null>) {
  const portions = Array.from({ length: Math.ceil(list.length / PORTION) }, (_, i) =>
    list.slice(i * PORTION, (i + 1) * PORTION),
  );
  const answers = await Promise.all(portions.map(ask));
  return answers.flatMap((rows) => rows ?? []);
}

class StoreGroupModel extends recordOf<StoreGroup>("store-groups") {}

class StoreGroupCollection extends Collection<StoreGroupModel> {
  url = () => "store-groups";
  model = () => StoreGroupModel;

  /** The groups of the logged sales manager, down to the sales of each seller. */
  fetchBySalesManager() {
    const sellers = { sellers: ["user", { sales: { productCampaign: "product" } }] };
    const stores = { customStoreTrees: { customStore: { store: sellers } } };
    return this.scope()
      .where({ salesManagerId: UserStore.logged?.salesManager?.id ?? 0 })
      .include({ storeGroup: { storeGroupTrees: { storeGroup: stores } } })
      .all();
  }
}

class SellerCollection extends Collection<Model<Seller>> {
  url = () => "sellers";

  @observable accessor overviewResult: SellerOverview | null = null;

  /** Reads the seller and saves it again: a second change has to wait for the first. */
  async changeBlock(id: Id, block: SellerBlock, blocked: boolean) {
    const seller = await this.find(id);
    seller.set({ [block]: blocked });
    await seller.save();
  }

  /** The roles among the people of a company; null stands for those without one. */
  roleDetails(companyId: number) {
    return this.rpcGet<(string | null)[]>("role-detail", { companyId });
  }

  /** The month's engagement of the sellers with these role keys; of all without any. */
  overview(currentDate: string, currentRoleDetail: string[]) {
    this.overwrite({ overviewResult: null });
    const answer = withCompany((companyId) =>
      this.rpcGet("overview", { companyId, currentDate, currentRoleDetail }),
    );
    return this.keep("overviewResult", answer);
  }
}

class ManagerCollection extends Collection<Model<Manager>> {
  url = () => "managers";

  /** The managers chosen so far in a change of role or work place, one per level. */
  @observable accessor userSellerManagers: UserSellerManager[] = [];
  @observable accessor levels: number[] = [];

  /** The hierarchy levels present; none when they cannot be read. */
  distinct(filter: Where) {
    return this.keep(
      "levels",
      this.rpcGet<number[]>("distinct", { filter }).catch(() => []),
    );
  }
}

class CustomStoreModel extends recordOf<CustomStore>("custom-stores") {}

class CustomStoreCollection extends Collection<CustomStoreModel> {
  url = () => "custom-stores";
  model = () => CustomStoreModel;

  findStore(code: string, method = "SAP"): Promise<StoreRecord> {
    return this.rpcGet(path`valid-store/${code}`, { method });
  }
  /** The regions into which a company sorts the stores. */
  categories(companyId: number): Promise<{ name: string }[]> {
    return this.rpc("categories", { companyId }, READS);
  }
  /** The codes of a store that stand in a validator base in force. */
  inForce(storeId: Id) {
    const now = new Date().toISOString();
    const checkpoint = { start: { lte: now }, end: { gte: now } };
    return this.scope()
      .where({ storeId, validities: { change: { changeCheckpoints: { checkpoint } } } })
      .rows();
  }
  /** Who answers for the store at a level of the hierarchy. Fails with 406 above the highest one. */
  managers(customStoreId: Id, level: number): Promise<Manager[]> {
    return this.rpcGet(path`manager/${customStoreId}/level/${level}`);
  }
}

class CustomStoreManagerCollection extends Collection<Model<CustomStoreManager>> {
  url = () => "custom-store-managers";
}

class CustomServiceModel extends recordOf<ContactData>("custom") {}

class CustomServiceCollection extends Collection<CustomServiceModel> {
  url = () => "custom";
  model = () => CustomServiceModel;

  @observable accessor postalCodeResult: Partial<ContactData> | null = null;

  /** The address of a postal code; street and district may be missing. */
  postalCode(postalCode: string) {
    return this.keep("postalCodeResult", this.rpcGet("postal-code", { postalCode }));
  }
}

class DistrictModel extends recordOf<District>("custom/list-districts") {}

class DistrictCollection extends Collection<DistrictModel> {
  url = () => "custom/list-districts";
  model = () => DistrictModel;
}

class StateModel extends recordOf<State>("states") {}

class StateCollection extends Collection<StateModel> {
  url = () => "states";
  model = () => StateModel;
}

class ContactDataCollection extends Collection<Model<ContactData>> {
  url = () => "contact-data";
}

export class MerchantGroupCollection extends Collection<Model<StoreGroup>> {
  url = () => "merchant-groups";
}

/* Shared instances. */

export const companiesStore = new CompanyCollection({
  include: { consent: ["userConsents", "consentItems"] },
});
export const vendorsStore = new VendorCollection({ include: "company" });
export const merchantsStore = new MerchantCollection({
  include: [{ company: "companyConfig" }, { relation: "createdByUser", scope: { fields: ["name"] } }],
});
/** Screens also read these three of the seller's store and of a store that is edited. */
export const storesStore = new StoreCollection({
  include: ["customStore", "merchant", { contactData: { city: "state" } }],
});
/** Its rows hold two fields only, and so must never reach an editor. */
export const plainStoresStore = new StoreCollection();
export const storeGroupsStore = new StoreGroupCollection({ include: [{ customStore: "store" }, "user"] });
export const sellersStore = new SellerCollection({
  include: [
    {
      user: [
        "userResume",
        {
          campaignUsers: { campaign: [{ productCampaigns: "product" }, "company", "campaignType", "rule"] },
        },
      ],
    },
    { store: [{ customStores: "storeCategory" }, "merchant"] },
  ],
});
export const managersStore = new ManagerCollection({ include: { user: "userDetail" } });
export const customStoresStore = new CustomStoreCollection({ include: "company" });
export const customStoreManagersStore = new CustomStoreManagerCollection({
  include: ["manager", { customStore: { store: "sales" } }],
});
export const customServiceStore = new CustomServiceCollection();
export const districtsStore = new DistrictCollection({});
export const statesStore = new StateCollection();
export const contactDataStore = new ContactDataCollection({ include: { city: "state" } });

/* The company that an office user works for at the moment. */

/** The company of the current vendor, else of the current merchant; participants have none. */
export const currentCompanyId = (): number | undefined =>
  vendorsStore.currentVendor?.companyId ?? merchantsStore.currentMerchant?.companyId;

/** Sends a request that needs a company; without a current one it fails and sends nothing. */
export async function withCompany<T>(send: (companyId: number) => Promise<T>): Promise<T> {
  return send(currentCompanyId() ?? missing("Escolha uma empresa para continuar."));
}

function missing(message: string): never {
  throw new Failure({ message, statusCode: 0 });
}
