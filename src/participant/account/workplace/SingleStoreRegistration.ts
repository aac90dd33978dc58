/*
 * Registers a single store: it looks up the typed text, keeps the answer, and leads on through the
 * managers to the request that the base class sends. handleFindStore fills newStore,
 * showSelectManager starts the walk from it, and places() is read when the request is put
 * together. Changing the text drops newStore, so a store cannot be sent under a text that did not
 * find it.
 */
import { codeOf, detailsOf, isMisspelt, RealmStore, UserStore } from "@trevon/core";
import { observable, observableRef } from "mobx";
import { realmRoleDetailsStore, type StoreRecord, storesStore, type UnknownStore } from "stores";
import { refuse } from "../frame/useSaving";
import { Registration, workplaceLabel } from "./Registration";

const UNKNOWN_STORE = 412;

export class SingleStoreRegistration extends Registration<SingleStoreRegistration> {
  protected readonly isMultipleStore = false;

  @observable accessor findValue = "";
  /** What the lookup answered for the text that stands in the field. */
  @observableRef accessor newStore: StoreRecord | UnknownStore | null = null;

  /** Whoever has no store yet starts with the lookup, and sees the one that a registration has brought meanwhile. */
  loadCurrentStore = async (isUnasked: boolean) => {
    // Read before the waits below, since the comparison needs the store that was on screen when
    // the load began.
    const shownId = storesStore.sellerStore?.id;
    // After a write the user may work elsewhere.
    if (isUnasked) await UserStore.refresh();
    const store = await storesStore.current();
    // If store 7 was shown and an unasked load brings 9, the form closes and the reason is
    // cleared, so that 9 is seen. If it brings 7 again, a form being filled in is left alone.
    // Without any store the form opens.
    if (!store || (isUnasked && store.id !== shownId)) {
      storesStore.assign({ editingStore: !store, editReason: "" });
    }
    return store;
  };

  protected restart = () => this.handleChange("");
  handleChange = (findValue: string) => this.set({ findValue, newStore: null });
  handleChangeMerchant = (merchant: string) => {
    // newStore is observed by reference only, so a new merchant needs a new object; writing into
    // the old one would not be noticed.
    if (isUnknown(this.newStore)) this.set({ newStore: { ...this.newStore, merchant } });
  };

  handleFindStore = () =>
    this.perform(async () => {
      const { findValue } = this;
      const isCnpj = RealmStore.currentRealm.chooseWorkplaceMode === "ONLY_CNPJ";
      const value = isCnpj ? codeOf(findValue) : findValue.replace("/", "");
      if (!value) refuse(`Você deve preencher o campo com o ${workplaceLabel()}.`);
      const newStore = await storesStore.customFind(value, "cnpj_or_sap").catch((failure): UnknownStore => {
        // Only this status becomes a record whose merchant the participant fills in. Other
        // failures go on to perform, which puts them into the alert.
        if (detailsOf(failure).statusCode !== UNKNOWN_STORE) throw failure;
        if (isMisspelt(codeOf(value))) refuse("O CNPJ digitado não está válido");
        return { requiredMerchant: true, findValue, busyFindStore: false, merchant: "" };
      });
      // An answer for a text that no longer stands in the field is dropped.
      if (findValue === this.findValue) this.set({ newStore });
    });

  /** Only a store with a code of the client has managers to ask for. */
  showSelectManager = async () => {
    const { newStore, busy, walk } = this;
    if (!newStore || busy || walk.level) return;
    if (!newStore.merchant) {
      return this.set({ message: "Informe a rede para atualizar sua loja." });
    }
    const hasManagers = RealmStore.currentRealm.useRoleInput && !isUnknown(newStore) && newStore.customStore;
    // A walk started with null asks for nobody but still reaches its end, and it is the end that
    // sends the request.
    await (hasManagers ? walk.start(realmRoleDetailsStore.next, newStore) : walk.start(null));
  };

  protected places() {
    const { id, seller } = UserStore.logged ?? {};
    const { changeOnlyHierarchy } = storesStore;
    // Who only renews the hierarchy has looked nothing up, so the store of the seller is sent
    // again along with the user's id.
    const store = changeOnlyHierarchy ? seller?.store : this.newStore;
    return { stores: store ? [store] : [], userId: changeOnlyHierarchy ? id : null };
  }
}

/**
 * Goes by the property alone, whatever its value, so a StoreRecord must not have one of that name.
 */
export const isUnknown = (store: StoreRecord | UnknownStore | null): store is UnknownStore =>
  store !== null && "requiredMerchant" in store;
