/*
 * Checks how participations are sorted into joined, rejected and banner groups, and which
 * invitations stay open after answers. Both tests build small store records and compare ids or
 * positions, so a failure shows which record went astray.
 */
import { campaignsStore, campaignUsersStore } from "stores";
import { expect, test } from "vitest";
import { groupCampaigns, openInvitations } from "./campaignList";

const take = (id: number, campaignBannerId?: number, budget?: number, campaignUserStatusId = 1) =>
  campaignUsersStore.build({
    id,
    campaignUserStatusId,
    campaign: {
      id,
      campaignBannerId,
      campaignBudgetLimitGroups: budget ? [{ budgetLimitGroup: { id: budget } }] : [],
    },
  } as any);
const ids = (list: { id: number }[]) => list.map(({ id }) => id);

test("participations are grouped by banner, and a rejected one belongs to none", () => {
  // Banner 12 comes first in the input but second in the result, as groups are sorted by id. Its
  // campaigns 2 and 4 share budget 5; in banner 3 only one campaign has a budget, so the group
  // gets none.
  const { joined, rejected, bannerGroups } = groupCampaigns([
    take(1),
    take(2, 12, 5),
    take(3, 3, 7),
    take(4, 12, 5),
    take(5, 12, 9, 3),
    take(6, 3),
  ]);
  expect([ids(joined), ids(rejected)]).toEqual([[1], [5]]);
  expect(bannerGroups.map(({ id, campaigns, budget }) => [id, ids(campaigns), budget?.id])).toEqual([
    [3, [3, 6], undefined],
    [12, [2, 4], 5],
  ]);
});

test("an invitation goes with its answer, that of a banner with the answers to all its campaigns", () => {
  const invitations = [{ id: 1 }, { id: 2 }, { banner: { id: 8 }, campaigns: [{ id: 3 }, { id: 4 }] }].map(
    (invitation) => campaignsStore.build(invitation as any),
  );
  // Returns positions in the list, since the banner's invitation has no id of its own.
  const open = (...answered: number[]) =>
    openInvitations(
      invitations,
      answered.map((id) => take(id)),
    ).map((invitation) => invitations.indexOf(invitation));
  expect(open(1, 3)).toEqual([1, 2]);
  expect(open(3, 4)).toEqual([0, 1]);
});
