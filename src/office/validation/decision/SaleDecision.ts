import { observable } from "mobx";
import { assign } from "shared/assign";
import { readNumber } from "shared/format/typed";
import { type ProductCampaign, STATUS_DETAIL, type Validation, validationsStore } from "stores";

/** The sale that is being decided on: its first validation, and the products that it may have been of. */
export interface Subject {
  validation: Validation;
  products: readonly ProductCampaign[];
}

type Inputs = Pick<SaleDecision, "productCampaignId" | "quantity" | "message" | "detailId">;

export const needsReason = ({ validation }: Subject) =>
  validation.statusDetailId !== STATUS_DETAIL.needsNoReason;

/** What is entered to approve or reject a sale by hand. */
export class SaleDecision {
  @observable accessor productCampaignId = "";
  @observable accessor quantity = "1";
  @observable accessor message = "";
  @observable accessor detailId = "";

  set = (inputs: Partial<Inputs>): void => assign(this, inputs);
  clear = () => this.set({ productCampaignId: "", quantity: "1", message: "", detailId: "" });

  /** The inputs stay when another sale is chosen; the product of the sale before does not count for it. */
  productOf({ products }: Subject) {
    return products.find(({ id }) => String(id) === this.productCampaignId);
  }

  /** "3 un" are 3, and "1.000" a thousand. */
  get #pieces() {
    const [figure = ""] = /^[\d.,]+/.exec(this.quantity.trim()) ?? [];
    return Number.parseInt(readNumber(figure) ?? "", 10);
  }

  canApprove(subject: Subject) {
    const hasReason = this.message !== "" || !needsReason(subject);
    return this.productOf(subject) !== undefined && !Number.isNaN(this.#pieces) && hasReason;
  }

  get canReject() {
    return this.detailId !== "";
  }

  approve({ validation }: Subject) {
    return validationsStore.manualApprove(
      validation.id,
      true,
      STATUS_DETAIL.manuallyApproved,
      Number(this.productCampaignId),
      this.#pieces,
      this.message,
    );
  }

  reject({ validation }: Subject) {
    return validationsStore.manualApprove(validation.id, false, Number(this.detailId));
  }
}
