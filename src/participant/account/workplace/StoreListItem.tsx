/*
 * Shows one store of a list, with a delete button when the caller passes onClick. The row removes
 * nothing itself: the caller has to change the list.
 */
import Delete from "@mui/icons-material/DeleteOutlined";
import { IconButton, ListItem, Typography } from "@mui/material";
import type { StoreRecord } from "stores";

interface Props {
  store: StoreRecord;
  /** Takes the store out of the list; without it the row has no button. */
  onClick?: () => void;
}

/**
 * A store may lack customStore or contactData; the line concerned is then empty and the row still
 * renders.
 */
export const StoreListItem = ({ store, onClick }: Props) => (
  <ListItem sx={{ py: 1.5, justifyContent: "space-between" }}>
    <div>
      <Typography variant="subtitle1">{store.customStore?.key}</Typography>
      <Typography variant="body2">{store.name}</Typography>
      <Typography variant="caption" color="textSecondary">
        {store.contactData?.address}
      </Typography>
    </div>
    {onClick && (
      <IconButton edge="end" aria-label="remove" onClick={onClick}>
        <Delete />
      </IconButton>
    )}
  </ListItem>
);
