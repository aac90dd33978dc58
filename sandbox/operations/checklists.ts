/*
 * Serves the store checklists: which stores a user may see, what was answered in them before, and
 * the saving of new answers. ownStores decides which store ids belong to the user; the listings
 * walk over those ids, while the calls that name a store pass its id through reachable.
 * evaluations reads the saved answers newest first, and the lookup of the latest answers relies on
 * that order.
 */
import type { Database } from "../core/database.ts";
import { fail } from "../core/failure.ts";
import type { Call, Operations } from "../core/operations.ts";

export default {
  "GET checklists/configs": ({ db }) =>
    db.rows("checklist-configs").map(({ id, description }) => ({ id, description })),
  "GET checklists/in-my-stores": (call) =>
    ownStores(call).map((id) => storeWith(call.db, id, Number(call.query.configId))),
  "GET checklists/my-stores": (call) => ownStores(call).map((id) => storeWith(call.db, id)),
  "GET checklists/by-store": (call) => {
    const { query, db, user } = call;
    const storeId = reachable(call, query.storeId);
    const others = evaluations(db, storeId, Number(query.configId))
      .map(({ userId }) => userId)
      .filter((userId) => userId !== user.id);
    // The user comes first and was filtered out of the others, so the Set is enough to keep each
    // id once.
    return {
      store: storeWith(db, storeId, Number(query.configId)),
      users: [user.id, ...new Set(others)].map((id) => ({ id, name: db.find("users", id)!.name })),
    };
  },
  /** The latest answers of one evaluator; without any, the questions alone. */
  "GET checklists/by-store-user": (call) => {
    const { query, db } = call;
    const [configId, userId] = [Number(query.configId), Number(query.userId)];
    const config = db.find("checklist-configs", configId) ?? fail(404, "Checklist não encontrado.");
    const storeId = reachable(call, query.storeId);
    const latest = evaluations(db, storeId, configId).find((evaluation) => evaluation.userId === userId);
    return {
      grade: latest?.grade ?? 100,
      reminderDays: config.reminderDays,
      groups: (latest ?? config).groups,
    };
  },
  "POST checklists/save": (call) => {
    const { body, db, user } = call;
    const { groups = [], grade, details, configId } = body?.data ?? {};
    if (!db.find("checklist-configs", configId)) fail(404, "Checklist não encontrado.");
    const created = new Date().toISOString();
    // An item without a status counts as "SIM", and each item gets the same created time as the
    // checklist, even if it brought its own.
    const filled = groups.map((group: any) => ({
      ...group,
      items: group.items.map((item: any) => ({ ...item, status: item.status || "SIM", created })),
    }));
    // Items without a reminder vanish here through the empty list. The sort below compares texts,
    // so its first entry is the earliest when the dates are written year first; null stands for no
    // reminder.
    const reminders = filled.flatMap(({ items }: any) =>
      items.flatMap(({ reminder }: any) => reminder ?? []),
    );
    return db.insert("checklists", {
      configId,
      storeId: reachable(call, body.data.storeId),
      userId: user.id,
      details,
      groups: filled,
      grade,
      nextReminder: reminders.sort()[0] ?? null,
      created,
    });
  },
} satisfies Operations;

function ownStores({ db, user }: Call): number[] {
  const [seller] = db.by("sellers", "userId", user.id);
  // Without a seller row there is no store at all; a missing or empty managedStores falls back to
  // the one store of the seller.
  if (!seller) return [];
  return seller.managedStores?.length > 0 ? seller.managedStores : [seller.storeId];
}

function reachable(call: Call, storeId: unknown) {
  // A missing storeId becomes NaN and, matching no store, ends in the 403 like a foreign one.
  const id = Number(storeId);
  return ownStores(call).includes(id) ? id : fail(403, "Esta loja não está na sua lista.");
}

/** The latest first. */
const evaluations = (db: Database, storeId: number, configId?: number) =>
  db.list("checklists", { where: { storeId, ...(configId && { configId }) }, order: "created desc" });

/**
 * A configId that is missing or NaN is falsy, so evaluations then lists the answers to all
 * configurations.
 */
function storeWith(db: Database, id: number, configId?: number) {
  const [store] = db.list("stores", {
    where: { id },
    include: ["customStore", { contactData: { city: "state" } }],
  });
  const { address, addressNumber, district, city } = store.contactData;
  return {
    id,
    name: store.stateDocument,
    cnpj: store.cnpj,
    customStore: store.customStore,
    rawAddress: `${address}, ${addressNumber} - ${district}, ${city.name} - ${city.state.initials}`,
    checklists: evaluations(db, id, configId).map(({ id, created, grade, nextReminder }) => ({
      id,
      created,
      grade,
      nextReminder,
    })),
  };
}
