/*
 * Loads one user by the id in the path and lays out the panels and grids about them. The record is
 * also published as the working model of usersStore, which the panels rely on, as they receive no
 * user prop; the grids get plain ids instead. When something else clears the working model, the
 * page puts its record back and loads it again.
 */
import type { ScreenProps } from "@trevon/core";
import { Center, RecordPage } from "components";
import { observer } from "mobx-react-lite";
import { useEffect, useLayoutEffect } from "react";
import { managesUsers } from "shared/roles";
import { adminUsersStore, type UserModel, usersStore } from "stores";
import { UserCardsGrid } from "./grids/UserCardsGrid";
import { UserExchangesGrid } from "./grids/UserExchangesGrid";
import { UserParticipationsGrid } from "./grids/UserParticipationsGrid";
import { UserSalesGrid } from "./grids/UserSalesGrid";
import { UserTransactionsGrid } from "./grids/UserTransactionsGrid";
import { UserAccessPanel } from "./UserAccessPanel";
import { UserActiveCampaigns } from "./UserActiveCampaigns";
import { UserContactPanel } from "./UserContactPanel";
import { UserSellerPanel } from "./UserSellerPanel";
import { UserSupervisorCheckpoints } from "./UserSupervisorCheckpoints";

/** Everything that the platform knows about one user. */
export function UserDetailPage({ match }: ScreenProps) {
  return (
    // The rows of the list may be older than a change in the company selector's dialog.
    <RecordPage store={adminUsersStore} id={match.params.id} fresh>
      {(user, reload) => <UserDetails user={user} reload={reload} />}
    </RecordPage>
  );
}

const UserDetails = observer(function UserDetails({ user, reload }: { user: UserModel; reload: () => void }) {
  // A layout effect runs before the browser paints and before the effect below, which depends on
  // that order. The cleanup clears the model when the user changes or the page closes.
  useLayoutEffect(() => {
    usersStore.assign({ workingModel: user });
    return () => usersStore.assign({ workingModel: null });
  }, [user]);

  // The company selector takes the record away, and may lead to the very page that is open.
  const isTaken = usersStore.workingModel === null;
  // On the first render isTaken is still true, because the layout effect has not run yet. The
  // second check reads the store's current value, finds the model in place and so avoids a
  // needless reload.
  useEffect(() => {
    if (!isTaken || usersStore.workingModel) return;
    usersStore.assign({ workingModel: user });
    reload();
  }, [isTaken, user, reload]);

  // Managers get their checkpoints, others their seller data and campaigns. The access panel needs
  // both an office user as the subject and a viewer who manages users.
  return (
    <Center>
      <UserContactPanel />
      {user.g("isManager") ? (
        <UserSupervisorCheckpoints />
      ) : (
        <>
          <UserSellerPanel />
          <UserActiveCampaigns />
        </>
      )}
      {!!user.g("isOfficeUser") && managesUsers() && <UserAccessPanel />}
      <UserParticipationsGrid userId={user.id} isManager={!!user.g("isManager")} />
      <UserCardsGrid userId={user.id} />
      <UserSalesGrid sellerId={user.g("seller.id")} />
      <UserExchangesGrid userId={user.id} />
      <UserTransactionsGrid accountId={user.g("account.id")} />
    </Center>
  );
});
