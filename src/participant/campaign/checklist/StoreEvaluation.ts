import { failureMessage, type Model, type Navigation, UserStore } from "@trevon/core";
import { computed, observable } from "mobx";
import { assign } from "shared/assign";
import { sendPress } from "shared/sendPress";
import { type ChecklistItem, checklistsStore } from "stores";

export type Item = Model<ChecklistItem>;

/** One visit to the checklist of a store: the participant's own answers, and a look at those of others. */
export class StoreEvaluation {
  /** The evaluator whose answers are shown; the participant comes first. */
  @observable accessor currentTab = 0;
  /** The item whose whole answer is open. */
  @observable accessor selectedItem: Item | null = null;
  /** The item that is as it should be now: what was noted about it may be out of date. */
  @observable accessor confirmClean: Item | null = null;
  @observable accessor hasChange = false;
  @observable accessor confirmExit = false;
  @observable accessor confirmDialog = false;
  /** The general remark. */
  @observable accessor details = "";
  @observable accessor saving = false;
  @observable accessor errorMessage: string | null = null;

  #isOpen = false;

  constructor(
    private readonly storeId: number,
    private readonly configId: number,
    private readonly router: Navigation,
  ) {}

  /** Gives the function that ends the visit, and with it what was not saved. */
  open = () => {
    this.#isOpen = true;
    return () => {
      this.#isOpen = false;
      checklistsStore.assign({ byStoreResult: null, byStoreUserResult: null, byStoreMyUserResult: null });
    };
  };

  /** Loads what the tab shows, but nothing over answers that the participant has changed. */
  load = async () => {
    const tab = this.currentTab;
    const { users } =
      checklistsStore.byStoreResult ?? (await checklistsStore.byStore(this.storeId, this.configId));
    const evaluator = users[tab];
    const isEdited = () => tab === 0 && this.hasChange;
    if (!this.#isOpen || !evaluator || isEdited()) return;
    const byStoreMyUserResult = await checklistsStore.byStoreUser(this.storeId, this.configId, evaluator.id);
    if (this.#isOpen && tab === 0 && !isEdited()) checklistsStore.assign({ byStoreMyUserResult });
  };

  /** The answers that are shown; null while they are loading. */
  get checklist() {
    return this.currentTab === 0 ? checklistsStore.byStoreMyUserResult : checklistsStore.byStoreUserResult;
  }
  get editable() {
    return this.currentTab === 0 && !UserStore.adminLogin;
  }

  /** How much of the store is as it should be, by the participant's own answers. */
  @computed get currentGrade() {
    const items = checklistsStore.byStoreMyUserResult?.groups.flatMap((group) => group.items) ?? [];
    const conforming = items.filter((item) => (item.g("status") || "SIM") === "SIM");
    return conforming.length && Math.round((100 * conforming.length) / items.length);
  }
  get percentage() {
    return this.currentTab === 0 ? this.currentGrade : (this.checklist?.grade ?? 0);
  }

  changeTab = (currentTab: number) => {
    assign(this, { currentTab });
    checklistsStore.assign({ byStoreUserResult: null });
  };

  handleClick = (selectedItem: Item) =>
    assign(this, { selectedItem, hasChange: this.hasChange || this.editable });
  handleClose = () => assign(this, { selectedItem: null });

  handleClean = (confirmClean: Item) => assign(this, { confirmClean, hasChange: true });
  cancelClean = () => assign(this, { confirmClean: null });
  clean = () => {
    this.confirmClean?.set({ comments: null, reminder: null, picture: null });
    this.cancelClean();
  };

  changeDetails = (details: string) => assign(this, { details });
  handleConfirm = () => assign(this, { confirmDialog: true, errorMessage: null });
  cancelConfirm = () => assign(this, { confirmDialog: false });

  handleSave = async () => {
    const own = checklistsStore.byStoreMyUserResult;
    if (!own || this.saving) return;
    assign(this, { saving: true, errorMessage: null });
    const save = () =>
      checklistsStore.save({
        ...own,
        groups: own.groups.map((group) => ({ ...group, items: group.items.map((item) => item.toJS()) })),
        details: this.details,
        storeId: this.storeId,
        configId: this.configId,
        grade: this.currentGrade,
      });
    const onFailure = (failure: unknown) => assign(this, { errorMessage: failureMessage(failure) });
    const onSuccess = () => {
      this.cancelConfirm();
      this.leave();
    };
    await sendPress(save, onFailure, { onSuccess });
    assign(this, { saving: false });
  };

  handleCancel = () => (this.hasChange ? assign(this, { confirmExit: true }) : this.leave());
  cancelExit = () => assign(this, { confirmExit: false });
  /** The evaluation does not stay in the way back. */
  leave = () => this.router.returnTo("/checklist");
}
