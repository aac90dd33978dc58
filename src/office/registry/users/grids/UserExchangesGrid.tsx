/*
 * Lists the award exchanges of a user and lets the e-mail of some of them be sent again. A resend
 * may answer with a list of addresses instead of finishing; the list is kept in state and opens a
 * dialog, and picking an address sends again with it. Both rounds share one handler and one
 * action, so the busy state covers the row buttons and the dialog alike.
 */
import Mail from "@mui/icons-material/MailOutlined";
import { Avatar, List, ListItemAvatar, ListItemButton, ListItemText } from "@mui/material";
import { DataGridColumn, figure, type Model, RowButton, UserStore } from "@trevon/core";
import { ConfirmDialog, useAction } from "draft";
import { useState } from "react";
import { type AwardExchange, awardExchangesStore } from "stores";
import { UserGrid } from "./UserGrid";

type Exchange = Model<AwardExchange>;

/** The one award of that partner whose e-mail is ours to send. */
const OWN_GIFTTY_AWARD = 112;

/**
 * The award must take its input as EMAIL. With the method GIFTTY it must also have id 112; with
 * any other method, or none, the id does not matter. An exchange without an award option gives
 * false, so a custom exchange alone gets no button.
 */
function hasEmail(exchange: Exchange) {
  const award = exchange.g("awardOption.award");
  return (
    award?.awardInput?.key === "EMAIL" &&
    (award.awardMethod?.key !== "GIFTTY" || award.id === OWN_GIFTTY_AWARD)
  );
}

/**
 * The award option comes first and the custom exchange stands in when there is none. The name and
 * points columns both read from the result.
 */
const resolveItem = (exchange: Exchange) => exchange.g("awardOption") ?? exchange.g("customExchange");
/**
 * An empty voucher code falls through to the order code, and a missing detail gives undefined.
 */
const resolveVoucher = (detail: AwardExchange["integrationDetail"]) =>
  detail?.voucherCode || detail?.Pedido?.Informacoes?.codPedido;

export function UserExchangesGrid({ userId }: { userId: number }) {
  const action = useAction();
  const [choice, setChoice] = useState<{ exchangeId: number; emails: string[] } | null>(null);

  // The row button calls this without an address, the dialog with the one that was picked.
  const handleResend = (exchangeId: number, email?: string) =>
    action.run({
      send: () => awardExchangesStore.resendInvoice(exchangeId, email),
      // A list of addresses means that nothing is finished yet, so the success message is held
      // back until an answer comes without one.
      success: (emails) => (emails ? undefined : { message: "E-mail enviado com sucesso" }),
      failure: { title: "Notificação" },
      // A list opens the dialog for this exchange, and a null answer closes it. After a failure
      // the choice stays, so another address can be tried.
      onSuccess: (emails) => setChoice(emails && { exchangeId, emails }),
    });

  const resendButton = (exchange: Exchange) =>
    hasEmail(exchange) && (
      <RowButton
        label="Resend E-mail"
        icon={Mail}
        disabled={action.busy || UserStore.adminLogin}
        onClick={() => handleResend(exchange.id)}
      />
    );

  // Some columns name a field but draw their cell from the whole exchange, because the field is
  // empty for a custom exchange. The dialog hides its confirm button, as a click on an address
  // already sends.
  return (
    <>
      <UserGrid
        title="Trocas"
        store={awardExchangesStore}
        filter={{ userId }}
        searchableFields={["id", "awardOption.award.name"]}
        disableSummary
      >
        <DataGridColumn title="ID" field="id" width={80} />
        <DataGridColumn
          title="Prêmio"
          field="awardOption.award.name"
          render={(_, __, exchange: Exchange) => resolveItem(exchange)?.award?.name}
        />
        <DataGridColumn title="Criado em" field="created" formatter="dateTime" />
        <DataGridColumn title="Status" field="awardStatus.description" />
        <DataGridColumn
          title="Pontos"
          field="awardOption.price"
          numeric
          render={(_, __, exchange: Exchange) => figure(resolveItem(exchange)?.price)}
        />
        <DataGridColumn title="Voucher" field="integrationDetail" formatter={resolveVoucher} />
        <DataGridColumn title="Codigo de integração" field="integrationCode" />
        <DataGridColumn
          title="Reenviar e-mail"
          field="awardOption.award.awardInput.key"
          noExport
          render={(_, __, exchange: Exchange) => resendButton(exchange)}
        />
      </UserGrid>
      <ConfirmDialog
        open={choice !== null}
        title="Clique no e-mail que deseja utilizar"
        disagreeButtonMessage="Cancelar"
        agreeButtonHidden
        busy={action.busy}
        onClose={() => setChoice(null)}
      >
        <List component="div" disablePadding>
          {choice?.emails.map((email) => (
            <ListItemButton
              key={email}
              disabled={action.busy}
              onClick={() => handleResend(choice.exchangeId, email)}
            >
              <ListItemAvatar>
                <Avatar>
                  <Mail />
                </Avatar>
              </ListItemAvatar>
              <ListItemText primary={email} />
            </ListItemButton>
          ))}
        </List>
      </ConfirmDialog>
      {action.dialogs}
    </>
  );
}
