import { AppStore, UserStore } from "@trevon/core";
import { deviceNotes } from "shared/deviceNotes";
import { activationsStore, type PaymentAnswer, type Sale } from "stores";

interface PaidSale {
  /** Names its activation already. The office registers none. */
  sale?: Sale;
  /** The line that changes its plan. */
  phone?: string;
  /** Missing until the payment is answered. */
  outcome?: PaymentAnswer;
}

/** By their sellers. A sale that got lost could only be registered by selling the customer the plan again. */
const notes = deviceNotes<PaidSale>("paidSales");

/** Who works in the office may be a seller on a phone, and its browser can show either. */
function seller() {
  const { logged } = UserStore;
  return `${logged?.isOfficeUser && !AppStore.device.isMobile ? "office " : ""}${logged?.id}`;
}

/**
 * Notes the sale until it is registered, beginning before its plan is paid: the answer may get lost. Under the seller of
 * now, though the login may have ended by the time of the answer.
 */
export function notePaidSale(activationId: string) {
  const name = seller();
  const before = notes.read(name);
  const { relatedSale, clientDataParams } = activationsStore;
  const held = relatedSale?.toJS();
  const sale = held && { ...held, inputDetail: { ...held.inputDetail, activationId } };
  const phone = held?.input ?? `${clientDataParams.g("sellerDdd")}${clientDataParams.g("phoneNumber")}`;
  const settle = (outcome?: PaymentAnswer) => notes.keep(name, { sale, phone, outcome });
  settle();
  return {
    settle,
    /** An earlier try may still have sold the plan. */
    takeBack: () => notes.keep(name, before),
  };
}

export const readPaidSale = () => notes.read(seller());
export const dropPaidSale = () => notes.drop(seller());
