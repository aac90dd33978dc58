/*
 * Rejects a campaign, or the campaigns of a banner, in two steps. The first dialog offers the
 * reasons held in `campaignUserStatusDetailsStore`, loaded when it opens; its confirm button sends
 * nothing but swaps it for the second dialog. Only there does `handleSubmit` send the rejection
 * with the chosen reason. The parent owns `open` for the first dialog, while this component owns
 * the state of the second, so it has to stay mounted after `handleClose`.
 */
import { Alert, Button, CircularProgress, DialogContentText } from "@mui/material";
import { UserStore, useLoad, useRouter } from "@trevon/core";
import Radio from "draft/atoms/Radio";
import ConfirmDialog from "draft/organisms/ConfirmDialog";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { deviceEvidence } from "shared/campaign/deviceEvidence";
import { useRequest } from "shared/hooks/useRequest";
import {
  CAMPAIGN_USER_STATUS,
  type CampaignReference,
  campaignsStore,
  campaignUserStatusDetailsStore,
  campaignUsersStore,
} from "stores";
import Dialog from "../Dialog";
import RadioGroup from "../RadioGroup";
import RetryAlert from "../RetryAlert";

interface Props {
  open: boolean;
  handleClose: () => void;
  campaignId?: number;
  /** Rejects all campaigns of this banner that the participant is invited to. */
  campaignBannerId?: number;
}

/**
 * The radios are drawn from the store itself, not from what this load returns.
 */
const loadReasons = () =>
  campaignUserStatusDetailsStore.scope().where({ campaignUserStatusId: CAMPAIGN_USER_STATUS.rejected }).all();

/** Asks why the participant does not want a campaign, and once more whether that is final. */
export default observer(function CampaignReject({ open, handleClose, campaignId, campaignBannerId }: Props) {
  const router = useRouter();
  // Depends on `open`, so nothing is fetched before the dialog is shown, and a store that is
  // already filled is not asked for again.
  const reasons = useLoad(
    () => (open && campaignUserStatusDetailsStore.isEmpty ? loadReasons() : undefined),
    [open],
  );
  const rejection = useRequest("Rejeição de campanha");
  // Kept as a string because radio values are strings; "" means no choice yet and keeps the
  // confirm button disabled.
  const [campaignUserStatusDetailId, setReason] = useState("");
  const [confirmDialog, setConfirmDialog] = useState(false);

  // Runs on cancelling as well as after a rejection, so that the next attempt starts without a
  // reason and the first dialog cannot be confirmed by a leftover choice.
  const handleCloseConfirm = () => {
    setConfirmDialog(false);
    setReason("");
    rejection.dismiss();
  };

  const handleSubmit = () =>
    rejection.send(
      () => {
        // The banner wins when both ids are given. Callers must pass one of the two, as
        // `campaignId` is taken for granted here.
        const campaign = campaignBannerId ? bannerReference(campaignBannerId) : { id: campaignId! };
        // `deviceEvidence()` is called anew for each submission, and `reject` gets the evidence
        // that `asOneWrite` hands to the callback.
        return campaignUsersStore.asOneWrite("reject", deviceEvidence(), (evidence) =>
          campaignUsersStore.reject(campaign, { campaignUserStatusDetailId }, evidence),
        );
      },
      () => {
        handleCloseConfirm();
        // On the home page itself closing the dialog is enough.
        if (router.pathname !== "/") router.push("/");
      },
    );

  return (
    <>
      <Dialog
        open={open}
        fullScreen={false}
        fullWidth
        slotProps={{ paper: { sx: { "& .MuiDialogContent-root": { px: 1, py: 0 } } } }}
        maxWidth="xs"
        title="Rejeição de campanha"
        onClose={handleClose}
        actions={
          <>
            <Button onClick={handleClose}>Cancelar</Button>
            <Button
              variant="contained"
              disabled={!campaignUserStatusDetailId || UserStore.adminLogin}
              onClick={() => {
                // The reason must survive this swap, hence `handleClose` of the parent and not
                // `handleCloseConfirm`, which would clear it.
                setConfirmDialog(true);
                handleClose();
              }}
            >
              Confirmar
            </Button>
          </>
        }
      >
        {reasons.busy && <CircularProgress aria-label="Carregando..." />}
        {reasons.errorMessage && <RetryAlert message={reasons.errorMessage} onRetry={reasons.reload} />}
        <RadioGroup
          aria-label="Motivo"
          border={false}
          value={campaignUserStatusDetailId}
          onChange={(_, id) => setReason(id)}
        >
          {campaignUserStatusDetailsStore.map((reason) => (
            <Radio key={reason.id} value={String(reason.id)} label={reason.g("description")} />
          ))}
        </RadioGroup>
      </Dialog>
      <ConfirmDialog
        open={confirmDialog}
        title="Rejeitar campanha?"
        agreeButtonMessage="Rejeitar"
        agreeButtonDisabled={UserStore.adminLogin}
        disagreeButtonMessage="Cancelar"
        busy={rejection.busy}
        onConfirm={handleSubmit}
        onClose={handleCloseConfirm}
      >
        <DialogContentText>Essa ação não poderá ser desfeita</DialogContentText>
        {rejection.errorMessage && (
          <Alert severity="error" sx={{ mt: 2 }}>
            {rejection.errorMessage}
          </Alert>
        )}
      </ConfirmDialog>
    </>
  );
});

/**
 * Looks the banner up among the available invitations at the moment of submission. An entry with
 * campaigns 4 and 9 yields `campaignIds: [4, 9]`; when no entry matches, the list is empty and
 * only the banner id is left.
 */
function bannerReference(campaignBannerId: number): CampaignReference {
  const group = campaignsStore.availableResult.find(
    (invitation) => invitation.g("banner.id") === campaignBannerId,
  );
  return { campaignBannerId, campaignIds: group?.g("campaigns")?.map(({ id }) => id) ?? [] };
}
