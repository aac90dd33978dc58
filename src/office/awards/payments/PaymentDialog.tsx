/*
 * Shows one payment in a dialog: the user's name and CPF on top, and below them the log of its
 * steps. The parent holds the state, so a payment opens the dialog and null closes it. An avatar
 * gets its colour from the status in its own log entry, so an earlier failure stays red whatever
 * came after it.
 */
import { Avatar, Divider, Icon, List, ListItem, ListItemAvatar, ListItemText } from "@mui/material";
import { DateTimeFormatter } from "@trevon/core";
import { InfoBox } from "components";
import { Dialog } from "draft";
import { MANUAL_PAYMENT_FAILED, type ManualPayment } from "stores";

interface Props {
  payment: ManualPayment | null;
  onClose: () => void;
}

/** Whom a payment is for, and what has happened to it, the newest first. */
export function PaymentDialog({ payment, onClose }: Props) {
  // `reverse` works in place, so without the copy each render would turn the payment's own array
  // around. Nothing is sorted by `created`: logs given as 1, 2, 3 are shown as 3, 2, 1.
  const logs = [...(payment?.manualPaymentHistoryLogs ?? [])].reverse();
  return (
    <Dialog open={payment !== null} title="Detalhes do pagamento" fullWidth onClose={onClose}>
      <InfoBox title="Nome usuário" value={payment?.user?.name} />
      <InfoBox title="CPF usuário" value={payment?.user?.cpf} />
      <Divider sx={{ mt: 2 }} />
      <List>
        {logs.map(({ id, created, detail, manualPaymentHistory: history }) => (
          <ListItem key={id} disableGutters>
            <ListItemAvatar>
              <Avatar
                sx={{
                  bgcolor:
                    history?.manualPaymentStatus?.id === MANUAL_PAYMENT_FAILED
                      ? "error.main"
                      : "secondary.main",
                }}
              >
                <Icon>{history?.manualPaymentStatus?.icon}</Icon>
              </Avatar>
            </ListItemAvatar>
            <ListItemText
              primary={history?.manualPaymentStep?.title}
              secondary={
                <>
                  <b>{DateTimeFormatter(created)}</b>
                  {detail?.message && ` - ${detail.message}`}
                </>
              }
            />
          </ListItem>
        ))}
      </List>
    </Dialog>
  );
}
