import {
  type Amount,
  Collection,
  type Day,
  type Flag,
  type Id,
  type Instant,
  type Model,
  READS,
} from "@trevon/core";
import { observable } from "mobx";
import { recordOf } from "./records";
import type { Sale } from "./sales";

/* The migration of a customer to another phone plan, as the seller runs it. */

export const PAYMENT_TYPE = { boleto: "1", card: "2" } as const;
export type PaymentType = (typeof PAYMENT_TYPE)[keyof typeof PAYMENT_TYPE];

export interface Plan {
  id: number;
  name: string;
  sku: string;
  price: Amount;
  /** The earlier price. */
  discountPrice?: Amount;
  internet?: string | null;
  minutes?: string | null;
  wifi?: string | null;
  extra?: string | null;
  paymentType: PaymentType;
  ddd: string;
}

/** What is collected about the customer before it is sent. */
export interface ActivationClient {
  ddd: string;
  /** Without the area code. */
  phoneNumber: string;
  sellerDdd: string;
  /** Eleven and fourteen digits. */
  sellerCpf: string;
  cnpj: string;
  activationProductId: number;
  userId: number;
  clientCpf: string;
  email: string;
  campaignId: number;
}

export interface ClientData {
  /** The consumer was refused. */
  message?: string;
  /** Names the activation in the calls that follow, and in the sale. */
  uid: string;
  /** The consumer confirms the true one of each list. */
  motherNames: { name: string; truly: Flag }[];
  birthDates: { birth: string | number; truly: Flag }[];
}

export interface ActivationAddress {
  uid: string;
  postalCode: string;
  cityId?: number | string | null;
  address: string;
  district?: string | null;
  addressNumber: string;
  addressDetail: string;
  campaignId?: number;
}

export interface ActivationPayment {
  uid: string;
  /** The text "null" where the plan has no such part. */
  card: { number: string; cvv: string; expireMonth: string; expireYear: string };
  paymentDay: string;
  campaignId?: number;
}

/** The texts of the success page; with a `message`, the payment was not accepted. */
export interface PaymentAnswer {
  message?: string;
  tipColor?: string;
  tipTitle?: string;
  confirmation?: string;
  tipMessage?: string;
  /** Stands for an answer that never came: the plan of this line may have been sold. */
  unansweredFor?: string;
}

/** How far a migrated sale is. */
interface ActivationProgress {
  activationStatus?: string | null;
  updated?: Instant;
  itgActivationProduct?: Plan;
}

/* The activations, as the office follows them and the customer confirms them. */

type Step =
  "clientData" | "address" | "payment" | "plClientData" | "plClientData2" | "plAddress" | "plPayment";

/** What was sent and received at each step of the integration: objects, or their JSON text. */
export type StepLog = { [K in `${Step}${"Request" | "Response"}`]?: object | string | null };

export interface ActivationIntegration extends StepLog {
  id: number;
  /** The protocol. */
  orderCode: string | null;
  created: Instant;
  name: string;
  clientCpf: string;
  birthDate: Day | null;
  motherName: string | null;
  email: string | null;
  phoneNumber: string;
  postalCode: string | null;
  address: string | null;
  addressNumber: string | null;
  cnpj: string | null;
  sellerCpf: string;
  itgActivationProduct?: Plan;
}

export interface CustomerActivation {
  act: Pick<ActivationIntegration, "name" | "clientCpf" | "phoneNumber" | "itgActivationProduct">;
  seller: { name: string };
  consumerRewardItems: { id: number; description: string }[];
}

export interface CustomerPayment {
  activationId: string;
  selectedPrize: number;
  creditCardNumber: string;
  creditCardName: string;
  creditCardExpireDate: string;
  cvv: string;
}

/** Without `voucherCode` the prize could not be generated. */
export interface PrizeVoucher {
  voucher: string;
  voucherCode?: string | null;
  password?: string | null;
  voucherPicture?: string | null;
  /** Formatted text. */
  instructions?: string | null;
  voucherData?: { name: string; value: string }[] | null;
}

