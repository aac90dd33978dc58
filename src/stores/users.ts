import {
  type Amount,
  Collection,
  type Day,
  type Flag,
  type Id,
  type Instant,
  type Model,
  path,
  READS,
  RealmStore,
  type UserFlags,
  UserStore,
} from "@trevon/core";
import dayjs from "dayjs";
import { observable, runInAction } from "mobx";
import type { AwardRecord, UserCard } from "./awards";
import {
  type Company,
  type ConsentItem,
  type ContactData,
  type MerchantRecord,
  type Seller,
  type StoreRecord,
  type UserSellerManager,
  type Vendor,
  vendorsStore,
  withCompany,
} from "./organisation";
import { recordOf } from "./records";

/* People. */

export interface UserRecord {
  id: number;
  name: string;
  /** Eleven digits; leading zeros may be missing. */
  cpf: string | null;
  username?: string;
  email: string | null;
  mobile: string | null;
  /** Key of the realm that the user belongs to. */
  realm: string;
  /** The user's id in the analytics data sets. */
  legacyId?: number | null;
  picture?: string | null;
  created?: Instant;

  enabled?: Flag;
  isOfficeUser?: Flag;
  isManager?: Flag;
  /** The registry data are not validated. */
  invalid?: Flag;
  cpfVerified?: Flag;
  emailVerified?: Flag;
  mobileVerified?: Flag;

  roles?: Role[] | null;
  vendors?: Vendor[] | null;
  merchants?: MerchantRecord[] | null;
  seller?: Seller | null;
  salesManager?: { id: number } | null;
  /** The store whose points account the user manages. */
  storeManager?: {
    id: number;
    name: string;
    cnpj: string;
    accountId: number;
    account?: PointsAccount;
  } | null;
  customFlags?: UserFlags | null;
  /** Not empty when the user has to choose the managers of the hierarchy anew. */
  needUpdateHierarchy?: unknown[] | null;
  userRoleRequests?: UserRoleRequest[] | null;

  userDetailId?: number | null;
  userDetail?: UserDetail | null;
  contactDataId?: number | null;
  contactData?: ContactData | null;
  userDocumentValidationId?: number | null;
  userDocumentValidation?: UserDocumentValidation | null;

  account?: PointsAccount | null;
  userCards?: UserCard[] | null;
  userResume?: { userScore?: UserScoreSummary | null } | null;
}

export interface PointsAccount {
  id: number;
  currentBalance: Amount;
}

export interface UserScoreSummary {
  score: Amount;
  recencyCategory?: string;
  frequencyCategory?: string;
  valueCategory?: string;
}

export interface UserDocumentValidation {
  id: number;
  name: string;
  birthDate: Day;
  motherName: string;
  /** 1 once the identity is validated. */
  validated: number;
}

export const accountTypeNames = {
  CONTA_CORRENTE: "Conta Corrente",
  CONTA_POUPANCA: "Conta Poupança",
  CONTA_FACIL: "Conta Fácil",
};

export interface UserDetail {
  id: number;
  motherName?: string | null;
  fatherName?: string | null;
  gender?: "M" | "F" | "X" | null;
  maritalStatus?: "Solteiro" | "Casado" | "Divorciado" | "Uniao estavel" | "Viuvo" | null;
  educationLevel?: string | null;
  nationality?: string | null;
  nationalId?: string | null;
  nationalIdIssuer?: string | null;
  nationalIdState?: string | null;
  nationalIssuer?: string | null;
  nationalDate?: Day | null;

  workPassport?: string | null;
  workPassportSerie?: string | null;
  workPassportState?: string | null;
  workStartDate?: Day | null;
  admissionDate?: Day | null;
  workingHours?: string | null;
  pis?: string | null;

