/*
 * Draws the head of the awayNotices queue in a bar. Taking it off makes the observer draw the next
 * notice, or nothing once the queue is empty. A failure also gets a button that hands its path and
 * the dismissal to the router.
 */
import { Box, Button } from "@mui/material";
import { runInAction } from "mobx";
import { observer } from "mobx-react-lite";
import { keyOf } from "../grid/rows";
import { RouterStore } from "../router/RouterStore";
import { FrameBar } from "./FrameBar";
import { awayNotices } from "./tellInFrame";

/**
 * An undefined colour leaves the page name of a report in the colour of the surrounding text.
 */
const COLORS = { failure: "error.main", report: undefined, success: "success.main" };

/** Tells of what has failed or succeeded after its page was left, one after the other. A failure leads back there. */
export const AwayNotices = observer(function AwayNotices() {
  const [notice] = awayNotices;
  if (!notice) return null;
  const { page, path, message, kind } = notice;
  const dismiss = () => runInAction(() => awayNotices.shift());
  return (
    <FrameBar key={keyOf(notice)} role={kind === "failure" ? "alert" : "status"}>
      <Box sx={{ maxHeight: "50vh", overflowY: "auto" }}>
        <Box component="b" sx={{ color: COLORS[kind] }}>
          {page}
        </Box>
        <div>{message}</div>
      </Box>
      {kind === "failure" && <Button onClick={() => RouterStore.open(path, dismiss)}>Ver</Button>}
      <Button onClick={dismiss}>Ok</Button>
    </FrameBar>
  );
});
