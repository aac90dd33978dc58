/*
 * Lists the lines of a balance in a grid and offers a master to add a credit or edit the payment
 * behind a line. It holds no state and saves nothing: the parent gets the wish through onEdit,
 * opens the form and hands in new lines afterwards.
 */
import Add from "@mui/icons-material/Add";
import Edit from "@mui/icons-material/EditOutlined";
import { Button } from "@mui/material";
import { DataGrid, DataGridColumn, RowButton } from "@trevon/core";
import { Dialog } from "draft";
import { isMaster } from "shared/roles";
import { type BalanceDetailLine, type Payment, VENDOR_TRANSFER } from "stores";

interface Props {
  open: boolean;
  /**
   * A line may come without a payment, and then it cannot be edited.
   */
  lines: BalanceDetailLine[];
  /** They are being changed. */
  busy: boolean;
  /** Without a credit, a new one is wanted. */
  onEdit: (credit?: Payment) => void;
  onClose: () => void;
}

/**
 * Names the dialog for assistive technology and heads the grid, as the dialog gets no visible
 * title of its own.
 */
const TITLE = "Memória de Cálculo (Valor Adquirido)";

/** The lines that make up what a vendor has acquired. */
export function CalculationDialog({ open, lines, busy, onEdit, onClose }: Props) {
  // onEdit is wrapped for the new credit, since the click event would otherwise arrive as the
  // credit to edit. A line without a payment, or of the type VENDOR_TRANSFER, keeps its button but
  // disabled, and the check of payment in the handler also satisfies the type.
  return (
    <Dialog
      open={open}
      maxWidth="xl"
      fullWidth
      aria-label={TITLE}
      onClose={onClose}
      actions={<Button onClick={onClose}>Ok</Button>}
    >
      <DataGrid
        title={TITLE}
        rows={lines}
        height={500}
        disablePaper
        disableSummary
        showExport={false}
        controlBar={
          isMaster() && (
            <RowButton
              label="Adicionar Crédito"
              icon={Add}
              color="primary"
              disabled={busy}
              onClick={() => onEdit()}
            />
          )
        }
      >
        <DataGridColumn
          width={80}
          visible={isMaster()}
          render={(_, __, { payment, transactionTypeId }: BalanceDetailLine) => (
            <RowButton
              label="Editar"
              icon={Edit}
              disabled={busy || !payment || transactionTypeId === VENDOR_TRANSFER}
              onClick={() => payment && onEdit(payment)}
            />
          )}
        />
        <DataGridColumn title="Descrição" field="description" />
        <DataGridColumn title="Pedido" field="payment.receipt" />
        <DataGridColumn title="Nota" field="payment.invoice" />
        <DataGridColumn title="Valor" field="amount" formatter="currency" />
        <DataGridColumn title="Data Criação" field="paymentCreated" formatter="day" />
        <DataGridColumn title="Data Liberação" field="paymentAcceptedAt" formatter="day" />
        <DataGridColumn title="Data Depósito" field="payment.depositAt" formatter="day" />
        <DataGridColumn title="Observação" field="payment.description" width={450} />
      </DataGrid>
    </Dialog>
  );
}
