import { TablePagination } from "@mui/material";
import { makeStyles } from "tss-react/mui";
import { ALL_ROWS, type View } from "./useView";

interface Props {
  view: View;
  onChange: (view: Partial<View>) => void;
  /** Null while it is not known. */
  total: number | null;
  /** No rows have come yet. */
  isWaiting: boolean;
  hasSizes: boolean;
  offersAllRows: boolean;
}

export const PAGE_SIZES = [10, 25, 50, 100];

const useStyles = makeStyles()((theme) => ({
  root: {
    marginLeft: "auto",
    overflow: "hidden",
    // Beside a panel there may be no room for all of it in one line.
    "& .MuiTablePagination-toolbar": {
      flexWrap: "wrap",
      justifyContent: "flex-end",
      minHeight: 40,
      padding: theme.spacing(0, 1),
    },
    "& .MuiTablePagination-spacer": { display: "none" },
    "& .MuiTablePagination-selectLabel, & .MuiTablePagination-displayedRows": { fontSize: 12, margin: 0 },
    "& .MuiTablePagination-actions": { marginLeft: theme.spacing(1) },
    "& .MuiTablePagination-input": { marginRight: theme.spacing(2), fontSize: 12 },
    [theme.breakpoints.down("sm")]: { "& .MuiTablePagination-selectLabel": { display: "none" } },
    "@media (pointer: fine)": { "& .MuiIconButton-root": { minWidth: 32, minHeight: 32, padding: 4 } },
  },
}));

const PAGE_NAMES = {
  first: "Primeira página",
  previous: "Página anterior",
  next: "Próxima página",
  last: "Última página",
};

const digits = (count: number) => count.toLocaleString("pt-BR");

export function PageBar({ view, onChange, total, isWaiting, hasSizes, offersAllRows }: Props) {
  const { classes } = useStyles();
  const { page, size } = view;
  const sizes = [...new Set([...PAGE_SIZES, size])].filter((size) => size !== ALL_ROWS).sort((a, b) => a - b);
  const all = offersAllRows ? [{ label: "Todas", value: ALL_ROWS }] : [];
  return (
    <TablePagination
      component="div"
      className={classes.root}
      count={total ?? -1}
      // For a moment the page may lie behind the last one, when rows were deleted.
      page={total === null ? page : Math.max(0, Math.min(page, Math.ceil(total / size) - 1))}
      disabled={isWaiting}
      rowsPerPage={size}
      rowsPerPageOptions={hasSizes ? [...sizes, ...all] : []}
      onPageChange={(_, page) => onChange({ page })}
      onRowsPerPageChange={({ target }) => onChange({ size: Number(target.value) })}
      labelRowsPerPage="Linhas por página"
      showFirstButton
      // It rests while the total is not known: if it came later, it would lie under the pointer of who pages on.
      showLastButton
      getItemAriaLabel={(type) => PAGE_NAMES[type]}
      labelDisplayedRows={({ from, to }) => {
        if (isWaiting) return "";
        if (total === 0) return "0 registros";
        return `${digits(from)}–${digits(to)}${total === null ? "" : ` de ${digits(total)}`}`;
      }}
      slotProps={{ select: { native: true, inputProps: { "aria-label": "Linhas por página" } } }}
    />
  );
}
