import { AppStore, UserStore } from "@trevon/core";
import { deviceNotes } from "shared/deviceNotes";
import { digitsOf } from "shared/format/digitsOf";
import { activationsStore, type PaymentAnswer, type Sale } from "stores";

interface PaidSale {
  /** Names its activation already. The office registers none. */
  sale?: Sale;
  /** The line that changes its plan. */
  phone: string;
  /** Missing until the payment is answered. */
  outcome?: PaymentAnswer;
}

/**
 * By their sellers, one for each line: two tabs may serve a customer each. A sale that got lost could only be registered by
 * selling the customer the plan again.
 */
const notes = deviceNotes<PaidSale[]>("paidSales");

/** Who works in the office may be a seller on a phone, and its browser can show either. */
function seller() {
  const { logged } = UserStore;
  return `${logged?.isOfficeUser && !AppStore.device.isMobile ? "office " : ""}${logged?.id}`;
}

/** Earlier versions kept a single one, with the phone as it was typed. */
const readAll = (name: string) =>
  [notes.read(name) ?? []]
    .flat()
    .map((paid) => ({ ...paid, phone: digitsOf(paid.phone ?? paid.sale?.input) }));

function replace(name: string, phone: string, ...paid: PaidSale[]) {
  const others = readAll(name).filter((one) => one.phone !== phone);
  notes.keep(name, [...others, ...paid]);
}

/**
 * Notes the sale until it is registered, beginning before its plan is paid: the answer may get lost. Under the seller of
 * now, though the login may have ended by the time of the answer.
 */
export function notePaidSale(activationId: string, phone: string) {
  const name = seller();
  const before = readAll(name).filter((one) => one.phone === phone);
  const held = activationsStore.relatedSale?.toJS();
  const sale = held && { ...held, inputDetail: { ...held.inputDetail, activationId } };
  const settle = (outcome?: PaymentAnswer) => replace(name, phone, { sale, phone, outcome });
  settle();
  return {
    settle,
    /** An earlier try may still have sold the plan. */
    takeBack: () => replace(name, phone, ...before),
  };
}

/** The one that was noted last. */
export const readPaidSale = () => readAll(seller()).at(-1);
export const dropPaidSale = (phone: string) => replace(seller(), phone);
