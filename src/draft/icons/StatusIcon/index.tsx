import Cancel from "@mui/icons-material/Cancel";
import CheckCircle from "@mui/icons-material/CheckCircle";
import Circle from "@mui/icons-material/RadioButtonUnchecked";
import WatchLater from "@mui/icons-material/WatchLater";

/** What the backend has made of something that a participant sent in. */
export const statusColors = {
  neutral: "#afafaf",
  verified: "#28d628",
  pending: "#FFAB46",
  invalid: "#FF4446",
} as const;

export type Status = keyof typeof statusColors | "refused";

const icons = {
  neutral: CheckCircle,
  verified: CheckCircle,
  pending: WatchLater,
  invalid: Cancel,
  refused: Cancel,
};

interface Props {
  status: Status;
  /** Read out in place of the icon. */
  label?: string;
  /** One of several side by side. */
  small?: boolean;
  /** Nothing was sent in yet. */
  empty?: boolean;
}

export default function StatusIcon({ status, label, small, empty }: Props) {
  const Icon = empty ? Circle : icons[status];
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
