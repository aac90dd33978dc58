import type { ChecklistStore } from "stores";

/** The store by the code that its supplier gave it, else by its CNPJ. */
export const storeTitle = ({ customStore, cnpj, name }: ChecklistStore) =>
  [customStore?.key || cnpj, name].filter(Boolean).join(" - ");
