import { CircularProgress } from "@mui/material";
import CampaignSubheader, { type Props as Figures } from "draft/molecules/CampaignSubheader";

interface Props extends Figures {
  busy?: boolean;
}

/** The figures of a campaign, or a spinner as high as one line of them. */
export default function CampaignListSubheader({ busy, info }: Props) {
  if (!busy) return <CampaignSubheader info={info} />;
  return (
    <div style={{ display: "grid", placeItems: "center", height: 59 }}>
      <CircularProgress aria-label="Carregando..." />
    </div>
  );
}