/* Stores. */

export class ActivationModel extends recordOf<ActivationClient>("activation") {}

class ActivationCollection extends Collection<ActivationModel> {
  url = () => "activation";
  model = () => ActivationModel;

  @observable accessor currentActivation: { paymentType?: PaymentType } | null = null;
  /** The sale that the migration started from, and that it ends by registering. */
  @observable accessor relatedSale: Model<Sale> | null = null;
  @observable accessor clientDataParams = new ActivationModel();

  @observable accessor sellerResult: unknown = null;
  @observable accessor productsResult: Plan[] | null = null;
  @observable accessor clientDataResult: ClientData | null = null;
  /** An answer with a `statusCode` did not take the address. */
  @observable accessor addressResult: { statusCode?: number; message?: string } | null = null;
  @observable accessor paymentResult: PaymentAnswer | null = null;
  @observable accessor contactRequestResult: PaymentAnswer | null = null;

  /** Starts a migration with what is known of it; nothing of an earlier one stays. */
  begin(client: Partial<ActivationClient> = {}, relatedSale: Model<Sale> | null = null) {
    super.clear();
    this.overwrite({ clientDataParams: new ActivationModel(client), relatedSale });
  }
  /** The first record has been filled in since, and would come back with its values: a new one takes its place. */
  clear() {
    this.begin();
  }

  seller(cpf: string) {
    return this.keep("sellerResult", this.rpcGet("seller", { cpf }));
  }
  products(ddd: string, campaignId: Id | null = null) {
    return this.keep("productsResult", this.rpcGet("products", { ddd, campaignId }));
  }
  clientData() {
    return this.keep("clientDataResult", this.rpc("client-data", this.clientDataParams.toJS()));
  }
  address(address: ActivationAddress) {
    return this.keep("addressResult", this.rpc("address", address));
  }
  payment(payment: ActivationPayment) {
    // An empty answer accepts the payment too, while null means that there was none.
    const answer = this.rpc<PaymentAnswer | null>("payment", payment, { outlivesLogin: true }).then(
      (texts): PaymentAnswer => texts ?? {},
    );
    return this.keep("paymentResult", answer);
  }
  contactRequest(phoneNumber: string, campaignId: Id) {
    return this.keep("contactRequestResult", this.rpc("contact-request", { phoneNumber, campaignId }));
  }
  detail(id: Id, campaignId: Id | null = null): Promise<ActivationProgress> {
    return this.rpcGet("detail", { id, campaignId });
  }
}

class ActivationIntegrationModel extends recordOf<ActivationIntegration>("itg-activations") {}

class ActivationIntegrationCollection extends Collection<ActivationIntegrationModel> {
  url = () => "itg-activations";
  model = () => ActivationIntegrationModel;

  @observable accessor getForCustomerResult: CustomerActivation | null = null;
  @observable accessor customerPayResult: PaymentAnswer | null = null;
  @observable accessor getPrizeResult: PrizeVoucher | null = null;
  @observable accessor sendSmsResult: unknown = null;

  getForCustomer(activationId: Id) {
    this.overwrite({ getForCustomerResult: null });
    return this.keep("getForCustomerResult", this.rpc("get-for-customer", { activationId }, READS));
  }
  customerPay(payment: CustomerPayment) {
    return this.keep("customerPayResult", this.rpc("customer-pay", payment));
  }
  getPrize(uuid: string) {
    return this.keep("getPrizeResult", this.rpc("get-prize", { uuid }, READS));
  }
  sendSms(uid: string) {
    this.overwrite({ sendSmsResult: null });
    return this.keep("sendSmsResult", this.rpc("send-sms", { uid }));
  }
  saveFeedback(phoneNumber: string, campaignId: Id) {
    return this.rpc("save-feedback", { phoneNumber, campaignId });
  }
}

/* Shared instances. */

export const activationsStore = new ActivationCollection();
export const activationIntegrationsStore = new ActivationIntegrationCollection({
  include: "itgActivationProduct",
});
