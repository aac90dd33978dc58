/*
 * Shows one store's checklist with a tab for each evaluator, and lets the participant change and
 * send their own answers. One StoreEvaluation holds the state of the visit and the handlers, while
 * the answers sit in the shared checklistsStore, from where the observers here read them. The
 * visit has to be open by the time load checks it, or load gives up without storing the own
 * answers. Saving goes from the footer to the confirm dialog, and from there to handleSave, which
 * leaves the screen once it succeeds.
 */
import { Alert } from "@mui/material";
import { PageLoading, useLoad, useParams, useRouter } from "@trevon/core";
import { ModalBusy, SpanProgress } from "components";
import { ChecklistItem, ConfirmDialog, EmptyMessage, FooterBar, Input, LoadFailures } from "draft";
import { observer } from "mobx-react-lite";
import { useLayoutEffect, useState } from "react";
import { useOverrideBack } from "shared/hooks/useAppBar";
import { checklistsStore } from "stores";
import { AnswerDrawer } from "./AnswerDrawer";
import { ChecklistGroupPanel } from "./ChecklistGroupPanel";
import { StoreEvaluation } from "./StoreEvaluation";
import { storeTitle } from "./storeTitle";
import { TabbedColumn } from "./TabbedColumn";

/** The checklist of one store, with a tab for each who has evaluated it. */
export const ChecklistEvaluationScreen = observer(function ChecklistEvaluationScreen() {
  const router = useRouter();
  const { id, configId } = useParams();
  // The initializer runs on the first render only, so the tab, the flags and the remark survive
  // later renders. Route parameters are strings, hence the parsing in base 10.
  const [evaluation] = useState(
    () => new StoreEvaluation(Number.parseInt(id!, 10), Number.parseInt(configId!, 10), router),
  );
  // open returns the function that ends the visit, and React runs it as the cleanup when the
  // screen unmounts.
  useLayoutEffect(evaluation.open, []);
  useOverrideBack(evaluation.handleCancel);
  // A change of tab runs load again; load takes the tab from the evaluation itself.
  const { errorMessage } = useLoad(evaluation.load, [evaluation.currentTab]);

  const { byStoreResult } = checklistsStore;
  // The tabs need the list of evaluators. Once that is there, a later failure keeps the tabs and
  // shows inside the column.
  if (!byStoreResult) return errorMessage ? <LoadFailures /> : <PageLoading />;
  const { store, users } = byStoreResult;
  // load stops at a tab without an evaluator, so without this check an empty list would leave the
  // progress bar standing for good.
  if (users.length === 0) return <EmptyMessage content={<strong>Nenhuma avaliação disponível</strong>} />;

  const { checklist, editable } = evaluation;
  return (
    <>
      <TabbedColumn
        labels={users.map(({ name }) => name)}
        value={evaluation.currentTab}
        onChange={evaluation.changeTab}
      >
        <ChecklistItem
          primaryText={storeTitle(store)}
          secondaryText={store.rawAddress}
          percentage={evaluation.percentage}
        />
        <LoadFailures />
        {checklist
          ? checklist.groups.map((group, i) => (
              <ChecklistGroupPanel
                key={group.id}
                group={group}
                first={i === 0}
                onClick={evaluation.handleClick}
                clean={evaluation.handleClean}
                editable={editable}
              />
            ))
          : !errorMessage && <SpanProgress />}
      </TabbedColumn>
      <FooterBar
        label="Salvar avaliação"
        disabled={!editable || !checklist}
        onClick={evaluation.handleConfirm}
        secondaryButton
        onSecondaryClick={evaluation.handleCancel}
      />
      <AnswerDrawer evaluation={evaluation} />
      <EvaluationDialogs evaluation={evaluation} />
    </>
  );
});

/**
 * An observer of its own: typing the remark draws only the dialogs again, not every question
 * behind them.
 */
const EvaluationDialogs = observer(function EvaluationDialogs({
  evaluation,
}: {
  evaluation: StoreEvaluation;
}) {
  // An error message lifts ModalBusy even while this is still true, so that the alert in the
  // dialog can be read.
  const busy = evaluation.saving || checklistsStore.isWriting("save");
  return (
    <>
      <ConfirmDialog
        open={evaluation.confirmClean !== null}
        title="Confirmação"
        message="Você está marcando o 'Status de conformidade' como SIM, deseja remover comentários, lembretes e anexo?"
        onConfirm={evaluation.clean}
        onClose={evaluation.cancelClean}
      />
      <ConfirmDialog
        open={evaluation.confirmExit}
        title="Atenção!"
        message="Tem certeza que deseja sair sem salvar?"
        onConfirm={evaluation.leave}
        onClose={evaluation.cancelExit}
      />
      <ConfirmDialog
        open={evaluation.confirmDialog}
        title="Confirme envio da avaliação?"
        agreeButtonMessage="Enviar"
        busy={busy}
        onConfirm={evaluation.handleSave}
        onClose={evaluation.cancelConfirm}
      >
        <Input
          fullWidth
          multiline
          minRows={3}
          placeholder="Deseja registrar alguma observação geral?"
          value={evaluation.details}
          onChange={({ target }) => evaluation.changeDetails(target.value)}
        />
        {evaluation.errorMessage && (
          <Alert severity="error" sx={{ mt: 2 }}>
            {evaluation.errorMessage}
          </Alert>
        )}
      </ConfirmDialog>
      <ModalBusy busy={busy && !evaluation.errorMessage} />
    </>
  );
});
