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
import type { ReactNode } from "react";
import { PageState, pageState } from "shared/hooks/useRequest";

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

  const open = async (isUnasked: boolean): Promise<M> => {
    const shown = page.outdated ? undefined : page.answer;
    // A new record that was saved meanwhile has its id by now.
    const wanted = id ?? shown?.id;
    if (wanted === undefined && !shown) store.init(newRecord);
    /** What was typed stays; and so does what was typed beside the record, unless that has changed or is asked for. */
    const choose = (read: M) =>
      shown?.isEdited || (isUnasked && shown?.isLike(read)) ? shown!.renew(read) : read;
    const record =
      wanted === undefined
        ? store.workingModel!
        : await store.open(wanted, { fresh: fresh || Boolean(shown), include, choose }).catch(explain);
    await load?.(record);
    return record;
  };
  const leave = () => {
    store.workingModel?.discardChanges();
    store.assign({ workingModel: null });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another record is loaded anew; what to do with it may be a new function at each drawing
  const page: Load<M> = useLoad(open, [store, id], leave);

  if (page.errorMessage && (!page.loaded || page.outdated)) {
    return <PageError message={page.errorMessage} onRetry={page.reload} />;
  }
  return (
    <Loaded load={page}>
      {(record) => (
        // Whoever comes back to a record that is still being paid or saved cannot press before its new state shows.
        <PageState value={pageState(page, [record])}>{children(record, page.reload)}</PageState>
      )}
    </Loaded>
  );
}
