import Cancel from "@mui/icons-material/Cancel";
import CheckCircle from "@mui/icons-material/CheckCircle";
import WatchLater from "@mui/icons-material/WatchLater";

/** What the backend has made of something that a participant sent in. */
export const statusColors = { neutral: "#afafaf", verified: "#28d628", pending: "#FFAB46" } as const;

export type Status = keyof typeof statusColors | "refused";

interface Props {
  status: Status;
  /** Read out in place of the icon. */
  label?: string;
  /** One of several side by side. */
  small?: boolean;
}

export default function StatusIcon({ status, label, small }: Props) {
  const Icon = status === "refused" ? Cancel : status === "pending" ? WatchLater : CheckCircle;
  return (
    <Icon
      titleAccess={label}
      sx={{
        fontSize: small ? "0.9em" : "1.36rem",
        color: status === "refused" ? "error.dark" : statusColors[status],
      }}
    />
  );
}
