import { DayFormatter } from "@trevon/core";
import { action, observable } from "mobx";
import { readDate } from "shared/format/typed";
import { type CreditInput, type CreditType, inCentavos, type Payment } from "stores";

const isWrong = (date: string) => date !== "" && !readDate(date);

type Values = Record<
  "receipt" | "invoice" | "amount" | "description" | "created" | "acceptedAt" | "depositAt",
  string
>;

/** A credit of a vendor while it is filled in: a new one, or the `loaded` one. */
export class CreditForm {
  @observable accessor type: CreditType = "Compra de pontos";
  /** Dates as they were typed, "DD/MM/YYYY". */
  @observable accessor values: Values;

  constructor(
    readonly loaded?: Omit<Payment, "company">,
    /** The vendor's balance, which is the most that can be returned. */
    private readonly available = 0,
  ) {
    this.values = {
      receipt: String(loaded?.receipt ?? ""),
      invoice: String(loaded?.invoice ?? ""),
      amount: String(loaded?.amount ?? ""),
      description: loaded?.description ?? "",
      created: DayFormatter(loaded?.created),
      acceptedAt: DayFormatter(loaded?.acceptedAt),
      depositAt: DayFormatter(loaded?.depositAt),
    };
  }

  @action set(name: keyof Values, value: string | null) {
    this.values[name] = value ?? "";
  }

  @action chooseType(type: CreditType) {
    if (type === "Devolução") this.values.amount = String(inCentavos(this.available) / 100);
    // What can be returned would be bought.
    else if (this.type === "Devolução") this.values.amount = "";
    // Their fields rest then, and the papers of a purchase would go along.
    if (type === "Transferência") Object.assign(this.values, { receipt: "", invoice: "", created: "" });
    this.type = type;
  }

  get isTransfer() {
    return this.type === "Transferência";
  }
  get isAmountLocked() {
    return Number(this.loaded?.amount) > 0;
  }
  /** Emptying the field does not take a release back. */
  get isConfirmed() {
    return Boolean(this.loaded?.acceptedAt || this.values.acceptedAt);
  }
  get hasWrongDate() {
    return isWrong(this.values.created) || isWrong(this.values.acceptedAt);
  }

  /** Of all that is wrong, the last. */
  get problem() {
    const { amount, created, acceptedAt } = this.values;
    const { isTransfer } = this;
    const isReturn = this.type === "Devolução";
    const isUnreleased = !readDate(acceptedAt);
    return [
      amount === "" && 'O campo "Valor" é obrigatório',
      !isTransfer && created === "" && 'O campo "Criação" é obrigatório',
      isWrong(created) && "A data de criação informada é inválida.",
      isWrong(acceptedAt) && "A data de liberação informada é inválida.",
      isTransfer &&
        isUnreleased &&
        'Créditos do tipo "Ressarcimento fornecedor" obrigatoriamente devem possuir data de liberação',
      isReturn &&
        isUnreleased &&
        'Créditos do tipo "Devolução" obrigatoriamente devem possuir data de liberação',
      isReturn &&
        inCentavos(Number(amount)) > inCentavos(this.available) &&
        "Atenção! Valor devolvido não pode ser maior que o disponível",
    ]
      .filter(Boolean)
      .at(-1);
  }

  get payment(): CreditInput {
    const { amount } = this.values;
    return {
      id: this.loaded?.id,
      ...this.values,
      amount: amount === "" ? "" : inCentavos(Number(amount)) / 100,
    };
  }
}
