/*
 * Offers one choice from a list, as a select when `mobile` is set and as a row of radios
 * otherwise. The caller holds the value and gets the raw event in `onChange`. The two forms differ
 * there: the select reports an id with the type it has in `data`, the radios report it as a
 * string.
 */
import {
  FormControl,
  FormControlLabel,
  FormLabel,
  MenuItem,
  Radio,
  RadioGroup,
  TextField,
} from "@mui/material";
import { type ChangeEvent, type ReactNode, useId } from "react";

interface Props<Item> {
  /** A select instead of radios. */
  mobile?: boolean;
  data: Item[];
  label?: ReactNode;
  value?: Item["id" & keyof Item] | string | null;
  onChange?: (event: ChangeEvent<HTMLInputElement>) => void;
  /**
   * Counts for the select only. The empty option reports 0, so no item may use that id.
   */
  showEmptyOption?: boolean;
  emptyLabel?: string;
  labelFunction?: (item: Item) => ReactNode;
}

export default function ResponsiveSelect<Item extends { id: number | string; name?: string }>({
  mobile,
  data,
  label,
  value,
  onChange,
  showEmptyOption,
  emptyLabel = "Nenhum",
  labelFunction = (item) => item.name,
}: Props<Item>) {
  // Ties the label to the radio group; it is called before the branch because hooks must run in
  // the same order on each render.
  const id = useId();
  if (mobile) {
    return (
      <TextField
        select
        label={label}
        value={value ?? ""}
        onChange={onChange}
        slotProps={{ inputLabel: { shrink: true } }}
      >
        {showEmptyOption && <MenuItem value={0}>{emptyLabel}</MenuItem>}
        {data.map((item) => (
          <MenuItem key={item.id} value={item.id}>
            {labelFunction(item)}
          </MenuItem>
        ))}
      </TextField>
    );
  }
  // Value and ids are both turned into strings, the form that a radio input carries: 3 chooses the
  // radio with "3".
  return (
    <FormControl>
      <FormLabel id={id}>{label}</FormLabel>
      <RadioGroup row aria-labelledby={id} value={String(value ?? "")} onChange={onChange}>
        {data.map((item) => (
          <FormControlLabel
            key={item.id}
            sx={{ minHeight: 44 }}
            value={String(item.id)}
            control={<Radio />}
            label={labelFunction(item)}
          />
        ))}
      </RadioGroup>
    </FormControl>
  );
}
