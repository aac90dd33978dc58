import { Collection, type Flag, type Id, type Instant, type Model, path, READS, WRITES } from "@trevon/core";
import { observable, runInAction } from "mobx";

export const NEWS_TYPE = { text: 1, picture: 2, video: 3 } as const;

export interface News {
  id: number;
  companyId: number;
  title: string;
  subtitle?: string | null;
  newsTypeId: number;
  /** HTML that an office user wrote. */
  bodyText?: string | null;
  /** Stored-file key. */
  bodyImage?: string | null;
  /** Watch address of the video. */
  bodyVideo?: string | null;
  /** The plain text of the post, for its detail page. */
  message?: string | null;
  sendPush?: Flag;
  socialEnabled?: Flag;
  enabled?: Flag;
  audience?: NewsAudience;
  created?: Instant;
  /** The author. */
  user?: { name: string; picture?: string | null };
  countLike?: number;
  download?: number;
  facebook?: number;
  whatsapp?: number;
  linkedin?: number;
}

export interface NewsAudience {
  key: "ALL" | "USER" | "UF" | "CATEGORY" | "MERCHANT" | "CAMPAIGN";
  /** Ids; names for "CATEGORY". */
  value: (number | string)[];
  /** `value` lists the networks to leave out. */
  negative?: Flag;
}

export type ShareMethod = "download" | "facebook" | "whatsapp" | "linkedin";

/** A post as one participant sees it, with the participant's own shares. */
export interface NewsUser extends Record<ShareMethod, number> {
  newsId: number;
  /** In a shared link, the one who shared it. */
  userId: number;
  liked: Flag;
  news: News;
}

interface NewsType {
  id: number;
  name: string;
}

class NewsCollection extends Collection<Model<News>> {
  url = () => "news";

  @observable accessor availableResult: NewsUser[] | null = null;
  @observable accessor getOneResult: NewsUser | null = null;

  /** The posts of the logged user that are still there; null when they cannot be read. */
  available() {
    return this.keep(
      "availableResult",
      this.rpcGet<NewsUser[]>("available").then(
        (posts) => posts.filter(({ news }) => news),
        () => null,
      ),
    );
  }
  /** Likes the post or takes the like back, which shows at once; the backend has one call for both. */
  async like(post: NewsUser) {
    const operation = path`${post.newsId}/like`;
    // A second press would turn what is shown, but not what is stored.
    if (this.isWriting(operation)) return;
    const flip = () =>
      runInAction(() => {
        post.liked = !post.liked;
        post.news.countLike = (post.news.countLike ?? 0) + (post.liked ? 1 : -1);
      });
    flip();
    try {
      await this.rpcGet(operation, undefined, WRITES);
    } catch (failure) {
      flip();
      throw failure;
    }
    // A feed that arrived meanwhile may have been read before the like.
    if (this.availableResult?.includes(post) === false) this.available();
  }
  share(newsId: Id, userId: Id, method: ShareMethod) {
    return this.rpc("share", { newsId, userId, method });
  }
  /** A shared post, which needs no login; null when it cannot be read. */
  getOne(newsId: Id, userId: Id) {
    return this.keep(
      "getOneResult",
      this.rpc<NewsUser>("get-one", { newsId, userId }, READS).catch(() => null),
    );
  }
}

class NewsTypeCollection extends Collection<Model<NewsType>> {
  url = () => "news-types";
}

export class NewsUserCollection extends Collection<Model<NewsUser>> {
  url = () => "news-users";
}

export const newsStore = new NewsCollection();
export const newsTypesStore = new NewsTypeCollection();
