/*
 * Shows a store as a list row, with a warning sign when a manager role is requested that somebody
 * holds already. The sign's tooltip names the present managers, one to a line. Without a store
 * there is just a dash.
 */
import Warning from "@mui/icons-material/WarningAmber";
import { ListItem, type ListItemProps, ListItemText, Tooltip } from "@mui/material";
import { observer } from "mobx-react-lite";
import type { StoreRecord } from "stores";

interface Props extends Pick<ListItemProps, "divider" | "sx"> {
  store?: StoreRecord | null;
  /** With both, it warns of the managers that the store has already. */
  isRequested?: boolean;
  isManagerRole?: boolean;
}

/**
 * `pre-line` keeps the line breaks that join the warning; without it the managers would run
 * together on one line.
 */
const LIGHT_TIP = {
  bgcolor: "grey.100",
  color: "text.primary",
  border: 1,
  borderColor: "divider",
  fontSize: 12,
  whiteSpace: "pre-line",
};

/** A store in a list: its code and name over its address. */
export const StoreHierarchyListItem = observer(function StoreHierarchyListItem(props: Props) {
  const { store, isRequested, isManagerRole, ...others } = props;
  if (!store) return "-";
  const { customStore, contactData: place } = store;
  // Missing parts are filtered out before the join, so a store without a number reads as street,
  // city, state with no doubled comma.
  const address = [place?.address, place?.addressNumber, place?.city?.name, place?.city?.state?.initials];
  // Empty unless both flags are set and the store has a currentManager. Its length decides whether
  // the sign appears, so the heading in `warning` is not shown on its own.
  const managers = (isRequested && isManagerRole && store.currentManager) || [];
  const warning = [
    "Hierarquia atualmente ativa:",
    ...managers.map(
      ({ realmRoleDetail, user }) => `${realmRoleDetail.name} atual: ${user.name} - CPF ${user.cpf}`,
    ),
  ];
  return (
    <ListItem component="div" dense disableGutters {...others}>
      {managers.length > 0 && (
        <Tooltip title={warning.join("\n")} slotProps={{ tooltip: { sx: LIGHT_TIP } }}>
          <Warning color="error" aria-hidden={false} tabIndex={0} sx={{ mr: 1 }} />
        </Tooltip>
      )}
      <ListItemText
        sx={{ my: 0 }}
        primary={
          <>
            <b>{customStore ? customStore.key : store.cnpj}</b> - {store.name}
          </>
        }
        secondary={address.filter(Boolean).join(", ")}
      />
    </ListItem>
  );
});
