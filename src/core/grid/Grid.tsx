import { Button, LinearProgress, Paper, Typography } from "@mui/material";
import { observer } from "mobx-react-lite";
import {
  type CSSProperties,
  type ReactNode,
  useCallback,
  useDeferredValue,
  useMemo,
  useRef,
  useState,
} from "react";
import { makeStyles } from "tss-react/mui";
import type { Id } from "../rest/Model";
import type { Column } from "./DataGridColumn";
import { ExportButton } from "./ExportButton";
import { PAGE_SIZES, PageBar } from "./PageBar";
import type { Sort } from "./query";
import { type AllRows, peek } from "./rows";
import { SearchBox } from "./SearchBox";
import { type SummaryEntry, summarize } from "./summary";
import { Table } from "./Table";
import { ALL_ROWS, type View } from "./useView";

/** The properties that both grids share. */
export interface GridProps<Row> {
  title?: string;
  /** Beside the title: a month to choose, switches. */
  titleBar?: ReactNode;
  /** Buttons, or a caption. */
  controlBar?: ReactNode;
  /** At the left of the status line. */
  statusLeft?: ReactNode;
  onItemClick?: (id: Row extends { id: infer Id } ? Id : any, row: Row) => void;
  /** The row with this id stands out and is kept in view. */
  chosenId?: Id | null;
  /** In pixels; without it the grid fills what is around it. */
  height?: number;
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
  /** Null while it is not known. */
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
  /** The rows are those of an earlier request. */
  isReloading?: boolean;
  /** The rows are those of another list: nothing can be pressed in them. */
  isOtherList?: boolean;
  /** There are no rows of this grid yet. */
  isFirstLoad: boolean;
  failure?: string;
  onRetry?: () => void;
  exportName: string;
  /** Absent while the rows at hand are not those that the file would be named after. */
  allRows?: AllRows;
}

const useStyles = makeStyles()((theme) => ({
  root: {
    display: "flex",
    flexDirection: "column",
    flex: "1 1 auto",
    width: "100%",
    height: "100%",
    minWidth: 0,
    minHeight: 0,
    // What the frame leaves of the window, so that the bars and the header stay in view; windows have less.
    maxHeight: "var(--sheet-height, calc(100dvh - 96px))",
    overflow: "hidden",
  },
  plain: { background: "none", borderRadius: 0 },
  bar: {
    display: "flex",
    flexShrink: 0,
    flexWrap: "wrap",
    alignItems: "center",
    gap: theme.spacing(0.5, 1),
    minHeight: 52,
    padding: theme.spacing(0.5, 2),
  },
  controls: {
    display: "flex",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "flex-end",
    gap: "inherit",
    marginLeft: "auto",
  },
  line: { position: "relative", flexShrink: 0, borderTop: `1px solid ${theme.palette.divider}` },
  progress: {
    position: "absolute",
    zIndex: 3,
    top: -2,
    width: "100%",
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
    boxSizing: "content-box",
    minHeight: 40,
    paddingLeft: theme.spacing(2),
    borderTop: `1px solid ${theme.palette.divider}`,
    fontSize: 12,
  },
}));

const UNKNOWN_COLUMNS: Column[] = Array.from({ length: 5 }, (_, i) => ({
  key: `${i}`,
  field: "?",
  groups: [],
}));

