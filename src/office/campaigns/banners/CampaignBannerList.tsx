/*
 * Shows the campaign banners in a searchable grid, the highest id first. The grid fetches its rows
 * from the store by itself, and a click on a row is passed to the router, which opens the subpage
 * of that banner. The mark in the last column reflects `displayAfterAccept`.
 */
import { DataGridColumn, DataGridFetch, useRouter } from "@trevon/core";
import { AddButton, EnabledMark, Span } from "components";
import { campaignBannersStore } from "stores";

/** The banners of all companies. */
export function CampaignBannerList() {
  const router = useRouter();
  return (
    <Span>
      <DataGridFetch
        store={campaignBannersStore}
        orderBy="id desc"
        searchableFields={["id", "ruleId", "description"]}
        controlBar={<AddButton label="Adicionar banner" />}
        onItemClick={router.pushSubpage}
      >
        <DataGridColumn title="Id" field="id" width={80} />
        <DataGridColumn title="RuleID" field="ruleId" width={80} />
        <DataGridColumn title="Descrição" field="description" />
        <DataGridColumn title="URL" field="picture" />
        <DataGridColumn
          title="Habilitado"
          field="displayAfterAccept"
          width={80}
          render={(enabled) => <EnabledMark enabled={enabled} />}
        />
      </DataGridFetch>
    </Span>
  );
}
