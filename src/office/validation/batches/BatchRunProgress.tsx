/*
 * Shows one batch run as an alert whose colour, text and progress bar follow the state of that
 * run. The component writes the heading and the bar, and `story` turns the counters, the current
 * batch and the failure into the sentence between them.
 */
import { Alert, LinearProgress } from "@mui/material";
import { observer } from "mobx-react-lite";
import type { ValidationBatchModel as Batch } from "stores";
import type { BatchRun } from "./BatchRun";

const NAMES = { summary: "Resumo", pay: "Pagamento", process: "Processamento" };

const idsOf = (batches: readonly Batch[]) => batches.map(({ id }) => id).join(", ");

function story({ action, batches, done, current, failure, notSent }: BatchRun) {
  // An empty choice is answered first; it would otherwise read as "0 de 0 concluídos ()".
  if (batches.length === 0) {
    const typed = action === "process" ? " Pagamentos digitados não são processados." : "";
    return `nenhum lote livre desta página corresponde à escolha.${typed}`;
  }
  const count = `${done} de ${batches.length}`;
  if (!current) return `${count} concluídos (${idsOf(batches)}).`;
  if (failure === null) return `${count} concluídos, enviando o lote ${current.id}...`;
  // The line break shows because the alert is styled with `pre-line`. A failure on the last batch
  // leaves nothing unsent, and this part is then dropped.
  const rest = notSent.length > 0 ? `\nNão enviados: ${idsOf(notSent)}.` : "";
  return `${count} concluídos.\nParou no lote ${current.id}: ${failure}${rest}`;
}

export const BatchRunProgress = observer(function BatchRunProgress({ run }: { run: BatchRun }) {
  const { isRunning, failure, done, batches } = run;
  return (
    <Alert
      severity={failure !== null ? "error" : isRunning || done === 0 ? "info" : "success"}
      onClose={isRunning ? undefined : run.dismiss}
      sx={{ flexShrink: 0, whiteSpace: "pre-line", "& .MuiAlert-message": { flex: 1 } }}
    >
      <b>
        {NAMES[run.action]} de lotes, {run.company}:
      </b>{" "}
      {story(run)}
      {isRunning && (
        <LinearProgress
          color="secondary"
          variant="determinate"
          value={(100 * done) / batches.length}
          aria-label="Lotes concluídos"
          sx={{ mt: 1 }}
        />
      )}
    </Alert>
  );
});
