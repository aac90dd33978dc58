/*
 * Runs the news, notification and ticket stores against the sandbox and checks mostly what a later
 * read gives back. Each test starts as the seller, and those that need another user call `enter`
 * again before they use a store. The stores are shared instances whose result fields outlive a
 * call, so some tests fill a field first and then look at what a failure does to it.
 */
import { UserStore } from "@trevon/core";
import { enter, fail } from "sandbox/testing";
import { beforeEach, expect, test, vi } from "vitest";
import { newsStore } from "./news";
import { notificationBatchesStore, notificationStatsStore, notificationsStore } from "./notifications";
import { ticketsStore } from "./tickets";

const seller = "10000000108";
const office = "10000000442";

beforeEach(() => enter(seller));

test("a feed or a post that cannot be read leaves null, and no failure", async () => {
  await newsStore.available();
  const [first] = newsStore.availableResult!;
  await newsStore.getOne(first!.newsId, 1);
  expect(newsStore.getOneResult).toMatchObject({ newsId: first!.newsId, news: { title: first!.news.title } });

  // Both fields are filled by now, so the nulls below show that a failed read overwrites the old
  // value.
  await newsStore.getOne(999, 1);
  await fail({ path: "news/available" });
  await newsStore.available();
  expect([newsStore.getOneResult, newsStore.availableResult]).toEqual([null, null]);
});

test("likes and shares count once, and the same call takes a like back", async () => {
  const read = async () => (await newsStore.available())![0]!;
  const before = await read();
  // Calls the route directly because `like` changes the post it is given: `before.news.countLike`
  // would already be one higher, and the comparison below would expect one too many.
  await newsStore.rpcGet(`${before.newsId}/like`);
  await newsStore.share(before.newsId, 1, "whatsapp");
  expect(await read()).toMatchObject({
    liked: true,
    whatsapp: 1,
    news: { countLike: before.news.countLike! + 1, whatsapp: before.news.whatsapp! + 1 },
  });
  await newsStore.rpcGet(`${before.newsId}/like`);
  expect(await read()).toMatchObject({ liked: false, news: { countLike: before.news.countLike } });
});

test("an answered notification no longer waits, and a failed answer changes nothing", async () => {
  await enter("invited");
  const [first, second] = UserStore.notifications;
  await notificationsStore.confirm(first!.id, "ok");
  const kept = notificationsStore.confirmResult;
  await fail({ path: "notifications/confirm" });
  await expect(notificationsStore.confirm(second!.id, 4)).rejects.toThrow();
  expect(notificationsStore.confirmResult).toBe(kept);
  // Reads the user again, so the list is the stored one: the first notification is gone, and the
  // one whose answer failed still waits.
  await UserStore.current();
  expect(UserStore.notifications[0]!.id).toBe(second!.id);
});

const form = {
  audience: "sendToUsers",
  audienceId: null,
  notificationTypeId: "4",
  title: "Sua nota",
  message: "De 1 a 5",
  action: "",
  expirationDate: null,
  app: "lumora",
  companyId: 2,
} as const;

test("a batch goes from the form to the telephones, and counts what was sent", async () => {
  await enter(office);
  notificationsStore.init({ ...form, ids: [1, 7, 9] });
  const { id } = (await notificationsStore.workingModel!.save(null, { patch: false }))!;
  const counts = () =>
    Promise.all([
      notificationStatsStore.countSendNotifications(id!),
      notificationStatsStore.countNotSendNotifications(id!),
    ]);
  expect(await counts()).toEqual([0, 3]);

  // The clock has to stop before `send`, or the delivery could finish before the batch is read as
  // still processing.
  vi.useFakeTimers();
  await notificationsStore.send({ notificationBatchId: id! });
  const [batch] = await notificationBatchesStore.scope().where({ id }).all();
  expect(batch).toMatchObject({ processing: true, sendAt: null, notifications: [{ title: "Sua nota" }] });
  vi.runAllTimers();
  vi.useRealTimers();
  expect(await counts()).toEqual([3, 0]);
  await notificationStatsStore.getAll(id!);
  // Sent is not answered: all three copies exist, but nobody has replied.
  expect(notificationStatsStore.notificationsResult.map(({ result }) => result)).toEqual([null, null, null]);
});

test("an audience that matches nobody gets an empty answer", async () => {
  await enter(office);
  notificationsStore.init({ ...form, ids: [] });
  expect(await notificationsStore.workingModel!.save(null, { patch: false })).toBeUndefined();
});

test("a ticket takes the next message as its description", async () => {
  ticketsStore.init({ subject: "Pontos", description: "Onde estão?", category: "pontos", closed: false });
  const ticket = ticketsStore.workingModel!;
  await ticket.save(null, { patch: false });
  // The ticket exists after the first save, so this text becomes its second comment. Typed angle
  // brackets come back as character references, not as markup.
  ticket.s("description", "Achei <b>aqui</b>");
  await ticket.save(null, { patch: false });
  const comments = await ticket.rpcGet("comments");
  expect(comments).toMatchObject([
    { authorId: ticket.g("authorId"), description: "<p>Onde estão?</p>" },
    { description: "<p>Achei &#60;b&#62;aqui&#60;/b&#62;</p>" },
  ]);
  expect(ticket.g("description")).toBeNull();
});
