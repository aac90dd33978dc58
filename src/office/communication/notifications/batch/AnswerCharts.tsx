/*
 * Loads the results of a batch, counts them with countAnswers and draws the same buckets as
 * columns and as a ring. Both charts share one loading and error state, so a retry in either
 * reloads both.
 */
import { Box } from "@mui/material";
import { useLoad } from "@trevon/core";
import { ColumnChart, PieChart } from "draft";
import { type NotificationBatch, notificationStatsStore } from "stores";
import { countAnswers } from "./answers";

/** How the recipients answered; read again with every reading of the batch. */
export function AnswerCharts({ batch, typeKey }: { batch: NotificationBatch; typeKey: string }) {
  const { answer, loaded, errorMessage, reload } = useLoad(
    () => notificationStatsStore.getAll(batch.id),
    [batch],
  );
  // Before the results arrive this counts an empty list, giving 0 answers; the total is therefore
  // shown only once loaded. The mean is undefined for types other than RATE, and the ring then has
  // no description.
  const { buckets, answered, mean } = countAnswers(typeKey, answer ?? [], Boolean(batch.sendAt));
  const state = { loading: !loaded && !errorMessage, errorMessage, onRetry: reload, chartHeight: 320 };
  return (
    <Box sx={{ display: "grid", gridTemplateColumns: { md: "1fr 1fr" }, gap: 2 }}>
      <ColumnChart
        {...state}
        title="Quantidade de respostas"
        description={loaded ? `Total de respostas: ${answered}` : undefined}
        series={[{ name: "Quantidade", colorByPoint: true, data: buckets }]}
        allowDecimals={false}
        disabledLegend
        disablePercent
      />
      <PieChart
        {...state}
        title="Percentual de resposta"
        description={mean && `Score médio: ${mean}`}
        series={[{ name: "Porcentagem", innerSize: "50%", data: buckets }]}
        dataLabel
        noPeriod
      />
    </Box>
  );
}
