import { Box, Button } from "@mui/material";
import { runInAction } from "mobx";
import { observer } from "mobx-react-lite";
import { RouterStore } from "../router/RouterStore";
import { FrameBar } from "./FrameBar";
import { awayNotices } from "./tellInFrame";

/** Tells of what has failed or succeeded after its page was left, one after the other. A failure leads back there. */
export const AwayNotices = observer(function AwayNotices() {
  const [notice] = awayNotices;
  if (!notice) return null;
  const { page, path, message, hasFailed } = notice;
  const dismiss = () => runInAction(() => awayNotices.shift());
  const handleOpen = () => {
    dismiss();
    RouterStore.push(path);
  };
  return (
    <FrameBar role={hasFailed ? "alert" : "status"}>
      <span>
        <Box component="b" sx={{ color: hasFailed ? "error.main" : "success.main" }}>
          {page}
        </Box>
        <br />
        {message}
      </span>
      {hasFailed && <Button onClick={handleOpen}>Ver</Button>}
      <Button onClick={dismiss}>Ok</Button>
    </FrameBar>
  );
});
