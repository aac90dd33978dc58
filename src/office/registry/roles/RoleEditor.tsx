/*
 * Edits a role together with the office menu entries it grants. RecordPage supplies the stored
 * role, or a new one that starts with an empty accessRoutes list, and RoleForm does the ticking
 * and saving. The link to the role's awards shows only for a role that is already stored, and only
 * if AccessRoutesStore opens that path.
 */
import { AccessRoutesStore, fieldsOf, type ScreenProps } from "@trevon/core";
import { RecordPage, SectionLink } from "components";
import { TextField } from "draft";
import { type AccessRoute, accessRoutesStore, rolesStore } from "stores";
import type { TreeShape } from "./Grants";
import { RoleForm } from "./RoleForm";

/**
 * Both levels are records of one kind: a route with an accessRouteId is a member of the route with
 * that id, and one without is a group.
 */
const menu: TreeShape<AccessRoute> = {
  label: (route) => route.label,
  parentId: (route) => route.accessRouteId,
  members: (route) => route.accessRoutes,
};

/** A role, and the entries of the office menu that it grants. */
export function RoleEditor({ match }: ScreenProps) {
  return (
    <RecordPage store={rolesStore} id={match.params.id} newRecord={{ accessRoutes: [] }}>
      {(role) => (
        <RoleForm
          role={role}
          title="Dados do Role"
          subtitle={
            !role.isNew &&
            AccessRoutesStore.opens("/awards/permissions") && (
              <SectionLink to={`/awards/permissions/${role.id}`}>Permissão de Prêmios</SectionLink>
            )
          }
          firstField={<TextField label="Nome" {...fieldsOf(role)("name")} />}
          list="accessRoutes"
          loadTree={() => accessRoutesStore.scope().all()}
          shape={menu}
        />
      )}
    </RecordPage>
  );
}
