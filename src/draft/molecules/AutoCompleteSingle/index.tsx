import { Autocomplete, type AutocompleteProps, TextField } from "@mui/material";
import { type ReactNode, useState } from "react";

interface Option {
  value: any;
  label: string;
}

interface Props extends Partial<Omit<AutocompleteProps<Option, false, false, false>, "onChange" | "value">> {
  suggestions: Option[];
  label?: ReactNode;
  placeholder?: string;
  required?: boolean;
  /** Gets the chosen option, or null when it was cleared. */
  onChange?: (option: Option | null) => void;
  /** The text for when nothing matches. */
  noOptionsMessage?: () => ReactNode;
}

/** Chooses one option out of a fixed list. */
export default function AutoCompleteSingle({
  suggestions,
  label,
  placeholder,
  required,
  onChange,
  noOptionsMessage,
  ...others
}: Props) {
  const [chosen, setChosen] = useState<Option | null>(null);
  return (
    <Autocomplete
      fullWidth
      slotProps={{ paper: { elevation: 8 } }}
      {...others}
      value={chosen}
      options={suggestions}
      getOptionKey={({ value }) => value}
      isOptionEqualToValue={(option, { value }) => option.value === value}
      noOptionsText={noOptionsMessage?.() ?? "Nenhuma informação encontrada"}
      onChange={(_, option) => {
        setChosen(option);
        onChange?.(option);
      }}
      renderInput={({ slotProps, ...field }) => (
        <TextField
          {...field}
          label={label}
          placeholder={placeholder}
          required={required}
          slotProps={{ ...slotProps, inputLabel: { ...slotProps.inputLabel, shrink: true } }}
        />
      )}
    />
  );
}
