import { Autocomplete, Chip, TextField, type TextFieldProps } from "@mui/material";
import { useState } from "react";
import { useUnchosenText } from "shared/hooks/useUnchosenText";

export interface Props<T> extends Omit<TextFieldProps, "value" | "onChange"> {
  /** Without it the field keeps the list itself. */
  value?: T[];
  onChange?: (chosen: T[]) => void;
}

interface Own<T> extends Props<T> {
  /** What fits the typed text. */
  suggestions: T[];
  text: string;
  /** They are still being looked up. */
  loading?: boolean;
  onType: (text: string) => void;
  labelOf: (item: T) => string;
  keyOf: (item: T) => string | number;
}

/** Chooses several items by typing; each becomes a chip before the text. */
export default function ChipPicker<T>({
  suggestions,
  text,
  loading,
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
  const change = (list: T[]) => {
    setChosen(list);
    onChange?.(list);
  };
  const add = (item: T) => change(has(item) ? chosen : [...chosen, item]);
  const { hint, offered, typing } = useUnchosenText({
    ...{ text, matches: suggestions, labelOf, loading },
    onLeave: (item, form) => {
      if (item) add(item);
      // In a form, text that is no choice stays and stops the form. A filter has no form: there it is cleared.
      if (item || !form) onType("");
    },
  });
  return (
    <Autocomplete<T, true, true, false>
      multiple
      disableClearable
      fullWidth
      {...typing}
      forcePopupIcon={false}
      slotProps={{ paper: { elevation: 8 } }}
      className={className}
      disabled={disabled}
      size={size}
      value={chosen}
      options={offered}
      filterOptions={(items) => items}
      getOptionLabel={labelOf}
      getOptionKey={keyOf}
      // The toolkit would remove a chip when its option is chosen again.
      isOptionEqualToValue={() => false}
      noOptionsText="Nenhuma informação encontrada"
      inputValue={text}
      onInputChange={(_, typed) => onType(typed)}
      open={open && (suggestions.length > 0 || text.trim() !== "")}
      onOpen={() => setOpen(true)}
      onClose={() => setOpen(false)}
      onChange={(_, next, reason) => (reason === "selectOption" ? add(next.at(-1)!) : change(next))}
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
          // The toolkit's own key is the position: the next chip would take over the cross of a removed one.
          const { key: _, ...others } = getItemProps({ index });
          return <Chip key={keyOf(item)} {...others} size={size} label={labelOf(item)} />;
        })
      }
      renderInput={({ slotProps, ...params }) => (
        <TextField
          {...field}
          {...params}
          {...hint}
          slotProps={{ ...slotProps, inputLabel: { ...slotProps.inputLabel, shrink: true } }}
        />
      )}
    />
  );
}
