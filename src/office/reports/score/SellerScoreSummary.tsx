/*
 * Draws the average score, the number of graded sellers and their charts, with the ranking of
 * sellers underneath. The current vendor or merchant yields a pair of ids, and the summary and the
 * ranking are both asked for with it. The ranking stands outside the summary's load, so a summary
 * that fails does not take it away.
 */
import { CircularProgress, Grid, Paper, Stack, Typography } from "@mui/material";
import { figure, twoDecimals, useLoad } from "@trevon/core";
import { Loaded } from "draft";
import { observer } from "mobx-react-lite";
import { PLATFORM_COMPANY } from "shared/companies";
import { dataAnalyticsStore, merchantsStore, type SellerScores, vendorsStore } from "stores";
import { UserScoreCharts } from "./UserScoreCharts";
import { UserScoreReport } from "./UserScoreReport";

/** The grades of a vendor's sellers; for a merchant, those that its own sellers have on the whole platform. */
export const SellerScoreSummary = observer(function SellerScoreSummary() {
  const { currentVendor } = vendorsStore;
  const companyId = currentVendor?.companyId ?? PLATFORM_COMPANY;
  // A vendor sends its own company and null here; a merchant sends the platform's company and its
  // own id. With neither, the request covers the platform's company without a merchant.
  const merchantId = currentVendor ? null : (merchantsStore.currentMerchant?.id ?? null);
  const summary = useLoad(() => dataAnalyticsStore.scores(companyId, merchantId), [companyId, merchantId]);
  // An answer of null becomes an empty object, because Figures takes absent scores for a load that
  // still runs and would keep its spinners turning.
  return (
    <Stack spacing={2} sx={{ p: 2 }}>
      <Typography variant="h6" component="h2">
        Resumo de vendedores ativos
      </Typography>
      <Loaded load={summary} placeholder={<Figures />}>
        {(scores) => <Figures scores={scores ?? {}} />}
      </Loaded>
      <Typography variant="h6" component="h2">
        Total de vendedores
      </Typography>
      <UserScoreReport companyId={companyId} merchantId={merchantId} />
    </Stack>
  );
});

/**
 * Absent scores leave the texts undefined, while an empty object gives "0,00" and 0.
 */
const Figures = ({ scores }: { scores?: Partial<SellerScores> }) => (
  <Grid container spacing={2}>
    <FigureCard caption="Score médio" text={scores && twoDecimals(scores.averageScore ?? 0)} />
    <FigureCard caption="Vendedores avaliados" text={scores && figure(scores.qtdSellers ?? 0)} />
    <UserScoreCharts scores={scores} />
  </Grid>
);

/**
 * Only a missing text brings the spinner, so "0" is shown as a figure. The fixed height keeps the
 * card from jumping when one replaces the other.
 */
const FigureCard = ({ caption, text }: { caption: string; text?: string }) => (
  <Grid size={6}>
    <Paper sx={{ p: 2, textAlign: "center" }}>
      <Typography
        component="div"
        sx={{ display: "grid", placeItems: "center", height: 50, fontSize: 33, fontWeight: 700 }}
      >
        {text ?? <CircularProgress size={32} aria-label="Carregando..." />}
      </Typography>
      <Typography color="textSecondary">{caption}</Typography>
    </Paper>
  </Grid>
);
