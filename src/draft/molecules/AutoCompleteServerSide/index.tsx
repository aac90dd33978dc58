/*
 * Feeds the chip picker from queries on a store: a change of the text starts one at once, and up
 * to ten rows become the suggestions. A failed query keeps the rows found before.
 */
import type { Collection, Where } from "@trevon/core";
import { useRef, useState } from "react";
import ChipPicker, { type Props as PickerProps } from "../AutoComplete/ChipPicker";

type Row = Record<string, any>;

interface Props extends PickerProps<Row> {
  store: Collection<any>;
  /** The condition for the typed text. */
  where: (text: string) => Where;
  labelFunction: (row: Row) => string;
}

/** Chooses several records of a store. */
export default function AutoCompleteServerSide({ store, where, labelFunction, ...others }: Props) {
  const [text, setText] = useState("");
  const [found, setFound] = useState<Row[]>([]);
  const [loading, setLoading] = useState(false);
  const searches = useRef(0);

  async function search(typed: string) {
    setText(typed);
    setLoading(true);
    // Numbers the searches so that only the newest may show its rows: if "a" is search 1 and "ab"
    // search 2, the answer to 1 finds the counter at 2 and is dropped, however late it comes.
    const search = ++searches.current;
    const rows = await store
      .narrow()
      .where(where(typed))
      .limit(10)
      .all()
      .catch(() => null);
    if (search !== searches.current) return;
    if (rows) setFound(rows);
    setLoading(false);
  }

  return (
    <ChipPicker
      {...others}
      suggestions={found}
      text={text}
      loading={loading}
      onType={search}
      labelOf={labelFunction}
      keyOf={({ id }) => id}
    />
  );
}