  bankId?: number | null;
  bank?: Bank | null;
  agency?: string | null;
  agencyDigit?: string | null;
  account?: string | null;
  accountDigit?: string | null;
  accountType?: keyof typeof accountTypeNames | null;
  /** Whose account it is: the person's, or that of the store where they work. */
  accountModality?: "CPF" | "CNPJ" | null;
  /** Written as JSON text, read back as the key record. */
  pixData?: PixKey | string | null;

  allowSendEmail?: Flag;
  allowSendPush?: Flag;
  allowSendSms?: Flag;
  notificationToken?: string | null;
}

export interface PixKey {
  /** "no_key" for someone who wants no PIX. */
  chave: string;
  bankName?: string;
  nrAgencia?: string;
  nrConta?: string;
}

export interface Bank {
  id: number;
  name: string;
}

export interface UserConsent {
  id: number;
  userId: number;
  consentId: number;
  enabled: Flag;
  consent?: { id: number; companies?: Company[]; consentItems?: ConsentItem[] };
}

/** The logged user is a user record, with what only the user's own session is told. */
declare module "../core/session/LoggedUser" {
  interface LoggedUser extends UserRecord {
    /** Day of the next PIX payment. */
    scheduledPix?: Day | null;
    countStores?: number;
    preferenceAwardId?: number | null;
    /** A manager's own store. */
    store?: StoreRecord | null;
  }
}

/* What people may do. */

/** A role of the participants' hierarchy in one realm. */
export interface RealmRoleDetail {
  id: number;
  /** Kept in `roleDetail` of a seller. */
  key: string;
  name: string;
  level: number;
  isMultipleStore: Flag;
  realmId: number;
  realm?: { id: number; name: string };
}

export const ROLE = { systemAdministrator: 1, merchant: 9 } as const;

/** A role of office users. */
export interface Role {
  id: number;
  name: string;
  description?: string | null;
  /** Top-level routes and their children, side by side. */
  accessRoutes?: AccessRoute[];
  /** Award groups and, with `awardGroupId`, their awards, side by side. */
  awardGroups?: (Pick<AwardRecord, "id" | "name"> & {
    awardGroupId?: number | null;
    awards?: AwardRecord[];
  })[];
}

export interface AccessRoute {
  id: number;
  label: string;
  /** The parent; null at the top level. */
  accessRouteId: number | null;
  accessRoutes?: AccessRoute[];
}

type RoleDecision = "APPROVE" | "REPROVE";
export const UNDECIDED_REQUESTS = { confirmedAt: null, reprovedAt: null };

/** A participant's request for another role or work place. */
export interface UserRoleRequest {
  id: number;
  created: Instant;
  userId: number;
  user?: UserRecord;
  realmRoleDetail?: RealmRoleDetail | null;
  /** Ids of the stores asked for; `processedStores` are the same stores as found. */
  stores: number[];
  processedStores?: StoreRecord[] | null;
  userSellerManagers?: UserSellerManager[] | null;
  managerUser?: UserRecord | null;
  /** Both are null while the request is pending. */
  confirmedAt: Instant | null;
  reprovedAt: Instant | null;
}

/** A store that the backend cannot place: the text that was looked up, with the name of its network. */
export interface UnknownStore {
  requiredMerchant: true;
  findValue: string;
  busyFindStore: false;
  merchant: string;
}

export interface WorkplaceRequest {
  /** As they were found, or their ids. */
  stores: (StoreRecord | UnknownStore | number)[];
  editReason: string;
  userSellerManagers: UserSellerManager[];
  userId?: number | null;
  /** Key of the role. */
  roleDetail?: string;
}

interface ContactUpdate {
  email: string;
  mobile: string;
  cpf: string;
  /** The CPF as it was before. */
  testCpf: string;
  password: string;
  /** Both validate the CPF; the date reads day/month/year. */
  birthDate: string;
  mothersName: string;
}

/* Answers. */

interface CompanyAccess {
  vendor?: Vendor;
  merchant?: MerchantRecord;
  deleted?: boolean;
}

