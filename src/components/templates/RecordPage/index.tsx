import {
  type Attributes,
  type Collection,
  detailsOf,
  type Id,
  type Load,
  type Model,
  type OpenOptions,
  PageError,
  useLoad,
} from "@trevon/core";
import Loaded from "draft/molecules/Loaded";
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { assign } from "shared/assign";
import { PageBusy } from "shared/hooks/useRequest";

export interface Props<M extends Model> extends OpenOptions {
  store: Collection<M>;
  /** The record to show; without it a new one begins. */
  id?: Id;
  /** What a new record begins with. */
  newRecord?: Partial<Attributes<M>>;
  /** In place of "Registro não encontrado.". */
  missingMessage?: string;
  /** Loads what the page needs beside the record. */
  load?: (record: M) => Promise<unknown>;
  /** `reload` asks for the record again; the page, and what was typed into it, stays until the answer is there. */
  children: (record: M, reload: () => Promise<void>) => ReactNode;
}

/**
 * The page of one record: the working one of its store from entry until the page is left, when what was not
 * saved is dropped. Another `key` begins anew.
 */
export default function RecordPage<M extends Model>(props: Props<M>) {
  const { store, id, newRecord, fresh, include, missingMessage, load, children } = props;

  const explain = (failure: unknown): never => {
    throw missingMessage && detailsOf(failure).statusCode === 404 ? new Error(missingMessage) : failure;
  };

  const open = async (isUnasked: boolean, shown?: M): Promise<M> => {
    // A new record that was saved meanwhile has its id by now.
    const wanted = id ?? shown?.id;
    if (wanted === undefined && !shown) store.init(newRecord);
    if (shown && wanted !== undefined) assign(shown, { isOutdated: true });
    const record =
      wanted === undefined
        ? store.workingModel!
        : await store.open(wanted, { fresh, include, shown, isUnasked }).catch(explain);
    // The list's row is older than this answer, and must not be opened in its place next time.
    if (shown && shown !== record) store.drop(shown);
    await load?.(record);
    return record;
  };
  const leave = () => {
    store.workingModel?.discardChanges();
    store.forget({ workingModel: null });
  };
  const page: Load<M> = useLoad(
    (isUnasked) => open(isUnasked, page.outdated ? undefined : page.answer),
    [store, id],
    leave,
  );

  if (page.errorMessage && (!page.loaded || page.outdated)) {
    return <PageError message={page.errorMessage} onRetry={page.reload} />;
  }
  return (
    <Loaded load={page}>
      {(record) => (
        <BusyWhileSent record={record} isReading={page.busy}>
          {children(record, page.reload)}
        </BusyWhileSent>
      )}
    </Loaded>
  );
}

/** Whoever comes back to a record that is still being paid or saved cannot press again before its new state shows. */
const BusyWhileSent = observer(
  ({ record, isReading, children }: { record: Model; isReading: boolean; children: ReactNode }) => (
    <PageBusy value={record.isWriting || isReading || record.isOutdated}>{children}</PageBusy>
  ),
);
