import { Paper } from "@mui/material";
import type { ComponentProps } from "react";
import type { CardProps } from "shared/campaign/cardProps";
import { CampaignInvite } from "./CampaignInvite";
import { cards } from "./cards";

type Props =
  ({ notAccepted: true } & ComponentProps<typeof CampaignInvite>) | ({ notAccepted?: false } & CardProps);

/** A campaign on the participant's home: an invitation, or the card of its type. */
export default function Campaign(props: Props) {
  if (props.notAccepted) return <CampaignInvite {...props} />;
  const Card = cards[props.campaign.campaignType?.key ?? ""] ?? UnknownCampaignType;
  return <Card {...props} />;
}

const UnknownCampaignType = () => (
  <Paper sx={{ padding: 2 }}>Atualize o seu aplicativo para visualizar um novo tipo de campanha!</Paper>
);
