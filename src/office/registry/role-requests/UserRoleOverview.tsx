/*
 * Draws a grid of one realm's users with their current seller data and the outcome of their last
 * role request. The realm comes from VendorOnly and also keys the inner component, so another
 * realm remounts it and drops its state. Two pieces of that state decide what stands over the
 * grid: a list of store ids opens the dialog of managed stores, and a user mounts the wizard that
 * changes a role.
 */
import Edit from "@mui/icons-material/EditOutlined";
import { DataGridColumn, DataGridFetch, DateFormatter, RowButton, UserStore, useLoad } from "@trevon/core";
import { Span, VendorOnly } from "components";
import { LoadFailures } from "draft";
import { useState } from "react";
import {
  adminUsersStore,
  realmRoleDetailsStore,
  type Seller,
  type UserModel,
  type UserRoleRequest,
  usersStore,
} from "stores";
import { StoreHierarchyListItem } from "../stores/StoreHierarchyListItem";
import { ManagedStoresDialog, SeeStoresButton } from "./ManagedStoresDialog";
import { ManagerHierarchyLines } from "./ManagerHierarchyLines";
import { RoleChangeWizard } from "./wizard/RoleChangeWizard";

/** Of a user's requests, only the last one counts. */
const ofLast =
  <T,>(resolve: (request: UserRoleRequest) => T, none = "-") =>
  (requests?: UserRoleRequest[]) => {
    // Last by position in the array, not by any date. A missing list and an empty one both give
    // undefined here, and so end as `none`.
    const last = requests?.at(-1);
    return last ? resolve(last) : none;
  };

/**
 * A confirmation outranks a rejection should both dates be set; with neither, the request is still
 * waiting.
 */
const resolveStatus = ({ confirmedAt, reprovedAt }: UserRoleRequest) =>
  confirmedAt ? "Aprovado" : reprovedAt ? "Reprovado" : "Aguardando aprovação";

/** Where the users of the vendor's realm work, in which role and under whom. */
export const UserRoleOverview = () => (
  <VendorOnly>{({ realm }) => <RealmUsers key={realm} realm={realm} />}</VendorOnly>
);

function RealmUsers({ realm }: { realm: string }) {
  const roles = useLoad(() => realmRoleDetailsStore.ofRealm(realm), [realm]);
  // Null keeps the dialog shut; the ids of the row that was clicked open it.
  const [storeIds, setStoreIds] = useState<number[] | null>(null);
  const [edited, setEdited] = useState<UserModel | null>(null);

  // Only two or more managed stores get the button. With `managedStores` of [7], or with none, the
  // cell shows the seller's own `store` and leaves the managed id unread.
  const workPlace = (seller?: Seller | null) => {
    const ids = seller?.managedStores ?? [];
    return ids.length > 1 ? (
      <SeeStoresButton
        count={ids.length}
        kind="locais gerenciados atualmente"
        onClick={() => setStoreIds(ids)}
      />
    ) : (
      <StoreHierarchyListItem store={seller?.store} sx={{ whiteSpace: "normal" }} />
    );
  };
  // Receives only the last request, through `ofLast`. A request without managers shows the same
  // dash as a user without requests.
  const hierarchy = ({ userSellerManagers }: UserRoleRequest) =>
    userSellerManagers?.length ? (
      <ManagerHierarchyLines userSellerManagers={userSellerManagers} realmRoleDetails={roles.answer} />
    ) : (
      "-"
    );

  return (
    <Span vertical>
      <LoadFailures />
      <DataGridFetch
        store={adminUsersStore}
        filter={{ realm }}
        orderBy="id desc"
        searchableFields={["name", "cpf", "id"]}
        showExport={false}
      >
        <DataGridColumn title="Usuário" field="name" />
        <DataGridColumn title="CPF" field="cpf" formatter="cpf" />
        <DataGridColumn title="Local de trabalho atual" field="seller" width={250} render={workPlace} />
        <DataGridColumn title="Cargo atual" field="seller.realmRoleDetail.name" replaceBlank="-" />
        <DataGridColumn
          title="Hierarquia atual"
          field="userRoleRequests"
          width={160}
          render={ofLast(hierarchy)}
        />
        <DataGridColumn
          title="Data da aprovação"
          field="userRoleRequests"
          formatter={ofLast(({ confirmedAt }) => DateFormatter(confirmedAt))}
        />
        <DataGridColumn
          title="Status"
          field="userRoleRequests"
          formatter={ofLast(resolveStatus, "Não solicitado")}
        />
        <DataGridColumn
          title="Editar"
          width={72}
          pinned="right"
          render={(_, __, user: UserModel) => (
            <RowButton
              label="Editar"
              icon={Edit}
              disabled={UserStore.adminLogin || usersStore.isWriting("store")}
              onClick={() => setEdited(user)}
            />
          )}
        />
      </DataGridFetch>
      <ManagedStoresDialog
        open={storeIds !== null}
        stores={storeIds ?? []}
        title="Locais gerenciados atualmente:"
        onClose={() => setStoreIds(null)}
      />
      {edited && <RoleChangeWizard user={edited} realm={realm} onCancel={() => setEdited(null)} />}
    </Span>
  );
}
