/*
 * Exercises the shared stores from outside: what a participant's campaigns trigger, how concurrent
 * or failed loading settles, how lists page, and what registering a sale changes. Tests set up a
 * user with enter or replace fetch through history, call a store, then compare its observable
 * state or the requests it sent. The stores are single instances shared between tests, so state
 * can carry over; the paging tests therefore set a limit and load from the start before asking for
 * more. Invitations load behind the promise that the campaign calls return, so checks on them have
 * to wait separately.
 */
import { UserStore } from "@trevon/core";
import { answer, enter, fail, lastRequest, requests, waitFor } from "sandbox/testing";
import { expect, test } from "vitest";
import { appStateStore, campaignsStore, campaignUsersStore, mySalesStore, salesStore } from "./index";

const joined = () => campaignUsersStore.availableResult.map((user) => user.g("campaignId"));

// These three calls share one path that keeps the answer and then requests the invitations, so the
// same rows must lead to the same exclusions.
test.each([
  ["available", () => campaignUsersStore.available()],
  ["accept", () => campaignUsersStore.accept({ id: 1 }, { platform: "" })],
  ["reject", () => campaignUsersStore.reject({ id: 1 }, { campaignUserStatusDetailId: 3 }, { platform: "" })],
])("asks for the invitations beside all campaigns that %s answers", async (_, ask) => {
  await enter("seller");
  const rows = [
    { campaign: { id: 7 } },
    { banner: { id: 1 }, campaigns: [{ campaign: { id: 8 } }, { campaign: { id: 9 } }] },
  ];
  // The row without a banner stays one participation, while the banner row is split into its
  // members: 7 from the first, 8 and 9 from the second.
  answer("campaign-users/*", rows);
  await ask();
  expect((await lastRequest("campaigns/available")).query).toEqual({ currentCampaigns: [7, 8, 9] });
});

test("moves an accepted banner to the joined campaigns and a rejected campaign to the rejected ones", async () => {
  await enter("invited");
  await campaignUsersStore.available();
  // The call above resolves once the participations are kept; the invitations are still on their
  // way.
  await waitFor(() => expect(campaignsStore.availableResult.length).toBeGreaterThan(1));
  const group = campaignsStore.availableResult[0];
  const single = campaignsStore.availableResult.at(-1);
  const campaignIds = group!.g("campaigns")!.map(({ id }) => id);

  // A banner is decided as a whole, so its reference carries the ids of the member campaigns too.
  await campaignUsersStore.accept({ banner: true, id: group!.g("banner.id"), campaignIds }, { platform: "" });
  expect(joined()).toEqual(expect.arrayContaining(campaignIds));
  await campaignUsersStore.reject({ id: single!.id }, { campaignUserStatusDetailId: 3 }, { platform: "" });
  const rejected = campaignUsersStore.availableResult.find((user) => user.g("campaignId") === single!.id);
  expect(rejected?.g("campaignUserStatusId")).toBe(3);
  await waitFor(() => {
    // A banner row hides its campaigns one level down, so its members are compared; a row without
    // members counts by its own id.
    const invited = campaignsStore.availableResult.flatMap(
      (row) => row.g("campaigns")?.map(({ id }) => id) ?? row.id,
    );
    for (const id of [...campaignIds, single!.id]) expect(invited).not.toContain(id);
  });
});

test("loads the participant's campaigns once, however many ask", async () => {
  await enter("seller");
  appStateStore.reset();
  // Both calls start before either is awaited, so the second has to join the load in progress.
  const loads = [appStateStore.fetch(), appStateStore.refresh()];
  expect(appStateStore.busy).toBe(true);
  await Promise.all(loads);
  expect(appStateStore.busy).toBe(false);
  expect(joined()).not.toEqual([]);
  expect(appStateStore.fetch()).toBeUndefined();
  expect(requests("campaign-users/available")).toHaveLength(1);
});

test("a refresh that fails tells why and leaves the campaigns there", async () => {
  await enter("seller");
  await campaignUsersStore.available();
  await fail("campaign-users/available", "Fora do ar");
  // The failure ends up in errorMessage and the promise still resolves, unlike paginate, which
  // rejects.
  await appStateStore.refresh();
  expect([appStateStore.busy, appStateStore.errorMessage]).toEqual([false, "Fora do ar"]);
  expect(joined()).not.toEqual([]);
});

test("who logs in while the last user's campaigns are on their way gets their own", async () => {
  await enter("seller");
  appStateStore.reset();
  const late = appStateStore.fetch();
  // Resetting while the first load is unanswered stands for the change of user; the next fetch
  // must not settle for that older load.
  appStateStore.reset();
  await Promise.all([late, appStateStore.fetch()]);
  expect(joined()).not.toEqual([]);
});

