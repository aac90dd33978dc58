/*
 * An icon button that opens a menu made of its children. The button element held in `anchor` both
 * places the menu and tells that it is open; null means closed. Each entry that is an element is
 * cloned, so that choosing it closes the menu before its own handler runs.
 */
import MenuIcon from "@mui/icons-material/Menu";
import { IconButton, Menu } from "@mui/material";
import {
  Children,
  cloneElement,
  isValidElement,
  type MouseEventHandler,
  type ReactNode,
  useState,
} from "react";

/** A menu that closes when one of its entries is chosen. */
export default function DropDownMenu({ children }: { children?: ReactNode }) {
  const [anchor, setAnchor] = useState<HTMLElement | null>(null);
  return (
    <>
      <IconButton
        aria-label="Menu"
        aria-haspopup="true"
        aria-expanded={Boolean(anchor)}
        color="inherit"
        onClick={(event) => setAnchor(event.currentTarget)}
      >
        <MenuIcon />
      </IconButton>
      <Menu
        id="menu-appbar"
        anchorEl={anchor}
        anchorOrigin={{ vertical: "top", horizontal: "right" }}
        transformOrigin={{ vertical: "top", horizontal: "right" }}
        open={Boolean(anchor)}
        onClose={() => setAnchor(null)}
      >
        {Children.map(children, (entry) =>
          isValidElement<{ onClick?: MouseEventHandler }>(entry)
            ? cloneElement(entry, {
                // This handler replaces the entry's own, which therefore has to be called from
                // here.
                onClick: (event) => {
                  setAnchor(null);
                  entry.props.onClick?.(event);
                },
              })
            : entry,
        )}
      </Menu>
    </>
  );
}
