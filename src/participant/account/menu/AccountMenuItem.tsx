import { ListItem, ListItemButton, type SvgIconProps, Typography } from "@mui/material";
import type { ComponentType, ReactNode } from "react";

export interface Props {
  label: string;
  subLabel?: string;
  icon?: ComponentType<SvgIconProps>;
  /** At the right end. */
  secondary?: ReactNode;
  /** False for a row that is no button; a press on it goes to its switch, if it has one. */
  button?: boolean;
  onClick?: () => void;
}

const row = { minHeight: 56, gap: 2, py: 0.5 };

export function AccountMenuItem({ label, subLabel, icon: Icon, secondary, button = true, onClick }: Props) {
  const content = (
    <>
      {Icon && <Icon color="primary" />}
      <Typography component="span" sx={{ flex: 1, ml: Icon ? 0 : 5 }}>
        {label}{" "}
        <Typography component="span" color="textSecondary">
          {subLabel}
        </Typography>
      </Typography>
      {secondary}
    </>
  );
  return (
    <li>
      {button ? (
        <ListItemButton sx={row} onClick={onClick}>
          {content}
        </ListItemButton>
      ) : (
        <ListItem component={secondary ? "label" : "div"} sx={row}>
          {content}
        </ListItem>
      )}
    </li>
  );
}
