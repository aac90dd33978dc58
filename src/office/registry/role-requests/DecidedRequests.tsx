/*
 * Renders the body of the question asked before role requests are decided: what is being done,
 * then one entry per request with the person, role, stores and requested managers. It only
 * displays what it is given, and the caller runs the decision.
 */
import { List, ListItem, ListItemText } from "@mui/material";
import type { RealmRoleDetail, UserRoleRequest } from "stores";
import { ManagerHierarchyLines } from "./ManagerHierarchyLines";

interface Props {
  doing: string;
  requests: UserRoleRequest[];
  roles?: RealmRoleDetail[];
}

/**
 * Three stores read "3 lojas", a single one is named, and none leaves the place blank. Missing
 * parts become empty text, so "undefined" is never shown.
 */
function describe({ user, realmRoleDetail, processedStores }: UserRoleRequest) {
  const count = processedStores?.length ?? 0;
  const stores = count > 1 ? `${count} lojas` : (processedStores?.[0]?.name ?? "");
  return `${user?.name ?? ""}, cpf ${user?.cpf ?? ""}, cargo ${realmRoleDetail?.name ?? ""}, loja ${stores}`;
}

/** What is about to be decided, for the question before it. */
export function DecidedRequests({ doing, requests, roles }: Props) {
  // A divider follows every entry but the last. The secondary slot is a div because the hierarchy
  // consists of divs, which may not stand inside the default paragraph.
  return (
    <>
      Você está <b>{doing}</b>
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
    </>
  );
}
