/*
 * Walks through the levels of manager roles against the sandbox. Each test starts with a login,
 * the roles of one realm and the current store, since the walk climbs only through roles already
 * loaded. The answers gather in the shared `managersStore`, from which the first test reads them
 * back.
 */
import { toJS } from "mobx";
import { enter, fail } from "sandbox/testing";
import { managersStore, realmRoleDetailsStore, type StoreRecord, storesStore } from "stores";
import { beforeEach, expect, test, vi } from "vitest";
import { ManagerWalk } from "./ManagerWalk";

let store: StoreRecord;
const role = (level: number) => realmRoleDetailsStore.models.find((role) => role.g("level") === level)!;

beforeEach(async () => {
  await enter("10000000108");
  await realmRoleDetailsStore.scope().where({ realmId: 1 }).all();
  store = (await storesStore.current())!;
});

test("asks level by level and keeps only the answers of the newest walk", async () => {
  const onEnd = vi.fn();
  const walk = new ManagerWalk({ onEnd, onFailure: () => "ask" });
  await walk.start(role(2), store);
  walk.choose("NOT_HAVE");
  await walk.submit();

  await walk.start(role(2), store);
  // Copied now, because the next level's managers replace these in the store.
  const offered = managersStore.map((manager) => manager.toJS());
  walk.choose(String(offered[0]!.id));
  // The second press meets no choice.
  await Promise.all([walk.submit(), walk.submit()]);
  // Levels 3 and 4 are left, so the end may come only after the second of these answers.
  for (const choice of ["NOT_HAVE", "NOT_FOUND"]) {
    expect(onEnd).not.toHaveBeenCalled();
    walk.choose(choice);
    await walk.submit();
  }

  expect(onEnd).toHaveBeenCalledOnce();
  const nobody = { managerName: null, managerCpf: null };
  expect(toJS(managersStore.userSellerManagers)).toMatchObject([
    {
      realmRoleDetailId: role(2).id,
      quantityWhenSelected: offered.length,
      userId: offered[0]!.userId,
      managerName: offered[0]!.label,
      managerCpf: offered[0]!.userCpf,
    },
    { realmRoleDetailId: role(3).id, userId: "NOT_HAVE", ...nobody },
    { realmRoleDetailId: role(4).id, userId: "NOT_FOUND", quantityWhenSelected: 0, ...nobody },
  ]);
});

// The read of level 2 fails: "skip" moves to 3, "ask" stays at 2 with nobody offered, and "end"
// leaves no level and calls `onEnd` once.
test.each([
  ["skip", 3],
  ["ask", 2],
  ["end", undefined],
] as const)("a level that cannot be read: %s", async (way, level) => {
  const onEnd = vi.fn();
  const walk = new ManagerWalk({ onEnd, onFailure: () => way });
  await fail({ path: "custom-stores/manager/*" });
  await walk.start(role(2), store);
  expect(walk.level?.g("level")).toBe(level);
  expect(walk.busy).toBe(false);
  expect(onEnd).toHaveBeenCalledTimes(level ? 0 : 1);
});

// `stop` comes while the managers are still being read: it raises the walk's counter, so the late
// answer no longer matches and is dropped.
test("a walk that was left does not end by itself", async () => {
  const onEnd = vi.fn();
  const walk = new ManagerWalk({ onEnd, onFailure: () => "end" });
  const started = walk.start(role(4), store);
  walk.stop();
  await started;
  expect(onEnd).not.toHaveBeenCalled();
});