export interface UserResume {
  profile: UserResumeProfile;
  financial: {
    wallets: {
      picture?: string;
      walletType: string[];
      reward: Amount;
      exchanges: number;
      balance: Amount;
    }[];
  };
  awards: { chartData: { name: string; y: number }[] };
}

export interface UserResumeProfile {
  id: number;
  name: string;
  birthDate: Day | null;
  /** "DD-MM-YYYY" */
  created: string;
  lastAccess: string | null;
  address: {
    address: string;
    addressNumber: string;
    addressDetail: string | null;
    stateInitials: string;
    cityName: string;
    district: string;
    postalCode: string;
  } | null;
  cnpj: string | null;
  cityName: string | null;
  stateInitial: string | null;
  storeName: string | null;
  merchantName: string | null;
  merchantSupervisor: { name: string } | null;
  realm: string;
  realmUrl: string;
  isOfficeUser: Flag;
}

export type DocumentSide = "front" | "back" | "selfie";

interface DocumentQuality {
  validated: Flag;
  /** Goes back with the photo when the document is validated. */
  type: string | number;
  /** What is wrong with the photo. */
  keys?: string[];
}

export interface DocumentPhoto {
  /** Base64 text. */
  file: string;
  type: string | number;
}

export interface DocumentPerson {
  name: string;
  motherName: string;
  cpf: string;
  birthdate: string;
}

/* Stores. */

/** Users listed for the office change through the same resource as all others. */
export class UserModel extends recordOf<UserRecord>("users") {
  /** Makes the role the user's only access profile. */
  async changeRole(role: Role) {
    await this.rpc(path`role/${role.id}`);
    this.accept({ roles: [role] });
  }
  /** The backend only turns the right to work for a company round, so what it holds now is read first. */
  async allowCompany(companyId: number, allowed: boolean) {
    const stored = (await adminUsersStore.find(this.id)).toJS();
    let vendors = stored.vendors ?? [];
    let merchants = stored.merchants ?? [];
    if ([...vendors, ...merchants].some((link) => link.companyId === companyId) !== allowed) {
      const answer = await this.rpc<CompanyAccess | null>(path`company/${companyId}`);
      const { vendor, merchant, deleted } = answer ?? {};
      const changed = <Link extends { companyId: number }>(links: Link[], link?: Link) => [
        ...links.filter((other) => other.companyId !== companyId),
        ...(link && !deleted ? [link] : []),
      ];
      vendors = changed(vendors, vendor);
      merchants = changed(merchants, merchant);
    }
    this.accept({ vendors, merchants });
  }
}

class UserCollection extends Collection<UserModel> {
  url = () => "users";
  model = () => UserModel;

  @observable accessor existResult: Pick<UserRecord, "id" | "name"> | null = null;
  @observable accessor resumeResult: UserResume | null = null;
  @observable accessor documentQualityResult: DocumentQuality | null = null;
  @observable accessor documentValidationResult: { infoIsValid: Flag; cod?: string | number } | null = null;
  /** An answer with a `message` or `code` is a failure of the lookup. */
  @observable accessor getPixKeyInfoResult: (PixKey & { message?: string; code?: string }) | null = null;
  @observable accessor requestPisResult: { pis?: string } | null = null;

