/*
 * Shows the comments of the ticket named in the route, or a message when it has none. The whole
 * answer is spread into CommentBubbles, so its fields have to match that component's props.
 */
import { Box } from "@mui/material";
import { type ScreenProps, useLoad } from "@trevon/core";
import { ModalBusy } from "components";
import { CommentBubbles, EmptyMessage, Loaded } from "draft";
import { ticketsStore } from "stores";

export function TicketCommentThread({ match }: ScreenProps) {
  const { id = "" } = match.params;
  // The id is a dependency, so that a change of ticket loads the other thread.
  const thread = useLoad(() => ticketsStore.thread(id), [id]);
  return (
    <Box sx={{ width: "100%", maxWidth: 880, mx: "auto", p: 2 }}>
      <Loaded load={thread} placeholder={<ModalBusy busy />}>
        {(answer) =>
          answer.comments.length > 0 ? (
            <CommentBubbles {...answer} />
          ) : (
            <EmptyMessage content="Nenhum comentário neste atendimento." />
          )
        }
      </Loaded>
    </Box>
  );
}
