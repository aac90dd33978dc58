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
  /** The lookup of a single store, or the change itself, is on its way. */
  @observable accessor busy = false;
  @observableRef accessor role: Model<RealmRoleDetail> | null = null;
  @observable accessor code = "";
  @observableRef accessor stores: StoreRecord[] = [];
  /** Stores that are being looked up, while the code of the next one is typed. */
  @observable accessor pending = 0;
  /** What became of codes that have given way to the next one: typing that must not clear it. */
  @observable accessor missed = "";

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
    assign(this, { step, alert, busy, missed: "" });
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
    this.goTo("workPlaceResult", "", true);
    assign(this, { stores: [] });
    await this.#lookUp(
      this.code,
      this.realm,
      (store) => assign(this, { stores: [store], busy: false }),
      (message) => this.goTo("workPlace", message),
    );
  };

  addStore = async () => {
    const { code } = this;
    if (!code) return this.showAlert(NO_CODE);
    assign(this, { code: "", alert: "", pending: this.pending + 1 });
    const giveBack = (alert: string) =>
      assign(this, this.code ? { missed: `${this.missed}${code}: ${alert}\n` } : { code, alert });
    const add = (store: StoreRecord) => {
      if (this.stores.some(({ id }) => id === store.id)) giveBack("Esse local de trabalho já foi adicionado");
      else assign(this, { stores: [...this.stores, store] });
    };
    await this.#lookUp(code, "SAP", add, giveBack);
    assign(this, { pending: this.pending - 1 });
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

  async #lookUp(
    code: string,
    method: string,
    onFound: (store: StoreRecord) => void,
    onFailure: (message: string) => void,
  ) {
    const move = this.#moves;
    const isHere = () => move === this.#moves;
    await storesStore.customFind(code, method).then(
      (store) => isHere() && onFound(store),
      (failure) => isHere() && onFailure(failureMessage(failure)),
    );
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
