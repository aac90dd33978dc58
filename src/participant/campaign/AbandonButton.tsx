/*
 * Offers to abandon a campaign: the button only opens CampaignReject, which gets the campaign's id
 * and a way to close.
 */
import { Button } from "@mui/material";
import { RealmStore } from "@trevon/core";
import { CampaignReject } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";

/** The way out of a campaign, in the realms that have one. */
export const AbandonButton = observer(function AbandonButton({ campaignId }: { campaignId: number }) {
  const [openRejection, setOpenRejection] = useState(false);
  // Stands after useState, because hooks have to run in the same order on each render, even when
  // the flag changes.
  if (RealmStore.customFlags.notRejectableCampaigns) return null;
  return (
    <>
      <Button fullWidth size="small" onClick={() => setOpenRejection(true)}>
        Abandonar campanha
      </Button>
      <CampaignReject
        open={openRejection}
        campaignId={campaignId}
        handleClose={() => setOpenRejection(false)}
      />
    </>
  );
});
