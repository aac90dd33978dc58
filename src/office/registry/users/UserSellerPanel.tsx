/*
 * Shows the store of the shown user's seller, the companies in whose validation base that store is
 * active, and the switches that block the seller. Each switch writes to the seller on the server
 * and then updates the copy held inside the user. A user without a seller gets a single line of
 * text.
 */
import { Grid, Typography } from "@mui/material";
import { useLoad } from "@trevon/core";
import { DetailLine, DetailLines, FormSection } from "components";
import { Switch } from "draft";
import { customStoresStore, type SellerBlock, sellersStore } from "stores";
import { useSavedSwitches } from "../useSavedSwitches";
import { NameList, NO_SELLER } from "./NameList";
import { ofShownUser } from "./ofShownUser";

/**
 * Each key is both the property read from the seller and the block named in the request.
 */
const BLOCKS: [SellerBlock, label: string][] = [
  ["blockStoreChange", "Bloquear troca de loja"],
  ["blockValidation", "Bloquear validação"],
  ["blockPaymentValidation", "Bloquear pagamento"],
];

export const UserSellerPanel = ofShownUser(function UserSellerPanel({ user }) {
  const seller = user.g("seller");
  // Hooks must run on every render, so this one and the load below also run without a seller.
  const { saved, dialogs } = useSavedSwitches(sellersStore, String(seller?.id));
  const store = seller?.store;
  const storeId = store?.id;
  // Without a store the answer is an empty list and no request is made. A change of store id loads
  // again.
  const checkValidity = useLoad(
    async () => (storeId ? await customStoresStore.inForce(storeId) : []).map(({ company }) => company?.name),
    [storeId],
  );

  // The seller is read again after the request, so a change to another block made meanwhile is
  // kept when the object is copied. A failed request skips the local update.
  const changeBlock = (sellerId: number, block: SellerBlock) => async (blocked: boolean) => {
    await sellersStore.changeBlock(sellerId, block, blocked);
    user.accept({ seller: { ...user.get("seller")!, [block]: blocked } });
  };

  return (
    <FormSection title="Dados do vendedor">
      {seller ? (
        <Grid container spacing={2}>
          <Grid size={{ xs: 12, md: 8 }}>
            <DetailLines>
              <DetailLine label="Loja:" value={store?.name} />
              <DetailLine label="CNPJ:" value={store?.cnpj} />
              <DetailLine label="DDD:" value={store?.ddd} />
              <DetailLine
                label="Rede:"
                value={store?.merchant?.shortName || store?.merchant?.alternativeName}
              />
              <DetailLine label="Código:" value={store?.customStore?.key} />
            </DetailLines>
          </Grid>
          <Grid size={{ xs: 12, md: 4 }}>
            <Typography variant="body2" sx={{ py: 0.5, fontWeight: 700 }}>
              Ativo na base validadora:
            </Typography>
            <NameList load={checkValidity} empty="-" />
          </Grid>
          {BLOCKS.map(([block, label]) => (
            <Grid key={block} size={{ xs: 12, md: 4 }}>
              <Switch label={label} {...saved(block, seller[block], changeBlock(seller.id, block))} />
            </Grid>
          ))}
        </Grid>
      ) : (
        <Typography variant="body2">{NO_SELLER}</Typography>
      )}
      {dialogs}
    </FormSection>
  );
});
