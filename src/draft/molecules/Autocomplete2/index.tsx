/*
 * Renders the search field for one record, with a spinner while a search runs and a button that
 * brings the initial record back. `useRecordPicker` holds the text, the search and the choice; its
 * `picker` properties go to the toolkit's field and its `hint` to the text field. A choice flows
 * back through its callback, where null becomes undefined for `onSelectItem`.
 */
import Restore from "@mui/icons-material/SettingsBackupRestore";
import { Autocomplete, type AutocompleteProps, CircularProgress, IconButton, TextField } from "@mui/material";
import type { Collection } from "@trevon/core";
import type { ReactNode } from "react";
import { makeStyles } from "tss-react/mui";
import { type Initial, useRecordPicker } from "./useRecordPicker";
import type { Row, SearchProps } from "./useRecordSearch";

/**
 * Other properties are spread last and so replace those of the picker: an `onChange` passed here
 * would keep the choice from being recorded.
 */
interface Props extends SearchProps, Partial<Omit<AutocompleteProps<Row, false, false, false>, "classes">> {
  label?: ReactNode;
  /**
   * Kept from the first render, as are `searchField` and `limit`; `filter` is read anew at each
   * search.
   */
  Store: Collection<any>;
  /**
   * Read at the first render; a later value changes neither the choice nor what the button
   * restores.
   */
  initialValue?: Initial;
  /** Gets the chosen record as a plain object, or nothing; called once at the start too. */
  onSelectItem?: (row?: Row) => void;
  /** Offered until something is typed. */
  options?: readonly Row[];
}

/**
 * The negative margin keeps the button from making the field taller when it appears.
 */
const useStyles = makeStyles()({ restore: { margin: "-10px 0" } });

/** Chooses one record of a store, found by typing. */
export default function Autocomplete2({
  label,
  Store,
  searchField,
  filter,
  limit,
  initialValue,
  onSelectItem,
  options,
  ...others
}: Props) {
  const { classes } = useStyles();
  // `options` goes to the search as its first rows; among `others` it would replace the found
  // ones.
  const { picker, text, loading, hint, restore } = useRecordPicker(
    { store: Store, searchField, filter, limit, first: options },
    initialValue,
    (row) => onSelectItem?.(row ?? undefined),
  );
  return (
    <Autocomplete
      fullWidth
      {...picker}
      // Where the choice is taken away at once, its name would join the next search.
      {...(others.value === null && { inputValue: text })}
      renderInput={({ slotProps, ...field }) => (
        <TextField
          {...field}
          label={label}
          {...hint}
          slotProps={{
            ...slotProps,
            inputLabel: { ...slotProps.inputLabel, shrink: true },
            input: {
              ...slotProps.input,
              endAdornment: (
                <>
                  {loading && <CircularProgress size={20} aria-label="Buscando..." />}
                  {restore && (
                    <IconButton
                      className={classes.restore}
                      aria-label="restore initial value"
                      title="Restaurar valor inicial"
                      onClick={restore}
                    >
                      <Restore />
                    </IconButton>
                  )}
                  {slotProps.input.endAdornment}
                </>
              ),
            },
          }}
        />
      )}
      {...others}
    />
  );
}
