/*
 * Lists the campaigns available to one network and saves a permission as soon as its switch is
 * flipped, with no submit step. A flip is written through the merchants store first, and then the
 * campaign model is updated, from which the switch takes its state. A failed load shows an alert
 * whose retry runs the same load again.
 */
import { DataGrid, DataGridColumn, type Model, useLoad } from "@trevon/core";
import { RetryAlert, Switch } from "draft";
import { observer } from "mobx-react-lite";
import { type MerchantCampaign, merchantsStore } from "stores";
import { useSavedSwitches } from "../useSavedSwitches";

type Campaign = Model<MerchantCampaign>;

/** The campaigns, with a switch on those that the network may take part in. */
export const AllowedCampaignsGrid = observer(function AllowedCampaignsGrid({
  merchantId,
}: {
  merchantId: number;
}) {
  const { saved, dialogs } = useSavedSwitches(merchantsStore, `${merchantId}/change-campaign-permission`);
  // The network id is a dependency, so another network gets its own list. The last callback
  // empties a result that lives in the shared store and not in this component.
  const campaigns = useLoad(
    () => merchantsStore.availableCampaigns(merchantId),
    [merchantId],
    () => merchantsStore.assign({ availableCampaignsResult: [] }),
  );

  // The number of entries in campaignMerchants stands for the permission: the handler leaves one
  // entry for allowed and none for not allowed.
  const permission = (campaign: Campaign) => (
    <Switch
      slotProps={{ input: { "aria-label": `Permitir campanha ${campaign.g("internalName")}` } }}
      {...saved(campaign.id, campaign.g("campaignMerchants")?.length, async (add) => {
        // Awaited before the model is touched, so a write that fails leaves the campaign as it
        // was. Setting the model afterwards brings the row up to date without loading the whole
        // list again.
        await merchantsStore.changeCampaignPermission(merchantId, campaign.id, add);
        campaign.set({ campaignMerchants: add ? [{ id: campaign.id }] : [] });
      })}
    />
  );

  return (
    <>
      {campaigns.errorMessage && <RetryAlert message={campaigns.errorMessage} onRetry={campaigns.reload} />}
      <DataGrid
        title="Campanhas disponíveis"
        rows={campaigns.answer ?? []}
        busy={campaigns.busy}
        height={560}
        showExport={false}
        disablePaper
        disableSummary
      >
        <DataGridColumn
          title="Permitir campanha"
          width={150}
          render={(_, __, campaign) => permission(campaign)}
        />
        <DataGridColumn title="id" field="id" width={70} />
        <DataGridColumn title="Nome" field="internalName" />
        <DataGridColumn title="Fornecedor" field="company.name" />
        <DataGridColumn title="Data Início" field="campaignStart" formatter="day" />
        <DataGridColumn title="Data Fim" field="campaignEnd" formatter="day" />
      </DataGrid>
      {dialogs}
    </>
  );
});
