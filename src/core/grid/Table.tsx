/*
 * Draws the scrolling table of a grid: grouped headers, then either skeleton rows or the `Body`,
 * then a summary row, all from one list of placed columns. `usePlacedColumns` yields that list
 * with the widths and the size of the frame, and the frame element is shared with it, with `Body`
 * and with the effects that scroll. Sorting is only shown and requested here; the caller keeps the
 * order and passes new rows.
 */
import ArrowIcon from "@mui/icons-material/ArrowUpward";
import { lighten, Tooltip } from "@mui/material";
import { observer } from "mobx-react-lite";
import { type ReactNode, useEffect, useRef } from "react";
import { makeStyles } from "tss-react/mui";
import type { Id } from "../rest/Model";
import { Body, ROW_HEIGHT } from "./Body";
import { cellValue, drawCell } from "./cells";
import type { Column } from "./DataGridColumn";
import { EDGE_GAP, FIGURES_GAP, type Header, headerRows, sideOf } from "./layout";
import type { Sort } from "./query";
import { usePlacedColumns } from "./usePlacedColumns";

interface TableProps {
  columns: Column[];
  rows: readonly any[];
  /** Draws so many empty rows instead. */
  skeletons?: number;
  /** The rows are of an earlier request. */
  dimmed?: boolean;
  /** Nothing can be pressed in the rows; their headers still sort. */
  inert?: boolean;
  /**
   * Read like a row: each column looks up its own value in it. Null leaves out the footer.
   */
  summary?: object | null;
  /**
   * Stands in the first placed column, and only where that column has nothing to show from the
   * summary.
   */
  summaryLabel?: string;
  sort: Sort | null;
  canSort: (column: Column) => boolean;
  /**
   * Gets the field alone; the caller works out the direction from the present order.
   */
  onSort: (field: string) => void;
  chosenId?: Id | null;
  onItemClick?: (id: any, row: any) => void;
  /** Changes when the rows begin anew, and the table with them at its top. */
  position: string;
  /** Stands below the header when there are no rows to draw. */
  children?: ReactNode;
}

/**
 * Header, footer and pinned cells are sticky, so other cells scroll beneath them. That is why rows
 * and header cells have the paper colour and body cells inherit the background of their row: a
 * transparent cell would let the text below show through, and a pinned cell would miss the
 * highlight of the chosen row.
 */
