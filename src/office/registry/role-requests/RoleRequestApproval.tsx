/*
 * Shows the undecided role requests in a grid where they can be approved or refused, one by one
 * from a row or together through ticks. Both ways end in the same handler, which asks with a full
 * description of the requests, sends their ids in one call and then refreshes the store. The roles
 * are loaded once beside the grid, to name the levels in the hierarchy column and in the question.
 * A request for several stores shows a button that opens them in a dialog.
 */
import { Skeleton } from "@mui/material";
import {
  DataGridColumn,
  DataGridFetch,
  type Model,
  messageOr,
  RowButton,
  type ScreenProps,
  TickColumn,
  toggled,
  UserStore,
  useLoad,
} from "@trevon/core";
import { Span } from "components";
import { LoadFailures, useAction } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import {
  realmRoleDetailsStore,
  UNDECIDED_REQUESTS,
  type UserRoleRequest,
  type UserSellerManager,
  userRoleRequestsStore,
} from "stores";
import { StoreHierarchyListItem } from "../stores/StoreHierarchyListItem";
import { DecidedRequests } from "./DecidedRequests";
import { type Decision, decisions } from "./decisions";
import { ManagedStoresDialog, SeeStoresButton } from "./ManagedStoresDialog";
import { ManagerHierarchyLines } from "./ManagerHierarchyLines";

type Request = Model<UserRoleRequest>;

/** The requests for a role that wait for the office, decided singly or in bulk. */
export const RoleRequestApproval = observer(function RoleRequestApproval({ match }: ScreenProps) {
  // The list holds the requests of all realms.
  const roles = useLoad(() => realmRoleDetailsStore.scope().rows(), []);
  // Ids only. Ticks may outlive their rows, so they are matched with the loaded requests before
  // use.
  const [marked, setMarked] = useState<number[]>([]);
  // Null keeps the stores dialog closed; a list of ids opens it.
  const [storeIds, setStoreIds] = useState<number[] | null>(null);
  const action = useAction();

  // The question lists the very requests whose ids are sent on agreement, so what is read is what
  // gets decided.
  const handleDecide = (decision: Decision, requests: UserRoleRequest[]) =>
    action.run({
      question: {
        title: decision.title,
        children: <DecidedRequests doing={decision.doing} requests={requests} roles={roles.answer} />,
        agreeButtonMessage: decision.agreement,
        disagreeButtonMessage: "Cancelar",
        maxWidth: "md",
      },
      asksAgain: true,
      send: () =>
        userRoleRequestsStore.manageValidation(
          decision.status,
          requests.map(({ id }) => id),
        ),
      success: { title: "Solicitação atualizada", message: decision.success },
      failure: (message) => ({
        message: messageOr(message, "Não foi possível concluir sua solicitação. Por favor, tente novamente."),
      }),
      // Decided requests no longer match the filter, so the rows held by the store are out of date
      // after a success.
      onSuccess: () => userRoleRequestsStore.reset([]),
      // Another user may have decided.
      onFailure: () => userRoleRequestsStore.readAgain(),
    });

  // Makes one button per possible decision, for the ticked requests above the grid and for a
  // single one in its row. The models are turned into plain objects at the click, so the question
  // describes them as they were then. No button works without requests, during an administrative
  // login or while a decision is running.
  const buttons = (requests: Request[]) =>
    decisions.map((offered) => (
      <RowButton
        key={offered.status}
        {...offered.button}
        disabled={requests.length === 0 || UserStore.adminLogin || action.busy}
        onClick={() =>
          handleDecide(
            offered,
            requests.map((request) => request.toJS()),
          )
        }
      />
    ));
  // Two or more stores become a button, as they would not fit the cell; one store, or none, goes
  // to the list item. The button counts processedStores but hands on the ids in stores, which the
  // dialog loads by itself.
  const workPlace = ({ attributes: { stores, processedStores } }: Request) =>
    processedStores && processedStores.length > 1 ? (
      <SeeStoresButton
        count={processedStores.length}
        kind="locais solicitados"
        onClick={() => setStoreIds(stores)}
      />
    ) : (
      <StoreHierarchyListItem store={processedStores?.[0]} sx={{ whiteSpace: "normal" }} />
    );
  // Without the roles no level can be named and the cell would look empty, so a skeleton stands
  // there until they are loaded.
  const hierarchy = (managers?: UserSellerManager[]) =>
    roles.busy ? (
      <Skeleton />
    ) : (
      <ManagerHierarchyLines userSellerManagers={managers} realmRoleDetails={roles.answer} />
    );

  // The control bar gets only ticked requests that are still loaded: with 5 and 9 ticked and 9
  // gone from the list, a bulk decision covers 5 alone.
  return (
    <Span vertical>
      <LoadFailures />
      <DataGridFetch
        style={{ minHeight: 400 }} // Its rows are high.
        store={userRoleRequestsStore}
        filter={UNDECIDED_REQUESTS}
        orderBy="id desc"
        searchableFields={["user.name", "user.cpf"]}
        showExport={false}
        chosenId={match.params.id}
        controlBar={buttons(userRoleRequestsStore.models.filter(({ id }) => marked.includes(id)))}
      >
        <TickColumn title="Marcar" ticked={marked} onToggle={(id) => setMarked(toggled(marked, id))} />
        <DataGridColumn title="Data do pedido" field="created" formatter="date" />
        <DataGridColumn title="Usuário" field="user.name" />
        <DataGridColumn title="CPF" field="user.cpf" formatter="cpf" />
        <DataGridColumn
          title="Local de trabalho solicitado"
          field="processedStores"
          width={200}
          render={(_, __, request) => workPlace(request)}
        />
        <DataGridColumn title="Cargo solicitado" field="realmRoleDetail.name" replaceBlank="-" />
        <DataGridColumn
          title="Hierarquia solicitada"
          field="userSellerManagers"
          width={180}
          render={hierarchy}
        />
        <DataGridColumn
          title="Reprovar/Aprovar"
          width={125}
          pinned="right"
          render={(_, __, request) => buttons([request])}
        />
      </DataGridFetch>
      <ManagedStoresDialog
        open={storeIds !== null}
        stores={storeIds ?? []}
        title="Locais solicitados:"
        onClose={() => setStoreIds(null)}
      />
      {action.dialogs}
    </Span>
  );
});
