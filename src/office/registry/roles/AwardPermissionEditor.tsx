/*
 * Lets an operator choose which awards a role may handle. RecordPage gets the role named by the
 * route, and RoleForm draws the tree and saves it under awardGroups, with `catalogue` telling it
 * how groups and awards hang together.
 */
import type { ScreenProps } from "@trevon/core";
import { RealmSelect, RecordPage } from "components";
import { useState } from "react";
import { enabledAwardGroupsStore, rolesStore } from "stores";
import type { TreeShape } from "./Grants";
import { type Entry, RoleForm } from "./RoleForm";

/**
 * An award carries the id of its group and a group carries its awards, so Grants can tell the two
 * apart even when their ids are equal.
 */
const catalogue: TreeShape<Entry<"awardGroups">> = {
  label: (entry) => entry.name,
  parentId: (entry) => entry.awardGroupId,
  members: (group) => group.awards,
};

/** The awards that a role may handle. */
export function AwardPermissionEditor({ match }: ScreenProps) {
  const [realm, setRealm] = useState("");
  return (
    <RecordPage store={rolesStore} id={match.params.id}>
      {(role) => (
        <RoleForm
          role={role}
          title="Permissão de Prêmios"
          subtitle={role.g("name")}
          firstField={<RealmSelect label="Realm" value={realm} onChange={setRealm} />}
          list="awardGroups"
          loadTree={() => enabledAwardGroupsStore.scope().all()}
          shape={catalogue}
        />
      )}
    </RecordPage>
  );
}
