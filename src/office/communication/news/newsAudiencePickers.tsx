/*
 * Connects the shared audience grids to a news post: each picker reads its ticks from the post and
 * writes them back to it, with no state of its own. The vendor narrows what some grids offer, by
 * realm or by company. The pickers are observers, so a tick renders them again.
 */
import type { Model } from "@trevon/core";
import { observer } from "mobx-react-lite";
import type { News, Vendor } from "stores";
import { CampaignGrid, CategoryGrid, type Choice, NetworkGrid, StateGrid, UserGrid } from "../audienceGrids";
import { isPlatform } from "../vendorRules";

export interface PickerProps {
  post: Model<News>;
  vendor: Vendor;
}

/**
 * All pickers share audience.value, whose ids mean users, states or networks depending on the
 * audience key. A missing value counts as nothing ticked.
 */
const choiceOf = (post: Model<News>): Choice => ({
  ticked: post.g("audience.value") ?? [],
  onChange: (ticked) => post.s("audience.value", ticked),
});

const NewsUserPicker = observer(({ post, vendor }: PickerProps) => (
  <UserGrid
    {...choiceOf(post)}
    filter={{ realm: vendor.realm }}
    searchableFields={["name", "cpf", "id", "username"]}
    showRealm={isPlatform(vendor)}
  />
));

const NewsStatePicker = observer(({ post }: PickerProps) => <StateGrid {...choiceOf(post)} />);

const NewsCategoryPicker = observer(({ post, vendor }: PickerProps) => (
  <CategoryGrid {...choiceOf(post)} companyId={vendor.companyId} />
));

/**
 * The negative flag turns the list around: value [2] then stands for all networks except 2.
 */
const NewsMerchantPicker = observer(({ post }: PickerProps) => (
  <NetworkGrid
    {...choiceOf(post)}
    allBut={!!post.g("audience.negative")}
    onAllBut={(allBut) => post.s("audience.negative", allBut)}
  />
));

const NewsCampaignPicker = observer(({ post, vendor }: PickerProps) => (
  <CampaignGrid
    {...choiceOf(post)}
    companyId={vendor.companyId}
    searchableFields={["company.name", "internalName"]}
  />
));

export const newsAudiencePickers = {
  Users: NewsUserPicker,
  Cities: NewsStatePicker,
  Categories: NewsCategoryPicker,
  Merchants: NewsMerchantPicker,
  Campaigns: NewsCampaignPicker,
};
