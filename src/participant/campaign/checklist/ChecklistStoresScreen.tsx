/*
 * Lists the stores for a chosen checklist, with a tab for each checklist, and sends a pressed
 * store to its evaluation route. The loads depend on each other: the configs give the tabs, and
 * the id under the current tab decides which stores are asked for. Both results live in
 * checklistsStore; only the tab's index is local.
 */
import { PageLoading, useLoad, useRouter } from "@trevon/core";
import dayjs from "dayjs";
import { ChecklistItem, EmptyMessage, LoadFailures } from "draft";
import { observer } from "mobx-react-lite";
import { useLayoutEffect, useState } from "react";
import { useScrolledPart } from "shared/hooks/useScrolledPart";
import { type ChecklistStore, checklistsStore } from "stores";
import { storeTitle } from "./storeTitle";
import { TabbedColumn } from "./TabbedColumn";

/** The stores that the participant looks after, with the last grade of each. */
export const ChecklistStoresScreen = observer(function ChecklistStoresScreen() {
  const router = useRouter();
  const [currentTab, setCurrentTab] = useState(0);
  const { configsResult, inMyStoresResult } = checklistsStore;
  // Undefined until the configs are there, and also when there are none; no stores are requested
  // then.
  const selectedConfig = configsResult?.[currentTab]?.id;
  const configs = useLoad(() => checklistsStore.configs(), []);
  // Depends on the id and not on the tab's index, so it also runs when the configs arrive while
  // the index stays 0.
  const stores = useLoad(
    () => (selectedConfig === undefined ? undefined : checklistsStore.inMyStores(selectedConfig)),
    [selectedConfig],
  );
  // Each checklist has grades of its own.
  useLayoutEffect(() => () => checklistsStore.assign({ inMyStoresResult: null }), [selectedConfig]);

  const startChecklist = (storeId: number) => router.push(`/checklist/${storeId}/${selectedConfig}`);

  if (!configsResult) return configs.errorMessage ? <LoadFailures /> : <PageLoading />;
  if (configsResult.length === 0) {
    return <EmptyMessage content={<strong>Nenhum checklist disponível</strong>} />;
  }
  return (
    <TabbedColumn
      labels={configsResult.map(({ description }) => description)}
      value={currentTab}
      onChange={setCurrentTab}
    >
      <LoadFailures />
      {!stores.errorMessage && <StoreList stores={inMyStoresResult} startChecklist={startChecklist} />}
    </TabbedColumn>
  );
});

interface Props {
  /**
   * Null while loading, and again after a change of tab, when the cleanup has emptied the result.
   */
  stores: ChecklistStore[] | null;
  startChecklist: (storeId: number) => void;
}

function StoreList({ stores, startChecklist }: Props) {
  // Stands above the early returns because hooks must run in the same order on every render, hence
  // the empty list in place of null.
  const [part, end] = useScrolledPart(stores ?? [], 100);
  if (!stores) return <PageLoading />;
  if (stores.length === 0) return <EmptyMessage content={<strong>Nenhuma loja encontrada</strong>} />;
  return (
    <>
      {part.map((store) => {
        // The first entry is taken as the latest. A store without one shows "-" and 100, in line
        // with StoreEvaluation, where an item without a status counts as SIM.
        const latest = store.checklists?.[0];
        return (
          <ChecklistItem
            key={store.id}
            primaryText={storeTitle(store)}
            secondaryText={`Avaliado em: ${latest ? dayjs(latest.created).format("DD/MM/YYYY") : "-"}`}
            percentage={latest ? latest.grade : 100}
            reminder={latest?.nextReminder}
            onClick={() => startChecklist(store.id)}
          />
        );
      })}
      {end}
    </>
  );
}
