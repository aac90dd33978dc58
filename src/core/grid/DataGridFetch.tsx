import { observer } from "mobx-react-lite";
import { useEffect, useMemo } from "react";
import type { Collection } from "../rest/Collection";
import type { Filter, Where } from "../rest/filter";
import type { Model } from "../rest/Model";
import { type Column, readColumns } from "./DataGridColumn";
import { Grid, type GridProps } from "./Grid";
import { LocalGrid } from "./LocalGrid";
import { firstSort, listFilter, nameOf, orderText, withSearch } from "./query";
import { type GridRow, peek } from "./rows";
import { useFetchedRows } from "./useFetchedRows";
import { useSnapshot } from "./useLocalRows";
import { useView } from "./useView";

export interface DataGridFetchProps<M extends Model> extends GridProps<GridRow<M>> {
  store: Collection<M>;
  /** Conditions beside those of the store; the grid loads again when their content changes. */
  filter?: Where | null;
  /** Field paths, or ["all"] for every column of a report. */
  searchableFields?: string[];
  noSearch?: boolean;
  /** "id desc", or several. */
  orderBy?: string | string[];
  /** The direction of a single `orderBy` without one. */
  order?: "asc" | "desc";
  rowsPerPage?: number;
  /** No choice of the page size. */
  disablePerPage?: boolean;
  /** Loads all rows once, and searches, orders and pages them here. */
  clientSide?: boolean;
  /** The fields to ask for. */
  select?: string[];
  /** Gets the number of rows on all pages; 0 while it is not known. */
  onTotal?: (total: number) => void;
}

const SEARCH_DELAY = 400;
/** Rows asked for at a time by the export. */
const BATCH = 1000;

/** An office grid of the records of a store, which it loads into the store page by page. */
export function DataGridFetch<M extends Model>(props: DataGridFetchProps<M>) {
  const { orderBy, order, ...others } = props as DataGridFetchProps<any>;
  const Rows = props.clientSide ? AllRows : Pages;
  return (
    <Rows {...others} orderBy={order && typeof orderBy === "string" ? `${orderBy} ${order}` : orderBy} />
  );
}

const hasId = (rows: readonly any[]) => rows.length > 0 && peek(rows[0], "id") !== undefined;

/** As long as it is the same, the user stays on the page. */
const listName = ({ store, filter }: DataGridFetchProps<any>) => `${store.url()} ${nameOf(filter)}`;

/** What a grid tells of the request for its rows. */
const stateOf = (store: Collection<any>, request: ReturnType<typeof useFetchedRows>) => ({
  loading: request.loading || store.busy(),
  isReloading: request.loading,
  isOtherList: request.isOtherList,
  isFirstLoad: !request.hasRows,
  failure: request.failure,
  onRetry: request.retry,
  exportName: store.url(),
});

const AllRows = observer(function AllRows(props: DataGridFetchProps<any>) {
  const { store, filter, orderBy, select, rowsPerPage, disablePerPage, clientSide: _, ...others } = props;
  const defaults = store.scope().params.filter;
  const query = { where: filter, order: orderText(orderBy), fields: select };
  const fetched = useFetchedRows(store, listFilter(defaults, query));
  if (!fetched.hasAsked) return null;
  return (
    <LocalGrid
      {...others}
      {...stateOf(store, fetched)}
      rows={fetched.hasRows ? store.models : []}
      list={listName(props)}
      size={rowsPerPage}
      hasPageSizes={!disablePerPage}
      defaultSort={firstSort(orderBy ?? defaults.order)}
    />
  );
});

const Pages = observer(function Pages(props: DataGridFetchProps<any>) {
  const { store, filter, searchableFields = [], noSearch, orderBy, select, children, ...others } = props;
  const { rowsPerPage = 25, disablePerPage, onTotal, clientSide: _, ...rest } = others;
  const columns = useMemo(() => readColumns(children), [children]);
  const [view, onChange] = useView(rowsPerPage, listName(props));

  const defaults = store.scope().params.filter;
  const order = orderBy ?? defaults.order;
  const list = listFilter(defaults, { where: filter, fields: select, order: orderText(order, view.sort) });
  const search = (text: string) => ({
    ...list,
    where: withSearch(list.where, searchableFields, text, columns),
  });
  const { page, size } = view;
  const fetched = useFetchedRows(store, { ...search(view.text), limit: size, offset: page * size });
  const { loading, hasRows, total } = fetched;
  const rows = useSnapshot(hasRows ? store.models : []);

  useEffect(() => void onTotal?.(total ?? 0), [total, onTotal]);

  // The last page may have lost its rows since.
  const lastPage = Math.max(0, Math.ceil((total ?? 0) / size) - 1);
  const isBehind = !loading && total !== null && page > lastPage;
  useEffect(() => {
    if (isBehind) onChange({ page: lastPage });
  }, [isBehind, lastPage, onChange]);

  if (!fetched.hasAsked) return null;
  return (
    <Grid
      {...rest}
      {...stateOf(store, fetched)}
      columns={columns}
      rows={rows}
      summed={rows}
      total={total}
      view={view}
      onChange={onChange}
      defaultSort={firstSort(order)}
      canSort={(column) => canSort(column, rows)}
      hasSearch={!noSearch && searchableFields.length > 0}
      searchDelay={SEARCH_DELAY}
      hasPageSizes={!disablePerPage}
      allRows={(onProgress, text) => {
        // Without an order the rows come as the server ranks them.
        const order = list.order && orderText(list.order, null, hasId(rows));
        return allRows(store, { ...search(text), order }, total ?? 0, onProgress);
      }}
    />
  );
});

/** The list filter orders by fields of the record itself, and those must hold something that has an order. */
function canSort({ field = "", type, noSort }: Column, rows: readonly any[]) {
  return (
    !type &&
    !noSort &&
    /^[\p{L}\d_]+$/u.test(field) &&
    !rows.some((row) => typeof (peek(row, field) ?? "") === "object")
  );
}

/**
 * All pages, without making the store busy: the grid goes on meanwhile. `total` is 0 where the server does not
 * tell it; where it does, a server that sends fewer rows at a time than it is asked for loses none.
 */
async function* allRows(
  store: Collection<any>,
  filter: Filter,
  total: number,
  onProgress: (done: number, total: number) => void,
) {
  let offset = 0;
  let rows: any[];
  do {
    onProgress(offset, total);
    rows = await store.rows({ filter: { ...filter, limit: BATCH, offset } }, { background: true });
    offset += rows.length;
    yield rows.map((row) => store.build(row));
  } while (rows.length === BATCH || (rows.length > 0 && offset < total));
}
