/*
 * Draws report rows of any shape as a small table that scrolls under a fixed header. Without rows,
 * or with a first row that has no keys, a short message takes its place.
 */
import { Table, TableBody, TableCell, TableContainer, TableHead, TableRow, Typography } from "@mui/material";
import type { FlatRow } from "stores";

/** Rows whose columns the backend chooses, under the keys of the first. */
export function ReportKeyValueTable({ data }: { data: FlatRow[] }) {
  // A key that only later rows have gets no column; one that they lack leaves an empty cell.
  const keys = Object.keys(data[0] ?? {});
  if (keys.length === 0) return <Typography color="textSecondary">Nenhuma informação encontrada</Typography>;
  return (
    <TableContainer tabIndex={0} sx={{ maxHeight: 440 }}>
      <Table size="small" stickyHeader>
        <TableHead>
          <TableRow>
            {keys.map((key) => (
              <TableCell key={key}>{key}</TableCell>
            ))}
          </TableRow>
        </TableHead>
        <TableBody>
          {data.map((row, position) => (
            <TableRow key={position}>
              {keys.map((key) => (
                <TableCell key={key}>{String(row[key] ?? "")}</TableCell>
              ))}
            </TableRow>
          ))}
        </TableBody>
      </Table>
    </TableContainer>
  );
}
