import { detailsOf, Failure, failureMessage, RouterStore, tellInFrame, whenLoginEnds } from "@trevon/core";
import { action, observable, runInAction } from "mobx";
import { assign } from "shared/assign";
import { type ValidationBatchModel as Batch, validationBatchesStore, vendorsStore } from "stores";
import { hasWarning } from "./figures";

export type RunAction = "summary" | "pay" | "process";

/** The runs that are going on, and those whose outcome has not been dismissed. They outlive their page. */
export const batchRuns = observable.array<BatchRun>([], { deep: false });
whenLoginEnds(() => batchRuns.clear());

let lastId = 0;

/** One action over several batches, strictly one after the other; the first failure ends it. */
export class BatchRun {
  readonly id = ++lastId;
  /** Another one may have been chosen by the time that the outcome is read. */
  readonly company = vendorsStore.currentVendor?.company?.name;
  @observable accessor done = 0;
  @observable accessor failure: string | null = null;

  constructor(
    readonly action: RunAction,
    readonly batches: readonly Batch[],
  ) {}

  /** The batch under way, or the one that failed. */
  get current(): Batch | undefined {
    return this.batches[this.done];
  }
  get isRunning() {
    return this.current !== undefined && this.failure === null;
  }
  get notSent() {
    return this.batches.slice(this.done + 1);
  }

  dismiss = action(() => batchRuns.remove(this));

  async sequenceBatch(send: (batch: Batch) => Promise<unknown>) {
    const page = RouterStore.pathname;
    const tellAway = tellInFrame();
    runInAction(() => batchRuns.push(this));
    let last: Promise<unknown> = Promise.resolve();
    for (const batch of this.batches) {
      // All batches count as being written from now on: else the page of one that waits would offer to pay it.
      const sendNext = async () => {
        await send(batch);
        runInAction(() => this.done++);
      };
      last = validationBatchesStore.asOneWrite(String(batch.id), last, sendNext);
    }
    try {
      await last;
    } catch (reason) {
      const message = failureMessage(reason);
      runInAction(() => {
        this.failure = message;
      });
      // Elsewhere nobody sees the list of the runs.
      if (RouterStore.pathname !== page) {
        const told = `Parou no lote ${this.current?.id}: ${message}`;
        tellAway(new Failure({ ...detailsOf(reason), message: told }));
      }
    }
    // Read them again: the next run chooses its batches by their figures.
    validationBatchesStore.reset([]);
  }
}

/** What the dialog of the runs is set to. */
export class RunOptions {
  @observable accessor open = false;
  @observable accessor budgetId: number | null = null;
  @observable accessor byIds = false;
  @observable accessor ids = "";
  @observable accessor key = "";
  @observable accessor onlyWarning = true;
  @observable accessor ignoreDuplicated = false;

  set = (fields: Partial<RunOptions>): void => assign(this, fields);
  close = () => this.set({ open: false, budgetId: null });

  /** Runs over those of the rows that are meant, from the last to the first. */
  startBatch(action: RunAction, rows: readonly Batch[]) {
    // Batches of another run of this action are left out: it would be carried out twice.
    const others = batchRuns.filter((run) => run.isRunning && run.action === action);
    const taken = new Set(others.flatMap(({ batches }) => batches.map(({ id }) => id)));
    // Typed payments are not processed: their refusal would end the run.
    const isTyped = (batch: Batch) => action === "process" && batch.g("manualInput");
    const chosen = rows.filter((batch) => this.#takes(batch) && !taken.has(batch.id) && !isTyped(batch));
    const run = new BatchRun(action, chosen.reverse());
    this.close();
    return run.sequenceBatch((batch) => {
      if (action === "summary") return batch.updateSummary(undefined, false);
      return action === "pay" ? batch.pay() : batch.process(this.ignoreDuplicated);
    });
  }

  #takes(batch: Batch) {
    // Whole numbers only: "1.234" or "1-5" must not pay batch 1.
    if (this.ids) return this.ids.split(",").some((id) => /^\s*\d+\s*$/.test(id) && Number(id) === batch.id);
    return (
      batch.g("monthlyBudgetId") === this.budgetId &&
      (!this.key || batch.g("key") === this.key) &&
      (!this.onlyWarning || hasWarning(batch))
    );
  }
}
