import { type RefObject, useLayoutEffect, useMemo, useState } from "react";
import type { Column } from "./DataGridColumn";
import { columnWidths, type Needs, type PlacedColumn, placeColumns } from "./layout";

/** Columns grow in steps, and never shrink: so they keep their place from page to page. */
const STEP = 8;

/** The columns at their places, as wide as their content and the frame have it. */
export function usePlacedColumns(
  frame: RefObject<HTMLElement | null>,
  columns: Column[],
  rows: readonly any[],
  summary: unknown,
) {
  const [size, setSize] = useState({ width: 0, height: 0 });
  const [needs, setNeeds] = useState<Needs>({});

  useLayoutEffect(() => {
    const { current } = frame;
    if (!current) return;
    const measure = () => setSize({ width: current.clientWidth, height: current.clientHeight });
    measure();
    const observer = new ResizeObserver(measure);
    observer.observe(current);
    return () => observer.disconnect();
  }, [frame]);

  // In coarse steps: a menu that slides open must not draw every row at every frame.
  const room = Math.floor(size.width / 100) * 100;
  const placed = useMemo(() => placeColumns(columns, rows, needs, room), [columns, rows, needs, room]);

  useLayoutEffect(() => {
    const cut = cutContent(frame.current!, placed);
    if (Object.keys(cut).some((key) => cut[key]! > (needs[key] ?? 0))) setNeeds({ ...needs, ...cut });
  }, [frame, placed, needs, summary]);

  return { size, placed, widths: columnWidths(placed, size.width) };
}

/** Measures the drawn cells whose content has no room. */
function cutContent(frame: HTMLElement, columns: PlacedColumn[]): Needs {
  const needs: Needs = {};
  const paddings: number[] = [];
  for (const { cells } of frame.querySelectorAll<HTMLTableRowElement>("tbody tr, tfoot tr")) {
    for (const [i, cell] of [...cells].entries()) {
      paddings[i] ??= paddingOf(cell);
      const needed = neededWidth(cell, paddings[i]);
      if (needed <= cell.clientWidth) continue;
      const key = columns[i]!.key!;
      needs[key] = Math.max(needs[key] ?? 0, Math.ceil(needed / STEP) * STEP);
    }
  }
  return needs;
}

/**
 * `scrollWidth` is rounded, and in Firefox it leaves out the padding behind the content: what lacks a fraction of a
 * pixel loses its end, or its last button, to the "…".
 */
function neededWidth(cell: HTMLTableCellElement, padding: number) {
  const content = document.createRange();
  content.selectNodeContents(cell);
  return Math.max(cell.scrollWidth, Math.ceil(content.getBoundingClientRect().width + padding));
}

function paddingOf(cell: Element) {
  const { paddingLeft, paddingRight } = getComputedStyle(cell);
  return Number.parseFloat(paddingLeft) + Number.parseFloat(paddingRight);
}
