/*
 * Offers the statement of the vendor and that of the users as two tabs of one page.
 */
import { GridTabs, Span } from "components";
import { TransactionsStatementGrid } from "./TransactionsStatementGrid";
import { VendorStatementGrid } from "./VendorStatementGrid";

/**
 * The pages are created once, when the module loads, and get no props.
 */
const tabs = [
  { value: "vendor", label: "Extrato do fornecedor", page: <VendorStatementGrid /> },
  { value: "users", label: "Extrato dos usuários", page: <TransactionsStatementGrid /> },
];

export const StatementTabs = () => (
  <Span vertical>
    <GridTabs tabs={tabs} />
  </Span>
);
