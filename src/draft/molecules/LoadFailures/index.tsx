import { useLoadFailures } from "@trevon/core";
import { observer } from "mobx-react-lite";
import RetryAlert from "../RetryAlert";

/** Says once what a lost connection has done to all panels of a screen; one press loads them again. */
export default observer(function LoadFailures() {
  const { messages, retry } = useLoadFailures();
  if (messages.length === 0) return null;
  return (
    <RetryAlert
      message={messages.join(" ")}
      onRetry={retry}
      sx={{
        // Within sight of the panel that failed, wherever that is.
        position: "sticky",
        top: 72,
        zIndex: 1,
        // What will not come does not look as if it did.
        "& ~ * .MuiSkeleton-root": { animation: "none" },
      }}
    />
  );
});
