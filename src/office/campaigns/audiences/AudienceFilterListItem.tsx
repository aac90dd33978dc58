/*
 * Draws one filter of an audience as a row with an icon for positive or negative, its kind and its
 * values. It changes nothing itself: the menu, where there is one, passes the clicks on to the
 * parent.
 */
import Positive from "@mui/icons-material/AddCircleOutlineOutlined";
import Delete from "@mui/icons-material/DeleteOutlined";
import Edit from "@mui/icons-material/EditOutlined";
import Negative from "@mui/icons-material/RemoveCircleOutlineOutlined";
import { ListItem, ListItemIcon, ListItemText, MenuItem, Tooltip } from "@mui/material";
import { DropDownMenu } from "draft";
import type { AudienceFilter } from "stores";
import { kindOf, valuesText } from "./AudienceEdits";

interface Props {
  entry: AudienceFilter;
  /** Without it the row has no menu. */
  menu?: { onEdit: () => void; onRemove: () => void };
}

/**
 * `kindOf` takes the key from the `filter` record, or from `filterKey` where an entry has no such
 * record. `valuesText` strips brackets and quotes, so a stored ["SP","RJ"] reads SP,RJ. Such a
 * list has no spaces to break at, hence the wrapping at any character.
 */
export const AudienceFilterListItem = ({ entry, menu }: Props) => (
  <ListItem disableGutters>
    <ListItemIcon sx={{ minWidth: 40 }}>
      <Tooltip title={entry.negative ? "Filtro Negativo" : "Filtro Positivo"}>
        {entry.negative ? <Negative color="error" /> : <Positive color="success" />}
      </Tooltip>
    </ListItemIcon>
    <ListItemText
      primary={kindOf(entry)}
      secondary={valuesText(entry.value)}
      sx={{ overflowWrap: "anywhere" }}
    />
    {menu && (
      <DropDownMenu>
        <MenuItem onClick={menu.onEdit}>
          <ListItemIcon>
            <Edit />
          </ListItemIcon>
          Editar
        </MenuItem>
        <MenuItem onClick={menu.onRemove}>
          <ListItemIcon>
            <Delete />
          </ListItemIcon>
          Excluir
        </MenuItem>
      </DropDownMenu>
    )}
  </ListItem>
);
