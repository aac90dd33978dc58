import { Paper } from "@mui/material";
import type { ComponentProps } from "react";
import CampaignListSubheader from "../CampaignListSubheader";

/** The figures of a campaign in a frame of their own. */
export default function CampaignDetailSubheader(figures: ComponentProps<typeof CampaignListSubheader>) {
  return (
    <Paper variant="outlined" sx={{ py: 1, px: 0.5 }}>
      <CampaignListSubheader {...figures} />
    </Paper>
  );
}
