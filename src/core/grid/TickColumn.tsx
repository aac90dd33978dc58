import { Checkbox } from "@mui/material";
import { DataGridColumn, type DataGridColumnProps } from "./DataGridColumn";
import { RowId } from "./RowId";

type Key = string | number;

/** Stored lists hold as text what the rows hold as numbers. */
const isSame = (a: Key, b: Key) => String(a) === String(b);

/** The list without the key if it holds it, else with the key at its end. */
export const toggled = <K extends Key>(keys: readonly K[], key: K): K[] =>
  keys.some((held) => isSame(held, key)) ? keys.filter((held) => !isSame(held, key)) : [...keys, key];

interface Props<K, R> extends Pick<DataGridColumnProps, "title" | "width" | "pinned" | "visible"> {
  /** The field that identifies a row; "id" unless given. */
  by?: string;
  ticked: readonly K[];
  /** The list names the rows that are not ticked. */
  inverted?: boolean;
  disabled?: boolean;
  onToggle: (key: K, row: R) => void;
}

/** A column of tick boxes. The screen holds the list, so it outlives pages and searches. */
export function TickColumn<K extends Key, R = any>(props: Props<K, R>) {
  const { by = "id", ticked, inverted = false, disabled, onToggle, title = "Enviar", ...column } = props;
  return (
    <DataGridColumn
      {...column}
      title={title}
      width={column.width ?? 60}
      render={(_, __, row) => {
        const key: K = row.g(by);
        const checked = ticked.some((held) => isSame(held, key)) !== inverted;
        return (
          <RowId.Consumer>
            {(rowId) => (
              <Checkbox
                size="small"
                color="secondary"
                checked={checked}
                disabled={disabled}
                onChange={() => onToggle(key, row)}
                // The grid may not show the key, so the row follows.
                slotProps={{
                  input: { "aria-label": `${title || "Marcar"} ${key}`, "aria-describedby": rowId },
                }}
              />
            )}
          </RowId.Consumer>
        );
      }}
    />
  );
}
