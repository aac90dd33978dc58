/*
 * Drives the news screens against the sandbox backend as a seller, an administrative login and a
 * stranger. Before each test the seller logs in and the video post is switched off, so the tests
 * can work on the festival post alone. Helpers such as fail, hold and answer shape the backend's
 * replies, and a mocked phone shell catches the addresses that sharing opens.
 */
import { UserStore } from "@trevon/core";
import {
  answer,
  button,
  draw,
  enter,
  fail,
  field,
  hold,
  lastRequest,
  open,
  press,
  requests,
  screen,
  startBackend,
  user,
  waitFor,
  within,
} from "sandbox/testing";
import { NEWS_TYPE, newsStore } from "stores";
import { beforeEach, expect, test, vi } from "vitest";
import { playerAddress } from "./links";
import { NewsDetailScreen } from "./NewsDetailScreen";
import { NewsFeedScreen } from "./NewsFeedScreen";
import { SharedPostScreen } from "./SharedPostScreen";

/**
 * One mock serves the whole file, so it is cleared before each test; otherwise the last call could
 * belong to an earlier one.
 */
const openPage = vi.fn();
beforeEach(async () => {
  openPage.mockClear();
  window.phoneShell = { openPage };
  await enter("seller");
  // The page of the tests complains about every frame.
  const [video] = await newsStore.scope().where({ newsTypeId: NEWS_TYPE.video }).rows();
  await newsStore.build(video).save({ enabled: false });
});

const festival = async () => within(await screen.findByRole("article", { name: /Festival Aurik/ }));
/**
 * parseInt stops at the first character that is no digit, so a text such as "12 curtidas" gives
 * 12.
 */
const figure = (element: HTMLElement) => Number.parseInt(element.textContent, 10);

// The id is what stands between the first "v=" and the next & or #. "watch?v=abc#v=def" splits
// into three parts, the second being "abc#", which leaves "abc". Slashes and question marks are
// encoded so that the id stays one path segment, and a link without "v=" yields an empty id.
test.each([
  ["https://www.youtube.com/watch?v=abc", "abc"],
  ["https://www.youtube.com/watch?v=abc&t=10s", "abc"],
  ["https://www.youtube.com/watch?v=abc#v=def", "abc"],
  ["https://www.youtube.com/watch?v=../../logout?x", "..%2F..%2Flogout%3Fx"],
  ["https://youtu.be/abc", ""],
])("%s plays %s", (link, id) => {
  expect(playerAddress(link)).toBe(`https://www.youtube.com/embed/${id}`);
});

test("a post that is gone leaves the others", async () => {
  const posts = await newsStore.available();
  // The post without news goes first, under its own id, so a card that broke on it would show
  // before the others are drawn.
  answer("news/available", [{ ...posts![0], newsId: 1, news: null }, ...posts!]);
  draw(<NewsFeedScreen />);
  await festival();
  expect(screen.getAllByRole("article")).toHaveLength(posts!.length);
});

test("a like shows at once, goes back when it is refused, and survives a feed that was read before it", async () => {
  draw(<NewsFeedScreen />);
  const card = await festival();
  const likes = () => figure(card.getByText(/curtidas$/));
  const before = likes();
  const heart = await field("Curtir", card);

  await fail("news/*/like", "Fora do ar");
  // Holding the refusal leaves time to see the heart and the count change before any answer;
  // refuse() then lets it through and both must go back.
  const refuse = hold("news/*/like");
  await user.click(heart);
  expect([heart.checked, likes()]).toEqual([true, before + 1]);
  refuse();
  await screen.findByText("Fora do ar");
  expect([heart.checked, likes()]).toEqual([false, before]);

  const accept = hold("news/*/like");
  await user.click(heart);
  // The feed is read again while the like is still held, so it brings the post back unliked and
  // the heart falls to false. The press that follows must not count on its own: after accept() the
  // total is before + 1, not before + 2.
  await newsStore.available();
  await waitFor(() => expect(heart.checked).toBe(false));
  // The backend would take one more press for the like that it has not answered yet.
  await user.click(heart);
  accept();
  await waitFor(() => expect([heart.checked, likes()]).toEqual([true, before + 1]));
});

test("a refused share counts nothing and can be tried again; a double press counts once", async () => {
  draw(<NewsFeedScreen />);
  const chip = await button(/WhatsApp/, await festival());
  const before = figure(chip);
  await fail("news/share", "Fora do ar");
  await user.click(chip);
  await screen.findByText("Fora do ar");
  expect(figure(chip)).toBe(before);

  await user.dblClick(chip);
  await waitFor(() => expect(figure(chip)).toBe(before + 1));
  // One request is the refused share, the other the double press, whose second click sends
  // nothing.
  expect(requests("news/share")).toHaveLength(2);
  const link = encodeURIComponent(`${location.origin}/comm/1/60/whatsapp`);
  expect(openPage).toHaveBeenLastCalledWith(`whatsapp://send?text=${link}`, "location=no");
});

test("an administrative login neither likes nor shares", async () => {
  UserStore.loggedInstance!.set({ adminLogin: true });
  draw(<NewsFeedScreen />);
  const card = await festival();
  expect((await field("Curtir", card)).disabled).toBe(true);
  // The chip is not a native button, so its disabled state shows in aria-disabled and not in a
  // `disabled` property.
  expect((await button(/Facebook/, card)).getAttribute("aria-disabled")).toBe("true");
});

test("a feed that cannot be read says so and can be asked for again", async () => {
  await fail("news/available");
  draw(<NewsFeedScreen />);
  await press("Tentar novamente");
  await festival();
});

test.each([
  ["/news/60", /Festival Aurik/],
  ["/news/1", "Notícia não encontrada."],
])("%s shows %s", async (path, text) => {
  open([{ path: "news/:id", component: NewsDetailScreen }], path);
  await screen.findByText(text);
});

test("a stranger reads a shared post, cannot like it, and shares it on for the first sharer", async () => {
  // The seller from beforeEach is logged out first, since the screen has to work without a user.
  UserStore.expire();
  startBackend();
  // The route is not exact, so it matches although the address ends in a method; that last segment
  // reaches no parameter.
  open([{ path: "/comm/:userId/:newsId", component: SharedPostScreen }], "/comm/12/60/facebook");
  const card = await festival();
  expect((await field("Curtir", card)).disabled).toBe(true);
  await press(/LinkedIn/, card);
  // User 12 comes from the address, not from whoever is reading. The new link keeps 12 and 60 but
  // ends in the method used now, linkedin instead of facebook.
  expect((await lastRequest("news/share")).body).toEqual({ newsId: 60, userId: 12, method: "linkedin" });
  expect(new URL(openPage.mock.lastCall![0]).searchParams.get("url")).toMatch(/\/comm\/12\/60\/linkedin$/);
});
