/*
 * Offers the ways to reach support and lists the participant's tickets. A realm with a chatUrl
 * gets its chat page instead, and then no tickets are requested. Otherwise the channels are shown
 * at once, and the tickets appear below them when loaded. Before the list is shown, resolved
 * tickets without a rating are put to the participant one after the other.
 */
import Help from "@mui/icons-material/HelpOutlineOutlined";
import Message from "@mui/icons-material/MessageOutlined";
import WhatsApp from "@mui/icons-material/WhatsApp";
import { Typography } from "@mui/material";
import { RealmStore, useLoad, useRouter } from "@trevon/core";
import { EmptyMessage, Loaded, useAction } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { helpCentreUrl, ratingFieldIds, whatsAppUrl } from "shared/settings";
import { type Ticket, type TicketRate, ticketsStore } from "stores";
import { AccountPage, Card, CardPlaceholder } from "../frame/AccountPage";
import { RowList } from "../frame/RowList";
import { ChatFrame } from "./ChatFrame";
import { ContactChannelItem } from "./ContactChannelItem";
import { TicketListItem } from "./TicketListItem";
import { TicketRatingPanel } from "./TicketRatingPanel";

export const ContactScreen = observer(function ContactScreen() {
  const { chatUrl, whatsAppNumber } = RealmStore.customFlags;
  // The hook stands before the early return because hooks must run in the same order on every
  // render. With a chatUrl it has nothing to load.
  const load = useLoad(() => (chatUrl ? undefined : ticketsStore.all()), [chatUrl]);
  if (chatUrl) return <ChatFrame url={chatUrl} />;
  return (
    <AccountPage title="Canais de Atendimento">
      <Card>
        <RowList>
          {helpCentreUrl && (
            <ContactChannelItem
              icon={<Help color="primary" />}
              title="Central de ajuda"
              description="As principais dúvidas estão esclarecidas na nossa central de ajuda"
              link={{ href: helpCentreUrl }}
            />
          )}
          <ContactChannelItem
            icon={<Message color="primary" />}
            title="Abrir um chamado"
            description="Toque aqui para abrir um chamado. Estamos a disposição para ajudar."
            link={{ to: "/contact/new" }}
          />
          {whatsAppNumber && (
            <ContactChannelItem
              icon={<WhatsApp color="success" />}
              title="Chat Whatsapp"
              description="Toque aqui para falar conosco via whatsapp."
              link={{ href: `${whatsAppUrl}55${whatsAppNumber}` }}
            />
          )}
        </RowList>
      </Card>
      <Loaded load={load} placeholder={<CardPlaceholder />}>
        <Tickets tickets={ticketsStore.map(({ attributes }) => attributes)} />
      </Loaded>
    </AccountPage>
  );
});

/**
 * The setting is a comma-separated text: "12,34" becomes [12, 34].
 */
const ratingFields = ratingFieldIds.split(",").map(Number);

/**
 * A rating counts as given when one of the rating fields has a value other than null or undefined,
 * so false or 0 also counts. Ids are turned into numbers before they are compared.
 */
const awaitsRating = ({ status, custom_fields }: Ticket) =>
  status === "Resolvido" &&
  !custom_fields?.some(({ id, value }) => ratingFields.includes(Number(id)) && value != null);

/** The list gives way to the rating for as long as a resolved ticket has none. */
function Tickets({ tickets }: { tickets: Ticket[] }) {
  const { run, tell, busy, dialogs } = useAction();
  // Ids rated since this component was mounted. The ticket in the list may still lack its rating,
  // and without this the same question would come up again.
  const [rated, setRated] = useState<number[]>([]);
  const ticketId = tickets.find((ticket) => awaitsRating(ticket) && !rated.includes(ticket.id))?.id;
  const title = "Avaliação Ticket";

  const handleRating = (id: number, rate: TicketRate | null, comment: string) => {
    // Closing without a choice only shows a message. The ticket is not marked as rated, so its
    // panel stays.
    if (!rate) return tell({ title, message: "Selecione a opção Bom ou Ruim." });
    run({
      send: () => ticketsStore.rating(id, rate, comment),
      success: { title, message: "Avaliação feita com sucesso!" },
      failure: { title },
      onSuccess: () => setRated((ids) => [...ids, id]),
    });
  };
  // The key gives each ticket its own panel, so a choice or comment does not carry over to the
  // next one.
  return (
    <>
      {ticketId === undefined ? (
        <TicketList tickets={tickets} />
      ) : (
        <TicketRatingPanel
          key={ticketId}
          ticketId={ticketId}
          busy={busy}
          onClose={(rate, comment) => handleRating(ticketId, rate, comment)}
        />
      )}
      {dialogs}
    </>
  );
}

function TicketList({ tickets }: { tickets: Ticket[] }) {
  const router = useRouter();
  if (tickets.length === 0) return <EmptyMessage content={<b>Você ainda não abriu um Ticket</b>} />;
  // The tickets are copied before being reversed, since reverse() works in place and would change
  // the array received as a prop.
  return (
    <>
      <Typography variant="h6" component="h2">
        Atendimentos
      </Typography>
      <Card>
        <RowList>
          {[...tickets].reverse().map((ticket) => (
            <TicketListItem key={ticket.id} {...ticket} onClick={() => router.pushSubpage(ticket.id)} />
          ))}
        </RowList>
      </Card>
    </>
  );
}
