import MoreVertIcon from "@mui/icons-material/MoreVert";
import { IconButton, Menu } from "@mui/material";
import { type ReactNode, useState } from "react";

interface Props {
  /** As a function they get the means to close the menu. */
  children?: ReactNode | ((close: () => void) => ReactNode);
}

/** A menu that stays open until it is dismissed, so that its entries can hold switches and dialogs. */
export default function MenuButton({ children }: Props) {
  const [anchor, setAnchor] = useState<HTMLElement | null>(null);
  const close = () => setAnchor(null);
  return (
    <>
      <IconButton
        aria-label="more"
        title="Mais opções"
        aria-controls="long-menu"
        aria-haspopup="true"
        aria-expanded={Boolean(anchor)}
        onClick={(event) => setAnchor(event.currentTarget)}
      >
        <MoreVertIcon />
      </IconButton>
      <Menu id="long-menu" anchorEl={anchor} open={Boolean(anchor)} onClose={close}>
        {typeof children === "function" ? children(close) : children}
      </Menu>
    </>
  );
}
