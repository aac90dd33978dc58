import type { AutocompleteProps } from "@mui/material";
import { Model } from "@trevon/core";
import { toJS } from "mobx";
import { useEffect, useEffectEvent, useState } from "react";
import Highlight from "./Highlight";
import { type Row, useRecordSearch } from "./useRecordSearch";

/** A record, or its plain object; an empty text stands for none. */
export type Initial = Model | Row | "" | null;

const plain = (value?: Initial): Row | null => (value instanceof Model ? value.toJS() : toJS(value) || null);

/** The choice of one record out of a search, and the properties that tie it to the toolkit's field. */
export function useRecordPicker(
  options: Parameters<typeof useRecordSearch>[0],
  initialValue: Initial | undefined,
  onChoice: (row: Row | null) => void,
) {
  const { text, options: found, loading, failure, type, labelOf } = useRecordSearch(options);
  const [initial] = useState(() => plain(initialValue));
  const [chosen, choose] = useState(initial);

  const report = useEffectEvent(onChoice);
  useEffect(() => {
    report(chosen);
  }, [chosen]);

  const keyOf = (row: Row) => row.id ?? labelOf(row);
  const picker = {
    options: found,
    value: chosen,
    loading,
    loadingText: "Buscando...",
    noOptionsText: failure || (text ? "Nenhuma informação encontrada" : "Digite para consultar"),
    forcePopupIcon: false,
    slotProps: { paper: { elevation: 8 } },
    filterOptions: (rows) => rows,
    getOptionLabel: labelOf,
    getOptionKey: keyOf,
    isOptionEqualToValue: (a, b) => keyOf(a) === keyOf(b),
    onChange: (_, row) => choose(row),
    // Meant for an option that is still being searched, it would send the form with the choice before.
    onKeyDown: (event) => {
      if (event.key === "Enter") event.preventDefault();
    },
    onInputChange: (_, typed, reason) => type(reason === "input" ? typed : ""),
    renderOption: ({ key, ...others }, row) => (
      <li key={key} {...others}>
        <div>
          <Highlight text={labelOf(row)} typed={text} />
        </div>
      </li>
    ),
  } satisfies Partial<AutocompleteProps<Row, false, false, false>>;

  return {
    picker,
    loading,
    /** Makes the initial record the chosen one again; absent while it is. */
    restore: initial && (!chosen || keyOf(chosen) !== keyOf(initial)) ? () => choose(initial) : undefined,
  };
}
