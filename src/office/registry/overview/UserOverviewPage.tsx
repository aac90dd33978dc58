/*
 * Loads one user by the id in the route and lays out their profile, administrative login, balances
 * and exchanges above two grids. The resume and the user record are fetched together, and the
 * cards are rendered once both have arrived. The cards share that one answer, whereas the
 * statement and access grids fetch their own rows by the id of the loaded user.
 */
import { Box } from "@mui/material";
import { DataGridColumn, DataGridFetch, type ScreenProps, useLoad } from "@trevon/core";
import { Center, FormSection } from "components";
import { Loaded } from "draft";
import { observer } from "mobx-react-lite";
import { TransactionsStatementGrid } from "office/awards/statements/TransactionsStatementGrid";
import { accessLogDetailReportStore, adminUsersStore, currentCompanyId, usersStore } from "stores";
import { AdminQrLoginPanel } from "./AdminQrLoginPanel";
import { ExchangePointsPie } from "./ExchangePointsPie";
import { UserBalanceCard } from "./UserBalanceCard";
import { UserProfileCard } from "./UserProfileCard";

/**
 * Shared by both grids, so that they stand equally high.
 */
const GRID_HEIGHT = 500;

/** One user at a glance, with the way into their own screens. */
export const UserOverviewPage = observer(function UserOverviewPage({ match }: ScreenProps) {
  const { id = "" } = match.params;
  // Promise.all fails as soon as one request does, so the page never shows a resume without its
  // user. The company is a dependency beside the id, because the same id has to be read again
  // after a switch. The last function empties the resume held by the store.
  const overview = useLoad(
    () => Promise.all([usersStore.resume(id), adminUsersStore.find(id)]),
    [id, currentCompanyId()],
    () => usersStore.assign({ resumeResult: null }),
  );
  // The answer keeps the order of the requests: resume first, user second. In the access grid
  // isLogin goes through Number, so 1, "1" and true all read as a login and anything else as
  // navigation.
  return (
    <Loaded load={overview}>
      {([{ profile, financial, awards }, user]) => (
        <Center>
          <FormSection title="PERFIL" md={6} span>
            <UserProfileCard profile={profile} />
          </FormSection>
          <FormSection title="LOGIN ADMINISTRATIVO" md={6} span>
            <AdminQrLoginPanel profile={profile} />
          </FormSection>
          <FormSection title="FINANCEIRO" md={6} span>
            <UserBalanceCard financial={financial} />
          </FormSection>
          <FormSection title="RESGATE" md={6} span>
            <ExchangePointsPie awards={awards} />
          </FormSection>
          <Box sx={{ height: GRID_HEIGHT }}>
            <TransactionsStatementGrid userId={user.id} />
          </Box>
          <DataGridFetch
            title="Acessos"
            store={accessLogDetailReportStore}
            filter={{ userId: user.id }}
            searchableFields={["ip", "created"]}
            showExport={false}
            height={GRID_HEIGHT}
          >
            <DataGridColumn title="ID" field="id" width={80} />
            <DataGridColumn
              title="Login"
              field="isLogin"
              formatter={(isLogin) => (Number(isLogin) === 1 ? "Acessou" : "Navegou por funcionalidade")}
            />
            <DataGridColumn title="IP" field="ip" />
            <DataGridColumn title="Acessou em" field="created" formatter="dateTime" />
          </DataGridFetch>
        </Center>
      )}
    </Loaded>
  );
});
