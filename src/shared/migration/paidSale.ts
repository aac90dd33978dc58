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

/** Notes the sale of a plan that has just been paid, until it is registered. The office registers none. */
export function keepPaidSale(activationId: string) {
  const { relatedSale, paymentResult: outcome } = activationsStore;
  const sale = relatedSale?.toJS();
  if (sale)
    notes.keep(seller(), { sale: { ...sale, inputDetail: { ...sale.inputDetail, activationId } }, outcome });
}

export const readPaidSale = () => notes.read(seller());
export const dropPaidSale = () => notes.drop(seller());
