/*
 * Lays out the finance page of a vendor, from the credits at the top to the yearly balances at the
 * bottom. VendorOnly hands over the companyId, and each panel gets it to load its own data.
 */
import { Box } from "@mui/material";
import { VendorOnly } from "components";
import { VendorCreditsPanel } from "../credits/VendorCreditsPanel";
import {
  DeliveredPointsByMonthChart,
  DeliveredPointsByRegionPie,
  ExchangePointsByMonthChart,
  ExchangePointsByYearPie,
} from "./charts";
import { MonthlyBudgetPanel } from "./MonthlyBudgetPanel";
import { YearlyBalanceTable } from "./YearlyBalanceTable";

/**
 * The minimum of 0 lets the column become narrower than its content, so a wide table cannot
 * stretch the page.
 */
const page = { display: "grid", gap: 2, p: 2, gridTemplateColumns: "minmax(0, 1fr)" };
/**
 * The spread must come first, since the padding and columns after it replace those of the page.
 */
const charts = {
  ...page,
  p: 0,
  gridTemplateColumns: { xs: "minmax(0, 1fr)", lg: "minmax(0, 2fr) minmax(0, 1fr)" },
};

/** The money of the current vendor. */
export const VendorFinancePage = () => (
  <VendorOnly message="Solicite permissão">
    {({ companyId }) => (
      <Box sx={page}>
        {/* A credit that was begun for one vendor is not saved for the next. */}
        <VendorCreditsPanel key={companyId} companyId={companyId} />
        <MonthlyBudgetPanel companyId={companyId} />
        <Box sx={charts}>
          <DeliveredPointsByMonthChart companyId={companyId} />
          <DeliveredPointsByRegionPie companyId={companyId} />
          <ExchangePointsByMonthChart companyId={companyId} />
          <ExchangePointsByYearPie companyId={companyId} />
        </Box>
        <YearlyBalanceTable companyId={companyId} />
      </Box>
    )}
  </VendorOnly>
);
