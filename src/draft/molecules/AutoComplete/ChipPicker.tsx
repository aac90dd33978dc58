import { Autocomplete, Chip, TextField, type TextFieldProps } from "@mui/material";
import { useState } from "react";

export interface Props<T> extends Omit<TextFieldProps, "value" | "onChange"> {
  /** Without it the field keeps the list itself. */
  value?: T[];
  onChange?: (chosen: T[]) => void;
}

interface Own<T> extends Props<T> {
  /** What fits the typed text. */
  suggestions: T[];
  text: string;
  onType: (text: string) => void;
  labelOf: (item: T) => string;
  keyOf: (item: T) => string | number;
}

/** Chooses several items by typing; each becomes a chip before the text. */
export default function ChipPicker<T>({
  suggestions,
  text,
  onType,
  labelOf,
  keyOf,
  value,
  onChange,
  className,
  disabled,
  size,
  ...field
}: Own<T>) {
  const [own, setChosen] = useState<T[]>([]);
  const chosen = value ?? own;
  const [open, setOpen] = useState(false);
  const has = (item: T) => chosen.some((other) => keyOf(other) === keyOf(item));
  return (
    <Autocomplete<T, true, true, false>
      multiple
      disableClearable
      fullWidth
      autoHighlight
      forcePopupIcon={false}
      slotProps={{ paper: { elevation: 8 } }}
      className={className}
      disabled={disabled}
      size={size}
      value={chosen}
      options={suggestions}
      filterOptions={(items) => items}
      getOptionLabel={labelOf}
      getOptionKey={keyOf}
      // The toolkit takes out what is chosen a second time; here it stays.
      isOptionEqualToValue={() => false}
      noOptionsText="Nenhuma informação encontrada"
      inputValue={text}
      onInputChange={(_, typed) => onType(typed)}
      open={open && (suggestions.length > 0 || text.trim() !== "")}
      // A name that was not found must not send the form around without it.
      onKeyDown={(event) => event.key === "Enter" && text !== "" && event.preventDefault()}
      onOpen={() => setOpen(true)}
      onClose={() => setOpen(false)}
      onChange={(_, next, reason) => {
        const list = reason === "selectOption" && has(next.at(-1)!) ? chosen : next;
        setChosen(list);
        onChange?.(list);
      }}
      renderOption={({ key, ...option }, item) => {
        const marked = { ...option, "aria-selected": has(item) };
        return (
          <li key={key} {...marked} style={{ fontWeight: has(item) ? 500 : 400 }}>
            {labelOf(item)}
          </li>
        );
      }}
      renderValue={(items, getItemProps) =>
        items.map((item, index) => {
          const { key, ...others } = getItemProps({ index });
          return <Chip key={key} {...others} size={size} label={labelOf(item)} />;
        })
      }
      renderInput={({ slotProps, ...params }) => (
        <TextField
          {...field}
          {...params}
          slotProps={{ ...slotProps, inputLabel: { ...slotProps.inputLabel, shrink: true } }}
        />
      )}
    />
  );
}
