import { observer } from "mobx-react-lite";
import { useMemo } from "react";
import { Model } from "../rest/Model";
import { readColumns } from "./DataGridColumn";
import { Grid, type GridProps, type GridState } from "./Grid";
import { useLocalRows, useSnapshot } from "./useLocalRows";
import { ALL_ROWS, useView } from "./useView";

interface Props
  extends GridProps<any>,
    Pick<GridState, "defaultSort" | "isReloading" | "isOtherList" | "failure" | "onRetry" | "hasPageSizes"> {
  rows: readonly any[];
  /** Another list begins at its first page. */
  list?: string;
  /** Without any, all columns are searched. */
  searchableFields?: string[];
  noSearch?: boolean;
  /** Rows on a page; without it all of them stand on one. */
  size?: number;
  loading: boolean;
  isFirstLoad?: boolean;
  exportName: string;
}

/** Shorter lists are read at a glance. */
const WORTH_A_SEARCH = 10;

/** A grid that searches, orders and pages rows that are all here. */
export const LocalGrid = observer(function LocalGrid(props: Props) {
  const {
    rows,
    list,
    searchableFields,
    noSearch,
    size = ALL_ROWS,
    isFirstLoad = false,
    children,
    ...others
  } = props;
  const columns = useMemo(() => readColumns(children), [children]);
  const [view, onChange] = useView(size, list);
  const all = useSnapshot(rows);
  const { found, sorted } = useLocalRows(all, columns, searchableFields, view.text, view.sort);
  // The last page may have lost its rows since; the page bar stands at the same one.
  const lastPage = Math.max(0, Math.ceil(found.length / view.size) - 1);
  const start = Math.min(view.page, lastPage) * view.size;
  const page = useMemo(
    () => (view.size === ALL_ROWS ? sorted : sorted.slice(start, start + view.size)),
    [sorted, start, view.size],
  );
  return (
    <Grid
      {...others}
      columns={columns}
      rows={page}
      summed={found}
      total={found.length}
      view={view}
      onChange={onChange}
      canSort={({ field, noSort }) => Boolean(field && !noSort)}
      hasSearch={!noSearch && (all.length > WORTH_A_SEARCH || view.text !== "")}
      searchDelay={0}
      offersAllRows
      isFirstLoad={isFirstLoad}
      allRows={props.isReloading ? undefined : (onProgress) => portions(sorted, onProgress)}
    />
  );
});

const PORTION = 500;

/** With pauses between them, so that the page stays alive. */
async function* portions(rows: readonly any[], onProgress: (done: number, total: number) => void) {
  for (let start = 0; start < rows.length; start += PORTION) {
    onProgress(start, rows.length);
    await new Promise((resolve) => setTimeout(resolve));
    yield rows.slice(start, start + PORTION).map((row) => (row instanceof Model ? row.copy() : row));
  }
}
