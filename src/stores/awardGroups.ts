/*
 * Reads award groups from one endpoint through two stores of the same class, each with its own tab
 * and result. Both bring the awards with their options; the second asks for enabled awards only.
 */
import { Collection, type Model } from "@trevon/core";
import { observable } from "mobx";
import type { AwardGroup } from "./awards";

class AwardGroupCollection extends Collection<Model<AwardGroup>> {
  url = () => "award-groups";

  /** The chosen tab of the catalogue survives leaving it. */
  @observable accessor currentTab = 0;
  @observable accessor availableResult: Model<AwardGroup>[] = [];

  available() {
    return this.keep("availableResult", this.buildAll(this.rpcGet("available")));
  }
}

export const awardGroupsStore = new AwardGroupCollection({ include: { awards: "awardOptions" } });
export const enabledAwardGroupsStore = new AwardGroupCollection({
  where: { awards: { enabled: true } },
  include: { awards: "awardOptions" },
});
