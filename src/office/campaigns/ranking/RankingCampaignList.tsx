/*
 * Lists the ranking campaigns of the vendor's company, 50 to a page and ordered by id. The filter
 * joins the company with the ranking type, so campaigns of other types stay out. Each row opens
 * through the edit button in its first column, as the grid has no row click.
 */
import { DataGridColumn, DataGridFetch } from "@trevon/core";
import { EditButton, Span, VendorOnly } from "components";
import { CAMPAIGN_TYPE, rankingCampaignsStore } from "stores";

export function RankingCampaignList() {
  return (
    <VendorOnly>
      {({ companyId }) => (
        <Span>
          <DataGridFetch
            store={rankingCampaignsStore}
            filter={{ companyId, campaignTypeId: CAMPAIGN_TYPE.ranking }}
            searchableFields={["internalName"]}
            rowsPerPage={50}
            orderBy="id"
          >
            <DataGridColumn title="" width={120} render={(_, __, { id }) => <EditButton id={id} />} />
            <DataGridColumn title="Id" field="id" width={80} />
            <DataGridColumn title="Nome da campanha" field="internalName" />
            <DataGridColumn title="Apurações" field="rankingCalculations.length" />
          </DataGridFetch>
        </Span>
      )}
    </VendorOnly>
  );
}
