/*
 * Draws one row of a ticket list, which is a button as a whole. A long subject is cut to one line,
 * and a ticket without a created date shows no day; 5 March reads 05/03. The root is an li, so the
 * caller has to supply the list around it.
 */
import { ListItemButton, ListItemText } from "@mui/material";
import dayjs from "dayjs";
import type { Ticket } from "stores";

type Props = Pick<Ticket, "id" | "subject" | "status" | "created"> & { onClick: () => void };

export const TicketListItem = ({ id, subject, status, created, onClick }: Props) => (
  <li>
    <ListItemButton sx={{ gap: 2 }} onClick={onClick}>
      <ListItemText
        primary={
          <>
            Status: <b>{status}</b>
          </>
        }
        secondary={subject}
        slotProps={{ primary: { variant: "body2" }, secondary: { noWrap: true } }}
      />
      <ListItemText
        primary={<>Ticket: {id}</>}
        secondary={created && dayjs(created).format("DD/MM")}
        slotProps={{ primary: { variant: "body2" } }}
        sx={{ flex: "none", textAlign: "right" }}
      />
    </ListItemButton>
  </li>
);
