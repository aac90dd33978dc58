import { toggled } from "@trevon/core";
import { action, observableRef, runInAction } from "mobx";
import {
  type CampaignModel,
  type Product,
  type ProductCampaign,
  type ProductCampaignRewardDistribution,
  type ProductLineChange,
  type ProductLineDeletion,
  productCampaignsStore,
  type RewardDistributionDetail,
} from "stores";

type Link = ProductCampaignRewardDistribution;

export const rewardsOf = (link: Link) => link.rewardDistribution?.rewardDistributionDetails ?? [];

function subjectOf(item: ProductLineChange | ProductLineDeletion) {
  if ("productCampaignId" in item) return `line ${item.productCampaignId}`;
  if ("rewardDistributionDetailId" in item) return `detail ${item.rewardDistributionDetailId}`;
  return `link ${item.productCampaignRewardDistributionId}`;
}
const subjectsIn = (lines: ProductCampaign[]) =>
  lines.flatMap(({ id, productCampaignRewardDistributions: links }) => [
    `line ${id}`,
    ...(links ?? []).flatMap((link) => [
      `link ${link.id}`,
      ...rewardsOf(link).map((detail) => `detail ${detail.id}`),
    ]),
  ]);

/** The products of a campaign as they would be after the pending changes, which are sent together. */
export class ProductLineEdits {
  /** Null without pending changes: then they are those of the record, which may have been read again. */
  @observableRef private accessor editedLines: ProductCampaign[] | null = null;
  @observableRef accessor changedItems: ProductLineChange[] = [];
  @observableRef accessor deletedItems: ProductLineDeletion[] = [];
  @observableRef private accessor ticked: number[] = [];

  constructor(private readonly campaign: CampaignModel) {}

  private get stored() {
    return this.campaign.get("productCampaigns") ?? [];
  }
  get productCampaigns() {
    return this.editedLines ?? this.stored;
  }
  get disabledButton() {
    return this.changedItems.length + this.deletedItems.length === 0;
  }
  /** The lines that a new booster is for. */
  get selectedProducts() {
    return this.ticked.filter((id) => this.productCampaigns.some((line) => line.id === id));
  }

  @action handleCheckbox(id: number) {
    this.ticked = toggled(this.ticked, id);
  }
  @action untick() {
    this.ticked = [];
  }

  @action handleProductDeletion(productCampaignId: number) {
    this.editedLines = this.productCampaigns.filter(({ id }) => id !== productCampaignId);
    this.deletedItems = [...this.deletedItems, { productCampaignId }];
  }

  @action handleProductChange(productCampaignId: number, product: Product) {
    this.editedLines = this.productCampaigns.map((line) =>
      line.id === productCampaignId ? { ...line, product, productId: product.id } : line,
    );
    this.avoidDuplicationOnChangedItems({ productCampaignId, newProductId: product.id });
  }

  @action handleRewardChange(detail: RewardDistributionDetail) {
    this.editDetails((details) => details.map((other) => (other.id === detail.id ? detail : other)));
    this.avoidDuplicationOnChangedItems({
      rewardDistributionDetailId: detail.id,
      newReward: detail.reward,
      newTargetConfig: detail.targetConfig ?? null,
      newRewardDistributionTargetId: detail.rewardDistributionTargetId,
    });
  }

  /** A distribution leaves the line with its last detail. */
  @action handleRewardDeletion(link: Link, rewardDistributionDetailId: number) {
    const isLast = rewardsOf(link).length === 1;
    this.editDetails(
      (details) => details.filter(({ id }) => id !== rewardDistributionDetailId),
      isLast ? link.id : null,
    );
    this.deletedItems = [
      ...this.deletedItems,
      { rewardDistributionDetailId },
      ...(isLast ? [{ productCampaignRewardDistributionId: link.id }] : []),
    ];
  }

  @action handleUndo = () => {
    this.editedLines = null;
    this.changedItems = [];
    this.deletedItems = [];
  };

  /** Gives the backend's message. What is edited while it is on its way stays pending. */
  async submitCampaignProductsEdition() {
    const { productCampaigns, changedItems, deletedItems } = this;
    const shown = subjectsIn(productCampaigns);
    const kept = subjectsIn(this.stored.filter(({ id }) => shown.includes(`line ${id}`)));
    // Other campaigns may share the rewards of a deleted line: what was edited there before is not sent.
    const message = await productCampaignsStore.customEdit(
      changedItems.filter((change) => shown.includes(subjectOf(change))),
      deletedItems.filter(
        (deletion) => "productCampaignId" in deletion || kept.includes(subjectOf(deletion)),
      ),
    );
    runInAction(() => {
      // The other blocks save the campaign as a whole, which must not bring the old lines back.
      this.campaign.accept({ productCampaigns });
      this.changedItems = this.changedItems.filter((change) => !changedItems.includes(change));
      this.deletedItems = this.deletedItems.filter((deletion) => !deletedItems.includes(deletion));
      if (this.disabledButton) this.editedLines = null;
    });
    return message;
  }

  /** In every line, since several may share one distribution. */
  private editDetails(
    edit: (details: RewardDistributionDetail[]) => RewardDistributionDetail[],
    droppedLinkId?: number | null,
  ) {
    const edited = (link: Link): Link => ({
      ...link,
      rewardDistribution: link.rewardDistribution && {
        ...link.rewardDistribution,
        rewardDistributionDetails: edit(rewardsOf(link)),
      },
    });
    this.editedLines = this.productCampaigns.map((line) => ({
      ...line,
      productCampaignRewardDistributions: line.productCampaignRewardDistributions
        ?.filter(({ id }) => id !== droppedLinkId)
        .map(edited),
    }));
  }

  private avoidDuplicationOnChangedItems(change: ProductLineChange) {
    const bySubject = new Map([...this.changedItems, change].map((item) => [subjectOf(item), item]));
    this.changedItems = [...bySubject.values()];
  }
}
