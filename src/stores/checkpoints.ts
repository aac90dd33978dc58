import { Collection, type Id, type Instant, type Model, READS, type WallClock } from "@trevon/core";
import { observable } from "mobx";
import type { Company, Manager } from "./organisation";
import { recordOf } from "./records";

/** A period for which a company's hierarchy and store base hold. */
export interface Checkpoint {
  id: number;
  description: string;
  start: WallClock;
  /** Null while the period is open. */
  end: WallClock | null;
  companyId: number;
  company?: Company;
  changes?: CheckpointChange[] | null;
  changeCheckpoints?: { id: number; checkpointId: number; change?: CheckpointChange }[] | null;
}

/** Participating stores, hierarchy, categories, and the base file of the validator. */
export type ChangeTable = "Validity" | "Manager" | "StoreCategory" | "ValidatorBase";

/** A version loaded into checkpoints. */
export interface CheckpointChange {
  id: number;
  table: ChangeTable;
  description: string;
  created: Instant;
  changeCheckpoints?: { id: number; checkpointId: number; checkpoint?: Checkpoint }[];
  managers?: Manager[] | null;
}

export class CheckpointModel extends recordOf<Checkpoint>("checkpoints") {
  @observable accessor loadChangeResult: unknown = null;
  @observable accessor removeChangeResult: unknown = null;

  /** Loads an uploaded sheet; with `merchantUpload` its hierarchy rows name networks instead of stores. */
  loadChange(
    realm: string,
    table: ChangeTable,
    filename: string,
    description: string,
    merchantUpload: boolean,
  ) {
    const sheet = { realm, table, filename, description, merchantUpload };
    return this.keep("loadChangeResult", this.rpc("load-change", sheet));
  }
  removeChange(changeId: Id) {
    return this.keep("removeChangeResult", this.rpc("remove-change", { changeId }));
  }
}

class CheckpointCollection extends Collection<CheckpointModel> {
  url = () => "checkpoints";
  model = () => CheckpointModel;

  /** The version of the company's hierarchy that is in force, if there is one. */
  activated(companyId: number): Promise<{ id: number } | null | undefined> {
    return this.rpc("activated", { companyId }, READS);
  }
  /** The versions that were in force at a time, each with the managers that it gave a store. */
  inForceAt(time: string, storeId: number) {
    const ofStore = { customStore: { storeId } };
    const managers = {
      relation: "managers",
      scope: {
        where: { priority: 1, level: { lte: 3 }, customStoreManagers: ofStore },
        include: [
          "user",
          "company",
          { relation: "customStoreManagers", scope: { include: "customStore", where: ofStore } },
        ],
      },
    };
    return this.scope()
      .where({ and: [{ start: { lte: time } }, { or: [{ end: { gte: time } }, { end: null }] }] })
      .include({ changeCheckpoints: { change: managers } })
      .rows();
  }
}

class ChangeCollection extends Collection<Model<CheckpointChange>> {
  url = () => "changes";

  ofCheckpoint(checkpointId: Id) {
    return this.scope().where({ changeCheckpoints: { checkpointId } }).all();
  }
}

export const checkpointsStore = new CheckpointCollection({ include: ["changes", { company: "vendor" }] });
export const changesStore = new ChangeCollection();
