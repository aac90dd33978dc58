import { type Collection, failureMessage, readPath, type Where } from "@trevon/core";
import { useEffect, useEffectEvent, useState } from "react";
import { plainText } from "shared/format/plainText";

export type Row = Record<string, any>;

export interface SearchProps {
  /** Dotted paths, such as "company.name"; "id" and "name" when there are none. */
  searchField?: string | string[];
  /** A further condition on the rows. */
  filter?: Where;
  limit?: number;
}

interface Options extends SearchProps {
  /** Each search replaces its records: a list on the same page needs a store of its own. */
  store: Collection<any>;
  /** Offered until something is typed. */
  first?: readonly Row[];
  /** Makes an option of a text that none of the found rows has for its name. */
  invent?: (text: string) => Row;
}

const PAUSE = 500;

/** The condition on a field, which may belong to a related record. */
const contains = (path: string, text: string): Where =>
  path.split(".").reduceRight<any>((condition, key) => ({ [key]: condition }), { like: `%${text}%` });

/** Finds records of a store by what is typed, once the typing pauses. */
export function useRecordSearch({ store, searchField, limit = 20, filter, first, invent }: Options) {
  const fields = [searchField || []].flat();
  const [search] = useState({ store, limit, fields: fields.length ? fields : ["id", "name"] });
  const [text, setText] = useState("");
  const [options, setOptions] = useState<Row[]>([]);
  const [loading, setLoading] = useState(false);
  const [failure, setFailure] = useState("");

  const labelOf = (row: Row) =>
    search.fields
      .map((path) => readPath(row, path))
      .filter((value) => value !== undefined && value !== null && value !== "")
      .join(" - ");

  const find = useEffectEvent(async (): Promise<Row[]> => {
    const name = text.trim();
    const anyField = { or: search.fields.map((path) => contains(path, name)) };
    const rows = await search.store
      .narrow()
      .where({ and: filter ? [anyField, filter] : [anyField] })
      .limit(search.limit)
      .all();
    const isKnown = rows.some((row) => plainText(labelOf(row)) === plainText(name));
    return invent && name && !isKnown ? [...rows, invent(name)] : rows;
  });
  useEffect(() => {
    if (!loading) return;
    let isNewest = true;
    const finish = (show: () => void) => {
      if (!isNewest) return;
      show();
      setLoading(false);
    };
    const timer = setTimeout(() => {
      find().then(
        (rows) => finish(() => setOptions(rows)),
        (reason) => finish(() => setFailure(failureMessage(reason))),
      );
    }, PAUSE);
    return () => {
      isNewest = false;
      clearTimeout(timer);
    };
  }, [text, loading]);

  return {
    text,
    options: text || !first ? options : first,
    loading,
    failure,
    /** Starts the search for a text; an empty one ends it. */
    type(typed: string) {
      setText(typed);
      setLoading(typed !== "");
      setFailure("");
      if (!invent) setOptions([]);
    },
    labelOf,
  };
}
