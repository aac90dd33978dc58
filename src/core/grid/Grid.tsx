import ClearIcon from "@mui/icons-material/Clear";
import SearchIcon from "@mui/icons-material/Search";
import {
  Box,
  Button,
  IconButton,
  InputAdornment,
  LinearProgress,
  OutlinedInput,
  Paper,
  TablePagination,
  Typography,
} from "@mui/material";
import { observer } from "mobx-react-lite";
import { type CSSProperties, type ReactNode, useEffect, useMemo, useState } from "react";
import { makeStyles } from "tss-react/mui";
import type { Column } from "./DataGridColumn";
import { ExportButton } from "./ExportButton";
import type { Sort } from "./query";
import { type Batches, peek } from "./rows";
import { type SummaryEntry, summarize } from "./summary";
import { Table } from "./Table";
import { ALL_ROWS, type View } from "./useView";

const PAGE_SIZES = [10, 25, 50, 100];

/** The properties that both grids share. */
export interface GridProps<Row> {
  title?: string;
  /** Beside the title: a month to choose, switches. */
  titleBar?: ReactNode;
  /** Buttons, or a caption. */
  controlBar?: ReactNode;
  /** At the left of the status line. */
  statusLeft?: ReactNode;
  onItemClick?: (id: any, row: Row) => void;
  /** Shown unless false. */
  showExport?: boolean;
  /** Gets the proposed file name and returns the one to use. */
  exportFile?: (name: string) => string;
  fieldsToSummary?: SummaryEntry[];
  disableSummary?: boolean;
  /** No surface of its own. */
  disablePaper?: boolean;
  /** The columns, as `DataGridColumn`s. */
  children?: ReactNode;
  className?: string;
  style?: CSSProperties;
}

export interface GridState {
  columns: Column[];
  /** Those of the page shown. */
  rows: readonly any[];
  /** Those that the summary row sums up. */
  summed: readonly any[];
  total: number | null;
  view: View;
  onChange: (view: Partial<View>) => void;
  /** The order while the user has chosen none. */
  defaultSort?: Sort | null;
  canSort: (column: Column) => boolean;
  hasSearch: boolean;
  searchDelay: number;
  hasPageSizes?: boolean;
  offersAllRows?: boolean;
  loading: boolean;
  /** There are no rows of this grid yet. */
  isFirstLoad: boolean;
  failure?: string;
  onRetry?: () => void;
  exportName: string;
  allRows: (onProgress: (done: number, total: number) => void) => Batches;
}

const useStyles = makeStyles()((theme) => ({
  root: {
    position: "relative",
    display: "flex",
    flexDirection: "column",
    flex: "1 1 auto",
    width: "100%",
    height: "100%",
    minWidth: 0,
    minHeight: 0,
    overflow: "hidden",
  },
  bar: {
    display: "flex",
    flexShrink: 0,
    flexWrap: "wrap",
    alignItems: "center",
    gap: theme.spacing(0.5, 1),
    minHeight: 52,
    padding: theme.spacing(0.5, 1, 0.5, 2),
  },
  push: { marginLeft: "auto" },
  search: { width: 240, height: 36, fontSize: 14, "& input": { padding: theme.spacing(0, 0.5) } },
  line: { position: "relative", borderTop: `1px solid ${theme.palette.divider}` },
  progress: {
    position: "absolute",
    zIndex: 3,
    top: -2,
    left: 0,
    right: 0,
    height: 3,
    // Quick answers come without a flash.
    animation: "grid-progress 1ms 150ms both",
    "@keyframes grid-progress": { from: { opacity: 0 }, to: { opacity: 1 } },
  },
  state: {
    display: "flex",
    flexDirection: "column",
    alignItems: "center",
    justifyContent: "center",
    gap: theme.spacing(1.5),
    minHeight: 160,
    padding: theme.spacing(3, 2),
    textAlign: "center",
    color: theme.palette.text.secondary,
  },
  status: {
    display: "flex",
    flexShrink: 0,
    flexWrap: "wrap",
    alignItems: "center",
    minHeight: 40,
    paddingLeft: theme.spacing(2),
    borderTop: `1px solid ${theme.palette.divider}`,
    fontSize: 12,
  },
  pages: {
    marginLeft: "auto",
    overflow: "hidden",
    "& .MuiTablePagination-toolbar": { minHeight: 40, padding: theme.spacing(0, 1) },
    "& .MuiTablePagination-selectLabel, & .MuiTablePagination-displayedRows": { fontSize: 12, margin: 0 },
    "& .MuiTablePagination-actions": { marginLeft: theme.spacing(1) },
    "& .MuiTablePagination-input": { marginRight: theme.spacing(2), fontSize: 12 },
    [theme.breakpoints.down("sm")]: { "& .MuiTablePagination-selectLabel": { display: "none" } },
    "@media (pointer: fine)": {
      "& .MuiIconButton-root": { minWidth: 32, minHeight: 32, padding: 4 },
    },
  },
}));

const count = (number: number) => number.toLocaleString("pt-BR");

