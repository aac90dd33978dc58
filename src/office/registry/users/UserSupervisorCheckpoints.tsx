/*
 * Lists the checkpoints now in force in which the shown user is a manager. Clicking a row keeps a
 * plain copy of the checkpoint in state, which opens a dialog with a second grid. That grid holds
 * the stores the user manages there, with the sales counted for that checkpoint.
 */
import { DataGridColumn, DataGridFetch } from "@trevon/core";
import { Dialog } from "draft";
import { useState } from "react";
import { type Checkpoint, checkpointsStore, customStoreManagersStore, type Sale } from "stores";
import { ofShownUser } from "./ofShownUser";

/** The checkpoints in force in which the user is a manager, and behind each the stores managed there. */
export const UserSupervisorCheckpoints = ofShownUser(function UserSupervisorCheckpoints({ user }) {
  // Taken once on mount, so the filter keeps the same instant across renders. A checkpoint matches
  // if it has started and its end is either still ahead or null, which means open-ended.
  const [now] = useState(() => new Date().toISOString());
  const [opened, setOpened] = useState<Checkpoint | null>(null);
  return (
    <>
      <DataGridFetch
        store={checkpointsStore}
        filter={{
          start: { lte: now },
          or: [{ end: { gte: now } }, { end: null }],
          changeCheckpoints: { change: { managers: { userId: user.id } } },
        }}
        orderBy="id desc"
        searchableFields={["all"]}
        controlBar="Supervisor"
        showExport={false}
        height={450}
        onItemClick={(_, checkpoint) => setOpened(checkpoint.toJS())}
      >
        <DataGridColumn title="Fornecedor" field="company.name" />
        <DataGridColumn title="Descrição" field="description" />
      </DataGridFetch>
      <Dialog
        open={opened !== null}
        title={opened?.description}
        fullWidth
        maxWidth="lg"
        onClose={() => setOpened(null)}
      >
        {opened && <ManagedStores key={opened.id} userId={user.id} checkpoint={opened} />}
      </Dialog>
    </>
  );
});

/**
 * Finds the stores through the manager entries that belong to both this user and one of the
 * checkpoint's changes. A checkpoint without changes gives an empty id list.
 */
function ManagedStores({ userId, checkpoint }: { userId: number; checkpoint: Checkpoint }) {
  const changeIds = checkpoint.changes?.map(({ id }) => id) ?? [];
  // Counts only the sales of this checkpoint: for checkpoint 7, sales with checkpoint ids 7, 7 and
  // 9 give 2. A store without sales gives 0.
  const countSales = (sales?: Sale[]) =>
    sales?.filter(({ checkpointId }) => checkpointId === checkpoint.id).length ?? 0;
  return (
    <DataGridFetch
      store={customStoreManagersStore}
      filter={{ manager: { userId, changeId: { inq: changeIds } } }}
      orderBy="id desc"
      searchableFields={["customStore.key", "customStore.name"]}
      showExport={false}
      disablePaper
      height={650}
    >
      <DataGridColumn title="Código" field="customStore.key" />
      <DataGridColumn title="Nome Loja" field="customStore.name" />
      <DataGridColumn title="DDD" field="customStore.ddd" />
      <DataGridColumn title="Estado" field="customStore.stateInitials" />
      <DataGridColumn title="Vendas" field="customStore.store.sales" formatter={countSales} />
    </DataGridFetch>
  );
}
