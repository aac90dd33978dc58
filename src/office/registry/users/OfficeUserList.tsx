/*
 * Shows the users in a searchable grid, with row buttons that lead to a user's details and access
 * report. VendorOnly hands over the realm, which narrows the grid, and the buttons take the user
 * from the row being drawn.
 */
import Description from "@mui/icons-material/DescriptionOutlined";
import Visibility from "@mui/icons-material/VisibilityOutlined";
import { AccessRoutesStore, DataGridColumn, DataGridFetch, RowButton, useRouter } from "@trevon/core";
import { AddButton, Span, VendorOnly } from "components";
import { PLATFORM_REALM } from "shared/companies";
import { managesUsers } from "shared/roles";
import { adminUsersStore, type UserModel } from "stores";

export function OfficeUserList() {
  const router = useRouter();
  // Gives false, and so an empty cell, to viewers who do not manage users. Details opens as a
  // subpage under the user's id, while the report lies in another section and is offered only if
  // the viewer's access routes open it.
  const buttons = ({ id }: UserModel) =>
    managesUsers() && (
      <>
        <RowButton label="Detalhes" icon={Description} onClick={() => router.pushSubpage(id)} />
        {AccessRoutesStore.opens("/reports/access") && (
          <RowButton
            label="Relatório de acesso"
            icon={Visibility}
            onClick={() => router.replace(`/reports/access/${id}`)}
          />
        )}
      </>
    );
  // PLATFORM_REALM gives a null filter, so users of every realm are asked for; a realm such as
  // "abc" gives { realm: "abc" }. The role column shows "Vendedor" for a null or missing
  // isOfficeUser as well as for false.
  return (
    <VendorOnly>
      {({ realm }) => (
        <Span>
          <DataGridFetch
            store={adminUsersStore}
            filter={realm === PLATFORM_REALM ? null : { realm }}
            orderBy="id desc"
            searchableFields={["id", "name", "username", "realm", "email", "mobile"]}
            controlBar={<AddButton label="Criar usuário" />}
            showExport={false}
          >
            <DataGridColumn title="" width={90} pinned="left" render={(_, __, user) => buttons(user)} />
            <DataGridColumn title="Id" field="id" width={70} />
            <DataGridColumn title="Nome" field="name" width={170} />
            <DataGridColumn title="CPF" field="username" />
            <DataGridColumn title="App" field="realm" />
            <DataGridColumn title="E-mail" field="email" />
            <DataGridColumn title="Celular" field="mobile" />
            <DataGridColumn
              title="Cargo"
              field="isOfficeUser"
              formatter={(isOfficeUser) => (isOfficeUser ? "Gerente" : "Vendedor")}
            />
            <DataGridColumn title="Loja" field="seller.store.name" replaceBlank="-" />
            <DataGridColumn title="PDV" field="seller.store.customStore.key" replaceBlank="-" />
            <DataGridColumn title="Rede" field="seller.store.merchant.company.name" replaceBlank="-" />
            <DataGridColumn title="Saldo atual" field="account.currentBalance" />
          </DataGridFetch>
        </Span>
      )}
    </VendorOnly>
  );
}
