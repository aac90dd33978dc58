/*
 * Shows how many people of a company were invited, registered and active in a month, as cards, a
 * chart of accesses and three grids. The outer component settles the company and the period, and
 * the inner one loads the roles first and then the figures for the month and the chosen roles. The
 * same roles narrow the grids through `gridFilters`, but the month does not reach them. A failure
 * of either load is told in one alert.
 */
import { Paper } from "@mui/material";
import { CpfFormatter, DataGridColumn, DataGridFetch, useLoad } from "@trevon/core";
import { Center } from "components";
import {
  AutoComplete,
  ColumnChart,
  NoInfoMessage,
  PeriodNavigator,
  RetryAlert,
  Switch,
  VDivider,
} from "draft";
import { runningTotals } from "draft/charts/sums";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { type Period, usePeriod } from "shared/period/Period";
import {
  currentCompanyId,
  invitedUserStoresReportStore,
  invitedUsersStore,
  type SellerOverview,
  sellersReportStore,
  sellersStore,
} from "stores";
import { FigureCards } from "../common/FigureCards";
import { gridFilters } from "./gridFilters";

/**
 * The contents are plain strings in double quotes, so `${...}` stays as text here and is filled in
 * from the `data` given to `FigureCards`. The compiler does not check the names inside: a field
 * renamed in the overview must be renamed here by hand.
 */
const CARDS = [
  {
    title: "Usuários convidados",
    content: "${data.invited.toLocaleString()}",
    leftFooter: "Lista de funcioários definida pela rede",
    icon: "person",
  },
  {
    title: "Com cadastro",
    content: "${data.total.toLocaleString()}",
    leftFooter: "Percentual: ${data.invitedPercentage.toLocaleString()}%",
    icon: "person",
  },
  {
    title: "Com acesso no mês",
    content: "${data.withAccessLog.toLocaleString()}",
    leftFooter: "Percentual: ${data.withAccessLogPercentage.toLocaleString()}%",
    icon: "how_to_reg",
  },
  {
    title: "Com aceite campanha no mês",
    content: "${data.withCampaignUser.toLocaleString()}",
    leftFooter: "Percentual: ${data.withCampaignUserPercentage.toLocaleString()}%",
    icon: "assignment_turned_in",
  },
];

/** How the people of the company's networks took up the programme in one month. */
export const ParticipationDashboard = observer(function ParticipationDashboard() {
  // Called before the early return because hooks must run in the same order on each render. Held
  // above the keyed component, the chosen month outlives a change of company.
  const period = usePeriod();
  const companyId = currentCompanyId();
  // The loads sit in the inner component, so without a company nothing is requested.
  if (!companyId) return <NoInfoMessage message="Escolha uma empresa para continuar." />;
  // Another company begins with all of its roles.
  return <Participation key={companyId} companyId={companyId} period={period} />;
});

const Participation = observer(function Participation({
  companyId,
  period,
}: {
  companyId: number;
  period: Period;
}) {
  // Until the answer comes the list is empty, which also keeps the role filter disabled.
  const roleList = useLoad(() => sellersStore.roleDetails(companyId), [companyId]);
  const allRoleDetail = roleList.answer ?? [];
  // People without a role give a null entry. It cannot be offered as a choice, yet it still counts
  // in the length compared below.
  const offered = allRoleDetail.filter((role) => role !== null);
  const [currentRoleDetail, setCurrentRoleDetail] = useState<string[]>([]);
  // An empty list means no condition on roles. With roles A and B, choosing both gives 2 < 2, so
  // the filter is dropped. With A, B and null, choosing both gives 2 < 3, so the filter stays and
  // leaves out the people without a role.
  const roles = currentRoleDetail.length < allRoleDetail.length ? currentRoleDetail : [];
  // biome-ignore lint/correctness/useExhaustiveDependencies: a list is compared by its content
  const overview = useLoad(
    () => (roleList.loaded ? sellersStore.overview(period.date, roles) : undefined),
    [roleList.loaded, period.date, JSON.stringify(roles)],
  );
  // The role list comes first, so its failure is told before that of the overview, and the retry
  // reloads just the load that failed. After the roles arrive the overview starts by itself, as
  // `roleList.loaded` is among its dependencies.
  const failed = [roleList, overview].find(({ errorMessage }) => errorMessage);
  // Figures of an earlier month or role choice are withheld while new ones are on their way.
  // Undefined makes the cards wait; after a failure they get an empty object instead and say that
  // nothing is available.
  const figures = overview.outdated || overview.busy ? undefined : overview.answer;
  return (
    <Center>
      <Paper sx={{ display: "flex", alignItems: "center", gap: 2, p: 2 }}>
        <PeriodNavigator showPicker period={period} />
        <VDivider />
        <AutoComplete
          label="Cargo"
          placeholder="Filtre por cargo"
          suggestions={offered}
          disabled={offered.length === 0}
          onChange={setCurrentRoleDetail}
        />
      </Paper>
      {failed?.errorMessage && <RetryAlert message={failed.errorMessage} onRetry={failed.reload} />}
      <FigureCards cards={CARDS} data={failed ? {} : figures} />
      <AccessChart points={figures?.dataChart} loading={!figures && !failed} />
      <Grids roles={roles} />
    </Center>
  );
});

