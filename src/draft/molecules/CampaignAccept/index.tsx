/*
 * Shows the type and vendor of a campaign above a button that passes the wish to take part on to
 * `onAccept`; it keeps no state and sends no request itself.
 */
import { Typography } from "@mui/material";
import Button from "draft/atoms/Button";

interface Props {
  /** Name of the campaign type. */
  type?: string;
  vendor?: string;
  onAccept?: () => void;
}

export default function CampaignAccept({ type, vendor, onAccept }: Props) {
  return (
    <div>
      <Typography>
        Campanha <strong>{type}</strong>
      </Typography>
      <Typography variant="body2" sx={{ mb: 2, fontWeight: 300 }}>
        {vendor}
      </Typography>
      <Button fullWidth onClick={() => onAccept?.()}>
        Desejo participar
      </Button>
    </div>
  );
}
