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
  const { page, path, message, hasFailed, isReport } = notice;
  const color = isReport ? undefined : hasFailed ? "error.main" : "success.main";
  const dismiss = () => runInAction(() => awayNotices.shift());
  const handleOpen = () => {
    dismiss();
    RouterStore.push(path);
  };
  return (
    <FrameBar role={hasFailed ? "alert" : "status"}>
      <Box sx={{ maxHeight: "50vh", overflowY: "auto" }}>
        <Box component="b" sx={{ color }}>
          {page}
        </Box>
        <div>{message}</div>
      </Box>
      {hasFailed && <Button onClick={handleOpen}>Ver</Button>}
      <Button onClick={dismiss}>Ok</Button>
    </FrameBar>
  );
});
