import type { AutocompleteProps } from "@mui/material";
import { Model } from "@trevon/core";
import { toJS } from "mobx";
import { useEffect, useEffectEvent, useState } from "react";
import { useUnchosenText } from "shared/hooks/useUnchosenText";
import Highlight from "./Highlight";
import { type Row, useRecordSearch } from "./useRecordSearch";

/** A record, or its plain object; an empty text stands for none. */
export type Initial = Model | Row | "" | null;

const plain = (value?: Initial): Row | null => (value instanceof Model ? value.toJS() : toJS(value) || null);

/** The choice of one record out of a search, and the properties that tie it to the toolkit's field. */
export function useRecordPicker(
  options: Parameters<typeof useRecordSearch>[0],
  initialValue: Initial | undefined,
  /** Called once at the start too. */
  onChoice: (row: Row | null, isStart: boolean) => void,
) {
  const { text, options: found, loading, failure, type, labelOf } = useRecordSearch(options);
  const [initial] = useState(() => plain(initialValue));
  const [chosen, setChosen] = useState(initial);

  const reportStart = useEffectEvent(() => onChoice(initial, true));
  useEffect(() => {
    reportStart();
  }, []);

  // Told at once: the press that leaves the field may be the one that saves.
  const choose = (row: Row | null) => {
    if (row) type("");
    setChosen(row);
    onChoice(row, false);
  };
  const { hint, offered, typing } = useUnchosenText({
    ...{ text, matches: found, chosen, labelOf, loading, failure },
    onLeave: (row) => (row || chosen) && choose(row),
  });

  const keyOf = (row: Row) => row.id ?? labelOf(row);
  const picker = {
    ...typing,
    options: offered,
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
    /** What was typed since the last choice. */
    text,
    loading,
    hint,
    /** Makes the initial record the chosen one again; absent while it is. */
    restore: initial && (!chosen || keyOf(chosen) !== keyOf(initial)) ? () => choose(initial) : undefined,
  };
}
