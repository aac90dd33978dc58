/*
 * Draws one column for a test user, with the person's data on top and the campaigns available at
 * the applied time below. The campaigns are loaded from the test user by id and time, and each row
 * of the answer becomes one or more cards. Deleting goes through an action that asks first and
 * then has the parent read its list again, since the column does not remove itself.
 */
import Delete from "@mui/icons-material/DeleteOutlined";
import { Box, Stack, Typography } from "@mui/material";
import { RowButton, UserStore, useLoad } from "@trevon/core";
import { SpanProgress } from "components";
import { Campaign, Loaded, useAction } from "draft";
import { observer } from "mobx-react-lite";
import { useMemo } from "react";
import {
  type CampaignUser,
  campaignUsersStore,
  type TestUserModel,
  testUsersStore,
  type UserRecord,
} from "stores";

interface Props {
  testUser: TestUserModel;
  /**
   * UTC timestamp that the page has applied, or null as long as no time has been simulated.
   */
  commitedTime: string | null;
  reloadList: () => void;
}

export const TestUserCampaigns = observer(function TestUserCampaigns({
  testUser,
  commitedTime,
  reloadList,
}: Props) {
  // These attributes are read inside the observer, so the column is redrawn when the record
  // changes, while the load below depends on the id and the time alone.
  const { id, user, description } = testUser.attributes;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a record that was read again is the same user
  const load = useLoad(() => testUser.availableCampaigns(commitedTime), [id, commitedTime]);
  const action = useAction();
  const handleDeleteUser = () =>
    action.run({
      question: {
        title: "Confirmação",
        message: `Deseja deletar o usuário ${user?.name}?`,
        disagreeButtonMessage: "Cancelar",
        agreeButtonMessage: "Ok",
      },
      // Runs once the question has been answered with "Ok". The list is read again from onSuccess,
      // so cancelling leaves the column as it is.
      send: () => testUsersStore.rpcDelete(id),
      onSuccess: reloadList,
    });
  return (
    <Stack
      component="section"
      aria-label={user?.name}
      sx={{ flex: "none", width: 360, mr: 2, borderRight: 1, borderColor: "divider" }}
    >
      <Stack direction="row" sx={{ alignItems: "flex-start", minHeight: 88, pr: 1, pb: 1, fontSize: 14 }}>
        <Box sx={{ flex: 1, minWidth: 0, overflowWrap: "break-word" }}>
          <Typography component="h2" sx={{ fontWeight: 700 }}>
            {user?.name}
          </Typography>
          <b>
            {user?.realm} - {user?.cpf}
          </b>
          <div>{user?.seller?.store?.name}</div>
          <div>{description}</div>
        </Box>
        <RowButton
          label="Delete"
          icon={Delete}
          color="primary"
          disabled={UserStore.adminLogin}
          onClick={handleDeleteUser}
        />
      </Stack>
      <Stack spacing={2} sx={{ py: 0.5, pl: 0.25, pr: 2, overflowY: "auto" }}>
        <Loaded load={load} placeholder={<SpanProgress />}>
          {(rows) =>
            user && rows.length > 0 ? (
              rows.map((row) => <RowCards key={row.id} row={row} user={user} />)
            ) : (
              <Typography color="textSecondary">Usuário sem campanhas</Typography>
            )
          }
        </Loaded>
      </Stack>
      {action.dialogs}
    </Stack>
  );
});

/** The card of a campaign, or those of all campaigns of a banner. */
function RowCards({ row, user }: { row: CampaignUser; user: UserRecord }) {
  // Built once for each row object, so a redraw keeps the same record, while newly loaded rows get
  // a new one. All cards of a banner share it.
  const campaignUser = useMemo(() => campaignUsersStore.build(row), [row]);
  // A banner gives one card for each of its campaigns, so a single row with a banner of three
  // draws three cards. A plain campaign is wrapped in a list of one to go through the same map. A
  // row without a campaign leaves this undefined, and the map is skipped.
  const campaigns = row.campaign?.banner ? row.campaign.campaigns : row.campaign && [row.campaign];
  return campaigns?.map((campaign) => <Campaign key={campaign.id} {...{ user, campaign, campaignUser }} />);
}