  /** Finds a user of the current vendor's realm; creates a missing one if asked to. */
  exist(
    cpf: string,
    createIfNotExist = false,
    field: string | null = null,
    email: string | null = null,
    storeId: Id | null = null,
  ) {
    const realm = vendorsStore.currentVendor?.realm ?? UserStore.realm;
    return this.keep(
      "existResult",
      this.rpc<Pick<UserRecord, "id" | "name"> | null>(
        "exist",
        {
          cpf,
          realm,
          createIfNotExist,
          field,
          email,
          storeId,
        },
        { writes: createIfNotExist },
      ),
    );
  }
  /** Finds a user of the current vendor's realm, with the store that they sell in. */
  findSeller(cpf: string) {
    const realm = vendorsStore.currentVendor?.realm ?? UserStore.realm;
    return this.rpc<Pick<UserRecord, "cpf" | "seller"> | null>("exist", { realm, cpf }, READS);
  }
  /** Enters a user by the CPF alone, so that an access profile can be given before the first login. */
  register(realm: string, cpf: string) {
    return this.rpc("register", { realm, cpf: cpf.padStart(11, "0"), verificationDate: dayjs().format() });
  }
  resume(id: Id) {
    const answer = withCompany((companyId) => this.rpcGet(path`${id}/resume`, { companyId }));
    return this.keep("resumeResult", answer);
  }
  /** Registers or changes a work place; where the realm has roles, a participant only asks for it. */
  store(request: WorkplaceRequest): Promise<Pick<StoreRecord, "id">> {
    return this.rpc("store", request);
  }
  /** The logged user's e-mail, telephone and CPF, confirmed by the password. */
  updateData(data: ContactUpdate) {
    return this.rpc("update-data", data);
  }
  changePassword(passwords: Record<"oldPassword" | "newPassword" | "passwordConfirm", string>) {
    return this.rpc("change-password", passwords);
  }
  /** The logged user's address. */
  contactData(data: Partial<ContactData>) {
    return this.rpc("contact-data", { data });
  }
  documentQuality(imageBase64: string, imageType: DocumentSide) {
    return this.keep("documentQualityResult", this.rpc("document-check-quality", { imageBase64, imageType }));
  }
  documentValidation(
    person: DocumentPerson,
    selfie: DocumentPhoto,
    front: DocumentPhoto,
    back: DocumentPhoto,
  ) {
    const names = { name: tidy(person.name), motherName: tidy(person.motherName) };
    return this.keep(
      "documentValidationResult",
      this.rpc("document-validation", { person: { ...person, ...names }, selfie, front, back }),
    );
  }
  getPixKeyInfo(key: string) {
    return this.keep("getPixKeyInfoResult", this.rpc("get-pix-key-info", { key }, READS));
  }
  /** Asks the registry for the user's PIS number; readers of a failed answer find none. */
  requestPis() {
    return this.keep(
      "requestPisResult",
      this.rpc("request-pis").catch((): { pis?: string } => ({})),
    );
  }
}

const tidy = (name: string) => name.trim().replace(/\s{2,}/g, " ");

/** The office view of users. */
class AdminUserCollection extends Collection<UserModel> {
  url = () => "users/admin";
  model = () => UserModel;
}

class UserDetailCollection extends Collection<Model<UserDetail>> {
  url = () => "user-details";

  changeMotherName(id: Id, motherName: string) {
    return this.rpc(path`${id}/update-data`, { motherName });
  }
}

class UserConsentCollection extends Collection<Model<UserConsent>> {
  url = () => "user-consents";

  mine() {
    return this.scope()
      .where({ userId: UserStore.logged?.id ?? 0 })
      .all();
  }
  accept(consentId: number): Promise<UserConsent> {
    return this.rpc("", { userId: UserStore.logged?.id, consentId });
  }
  /** A row without `enabled` allows the sharing. */
  answer(rows: Partial<UserConsent>[]) {
    return this.rpc("", rows);
  }
}

class UserRoleRequestCollection extends Collection<Model<UserRoleRequest>> {
  url = () => "user-role-requests";

  requestResult: UserRoleRequest | null = null;

  addRequest(userId: Id, roleDetail: string, stores: number[]) {
    return this.keep("requestResult", this.rpc("user-role-requests", { userId, roleDetail, stores }));
  }
  manageValidation(status: RoleDecision, ids: number[]) {
    return this.rpc("manage-validation", { status, ids });
  }
}

class RealmRoleDetailCollection extends Collection<Model<RealmRoleDetail>> {
  url = () => "realm-role-details";

