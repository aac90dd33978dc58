import { failureMessage, followWrites, UserStore, whenLoginEnds } from "@trevon/core";
import { observable, observableRef, runInAction } from "mobx";
import type { ReactNode } from "react";
import { storesStore } from "./organisation";
import { type CampaignUserModel, campaignUsersStore } from "./participation";

const loadCampaigns = () =>
  Promise.all([
    campaignUsersStore.available().then(() => campaignUsersStore.invitations),
    storesStore.current(),
  ]);

/** What the participant's screens and the app bar share. */
export class AppUiState {
  /** The participant's campaigns are loading. */
  @observable accessor busy = false;
  /** The old ones are there meanwhile. */
  @observable accessor refreshing = false;
  /** Why they could not be loaded. */
  @observable accessor errorMessage: string | null = null;
  /** What the current screen shows at the right of the app bar. */
  @observableRef accessor buttonBar: ReactNode = null;
  /** What the back button does in place of going back. */
  @observableRef accessor overrideBack: (() => void) | null = null;

  #loading?: Promise<void>;
  /** The list as it came: whoever wants it loaded again replaces it. */
  #loaded?: CampaignUserModel[];

  constructor() {
    // Every screen of the participant draws from them, also the next one.
    followWrites(() => {
      if (!this.#loaded) return;
      // What is on its way may have been read before the write.
      this.#loading = undefined;
      return this.refresh();
    });
  }

  /** Loads the participant's campaigns and store, unless they are there or already on their way. */
  fetch() {
    const { availableResult } = campaignUsersStore;
    // Some have no campaign of their own.
    if (availableResult.length > 0 || availableResult === this.#loaded) return this.#loading;
    return this.refresh();
  }

  /** Loads them anew; what is there stays until then. A failure is told by its message alone. */
  refresh(): Promise<void> | undefined {
    const user = UserStore.logged;
    if (!user?.isManager && !user?.seller) return;
    if (this.#loading) return this.#loading;

    const refreshing = campaignUsersStore.availableResult.length > 0;
    this.#set({ busy: true, refreshing, errorMessage: null });
    const loading = loadCampaigns()
      .then(() => null, failureMessage)
      .then((errorMessage) => {
        if (this.#loading !== loading) return;
        if (!errorMessage) this.#loaded = campaignUsersStore.availableResult;
        this.#finish(errorMessage);
      });
    this.#loading = loading;
    return loading;
  }

  /** Forgets them, and what is still on its way: it is outdated, or belongs to the last user. */
  reset() {
    campaignUsersStore.assign({ availableResult: [] });
    this.#finish(null);
  }

  #finish(errorMessage: string | null) {
    this.#loading = undefined;
    this.#set({ busy: false, refreshing: false, errorMessage });
  }

  #set(fields: Partial<AppUiState>) {
    runInAction(() => Object.assign(this, fields));
  }
}

export const appStateStore = new AppUiState();
whenLoginEnds(() => appStateStore.reset());
