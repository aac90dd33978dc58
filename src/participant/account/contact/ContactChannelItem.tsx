/*
 * Renders one contact channel as a list row: a router Link when `link` has `to`, and a plain
 * anchor when it has `href`. The property is spread onto the button as it is.
 */
import { ListItemButton, ListItemText } from "@mui/material";
import { Link } from "@trevon/core";
import type { ReactNode } from "react";

interface Props {
  icon: ReactNode;
  title: string;
  description: string;
  /** An outside page, or one of ours. */
  link: { href: string } | { to: string };
}

export const ContactChannelItem = ({ icon, title, description, link }: Props) => (
  <li>
    <ListItemButton component={"to" in link ? Link : "a"} {...link} sx={{ gap: 2 }}>
      {icon}
      <ListItemText primary={title} secondary={description} />
    </ListItemButton>
  </li>
);
