import { type Amount, Collection, type Flag, failureMessage, type Instant } from "@trevon/core";
import { observable } from "mobx";
import { type CampaignRecord, campaignsStore, type ProductBoost, type ProductCampaign } from "./campaigns";
import type { KnownProductAlias } from "./knownProducts";
import type { Seller, StoreRecord } from "./organisation";
import type { CampaignUser } from "./participation";
import { recordOf } from "./records";
import type { Validation } from "./validations";

export interface Sale {
  id: number;
  campaignId: number;
  campaign?: CampaignRecord;
  productCampaignId?: number | null;
  productCampaign?: ProductCampaign | null;
  productBoostId?: number | null;
  productBoost?: ProductBoost | null;
  sellerId: number;
  sellerCpf?: string;
  seller?: Seller;
  store?: StoreRecord | null;
  campaignUserId?: number;
  campaignUser?: CampaignUser;
  /** What was registered, in one line: an access key, a CPF, a telephone. */
  input: string;
  inputDetail: SaleInputDetail | null;
  quantity: number;
  price?: Amount | null;
  saleDate: Instant;
  statusId: SaleStatusId;
  status?: SaleStatus;
  /** The phases of the validation; the first is the current one. */
  validations?: Validation[] | null;
  validation?: Validation | null;
  validateAfter?: Instant | null;
  validationDate?: Instant | null;
  noValidationDate?: Flag;
  duplication?: boolean | string | null;
  checkpointId?: number | null;
  invoices?: SaleInvoice[] | null;
  ctmInputValidationVeks?: ActivationCheck[] | null;
  customInfo?: { label: string; value: string }[] | null;
  promoter?: string | null;
  /** Of a plan migration: the consumer pays by a link. */
  migrationConsumer?: Flag;
  created: Instant;
}

/** The typed details; which of them there are depends on the campaign's input. */
export interface SaleInputDetail {
  accessKey?: string;
  invoicePicture?: string;
  /** Day/month/year. */
  invoiceDate?: string;
  invoiceCnpj?: string;
  cpf?: string;
  ddd?: string;
  phone?: string;
  imei?: string;
  number?: string;
  chassiCode?: string;
  request?: string;
  promoter?: string;
  generic?: string;

  /* Product surveys. */
  productId?: number;
  hasProduct?: Flag;
  productAvailabilitResolved?: Flag;
  picturePage?: Flag;
  infoResolved?: Flag;
  disablePictureEdit?: Flag;
  picture?: string;
  cashValue?: number | string;
  countInvoices?: number | string;
  invoicesValue?: number | string;

  /* Plan migrations. */
  migration?: Flag;
  activationId?: string;

  inputDetail?: { aluno?: string; cpf?: string };
  [detail: string]: any;
}

export const SALE_STATUS = { validating: 1, approved: 2, rejected: 3 } as const;
export type SaleStatusId = (typeof SALE_STATUS)[keyof typeof SALE_STATUS];

export const STATUS_DETAIL = {
  /** Carried by every approval by hand. */
  manuallyApproved: 16,
  /** A validation in this state is approved without a reason. */
  needsNoReason: 20,
} as const;

export interface SaleStatus {
  id: SaleStatusId;
  description: string;
  /** The reasons that can be given with the status. */
  statusDetails?: StatusDetail[] | null;
}

export interface StatusDetail {
  id: number;
  statusId?: SaleStatusId;
  description: string;
  message: string | null;
}

export interface SaleInvoice {
  id: number;
  picturePath: string | null;
  code: string | null;
  codeCnpj?: string | null;
  codeMonth?: string | null;
  codeYear?: string | null;
  codeStateId?: string | null;
  codeType?: string | null;
  invoiceChecks?: {
    id: number;
    status: string;
    rawResult: { error?: boolean | string; message?: string } | null;
    purchaseDate: Instant | null;
    invoiceProducts?: {
      id: number;
      description: string;
      value: number | string;
      knownProductAlias?: KnownProductAlias | null;
    }[];
  }[];
}

/** The activation check of a telecom sale. */
export interface ActivationCheck {
  id: number;
  created?: Instant;
  ctmOutputValidationVeks?: { id: number; activationBovDate: Instant | null }[];
}

/* Stores. */

export class SaleModel extends recordOf<Sale>("sales") {
  @observable accessor productCampaignslist: ProductCampaign[] = [];
  /** An empty list does not say whether it is still to come, or why it did not. */
  @observable accessor productsLoad: { busy?: boolean; errorMessage?: string } = { busy: true };
  #asked = false;

  /** What the seller may have sold in the campaign. The first look asks for it, once per record. */
  get productCampaigns(): ProductCampaign[] {
    if (!this.#asked) {
      this.#asked = true;
      // Later than the drawing that is looking.
      queueMicrotask(() => this.loadProducts());
    }
    return this.productCampaignslist;
  }

  async loadProducts() {
    this.overwrite({ productsLoad: { busy: true } });
    try {
      const products = await campaignsStore.avaiableProductCampaigns(
        this.g("campaignId"),
        this.g("sellerId"),
      );
      this.overwrite({ productCampaignslist: products, productsLoad: {} });
    } catch (failure) {
      this.overwrite({ productsLoad: { errorMessage: failureMessage(failure) } });
    }
  }

  /** Validates the sale again with what was corrected. */
  revalidate(sale: Partial<Sale>) {
    return this.rpc("revalidate", { sale });
  }
}

class SaleCollection extends Collection<SaleModel> {
  url = () => "sales";
  model = () => SaleModel;

  @observable accessor userSalesResult: SaleModel[] = [];
  /** How many sales of the participant are in validation. */
  @observable accessor countValidatingResult = 0;
  /** On its way from the card of its campaign to the plan migration, whose store the home does not load. */
  @observable accessor saleToMigrate: SaleModel | null = null;

  /** Enters a participant's sale, or stores it again where it has an id. */
  register(sale: Partial<Sale>): Promise<Sale> {
    return this.rpc("custom", sale);
  }
  userSales() {
    return this.keep("userSalesResult", this.buildAll(this.rpcGet("user-sales")));
  }
  countValidating() {
    return this.keep("countValidatingResult", this.rpcGet("count-validating-sales"));
  }
}

/* Shared instances. */

const decided = ["status", "statusDetail", { validationLogs: "statusDetail" }];

export const salesStore = new SaleCollection({
  include: ["status", { campaign: "campaignType" }, { validations: ["status", "statusDetail"] }],
});
export const salesDetailedStore = new SaleCollection({
  include: [
    { store: { contactData: { city: "state" } } },
    "status",
    { productCampaign: "product" },
    { campaign: "campaignType" },
    { validations: decided },
    { validation: decided },
    { seller: "user" },
  ],
});
export const salesPlainStore = new SaleCollection();
