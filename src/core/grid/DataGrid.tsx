import type { Collection } from "../rest/Collection";
import type { GridProps } from "./Grid";
import { LocalGrid } from "./LocalGrid";
import type { GridRow } from "./rows";

interface DataGridProps<R extends object> extends GridProps<GridRow<R>> {
  /** Plain objects or records. */
  rows: readonly R[];
  /** Names the exported file. */
  store?: Collection<any>;
  busy?: boolean;
  /** Rows in memory are searched, ordered and paged here in any case. */
  clientSide?: boolean;
  /** Rows on a page; without it all of them stand on one. */
  rowCount?: number;
  /** In pixels. */
  width?: number;
  minHeight?: number;
}

/** An office grid of rows that the screen already holds. */
export function DataGrid<R extends object>({
  store,
  busy = false,
  clientSide: _,
  rowCount,
  width,
  minHeight,
  style,
  ...others
}: DataGridProps<R>) {
  return (
    <LocalGrid
      {...others}
      size={rowCount}
      loading={busy}
      exportName={store?.url() ?? (others.title || "planilha")}
      style={{ width, minHeight, ...style }}
    />
  );
}