/** Bars, table and pages; where the rows come from is the business of the two grids. */
export const Grid = observer(function Grid(props: Omit<GridProps<any>, "children"> & GridState) {
  const { columns, rows, summed, total, view, onChange, defaultSort = null, loading, isFirstLoad } = props;
  const { title, titleBar, controlBar, statusLeft, disablePaper, className, style, failure, onRetry } = props;
  const { classes, cx } = useStyles();
  const [typed, setTyped] = useState(view.text);
  const text = typed.trim();
  const { searchDelay } = props;

  useEffect(() => {
    if (text === view.text) return;
    const timer = setTimeout(() => onChange({ text }), searchDelay);
    return () => clearTimeout(timer);
  }, [text, view.text, onChange, searchDelay]);

  const clear = () => {
    setTyped("");
    onChange({ text: "" });
  };

  const sort = view.sort ?? defaultSort;
  const handleSort = (field: string) => {
    const next = {
      field,
      descending: sort?.field === field && !sort.descending,
      hasId: rows.length > 0 && peek(rows[0], "id") !== undefined,
    };
    // Behind both directions comes the order that the grid had at first.
    const isThird = view.sort?.field === field && view.sort.descending && defaultSort?.field !== field;
    onChange({ sort: isThird ? null : next });
  };

  // Screens that make the columns from the first row have none while the store is busy.
  const isWaiting = isFirstLoad || (loading && columns.length === 0);
  const shown = failure || isWaiting || columns.length === 0 ? [] : rows;
  const { size, page } = view;
  const { disableSummary, fieldsToSummary } = props;
  const summary = useMemo(
    () => (disableSummary ? null : summarize(columns, fieldsToSummary ?? [], summed)),
    [disableSummary, fieldsToSummary, columns, summed],
  );
  const isWhole = total !== null && summed.length >= total;

  const smallest = PAGE_SIZES[0]!;
  const hasPages = !failure && !(size === ALL_ROWS && (total ?? 0) <= smallest);
  const sizes: (number | { label: string; value: number })[] = [...new Set([...PAGE_SIZES, size])]
    .filter((size) => size > 0)
    .sort((a, b) => a - b);
  if (props.offersAllRows) sizes.push({ label: "Todas", value: ALL_ROWS });

  return (
    <Box component={disablePaper ? "section" : Paper} className={cx(classes.root, className)} style={style}>
      <div className={classes.bar}>
        {title && <Typography variant="subtitle1">{title}</Typography>}
        {typeof controlBar === "string" && <Typography variant="subtitle1">{controlBar}</Typography>}
        {titleBar}
        <div className={classes.push} />
        {typeof controlBar !== "string" && controlBar}
        {props.hasSearch && (
          <OutlinedInput
            className={classes.search}
            value={typed}
            placeholder="Pesquisar"
            onChange={({ target }) => setTyped(target.value)}
            onKeyDown={({ key }) => (key === "Enter" ? onChange({ text }) : key === "Escape" && clear())}
            slotProps={{ input: { "aria-label": "Pesquisar", enterKeyHint: "search" } }}
            startAdornment={<SearchIcon color="action" fontSize="small" />}
            endAdornment={
              typed && (
                <InputAdornment position="end">
                  <IconButton aria-label="Limpar pesquisa" size="small" edge="end" onClick={clear}>
                    <ClearIcon fontSize="small" />
                  </IconButton>
                </InputAdornment>
              )
            }
          />
        )}
        {props.showExport !== false && (
          <ExportButton
            columns={columns}
            allRows={props.allRows}
            fileName={() => props.exportFile?.(props.exportName) ?? props.exportName}
            disabled={shown.length === 0}
          />
        )}
      </div>
      <div className={classes.line}>
        {loading && <LinearProgress className={classes.progress} aria-label="Carregando..." />}
      </div>
      <Table
        columns={columns.filter(({ onlyExport }) => !onlyExport)}
        rows={shown}
        skeletons={isWaiting && !failure ? Math.min(size > 0 ? size : smallest, smallest) : undefined}
        outdated={loading}
        summary={shown.length > 0 ? summary : null}
        summaryLabel={isWhole ? "Total" : "Nesta página"}
        sort={sort}
        canSort={props.canSort}
        onSort={handleSort}
        onItemClick={props.onItemClick}
        position={JSON.stringify(view)}
      >
        {failure ? (
          <div className={classes.state} role="alert">
            <span>{failure}</span>
            <Button variant="outlined" color="secondary" onClick={onRetry}>
              Tentar novamente
            </Button>
          </div>
        ) : (
          !isWaiting &&
          rows.length === 0 && (
            <div className={classes.state} role="status">
              {view.text ? `Nada encontrado para "${view.text}".` : "Nenhum registro encontrado."}
              {view.text && <Button onClick={clear}>Limpar pesquisa</Button>}
            </div>
          )
        )}
      </Table>
      {(statusLeft || hasPages) && (
        <div className={classes.status}>
          {statusLeft}
          {hasPages && (
            <TablePagination
              component="div"
              className={classes.pages}
              count={total ?? -1}
              page={
                total === null ? page : Math.min(page, Math.max(0, Math.ceil(total / Math.abs(size)) - 1))
              }
              rowsPerPage={size}
              rowsPerPageOptions={props.hasPageSizes === false ? [] : sizes}
              onPageChange={(_, page) => onChange({ page })}
              onRowsPerPageChange={({ target }) => onChange({ size: Number(target.value) })}
              labelRowsPerPage="Linhas por página"
              labelDisplayedRows={({ from, to }) =>
                total === 0
                  ? "0 registros"
                  : `${count(from)}–${count(to)}${total === null ? "" : ` de ${count(total)}`}`
              }
              slotProps={{ select: { native: true } }}
            />
          )}
        </div>
      )}
    </Box>
  );
});