const useStyles = makeStyles()((theme) => {
  const line = `1px solid ${theme.palette.divider}`;
  const paper = theme.palette.background.paper;
  return {
    frame: {
      // A page that grows with its grid (`Span`) has room for some rows, not for all.
      flex: "1 1 var(--table-height, auto)",
      minHeight: 0,
      overflow: "auto",
      // The rows above the view change height only by being replaced.
      overflowAnchor: "none",
    },
    table: {
      tableLayout: "fixed",
      borderCollapse: "separate",
      borderSpacing: 0,
      fontSize: 14,
      fontVariantNumeric: "tabular-nums",
      "& thead": { position: "sticky", top: 0, zIndex: 2 },
      "& tfoot": { position: "sticky", bottom: 0, zIndex: 2 },
      "& tr": { background: paper },
      "& th": {
        padding: 6,
        background: paper,
        borderBottom: line,
        color: theme.palette.text.secondary,
        fontSize: 12,
        fontWeight: 500,
        lineHeight: 1.25,
        textAlign: "left",
        verticalAlign: "bottom",
        overflow: "hidden",
        "&.group": { textAlign: "center", borderLeft: line },
      },
      "& td": {
        height: ROW_HEIGHT,
        padding: "0 6px",
        background: "inherit",
        borderBottom: line,
        overflow: "hidden",
        textOverflow: "ellipsis",
        whiteSpace: "nowrap",
      },
      "& .first": { paddingLeft: 6 + EDGE_GAP },
      "& .last": { paddingRight: 6 + EDGE_GAP },
      "& .figures": { textAlign: "right" },
      "& .figures + :not(.figures, .group)": { paddingLeft: 6 + FIGURES_GAP },
      "&& tbody tr[aria-current]": {
        background: lighten(theme.palette.secondary.main, 0.9),
        "& .first": { boxShadow: `inset 3px 0 ${theme.palette.secondary.main}` },
      },
      "& .pinned": { position: "sticky", zIndex: 1 },
      "&.wide .leftEdge": { boxShadow: `1px 0 ${theme.palette.divider}` },
      "&.wide .rightEdge": { boxShadow: `-1px 0 ${theme.palette.divider}` },
      "& tfoot td": { borderTop: line, borderBottom: 0, fontWeight: 700 },
      "& td a": { color: theme.palette.secondary.main },
      "& td img": { display: "block", height: 28, maxWidth: "100%", objectFit: "contain", borderRadius: 4 },
      "& td .MuiSvgIcon-root": { verticalAlign: "middle" },
      // A click on a disabled button is no click on the row.
      "& td .Mui-disabled": { pointerEvents: "auto", cursor: "default" },
      "& td .MuiIconButton-root": { minWidth: 32, padding: 4 },
      "& td .MuiCheckbox-root, & td .MuiRadio-root": { padding: 4 },
      "@media (pointer: fine)": {
        "& td .MuiIconButton-root": { minHeight: 32 },
        "& td .MuiButton-root": { minHeight: 28, padding: "2px 8px" },
      },
    },
    clickable: {
      "& tbody tr[tabindex]": {
        cursor: "pointer",
        "&:hover": { background: theme.palette.grey[100] },
        "&:focus-visible": { outline: `2px solid ${theme.palette.secondary.main}`, outlineOffset: -2 },
      },
    },
    dimmed: {
      "& tbody": { opacity: 0.5, transition: "opacity 150ms 150ms" },
      // The rows would shine through a summary that stays in view.
      "& tfoot td": { color: theme.palette.text.disabled, transition: "color 150ms 150ms" },
    },
    skeleton: { display: "inline-block", height: 12, borderRadius: 6, background: theme.palette.grey[200] },
    sortable: {
      all: "unset",
      cursor: "pointer",
      "&:hover": { color: theme.palette.text.primary },
      "&:focus-visible": { outline: `2px solid ${theme.palette.secondary.main}` },
    },
    arrow: { fontSize: 14, marginLeft: 2, verticalAlign: "text-bottom" },
    descending: { transform: "rotate(180deg)" },
    /** In the middle of the frame, however wide the table is. */
    state: { position: "sticky", left: 0 },
  };
});

export const Table = observer(function Table(props: TableProps) {
  const { columns, rows, skeletons, dimmed, summary, summaryLabel, onItemClick, position, children } = props;
  const { classes, cx } = useStyles();
  const frame = useRef<HTMLDivElement>(null);
  // `widths` runs parallel to `placed`, index by index. Header, skeletons, body and summary must
  // all be drawn from `placed` and not from `columns`, or cells would stand under the wrong
  // header.
  const { size, placed, widths } = usePlacedColumns(frame, columns, rows, summary);

  // Depends on `position` alone, so rows that are loaded again for the same page, order and search
  // leave the user where they had scrolled to. The sideways position is kept in either case.
  useEffect(() => {
    if (frame.current) frame.current.scrollTop = 0;
  }, [position]);

  // A row that is scrolled to must not end up under the header or the summary, which stay in view.
  useEffect(() => {
    // The heights are read from the DOM because titles may wrap and groups add header rows. A part
    // that is not drawn counts as 0: a header of 40 pixels without a summary gives "40px 0px", the
    // padding at the top and at the bottom.
    const heightOf = (part: string) => frame.current?.querySelector<HTMLElement>(part)?.offsetHeight ?? 0;
    frame.current?.style.setProperty("scroll-padding-block", `${heightOf("thead")}px ${heightOf("tfoot")}px`);
  }, [placed, size, summary]);

  const width = widths.reduce((sum, width) => sum + width, 0);
  // One pixel of tolerance: in a frame of 800, columns of 800.6 in sum do not count as wide and
  // sideways overflow is hidden, while 802 brings the scroll bar and the lines beside the pinned
  // edges.
  const isWide = width > size.width + 1;
  // Skeletons take the place of `Body`, not of the header, so known titles stay while the first
  // rows load. `children` come below the table in a box as wide as the frame, which keeps a
  // message centred even when the table is wider.
  return (
    <div
      ref={frame}
      className={classes.frame}
      style={{
        // What stands in place of the rows is seen whole.
        flexBasis: children ? "auto" : undefined,
        // Widths are measured in whole pixels: for a fraction of one, a bar would come and go without end.
        overflowX: isWide ? undefined : "hidden",
      }}
    >
      <table
        className={cx(
          classes.table,
          onItemClick && classes.clickable,
          dimmed && classes.dimmed,
          isWide && "wide",
        )}
        style={{ width }}
        aria-busy={Boolean(skeletons || dimmed)}
      >
        <colgroup>
          {placed.map(({ key }, i) => (
            <col key={key} style={{ width: widths[i] }} />
          ))}
        </colgroup>
        <thead>
          {headerRows(placed).map((headers, i) => (
            <tr key={i}>
              {headers.map((header) => (
                <HeaderCell key={header.first.key} header={header} {...props} />
              ))}
            </tr>
          ))}
        </thead>
        {skeletons ? (
          <tbody>
            {Array.from({ length: skeletons }, (_, i) => (
              <tr key={i}>
                {placed.map((column) => (
                  <td key={column.key} {...sideOf(column)}>
                    <span className={classes.skeleton} style={{ width: column.field ? "70%" : 24 }} />
                  </td>
                ))}
              </tr>
            ))}
          </tbody>
        ) : (
          <Body
            rows={rows}
            inert={props.inert}
            columns={placed}
            frame={frame}
            height={size.height}
            chosenId={props.chosenId}
            onItemClick={onItemClick}
          />
        )}
        {summary && (
          <tfoot>
            <tr>
              {placed.map((column, i) => (
                <td key={column.key} {...sideOf(column)}>
                  {summaryCell(column, summary) ?? (i === 0 && summaryLabel)}
                </td>
              ))}
            </tr>
          </tfoot>
        )}
      </table>
      {children && (
        <div className={classes.state} style={{ width: size.width || undefined }}>
          {children}
        </div>
      )}
    </div>
  );
});

