import { UserStore } from "@trevon/core";
import { digitsOf } from "shared/format/digitsOf";
import { phoneText } from "shared/format/phoneText";
import {
  type ActivationAddress,
  type ActivationClient,
  activationsStore,
  PAYMENT_TYPE,
  type Plan,
  salesStore,
} from "stores";
import { holdPaidSale, readPaidSale } from "./paidSale";

/* One migration to another phone plan, as the seller or the office runs it. A refusal is thrown. */

type Address = Omit<ActivationAddress, "uid" | "campaignId">;

interface Card {
  number: string;
  /** "07/29". */
  expiry: string;
  cvv: string;
}

/** The carrier asks for an address even where it charges no card. */
const BOLETO_ADDRESS: Address = {
  cityId: "3243",
  address: "Rua das Acácias",
  district: "Vila Serena",
  postalCode: "99999999",
  addressDetail: "",
  addressNumber: "610",
};
const NO_CARD = { cvv: "null", number: "null", expireYear: "null", expireMonth: "null" };

/** The office migrates outside of any campaign. */
export const campaignId = () => activationsStore.relatedSale?.g("campaignId");

export const paymentType = () => activationsStore.currentActivation?.paymentType;

/** The area of the consumer's line. */
export function areaCode() {
  const { ddd, sellerDdd } = activationsStore.clientDataParams.attributes;
  return ddd || sellerDdd || UserStore.logged?.seller?.store?.ddd || "21";
}

/** Known once the carrier has accepted the consumer. */
export function activationId() {
  const answer = activationsStore.clientDataResult;
  return answer?.message ? undefined : answer?.uid;
}

export const isPaid = () =>
  activationsStore.paymentResult !== null && !activationsStore.paymentResult?.message;

/** It is paid, or is being paid: whoever began anew now would sell it a second time. */
export const isSold = () => isPaid() || activationsStore.isWriting("payment");

/** What was answered for one activation must not count for the next. */
function forgetAnswers() {
  activationsStore.assign({ clientDataResult: null, addressResult: null, paymentResult: null });
  activationsStore.relatedSale?.set({ migrationConsumer: undefined });
}

export async function loadOffers() {
  forgetAnswers();
  activationsStore.assign({ currentActivation: {}, productsResult: null });
  return (await activationsStore.products(areaCode(), campaignId())) ?? [];
}

export const offersByPayment = (offers: Plan[]) =>
  [
    { name: "Cartão", type: PAYMENT_TYPE.card },
    { name: "Boleto", type: PAYMENT_TYPE.boleto },
  ].map(({ name, type }) => ({ name, offers: offers.filter(({ paymentType }) => paymentType === type) }));

/** Without an offer, the pick is taken back. */
export function pickOffer(offer?: Plan) {
  forgetAnswers();
  activationsStore.assign({ currentActivation: { paymentType: offer?.paymentType } });
  activationsStore.clientDataParams.set({ activationProductId: offer?.id });
}

export async function sendConsumer(fields: Partial<ActivationClient>) {
  const { clientDataParams, relatedSale } = activationsStore;
  forgetAnswers();
  clientDataParams.set(fields);
  const ddd = areaCode();
  const input = ddd + digitsOf(clientDataParams.g("phoneNumber"));
  // The number may have been corrected since the card of the campaign.
  if (relatedSale && relatedSale.g("input") !== input) {
    const inputDetail = { ...relatedSale.get("inputDetail"), ddd, phone: phoneText(input) };
    relatedSale.set({ input, inputDetail });
  }
  const { uid, message } = (await activationsStore.clientData()) ?? {};
  if (message || !uid) throw new Error(message || "Não foi possível consultar os dados do consumidor.");
}

export async function sendAddress(address: Address) {
  const answer = await activationsStore.address({
    uid: requireActivation(),
    ...address,
    campaignId: campaignId(),
  });
  if (answer?.statusCode) throw new Error(answer.message || "O endereço não foi aceito.");
}

export const payByCard = ({ number, expiry, cvv }: Card) =>
  pay((uid) => {
    const [expireMonth = "", expireYear = ""] = expiry.split("/");
    const card = { cvv, number: digitsOf(number), expireYear, expireMonth };
    return activationsStore.payment({ uid, card, paymentDay: "null", campaignId: campaignId() });
  });

export const payByBoleto = () =>
  pay(async (uid) => {
    await sendAddress(BOLETO_ADDRESS);
    return activationsStore.payment({ uid, card: NO_CARD, paymentDay: "2" });
  });

/** One write until the answer is held, so that no other step finds a gap to begin anew. */
const pay = (send: (uid: string) => ReturnType<typeof activationsStore.payment>) =>
  activationsStore.asOneWrite("payment", async () => {
    const uid = requireActivation();
    const keepSale = holdPaidSale(uid);
    const answer = await send(uid);
    if (answer.message) throw new Error(answer.message);
    keepSale(answer);
    // Its seller may have logged out and in again, and wait for it.
    resumePaidSale();
  });

/** Goes on with a plan that was paid before the page was loaded, or under an earlier login. */
export function resumePaidSale() {
  const paid = isPaid() ? undefined : readPaidSale();
  if (!paid) return;
  const uid = paid.sale.inputDetail!.activationId!;
  activationsStore.begin({}, salesStore.build(paid.sale));
  activationsStore.assign({
    clientDataResult: { uid, motherNames: [], birthDates: [] },
    paymentResult: paid.outcome,
  });
}

function requireActivation() {
  const uid = activationId();
  if (!uid) throw new Error("Informe novamente os dados do consumidor.");
  return uid;
}
