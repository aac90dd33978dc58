/*
 * Confirms a decision on one or more role requests and sends it. The caller owns the selection: a
 * non-empty list opens the dialog, and onClose is expected to empty it. Confirming sends all ids
 * in one call; success resets the request store and then closes, while a failure leaves the
 * selection alone.
 */
import { List, ListItem, ListItemText } from "@mui/material";
import { messageOr } from "@trevon/core";
import { ConfirmDialog, useAction } from "draft";
import { type RealmRoleDetail, type UserRoleRequest, userRoleRequestsStore } from "stores";
import type { Decision } from "./decisions";
import { ManagerHierarchyLines } from "./ManagerHierarchyLines";

interface Props {
  decision: Decision;
  /** The dialog is open while there are any. */
  requests: UserRoleRequest[];
  roles?: RealmRoleDetail[];
  onClose: () => void;
}

/**
 * The stores are counted when there are several and named when there is one: two read "2 lojas".
 */
function describe({ user, realmRoleDetail, processedStores }: UserRoleRequest) {
  const count = processedStores?.length ?? 0;
  const stores = count > 1 ? `${count} lojas` : (processedStores?.[0]?.name ?? "");
  return `${user?.name}, cpf ${user?.cpf ?? ""}, cargo ${realmRoleDetail?.name ?? ""}, loja ${stores}`;
}

/** Asks before requests are decided; after a failure it stays for another try. */
export function DecisionDialog({ decision, requests, roles, onClose }: Props) {
  const action = useAction();
  // Taken from the current selection at each render, so the ids sent are those of the entries
  // listed.
  const ids = requests.map(({ id }) => id);
  const handleConfirm = () =>
    action.run({
      send: () => userRoleRequestsStore.manageValidation(decision.status, ids),
      success: { title: "Solicitação atualizada", message: decision.success },
      // The fallback text stands in when the failure brings no usable message.
      failure: (message) => ({
        message: messageOr(message, "Não foi possível concluir sua solicitação. Por favor, tente novamente."),
      }),
      // Only success calls onClose, which is why the requests are still selected for another try
      // after an error.
      onSuccess: () => {
        userRoleRequestsStore.reset([]);
        onClose();
      },
    });
  // The action's own dialogs stand beside the confirmation, not in it, so a result can still be
  // shown once that is closed.
  return (
    <>
      <ConfirmDialog
        open={requests.length > 0}
        maxWidth="md"
        title={decision.title}
        agreeButtonMessage={decision.agreement}
        disagreeButtonMessage="Cancelar"
        busy={action.busy}
        onConfirm={handleConfirm}
        onClose={onClose}
      >
        Você está <b>{decision.doing}</b>
        <List dense>
          {requests.map((request, position) => (
            <ListItem key={request.id} disableGutters divider={position < requests.length - 1}>
              <ListItemText
                primary={describe(request)}
                secondary={
                  <ManagerHierarchyLines
                    userSellerManagers={request.userSellerManagers}
                    realmRoleDetails={roles}
                  />
                }
                slotProps={{ secondary: { component: "div" } }}
              />
            </ListItem>
          ))}
        </List>
      </ConfirmDialog>
      {action.dialogs}
    </>
  );
}
