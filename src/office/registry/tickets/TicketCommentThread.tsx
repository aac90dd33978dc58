import { Box } from "@mui/material";
import { type ScreenProps, useLoad } from "@trevon/core";
import { ModalBusy } from "components";
import { CommentBubbles, Loaded } from "draft";
import { ticketsStore } from "stores";

export function TicketCommentThread({ match }: ScreenProps) {
  const { id = "" } = match.params;
  const thread = useLoad(() => ticketsStore.thread(id), [id]);
  return (
    <Box sx={{ width: "100%", maxWidth: 880, mx: "auto", p: 2 }}>
      <Loaded load={thread} placeholder={<ModalBusy busy />}>
        {(answer) => <CommentBubbles {...answer} />}
      </Loaded>
    </Box>
  );
}
