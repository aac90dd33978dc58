/*
 * Shows test users next to each other, each with the campaigns for a simulated time. Two times are
 * kept: the one in the field follows the typing, while the applied one changes on submit and is
 * what the columns load by. Adding or deleting a user reads the list again through load.reload,
 * and the columns are drawn from the shared store, not from the answer of the load.
 */
import PersonAdd from "@mui/icons-material/PersonAddOutlined";
import Refresh from "@mui/icons-material/Refresh";
import { Box, Button, Paper } from "@mui/material";
import { Form, useLoad } from "@trevon/core";
import { Span } from "components";
import dayjs from "dayjs";
import { DateTimeField, Dialog, EmptyMessage, Loaded } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { testUsersStore } from "stores";
import { TestUserCampaigns } from "./TestUserCampaigns";
import { TestUserPicker } from "./TestUserPicker";

/** The campaign cards that chosen participants would see at a simulated time, side by side. */
export const TestUsersPage = observer(function TestUsersPage() {
  const load = useLoad(() => testUsersStore.scope().all(), []);
  // Starts at midnight on the first of the current month, as 01 and 00:00 stand literally in the
  // format: any day of March 2024 gives 2024-03-01T00:00.
  const [currentTime, setCurrentTime] = useState<string | null>(() => dayjs().format("YYYY-MM-01T00:00"));
  // Null until the first submit, so the columns first load without a simulated time.
  const [commitedTime, setCommitedTime] = useState<string | null>(null);
  const [openForm, setOpenForm] = useState(false);
  // The field's value ends at the minutes, so seconds and the UTC mark are added: 2001-01-01T08:30
  // becomes 2001-01-01T08:30:00.000Z. The field works in UTC as well, which keeps the hour as
  // typed. Submitting is disabled while the field is empty, because null would end up as a word in
  // this text.
  const refreshCampaigns = () => setCommitedTime(`${currentTime}:00.000Z`);
  const onFinishSave = () => {
    setOpenForm(false);
    // Reading the list again is what makes the new user's column appear.
    load.reload();
  };
  return (
    <Span vertical>
      <Paper
        component={Form}
        onSubmit={refreshCampaigns}
        sx={{ display: "flex", alignItems: "flex-start", gap: 2, p: 2 }}
      >
        <DateTimeField
          utc
          label="Simular data"
          size="small"
          sx={{ width: 240 }}
          value={currentTime}
          onChange={setCurrentTime}
        />
        <Button
          type="submit"
          variant="contained"
          color="primary"
          startIcon={<Refresh />}
          disabled={!currentTime}
        >
          Simular
        </Button>
        <Button
          variant="contained"
          color="primary"
          startIcon={<PersonAdd />}
          sx={{ ml: "auto" }}
          onClick={() => setOpenForm(true)}
        >
          Adicionar usuário
        </Button>
      </Paper>
      <Loaded load={load}>
        <Box sx={{ display: "flex", flex: "1 0 320px", overflowX: "auto" }}>
          {testUsersStore.isEmpty && (
            <EmptyMessage content="Adicione um usuário para ver as campanhas dele." />
          )}
          {testUsersStore.map((testUser) => (
            <TestUserCampaigns
              key={testUser.id}
              testUser={testUser}
              commitedTime={commitedTime}
              reloadList={load.reload}
            />
          ))}
        </Box>
      </Loaded>
      <Dialog open={openForm} title="Add TestUser" maxWidth="lg" fullWidth onClose={() => setOpenForm(false)}>
        <TestUserPicker onFinishSave={onFinishSave} />
      </Dialog>
    </Span>
  );
});
