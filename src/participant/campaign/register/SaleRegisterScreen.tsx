/*
 * Shows the form that fits the campaign's kind of proof and sends the sale. resolveInputType picks
 * the fields together with the check that reads them; the check goes to useSaleRegistration, and
 * what that returns feeds the fields, the footer and the outcome. The upload flag is the one piece
 * of state kept here: the photo field sets it, and both ways of confirming, button and Enter, wait
 * for it.
 */
import { Typography } from "@mui/material";
import { UserStore, useParams } from "@trevon/core";
import { FooterBar, Paper, SaleOutcome } from "draft";
import { observer } from "mobx-react-lite";
import { type ComponentType, useState } from "react";
import { onEnter } from "shared/onEnter";
import { type Check, checkCpf, checkPhone } from "shared/sale/proofs";
import { useSaleRegistration } from "shared/sale/useSaleRegistration";
import type { CampaignRecord, CampaignUserModel, StoreRecord } from "stores";
import { makeStyles } from "tss-react/mui";
import { JoinedCampaign } from "../JoinedCampaign";
import {
  CpfSaleInput,
  type InputProps,
  InviteFriendInput,
  NfeKeyInput,
  PhoneSaleInput,
  ReceiptCouponInput,
} from "./inputs";
import { checkInviteFriend, checkNfeKey, checkReceiptCoupon } from "./proofs";

/**
 * The column is 732 pixels wide at most: 700 for the content and 16 of padding on either side.
 */
const useStyles = makeStyles()({
  page: { flex: 1, display: "flex", flexDirection: "column" },
  column: { flex: 1, width: "100%", maxWidth: 700 + 2 * 16, margin: "0 auto" },
  name: { padding: "16px 16px 0" },
});

/** Registers a sale with the proof that the campaign asks for. */
export function SaleRegisterScreen() {
  return <JoinedCampaign>{(campaignUser) => <SaleForm campaignUser={campaignUser} />}</JoinedCampaign>;
}

const SaleForm = observer(function SaleForm({ campaignUser }: { campaignUser: CampaignUserModel }) {
  const { classes } = useStyles();
  const campaign = campaignUser.g("campaign")!;
  const [Input, check] = resolveInputType(campaign, useParams().type, UserStore.logged?.seller?.store);
  const sale = useSaleRegistration(campaign.id, check, { participation: campaignUser });
  const [uploading, setUploading] = useState(false);
  // The disabled footer stops clicks only, so Enter needs a guard of its own: during an upload
  // invoicePicture is empty, and the sale would be refused for want of a photo.
  const handleEnter = onEnter(() => {
    if (!uploading) sale.handleConfirm();
  });
  return (
    <Paper square className={classes.page}>
      <div ref={sale.form} className={classes.column}>
        <Typography component="h2" variant="h6" className={classes.name}>
          {campaign.name}
        </Typography>
        <Input {...sale} handleEnter={handleEnter} setUploading={setUploading} />
      </div>
      <FooterBar
        label={uploading ? "Enviando foto..." : campaign.customOptions?.buttonLabel || "Registrar Venda"}
        busy={sale.busy}
        disabled={uploading || UserStore.adminLogin}
        onClick={sale.handleConfirm}
      />
      <SaleOutcome {...sale.outcome} message={resolveMessage(campaign)} />
    </Paper>
  );
});

/**
 * Fields and check come as a pair because the check reads the names that the fields write. NFE
 * with the type image-key gives the access key form, with any other type or none the receipt form.
 * A key that is absent or unknown falls to the phone.
 */
function resolveInputType(
  { campaignInput }: CampaignRecord,
  type?: string,
  store?: StoreRecord | null,
): [ComponentType<InputProps>, Check] {
  switch (campaignInput?.key) {
    case "CPF":
      return [CpfSaleInput, checkCpf];
    case "INVITE_FRIEND":
      return [InviteFriendInput, checkInviteFriend];
    case "NFE":
      return type === "image-key"
        ? [NfeKeyInput, checkNfeKey]
        : [ReceiptCouponInput, checkReceiptCoupon(store?.cnpj)];
    default:
      return [PhoneSaleInput, checkPhone(store?.ddd)];
  }
}

/**
 * Goes by the type of the campaign, whereas the form goes by its input key: the two are set apart
 * from each other.
 */
const resolveMessage = ({ campaignType }: CampaignRecord) =>
  campaignType?.key === "CONVIDE_AMIGO"
    ? "Sua indicação foi registrada com sucesso."
    : "Sua venda foi registrada com sucesso.";
