/*
 * Shows an invitation to a campaign, or to a banner that bundles several, and leads from its
 * buttons to the terms or to a rejection. Accepting works out the route of the terms and follows
 * it at once, unless the company still lacks the user's consent. In that case route and company
 * are kept in state while a consent dialog is open, and confirming it sends the consent before the
 * kept route is followed. Rejecting only opens a dialog, which receives the ids of the campaign
 * and the banner. A rejected campaign returns early as a short note without actions.
 */
import { Button, Card, Typography } from "@mui/material";
import { RealmStore, ResourceLoader, ScreenBoundary, UserStore, useRouter } from "@trevon/core";
import CustomRealmOptions from "draft/atoms/CustomRealmOptions";
import StdPicture from "draft/atoms/StdPicture";
import lazyPiece from "draft/molecules/lazyPiece";
import { runInAction } from "mobx";
import { observer } from "mobx-react-lite";
import { useId, useState } from "react";
import { useRequest } from "shared/hooks/useRequest";
import { type CampaignModel, type CampaignRecord, type Company, campaignsStore } from "stores";
import { makeStyles } from "tss-react/mui";
import AlertDialog from "../AlertDialog";

// Most invitations are accepted without them.
const CampaignReject = lazyPiece(() => import("draft/molecules/CampaignReject"), null);
const ConsentDialog = lazyPiece(() => import("../ConsentDialog"), null);

interface Props {
  /** An invitation, the invitations of one banner, or a campaign that was rejected. */
  campaign: CampaignModel;
  /**
   * Replaces the invitation with the note, so none of the other props has an effect.
   */
  rejected?: boolean;
  /**
   * Image for the reward box; without it the first entry of walletName() is printed there. A
   * banner has no boxes and ignores it.
   */
  walletIcon?: string;
  /** The participant lets the advertiser see personal data; the terms open once that is recorded. */
  onAcceptConsent?: (consentId: number) => Promise<unknown> | undefined;
  /** A manager accepts a campaign that is not among the invitations. */
  managerNeedsAccept?: boolean;
}

/**
 * The text in a box has a line height of 56px to match the height of the picture beside it. In the
 * row of actions the last button, the accepting one, gets twice the share of the other, or the
 * whole row when there is nothing to reject.
 */
const useStyles = makeStyles()((theme) => ({
  card: { border: `1px solid ${theme.palette.grey[300]}` },
  banner: { display: "block", width: "100%", aspectRatio: "5 / 2", maxHeight: 149, objectFit: "cover" },
  content: { padding: theme.spacing(2) },
  name: { display: "block", marginTop: 2, fontSize: 18, lineHeight: 1.3, color: theme.palette.text.primary },
  boxes: { display: "flex", gap: theme.spacing(1), marginTop: theme.spacing(1.5) },
  box: {
    flex: "1 1 0",
    minWidth: 0,
    display: "flex",
    flexDirection: "column",
    alignItems: "center",
    gap: theme.spacing(1),
    padding: theme.spacing(1),
    borderRadius: 8,
    background: theme.palette.grey[100],
    "& img": { width: "100%", height: 56, objectFit: "contain" },
    "& strong": { lineHeight: "56px" },
  },
  actions: {
    display: "flex",
    gap: theme.spacing(1),
    maxWidth: 400,
    margin: theme.spacing(2, "auto", 0),
    "& > :last-child": { flex: "2 1 0", fontWeight: 700 },
    "& > :not(:last-child)": { flex: "1 1 0" },
  },
}));

