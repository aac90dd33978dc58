/*
 * Provides the dialogs that collect a reward, a product or both, and the names of the reward
 * targets. RewardDialog is the common base: it serves for a new reward and for a change, depending
 * on whether a detail is given, and ProductCreationDialog puts a product picker above its fields.
 * Values are kept in local state and handed over through onConfirm, so sending or storing them is
 * up to the caller.
 */
import { MenuItem, Typography } from "@mui/material";
import { Autocomplete2, Select, TextField } from "draft";
import { type ReactNode, useState } from "react";
import {
  type NewReward,
  type Product,
  productsStore,
  type RewardDistributionDetail,
  SELLER_TARGET_ID,
} from "stores";
import { FormDialog, type FormDialogProps } from "../common/FormDialog";

/** Who receives a reward. */
export const rewardDistributionTargets: Record<number, string> = {
  1: "Vendedor",
  2: "Supervisor Fornecedor",
  3: "Supervisor Varejo",
  4: "Varejo",
  5: "Pagamento Livre",
};

/** In a list, since null is a configuration too; nothing for a text that is no JSON. */
function checkJsonStruture(text: string): [RewardDistributionDetail["targetConfig"]] | undefined {
  try {
    // The text "null" gives [null], which is truthy and passes the check of the caller, whereas
    // "{a" throws and ends as undefined.
    return [JSON.parse(text)];
  } catch {
    return undefined;
  }
}

interface RewardProps extends FormDialogProps {
  onInvalidConfig: () => void;
}

interface RewardDialogProps extends RewardProps {
  title: string;
  rewardLabel: string;
  /** The one that is edited: a field that is left empty keeps its value. */
  detail?: RewardDistributionDetail;
  disabled?: boolean;
  onConfirm: (reward: NewReward) => void;
  /** Above the fields of the reward. */
  children?: ReactNode;
}

export function RewardDialog(props: RewardDialogProps) {
  const { rewardLabel, detail, disabled, onConfirm, onInvalidConfig, children, ...others } = props;
  // Without a detail this is the text "null", which is valid JSON and so serves as the starting
  // value of a new reward too.
  const storedConfig = JSON.stringify(detail?.targetConfig ?? null);
  const [reward, setReward] = useState<string | number | null | undefined>(detail?.reward);
  const [targetId, setTargetId] = useState(detail?.rewardDistributionTargetId ?? 0);
  const [config, setConfig] = useState(storedConfig);
  // A new reward for the seller target has no configuration field. An existing one shows it for
  // any target.
  const hasConfig = detail !== undefined || targetId !== SELLER_TARGET_ID;
  // A new reward needs an amount other than 0, a target and, where the field is shown, a text in
  // it. A change may be confirmed at once, since empty fields fall back to the detail.
  const isComplete = detail !== undefined || (Number(reward) && targetId && (config || !hasConfig));

  const handleConfirm = () => {
    // An emptied or hidden field falls back to the stored configuration, so parsing fails only for
    // a text that was typed.
    const parsed = checkJsonStruture((hasConfig && config) || storedConfig);
    if (!parsed) return onInvalidConfig();
    onConfirm({
      reward: Number(reward) || (detail?.reward ?? null),
      rewardDistributionTargetId: targetId,
      targetConfig: parsed[0],
    });
  };
  return (
    <FormDialog {...others} disabled={disabled || !isComplete} onConfirm={handleConfirm}>
      {children}
      <TextField type="number" label={rewardLabel} value={reward} onChange={setReward} />
      <Select
        label="Hierarquia"
        value={targetId in rewardDistributionTargets ? targetId : null}
        onChange={setTargetId}
      >
        {Object.entries(rewardDistributionTargets).map(([id, name]) => (
          <MenuItem key={id} value={Number(id)}>
            {name}
          </MenuItem>
        ))}
      </Select>
      {hasConfig && <TextField label="TargetConfig" value={config} onChange={setConfig} />}
    </FormDialog>
  );
}

interface PickerProps {
  companyId: number;
  product?: Product;
  onChange: (product?: Product) => void;
}

/**
 * Offers only enabled products of the given company. Clearing the choice passes undefined on,
 * which disables the confirm button of the dialogs.
 */
const ProductPicker = ({ companyId, product, onChange }: PickerProps) => (
  <Autocomplete2
    label="Produto"
    Store={productsStore}
    filter={{ companyId, enabled: 1 }}
    initialValue={product}
    onSelectItem={(row) => onChange(row as Product | undefined)}
  />
);

interface CreationProps extends RewardProps {
  companyId: number;
  onConfirm: (product: Product, reward: NewReward) => void;
}

export function ProductCreationDialog({ companyId, onConfirm, ...others }: CreationProps) {
  const [product, setProduct] = useState<Product>();
  return (
    <RewardDialog
      {...others}
      title="Adicionar produto"
      rewardLabel="Valor do reward"
      disabled={!product}
      onConfirm={(reward) => product && onConfirm(product, reward)}
    >
      <Typography color="textSecondary">Selecione um produto para vincular à campanha</Typography>
      <ProductPicker companyId={companyId} onChange={setProduct} />
    </RewardDialog>
  );
}

interface ChangeProps extends FormDialogProps, Omit<PickerProps, "onChange"> {
  onConfirm: (product: Product) => void;
}

export function ProductChangeDialog({ companyId, product, onConfirm, onClose }: ChangeProps) {
  // Starts with the present product, so the dialog can be confirmed without a new choice.
  const [chosen, setChosen] = useState(product);
  return (
    <FormDialog
      title="Altere o produto vinculado à campanha"
      disabled={!chosen}
      onConfirm={() => chosen && onConfirm(chosen)}
      onClose={onClose}
    >
      <ProductPicker companyId={companyId} product={product} onChange={setChosen} />
    </FormDialog>
  );
}
