/*
 * Chooses how a sale is entered from a campaign's card: a button that hands over to the screen,
 * fields right on the card, or nothing. The inline form takes its fields and check from
 * `resolveInputType`, while `useSaleRegistration` supplies the field props, the busy state, the
 * handlers and the outcome. An administrator's login disables the buttons here, and a `user`
 * passed in leaves the inline ones without a handler.
 */
import { UserStore } from "@trevon/core";
import Button from "draft/atoms/Button";
import Input from "draft/atoms/Input";
import BusyButton from "draft/molecules/BusyButton";
import { observer } from "mobx-react-lite";
import { useKeyScanner } from "shared/sale/useKeyScanner";
import { type SaleRegistration, useSaleRegistration } from "shared/sale/useSaleRegistration";
import type { CampaignRecord, Participation, Seller, UserRecord } from "stores";
import { makeStyles } from "tss-react/mui";
import AlertDialog from "../AlertDialog";
import SaleOutcome from "../SaleOutcome";
import { type InputType, resolveInputType } from "./inputTypes";

interface Props {
  campaign: CampaignRecord;
  campaignUser?: Participation;
  /** A test user whose view the office looks at: nothing is registered then. */
  user?: UserRecord;
  /** The participant wants to register a sale that takes more than this. */
  onRegister?: () => void;
}

const useStyles = makeStyles()((theme) => ({
  register: { alignSelf: "center", padding: theme.spacing(0, 3) },
  row: { display: "flex", alignItems: "flex-start", gap: theme.spacing(1) },
  fields: {
    display: "flex",
    flexDirection: "column",
    flex: 1,
    gap: theme.spacing(1),
    minWidth: 0,
    // Else the longest one does not fit beside the button on a small phone.
    "& ::placeholder": { fontSize: 13 },
    "& input": { textOverflow: "ellipsis" },
  },
  migrate: { flex: "none", minWidth: 0, height: 48, padding: theme.spacing(0, 1) },
  ok: { flex: "none", width: 48, minWidth: 48, height: 48, borderRadius: 24 },
}));

/** Registers a sale from the card of its campaign. */
export default observer(function SaleInput({ onRegister, ...props }: Props) {
  const { campaign, user } = props;
  // A user passed in goes before the one logged in, so the card shows what fits that person's
  // store.
  const seller = (user ?? UserStore.logged)?.seller;
  // Has to precede the manager check below: a manager gets no inline fields but keeps this button.
  if (isRegular(campaign, seller))
    return <RegisterSaleButton campaign={campaign} disabled={UserStore.adminLogin} onRegister={onRegister} />;
  const type = UserStore.logged?.isManager ? undefined : resolveInputType(campaign, seller?.store);
  return type && <InlineInput {...props} type={type} />;
});

/**
 * Not an observer itself, so `disabled` comes from the parent, which is one and renders again when
 * the login changes. An empty label falls back to the default text.
 */
function RegisterSaleButton({ campaign, disabled, onRegister }: Props & { disabled: boolean }) {
  const { classes } = useStyles();
  return (
    <Button className={classes.register} disabled={disabled} onClick={onRegister}>
      {campaign.customOptions?.buttonLabel || "Registrar venda"}
    </Button>
  );
}

/** The proof takes a screen of its own. */
function isRegular({ campaignInput }: CampaignRecord, seller?: Seller | null) {
  // A campaign without an input gives an empty key, which matches none of the cases. NFE counts
  // only for a seller whose store is not set to "ONLY_KEY"; without a seller it goes on to the
  // inline fields.
  const key = campaignInput?.key ?? "";
  return (
    ["SEARCH", "INVITE_FRIEND", "QUIZ"].includes(key) ||
    (key === "NFE" && Boolean(seller) && seller?.store?.inputConfig !== "ONLY_KEY")
  );
}

const InlineInput = observer(function InlineInput({
  campaign,
  campaignUser,
  user,
  type,
}: Omit<Props, "onRegister"> & { type: InputType }) {
  const { classes } = useStyles();
  // `type.check` goes in here, so the hook can judge the texts, and the form below only wires up
  // what it returns.
  const sale = useSaleRegistration(campaign.id, type.check, { participation: campaignUser, inline: true });
  const { campaignType, campaignInput, canMigrate, customOptions } = campaign;
  // Replaces the text of the first field only; the others keep the one of their type, as does the
  // first if this is empty.
  const placeholder = customOptions?.placeholder;
  // In an "ATIVOU_GANHOU" campaign the Ok button itself migrates. A "VENDEU_GANHOU" one with an
  // MSISDN input keeps Ok for the sale and gets a second button if `canMigrate` is set.
  const handleOk = campaignType?.key === "ATIVOU_GANHOU" ? sale.handleMigration : sale.handleConfirm;
  // The order of the spreads matters: the props from `sale.field` override the look of the type,
  // and the placeholder after them overrides both.
  return (
    <div ref={sale.form}>
      <div className={classes.row}>
        <div className={classes.fields}>
          {type.fields.map(({ name, maxLength, inputMode, ...look }, position) => (
            <Input
              key={name}
              {...look}
              {...sale.field(name, {
                maxLength,
                inputMode,
                "aria-label": (position === 0 && placeholder) || look.placeholder,
              })}
              placeholder={(position === 0 && placeholder) || look.placeholder}
              customPlaceholder
              size="small"
            >
              {name === "accessKey" && <ScanButton {...sale} />}
            </Input>
          ))}
        </div>
        {!!canMigrate && campaignType?.key === "VENDEU_GANHOU" && campaignInput?.key === "MSISDN" && (
          <Button
            variant="outlined"
            className={classes.migrate}
            disabled={sale.busy || UserStore.adminLogin}
            onClick={user ? undefined : sale.handleMigration}
          >
            Migrar
          </Button>
        )}
        <BusyButton
          variant="contained"
          className={classes.ok}
          busy={sale.busy}
          disabled={UserStore.adminLogin}
          onClick={user ? undefined : handleOk}
        >
          Ok
        </BusyButton>
      </div>
      <SaleOutcome {...sale.outcome} />
    </div>
  );
});

/**
 * Passes the hook the handler that changes the sale's detail, so a scanned key can land in the
 * same state as a typed one.
 */
function ScanButton({ busy, handleChangeDetail }: SaleRegistration) {
  const { handleQr, scanError, clearScanError } = useKeyScanner(handleChangeDetail);
  // Without a handler there is nothing to scan with, so neither the button nor its alert is drawn.
  if (!handleQr) return null;
  return (
    <>
      <Button variant="outlined" disabled={busy || UserStore.adminLogin} onClick={handleQr}>
        Leitor
      </Button>
      <AlertDialog open={Boolean(scanError)} title="Atenção!" message={scanError} onClose={clearScanError} />
    </>
  );
}
