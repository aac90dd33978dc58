import { observable, runInAction } from "mobx";
import type { Amount } from "../format/formatters";
import { apiHeaders } from "../rest/api";
import { Collection } from "../rest/Collection";
import { detailsOf, type FailureDetails } from "../rest/failure";
import { Model } from "../rest/Model";
import type { Flag } from "./flag";

interface RealmFlags {
  loginType?: string;
  loginLabel?: string;
  /** One pattern per typed character. */
  loginMask?: string[];
  /** Participant path without the leading "/". */
  firstScreen?: string;
  onlyAwards?: Flag;
  banner?: string;
  loginPrefixDrawer?: string;
  usePix?: Flag;
  hideStore?: Flag;
  storeOwner?: Flag;
  storeNotConfirmedMessage?: string;
  displayBannerInCampaignList?: Flag;
  notRejectableCampaigns?: Flag;
  walletProps?: { walletName?: string };
  requireAddress?: Flag;
  requirePis?: Flag;
  canInputCpf?: Flag;
  useComplementaryData?: Flag;
  showPisField?: Flag;
  showAdmissionDateField?: Flag;
  showWorkingHoursField?: Flag;
  checkBankAccountModality?: Flag;
  workplaceLabel?: string;
  mobileOnPrizeRedemption?: Flag;
  hideSaleReward?: Flag;
  chatUrl?: string;
  whatsAppNumber?: string;
}

export interface Realm {
  id: number;
  /** The realm's key. */
  name: string;
  appName: string;
  chooseWorkplaceMode?: "ONLY_CNPJ" | "ONLY_KEY" | (string & {});
  useRoleInput?: Flag;
  useConsent?: Flag;
  companyConsent?: number[];
  disableAddressInput?: Flag;
  matchUrl?: string;
  useFixAward?: Flag;
}

/** The configuration of the realm of the page, as the backend answers it. */
interface RealmConfig {
  key: string;
  appName?: string;
  remoteLogo?: string;
  /** Names in the order short singular, short plural, singular, plural. */
  walletConfig?: { walletName?: string[]; walletIcon?: string };
  walletQuotation?: Amount;
  useScore?: Flag;
  confirmationMethod?: "DISABLED" | "EMAIL" | (string & {});
  faqUrl?: string;
  termsOfUse?: string;
  privacyUrl?: string;
  useBankAccount?: Flag;
  useSmsContact?: Flag;
  useConsent?: Flag;
  customFlags?: RealmFlags | null;
  currentRealm?: Partial<Realm> | null;
}

class RealmModel extends Model<Realm> {}

/** The realm of the page, and the list of all realms for the pickers of the office. */
class RealmCollection extends Collection<RealmModel> {
  url = () => "realms";
  model = () => RealmModel;

  @observable accessor realmResolved = false;
  @observable accessor error: FailureDetails | null = null;
  @observable accessor #config: RealmConfig | null = null;

  get key() {
    return this.#config?.key;
  }
  get appName() {
    return this.#config?.appName;
  }
  get remoteLogo() {
    return this.#config?.remoteLogo;
  }
  get walletConfig() {
    return this.#config?.walletConfig;
  }
  get walletQuotation() {
    return this.#config?.walletQuotation || 1;
  }
  get useScore() {
    return !!this.#config?.useScore;
  }
  get confirmationMethod() {
    return this.#config?.confirmationMethod;
  }
  get faqUrl() {
    return this.#config?.faqUrl;
  }
  get termsOfUse() {
    return this.#config?.termsOfUse;
  }
  get privacyUrl() {
    return this.#config?.privacyUrl;
  }
  get useBankAccount() {
    return !!this.#config?.useBankAccount;
  }
  get useSmsContact() {
    return !!this.#config?.useSmsContact;
  }
  get useConsent() {
    return !!this.#config?.useConsent;
  }
  get customFlags(): RealmFlags {
    return this.#config?.customFlags ?? {};
  }
  get currentRealm(): Partial<Realm> {
    return this.#config?.currentRealm ?? {};
  }

  /** The realm of the page stays, whoever logs in. */
  clear() {
    this.clean();
  }

  /** Finds the realm by the host name of the page; without one the backend answers its only realm. */
  async resolve(host?: string) {
    this.overwrite({ error: null });
    try {
      const config = await this.rpcGet<RealmConfig>("current", { host }, { outlivesLogin: true });
      apiHeaders({ "X-Realm": config.key });
      runInAction(() => {
        this.#config = config;
        this.realmResolved = true;
      });
    } catch (failure) {
      this.overwrite({ error: detailsOf(failure) });
    }
  }
}

export const RealmStore = new RealmCollection();
