import { Autocomplete, type AutocompleteProps, createFilterOptions, TextField } from "@mui/material";
import { type ReactNode, useState } from "react";
import { useUnchosenText } from "shared/hooks/useUnchosenText";

interface Option {
  value: any;
  label: string;
}

interface Props extends Partial<Omit<AutocompleteProps<Option, false, false, false>, "onChange" | "value">> {
  suggestions: Option[];
  /** Is offered whatever is typed, such as one that opens an editor: no text can mean it. */
  extra?: Option;
  label?: ReactNode;
  placeholder?: string;
  required?: boolean;
  /** The value of the chosen option, for a parent that keeps it. */
  value?: unknown;
  /** Gets the chosen option, or null when it was cleared. */
  onChange?: (option: Option | null) => void;
  /** The text for when nothing matches. */
  noOptionsMessage?: () => ReactNode;
}

/** The others of a long list are found by typing. */
const matching = createFilterOptions<Option>({ trim: true, limit: 100 });
const labelOf = ({ label }: Option) => label ?? "";

/** Chooses one option out of a fixed list. */
export default function AutoCompleteSingle({
  suggestions,
  extra,
  label,
  placeholder,
  required,
  value,
  onChange,
  noOptionsMessage,
  ...others
}: Props) {
  const [own, setOwn] = useState<Option | null>(null);
  const chosen = value === undefined ? own : (suggestions.find((option) => option.value === value) ?? null);
  const [text, setText] = useState("");
  const choose = (option: Option | null) => {
    if (option) setText("");
    setOwn(option);
    onChange?.(option);
  };
  const { hint, offered, typing } = useUnchosenText({
    text,
    matches: matching(suggestions, { inputValue: text, getOptionLabel: labelOf }),
    chosen,
    labelOf,
    onLeave: (option) => (option || chosen) && choose(option),
  });
  return (
    <Autocomplete
      fullWidth
      slotProps={{ paper: { elevation: 8 } }}
      {...others}
      {...typing}
      value={chosen}
      options={suggestions}
      // Enter takes the first.
      filterOptions={() => (!extra ? offered : text ? [...offered, extra] : [extra, ...offered])}
      getOptionLabel={labelOf}
      getOptionKey={({ value }) => value}
      isOptionEqualToValue={(option, { value }) => option.value === value}
      noOptionsText={noOptionsMessage?.() ?? "Nenhuma informação encontrada"}
      onInputChange={(_, typed, reason) => setText(reason === "input" ? typed : "")}
      onChange={(_, option) => choose(option)}
      renderInput={({ slotProps, ...field }) => (
        <TextField
          {...field}
          label={label}
          placeholder={placeholder}
          required={required}
          {...hint}
          slotProps={{ ...slotProps, inputLabel: { ...slotProps.inputLabel, shrink: true } }}
        />
      )}
    />
  );
}
