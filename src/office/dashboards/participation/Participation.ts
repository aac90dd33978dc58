import { failureMessage, UserStore, type Where } from "@trevon/core";
import dayjs, { type Dayjs } from "dayjs";
import utc from "dayjs/plugin/utc";
import { observable, observableRef, runInAction } from "mobx";
import { currentCompanyId, merchantsStore, sellersStore, vendorsStore } from "stores";

dayjs.extend(utc);

type Roles = (string | null)[];

/** The vendor of the platform itself, whose people take part in campaigns of all companies. */
const PLATFORM_VENDOR = 1;

/** The chosen month and roles, and the requests that follow from them. */
export class Participation {
  /** The month of the local calendar, kept in UTC as the backend reads it. */
  @observable accessor currentDate: Dayjs = dayjs().utc(true);
  /** The company whose roles are loaded. */
  @observable accessor companyId: number | undefined = undefined;
  @observableRef accessor allRoleDetail: Roles = [];
  @observableRef accessor currentRoleDetail: Roles = [];
  @observable accessor failure = "";
  #request = 0;

  /** Loads the roles of the current company, and its figures for all of them. */
  load = () => {
    const companyId = currentCompanyId();
    this.#set({ companyId: undefined });
    return this.#attempt(async (isCurrent) => {
      if (!companyId) return;
      const roles: Roles = await sellersStore.rpcGet("role-detail", { companyId });
      if (!isCurrent()) return;
      this.#set({ companyId, allRoleDetail: roles, currentRoleDetail: roles });
      await this.#loadOverview();
    });
  };

  showMonth = (month: Dayjs) => {
    this.#set({ currentDate: month });
    return this.#refresh();
  };

  showRoles = (roles: Roles) => {
    this.#set({ currentRoleDetail: roles });
    return this.#refresh();
  };

  retry = () => (this.hasRoles ? this.#refresh() : this.load());

  /** The roles are those of the current company. */
  get hasRoles() {
    return this.companyId !== undefined && this.companyId === currentCompanyId();
  }

  /** The roles that narrow the figures; none when they all count. */
  get chosenRoles() {
    const { allRoleDetail, currentRoleDetail } = this;
    return this.hasRoles && currentRoleDetail.length < allRoleDetail.length ? currentRoleDetail : [];
  }

  // While the roles are on their way, the figures follow them anyway.
  #refresh = async () => this.hasRoles && this.#attempt(this.#loadOverview);

  #loadOverview = () => sellersStore.overview(this.currentDate.toISOString(), this.chosenRoles as string[]);

  /** Takes the old figures away first; what fails late says nothing about the new ones. */
  async #attempt(work: (isCurrent: () => boolean) => Promise<unknown>) {
    const request = ++this.#request;
    const isCurrent = () => request === this.#request;
    this.#set({ failure: "" });
    sellersStore.forget({ overviewResult: null });
    try {
      await work(isCurrent);
    } catch (reason) {
      if (isCurrent()) this.#set({ failure: failureMessage(reason) });
    }
  }

  #set = (fields: Partial<Participation>) => runInAction(() => Object.assign(this, fields));
}

/** The conditions of the grids: who registered, and who was invited but did not. */
export function gridFilters(chosenRoles: Roles): { registered: Where; invited: Where } {
  const { currentVendor } = vendorsStore;
  const { currentMerchant } = merchantsStore;
  const roles = chosenRoles.length > 0 && { roleDetail: { inq: chosenRoles } };
  const { realm } = UserStore.logged!;

  let people: Where = { user: { realm } };
  if (currentVendor?.realm === "lumora" && currentVendor.id !== PLATFORM_VENDOR) {
    const campaign = { companyId: currentVendor.companyId };
    people = { user: { realm: currentVendor.realm, campaignUsers: { campaign } } };
  } else if (!currentVendor && currentMerchant) {
    const customStores = { companyId: currentMerchant.companyId };
    people = { user: { realm }, store: { merchantId: currentMerchant.id, customStores } };
  }
  return {
    registered: { ...people, ...roles },
    invited: { companyId: currentCompanyId(), resolved: 0, ...roles },
  };
}

/** Copies of the points, each with all before it added. */
export function runningTotals<P extends { y: number }>(points: readonly P[]): P[] {
  let total = 0;
  return points.map((point) => {
    total += point.y;
    return { ...point, y: total };
  });
}
