/*
 * Draws the first entry of the awayFailures queue. Both buttons take that entry off, and the
 * observer then draws the next one or nothing.
 */
import { Box, Button } from "@mui/material";
import { runInAction } from "mobx";
import { observer } from "mobx-react-lite";
import { RouterStore } from "../router/RouterStore";
import { FrameBar } from "./FrameBar";
import { awayFailures } from "./tellInFrame";

/** Tells of what failed after its page was left, one after the other, and leads back there. */
export const AwayFailures = observer(function AwayFailures() {
  const [failure] = awayFailures;
  if (!failure) return null;
  const dismiss = () => runInAction(() => awayFailures.shift());
  // The entry leaves the queue before the navigation. Its path stays readable, because this render
  // still holds the object.
  const handleOpen = () => {
    dismiss();
    RouterStore.push(failure.path);
  };
  return (
    <FrameBar role="alert">
      <span>
        <Box component="b" sx={{ color: "error.main" }}>
          {failure.page}
        </Box>
        <br />
        {failure.message}
      </span>
      <Button onClick={handleOpen}>Ver</Button>
      <Button onClick={dismiss}>Ok</Button>
    </FrameBar>
  );
});
