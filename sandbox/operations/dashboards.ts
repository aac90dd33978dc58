/*
 * Lists the values that dashboard filters offer. distinct takes a function that reads one field of
 * a sale, and an optional test, and returns a handler that runs over the sales left by the query,
 * drops repeated and empty values and sorts the rest.
 */
import type { Call, Operations } from "../core/operations.ts";
import { chosenSales, isInvoice } from "../data/dashboards.ts";
import type { SaleFact } from "../story/facts.ts";

/** The different values among the sales that the filters leave, for the choices of a filter. */
const distinct =
  (read: (fact: SaleFact) => string | null, test: (fact: SaleFact) => boolean = () => true) =>
  ({ db, query }: Call) =>
    [...new Set(chosenSales(db, query).filter(test).map(read))].filter(Boolean).sort();

const network = ({ place }: SaleFact) => place.merchant.alternativeName;
const store = ({ place }: SaleFact) => place.store.stateDocument;
const code = ({ place }: SaleFact) => place.code;
/**
 * The CPFs are sorted as text and become numbers afterwards, which drops leading zeros:
 * "01234567890" goes out as 1234567890.
 */
const cpf = ({ user }: SaleFact) => user.cpf;
const regional = ({ place }: SaleFact) => place.regional;
/**
 * Turns ["Norte"] into [{ name: "Norte" }], the shape of the regional answers.
 */
const named = (list: (call: Call) => unknown[]) => (call: Call) => list(call).map((name) => ({ name }));

export default {
  "GET re-sales-days/distinct": distinct(network),
  "GET re-sales-days/distinct-regional": named(distinct(regional)),
  "GET re-sales-days/distinct-loja": distinct(store),
  "GET re-sales-days/distinct-cpf-and-codigo-loja": (call) => ({
    cpfs: distinct(cpf)(call).map(Number),
    codigos: distinct(code)(call),
  }),
  "GET invoice-data/distinct": distinct(network, isInvoice),
  "GET invoice-data/distinct-regional": named(distinct(regional, isInvoice)),
  "GET invoice-data/distinct-loja": distinct(store, isInvoice),
} satisfies Operations;
