/*
 * Shows one batch with its counts, answers and recipients, and lets the user send or schedule it.
 * RecordPage reads the batch and passes it down with refresh; each reading is a new object, and
 * that identity drives the reload of the counts and the end of the polling. A confirmed send
 * starts polling, which runs until a later reading is no longer processing. The open dialog is
 * held in asking, so at most one of the two is shown.
 */
import Schedule from "@mui/icons-material/ScheduleOutlined";
import Send from "@mui/icons-material/SendOutlined";
import { Button, LinearProgress } from "@mui/material";
import { DateTimeFormatter, figure, type ScreenProps, UserStore, useLoad } from "@trevon/core";
import { Center, DetailLine, DetailLines, FormSection, RecordPage, VendorOnly } from "components";
import { Alert, RetryAlert, useAction } from "draft";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import {
  type NotificationBatch,
  notificationBatchesStore,
  notificationStatsStore,
  notificationsStore,
} from "stores";
import { AnswerCharts } from "./AnswerCharts";
import { hasScale } from "./answers";
import { NotificationBatchRecipients } from "./NotificationBatchRecipients";
import { ScheduleDialog } from "./ScheduleDialog";
import { SendDialog } from "./SendDialog";

/**
 * Milliseconds, so a batch being sent is read again every ten seconds.
 */
const POLLING = 10_000;

/**
 * Resolves to sent and not sent, in that order. The send dialog adds them up, so 0 and 120
 * announce 120 recipients; if either count fails, neither is known and the dialog cannot send.
 */
const countsOf = (id: number) =>
  Promise.all([
    notificationStatsStore.countSendNotifications(id),
    notificationStatsStore.countNotSendNotifications(id),
  ]);

/** One batch: the place to send or schedule it, and to follow its answers. */
export const NotificationBatchDetail = ({ match }: ScreenProps) => (
  <VendorOnly>
    {() => (
      <RecordPage store={notificationBatchesStore} id={match.params.id} fresh>
        {(batch, refresh) => <BatchPage batch={batch.attributes} refresh={refresh} />}
      </RecordPage>
    )}
  </VendorOnly>
);

interface Props {
  /** Another object with every reading. */
  batch: NotificationBatch;
  refresh: () => Promise<void>;
}

const BatchPage = observer(function BatchPage({ batch, refresh }: Props) {
  const { id, description, processing, sendAt, notificationSchedule, notificationType, notifications } =
    batch;
  const action = useAction();
  const [asking, setAsking] = useState<"send" | "schedule" | null>(null);
  // Depends on the batch object and not on its id, which stays the same: that way every poll also
  // renews the counts.
  const counts = useLoad(() => countsOf(batch.id), [batch]);
  const [sent, notSent] = counts.answer ?? [];

  // From a send on this page until a later reading finds the backend done.
  const [confirmed, setConfirmed] = useState<NotificationBatch>();
  // Right after the confirmation the batch is still the confirmed object, whose processing may be
  // false as it was read before the send; comparing the objects keeps the polling on until the
  // next reading. From then on processing decides. A page opened on a batch already in process has
  // nothing confirmed and does not poll.
  const isPolling = confirmed !== undefined && (confirmed === batch || processing);
  useEffect(() => {
    if (!isPolling) return;
    // The cleanup stops the timer when polling ends or the page is left. A refresh with a new
    // identity restarts the ten seconds, so it should stay the same between renders.
    const timer = setInterval(refresh, POLLING);
    return () => clearInterval(timer);
  }, [isPolling, refresh]);

  const handleConfirmSend = () => {
    setAsking(null);
    // Set before the request starts, so polling covers the time that the send itself takes. It
    // must be the object on screen now, as the comparison above relies on it.
    setConfirmed(batch);
    action.run({
      send: () => notificationsStore.send({ notificationBatchId: id }),
      success: { title: "Sucesso", message: "Notificações enviadas com sucesso!" },
      failure: { title: "Erro no envio de notificação" },
      onSuccess: refresh,
    });
  };
  const handleConfirmSchedule = (date: Date) =>
    action.run({
      send: () => notificationBatchesStore.schedule(id, date),
      success: { title: "Sucesso", message: `Notificação agendada para: ${DateTimeFormatter(date)}` },
      failure: { title: "Erro ao criar agendamento" },
      onSuccess: () => {
        // Closes on success only, unlike the send dialog: after a failure the chosen day and hour
        // are still there for another try.
        setAsking(null);
        refresh();
      },
    });

  // An empty title falls back too, not just a missing one. The send dialog shows the same text.
  const title = notifications?.[0]?.title || "Notificação com imagem";
  const scheduleLabel = notificationSchedule ? "Alterar Agendamento" : "Criar Agendamento";
  const typeKey = notificationType?.key ?? "";
  // Closes the buttons once the batch has been sent or is in process, and for an admin login
  // whatever the state. The send dialog gets it as well, so one that is already open is blocked
  // when a reading finds the batch sent.
  const disabled = Boolean(sendAt || processing) || UserStore.adminLogin;
  const button = { disabled, loading: action.busy, loadingPosition: "start" } as const;
  return (
    <Center>
      {!!processing && <LinearProgress aria-label="Enviando notificações" />}
      {!sendAt && notificationSchedule && (
        <Alert severity="info" icon>
          Envio automático agendado para <b>{DateTimeFormatter(notificationSchedule.scheduleDate)}</b>
        </Alert>
      )}
      {sendAt && (
        <Alert severity="success">
          Notificação foi enviada em <b>{DateTimeFormatter(sendAt)}</b>
        </Alert>
      )}
      <FormSection
        md={7}
        lg={6}
        span
        title={title}
        subtitle={[notificationType?.description, description].filter(Boolean).join(" - ")}
      >
        <Button {...button} variant="contained" startIcon={<Send />} onClick={() => setAsking("send")}>
          Enviar Agora
        </Button>
        <Button {...button} variant="outlined" startIcon={<Schedule />} onClick={() => setAsking("schedule")}>
          {scheduleLabel}
        </Button>
      </FormSection>
      <FormSection md={5} lg={6} span title="Resumo" subtitle="Dados de envio de Notificações">
        {counts.errorMessage && <RetryAlert message={counts.errorMessage} onRetry={counts.reload} />}
        <DetailLines>
          <DetailLine label="Notificações enviadas: " value={figure(sent)} />
          <DetailLine label="Notificações não enviadas: " value={figure(notSent)} />
        </DetailLines>
      </FormSection>
      {hasScale(typeKey) && <AnswerCharts batch={batch} typeKey={typeKey} />}
      {/* The rows tell their status, which the end of the sending changes. */}
      <NotificationBatchRecipients key={sendAt} batchId={id} />

      {asking === "send" && (
        <SendDialog
          title={title}
          message={notifications?.[0]?.message}
          recipients={counts.answer && counts.answer[0] + counts.answer[1]}
          disabled={disabled}
          onConfirm={handleConfirmSend}
          onClose={() => setAsking(null)}
        />
      )}
      {asking === "schedule" && (
        <ScheduleDialog
          title={scheduleLabel}
          busy={action.busy}
          onConfirm={handleConfirmSchedule}
          onClose={() => setAsking(null)}
        />
      )}
      {action.dialogs}
    </Center>
  );
});