function AccessChart({ points = [], loading }: { points?: SellerOverview["dataChart"]; loading: boolean }) {
  // Local to the chart: switching works on the points already loaded and sends no request.
  const [accumulate, setAccumulate] = useState(true);
  // Daily values 2, 0, 3 become 2, 2, 5.
  const totals = runningTotals(points.map(({ y }) => y));
  // Totals are matched to points by position, so both lists must keep the same order. The points
  // are copied, which leaves the loaded answer unchanged for when the switch goes off.
  const data = accumulate ? points.map((point, day) => ({ ...point, y: totals[day] })) : points;
  return (
    <ColumnChart
      title="Total de acessos"
      description="Quantidade total de acessos de diferentes usuários durante o mês"
      allowDecimals={false}
      loading={loading}
      toolBar={<Switch label="Acumular" fullWidth={false} checked={accumulate} onChange={setAccumulate} />}
      series={[{ name: "Acessos no dia", type: "line", data }]}
    />
  );
}

/**
 * An observer in its own right, because `gridFilters` reads the current vendor, merchant and
 * company from the stores during this render.
 */
const Grids = observer(function Grids({ roles }: { roles: string[] }) {
  const { registered, invited } = gridFilters(roles);
  // Shared by the two grids that use the `invited` condition, so a search term is looked up in the
  // same fields in both.
  const invitedFields = ["name", "cpf", "cnpj", "roleDetail"];
  return (
    <>
      <DataGridFetch
        title="Usuários com cadastro"
        store={sellersReportStore}
        filter={registered}
        searchableFields={["userId", "userName", "userCpf", "storeCnpj"]}
        height={500}
        orderBy="userId"
      >
        <DataGridColumn title="ID" field="userId" width={80} />
        <DataGridColumn title="CPF" field="userCpf" formatter={CpfFormatter} />
        <DataGridColumn title="Nome" field="userName" />
        <DataGridColumn title="E-mail" field="userEmail" />
        <DataGridColumn title="Telefone" field="userMobile" />
        <DataGridColumn title="Cargo" field="roleDetail" />
        <DataGridColumn title="Regional" field="storeCategoryName" />
        <DataGridColumn title="Filial" field="customStoreName" />
        <DataGridColumn title="CNPJ" field="storeCnpj" />
        <DataGridColumn title="Razão Social" field="storeName" />
        <DataGridColumn title="CPF N1" field="cpfN1" />
        <DataGridColumn title="Nome N1" field="nameN1" />
        <DataGridColumn title="CPF N2" field="cpfN2" />
        <DataGridColumn title="Nome N2" field="nameN2" />
        <DataGridColumn title="Último Acesso" field="userLastAccess" formatter="date" />
        <DataGridColumn title="Participa de campanha" field="userCampaignParticipate" />
      </DataGridFetch>
      <DataGridFetch
        title="Usuários aguardando cadastro"
        store={invitedUsersStore}
        filter={invited}
        searchableFields={invitedFields}
        height={500}
        orderBy="id desc"
      >
        <DataGridColumn title="CPF" field="cpf" formatter={CpfFormatter} />
        <DataGridColumn title="Nome" field="name" />
        <DataGridColumn title="Cargo" field="roleDetail" />
        <DataGridColumn title="CNPJ" field="cnpj" />
      </DataGridFetch>
      <DataGridFetch
        title="Participação por CNPJ"
        store={invitedUserStoresReportStore}
        filter={invited}
        searchableFields={invitedFields}
        height={500}
        orderBy="id desc"
      >
        <DataGridColumn title="CNPJ" field="cnpj" />
        <DataGridColumn title="Nome" field="storeName" />
        <DataGridColumn title="Quantidade usuários cadastrados" field="countUser" />
        <DataGridColumn title="CPF convidado" field="cpfPrincipal" />
        <DataGridColumn title="Convidado está cadastrado?" field="isPrincipal" />
      </DataGridFetch>
    </>
  );
});
