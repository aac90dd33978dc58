/*
 * Holds the state of one sheet upload for a network and runs its two requests, which differ only
 * in the preview flag. Setting a sheet previews it at once, and confirming sends the same sheet
 * for real. Both go through #run, which first clears the former outcome and numbers the call, so
 * that only the newest one may write its answer.
 */
import { failureMessage } from "@trevon/core";
import { observable, observableRef } from "mobx";
import { assign } from "shared/assign";
import { sendPress } from "shared/sendPress";
import { merchantsStore, type StoreSheetLoadResult, storesStore } from "stores";

/** A sheet of stores on its way into a network: uploaded, previewed, then loaded. */
export class StoreSheetLoad {
  @observable accessor sheet: string | null = null;
  @observable accessor override = false;
  @observable accessor running: "preview" | "load" | null = null;
  @observableRef accessor result: StoreSheetLoadResult | null = null;
  @observable accessor error = "";
  @observable accessor confirmed = false;

  /**
   * Raised by each clear; a call whose number is no longer this one has lost its right to write.
   */
  #newest = 0;

  constructor(
    private readonly merchantId: number,
    override: boolean,
  ) {
    this.setOverride(override);
  }

  /**
   * Does not preview again: the new value counts from the next request on.
   */
  setOverride = (override: boolean) => assign(this, { override });

  setSheet = async (sheet: string | null) => {
    assign(this, { sheet });
    await this.#run("preview");
  };

  confirm = async () => {
    // Needs a shown result, and refuses a second load of the same sheet.
    if (this.result && !this.confirmed) await this.#run("load");
  };

  /** Keeps the sheet and the switch; an answer still on its way is dropped. */
  clear() {
    assign(this, { running: null, result: null, error: "", confirmed: false });
    return ++this.#newest;
  }

  async #run(running: "preview" | "load") {
    const call = this.clear();
    // Removing the sheet ends here, after clear has already voided the preview under way.
    if (!this.sheet) return;
    // Copied before the request, so a later change of sheet or switch cannot alter it.
    const { merchantId, sheet, override } = this;
    const show = (fields: Partial<StoreSheetLoad>) => call === this.#newest && assign(this, fields);
    const preview = running === "preview";
    show({ running });
    await sendPress(
      async () => {
        const result = await merchantsStore.loadStore(merchantId, sheet, preview, override);
        show({ result, confirmed: !preview });
        // Only a real load can change stores, so a preview leaves the shared store list alone.
        if (!preview) storesStore.reset([]);
      },
      (failure) => show({ error: failureMessage(failure) }),
    );
    show({ running: null });
  }
}
