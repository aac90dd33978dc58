import { useCallback, useState } from "react";
import type { Sort } from "./query";

/** As the size of a page: no pages. */
export const ALL_ROWS = -1;

/** What the user has set on a grid. */
export interface View {
  text: string;
  sort: Sort | null;
  page: number;
  size: number;
}

/** Begins at the first page again after every change but one of the page, and for another `list`. */
export function useView(size: number, list?: string) {
  const [view, setView] = useState<View & { list?: string }>({ text: "", sort: null, page: 0, size, list });
  const onChange = useCallback(
    (changes: Partial<View>) => setView((view) => ({ ...view, page: 0, ...changes })),
    [],
  );
  if (view.list !== list) setView({ ...view, page: 0, list });
  return [view, onChange] as const;
}