test("has nothing to load for somebody without a store", async () => {
  await enter("withoutStore");
  appStateStore.reset();
  expect(UserStore.logged?.seller).toBeFalsy();
  expect(appStateStore.fetch()).toBeUndefined();
});

/** A backend with so many sales, and each answer as long as `hold` keeps it. */
function history(total: number, hold = async (_offset: number) => {}) {
  const asked: any[] = [];
  globalThis.fetch = async (url) => {
    const filter = JSON.parse(new URL(String(url), "http://localhost").searchParams.get("filter")!);
    asked.push(filter);
    await hold(filter.offset);
    // Ids run from 1 to total, so an offset of 100 out of 100 slices to an empty page rather than
    // failing.
    const ids = Array.from({ length: total }, (_, i) => i + 1);
    return Response.json(ids.slice(filter.offset, filter.offset + filter.limit).map((id) => ({ id })));
  };
  // Callers hold the array itself, so it keeps growing with later requests.
  return asked;
}

test("reads page after page, and knows the last one by its missing rows", async () => {
  const asked = history(100);
  await mySalesStore.limit(50).order("desc").all({ dateFilter: 90 });
  expect([mySalesStore.length, mySalesStore.lastPage]).toEqual([50, false]);
  await mySalesStore.paginate();
  // The second page is full, and 50 rows are not fewer than the limit of 50, so the end shows only
  // with the empty third page.
  expect([mySalesStore.length, mySalesStore.lastPage]).toEqual([100, false]);
  await mySalesStore.paginate();
  expect([mySalesStore.length, mySalesStore.lastPage]).toEqual([100, true]);

  await mySalesStore.all({ dateFilter: 30 });
  // A plain fetch goes back to offset 0 but keeps the merged filter, so the 30 days are asked for
  // again.
  await mySalesStore.fetch();
  expect(mySalesStore.length).toBe(50);
  const filter = { limit: 50, order: "desc", dateFilter: 90 };
  expect(asked).toEqual([
    { ...filter, offset: 0 },
    { ...filter, offset: 50 },
    { ...filter, offset: 100 },
    { ...filter, offset: 0, dateFilter: 30 },
    { ...filter, offset: 0, dateFilter: 30 },
  ]);
});

test("drops a page that answers an older filter", async () => {
  let answer = () => {};
  const late = new Promise<void>((resolve) => {
    answer = resolve;
  });
  // Only later pages wait, which lets the new list finish while the old page is still out.
  history(100, async (offset) => {
    if (offset > 0) await late;
  });
  await mySalesStore.limit(50).all({ dateFilter: 90 });
  const page = mySalesStore.paginate();
  // The flag is set before paginate first awaits, so it can be read at once.
  expect(mySalesStore.loadingPage).toBe(true);
  await mySalesStore.all({ dateFilter: 30 });
  answer();
  await page;
  expect([mySalesStore.length, mySalesStore.loadingPage]).toEqual([50, false]);
});

test("can ask again for a page that has failed", async () => {
  await enter("seller");
  await mySalesStore.limit(10).all({ dateFilter: 180 });
  await fail("sales/my");
  await expect(mySalesStore.paginate()).rejects.toThrow();
  expect([mySalesStore.length, mySalesStore.loadingPage]).toEqual([10, false]);
  // The offset is computed from the rows held, still 10, so the retry asks for the same page.
  await mySalesStore.paginate();
  expect(mySalesStore.length).toBe(20);
});

test("shows a registered sale at once", async () => {
  await enter("seller");
  const before = await salesStore.countValidating();
  // Passing false leaves out the request for invitations, which this test doesn't need.
  await campaignUsersStore.available(false);
  const campaign = campaignUsersStore.availableResult.find(
    (user) => user.g("campaign.name") === "Controle em dia",
  )!;
  const sale = {
    campaignId: campaign.g("campaignId"),
    quantity: 1,
    input: "11987654321",
    inputDetail: { ddd: "11" },
  };
  await salesStore.register(sale);
  // One row in descending order is enough to show the newest sale.
  await mySalesStore.limit(1).order("desc").all();
  expect(mySalesStore.at(0)?.g("input")).toBe("11987654321");
  expect(await salesStore.countValidating()).toBe(before + 1);
  await campaignUsersStore.available(false);
  // The comparison needs the earlier model to keep its old count, so the participation is looked
  // up anew by id.
  const now = campaignUsersStore.availableResult.find((user) => user.id === campaign.id)!;
  expect(now.g("countPre")).toBe(campaign.g("countPre")! + 1);
  await expect(salesStore.register(sale)).rejects.toThrow("Esta venda já foi registrada.");
});
