/*
 * Lists the cones still waiting for delivery and confirms all ticked ones in a single request.
 * Ticks are kept here as ids, apart from the rows, so each outcome of a send has to decide whether
 * they stay. After every send the store is cleaned, whatever the outcome.
 */
import Approve from "@mui/icons-material/DoneAll";
import { Badge, IconButton } from "@mui/material";
import { DataGridColumn, DataGridFetch, TickColumn, toggled, UserStore } from "@trevon/core";
import { EditButton } from "components";
import { useAction } from "draft";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { AWARD_STATUS, CONE_AWARD_ID, awardExchangeApprovalsStore as store } from "stores";
import { deliveryTexts } from "./delivery";

/**
 * Both conditions sit in one entry and must hold together: the status is new and the award is the
 * cone.
 */
const waiting = {
  or: [{ awardStatusId: { inq: [AWARD_STATUS.new] }, awardOption: { award: { id: CONE_AWARD_ID } } }],
};

/** Cones need no voucher, so that many deliveries are confirmed at once. */
export const ConeAwardDeliveryList = observer(function ConeAwardDeliveryList() {
  const action = useAction();
  // Ids stand in the order of ticking, and are sent in that order.
  const [marked, setMarked] = useState<number[]>([]);
  // True while the store writes something that this mount's action did not send. The effect below
  // returns its reset as a cleanup, so the ticks go when that write ends, not when it begins.
  const isTaken = !action.isSending && store.isWriting();
  // When a delivery from an earlier visit ends, its rows are gone: their ticks must not be sent again.
  useEffect(() => (isTaken ? () => setMarked([]) : undefined), [isTaken]);
  const handleApprove = () =>
    action.run({
      ...deliveryTexts,
      // Cleaning in finally makes the list read again after a refusal too, so that it shows what
      // the server now holds.
      send: () => store.confirmDelivery(marked).finally(() => store.clean()),
      onSuccess: () => setMarked([]),
      // Without an answer the confirmation may still have arrived, so the ticks are dropped as
      // after a success. A plain refusal has no handler here: its ticks stay for another try.
      onUnanswered: () => setMarked([]),
    });
  return (
    <>
      <DataGridFetch
        store={store}
        filter={waiting}
        orderBy="id asc"
        searchableFields={["awardOption.award.name", "user.name", "awardOption.award.awardMethod.key"]}
        controlBar={
          <IconButton
            color="primary"
            aria-label="Aprovar"
            title="Aprovar"
            disabled={marked.length === 0 || UserStore.adminLogin || store.isWriting()}
            onClick={handleApprove}
          >
            <Badge color="secondary" badgeContent={marked.length}>
              <Approve />
            </Badge>
          </IconButton>
        }
      >
        <DataGridColumn
          title="Editar"
          width={100}
          noExport
          render={(_, __, { id }) => <EditButton id={id} />}
        />
        <TickColumn
          title="Marcar"
          width={100}
          ticked={marked}
          onToggle={(id) => setMarked((ids) => toggled(ids, id))}
        />
        <DataGridColumn title="Id" field="id" width={70} />
        <DataGridColumn title="Input" field="input" />
        <DataGridColumn title="Nome Prêmio" field="awardOption.award.name" />
        <DataGridColumn title="Valor" field="awardOption.option" />
        <DataGridColumn title="Descrição" field="awardStatus.description" />
        <DataGridColumn title="Usuário" field="user.name" />
        <DataGridColumn title="Telefone" field="user.mobile" />
        <DataGridColumn title="E-mail Usuário" field="input" />
        <DataGridColumn title="Data" field="created" formatter="dateTime" />
      </DataGridFetch>
      {action.dialogs}
    </>
  );
});
