/*
 * Publishes news posts and counts likes and shares in two places: as totals on the post and per
 * participant in news-users. A participant without a row there is seen through viewOf as someone
 * with zero counts, and store creates the row at the first change. The two calls without login
 * take the userId from the body and pass through shared, which checks post and user first.
 */
import type { Database } from "../core/database.ts";
import { fail } from "../core/failure.ts";
import type { Include } from "../core/filter.ts";
import { type Operations, withoutLogin } from "../core/operations.ts";
import { addressedTo } from "../data/news.ts";

/**
 * Starts the counters of posts and participants at zero; its keys are also the methods that
 * news/share accepts.
 */
const shares = { download: 0, facebook: 0, whatsapp: 0, linkedin: 0 };
const author: Include = { relation: "user", scope: { fields: ["name", "picture"] } };

export default {
  "POST news": ({ body, db, user }) =>
    db.insert("news", {
      countLike: 0,
      ...shares,
      ...body,
      userId: user.id,
    }),

  "GET news/available": ({ db, user }) =>
    db
      .list("news", { where: addressedTo(db, user.id), include: author, order: "created desc" })
      .map((news) => ({ ...viewOf(db, news.id, user.id), news })),

  /** Likes the post, or takes the like back. */
  "GET news/:id/like": ({ params, db, user }) => {
    // The id of the row is used from here on, as rowOf compares newsId strictly and params.id
    // comes from the path as text.
    const { id, countLike } = db.find("news", params.id) ?? notFound();
    const { liked } = viewOf(db, id, user.id);
    store(db, id, user.id, { liked: !liked });
    // liked is still the value from before the change: a post with 5 likes goes to 4 if it was
    // true, to 6 otherwise.
    db.update("news", id, { countLike: countLike + (liked ? -1 : 1) });
  },

  /** Anybody may open a shared post and share it on; that counts for the one who shared it first. */
  "POST news/get-one": withoutLogin(({ body, db }) => {
    const { id } = shared(db, body);
    const [news] = db.list("news", { where: { id }, include: author });
    return { ...viewOf(db, id, Number(body.userId)), news };
  }),
  "POST news/share": withoutLogin(({ body, db }) => {
    const post = shared(db, body);
    const method = body.method as keyof typeof shares;
    if (!Object.hasOwn(shares, method)) fail(422, "Forma de compartilhamento desconhecida.");
    const view = viewOf(db, post.id, Number(body.userId));
    store(db, post.id, view.userId, { [method]: view[method] + 1 });
    db.update("news", post.id, { [method]: post[method] + 1 });
  }),
} satisfies Operations;

const notFound = () => fail(404, "Notícia não encontrada.");

function shared(db: Database, body: any) {
  const post = db.find("news", body?.newsId);
  // A post that is disabled, not open to sharing or requested for an unknown user gives the same
  // 404 as a missing one.
  return post?.enabled && post.socialEnabled && db.find("users", body.userId) ? post : notFound();
}

const rowOf = (db: Database, newsId: number, userId: number) =>
  db.by("news-users", "userId", userId).find((row) => row.newsId === newsId);

/** What one participant did with a post. */
const viewOf = (db: Database, newsId: number, userId: number) =>
  rowOf(db, newsId, userId) ?? { newsId, userId, liked: false, ...shares };

function store(db: Database, newsId: number, userId: number, changes: object) {
  const known = rowOf(db, newsId, userId);
  if (known) db.update("news-users", known.id, changes);
  else db.insert("news-users", { ...viewOf(db, newsId, userId), ...changes });
}
