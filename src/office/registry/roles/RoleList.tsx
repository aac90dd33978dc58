/*
 * Draws the roles as a searchable grid, highest id first, where a click on a row opens its
 * subpage. RoleGrid leaves the control bar to its caller: the role list puts a create button
 * there, the award routes a prompt to choose a role.
 */
import { DataGridColumn, DataGridFetch, useRouter } from "@trevon/core";
import { AddButton, Span } from "components";
import type { ReactNode } from "react";
import { rolesStore } from "stores";

export function RoleGrid({ controlBar }: { controlBar: ReactNode }) {
  const router = useRouter();
  return (
    <Span>
      <DataGridFetch
        store={rolesStore}
        orderBy="id desc"
        searchableFields={["id", "name"]}
        controlBar={controlBar}
        onItemClick={router.pushSubpage}
      >
        <DataGridColumn title="Id" field="id" width={50} />
        <DataGridColumn title="Role" field="name" width={220} />
        <DataGridColumn title="Descrição" field="description" />
      </DataGridFetch>
    </Span>
  );
}

export const RoleList = () => <RoleGrid controlBar={<AddButton label="Criar Role" />} />;
