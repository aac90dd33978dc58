/*
 * A button that opens a menu of the sheet's columns and reports the one chosen. It keeps no
 * choice, so it can be used again and again to add or to swap.
 */
import Add from "@mui/icons-material/AddCircleOutlined";
import { Menu, MenuItem } from "@mui/material";
import { RowButton } from "@trevon/core";
import { useState } from "react";

interface Props {
  label: string;
  icon?: typeof Add;
  sheetColumns: string[];
  onChoose: (column: string) => void;
}

/**
 * Entries are keyed by position, so a sheet with two columns of one name can still list both.
 */
export function SheetColumnPicker({ label, icon = Add, sheetColumns, onChoose }: Props) {
  const [anchor, setAnchor] = useState<HTMLElement | null>(null);
  // Closes the menu first, then tells the caller.
  const choose = (column: string) => {
    setAnchor(null);
    onChoose(column);
  };
  return (
    <>
      <RowButton
        label={label}
        icon={icon}
        color="secondary"
        onClick={(event) => setAnchor(event.currentTarget)}
      />
      <Menu anchorEl={anchor} open={anchor !== null} onClose={() => setAnchor(null)}>
        {sheetColumns.map((column, position) => (
          <MenuItem key={position} onClick={() => choose(column)}>
            {column}
          </MenuItem>
        ))}
      </Menu>
    </>
  );
}
