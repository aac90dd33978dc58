/*
 * Lists the cards of a user and opens the movements of the one that is clicked.
 */
import { DataGridColumn } from "@trevon/core";
import { EnabledMark } from "components";
import { useState } from "react";
import { userCardsStore } from "stores";
import { UserCardTransactionsDialog } from "./UserCardTransactionsDialog";
import { UserGrid } from "./UserGrid";

export function UserCardsGrid({ userId }: { userId: number }) {
  // Closing only sets open to false and keeps the id, so the dialog stays mounted with its card
  // while it closes. The key starts a fresh dialog for another card, whereas reopening the same
  // card finds its chosen month again.
  const [card, setCard] = useState<{ id: number; open: boolean } | null>(null);
  return (
    <>
      <UserGrid
        title="Cartões"
        store={userCardsStore}
        filter={{ userId }}
        searchableFields={["all"]}
        onItemClick={(id) => setCard({ id, open: true })}
      >
        <DataGridColumn title="ID" field="id" width={80} />
        <DataGridColumn title="Código" field="externalCode" />
        <DataGridColumn title="Número" field="cardNumber" />
        <DataGridColumn title="Criado em" field="created" formatter="dateTime" />
        <DataGridColumn
          title="Habilitado"
          field="enabled"
          width={80}
          render={(enabled) => <EnabledMark enabled={enabled} />}
        />
      </UserGrid>
      {card && (
        <UserCardTransactionsDialog
          key={card.id}
          cardId={card.id}
          open={card.open}
          onClose={() => setCard({ ...card, open: false })}
        />
      )}
    </>
  );
}