/**
 * Draws one header cell, which may span several columns or rows. Its text and sort field come from
 * `column`, while its place at the side and the question whether it can be sorted go by `first`,
 * the column whose key also identifies the cell.
 */
function HeaderCell({ header, sort, canSort, onSort }: { header: Header } & TableProps) {
  const { classes, cx } = useStyles();
  const { column, first, columnSpan, rowSpan, isGroup } = header;
  const { title = "", field = "", headerTooltip, noSort } = column;
  const { className, style } = sideOf(first);
  // The field must not be empty, since a column without one has nothing to match. `canSort` is not
  // asked: the order that a grid starts with may follow a field that the user cannot choose, and
  // its arrow is shown all the same.
  const isSorted = Boolean(field) && !noSort && sort?.field === field;
  const content = (
    <span>
      {title}
      {isSorted && <ArrowIcon className={cx(classes.arrow, sort?.descending && classes.descending)} />}
    </span>
  );
  // Only a titled header that is no group and can be sorted becomes a button, which the keyboard
  // reaches too; the others stay plain text.
  const label =
    !isGroup && title && canSort(first) ? (
      <button type="button" className={classes.sortable} onClick={() => onSort(field)}>
        {content}
      </button>
    ) : (
      content
    );
  return (
    <th
      scope={isGroup ? "colgroup" : "col"}
      colSpan={columnSpan}
      rowSpan={rowSpan}
      className={cx(className, isGroup && "group")}
      style={style}
      aria-sort={isSorted ? (sort?.descending ? "descending" : "ascending") : undefined}
    >
      {headerTooltip ? (
        <Tooltip title={headerTooltip} describeChild>
          {label}
        </Tooltip>
      ) : (
        label
      )}
    </th>
  );
}

/**
 * Gives the content of one footer cell. A plain number is written the Brazilian way with at most
 * two decimals, so 1234.567 becomes "1.234,57"; other values, and columns with a `render` or
 * `formatter` of their own, are drawn as in a row.
 */
function summaryCell(column: Column, summary: object): ReactNode {
  const value = cellValue(column, summary);
  // Undefined, and not an empty text, lets the `??` of the caller fall through to the label. A sum
  // of 0 is a value and gets drawn.
  if (value === undefined) return undefined;
  const isPlain = typeof value === "number" && !column.render && !column.formatter;
  return isPlain ? value.toLocaleString("pt-BR", { maximumFractionDigits: 2 }) : drawCell(column, summary);
}