/** An invitation to a campaign, or what is left of it once it was rejected. */
export const CampaignInvite = observer(function CampaignInvite({
  campaign,
  rejected,
  walletIcon,
  onAcceptConsent,
  managerNeedsAccept,
}: Props) {
  const { classes } = useStyles();
  const nameId = useId();
  const router = useRouter();
  const invitation = campaign.attributes;
  const { banner } = invitation;
  const name = banner ? banner.description : invitation.name;
  // Its busy state goes to the consent dialog and its failure is spread into the AlertDialog at
  // the end of the card.
  const consent = useRequest(name ?? undefined, { key: banner?.id ?? invitation.id });
  // Undefined until the first click on "Rejeitar", which keeps CampaignReject from being rendered
  // at all. Closing sets false, not undefined, so the dialog stays mounted from then on.
  const [open, setOpen] = useState<boolean>();
  const [consentDialog, setConsentDialog] = useState(false);
  const [url, setUrl] = useState("");
  // Null keeps the consent dialog from being rendered; handleAccept sets it, and closing the
  // dialog leaves it set.
  const [company, setCompany] = useState<Company | null>(null);
  const [checkedCompanies, setCheckedCompanies] = useState<number[]>([]);

  const campaigns = invitation.campaigns ?? [];
  // One bound member is enough to bind a whole banner. This reads the flag of the records, not the
  // prop of the same name.
  const isBound = (banner ? campaigns : [invitation]).some((member) => member.managerNeedsAccept);
  // The realm's flag takes the button away from everybody. Otherwise only a manager loses it, and
  // only for a bound campaign: a seller may still reject the same one.
  const canReject =
    !RealmStore.customFlags.notRejectableCampaigns && !(UserStore.logged?.isManager && isBound);

  // The first campaign stands for the whole banner: its campaignBannerId makes the route and its
  // company decides about the consent, so a banner must come with at least one campaign. A single
  // campaign with id 7 leads to /terms/7.
  const handleAccept = (isBanner: boolean) => {
    const accepted = isBanner ? campaigns[0]! : invitation;
    const target = isBanner ? `/terms/banner/${accepted.campaignBannerId}` : `/terms/${accepted.id}`;
    // Has to precede both ways out below, because the consent dialog ends in the same route as the
    // direct push.
    if (!isBanner && managerNeedsAccept) {
      // The terms are read from the invitations.
      runInAction(() => campaignsStore.availableResult.push(campaign));
    }
    if (!needsConsent(accepted)) return router.push(target);
    setUrl(target);
    // The assertion holds because needsConsent is true only for a company that has a consent.
    setCompany(accepted.company!);
    setCheckedCompanies([accepted.company!.id]);
    setConsentDialog(true);
  };

  // The assertions rely on the dialog being rendered only after handleAccept has set a company
  // with a consent. The async wrapper yields a promise even when there is no onAcceptConsent or it
  // returns undefined.
  const handleConfirmConsentDialog = () =>
    consent.send(
      async () => onAcceptConsent?.(company!.consent!.id),
      () => router.push(url),
    );

  // Toggles an id: with [4] checked, 4 gives [] and 9 gives [4, 9]. A new array is built each
  // time, since React skips the update for an unchanged reference.
  const handleChangeCheckedCompanies = (companyId: number) =>
    setCheckedCompanies(
      checkedCompanies.includes(companyId)
        ? checkedCompanies.filter((id) => id !== companyId)
        : [...checkedCompanies, companyId],
    );

  // Must stay below the hooks, which have to run in the same order on every render.
  if (rejected) {
    return (
      <Card component="article" className={classes.content}>
        <strong>{name}</strong>
        <Typography variant="body2" color="textSecondary">
          Você rejeitou essa campanha.
        </Typography>
      </Card>
    );
  }
  // Both buttons point to the name through aria-describedby, so that a screen reader can tell the
  // equal buttons of several invitations apart.
  return (
    <Card component="article" className={classes.card}>
      {banner?.picture && (
        <img src={ResourceLoader.load(banner.picture)} alt="" loading="lazy" className={classes.banner} />
      )}
      <div className={classes.content}>
        <Typography variant="body2" color="textSecondary">
          Você foi convidado para participar da campanha:{" "}
          <strong id={nameId} className={classes.name}>
            {name}
          </strong>
        </Typography>
        {!banner && (
          <div className={classes.boxes}>
            <div className={classes.box}>
              <Typography variant="caption" color="textSecondary" noWrap sx={{ maxWidth: 1 }}>
                {invitation.customOptions?.overrideTypeName || invitation.campaignType?.name}
              </Typography>
              <StdPicture src={ResourceLoader.load(invitation.picture)} />
            </div>
            <div className={classes.box}>
              <Typography variant="caption" color="textSecondary">
                Recompensa
              </Typography>
              {walletIcon ? (
                <img src={walletIcon} alt="" />
              ) : (
                <strong>{CustomRealmOptions.walletName()[0]}</strong>
              )}
            </div>
          </div>
        )}
        <div className={classes.actions}>
          {canReject && (
            <Button variant="outlined" aria-describedby={nameId} onClick={() => setOpen(true)}>
              Rejeitar
            </Button>
          )}
          <Button variant="contained" aria-describedby={nameId} onClick={() => handleAccept(Boolean(banner))}>
            Desejo participar
          </Button>
        </div>
      </div>
      <ScreenBoundary>
        {company && (
          <ConsentDialog
            open={consentDialog}
            companies={[company]}
            checkedCompanies={checkedCompanies}
            onChangeCompany={handleChangeCheckedCompanies}
            onConfirm={handleConfirmConsentDialog}
            onClose={() => setConsentDialog(false)}
            busy={consent.busy}
          />
        )}
        {open !== undefined && (
          <CampaignReject
            open={open}
            handleClose={() => setOpen(false)}
            campaignId={invitation.id}
            campaignBannerId={banner?.id}
          />
        )}
      </ScreenBoundary>
      <AlertDialog {...consent.failure} />
    </Card>
  );
});

/** Whether the advertiser wants to see personal data and the participant has not allowed it yet. */
const needsConsent = ({ company }: CampaignRecord) =>
  Boolean(company?.consent && !company.consent.userConsents?.[0]?.enabled);
