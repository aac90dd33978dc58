/*
 * Shows the amounts and the contract count of one batch and offers to approve or reject it. The
 * figures come from the copy passed in, but the status is looked up in the list store, so the
 * buttons follow a decision made after the dialog opened. The dialog sends nothing itself: it
 * calls back to its parent, which asks for confirmation.
 */
import { Button, Chip, Stack, Table, TableBody, TableCell, TableHead, TableRow } from "@mui/material";
import { CurrencyFormatter, figure, UserStore } from "@trevon/core";
import { Dialog } from "draft";
import { observer } from "mobx-react-lite";
import { APPROVAL_STATUS, type ValidationBatchApproval, validationBatchApprovalListStore } from "stores";

interface Props {
  open: boolean;
  /**
   * Undefined while nothing is chosen; the dialog then has neither content nor actions.
   */
  currentBath?: ValidationBatchApproval;
  /** A decision is under way. */
  busy: boolean;
  onClose: () => void;
  onApprove: () => void;
  onReject: () => void;
}

/**
 * A missing amount is shown as zero.
 */
const money = (amount?: number | string) => CurrencyFormatter(amount ?? 0);

export const ValidationBatchSummaryDialog = observer(function ValidationBatchSummaryDialog({
  open,
  currentBath,
  busy,
  onClose,
  onApprove,
  onReject,
}: Props) {
  const isLocked = UserStore.adminLogin || busy;
  const { id, resume, value, quantity } = currentBath ?? {};
  // It may have been decided since the window was opened.
  const status = id && validationBatchApprovalListStore.get(id)?.g("status");
  // Only a waiting batch gets the decision buttons. If the store no longer holds the batch, status
  // is undefined and just "Fechar" remains.
  const actions =
    status === APPROVAL_STATUS.waiting ? (
      <>
        <Button onClick={onClose}>Cancelar</Button>
        <Button variant="outlined" disabled={isLocked} onClick={onReject}>
          Reprovar Lote
        </Button>
        <Button variant="contained" disabled={isLocked} onClick={onApprove}>
          Aprovar lote
        </Button>
      </>
    ) : (
      <Button onClick={onClose}>Fechar</Button>
    );
  return (
    <Dialog
      open={open}
      onClose={onClose}
      maxWidth="md"
      title={
        <Stack direction="row" sx={{ justifyContent: "space-between", alignItems: "center" }}>
          Resumo {status && <Chip label={status} />}
        </Stack>
      }
      actions={currentBath && actions}
    >
      {currentBath && (
        <Stack spacing={2} sx={{ minWidth: { md: 700 } }}>
          <Figures
            title="VALOR APURADO"
            lines={{
              "PRÊMIO A PAGAR VENDEDOR:": money(resume?.totalVendedor),
              "PRÊMIO A PAGAR GERENTE:": money(resume?.totalGerente),
              "PRÊMIO A PAGAR F&I:": money(resume?.totalFI),
              "TOTAL PRÊMIO A PAGAR:": money(value),
            }}
          />
          <Figures title="BASE APURADA" lines={{ "CONTRATOS APURADOS:": figure(quantity ?? 0) }} />
        </Stack>
      )}
    </Dialog>
  );
});

/**
 * Labels serve as row keys and must differ within one table. The last line is set in bold, so a
 * total belongs at the end; a table with one line shows that line in bold. Inside the map, figure
 * is the text of the line and hides the imported formatter.
 */
function Figures({ title, lines }: { title: string; lines: Record<string, string> }) {
  return (
    <Table
      size="small"
      sx={{ fontVariantNumeric: "tabular-nums", "& tr:last-child > *": { fontWeight: 700 } }}
    >
      <TableHead>
        <TableRow sx={{ bgcolor: "#DCDCDC" }}>
          <TableCell colSpan={2}>{title}</TableCell>
        </TableRow>
      </TableHead>
      <TableBody>
        {Object.entries(lines).map(([label, figure]) => (
          <TableRow key={label}>
            <TableCell>{label}</TableCell>
            <TableCell align="right">{figure}</TableCell>
          </TableRow>
        ))}
      </TableBody>
    </Table>
  );
}
