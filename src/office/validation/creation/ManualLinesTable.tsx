/*
 * Lists the added payments, each with a button that removes it. The list is replaced as a whole on
 * each change, which redraws the table, while rows whose line object is the same are skipped by
 * `memo`. That works because `manual.remove` is one lasting function: an inline callback would be
 * new at each drawing and redraw every row.
 */
import DeleteIcon from "@mui/icons-material/DeleteOutlined";
import { Table, TableBody, TableCell, TableContainer, TableHead, TableRow } from "@mui/material";
import { keyOf, RowButton, twoDecimals } from "@trevon/core";
import { observer } from "mobx-react-lite";
import { memo } from "react";
import type { ManualPaymentLine } from "stores";
import type { ManualLines } from "./ManualLines";

export const ManualLinesTable = observer(function ManualLinesTable({ manual }: { manual: ManualLines }) {
  if (manual.lines.length === 0) return null;
  return (
    <TableContainer sx={{ maxHeight: 480, "& td": { py: 0 } }}>
      <Table
        size="small"
        stickyHeader
        aria-label="Pagamentos"
        sx={{ "& th": { bgcolor: "background.paper" } }}
      >
        <TableHead>
          <TableRow>
            <TableCell>Nome</TableCell>
            <TableCell>CPF / CNPJ</TableCell>
            <TableCell align="right">Valor</TableCell>
            <TableCell>Descrição</TableCell>
            <TableCell />
          </TableRow>
        </TableHead>
        <TableBody>
          {manual.lines.map((line) => (
            <Line key={keyOf(line)} line={line} onRemove={manual.remove} />
          ))}
        </TableBody>
      </Table>
    </TableContainer>
  );
});

/** Hundreds of answers arrive one by one; each draws its own row only. */
const Line = memo(function Line({
  line,
  onRemove,
}: {
  /**
   * The very object from the list, as `remove` compares by identity. Two equal payments to one
   * person are thus removed separately, and a copy passed here would remove nothing.
   */
  line: ManualPaymentLine;
  onRemove: ManualLines["remove"];
}) {
  // A line carries either a CPF or a CNPJ. A typed amount is a number and gets two decimals; a
  // pasted one is still text, so "10,50" is shown as it came.
  const { name, cpf, cnpj, value, description } = line;
  return (
    <TableRow>
      <TableCell>{name}</TableCell>
      <TableCell>{cpf ?? cnpj}</TableCell>
      <TableCell align="right">{typeof value === "number" ? twoDecimals(value) : value}</TableCell>
      <TableCell>{description}</TableCell>
      <TableCell align="right">
        <RowButton label="Remover linha" icon={DeleteIcon} onClick={() => onRemove(line)} />
      </TableCell>
    </TableRow>
  );
});
