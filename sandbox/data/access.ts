/*
 * Makes the starting rows for consents and for requests for a role, both derived from users,
 * sellers, stores and roles already in the database. Each role request is decided or waiting by
 * its position in the list.
 */
import type { Database } from "../core/database.ts";
import type { Tables } from "../core/tables.ts";

export default {
  "user-consents": {
    rows: ({ db, make }) =>
      db
        .rows("users")
        .filter((user) => user.accountId && user.id !== 6)
        .map((user) => ({ userId: user.id, consentId: 1, enabled: user.id === 1 || make.chance(0.9) })),
    // The default comes first, so an enabled value that is sent, even false, replaces it.
    beforeSave: (consent) => ({ enabled: true, ...consent }),
  },

  "user-role-requests": {
    rows: ({ db, make }) =>
      db
        .rows("sellers")
        .filter(({ userId }) => userId > 9)
        .slice(0, 70)
        .map(({ userId, storeId }, i) => {
          // Later positions are more recent: i = 0 was created 72 days ago and decided 70 days
          // ago, i = 69 was created three days ago.
          const created = make.day(i - 72, "17:45");
          const decided = make.day(i - 70, "12:00");
          // The first 58 requests are decided, and every sixth of them, from i = 0, is refused;
          // those after them have neither date nor manager.
          const waits = i >= 58;
          const user = db.find("users", userId)!;
          const realm = db.by("realms", "name", user.realm)[0]!;
          const role = db
            .by("realm-role-details", "realmId", realm.id)
            .find(({ level }) => level === (i % 4 === 0 ? 3 : 2));
          return {
            userId,
            realmRoleDetailId: role.id,
            ...requestedStores(db, role.isMultipleStore ? [storeId, (storeId % 80) + 1] : [storeId]),
            userSellerManagers: managersAbove(db, role),
            managerUserId: waits ? null : 3,
            confirmedAt: waits || i % 6 === 0 ? null : decided,
            reprovedAt: !waits && i % 6 === 0 ? decided : null,
            created,
          };
        }),
  },
} satisfies Tables;

/** A request names its stores by their ids, and brings them along as they were found. */
export const requestedStores = (db: Database, ids: number[]) => ({
  stores: ids,
  processedStores: db.list("stores", {
    where: { id: { inq: ids } },
    include: ["customStore", "merchant", { contactData: { city: "state" } }],
  }),
});

function managersAbove(db: Database, role: any) {
  // The approver's role is one level above in the same realm; for the highest level there is none,
  // and the list stays empty.
  const next = db
    .by("realm-role-details", "realmId", role.realmId)
    .find(({ level }) => level === role.level + 1);
  const manager = db.rows("users").find((user) => user.isManager);
  if (!next || !manager) return [];
  return [
    {
      realmRoleDetailId: next.id,
      quantityWhenSelected: 2,
      userId: manager.id,
      managerName: manager.name,
      managerCpf: manager.cpf,
    },
  ];
}
