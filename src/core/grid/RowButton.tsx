import { CircularProgress, IconButton, type IconButtonProps, Tooltip } from "@mui/material";
import type { ComponentType } from "react";

interface Props extends Pick<IconButtonProps, "color" | "disabled" | "onClick" | "type"> {
  /** Its name and its tip. */
  label: string;
  icon: ComponentType<{ fontSize: "small" }>;
  busy?: boolean;
  /** Opens in a window of its own. */
  href?: string;
}

/** An icon button in a cell. Pressing it is no click on the row. */
export function RowButton({ label, icon: Icon, busy, disabled, href, ...others }: Props) {
  // The middle button and the context menu open a link too, without a click.
  const link = href ? { href, target: "_blank", rel: "noreferrer", onAuxClick: others.onClick } : {};
  return (
    <Tooltip title={label} describeChild disableInteractive>
      <span>
        <IconButton {...others} {...link} aria-label={label} disabled={disabled || busy}>
          {busy ? <CircularProgress size={20} /> : <Icon fontSize="small" />}
        </IconButton>
      </span>
    </Tooltip>
  );
}
