/*
 * Lets a vendor's user approve or reject batches of sales, from buttons in the grid or from a
 * summary dialog. Both paths meet in decide, which closes the summary, asks for confirmation and
 * then sends the decision. Success resets the list and shows a message; failure reads the list
 * again. The status selection is local state that feeds the grid's filter.
 */
import SummaryIcon from "@mui/icons-material/SummarizeOutlined";
import RejectIcon from "@mui/icons-material/ThumbDownOutlined";
import ApproveIcon from "@mui/icons-material/ThumbUpOutlined";
import { Checkbox, MenuItem } from "@mui/material";
import { DataGridColumn, DataGridFetch, type Model, RowButton, UserStore } from "@trevon/core";
import { Span, VendorOnly } from "components";
import { Select, SnackBarAlert, useAction } from "draft";
import { useState } from "react";
import {
  APPROVAL_STATUS,
  type ValidationBatchApproval,
  validationBatchApprovalListStore,
  validationBatchApprovalsStore,
} from "stores";
import { ValidationBatchSummaryDialog } from "./ValidationBatchSummaryDialog";

type Row = Model<ValidationBatchApproval>;

/**
 * Serves both as the options of the filter and as its initial value, so the list starts with every
 * status chosen.
 */
const STATUSES: string[] = Object.values(APPROVAL_STATUS);

/**
 * The keys are sent to the store as the kind of decision, so renaming one changes the request.
 * Except for success, the fields are spread into the confirmation question.
 */
const DECISIONS = {
  approve: {
    message: "Voce confirma a aprovação deste lote de vendas?",
    agreeButtonMessage: "Sim, aprovar lote",
    success: "Lote aprovado com sucesso!",
  },
  reject: {
    message: "Voce confirma a reprovação deste lote de vendas?",
    agreeButtonMessage: "Sim, Reprovar lote",
    success: "Lote reprovado com sucesso!",
  },
};

export const ValidationBatchApprovalList = () => (
  <VendorOnly>{({ companyId }) => <Approvals companyId={companyId} />}</VendorOnly>
);

/**
 * Takes the company id as a prop because its hooks cannot be called inside the render function
 * that VendorOnly receives.
 */
function Approvals({ companyId }: { companyId: number }) {
  const action = useAction();
  const [statuses, setStatuses] = useState(STATUSES);
  // A plain copy of the row; while it is undefined the summary dialog is closed.
  const [summary, setSummary] = useState<ValidationBatchApproval>();
  const [successMessage, setSuccessMessage] = useState("");

  const decide = ({ id, description }: ValidationBatchApproval, kind: keyof typeof DECISIONS) => {
    // Takes success out, so that only the question's own texts reach the dialog.
    const { success, ...question } = DECISIONS[kind];
    // Names the batch, so the user can check it before confirming: id 12 with description "Maio"
    // adds a blank line and "Lote 12 - Maio".
    const message = `${question.message}\n\nLote ${id} - ${description}`;
    // Closes the summary first, so the confirmation does not open on top of it. The id and
    // description were already taken from the argument, so clearing the state loses nothing.
    setSummary(undefined);
    // Hides the message of an earlier decision, which would otherwise seem to belong to this one.
    setSuccessMessage("");
    // The message comes after the spread of question, because it must replace the general text
    // with the one that names the batch.
    action.run({
      question: { title: "Atenção!", disagreeButtonMessage: "Cancelar", ...question, message },
      send: () => validationBatchApprovalsStore.validateControl(id, kind),
      onSuccess: () => {
        setSuccessMessage(success);
        // The decided batch has a new status, so the rows held so far are out of date.
        validationBatchApprovalListStore.reset([]);
      },
      // Another user may have decided.
      onFailure: () => validationBatchApprovalListStore.readAgain(),
    });
  };
  // Gives false for a batch that is not waiting, which React draws as nothing. Both buttons are
  // disabled while an action is busy, so a second decision cannot be started from the rows
  // meanwhile; an admin login can look but not decide.
  const decisionButtons = (row: Row) =>
    row.g("status") === APPROVAL_STATUS.waiting && (
      <>
        <RowButton
          label="Reprovar"
          icon={RejectIcon}
          color="error"
          disabled={UserStore.adminLogin || action.busy}
          onClick={() => decide(row.toJS(), "reject")}
        />
        <RowButton
          label="Aprovar"
          icon={ApproveIcon}
          color="success"
          disabled={UserStore.adminLogin || action.busy}
          onClick={() => decide(row.toJS(), "approve")}
        />
      </>
    );

  return (
    <Span>
      <DataGridFetch
        store={validationBatchApprovalListStore}
        filter={{ status: { inq: statuses }, validationBatch: { companyId } }}
        orderBy={["status asc", "id desc"]}
        searchableFields={["description", "status", "id", "quantity", "value", "name"]}
        titleBar={
          <Select<string[]>
            label="Status"
            multiple
            size="small"
            value={statuses}
            onChange={setStatuses}
            renderValue={(chosen) => chosen.join(", ")}
            MenuProps={{ slotProps: { paper: { elevation: 8, sx: { maxHeight: 224 } } } }}
            sx={{ width: 250, my: 1 }}
          >
            {STATUSES.map((status) => (
              <MenuItem key={status} value={status} dense>
                <Checkbox checked={statuses.includes(status)} size="small" edge="start" tabIndex={-1} />
                {status}
              </MenuItem>
            ))}
          </Select>
        }
      >
        <DataGridColumn
          title="Reprovar  /  Aprovar"
          pinned="left"
          render={(_, __, row: Row) => decisionButtons(row)}
        />
        <DataGridColumn
          title="Resumo"
          width={64}
          render={(_, __, row: Row) => (
            <RowButton label="Resumo" icon={SummaryIcon} onClick={() => setSummary(row.toJS())} />
          )}
        />
        <DataGridColumn title="Lote" field="id" width={80} />
        <DataGridColumn title="Descrição" field="description" width={180} />
        <DataGridColumn title="Status" field="status" width={170} />
        <DataGridColumn title="Contratos Apurados" field="quantity" />
        <DataGridColumn title="Total Prêmio" field="value" formatter="currency" />
        <DataGridColumn title="Aprovado Por" field="approveUser" />
        <DataGridColumn title="Rejeitado Por" field="rejectUser" />
        <DataGridColumn title="Aprovado em" field="approvedDate" formatter="dateTime" />
        <DataGridColumn title="Rejeitado em" field="rejectedDate" formatter="dateTime" />
      </DataGridFetch>
      <ValidationBatchSummaryDialog
        open={summary !== undefined}
        currentBath={summary}
        busy={action.busy}
        onClose={() => setSummary(undefined)}
        onApprove={() => summary && decide(summary, "approve")}
        onReject={() => summary && decide(summary, "reject")}
      />
      <SnackBarAlert
        open={successMessage !== ""}
        message={successMessage}
        autoHideDuration={5000}
        onClose={() => setSuccessMessage("")}
      />
      {action.dialogs}
    </Span>
  );
}
