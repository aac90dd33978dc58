import {
  type Attributes,
  type Collection,
  failureMessage,
  type Id,
  type Model,
  PageError,
  PageLoading,
} from "@trevon/core";
import { type ReactNode, useEffect, useEffectEvent, useState } from "react";

export interface Props<M extends Model> {
  store: Collection<M>;
  /** The record to show; without it a new one begins. */
  id?: Id;
  /** What a new record begins with. */
  newRecord?: Partial<Attributes<M>>;
  /** Loads what the page needs beside the record. */
  load?: (record: M) => Promise<unknown>;
  children: (record: M) => ReactNode;
}

/**
 * The page of one record: the working one of its store from entry until the page is left. Another `key`
 * begins anew.
 */
export default function RecordPage<M extends Model>({ store, id, newRecord, load, children }: Props<M>) {
  const [record, setRecord] = useState<M>();
  const [errorMessage, setErrorMessage] = useState<string | null>(null);

  const open = useEffectEvent(async () => {
    if (id === undefined) store.init(newRecord);
    const opened = id === undefined ? store.workingModel! : await store.open(id);
    await load?.(opened);
    return opened;
  });
  const leave = useEffectEvent(() => store.forget({ workingModel: null }));
  useEffect(() => {
    if (errorMessage !== null) return;
    let isHere = true;
    open().then(
      (opened) => isHere && setRecord(opened),
      (failure) => isHere && setErrorMessage(failureMessage(failure)),
    );
    return () => {
      isHere = false;
      leave();
    };
  }, [errorMessage]);

  if (record) return children(record);
  if (errorMessage === null) return <PageLoading />;
  return <PageError message={errorMessage} onRetry={() => setErrorMessage(null)} />;
}
