/*
 * Provides the dialog content for adding a product to a campaign, with its reward, audience and
 * payment distributions. useNewEntry supplies a working entry at two levels: the product line, and
 * inside it the distribution that the nested FormRelationship collects. Both record pickers can
 * also open an editor that creates the missing record, and they write the chosen id and the record
 * itself into the entry.
 */
import { Stack } from "@mui/material";
import { fieldsOf, type Model } from "@trevon/core";
import { UnsavedEdits } from "components";
import { FormRelationship, lazyPiece, Switch, TextField } from "draft";
import { observer } from "mobx-react-lite";
import { useNewEntry } from "shared/hooks/useNewEntry";
import {
  type ProductCampaign,
  productCampaignRewardDistributionsStore,
  productCampaignsStore,
  productsStore,
  rewardDistributionsStore,
} from "stores";
import { AudienceSelect } from "../audiences/AudienceSelect";
import { FieldRow } from "../common/FieldRow";
import { RecordSelect } from "../common/RecordSelect";

const ProductEditor = lazyPiece(() => import("../products/ProductEditor"));
const RewardDistributionEditor = lazyPiece(() => import("../distributions/RewardDistributionEditor"));

/** A product that is being added to the campaign, with how its reward is paid. */
export const ProductCampaignForm = observer(function ProductCampaignForm() {
  const line = useNewEntry(productCampaignsStore, { productCampaignRewardDistributions: [] });
  // There may be no entry to edit, and then nothing is drawn. The hook has to stay above this
  // return so that it runs on every render.
  if (!line) return null;
  // The nested list titles its lines by rewardDistribution.name, which exists only because the
  // picker stores the record beside its id. UnsavedEdits receives a function, so isEdited is read
  // when asked for and not fixed at render.
  return (
    <Stack spacing={2} sx={{ pt: 1 }}>
      <ProductSelect model={line} />
      <FieldRow>
        <TextField required type="number" label="Recompensa" {...fieldsOf(line)("reward")} />
        <AudienceSelect model={line} />
      </FieldRow>
      <FormRelationship
        useDialog
        title="Distribuição de pagamento"
        primaryModel={productCampaignsStore}
        secondaryModel={productCampaignRewardDistributionsStore}
        relationName="productCampaignRewardDistributions"
        titleField="rewardDistribution.name"
        requiredFields={["rewardDistributionId"]}
      >
        <RewardDistributionSelect />
      </FormRelationship>
      <UnsavedEdits exist={() => line.isEdited} />
    </Stack>
  );
});

/**
 * Sets the product along with productId: the id satisfies the required field, while the campaign's
 * product list takes its titles from product.name.
 */
const ProductSelect = observer(function ProductSelect({ model }: { model: Model<ProductCampaign> }) {
  return (
    <RecordSelect
      label="Selecione produto"
      store={productsStore}
      ofCompany
      value={model.g("productId")}
      onChange={(productId, product) => model.set({ productId, product })}
      creation={{ label: " Criar novo produto", editor: (onSave) => <ProductEditor onSave={onSave} /> }}
    />
  );
});

/**
 * Takes no props, since its entry comes from the store by way of useNewEntry. recurrent starts as
 * false, so an untouched switch still leaves an explicit value.
 */
const RewardDistributionSelect = observer(function RewardDistributionSelect() {
  const entry = useNewEntry(productCampaignRewardDistributionsStore, { recurrent: false });
  if (!entry) return null;
  return (
    <Stack spacing={2} sx={{ pt: 1 }}>
      <RecordSelect
        label="Distribuição"
        store={rewardDistributionsStore}
        ofCompany
        value={entry.g("rewardDistributionId")}
        onChange={(rewardDistributionId, rewardDistribution) =>
          entry.set({ rewardDistributionId, rewardDistribution })
        }
        creation={{
          label: " Criar nova distribuição",
          editor: (onSave) => <RewardDistributionEditor onSave={onSave} />,
        }}
      />
      <FieldRow>
        <TextField type="number" label="Passo" {...fieldsOf(entry)("step")} />
        <Switch
          label="Recorrência"
          checked={!!entry.g("recurrent")}
          onChange={(recurrent) => entry.set({ recurrent })}
        />
      </FieldRow>
    </Stack>
  );
});
