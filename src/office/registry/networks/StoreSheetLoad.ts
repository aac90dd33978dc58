import { failureMessage } from "@trevon/core";
import { observable, observableRef } from "mobx";
import { assign } from "shared/assign";
import { tellIfLeft } from "shared/tellIfLeft";
import { merchantsStore, type StoreSheetLoadResult, storesStore } from "stores";

/** A sheet of stores on its way into a network: uploaded, previewed, then loaded. */
export class StoreSheetLoad {
  @observable accessor sheet: string | null = null;
  @observable accessor override = false;
  @observable accessor running: "preview" | "load" | null = null;
  @observableRef accessor result: StoreSheetLoadResult | null = null;
  @observable accessor error = "";
  @observable accessor confirmed = false;

  #newest = 0;

  constructor(
    private readonly merchantId: number,
    override: boolean,
  ) {
    this.setOverride(override);
  }

  setOverride = (override: boolean) => assign(this, { override });

  setSheet = async (sheet: string | null) => {
    assign(this, { sheet });
    await this.#run("preview");
  };

  confirm = async () => {
    if (this.result && !this.confirmed) await this.#run("load");
  };

  /** Keeps the sheet and the switch; an answer still on its way is dropped. */
  clear() {
    assign(this, { running: null, result: null, error: "", confirmed: false });
    return ++this.#newest;
  }

  async #run(running: "preview" | "load") {
    const call = this.clear();
    if (!this.sheet) return;
    const end = (outcome: Partial<StoreSheetLoad>) =>
      call === this.#newest && assign(this, { ...outcome, running: null });
    const preview = running === "preview";
    assign(this, { running });
    const tellAway = tellIfLeft();
    try {
      const result = await merchantsStore.loadStore(this.merchantId, this.sheet, preview, this.override);
      end({ result, confirmed: !preview });
      if (!preview) storesStore.reset([]);
    } catch (failure) {
      tellAway(failure);
      end({ error: failureMessage(failure) });
    }
  }
}
