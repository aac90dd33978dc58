/*
 * Shows the campaigns of a month and their participants in two tabs, below summary cards that
 * appear only when there is a current vendor. The page holds a single period and passes it down,
 * so the navigator in either grid moves the cards and both grids together, and the month survives
 * a change of tab. The grids fetch by filters built from the period's start and end, while the
 * cards load an overview by its date.
 */
import { Box } from "@mui/material";
import { DataGridColumn, DataGridFetch, RealmStore, useLoad, useRouter } from "@trevon/core";
import { CompanyOnly, GridTabs, ResumeCardBusy, Span } from "components";
import { CustomRealmOptions, LoadFailures, PeriodNavigator } from "draft";
import { observer } from "mobx-react-lite";
import { type Period, usePeriod } from "shared/period/Period";
import { campaignOverviewsReportStore, campaignsStore, campaignUsersReportStore, vendorsStore } from "stores";
import { hasOwnRegions, PARTICIPANT_ORDER, StoreAndSalesColumns } from "../common/ParticipantColumns";
import { resolveStatus } from "./resolveStatus";

interface Props {
  companyId: number;
  period: Period;
}

/** The campaigns of a month and those who took part in them. */
export function CampaignOverviewPage() {
  const period = usePeriod();
  return (
    <CompanyOnly>
      {(companyId) => (
        <Span vertical>
          <LoadFailures />
          {vendorsStore.currentVendor && <SummaryCards companyId={companyId} period={period} />}
          <GridTabs
            tabs={[
              { value: "CAMPAIGN", label: "Campanhas", page: <CampaignGrid {...{ companyId, period }} /> },
              {
                value: "CAMPAIGNUSER",
                label: "Participantes",
                page: <UserGrid {...{ companyId, period }} />,
              },
            ]}
          />
        </Span>
      )}
    </CompanyOnly>
  );
}

const SummaryCards = observer(function SummaryCards({ companyId, period: { date } }: Props) {
  // The load is used for its timing and its error; the figures come from
  // campaignsStore.overviewResult. After an error the cards get an empty object, so figures of an
  // earlier load are not shown as those of this month.
  const { errorMessage } = useLoad(() => campaignsStore.overview(companyId, date), [companyId, date]);
  const [points] = CustomRealmOptions.walletName();
  const [shortPoints] = CustomRealmOptions.walletShortName();
  // Without any value a card says that it is not available.
  const card = { data: errorMessage ? {} : campaignsStore.overviewResult, variant: "right" } as const;
  // Returns texts with placeholders, not finished values. The escaped dollar signs keep the data
  // expressions literal for the card, which receives data beside them, while who and shortPoints
  // are filled in here. For bestSeller the content begins with
  // ${data.bestSeller.sales.toLocaleString()}. Without the backslash, the expression would be
  // evaluated here, where no data exists.
  const best = (who: string) => ({
    content: `\${data.${who}.sales.toLocaleString()} ${shortPoints}`,
    leftFooter: `\${data.${who}.name} - \${data.${who}.cpf}`,
    leftFooterIcon: "person",
  });
  // Texts in double quotes need no backslash, because JavaScript fills placeholders only in
  // backtick strings. The footer of the delivered prizes is a backtick string for the sake of
  // points, so its data part is escaped.
  return (
    <Box
      sx={{
        display: "grid",
        gap: 2,
        gridTemplateColumns: { sm: "1fr 1fr", md: "repeat(4, minmax(0, 1fr))" },
      }}
    >
      <ResumeCardBusy
        {...card}
        title="Total de registros"
        content="${data.totalSales.toLocaleString()}"
        leftFooter="Considerando todos os status"
        icon="trending_up"
        leftFooterIcon="info"
      />
      <ResumeCardBusy {...card} title="Usuário mais premiado" icon="stars" {...best("bestSeller")} />
      <ResumeCardBusy
        {...card}
        title="Prêmios entregues"
        content="${data.totalRewards.count.toLocaleString()}"
        leftFooter={`Totalizando \${data.totalRewards.zerins.toLocaleString()} ${points}`}
        icon="card_giftcard"
        leftFooterIcon="attach_money"
      />
      <ResumeCardBusy
        {...card}
        title="Supervisor mais premiado"
        icon="work_outline"
        {...best("bestManager")}
      />
    </Box>
  );
});

