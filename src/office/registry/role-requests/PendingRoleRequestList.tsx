/*
 * Lists the undecided role requests, newest id first; a click on one opens its subpage, under the
 * same filter as the approval screen.
 */
import { DataGridColumn, DataGridFetch, useRouter } from "@trevon/core";
import { Span } from "components";
import { UNDECIDED_REQUESTS, userRoleRequestsStore } from "stores";

export function PendingRoleRequestList() {
  const router = useRouter();
  return (
    <Span>
      <DataGridFetch
        store={userRoleRequestsStore}
        filter={UNDECIDED_REQUESTS}
        orderBy="id desc"
        onItemClick={router.pushSubpage}
      >
        <DataGridColumn title="Id" field="id" width={50} />
        <DataGridColumn title="Data de Criação" field="created" formatter="dateTime" />
      </DataGridFetch>
    </Span>
  );
}
