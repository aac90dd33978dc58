import { failureMessage, type Model, messageOr } from "@trevon/core";
import { observable, observableRef } from "mobx";
import { assign } from "shared/assign";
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
const UNEXPECTED =
  "Ocorreu um erro inesperado, por favor realize uma nova solicitação. Caso o problema persista, entre em contato com o suporte";

/** A change of a participant's role, work place and managers, made by the office step by step. */
export class RoleChange {
  @observable accessor step: Step = "role";
  @observable accessor alert = "";
  /** A lookup, or the change itself, is on its way. */
  @observable accessor busy = false;
  @observableRef accessor role: Model<RealmRoleDetail> | null = null;
  @observable accessor code = "";
  @observableRef accessor stores: StoreRecord[] = [];

  readonly walk = new ManagerWalk({
    onEnd: () => this.#send(),
    onFailure: ({ statusCode, message }) => {
      if (statusCode === NO_LEVEL_ABOVE) return "end";
      this.showAlert(message);
      return "ask";
    },
  });

  /** An answer counts only in the step that has asked for it. */
  #moves = 0;

  constructor(
    private readonly userId: number,
    readonly realm: string,
  ) {}

  showAlert = (alert = ""): void => assign(this, { alert });
  chooseRole = (id: string): void => assign(this, { role: realmRoleDetailsStore.get(id), alert: "" });
  typeCode = (code: string): void => assign(this, { code, alert: "" });
  removeStore = (id: number): void =>
    assign(this, { stores: this.stores.filter((store) => store.id !== id), alert: "" });

  goTo(step: Step, alert = "", busy = false) {
    this.stop();
    assign(this, { step, alert, busy });
  }
  /** Nothing that is still on its way leads any further. */
  stop = () => {
    this.#moves++;
    this.walk.stop();
  };

  askWorkPlace = () => {
    if (!this.role) return this.showAlert("Escolha um cargo abaixo");
    this.goTo(this.role.g("isMultipleStore") ? "multipleWorkPlace" : "workPlace");
  };

  findStore = async () => {
    if (!this.code) return this.showAlert(NO_CODE);
    this.goTo("workPlaceResult");
    assign(this, { stores: [] });
    await this.#lookUp(this.realm, "workPlace", (store) => assign(this, { stores: [store] }));
  };

  addStore = async () => {
    if (this.busy) return;
    if (!this.code) return this.showAlert(NO_CODE);
    await this.#lookUp("SAP", "multipleWorkPlace", (store) => {
      if (this.stores.some(({ id }) => id === store.id))
        this.showAlert("Esse local de trabalho já foi adicionado");
      else assign(this, { stores: [...this.stores, store], code: "" });
    });
  };

  askManagers = async () => {
    if (this.busy) return;
    if (this.stores.length === 0) return this.showAlert("Informe pelo menos um local de trabalho");
    this.goTo("workPlaceManager");
    await this.walk.start(realmRoleDetailsStore.above(this.role), this.stores[0]);
  };

  takeManager = async () => {
    if (this.walk.choice === null) return this.showAlert("Escolha uma das opções abaixo");
    await this.walk.submit();
  };

  async #lookUp(method: string, stepOnFailure: Step, onFound: (store: StoreRecord) => void) {
    const move = this.#moves;
    assign(this, { busy: true, alert: "" });
    try {
      const store = await storesStore.customFind(this.code, method);
      if (move !== this.#moves) return;
      onFound(store);
      assign(this, { busy: false });
    } catch (failure) {
      if (move === this.#moves) this.goTo(stepOnFailure, failureMessage(failure));
    }
  }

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
