/*
 * Shows a single news post, chosen by the id in the route. The post is looked up in newsStore,
 * which the feed uses too, and Loaded draws it once the lookup is done. An id that matches nothing
 * ends in a message, not in an error.
 */
import Event from "@mui/icons-material/EventOutlined";
import { Divider, Stack, Typography } from "@mui/material";
import { DateFormatter, type ScreenProps, useLoad } from "@trevon/core";
import { EmptyMessage, Loaded, RichText } from "draft";
import { newsStore } from "stores";
import { NewsColumn, NewsFrame } from "./frames";

/** The plain view of one post. */
export function NewsDetailScreen({ match }: ScreenProps) {
  const { id = "" } = match.params;
  // The whole list is requested only if the post is not in the store yet, as when the page is
  // opened directly. A changed id runs the lookup again.
  const load = useLoad(async () => {
    if (!newsStore.get(id)) await newsStore.all();
    return newsStore.get(id)?.toJS();
  }, [id]);
  return (
    <Loaded load={load}>
      {(post) =>
        post ? (
          <NewsColumn>
            <NewsFrame component="article" sx={{ p: 2 }}>
              <Stack direction="row" spacing={1}>
                <Event color="primary" />
                <span>{DateFormatter(post.created)}</span>
              </Stack>
              <Divider sx={{ my: 2 }} />
              <Typography variant="h6" component="h2" gutterBottom>
                <RichText component="span">{post.title}</RichText>
              </Typography>
              <RichText>{post.message}</RichText>
            </NewsFrame>
          </NewsColumn>
        ) : (
          <EmptyMessage content={<b>Notícia não encontrada.</b>} />
        )
      }
    </Loaded>
  );
}
