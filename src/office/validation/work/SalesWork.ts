import type { Id, Where } from "@trevon/core";
import dayjs from "dayjs";
import { action, observable } from "mobx";
import { assign } from "shared/assign";
import { CAMPAIGN_INPUT, SALE_STATUS, type SaleModel, salesDetailedStore } from "stores";
import { SaleDecision, type Subject } from "../decision/SaleDecision";

export type WorkAction = "approve" | "reject" | "revalidate";
export type WorkSwitch =
  "showValidated" | "showRejected" | "showDetails" | "useValidationStatus" | "validateAfter";

/** The invoice sales of a vendor: all of them, or those of one batch or campaign. */
export interface WorkScope {
  companyId: number;
  batchId?: Id;
  campaignId?: Id;
}

/** The start of the application: sales that fall due meanwhile do not slip in between the rows. */
let cutOff = dayjs(performance.timeOrigin);

/** In a tab that is never closed, each day has its own. */
function cutOffOfToday() {
  if (!cutOff.isSame(dayjs(), "day")) cutOff = dayjs();
  return cutOff.toISOString();
}

/** Going through invoice sales one by one: which are listed, which is chosen, and what is done with it. */
export class SalesWork {
  @observable accessor showValidated = false;
  @observable accessor showRejected = false;
  @observable accessor showDetails = false;
  /** Filters by the status of the validations, not by that of the sale. */
  @observable accessor useValidationStatus = false;
  @observable accessor validateAfter = true;

  @observable accessor saleId: Id | undefined;
  /** Comes next: it was clicked while a decision was being sent, perhaps to look at its invoice. */
  nextId: Id | undefined;
  @observable accessor action: WorkAction | null = null;
  @observable accessor input = "";
  /** Of the last revalidation. */
  @observable accessor error = "";
  readonly decision = new SaleDecision();
  /** False once the page is left: the filter goes with its grid, and reading on would ask for the sales of every company. */
  isOpen = false;

  constructor(private readonly scope: WorkScope) {}

  set = (fields: Partial<Pick<SalesWork, WorkSwitch | "action" | "input" | "error">>): void =>
    assign(this, fields);

  get filter(): Where {
    const { companyId, batchId, campaignId } = this.scope;
    const status = this.showRejected
      ? { statusId: { inq: [SALE_STATUS.validating, SALE_STATUS.rejected] } }
      : !this.showValidated && { statusId: SALE_STATUS.validating };
    const validations = {
      ...(batchId && { validationBatchId: batchId }),
      ...(this.useValidationStatus && status),
    };
    return {
      campaign: {
        companyId,
        internalName: { neq: "Indique um Amigo" },
        campaignInputId: CAMPAIGN_INPUT.invoice,
      },
      ...(campaignId && { campaignId }),
      ...(Object.keys(validations).length > 0 && { validations }),
      ...(!this.useValidationStatus && status),
      ...(this.validateAfter && { validateAfter: { lt: cutOffOfToday() } }),
    };
  }

  /** The row as it was last read; nothing once the sale has left the list. */
  get workingSale(): SaleModel | undefined {
    return this.saleId === undefined ? undefined : salesDetailedStore.get(this.saleId);
  }

  /** Null for a sale that no batch has taken. */
  get subject(): Subject | null {
    const validation = this.workingSale?.g("validations")?.[0];
    return this.workingSale && validation
      ? { validation, products: this.workingSale.productCampaigns }
      : null;
  }

  select = action((id?: Id) => {
    this.saleId = id;
    this.nextId = undefined;
    this.set({ input: this.workingSale?.g("input") ?? "", error: "" });
  });

  send(subject: Subject) {
    if (this.action === "approve") return this.decision.approve(subject);
    if (this.action === "reject") return this.decision.reject(subject);
    // A cell of a sheet is copied with a line break. The key of an invoice may have letters, which are capitals.
    const input = this.input.trim().toUpperCase();
    this.workingSale?.set({ input });
    return this.workingSale?.revalidate({ input });
  }

  /**
   * To the sale that was clicked meanwhile, or else to the first one. The panel closes if that sale has left the list, as
   * a colleague has decided it, and if the rows cannot be loaded.
   */
  async moveOn() {
    if (!this.isOpen) return;
    let next: Id | undefined;
    try {
      const [first] = await salesDetailedStore.all();
      next = this.nextId ?? first?.id;
    } catch {
      // The grid asks again, and says so if that fails too.
      salesDetailedStore.reset([]);
    }
    this.decision.clear();
    this.set({ action: null });
    this.select(next);
  }
}
