/*
 * Lets the participant choose how awards are paid, in a radio group that takes its value from the
 * logged user. A choice goes through useAction to the store, and the selection moves only when the
 * logged user's preference does, so a refused change leaves the old one marked.
 */
import { RadioGroup, Typography } from "@mui/material";
import { ResourceLoader, UserStore, useRouter } from "@trevon/core";
import { Radio, useAction } from "draft";
import { observer } from "mobx-react-lite";
import { useId } from "react";
import { awardUsersStore, BANK_TRANSFER_AWARD_ID, PREPAID_CARD_AWARD_ID } from "stores";
import { Sheet } from "../Sheet";

/** Where a realm pays out by itself, the participant only says how. */
export const FixedAwardPreference = observer(function FixedAwardPreference() {
  const router = useRouter();
  const labelId = useId();
  const { run, busy, dialogs } = useAction();
  // Radio values are strings while award ids are numbers, hence Number here and String on the
  // values below. Without a logged user the group's value is "undefined", which matches no radio.
  const handleChange = (_: unknown, awardValue: string) =>
    run({
      send: () => awardUsersStore.changePreference(Number(awardValue)),
      // A preference for bank transfer needs an account to pay into, so success leads to that
      // page; any other award stays here.
      onSuccess: (awardId) =>
        awardId === BANK_TRANSFER_AWARD_ID && router.push("/my-account/my-bank-account"),
    });
  return (
    <Sheet>
      <img src={ResourceLoader.load("prd/Award/brisolma_banner.png")} alt="" style={{ borderRadius: 12 }} />
      <Typography id={labelId} component="h2" variant="h6">
        Defina como deseja receber seus prêmios
      </Typography>
      <RadioGroup
        aria-labelledby={labelId}
        value={String(UserStore.logged?.preferenceAwardId)}
        onChange={handleChange}
      >
        <Radio
          value={String(PREPAID_CARD_AWARD_ID)}
          disabled={busy || UserStore.adminLogin}
          label={
            <>
              Cartão pré-pago
              <Typography component="div" variant="body2" color="textSecondary">
                O cartão será entregue no endereço da loja em que você trabalha. Ao final das campanhas, seu
                saldo será transferido automaticamente.
              </Typography>
            </>
          }
        />
      </RadioGroup>
      {dialogs}
    </Sheet>
  );
});
