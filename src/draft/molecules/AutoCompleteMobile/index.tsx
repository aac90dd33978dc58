import { Autocomplete } from "@mui/material";
import type { Collection } from "@trevon/core";
import { type ReactNode, useEffect, useState } from "react";
import { useCover } from "shared/hooks/useCover";
import { type Initial, useRecordPicker } from "../Autocomplete2/useRecordPicker";
import type { Row, SearchProps } from "../Autocomplete2/useRecordSearch";
import Field from "../Field";

interface Props extends SearchProps {
  label?: ReactNode;
  placeholder?: string;
  store: Collection<any>;
  initialValue?: Initial;
  /** Gets the chosen record, or nothing once a text that is none has replaced it. */
  onSelectItem?: (row?: Row) => void;
  /** Unless true, `disabledLabel` stands in place of the field. */
  enabled?: boolean;
  disabledLabel?: ReactNode;
  /** Offers the typed text as a district too. */
  enableInputAsOption?: boolean;
  /** While it searches, what was typed is no choice yet. */
  onSearching?: (searching: boolean) => void;
}

/** "vila do sol" is written "Vila do Sol". */
const inventDistrict = (text: string): Row => ({
  district: text
    .toLowerCase()
    .replace(/\S+/g, (word) =>
      /^(da|das|de|do|dos)$/.test(word) ? word : word[0]!.toUpperCase() + word.slice(1),
    ),
});

/** Chooses one record in a participant's form, found by typing. */
export default function AutoCompleteMobile({
  label,
  placeholder,
  store,
  searchField,
  filter,
  limit,
  initialValue,
  onSelectItem,
  enabled,
  disabledLabel,
  enableInputAsOption,
  onSearching,
}: Props) {
  const { picker, hint } = useRecordPicker(
    { store, searchField, filter, limit, invent: enableInputAsOption ? inventDistrict : undefined },
    initialValue,
    (row, isStart) => (row || !isStart) && onSelectItem?.(row ?? undefined),
  );
  const [open, setOpen] = useState(false);
  useCover(open, () => setOpen(false));
  const { loading } = picker;
  useEffect(() => onSearching?.(loading), [onSearching, loading]);
  if (!enabled) return <Field enabled={false} label={label} disabledLabel={disabledLabel} />;
  return (
    <Autocomplete
      fullWidth
      {...picker}
      open={open}
      onOpen={() => setOpen(true)}
      onClose={() => setOpen(false)}
      disableClearable
      // The line above a field, which cannot see the rows beside this wrapper.
      sx={{ "&:not(:first-of-type)": { borderTop: "1px solid #F1F1F1" } }}
      value={picker.value as Row}
      renderInput={(field) => <Field {...field} {...hint} label={label} placeholder={placeholder} />}
    />
  );
}
