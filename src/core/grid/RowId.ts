import { createContext } from "react";

/** The element of the row around a cell: its text tells what a control in it is for. */
export const RowId = createContext<string | undefined>(undefined);
