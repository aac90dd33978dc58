/*
 * Draws a multiple-choice select whose first entry chooses or clears everything. The choice stays
 * with the caller: the component derives the ticks and the count from `value`, and reports each
 * change through `onChange` as a plain list of options, from which the "*" entry is always left
 * out.
 */
import { Checkbox, MenuItem } from "@mui/material";
import { Select } from "draft";

interface Props<T> {
  label: string;
  options: T[];
  value: T[];
  onChange: (chosen: T[]) => void;
  /** Stands for an empty choice in place of its count. */
  noneText?: string;
}

const ALL = "*";

/** The entry says whether it is chosen; its box only shows it. */
export const Tick = (props: { checked: boolean; indeterminate?: boolean }) => (
  <Checkbox {...props} aria-hidden tabIndex={-1} size="small" color="secondary" sx={{ p: 0, mr: 1 }} />
);

/** A filter that begins with everything chosen. */
export function SelectMany<T extends string | number>({
  label,
  options,
  value,
  onChange,
  noneText,
}: Props<T>) {
  // Only lengths are compared, so `value` must hold distinct members of `options`. An empty list
  // of options counts as all chosen.
  const hasAll = value.length === options.length;
  const count = hasAll ? "Todos" : `${value.length} Selecionados`;
  const handleChange = (next: (T | typeof ALL)[]) => {
    // An unchanged "*" means that a single option was clicked. With 11 and 12 both chosen,
    // clicking 12 gives ["*", 11] and reports [11]; clicking "*" gives [11, 12] without it and
    // reports [].
    if (next.includes(ALL) === hasAll) onChange(options.filter((option) => next.includes(option)));
    else onChange(hasAll ? [] : options);
  };
  return (
    <Select<(T | typeof ALL)[]>
      multiple
      size="small"
      fullWidth={false}
      sx={{ width: 200 }}
      label={label}
      value={hasAll ? [ALL, ...value] : value}
      renderValue={() => (value.length === 0 ? (noneText ?? count) : count)}
      MenuProps={{ slotProps: { paper: { sx: { maxHeight: 420 } } } }}
      onChange={handleChange}
    >
      <MenuItem value={ALL} divider>
        <Tick checked={hasAll} indeterminate={!hasAll && value.length > 0} />
        Selecionar tudo
      </MenuItem>
      {options.map((option) => (
        <MenuItem key={option} value={option}>
          <Tick checked={value.includes(option)} />
          {option}
        </MenuItem>
      ))}
    </Select>
  );
}
