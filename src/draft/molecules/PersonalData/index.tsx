/*
 * Draws one row with optional icons, which becomes a button only when `action` is given. The list
 * item then drops its padding, since the button brings its own. `iconEnd` sits outside that
 * button, so a control placed there can be pressed without running `action`.
 */
import { ListItem, ListItemButton, ListItemIcon, ListItemText } from "@mui/material";
import type { ReactNode } from "react";

interface Props {
  data?: ReactNode;
  iconStart?: ReactNode;
  iconEnd?: ReactNode;
  action?: () => void;
  /** Follows the row, usually a divider. */
  division?: ReactNode;
}

/** One row of a list of personal data. */
export default function PersonalData({ data, iconStart, iconEnd, action, division }: Props) {
  const content = (
    <>
      {iconStart && <ListItemIcon sx={{ minWidth: 40 }}>{iconStart}</ListItemIcon>}
      <ListItemText primary={data} sx={{ overflowWrap: "anywhere" }} />
    </>
  );
  return (
    <>
      <ListItem component="div" disablePadding={Boolean(action)} secondaryAction={iconEnd}>
        {action ? <ListItemButton onClick={action}>{content}</ListItemButton> : content}
      </ListItem>
      {division}
    </>
  );
}
