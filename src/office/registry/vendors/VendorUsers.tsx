/*
 * Lists the users linked to one vendor and lets each be unlinked after a confirmation. The vendor
 * id drives the load, and a confirmed removal goes through the store and then reloads the same
 * list, so the grid shows the server's state instead of a locally edited copy. Load failures
 * appear above the grid with a retry; the question and the outcome of a removal come from the
 * action's dialogs.
 */
import Delete from "@mui/icons-material/DeleteOutlined";
import { DataGrid, DataGridColumn, RowButton, UserStore, useLoad } from "@trevon/core";
import { FormSection } from "components";
import { RetryAlert, useAction } from "draft";
import { type VendorUser, vendorsStore } from "stores";

const title = "Notificação";

/** The office users who may see a vendor; a new vendor has none. */
export function VendorUsers({ vendorId, vendorName }: { vendorId?: string; vendorName?: string }) {
  const action = useAction();
  // Without a vendor id the loader returns undefined, and the grid below falls back to an empty
  // array.
  const users = useLoad(
    () => (vendorId ? vendorsStore.users(vendorId) : undefined),
    [vendorId],
    () => vendorsStore.assign({ usersResult: null }),
  );

  // Stops before the question when there is no vendor id, because the deletion needs both ids.
  const handleUnlink = (user: VendorUser) =>
    vendorId &&
    action.run({
      question: {
        title: "Confirmação",
        message: `Confirma a desvinculação do usuário: ${user.name} do fornecedor ${vendorName}?`,
      },
      // The user id comes first, then the vendor id.
      send: () => vendorsStore.deleteUserVendor(user.id, vendorId),
      success: { title, message: "Usuário desvinculado com sucesso!" },
      failure: { title },
      onSuccess: users.reload,
    });

  return (
    <FormSection
      title="Usuários habilitados"
      subtitle="Lista de usuários com permissão para visualizar os dados do fornecedor"
    >
      {users.errorMessage && <RetryAlert message={users.errorMessage} onRetry={users.reload} />}
      <DataGrid
        rows={users.answer ?? []}
        busy={users.busy}
        style={{ height: "auto" }}
        showExport={false}
        disablePaper
        disableSummary
      >
        <DataGridColumn title="ID" field="id" width={70} />
        <DataGridColumn title="CPF" field="cpf" />
        <DataGridColumn title="NOME" field="name" />
        <DataGridColumn title="REALM" field="realm" />
        <DataGridColumn title="EMAIL" field="email" />
        <DataGridColumn
          title=""
          width={60}
          render={(_, __, user: VendorUser) => (
            <RowButton
              label="Remover Usuário"
              icon={Delete}
              disabled={UserStore.adminLogin}
              onClick={() => handleUnlink(user)}
            />
          )}
        />
      </DataGrid>
      {action.dialogs}
    </FormSection>
  );
}
