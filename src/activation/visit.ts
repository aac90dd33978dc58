import { createContext, useContext } from "react";
import type { CustomerActivation } from "stores";

interface Visit extends CustomerActivation {
  id: string;
  /** Of the confirmation page; the others lie below it. */
  path: string;
}

export const VisitContext = createContext<Visit | null>(null);

/** The activation that the customer's link stands for. */
export const useVisit = () => useContext(VisitContext)!;
