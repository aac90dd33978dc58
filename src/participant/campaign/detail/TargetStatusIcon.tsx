/*
 * Turns the status of a day into an icon with a title: a cross for failed, a coloured trophy for
 * achieved, and a grey trophy for anything else, a missing status included.
 */
import Close from "@mui/icons-material/Close";
import EmojiEvents from "@mui/icons-material/EmojiEvents";
import type { DayProgress } from "stores";

/**
 * Shared by the cross and its ring, so that both keep the same grey.
 */
const missed = "rgb(189, 189, 189)";

/** Whether the target of a day was reached. */
export function TargetStatusIcon({ status }: { status?: DayProgress["status"] }) {
  if (status === "failed") {
    return (
      <Close
        titleAccess="Meta não atingida"
        sx={{
          boxSizing: "border-box",
          width: 14,
          height: 14,
          p: "2px",
          border: `1px solid ${missed}`,
          borderRadius: "50%",
          color: missed,
        }}
      />
    );
  }
  return status === "achieved" ? (
    <EmojiEvents titleAccess="Meta atingida" color="primary" />
  ) : (
    <EmojiEvents titleAccess="Em andamento" color="action" />
  );
}
