import { detailsOf, type Model, UserStore } from "@trevon/core";
import { digitsOf } from "shared/format/digitsOf";
import { phoneText } from "shared/format/phoneText";
import {
  type ActivationAddress,
  type ActivationClient,
  type ActivationPayment,
  activationsStore,
  PAYMENT_TYPE,
  type Plan,
  type Sale,
  salesStore,
} from "stores";
import { dropPaidSale, notePaidSale, readPaidSale } from "./paidSale";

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

/** The consumer's line, with its area. */
export const lineToMigrate = () => areaCode() + digitsOf(activationsStore.clientDataParams.g("phoneNumber"));

/** The sale is that of the same line. */
export const beginWithLine = (line: string, sale?: Model<Sale>) =>
  activationsStore.begin({ ddd: line.slice(0, 2), phoneNumber: line.slice(2) }, sale);

/** Known once the carrier has accepted the consumer. */
export function activationId() {
  const answer = activationsStore.clientDataResult;
  return answer?.message ? undefined : answer?.uid;
}

/** Also when its payment got no answer. */
export const mayBePaid = () =>
  activationsStore.paymentResult !== null && !activationsStore.paymentResult?.message;

/** Whoever began anew then would sell it a second time. */
export const isPaidOrPaying = () => mayBePaid() || activationsStore.isWriting("payment");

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
  const input = lineToMigrate();
  // The number may have been corrected since the card of the campaign, or be that of the next customer, days later.
  if (relatedSale && relatedSale.g("input") !== input) {
    const inputDetail = { ...relatedSale.get("inputDetail"), ddd: areaCode(), phone: phoneText(input) };
    relatedSale.set({ input, inputDetail, saleDate: new Date().toISOString() });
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

export function payByCard({ number, expiry, cvv }: Card) {
  const [expireMonth = "", expireYear = ""] = expiry.split("/");
  const card = { cvv, number: digitsOf(number), expireYear, expireMonth };
  return pay({ card, paymentDay: "null", campaignId: campaignId() });
}

export const payByBoleto = () => pay({ card: NO_CARD, paymentDay: "2" }, sendAddress(BOLETO_ADDRESS));

/** One write until the answer is held, so that no other step finds a gap to begin anew. */
const pay = (payment: Omit<ActivationPayment, "uid">, first = Promise.resolve()) =>
  activationsStore.asOneWrite("payment", first, async () => {
    const uid = requireActivation();
    const note = notePaidSale(uid, lineToMigrate());
    const answer = await activationsStore.payment({ uid, ...payment }).catch((failure) => {
      const { unanswered, statusCode } = detailsOf(failure);
      // The last step then asks what to do.
      if (unanswered) return undefined;
      if (statusCode < 500) note.takeBack();
      throw failure;
    });
    if (answer?.message) {
      note.takeBack();
      throw new Error(answer.message);
    }
    // Another tab may have noted the plan of the next customer meanwhile, or its seller logged out and in again.
    note.settle(answer);
    resumePaidSale();
  });

/** Goes on with a plan that was paid, or may have been, before the page was loaded or under an earlier login. */
export function resumePaidSale() {
  const paid = mayBePaid() ? undefined : readPaidSale();
  if (!paid) return;
  const { sale, phone, outcome = { unansweredFor: phone } } = paid;
  const uid = sale?.inputDetail?.activationId;
  beginWithLine(phone, sale && salesStore.build(sale));
  activationsStore.assign({
    clientDataResult: uid ? { uid, motherNames: [], birthDates: [] } : null,
    paymentResult: outcome,
  });
}

export function endMigration() {
  dropPaidSale(lineToMigrate());
  activationsStore.clear();
}

function requireActivation() {
  const uid = activationId();
  if (!uid) throw new Error("Informe novamente os dados do consumidor.");
  return uid;
}
