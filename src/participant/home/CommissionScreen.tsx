/*
 * Shows how a participant's commission comes about: a ring chart comparing three results, a disc
 * with one percentage and a row for each indicator. The commission is requested when the screen
 * opens, but what is drawn comes from the store, so a result already held there appears at once.
 * Without indicators the screen falls back to loading, failure or an empty message, in that order.
 * The indicators themselves are handed on to rows that do their own formatting.
 */
import { PageError, PageLoading, useLoad } from "@trevon/core";
import { ActivityChart, NoInfoMessage } from "draft";
import { observer } from "mobx-react-lite";
import { tarvelCommissionsStore } from "stores";
import { makeStyles } from "tss-react/mui";
import { IndicatorRow, percentage } from "./IndicatorRow";

/**
 * The disc overlaps the chart through its negative left margin, and its left padding keeps the
 * text clear of the overlap. Both colours of its gradient stop at 20%, which makes a hard edge
 * instead of a blend.
 */
const useStyles = makeStyles()((theme) => ({
  root: {
    maxWidth: 500,
    margin: "0 auto",
    padding: theme.spacing(2),
    background: theme.palette.background.paper,
    fontSize: 14,
  },
  header: {
    display: "flex",
    alignItems: "baseline",
    justifyContent: "space-between",
    gap: theme.spacing(1),
    paddingBottom: theme.spacing(1),
    borderBottom: "1px solid #E0E0E0",
    color: "#6D6D6D",
    "& h1": { margin: 0, fontSize: 16, color: theme.palette.text.primary },
  },
  legend: {
    display: "flex",
    flexWrap: "wrap",
    justifyContent: "space-between",
    gap: theme.spacing(0, 1),
    padding: theme.spacing(1, 0),
    fontSize: 12,
  },
  // Wider than the text on the smallest phones.
  chart: { display: "flex", alignItems: "center", justifyContent: "center", margin: theme.spacing(0, -1) },
  disc: {
    display: "flex",
    flexDirection: "column",
    justifyContent: "center",
    width: 120,
    height: 120,
    marginLeft: -36,
    paddingLeft: 24,
    borderRadius: "50%",
    background: `linear-gradient(90deg, #E6E6E6 20%, ${theme.palette.primary.main} 20%)`,
    color: theme.palette.primary.contrastText,
    fontSize: 12,
    textAlign: "center",
    "& strong": { fontSize: 20 },
  },
  heading: { margin: theme.spacing(2, 0, 0), fontSize: 14 },
  hint: { margin: theme.spacing(0, 0, 2), color: theme.palette.text.secondary },
}));

/** What the participant's commission is made of. */
export const CommissionScreen = observer(function CommissionScreen() {
  // The theme is needed as well as the classes, because the third ring takes its colour from it.
  const { classes, theme } = useStyles();
  // The empty dependency list makes this load once for each time the screen is opened; the retry
  // button uses the same request through "reload".
  const { busy, errorMessage, reload } = useLoad(() => tarvelCommissionsStore.commission(), []);

  const summary = tarvelCommissionsStore.commissionResult;
  // The data is checked before the state of the request, so a result in the store stays visible
  // while a new one loads or after it fails. An empty list of indicators passes this check and
  // gives the screen without rows.
  if (!summary?.indicators) {
    if (busy) return <PageLoading />;
    if (errorMessage) return <PageError message={errorMessage} onRetry={reload} />;
    return <NoInfoMessage message="Ainda não há indicadores da sua comissão." />;
  }
  const { bestResult, teamAverage, personalResult, centervalue, rvvDsr } = summary;
  // Letter, colour and text of the legend. The letters repeat the categories passed to the chart
  // below and have to be changed together with them.
  const rings = [
    ["A", "#EE7A31", "Melhor resultado"],
    ["B", "#6ACFA3", "Média do time"],
    ["C", theme.palette.primary.main, "Resultado pessoal"],
  ];
  // A missing or zero number for the disc reads "0%" without decimals, while other values go
  // through the common format with two. The rows have no key but their index, which is enough as
  // long as their order stays the same.
  return (
    <div className={classes.root}>
      <header className={classes.header}>
        <h1>Cesta de indicadores</h1>
        Data de corte: {summary.dateCut}
      </header>
      <div className={classes.legend}>
        {rings.map(([letter, color, text]) => (
          <span key={letter}>
            <strong style={{ color }}>{letter}</strong> {text}
          </span>
        ))}
      </div>
      <div className={classes.chart}>
        <ActivityChart
          w={193}
          h={193}
          userScore={{
            bestResult,
            teamAverage,
            personalResult,
            recencyCategory: "A",
            frequencyCategory: "B",
            valueCategory: "C",
            score: centervalue,
          }}
        />
        <div className={classes.disc}>
          <strong>{rvvDsr ? percentage(rvvDsr) : "0%"}</strong>
          RVV + DSR
        </div>
      </div>
      <h2 className={classes.heading}>RESUMO DA COMISSÃO</h2>
      <p className={classes.hint}>As barras representam o % de atingimento de cada indicador</p>
      {summary.indicators.map((indicator, i) => (
        <IndicatorRow key={i} {...indicator} />
      ))}
    </div>
  );
});
