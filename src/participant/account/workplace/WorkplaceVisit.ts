import { RealmStore, UserStore } from "@trevon/core";
import { runInAction } from "mobx";
import {
  companiesStore,
  managersStore,
  realmRoleDetailsStore,
  storesStore,
  userConsentsStore,
  usersStore,
} from "stores";

/** What lasts while the work-place screen is open, whichever variant the role calls for. */
export class WorkplaceVisit {
  /** The home asks for it before it opens the screen. */
  readonly #onlyHierarchy = storesStore.changeOnlyHierarchy;
  #consentLists?: Promise<unknown>;
  #hasConsented = false;

  open = async () => {
    this.#begin(this.#onlyHierarchy);
    // The registration of an earlier visit may be writing them.
    if (asksConsent() && !usersStore.isWriting("store")) this.#loadConsents().catch(() => {});
    if (!RealmStore.currentRealm.useRoleInput) return;
    await realmRoleDetailsStore.ofCurrentRealm();
    runInAction(() => {
      realmRoleDetailsStore.findCurrent();
      // There is no hierarchy above a role that the realm does not know: the role comes first.
      const { current } = realmRoleDetailsStore;
      if (!current) storesStore.changeOnlyHierarchy = false;
      // Who only renews the hierarchy is asked for the level whose people the home holds ready.
      if (!storesStore.changeOnlyHierarchy) realmRoleDetailsStore.next = realmRoleDetailsStore.above(current);
    });
  };

  leave = () => this.#begin(false);

  #begin(onlyHierarchy: boolean) {
    storesStore.assign({ changeOnlyHierarchy: onlyHierarchy, editingStore: onlyHierarchy, editReason: "" });
    realmRoleDetailsStore.assign({ editingRoleDetail: false });
    managersStore.assign({ userSellerManagers: [] });
  }

  chooseRole(key: string) {
    const current = realmRoleDetailsStore.models.find((role) => role.g("key") === key) ?? null;
    runInAction(() => {
      realmRoleDetailsStore.assign({
        current,
        next: realmRoleDetailsStore.above(current),
        editingRoleDetail: false,
      });
      storesStore.editingStore = true;
    });
  }

  /** Whether the companies still have to ask; lists that could not be read are asked for again. */
  async needsConsent() {
    if (!asksConsent() || this.#hasConsented) return false;
    await this.#loadConsents();
    return userConsentsStore.isEmpty && consentingCompanies().length > 0;
  }

  async writeConsents(checkedCompanies: number[]) {
    if (!(await this.needsConsent())) return;
    const rows = consentingCompanies().map(({ id, consent }) => ({
      userId: UserStore.logged?.id,
      consentId: consent?.id,
      ...(!checkedCompanies.includes(id) && { enabled: false }),
    }));
    // Should the answer get lost, the next try looks whether the rows have arrived.
    this.#consentLists = undefined;
    await userConsentsStore.answer(rows);
    this.#hasConsented = true;
  }

  #loadConsents() {
    const companies = companiesStore.scope().where({ id: { inq: RealmStore.currentRealm.companyConsent } });
    this.#consentLists ??= Promise.all([userConsentsStore.mine(), companies.all()]).catch((failure) => {
      this.#consentLists = undefined;
      throw failure;
    });
    return this.#consentLists;
  }
}

const asksConsent = () =>
  Boolean(RealmStore.currentRealm.useConsent && RealmStore.currentRealm.companyConsent?.length);

export const consentingCompanies = () =>
  companiesStore.map(({ attributes }) => attributes).filter(({ consent }) => consent);
