import { Children, Fragment, isValidElement, type ReactNode } from "react";
import {
  ClockFormatter,
  CnpjFormatter,
  CpfFormatter,
  CurrencyFormatter,
  DateFormatter,
  DateTimeFormatter,
  DayFormatter,
} from "../format/formatters";
import { figure } from "../format/numbers";

type Formatter = (value: any) => string | number | null | undefined;

export interface DataGridColumnProps<R = any> {
  /** The header; "" for none. */
  title?: string;
  /** Where a row holds the value: "name", "company.name", "campaignUsers[0].status.description". */
  field?: string;
  /** In pixels. In a table that does not fit, content that needs less gives way, unless `render` draws it. */
  width?: number;
  /** Draws the cell; wins over `formatter`, and that over `renderer`. */
  render?: (value: any, field: string, row: R) => ReactNode;
  formatter?: keyof typeof formatters | Formatter;
  renderer?: "boolean" | "image" | "json";
  /** Stands in for an empty value. */
  replaceBlank?: string;
  visible?: boolean;
  pinned?: "left" | "right";
  /** The summary row carries the sum of a numeric column. */
  numeric?: boolean;
  /** Makes that the mean. */
  average?: boolean;
  /** Only the backend knows what the column holds: "1299.90" is taken for an amount. In other columns texts stay texts. */
  untyped?: boolean;
  headerTooltip?: string;
  /** "JSON": the path goes on inside a field that holds JSON text. */
  type?: "JSON";
  /** The cells show something else than the field holds, so an order by it would make no sense. */
  noSort?: boolean;
  /** For the exported cells: "$i" stands for their own row number; "" keeps the plain value. */
  formula?: string;
  /** Number format of the exported cells: "0%". */
  format?: string;
  /** Exports the values as text. */
  string?: boolean;
  noExport?: boolean;
  onlyExport?: boolean;
  /** The columns under this header. */
  children?: ReactNode;
}

/**
 * Describes one column of the grid around it. The row can be typed where `render` names it:
 * `render={(value, field, row: SaleModel) => …}`.
 */
export function DataGridColumn<R = any>(_: DataGridColumnProps<R>) {
  return null;
}

export type ColumnGroup = Omit<DataGridColumnProps, "children" | "visible" | "formatter">;

export interface Column extends ColumnGroup {
  /** The same for the same child of the grid, whatever other columns come and go. */
  key?: string;
  formatter?: Formatter;
  /** The headers above, from the top. */
  groups: ColumnGroup[];
}

/**
 * Instants take "date" or "dateTime", days "day", and wall clocks "day" or "clock", as the store declares them.
 * Amounts that may arrive as text take "figure", unless the column is `numeric`.
 */
const formatters = {
  date: DateFormatter,
  dateTime: DateTimeFormatter,
  day: DayFormatter,
  clock: ClockFormatter,
  currency: CurrencyFormatter,
  figure,
  cpf: CpfFormatter,
  cnpj: CnpjFormatter,
};

/**
 * The visible columns among the children of a grid, those in lists, fragments and groups included.
 * A component that returns columns is called like a plain function, so it cannot use hooks.
 */
export function readColumns(children: ReactNode, groups: ColumnGroup[] = [], path = ""): Column[] {
  return Children.toArray(children).flatMap((child) => {
    if (!isValidElement<DataGridColumnProps>(child)) return [];
    const { children: inner, visible, formatter: named, ...column } = child.props;
    const key = path + child.key;
    if (child.type === Fragment) return readColumns(inner, groups, key);
    if (visible === false) return [];
    if (typeof child.type === "function" && child.type !== DataGridColumn) {
      return readColumns((child.type as (props: object) => ReactNode)(child.props), groups, key);
    }
    if (inner !== undefined) return readColumns(inner, [...groups, column], key);
    const formatter = typeof named === "string" ? formatters[named] : named;
    return [{ ...column, key, formatter, groups }];
  });
}
