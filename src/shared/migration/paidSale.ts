import { UserStore } from "@trevon/core";
import { deviceNotes } from "shared/deviceNotes";
import { activationsStore, type Sale } from "stores";

interface PaidSale {
  /** Names its activation already. */
  sale: Sale;
  outcome: typeof activationsStore.paymentResult;
}

/** By their sellers. A sale that got lost could only be registered by selling the customer the plan again. */
const notes = deviceNotes<PaidSale>("paidSales");
const seller = () => String(UserStore.logged?.id);

/**
 * The returned function notes the sale once its plan is paid, until it is registered: under the seller of now, though
 * the login may have ended by then. The office registers none.
 */
export function holdPaidSale(activationId: string) {
  const name = seller();
  const sale = activationsStore.relatedSale?.toJS();
  return (outcome: PaidSale["outcome"]) => {
    if (!sale) return;
    const inputDetail = { ...sale.inputDetail, activationId };
    notes.keep(name, { sale: { ...sale, inputDetail }, outcome });
  };
}

export const readPaidSale = () => notes.read(seller());
export const dropPaidSale = () => notes.drop(seller());
