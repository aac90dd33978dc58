import { createContext, useContext } from "react";
import { currentCompanyId } from "stores";

/** The company of the stored record around: what is offered or created for that belongs to the same one. */
export const OwnerCompany = createContext<number | null | undefined>(undefined);

/** For an observer: the owner of the record around, else the current company. */
export const useCompanyId = () => useContext(OwnerCompany) ?? currentCompanyId();
