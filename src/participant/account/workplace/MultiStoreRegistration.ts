import { UserStore } from "@trevon/core";
import { observable, observableRef } from "mobx";
import { Lookups } from "shared/Lookups";
import { type StoreRecord, storesStore } from "stores";
import { Registration, workplaceLabel } from "./Registration";

/** The list is built from nothing, and takes the place of the stores registered before. */
export class MultiStoreRegistration extends Registration<MultiStoreRegistration> {
  protected readonly isMultipleStore = true;

  @observable accessor storeKey = "";
  @observableRef accessor stores: StoreRecord[] = [];
  readonly lookups = new Lookups();

  protected restart = () => this.set({ storeKey: "", stores: [] });
  handleChange = (storeKey: string) => this.set({ storeKey });

  addStore = async () => {
    const { storeKey } = this;
    // A second Enter finds the field empty: the alert would take the keys of the next store.
    if (!storeKey && this.lookups.pending > 0) return;
    if (!storeKey) {
      return this.set({ message: `Você deve preencher o campo com o ${workplaceLabel().toLowerCase()}.` });
    }
    this.handleChange("");
    const find = async (): Promise<string | undefined> => {
      const store = await storesStore.customFind(storeKey, "cnpj_or_sap");
      if (!this.stores.some(({ id }) => id === store.id)) this.set({ stores: [...this.stores, store] });
      return undefined;
    };
    const message = await this.lookups.run(storeKey, find, () => this.storeKey !== "");
    if (message) this.set({ storeKey, message });
  };

  removeStore = (id: number) => this.set({ stores: this.stores.filter((store) => store.id !== id) });

  /** Several stores ask for no managers: a walk without a level drops those of an earlier attempt. */
  handleSubmit = async () => {
    // A store that was typed but not added would be missing.
    if (this.storeKey) await this.addStore();
    if (!this.storeKey) await this.walk.start(null);
  };

  protected places() {
    return { stores: storesStore.changeOnlyHierarchy ? managedStores() : this.stores };
  }
}

/** Who has been given no list has the store of the own work place. */
export function managedStores(): number[] {
  const { managedStores, storeId } = UserStore.logged?.seller ?? {};
  if (managedStores?.length) return managedStores;
  return storeId ? [storeId] : [];
}
