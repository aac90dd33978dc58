import { failureMessage, type Model, messageOr } from "@trevon/core";
import { observable, observableRef } from "mobx";
import { assign } from "shared/assign";
import { Lookups } from "shared/Lookups";
import { sendPress } from "shared/sendPress";
import { ManagerWalk } from "shared/workplace/ManagerWalk";
import {
  adminUsersStore,
  managersStore,
  type RealmRoleDetail,
  realmRoleDetailsStore,
  type StoreRecord,
  storesStore,
  usersStore,
} from "stores";

export type Step =
  "role" | "workPlace" | "workPlaceResult" | "multipleWorkPlace" | "workPlaceManager" | "finish";

const NO_LEVEL_ABOVE = 406;
const NO_CODE = "Informe o código da concessionária para consulta";
const LISTED = "Esse local de trabalho já foi adicionado";
const UNEXPECTED =
  "Ocorreu um erro inesperado, por favor realize uma nova solicitação. Caso o problema persista, entre em contato com o suporte";

/** A change of a participant's role, work place and managers, made by the office step by step. */
export class RoleChange {
  @observable accessor step: Step = "role";
  @observable accessor alert = "";
  /** The lookup of a single store, or the change itself, is on its way. */
  @observable accessor busy = false;
  @observableRef accessor role: Model<RealmRoleDetail> | null = null;
  @observable accessor code = "";
  /** The code was not added, and stands in its field again. */
  @observable accessor isReturned = false;
  @observableRef accessor stores: StoreRecord[] = [];
  /** Those of the step that is shown: the answer to an earlier one counts no more. */
  @observableRef accessor lookups = new Lookups();

  /** The store that each code has led to. */
  readonly #found = new Map<string, number>();

  readonly walk = new ManagerWalk({
    onEnd: () => this.#send(),
    onFailure: ({ statusCode, message }) => {
      if (statusCode === NO_LEVEL_ABOVE) return "end";
      this.showAlert(message);
      return "ask";
    },
  });

  constructor(
    private readonly userId: number,
    readonly realm: string,
  ) {}

  showAlert = (alert = ""): void => assign(this, { alert });
  chooseRole = (id: string): void => assign(this, { role: realmRoleDetailsStore.get(id), alert: "" });
  typeCode = (code: string): void => assign(this, { code, isReturned: false, alert: "" });
  removeStore = (id: number): void => {
    // Still in the field, its code would bring it back.
    if (this.#found.get(this.code) === id) this.typeCode("");
    assign(this, { stores: this.stores.filter((store) => store.id !== id), alert: "" });
  };

  goTo(step: Step, alert = "", busy = false) {
    this.stop();
    assign(this, { step, alert, busy });
  }
  /** Nothing that is still on its way leads any further. */
  stop = () => {
    assign(this, { lookups: new Lookups() });
    this.walk.stop();
  };

  askWorkPlace = () => {
    if (!this.role) return this.showAlert("Escolha um cargo abaixo");
    this.goTo(this.role.g("isMultipleStore") ? "multipleWorkPlace" : "workPlace");
  };

  findStore = async () => {
    if (!this.code) return this.showAlert(NO_CODE);
    this.goTo("workPlaceResult", "", true);
    assign(this, { stores: [] });
    const { code, lookups } = this;
    await storesStore.customFind(code, this.realm).then(
      (store) => {
        this.#found.set(code, store.id);
        if (lookups === this.lookups) assign(this, { stores: [store], busy: false });
      },
      (failure) => lookups === this.lookups && this.goTo("workPlace", failureMessage(failure)),
    );
  };

  addStore = async () => {
    const { code, lookups } = this;
    if (!code) return this.showAlert(NO_CODE);
    this.typeCode("");
    const store = await lookups.run(code, () => storesStore.customFind(code, "SAP"));
    if (store) this.#found.set(code, store.id);
    if (lookups !== this.lookups) return;
    const isListed = this.stores.some(({ id }) => id === store?.id);
    if (store && !isListed) assign(this, { stores: [...this.stores, store] });
    else if (!this.code) assign(this, { code, isReturned: true, alert: isListed ? LISTED : "" });
  };

  /** A code that was typed but not added would be missing. One whose store is listed already holds nobody back. */
  takeStores = async () => {
    const { lookups } = this;
    if (this.code) await this.addStore();
    if (this.alert === LISTED) this.typeCode("");
    if (!this.code && lookups === this.lookups && lookups.pending === 0) await this.askManagers();
  };

  askManagers = async () => {
    if (this.stores.length === 0) return this.showAlert("Informe pelo menos um local de trabalho");
    this.goTo("workPlaceManager");
    await this.walk.start(realmRoleDetailsStore.above(this.role), this.stores[0]);
  };

  takeManager = async () => {
    if (this.walk.choice === null) return this.showAlert("Escolha uma das opções abaixo");
    await this.walk.submit();
  };

  async #send() {
    this.goTo("finish", "", true);
    await sendPress(
      async () => {
        await usersStore.store({
          editReason: storesStore.editReason,
          stores: this.stores,
          roleDetail: this.role?.g("key"),
          userId: this.userId,
          userSellerManagers: managersStore.userSellerManagers,
        });
        managersStore.assign({ userSellerManagers: [] });
        // The list behind shows the change, however the wizard is left.
        adminUsersStore.reset([]);
      },
      (failure) => this.goTo("role", messageOr(failureMessage(failure), UNEXPECTED), true),
    );
    assign(this, { busy: false });
  }
}
