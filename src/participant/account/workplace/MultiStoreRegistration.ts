import { UserStore } from "@trevon/core";
import { observable, observableRef } from "mobx";
import { Lookups } from "shared/Lookups";
import { type StoreRecord, storesStore } from "stores";
import { Registration, workplaceLabel } from "./Registration";

/** The list is built from nothing, and takes the place of the stores registered before. */
export class MultiStoreRegistration extends Registration<MultiStoreRegistration> {
  protected readonly isMultipleStore = true;

  @observable accessor storeKey = "";
  /** It was refused, and stands in its field again. */
  @observable accessor isReturned = false;
  @observableRef accessor stores: StoreRecord[] = [];
  readonly lookups = new Lookups();

  protected restart = () => this.set({ storeKey: "", stores: [] });
  handleChange = (storeKey: string) => this.set({ storeKey, isReturned: false });

  addStore = async () => {
    const { storeKey } = this;
    // A second Enter finds the field empty: the alert would take the keys of the next store.
    if (!storeKey && this.lookups.pending > 0) return;
    if (!storeKey) {
      return this.set({ message: `Você deve preencher o campo com o ${workplaceLabel().toLowerCase()}.` });
    }
    this.handleChange("");
    const store = await this.lookups.run(storeKey, () => storesStore.customFind(storeKey, "cnpj_or_sap"));
    if (!store && !this.storeKey) this.set({ storeKey, isReturned: true });
    if (!store || this.stores.some(({ id }) => id === store.id)) return;
    this.set({ stores: [...this.stores, store] });
  };

  removeStore = (id: number) => this.set({ stores: this.stores.filter((store) => store.id !== id) });

  /** Several stores ask for no managers: a walk without a level drops those of an earlier attempt. */
  handleSubmit = async () => {
    // A store that was typed but not added would be missing.
    if (this.storeKey) await this.addStore();
    if (!this.storeKey && this.lookups.pending === 0) await this.walk.start(null);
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
