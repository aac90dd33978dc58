/*
 * Shows a Dialog with one table row for each detail, or an empty message when there is no data.
 * The parent holds `open` and has to clear it in `onClose`, since nothing here hides the dialog by
 * itself.
 */
import { Table, TableBody, TableCell, TableHead, TableRow } from "@mui/material";
import EmptyMessage from "draft/organisms/EmptyMessage";
import type { ReactNode } from "react";
import Dialog from "../Dialog";

interface Detail {
  /**
   * Serves as the React key, so it must be unique within `data`.
   */
  id: number | string;
  product: ReactNode;
  /**
   * Drawn as given, like the other cells: amounts have to arrive already formatted.
   */
  reward: ReactNode;
  sales: ReactNode;
  total: ReactNode;
}

interface Props {
  title?: ReactNode;
  open: boolean;
  onClose?: () => void;
  /**
   * Null and undefined bring up the empty message; an array, whatever its length, is drawn as a
   * table.
   */
  data?: Detail[] | null;
}

/** The products behind a row. */
export default function RowDetails({ title, open, onClose, data }: Props) {
  return (
    <Dialog
      open={open}
      title={<span style={{ fontSize: 14, fontWeight: 900 }}>{title}</span>}
      closeLabel="Delete"
      onClose={() => onClose?.()}
    >
      {data ? (
        <Table size="small">
          <TableHead>
            <TableRow>
              <TableCell>Product</TableCell>
              <TableCell align="right">Reward</TableCell>
              <TableCell align="right">Sales</TableCell>
              <TableCell align="right">Total</TableCell>
            </TableRow>
          </TableHead>
          <TableBody>
            {data.map(({ id, product, reward, sales, total }) => (
              <TableRow key={id}>
                <TableCell>{product}</TableCell>
                <TableCell align="right">{reward}</TableCell>
                <TableCell align="right">{sales}</TableCell>
                <TableCell align="right">{total}</TableCell>
              </TableRow>
            ))}
          </TableBody>
        </Table>
      ) : (
        <EmptyMessage content="Não há detalhes para a linha selecionada" />
      )}
    </Dialog>
  );
}