const CampaignGrid = observer(function CampaignGrid({ companyId, period }: Props) {
  const router = useRouter();
  // Turns points into the amount shown: 1500 points at a quotation of 2 appear as 3000, without a
  // thousands separator. If the product is NaN, for instance because the quotation is undefined,
  // the column shows 0.
  const quotation = RealmStore.walletQuotation;
  // The bounds are crossed on purpose. For March, a campaign from 20 February to 5 March is
  // listed, as it begins before the month ends and ends after it starts; one that ended on 10
  // February is not. The status is worked out from the whole row, not from enabled alone, so
  // sorting by that field is turned off.
  return (
    <DataGridFetch
      disablePaper
      title="Campanhas ativas no mês"
      titleBar={<PeriodNavigator period={period} showPicker />}
      store={campaignOverviewsReportStore}
      orderBy="id desc"
      // Running in the month: begun before its end, and not ended before its start.
      filter={{ companyId, campaignStart: period.end, campaignEnd: period.start }}
      onItemClick={router.pushSubpage}
    >
      <DataGridColumn title="ID" field="id" width={80} />
      <DataGridColumn title="Nome" field="internalName" width={120} />
      <DataGridColumn title="Tipo" field="campaignType" />
      <DataGridColumn title="Elegibilidade" field="hasEligibility" width={120} renderer="boolean" />
      <DataGridColumn title="Registros validados" field="validatedSale" />
      <DataGridColumn title="Registros processando" field="processingSale" />
      <DataGridColumn title="Registros rejeitados" field="rejectedSale" />
      <DataGridColumn title="Total registros" field="countSale" />
      <DataGridColumn title="Total Vendedores" field="countSeller" />
      <DataGridColumn
        title="Pontos distribuídos"
        field="countPoint"
        formatter={(points) => (points * quotation || 0).toLocaleString("pt-BR", { useGrouping: false })}
      />
      <DataGridColumn title="Data Início" field="campaignStart" formatter="day" />
      <DataGridColumn title="Data Fim" field="campaignEnd" formatter="day" />
      <DataGridColumn
        title="Status"
        field="enabled"
        noSort
        pinned="right"
        render={(_, __, row) => resolveStatus(row)}
      />
    </DataGridFetch>
  );
});

const UserGrid = observer(function UserGrid({ companyId, period }: Props) {
  // Read once and given to both the shared columns and the UF column, so that they agree on
  // whether regions are shown.
  const ownRegions = hasOwnRegions();
  // Unlike in the campaign grid, the bounds are not crossed here: dateStart takes the start of the
  // period and dateEnd its end.
  return (
    <DataGridFetch
      disablePaper
      title="Usuários participantes no mês"
      titleBar={<PeriodNavigator period={period} showPicker />}
      store={campaignUsersReportStore}
      orderBy={PARTICIPANT_ORDER}
      filter={{ dateEnd: period.end, dateStart: period.start, companyId }}
    >
      <DataGridColumn title="Id" field="id" width={90} />
      <DataGridColumn title="Usuário" field="user" />
      <DataGridColumn title="CPF ou Código" field="username" width={120} />
      <DataGridColumn title="Nome Campanha" field="campaignName" />
      <StoreAndSalesColumns ownRegions={ownRegions} />
      <DataGridColumn title="Pontos" field="balance" width={90} />
      <DataGridColumn title="Data de aceite" field="agreementDate" formatter="date" />
      <DataGridColumn title="UF" field="uf" visible={ownRegions} />
    </DataGridFetch>
  );
});
