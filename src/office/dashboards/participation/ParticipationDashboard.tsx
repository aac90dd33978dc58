import { Alert, Button, Paper } from "@mui/material";
import { CpfFormatter, DataGridColumn, DataGridFetch, Listener } from "@trevon/core";
import { Center, ResumeCardBusy } from "components";
import { AutoComplete, ColumnChart, NoInfoMessage, PeriodNavigator, Switch, VDivider } from "draft";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import {
  invitedUserStoresReportStore,
  invitedUsersStore,
  merchantsStore,
  sellersReportStore,
  sellersStore,
  vendorsStore,
} from "stores";
import { makeStyles } from "tss-react/mui";
import { gridFilters, Participation, runningTotals } from "./Participation";

interface Props {
  participation: Participation;
}

const useStyles = makeStyles()((theme) => ({
  header: { display: "flex", alignItems: "center", gap: theme.spacing(2), padding: theme.spacing(2) },
  cards: {
    display: "grid",
    gap: theme.spacing(2),
    [theme.breakpoints.up("sm")]: { gridTemplateColumns: "repeat(2, minmax(0, 1fr))" },
    [theme.breakpoints.up("md")]: { gridTemplateColumns: "repeat(4, minmax(0, 1fr))" },
  },
  grid: { height: 500 },
}));

/** How the people of the company's networks took up the programme in one month. */
export const ParticipationDashboard = observer(function ParticipationDashboard() {
  const { classes } = useStyles();
  const [participation] = useState(() => new Participation());
  useEffect(() => {
    participation.load();
  }, [participation]);

  const company = vendorsStore.currentVendor ?? merchantsStore.currentMerchant;
  const { failure, retry } = participation;
  return (
    <Center>
      <Listener value={company} onChange={participation.load} />
      {company ? (
        <>
          <Filters participation={participation} />
          {failure && (
            <Alert
              severity="error"
              action={
                <Button color="inherit" onClick={retry}>
                  Tentar novamente
                </Button>
              }
            >
              {failure}
            </Alert>
          )}
          <div className={classes.cards}>
            <Cards participation={participation} />
          </div>
          <AccessChart />
          <Grids participation={participation} />
        </>
      ) : (
        <NoInfoMessage message="Escolha uma empresa para continuar." />
      )}
    </Center>
  );
});

const Filters = observer(function Filters({ participation }: Props) {
  const { classes } = useStyles();
  const { currentDate, companyId, hasRoles, allRoleDetail, showMonth, showRoles } = participation;
  const roles = hasRoles ? allRoleDetail.filter((role) => role !== null) : [];
  return (
    <Paper className={classes.header}>
      <PeriodNavigator
        showPicker
        currentSelection={currentDate}
        onChange={showMonth}
        onBack={() => showMonth(currentDate.subtract(1, "month"))}
        onNext={() => showMonth(currentDate.add(1, "month"))}
      />
      <VDivider />
      <AutoComplete
        // The roles of another company begin without a choice.
        key={companyId}
        label="Cargo"
        placeholder="Filtre por cargo"
        suggestions={roles}
        disabled={roles.length === 0}
        onChange={showRoles}
      />
    </Paper>
  );
});

// biome-ignore-start lint/suspicious/noTemplateCurlyInString: the cards fill them in
const Cards = observer(function Cards({ participation }: Props) {
  const common = {
    // Without an answer the cards say so instead of waiting.
    data: participation.failure ? {} : sellersStore.overviewResult,
    variant: "right",
    leftFooterIcon: "info",
  } as const;
  return (
    <>
      <ResumeCardBusy
        {...common}
        title="Usuários convidados"
        content="${data.invited.toLocaleString()}"
        leftFooter="Lista de funcioários definida pela rede"
        icon="person"
      />
      <ResumeCardBusy
        {...common}
        title="Com cadastro"
        content="${data.total.toLocaleString()}"
        leftFooter="Percentual: ${data.invitedPercentage.toLocaleString()}%"
        icon="person"
      />
      <ResumeCardBusy
        {...common}
        title="Com acesso no mês"
        content="${data.withAccessLog.toLocaleString()}"
        leftFooter="Percentual: ${data.withAccessLogPercentage.toLocaleString()}%"
        icon="how_to_reg"
      />
      <ResumeCardBusy
        {...common}
        title="Com aceite campanha no mês"
        content="${data.withCampaignUser.toLocaleString()}"
        leftFooter="Percentual: ${data.withCampaignUserPercentage.toLocaleString()}%"
        icon="assignment_turned_in"
      />
    </>
  );
});
// biome-ignore-end lint/suspicious/noTemplateCurlyInString: the cards fill them in

const AccessChart = observer(function AccessChart() {
  const [accumulate, setAccumulate] = useState(true);
  const points = sellersStore.overviewResult?.dataChart ?? [];
  return (
    <ColumnChart
      title="Total de acessos"
      description="Quantidade total de acessos de diferentes usuários durante o mês"
      allowDecimals={false}
      loading={sellersStore.busy()}
      toolBar={<Switch label="Acumular" fullWidth={false} checked={accumulate} onChange={setAccumulate} />}
      series={[{ name: "Acessos no dia", type: "line", data: accumulate ? runningTotals(points) : points }]}
    />
  );
});

const Grids = observer(function Grids({ participation }: Props) {
  const { classes } = useStyles();
  const { registered, invited } = gridFilters(participation.chosenRoles);
  const invitedFields = ["name", "cpf", "cnpj", "roleDetail"];
  return (
    <>
      <div className={classes.grid}>
        <DataGridFetch
          title="Usuários com cadastro"
          store={sellersReportStore}
          filter={registered}
          searchableFields={["userId", "userName", "userCpf", "storeCnpj"]}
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
      </div>
      <div className={classes.grid}>
        <DataGridFetch
          title="Usuários aguardando cadastro"
          store={invitedUsersStore}
          filter={invited}
          searchableFields={invitedFields}
          orderBy="id desc"
        >
          <DataGridColumn title="CPF" field="cpf" formatter={CpfFormatter} />
          <DataGridColumn title="Nome" field="name" />
          <DataGridColumn title="Cargo" field="roleDetail" />
          <DataGridColumn title="CNPJ" field="cnpj" />
        </DataGridFetch>
      </div>
      <div className={classes.grid}>
        <DataGridFetch
          title="Participação por CNPJ"
          store={invitedUserStoresReportStore}
          filter={invited}
          searchableFields={invitedFields}
          orderBy="id desc"
        >
          <DataGridColumn title="CNPJ" field="cnpj" />
          <DataGridColumn title="Nome" field="storeName" />
          <DataGridColumn title="Quantidade usuários cadastrados" field="countUser" />
          <DataGridColumn title="CPF convidado" field="cpfPrincipal" />
          <DataGridColumn title="Convidado está cadastrado?" field="isPrincipal" />
        </DataGridFetch>
      </div>
    </>
  );
});
