/*
 * Lists the names of the campaigns available to the shown user. Without a seller record no request
 * is made, and the fallback line says so.
 */
import { useLoad } from "@trevon/core";
import { FormSection } from "components";
import { campaignUsersStore } from "stores";
import { NameList, NO_SELLER } from "./NameList";
import { ofShownUser } from "./ofShownUser";

export const UserActiveCampaigns = ofShownUser(function UserActiveCampaigns({ user }) {
  const isSeller = user.has("seller");
  // The request leaves its rows in the shared store, so they are read only after it resolves.
  const campaigns = useLoad(
    () =>
      isSeller
        ? campaignUsersStore
            .internalAvailable(user.id)
            .then(() => campaignUsersStore.internalAvailableResult.map((row) => row.g("campaign.name")))
        : undefined,
    [user.id, isSeller],
    () => campaignUsersStore.assign({ internalAvailableResult: [] }),
  );
  return (
    <FormSection title="Campanhas Ativas">
      <NameList load={campaigns} empty={isSeller ? "Nenhuma campanha ativa" : NO_SELLER} />
    </FormSection>
  );
});
