/*
 * Draws the campaigns a user takes part in and lets a rejected one be offered to that user again.
 * UserGrid reads the rows from `campaignUsersStore` by `userId`, and a click on a row goes through
 * `handleClick`, which either ignores it, tells why not, or asks for confirmation. The request,
 * its question and its notices are all run by `action`, so `action.dialogs` has to stay in what is
 * drawn.
 */
import { DataGridColumn, UserStore } from "@trevon/core";
import { useAction } from "draft";
import { hasEnded } from "shared/campaign/campaignTime";
import { type CampaignUserModel, campaignUsersStore } from "stores";
import { UserGrid } from "./UserGrid";

/** The campaigns of a user; a click on a rejected one offers it to the user again. */
export function UserParticipationsGrid({ userId, isManager }: { userId: number; isManager?: boolean }) {
  const action = useAction();

  // For a manager, a row whose campaign is not marked `availableToManagers` shows the fixed text
  // instead of its value; a missing mark counts as not available. Other users see the value
  // itself.
  const unlessManaged = (text: string) => (value: string, _: string, row: CampaignUserModel) =>
    isManager && !row.g("campaign.availableToManagers") ? text : value;

  const handleClick = (participation: CampaignUserModel) => {
    if (!participation.isRejected || UserStore.adminLogin) return;
    const campaign = participation.g("campaign");
    // A rejected participation whose campaign is missing, disabled or over gets a notice, not the
    // question: an end in 2020 is refused here, one in 2999 goes on to the question.
    if (!campaign?.enabled || hasEnded(campaign)) {
      return action.tell({
        message: "Apenas campanhas atualmente ativas podem ser habilitadas novamente para aceite do usuário",
      });
    }
    action.run({
      question: {
        title: "Cancelar rejeição de campanha?",
        message:
          "Ao clicar em 'SIM' a interação de rejeite da campanha será cancelada e o usuário poderá aceitar a campanha novamente.",
      },
      asksAgain: true,
      // Sent once the question is answered with yes.
      send: () => participation.cancelRejection(),
      onSuccess: () => campaignUsersStore.reset([]),
      // The user, or another one, may have changed it.
      onFailure: () => campaignUsersStore.readAgain(),
    });
  };

  return (
    <>
      <UserGrid
        title="Campanhas"
        store={campaignUsersStore}
        filter={{ userId }}
        searchableFields={["id", "description"]}
        onItemClick={(_, participation) => handleClick(participation)}
      >
        <DataGridColumn title="ID" field="id" width={80} />
        <DataGridColumn title="Nome campanha" field="campaign.internalName" />
        <DataGridColumn
          title="Status"
          field="campaignUserStatus.description"
          render={unlessManaged("Aceite não necessário")}
        />
        <DataGridColumn
          title="Detalhes"
          field="campaignUserStatusDetail.description"
          render={unlessManaged("Cargo gerencial participa de campanha com base nos subordinados.")}
        />
        <DataGridColumn title="Data de aceite" field="agreementDate" formatter="dateTime" />
      </UserGrid>
      {action.dialogs}
    </>
  );
}
