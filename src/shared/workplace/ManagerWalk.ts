import { detailsOf, type FailureDetails, type Model } from "@trevon/core";
import { observable, runInAction } from "mobx";
import { assign } from "shared/assign";
import {
  customStoresStore,
  type Manager,
  managersStore,
  type RealmRoleDetail,
  realmRoleDetailsStore,
  type StoreRecord,
} from "stores";

type Level = Model<RealmRoleDetail>;

/** The manager is not among those offered, or the store has nobody in that role. */
export type NoManager = "NOT_FOUND" | "NOT_HAVE";

interface Options {
  /** No level is left; the answers stand in `userSellerManagers` of `managersStore`. */
  onEnd: () => void;
  /** The managers of a level could not be read: leave it out, ask without offering any, or stop here. */
  onFailure: (failure: FailureDetails) => "skip" | "ask" | "end";
}

interface Start {
  /** Asks for the first level only. */
  oneLevel?: boolean;
  /** `managersStore` holds the managers of the first level already. */
  prepared?: boolean;
}

/** Asks for the manager at each level above a role, upwards through the loaded roles of the realm. */
export class ManagerWalk {
  /** The level being asked; none before and after the walk. */
  @observable accessor level: Level | null = null;
  /** The id of an offered manager, or why there is none. */
  @observable accessor choice: number | NoManager | null = null;
  /** The managers of the level are on their way. */
  @observable accessor busy = false;
  /** They could not be read: nobody knows whether there are any. */
  @observable accessor isUnread = false;

  #customStoreId?: number;
  #oneLevel = false;
  #shown = 0;

  constructor(private readonly options: Options) {}

  /** Forgets earlier answers. A store without a code of the client offers no managers. */
  start(first: Level | null, store?: StoreRecord | null, { oneLevel = false, prepared = false }: Start = {}) {
    this.#customStoreId = store?.customStore?.id;
    this.#oneLevel = oneLevel;
    runInAction(() => {
      managersStore.userSellerManagers = [];
    });
    return this.#show(first, prepared);
  }

  /** Leaves the walk without ending it; an answer still on its way leads nowhere. */
  stop = () => {
    this.#shown++;
    assign(this, { level: null, choice: null, busy: false });
  };

  /** Takes the value of a radio button. */
  choose = (value: string) => assign(this, { choice: Number(value) || (value as NoManager) });

  /** Adds the choice to the answers and moves on. */
  submit = async () => {
    const { level, choice } = this;
    if (!level || choice === null) return;
    const manager = managersStore.get(choice)?.attributes;
    runInAction(() =>
      managersStore.userSellerManagers.push({
        realmRoleDetailId: level.id,
        quantityWhenSelected: managersStore.length,
        userId: manager?.userId ?? (choice as NoManager),
        managerName: manager?.label ?? null,
        managerCpf: manager?.userCpf ?? null,
      }),
    );
    await this.#show(this.#above(level));
  };

  #above = (level: Level) => (this.#oneLevel ? null : realmRoleDetailsStore.above(level));

  async #show(level: Level | null, prepared = false): Promise<void> {
    const shown = ++this.#shown;
    assign(this, { level, choice: null, busy: level !== null && !prepared, isUnread: false });
    if (!level) return this.options.onEnd();
    if (prepared) return;
    let managers: Manager[] = [];
    try {
      if (this.#customStoreId)
        managers = await customStoresStore.managers(this.#customStoreId, level.g("level"));
    } catch (failure) {
      if (shown !== this.#shown) return;
      const way = this.options.onFailure(detailsOf(failure));
      if (way !== "ask") return this.#show(way === "skip" ? this.#above(level) : null);
      assign(this, { isUnread: true });
    }
    if (shown !== this.#shown) return;
    managersStore.reset(managers.map((manager) => managersStore.build(manager)));
    assign(this, { busy: false });
  }
}
