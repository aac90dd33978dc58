/*
 * Loads one post by the two ids in the route and draws it in a news card with liking turned off. A
 * skeleton stands in while the load runs, and a finished load without news gives an error that
 * offers a retry.
 */
import { PageError, type ScreenProps, useLoad } from "@trevon/core";
import { observer } from "mobx-react-lite";
import { newsStore } from "stores";
import { NewsColumn } from "./frames";
import { NewsCardSkeleton } from "./NewsCardSkeleton";
import { NewsPostCard } from "./NewsPostCard";

/** The post behind a shared link, for anybody. */
export const SharedPostScreen = observer(function SharedPostScreen({ match }: ScreenProps) {
  const { newsId = "", userId = "" } = match.params;
  const { loaded, busy, reload } = useLoad(() => newsStore.getOne(newsId, userId), [newsId, userId]);
  // The post is read from the store, not from the load itself, so it may be drawn only once this
  // load has ended.
  const isThere = loaded && !busy;
  const post = newsStore.getOneResult;
  if (isThere && !post?.news) {
    return <PageError message="Não foi possível abrir esta notícia." onRetry={reload} />;
  }
  return (
    <NewsColumn>
      {isThere && post ? <NewsPostCard newsUser={post} disableLike /> : <NewsCardSkeleton />}
    </NewsColumn>
  );
});