  /** The participant has to choose a role. */
  @observable accessor editingRoleDetail = false;
  /** The role of the logged seller, and the one whose holders manage it. */
  @observable accessor current: Model<RealmRoleDetail> | null = null;
  @observable accessor next: Model<RealmRoleDetail> | null = null;

  /** Loads the roles of a realm, from the lowest up. */
  ofRealm(name: string) {
    return this.scope().where({ realm: { name } }).order("level asc").all();
  }

  ofCurrentRealm() {
    return this.scope().where({ realmId: RealmStore.currentRealm.id }).all();
  }

  /** Takes the logged seller's role from the loaded ones; asks for a choice when it is not among them. */
  findCurrent() {
    const key = UserStore.logged?.seller?.roleDetail;
    const current = this.models.find((role) => role.g("key") === key) ?? null;
    runInAction(() => {
      this.current = current;
      if (!current) this.editingRoleDetail = true;
    });
  }

  /** The loaded role one level above; above no role stands level 1. */
  above(role: Model<RealmRoleDetail> | null) {
    const level = (role?.g("level") ?? 0) + 1;
    return this.models.find((other) => other.g("level") === level) ?? null;
  }
}

export class RoleModel extends recordOf<Role>("roles") {}

class RoleCollection extends Collection<RoleModel> {
  url = () => "roles";
  model = () => RoleModel;

  /** Saves the role with one of its two lists, which replaces the stored one; a new role has its id afterwards. */
  async updateRoutes(role: RoleModel, list: "accessRoutes" | "awardGroups") {
    const sent = role.toJS();
    const { id, name, description, [list]: granted } = sent;
    await this.rpc("update-routes", { [list]: granted, roleData: { name, description, id } });
    if (role.isNew) {
      // The answer does not tell the id. Without it, the role is stored all the same.
      const byName = this.scope().where({ name }).order("id desc").limit(1);
      const [newest] = await byName.rows().catch(() => []);
      role.set({ id: newest?.id });
    }
    role.renew(this.build({ ...sent, id: role.id }));
  }
}

class AccessRouteCollection extends Collection<Model<AccessRoute>> {
  url = () => "access-routes";
}

class BankModel extends recordOf<Bank>("banks") {}

class BankCollection extends Collection<BankModel> {
  url = () => "banks";
  model = () => BankModel;

  /** Whether the account exists and is the holder's; every value is a text. */
  validate(account: Record<string, string>): Promise<boolean> {
    return this.rpc("validate", account, READS);
  }
}

export class UserControllerCollection extends Collection {
  url = () => "user-controller";
}

/* Shared instances. */

const companies = [{ merchants: "company" }, { vendors: "company" }];
const address = { contactData: { city: "state" } };

export const usersStore = new UserCollection({
  include: [
    "userCards",
    "account",
    "userResume",
    "roles",
    ...companies,
    { userDetail: "bank" },
    address,
    { seller: { store: ["customStore", { merchant: "company" }, "contactData"] } },
  ],
});
export const adminUsersStore = new AdminUserCollection({
  include: [
    "userCards",
    "account",
    "userResume",
    "roles",
    { userRoleRequests: "managerUser" },
    ...companies,
    { userDetail: "bank" },
    address,
    {
      seller: [
        { store: ["customStore", { merchant: "company" }, address] },
        "userSellerManagers",
        "realmRoleDetail",
      ],
    },
  ],
});
export const userDetailsStore = new UserDetailCollection();
export const userConsentsStore = new UserConsentCollection({
  include: { consent: ["companies", "consentItems"] },
});
export const userRoleRequestsStore = new UserRoleRequestCollection({
  include: [
    "realmRoleDetail",
    { user: { seller: ["realmRoleDetail", { store: [address, "customStore"] }] } },
  ],
});
export const realmRoleDetailsStore = new RealmRoleDetailCollection();
export const rolesStore = new RoleCollection({ include: "accessRoutes" });
export const accessRoutesStore = new AccessRouteCollection();
export const banksStore = new BankCollection();
