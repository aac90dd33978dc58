import { observer } from "mobx-react-lite";
import {
  type KeyboardEvent,
  type MouseEvent,
  type PointerEvent,
  type RefObject,
  useEffect,
  useId,
  useRef,
  useState,
} from "react";
import type { Id } from "../rest/Model";
import { drawCell } from "./cells";
import { type PlacedColumn, sideOf } from "./layout";
import { RowId } from "./RowId";
import { keyOf, peek, rowOf } from "./rows";

/** The usual height; buttons and pictures in the cells may ask for more. */
export const ROW_HEIGHT = 36;
/** Longer lists draw only the rows in view, moving on by so many at a time. */
const LONG = 100;
const STEP = 10;

interface Props {
  rows: readonly any[];
  inert?: boolean;
  columns: PlacedColumn[];
  frame: RefObject<HTMLElement | null>;
  height: number;
  chosenId?: Id | null;
  onItemClick?: (id: any, row: any) => void;
}

export const Body = observer(function Body(props: Props) {
  const { rows, inert, columns, frame, height, chosenId, onItemClick } = props;
  const body = useRef<HTMLTableSectionElement>(null);
  const [rowHeight, setRowHeight] = useState(ROW_HEIGHT);
  const [first, setFirst] = useState(0);
  const isLong = rows.length > LONG;

  // No layout effect: those of a child run before the frame around it has its ref.
  useEffect(() => {
    const { current } = frame;
    if (!isLong || !current) return;
    const row = body.current?.children[1] as HTMLElement | undefined;
    const rowHeight = row?.offsetHeight || ROW_HEIGHT;
    setRowHeight(rowHeight);
    const follow = () => setFirst(Math.floor(current.scrollTop / rowHeight / STEP) * STEP);
    follow();
    current.addEventListener("scroll", follow, { passive: true });
    return () => current.removeEventListener("scroll", follow);
  }, [isLong, frame]);

  useEffect(() => {
    if (chosenId != null) body.current?.querySelector("[aria-current]")?.scrollIntoView({ block: "nearest" });
  }, [chosenId]);

  const inView = Math.ceil((height || 800) / rowHeight);
  const from = isLong ? Math.max(0, Math.min(first, rows.length - inView) - STEP) : 0;
  const to = isLong ? Math.min(rows.length, from + inView + 3 * STEP) : rows.length;
  const drawn = rows.slice(from, to);
  const chosen =
    chosenId == null ? -1 : drawn.findIndex((item) => String(peek(item, "id")) === String(chosenId));
  const keys = new Set<unknown>();
  return (
    <tbody ref={body} inert={inert} onPointerOver={showWhole}>
      {isLong && <Gap height={from * rowHeight} />}
      {drawn.map((item, i) => {
        const id = peek(item, "id");
        // The rows of a long report keep their elements when they are sorted; only what is in them changes.
        const isPlace = isLong && id === undefined;
        const key = isPlace ? `place ${from + i}` : id === undefined || keys.has(id) ? keyOf(item) : id;
        keys.add(key);
        return (
          <Row
            key={key}
            item={item}
            columns={columns}
            isChosen={i === chosen}
            isTabStop={i === Math.max(0, chosen)}
            onItemClick={onItemClick}
          />
        );
      })}
      {isLong && <Gap height={(rows.length - to) * rowHeight} />}
    </tbody>
  );
});

/** The place of the rows that are out of view. */
const Gap = ({ height }: { height: number }) => <tr aria-hidden style={{ height }} />;

interface RowProps {
  item: any;
  columns: PlacedColumn[];
  isChosen: boolean;
  isTabStop: boolean;
  onItemClick?: (id: any, row: any) => void;
}

const Row = observer(function Row({ item, columns, isChosen, isTabStop, onItemClick }: RowProps) {
  const id = useId();
  const row = columns.some(({ render }) => render) ? rowOf(item) : undefined;
  const cells = (
    <RowId value={id}>
      {columns.map((column) => (
        <td key={column.key} {...sideOf(column)}>
          {drawCell(column, item, row)}
        </td>
      ))}
    </RowId>
  );
  if (!onItemClick)
    return (
      <tr id={id} aria-current={isChosen || undefined}>
        {cells}
      </tr>
    );
  const open = () => onItemClick(peek(item, "id"), rowOf(item));
  return (
    // One row is a stop of the Tab key; from there the arrow keys lead on.
    <tr
      // Browsers name a row by its cells only when told to.
      id={id}
      aria-labelledby={id}
      tabIndex={isTabStop ? 0 : -1}
      aria-current={isChosen || undefined}
      onClick={(event) => isForRow(event) && open()}
      onKeyDown={(event) => {
        if (event.key !== "Enter" || event.target !== event.currentTarget) return walk(event);
        // What opens may take the focus, and the same key would press it.
        event.preventDefault();
        open();
      }}
    >
      {cells}
    </tr>
  );
});

const CONTROLS = "a, button, input, select, textarea, label, [role=button], [role=checkbox], [role=switch]";

/** Controls in a cell handle their own clicks, and marking a text is no click. */
function isForRow({ target, currentTarget }: MouseEvent<HTMLElement>) {
  const control = (target as Element).closest(CONTROLS);
  return (
    // What a cell opens elsewhere, such as a dialog, reports its clicks here too.
    currentTarget.contains(target as Element) &&
    !currentTarget.contains(control) &&
    window.getSelection()?.type !== "Range"
  );
}

function walk(event: KeyboardEvent<HTMLElement>) {
  const { key, target, currentTarget } = event;
  const next =
    key === "ArrowDown"
      ? currentTarget.nextElementSibling
      : key === "ArrowUp"
        ? currentTarget.previousElementSibling
        : null;
  if (!next || target !== currentTarget) return;
  event.preventDefault();
  (next as HTMLElement).focus({ preventScroll: true });
  next.scrollIntoView({ block: "nearest" });
}

/** Gives a cell that is cut off its whole text as a tip. */
function showWhole({ target }: PointerEvent) {
  const cell = (target as Element).closest("td");
  if (cell && cell.scrollWidth > cell.clientWidth) cell.title = cell.textContent ?? "";
}
