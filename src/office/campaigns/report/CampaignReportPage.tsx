/*
 * Builds the report of one campaign from several independent requests. `RecordPage` fetches the
 * record, and the report then loads the status summary, the participation and the absent users
 * side by side, so each card shows its own progress or error. The summary serves both the funnel
 * and the counters. Campaigns that are not quizzes also get the sales charts, which load their own
 * data. The two grids at the end receive the campaign and do not wait for any of these answers.
 */
import { Box, Divider, Stack } from "@mui/material";
import { figure, type Load, ResourceLoader, type ScreenProps, useLoad } from "@trevon/core";
import { Center, CompanyOnly, FormSection, MicroCard, RecordPage, SpanProgress } from "components";
import { columnWidth } from "components/columns";
import { CustomRealmOptions, Loaded, PyramidChart, RichText } from "draft";
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import {
  type BudgetLimitChart,
  type CampaignModel,
  type CampaignRecord,
  type CampaignStatusResume,
  campaignsStore,
} from "stores";
import { CampaignFacts } from "./CampaignFacts";
import {
  BudgetChart,
  type ChartState,
  DailySalesProjectionChart,
  ParticipationEvolutionChart,
  TargetProgressChart,
} from "./charts";
import { counters, funnelStages, isQuiz } from "./figures";
import { NonParticipantGrid, ParticipantGrid } from "./reportGrids";

/** How a campaign is doing: whom it reaches, what they sell and what it costs. */
export const CampaignReportPage = ({ match }: ScreenProps) => (
  <CompanyOnly>
    {(companyId) => (
      <RecordPage store={campaignsStore} id={match.params.id} fresh>
        {(record) => <Report record={record} companyId={companyId} />}
      </RecordPage>
    )}
  </CompanyOnly>
);

/** Some of the page's twelve columns, for a chart that brings its own card. */
const Columns = ({ md, children }: { md: number; children: ReactNode }) => (
  <Box sx={{ display: "flex", "&&": { width: { xs: 1, md: columnWidth(md) } } }}>{children}</Box>
);

/**
 * Merges the loads behind one chart into a single state: it is loading while any is busy, and it
 * shows the first error found.
 */
function stateOf(...loads: Load<unknown>[]): ChartState {
  const failed = loads.filter(({ errorMessage }) => errorMessage);
  return {
    loading: loads.some(({ busy }) => busy),
    errorMessage: failed[0]?.errorMessage,
    // Repeats only the loads that failed. If the summary arrived but the absent users did not, a
    // retry asks for the absent users alone.
    onRetry: () => Promise.all(failed.map(({ reload }) => reload())),
  };
}

const Report = observer(function Report({ record, companyId }: { record: CampaignModel; companyId: number }) {
  const campaign = record.attributes;
  // Like the two loads below, it depends on the record object, so a newly fetched record brings
  // new figures.
  const resume = useLoad(() => record.statusResume(), [record]);
  const evolution = useLoad(() => record.participantsEvolution(), [record]);
  // Needed for the funnel only; `NonParticipantGrid` is given the campaign, not this answer.
  const absent = useLoad(() => record.resolveUserAudience(true), [record]);
  // The funnel needs both answers and stays empty until they are there. The chart gets the state
  // of the same two loads, so it can tell an empty funnel from one that is still loading or has
  // failed.
  const stages =
    resume.answer && absent.answer ? funnelStages(resume.answer, absent.answer, isQuiz(campaign)) : [];
  return (
    <Center>
      <CampaignFacts campaign={campaign} companyId={companyId} />
      <Columns md={8}>
        <PyramidChart
          {...stateOf(resume, absent)}
          title="Funil de audiência"
          subtitle="Veja a evolução da participação dos usuários"
          serieName="Usuários"
          span
          chartHeight={540}
          data={stages}
        />
      </Columns>
      <FormSection title="Resumo">
        <Stack direction="row" spacing={2} sx={{ alignItems: "center" }}>
          {campaign.picture && (
            <Box
              component="img"
              src={ResourceLoader.load(campaign.picture)}
              alt=""
              sx={{ width: 80, height: 80, objectFit: "contain" }}
            />
          )}
          <RichText>{campaign.description || "Campanha sem descrição"}</RichText>
        </Stack>
        <Divider />
        <Loaded load={resume} placeholder={<SpanProgress />}>
          {(figures) => figures && <Counters resume={figures} campaign={campaign} />}
        </Loaded>
      </FormSection>
      <ParticipationEvolutionChart
        {...stateOf(evolution)}
        data={evolution.answer ?? []}
        campaign={campaign}
      />
      {!isQuiz(campaign) && <SalesCharts record={record} />}
      <ParticipantGrid campaign={campaign} companyId={companyId} />
      <NonParticipantGrid campaign={campaign} companyId={companyId} />
    </Center>
  );
});

/**
 * A missing count is shown as 0. The prize total comes from a different field for a quiz than for
 * a sales campaign, and its fraction is cut off, not rounded: 1234.9 counts as 1234. Its suffix is
 * the first entry of the wallet's short name.
 */
function Counters({ resume, campaign }: { resume: CampaignStatusResume; campaign: CampaignRecord }) {
  return (
    <Box sx={{ display: "grid", gridTemplateColumns: "repeat(auto-fit, minmax(120px, 1fr))" }}>
      {counters(resume, campaign).map(([title, count]) => (
        <MicroCard key={title} title={title} value={figure(count ?? 0)} />
      ))}
      <MicroCard
        title="Total em prêmios"
        value={figure(Math.trunc((isQuiz(campaign) ? resume.quizZerins : resume.salesReward) ?? 0))}
        valueSufix={CustomRealmOptions.walletShortName()[0]}
      />
    </Box>
  );
}

/**
 * A component of its own because hooks cannot be called conditionally: as the report leaves it out
 * for a quiz, these three requests are not made there.
 */
function SalesCharts({ record }: { record: CampaignModel }) {
  const bands = useLoad(() => record.eligibilityChart(), [record]);
  const sales = useLoad(() => record.salesChart(), [record]);
  // The budget has no placeholder, so nothing holds its place while it loads and the chart simply
  // appears if there is a limit.
  const budget = useLoad(() => record.budgetLimit(), [record]);
  return (
    <>
      <Columns md={4}>
        <TargetProgressChart {...stateOf(bands)} data={bands.answer ?? []} />
      </Columns>
      <Columns md={8}>
        <DailySalesProjectionChart
          {...stateOf(sales)}
          data={sales.answer ?? []}
          campaign={record.attributes}
        />
      </Columns>
      <Loaded load={budget} placeholder={null}>
        {(series) => isLimited(series) && <BudgetChart series={series} />}
      </Loaded>
    </>
  );
}

/**
 * The answer is either a series of chart data or a list whose first entry is the text
 * "CampaignWithoutBudgetLimit". That marker, an empty list and a missing answer all give false,
 * and no chart is drawn. As a type guard it also narrows the union to what `BudgetChart` accepts.
 */
const isLimited = (series: CampaignModel["budgetLimitResult"]): series is BudgetLimitChart =>
  Boolean(series?.length) && series?.[0] !== "CampaignWithoutBudgetLimit";
