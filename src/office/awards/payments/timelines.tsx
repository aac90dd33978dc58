/*
 * Draws the timelines of manual payments: one for the steps of a batch, coloured by how far its
 * payments have come, and a small one with an event for each history entry. `lookOfStep` works out
 * colour and icon from the payments' step ids and statuses. A click on a step only hands its id to
 * `onFilter`, so the filtering is up to the parent.
 */
import { useLoad } from "@trevon/core";
import { Loaded, Timeline, TimelineEvent } from "draft";
import { MANUAL_PAYMENT_FAILED, type ManualPayment, manualPaymentStepsStore } from "stores";

type Progress = Pick<ManualPayment, "manualPaymentStepId" | "manualPaymentStatusId">;

const PLACES = 7;
const WAITING = { color: "#9E9E9E", icon: "hourglass_empty" };
const FAILED = { color: "#F44336", icon: "error_outline" };
const NOT_REACHED = { color: "#e6e1e1", icon: "hourglass_empty" };
const PASSED = { color: "#4CAF50", icon: "thumb_up_alt_outlined" };

/**
 * Step ids are compared as numbers, so they have to grow in the order of the steps. With healthy
 * payments at steps 2 and 4, both of these wait, step 3 is passed because a payment is beyond it,
 * and step 5 is not reached. A step that still holds a payment is never shown as passed.
 */
export function lookOfStep(stepId: number, payments: Progress[]) {
  if (payments.some((payment) => payment.manualPaymentStepId === stepId)) {
    return payments.some((payment) => payment.manualPaymentStatusId === MANUAL_PAYMENT_FAILED)
      ? FAILED
      : WAITING;
  }
  // Without payments `some` is false, so the step counts as not reached.
  return payments.some((payment) => payment.manualPaymentStepId > stepId) ? PASSED : NOT_REACHED;
}

interface Props {
  manualPayments: Progress[];
  onFilter: (stepId: number) => void;
}

/** How far the payments of a batch have come. */
export function ManualPaymentStepsTimeline({ manualPayments, onFilter }: Props) {
  const load = useLoad(() => manualPaymentStepsStore.scope().all(), []);
  return (
    <Loaded load={load}>
      {(steps) => (
        <Timeline variant="simple" minEvents={PLACES} placeholder>
          {steps
            .filter(({ key }) => key !== "END")
            .map(({ id, title }) => (
              <TimelineEvent
                key={id}
                title={title}
                action={{ onClick: () => onFilter(id) }}
                {...lookOfStep(id, manualPayments)}
              />
            ))}
        </Timeline>
      )}
    </Loaded>
  );
}

export const ManualPaymentHistoryTimeline = ({ history }: { history?: unknown[] | null }) => (
  <Timeline variant="small" minEvents={PLACES} placeholder>
    {history?.map((_, position) => (
      <TimelineEvent key={position} title="Iniciado" {...WAITING} />
    ))}
  </Timeline>
);
