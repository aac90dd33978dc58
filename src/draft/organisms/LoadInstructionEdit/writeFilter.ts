import type { LoadFilter } from "stores";

/** Throws what the user has yet to fill in. */
export function writeFilter({ column, operator, value }: LoadFilter): LoadFilter {
  if (!column) throw new Error("Campo coluna do arquivo em filtro, não pode ficar em branco");
  if (!operator) throw new Error("Campo operação em filtro, não pode ficar em branco");
  if (!String(value ?? "").trim()) throw new Error("Campo valor em filtro, não pode ficar em branco");
  // A longer row of digits, such as the key of an invoice, would lose its end as a number.
  const isNumber = Math.abs(Number(value)) <= Number.MAX_SAFE_INTEGER;
  return { column, operator, value: isNumber ? Number(value) : value };
}
