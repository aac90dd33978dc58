/*
 * Lists the messages of one batch with recipient, answer and status, latest first and 50 to a
 * page. It gets only the batch id and does not notice a change in the batch itself; the detail
 * page gives it a new key when sendAt changes, which mounts it again and so renews the statuses.
 */
import { DataGridColumn, DataGridFetch } from "@trevon/core";
import { notificationMessagesStore } from "stores";

export const NotificationBatchRecipients = ({ batchId }: { batchId: number }) => (
  <DataGridFetch
    store={notificationMessagesStore}
    filter={{ notificationBatchId: batchId }}
    orderBy="created desc"
    rowsPerPage={50}
    searchableFields={["user.id", "user.cpf", "user.name", "message"]}
    height={560}
  >
    <DataGridColumn title="ID" field="user.id" width={70} />
    <DataGridColumn title="CPF" field="user.cpf" width={120} />
    <DataGridColumn title="Usuário" field="user.name" />
    <DataGridColumn title="Título" field="title" width={160} />
    <DataGridColumn title="Mensagem" field="message" width={220} />
    <DataGridColumn title="Resposta do vendedor" field="result" replaceBlank="N/A" />
    <DataGridColumn title="Data de criação" field="created" formatter="dateTime" />
    <DataGridColumn title="Status" field="notificationStatus.description" />
  </DataGridFetch>
);
