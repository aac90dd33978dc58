import { failureMessage, RealmStore, UserStore } from "@trevon/core";
import { observable } from "mobx";
import { assign } from "shared/assign";
import { sendPress } from "shared/sendPress";
import { ManagerWalk } from "shared/workplace/ManagerWalk";
import {
  appStateStore,
  enabledAwardGroupsStore,
  managersStore,
  realmRoleDetailsStore,
  type Seller,
  storesStore,
  usersStore,
  type WorkplaceRequest,
} from "stores";
import { reloadUser } from "../frame/useSaving";
import { consentingCompanies, type WorkplaceVisit } from "./WorkplaceVisit";

/** The way that one store and several have in common: reason, managers, consent and the request. */
export abstract class Registration<Variant = unknown> {
  @observable accessor modalReason = false;
  @observable accessor consentDialog = false;
  @observable accessor checkedCompanies: number[] = [];
  @observable accessor isPressed = false;
  /** Of the alert, which is open while there is one. */
  @observable accessor message: string | null = null;
  @observable accessor openSuccess = false;

  readonly walk = new ManagerWalk({ onEnd: () => this.finish(), onFailure: () => "skip" });
  protected abstract readonly isMultipleStore: boolean;
  #isOpen = false;

  constructor(private readonly visit: WorkplaceVisit) {}

  /** What the variant adds to the request. */
  protected abstract places(): Pick<WorkplaceRequest, "stores" | "userId">;
  /** Back to an empty form. */
  protected abstract restart(): void;

  /** Also while a registration is under way that an earlier visit has sent. */
  get busy() {
    return this.isPressed || usersStore.isWriting("store");
  }

  /** Gives the function that ends the registration. */
  open = () => {
    this.#isOpen = true;
    if (storesStore.changeOnlyHierarchy) this.walkOwnStore(true);
    return () => {
      this.#isOpen = false;
      this.walk.stop();
      // Left by the way back, not by "OK".
      if (this.openSuccess) reloadUser();
    };
  };

  /** Asks anew for the managers of the store where the participant stays. */
  walkOwnStore(prepared = false) {
    const oneLevel = this.isMultipleStore || !RealmStore.currentRealm.useRoleInput;
    return this.walk.start(realmRoleDetailsStore.next, UserStore.logged?.seller?.store, {
      oneLevel,
      prepared,
    });
  }

  resolveModalReason = (modalReason: boolean) => {
    this.handleChangeReason("");
    this.set({ modalReason });
  };
  handleChangeReason = (editReason: string) => storesStore.assign({ editReason });
  handleConfirmModal = () => {
    this.set({ modalReason: false });
    this.resolveEditWorkPlace();
  };
  resolveEditWorkPlace = () => {
    this.restart();
    if (RealmStore.currentRealm.useRoleInput) realmRoleDetailsStore.assign({ editingRoleDetail: true });
    else storesStore.assign({ editingStore: true });
  };

  protected finish() {
    return this.perform(async () => {
      const needsConsent = await this.visit.needsConsent();
      if (!this.#isOpen) return;
      if (needsConsent) this.#handleOpenConsent();
      else await this.#handleConfirm();
    });
  }

  #handleOpenConsent = () =>
    this.set({ consentDialog: true, checkedCompanies: consentingCompanies().map(({ id }) => id) });
  handleCloseConsent = () => this.set({ consentDialog: false });
  handleChangeCheckedCompanies = (id: number) => {
    const others = this.checkedCompanies.filter((other) => other !== id);
    this.set({ checkedCompanies: this.checkedCompanies.includes(id) ? others : [...others, id] });
  };
  handleConfirmConsentDialog = () => {
    // Taken before the wait: leaving the screen meanwhile empties the reason and the managers.
    const request = this.#request();
    return this.perform(() =>
      usersStore.asOneWrite(
        "store",
        this.visit.writeConsents(this.checkedCompanies).then(this.handleCloseConsent),
        () => this.#handleConfirm(request),
      ),
    );
  };

  #request = (): WorkplaceRequest => ({
    ...this.places(),
    editReason: storesStore.editReason,
    userSellerManagers: managersStore.userSellerManagers,
    ...(RealmStore.currentRealm.useRoleInput && { roleDetail: realmRoleDetailsStore.current?.g("key") }),
  });

  async #handleConfirm(request = this.#request()) {
    const answer = await usersStore.store(request);
    if (this.isMultipleStore || !RealmStore.currentRealm.useRoleInput) {
      UserStore.loggedInstance?.set({
        seller: { ...UserStore.logged?.seller, storeId: answer?.id } as Seller,
      });
    }
    // Campaigns, awards and the card of the drawer all depend on the store.
    appStateStore.reset();
    enabledAwardGroupsStore.assign({ availableResult: [] });
    storesStore.assign({ editReason: "", sellerStore: null, called: false });
    this.set({ openSuccess: true });
    if (!this.#isOpen) reloadUser();
  }

  /** Tells whether the participant is still here, to be led on. */
  handleSuccess = async () => {
    this.set({ openSuccess: false });
    // The form waits: it could be sent again.
    await UserStore.current().catch(() => {});
    return this.#isOpen;
  };

  handleCloseAlert = () => this.set({ message: null });

  /** One request at a time; its failure goes into the alert. */
  protected async perform(request: () => Promise<void>) {
    if (this.busy || this.openSuccess) return;
    this.set({ isPressed: true });
    await sendPress(request, (failure) => this.set({ message: failureMessage(failure) }));
    this.set({ isPressed: false });
  }

  protected set(fields: Partial<Registration> | Partial<Variant>) {
    assign(this, fields);
  }
}

/** What a store is looked up by. */
export function workplaceLabel() {
  const byMode: Record<string, string> = { ONLY_CNPJ: "CNPJ da loja", ONLY_KEY: "Código da loja" };
  const mode = RealmStore.currentRealm.chooseWorkplaceMode ?? "";
  return RealmStore.customFlags.workplaceLabel || byMode[mode] || "CNPJ ou código da loja";
}
