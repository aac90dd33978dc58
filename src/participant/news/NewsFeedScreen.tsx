/*
 * Lists the participant's news posts, asking for them on every visit. What is drawn comes from
 * availableResult in the store and not from the answer of the request, so posts already held stay
 * visible meanwhile.
 */
import Newspaper from "@mui/icons-material/NewspaperOutlined";
import { PageError, useLoad } from "@trevon/core";
import { EmptyMessage } from "draft";
import { observer } from "mobx-react-lite";
import { newsStore } from "stores";
import { NewsColumn } from "./frames";
import { NewsCardSkeleton } from "./NewsCardSkeleton";
import { NewsPostCard } from "./NewsPostCard";

/** The posts that are addressed to the participant; those of the last visit show until the new ones come. */
export const NewsFeedScreen = observer(function NewsFeedScreen() {
  const { loaded, busy, reload } = useLoad(() => newsStore.available(), []);
  const posts = newsStore.availableResult;
  // The error page needs a finished request and no posts at all; if a later refresh fails, the old
  // posts stay.
  if (!posts && loaded && !busy) {
    return <PageError message="Não foi possível carregar as notícias." onRetry={reload} />;
  }
  // Undefined posts mean still loading and show three skeletons, while an empty list means there
  // is no news.
  return (
    <NewsColumn>
      {!posts && [1, 2, 3].map((key) => <NewsCardSkeleton key={key} />)}
      {posts?.length === 0 && (
        <EmptyMessage customIcon={Newspaper} content={<b>Nenhuma notícia disponível</b>} />
      )}
      {posts?.map((post) => (
        <NewsPostCard key={post.newsId} newsUser={post} />
      ))}
    </NewsColumn>
  );
});