/** Bars, table and pages; where the rows come from is the business of the two grids. */
export const Grid = observer(function Grid(props: Omit<GridProps<any>, "children"> & GridState) {
  const { columns, rows, summed, total, view, onChange, defaultSort, loading, failure } = props;
  const { title, controlBar, disableSummary, fieldsToSummary, showExport = true } = props;
  const { classes, cx } = useStyles();
  const [cleared, setCleared] = useState(0);
  const search = useRef<HTMLInputElement>(null);

  const handleSearch = useCallback((text: string) => onChange({ text }), [onChange]);
  const handleClear = () => {
    setCleared(cleared + 1);
    handleSearch("");
  };

  const sort = view.sort ?? defaultSort ?? null;
  const handleSort = (field: string) => {
    const isSorted = sort?.field === field;
    // Behind both directions comes the order that the grid had at first.
    const isOver = isSorted && sort.descending && view.sort && defaultSort?.field !== field;
    const hasId = rows.length > 0 && peek(rows[0], "id") !== undefined;
    onChange({ sort: isOver ? null : { field, descending: isSorted && !sort.descending, hasId } });
  };

  const drawn = useMemo(() => columns.filter(({ onlyExport }) => !onlyExport), [columns]);
  // Some screens empty the list to load it again, or make the columns from its first row.
  const isEmptied = rows.length === 0 && !props.isReloading && !view.text;
  const isWaiting = !failure && (props.isFirstLoad || (loading && (isEmptied || columns.length === 0)));
  const shown = failure || isWaiting || columns.length === 0 ? [] : rows;
  const summary = useMemo(
    () => (disableSummary ? null : summarize(columns, fieldsToSummary ?? [], summed)),
    [disableSummary, columns, fieldsToSummary, summed],
  );

  let state: ReactNode = null;
  if (failure) {
    state = (
      <div className={classes.state} role="alert">
        {failure}
        <Button variant="outlined" onClick={props.onRetry}>
          Tentar novamente
        </Button>
      </div>
    );
  } else if (!isWaiting && rows.length === 0) {
    state = (
      <div className={classes.state} role="status">
        {view.text ? `Nada encontrado para "${view.text}".` : "Nenhum registro encontrado."}
        {view.text && <Button onClick={handleClear}>Mostrar todos</Button>}
      </div>
    );
  }

  const isOnePage = view.size === ALL_ROWS && (total ?? 0) <= PAGE_SIZES[0]!;
  const hasPages = !failure && !isOnePage;
  // The bar is drawn a moment after the first rows, so that they show sooner; its place is kept.
  const hasPageBar = useDeferredValue(!props.isFirstLoad);
  return (
    <Paper
      component="section"
      aria-label={title}
      className={cx(classes.root, props.disablePaper && classes.plain, props.className)}
      style={{ ...(props.height && { height: props.height, flex: "none" }), ...props.style }}
    >
      {(title || props.titleBar || controlBar || props.hasSearch || showExport) && (
        <div className={classes.bar}>
          {title && <Typography variant="subtitle1">{title}</Typography>}
          {typeof controlBar === "string" && <Typography variant="subtitle1">{controlBar}</Typography>}
          {props.titleBar}
          <div className={classes.controls}>
            {typeof controlBar !== "string" && controlBar}
            {props.hasSearch && (
              <SearchBox
                key={cleared}
                inputRef={search}
                text={view.text}
                onSearch={handleSearch}
                delay={props.searchDelay}
              />
            )}
            {showExport && (
              <ExportButton
                columns={columns}
                allRows={shown.length > 0 ? props.allRows : undefined}
                // The rows on the screen may not follow yet what stands in the field.
                search={() => search.current?.value.trim() ?? ""}
                fileName={() => props.exportFile?.(props.exportName) ?? props.exportName}
              />
            )}
          </div>
        </div>
      )}
      <div className={classes.line}>
        {loading && <LinearProgress className={classes.progress} aria-label="Carregando..." />}
      </div>
      <Table
        columns={isWaiting && drawn.length === 0 ? UNKNOWN_COLUMNS : drawn}
        rows={shown}
        skeletons={isWaiting ? PAGE_SIZES[0] : undefined}
        dimmed={props.isReloading}
        inert={props.isOtherList}
        summary={shown.length > 0 ? summary : null}
        summaryLabel={total !== null && summed.length >= total ? "Total" : "Nesta página"}
        sort={sort}
        canSort={props.canSort}
        onSort={handleSort}
        chosenId={props.chosenId}
        onItemClick={props.onItemClick}
        position={JSON.stringify(view)}
      >
        {state}
      </Table>
      {(props.statusLeft || hasPages) && (
        <div className={classes.status}>
          {props.statusLeft}
          {hasPages && hasPageBar && (
            <PageBar
              view={view}
              onChange={onChange}
              total={total}
              isWaiting={isWaiting}
              hasSizes={props.hasPageSizes !== false}
              offersAllRows={props.offersAllRows ?? false}
            />
          )}
        </div>
      )}
    </Paper>
  );
});
