/*
 * Shows the sales to validate and the pre-sales as two tabs, for the vendor that VendorOnly hands
 * down.
 */
import type { ScreenProps } from "@trevon/core";
import { GridTabs, Span, VendorOnly } from "components";
import { PreSalesGrid } from "./PreSalesGrid";
import { SaleValidationWorkspace } from "./SaleValidationWorkspace";

export function SalesWorkTabs({ match }: ScreenProps) {
  // The mount path decides which one is set: under "/:id/work" the id is a batch and campaignId
  // stays undefined; under "/:campaignId/work" it is the other way round.
  const { id, campaignId } = match.params;
  return (
    <VendorOnly>
      {({ companyId }) => (
        <Span vertical>
          <GridTabs
            tabs={[
              {
                value: "sales",
                label: "Vendas",
                // The chosen sale belongs to the vendor that it was chosen for.
                page: (
                  <SaleValidationWorkspace
                    key={companyId}
                    companyId={companyId}
                    batchId={id}
                    campaignId={campaignId}
                  />
                ),
              },
              { value: "preSales", label: "Pré Vendas", page: <PreSalesGrid /> },
            ]}
          />
        </Span>
      )}
    </VendorOnly>
  );
}
