/*
 * Runs the campaign, quiz and checklist stores after entering the sandbox under a role. The tests
 * follow what a result field holds before, during and after a request, so several calls are
 * deliberately left pending or made to fail.
 */
import dayjs from "dayjs";
import { enter, fail } from "sandbox/testing";
import { expect, test } from "vitest";
import { campaignsStore, checklistsStore, quizzesStore } from "./index";

test("shows no figures while others are loading, nor after a failure", async () => {
  await enter("master");
  // Keeps the local clock time and only labels it UTC: 22:00 at UTC-3 stays on the same day
  // instead of becoming 01:00 of the next.
  const today = dayjs().utc(true).toISOString();
  await campaignsStore.overview(2, today);
  expect(campaignsStore.overviewResult?.totalSales).toBeGreaterThan(0);
  await fail("campaigns/overview");
  const second = campaignsStore.overview(2, today);
  // Not awaited yet: the old figures must be gone as soon as the call returns, before any answer.
  expect(campaignsStore.overviewResult).toBeNull();
  await expect(second).rejects.toThrow();
  expect(campaignsStore.overviewResult).toBeNull();

  const campaign = campaignsStore.build({ id: 38 });
  await campaign.eligibilityChart();
  expect(campaign.eligibilityChartResult).toHaveLength(11);
  const third = campaign.eligibilityChart();
  expect(campaign.eligibilityChartResult).toBeNull();
  await third;
});

test("takes a quiz: answers begin empty, and a quiz that cannot be read is none", async () => {
  await enter("seller");
  const { id } = (await campaignsStore.scope().where({ name: "Quiz TVs 4K" }).rows())[0]!;
  const chosen = () => quizzesStore.detailResult!.questions.map(({ currentAnswer }) => currentAnswer);
  await quizzesStore.detail(id);
  // A set of the single value -1 proves that there are questions and that none has an answer.
  expect(new Set(chosen())).toEqual(new Set([-1]));
  quizzesStore.detailResult!.questions[0]!.currentAnswer = 5;
  quizzesStore.reset();
  expect(chosen()[0]).toBe(-1);

  await fail("quizzes/detail", "Fora do ar");
  await expect(quizzesStore.detail(id)).rejects.toThrow("Fora do ar");
  expect(quizzesStore.detailResult).toBeNull();
  // With no quiz loaded, taking back the answers must neither throw nor create one.
  quizzesStore.reset();
  expect(quizzesStore.detailResult).toBeNull();
});

test("gives the items of a checklist as records that can be answered and sent back", async () => {
  await enter("manager");
  const { users } = (await checklistsStore.byStore(1, 1))!;
  const own = (await checklistsStore.byStoreUser(1, 1, users[0]!.id))!;
  own.groups[0]!.items[0]!.s("status", "PARCIAL");
  // The store turned the items into models on reading, whereas saving takes plain items, so each
  // is converted back.
  const groups = own.groups.map((group) => ({ ...group, items: group.items.map((item) => item.toJS()) }));
  await checklistsStore.save({ ...own, groups, storeId: 1, configId: 1, grade: 88 });
  await checklistsStore.byStoreUser(1, 1, users[0]!.id);
  expect(checklistsStore.byStoreUserResult?.groups[0]?.items[0]?.g("status")).toBe("PARCIAL");
  expect(checklistsStore.byStoreUserResult?.grade).toBe(88);
});
