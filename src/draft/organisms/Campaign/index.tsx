import { Paper } from "@mui/material";
import { ScreenBoundary } from "@trevon/core";
import type { ComponentProps } from "react";
import type { CardProps } from "shared/campaign/cardProps";
import { CampaignInvite } from "./CampaignInvite";
import { cards } from "./cards";

type Props =
  ({ notAccepted: true } & ComponentProps<typeof CampaignInvite>) | ({ notAccepted?: false } & CardProps);

/** A campaign on the participant's home. One that cannot be drawn leaves the others standing. */
export default function Campaign(props: Props) {
  return (
    <ScreenBoundary>
      <Card {...props} />
    </ScreenBoundary>
  );
}

/** An invitation, or the card of its type. */
function Card(props: Props) {
  if (props.notAccepted) return <CampaignInvite {...props} />;
  const CardOfType = cards[props.campaign.campaignType?.key ?? ""] ?? UnknownCampaignType;
  return <CardOfType {...props} />;
}

const UnknownCampaignType = () => (
  <Paper sx={{ padding: 2 }}>Atualize o seu aplicativo para visualizar um novo tipo de campanha!</Paper>
);
