import Event from "@mui/icons-material/Event";
import { type AlertProps, Alert as ToolkitAlert } from "@mui/material";

interface Props extends Pick<AlertProps, "severity" | "className" | "children"> {
  /** Any value shows the calendar in place of the icon of the severity. */
  icon?: unknown;
}

/** A notice that belongs to a page; without a severity it has neither colour nor icon. */
export default function Alert({ severity, icon, ...others }: Props) {
  return (
    <ToolkitAlert
      role="note"
      {...others}
      severity={severity}
      icon={severity ? icon ? <Event /> : undefined : false}
      sx={severity ? undefined : { color: "inherit", background: "none" }}
    />
  );
}
