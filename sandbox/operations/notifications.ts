/*
 * Creates batches of notifications, sends or schedules them and records the answers of their
 * receivers. The form names an audience, recipients turns it into a list of users, and one
 * notification is stored for each of them under the batch. The calls that send or schedule an
 * existing batch go through unsent, which refuses one that has a sendAt or is processing.
 */
import type { Database } from "../core/database.ts";
import { fail } from "../core/failure.ts";
import type { Where } from "../core/filter.ts";
import type { Operations } from "../core/operations.ts";
import { levelOf } from "../data/hierarchy.ts";
import { deliver, finishSending } from "../data/notifications.ts";

/** The ways to choose participants, as conditions on users; `allBut` lists the networks to leave out. */
const audiences: Record<string, (ids: unknown[], allBut?: boolean) => Where> = {
  ALL: () => ({}),
  USER: (ids) => ({ id: { inq: ids } }),
  UF: (ids) => ({ seller: { store: { contactData: { city: { stateId: { inq: ids } } } } } }),
  CATEGORY: (ids) => ({ seller: { store: { customStore: { storeCategory: { name: { inq: ids } } } } } }),
  // allBut turns the list of networks around; the other audiences ignore it.
  MERCHANT: (ids, allBut) => ({ seller: { store: { merchantId: { [allBut ? "nin" : "inq"]: ids } } } }),
  CAMPAIGN: (ids) => ({ campaignUsers: { campaignId: { inq: ids }, campaignUserStatusId: 1 } }),
};

/**
 * The condition of the audience sits under "and", so an id or seller in more adds to it instead of
 * overwriting it. The key must be one of audiences, and users without an account are left out
 * whatever more says.
 */
export const participantsOf = (
  db: Database,
  key: string,
  ids: unknown[],
  allBut?: boolean,
  more: Where = {},
) => db.list("users", { where: { ...more, accountId: { neq: null }, and: [audiences[key]!(ids, allBut)] } });

const kinds: Record<string, string> = {
  sendToAll: "ALL",
  sendToUsers: "USER",
  sendFile: "USER",
  sendUf: "UF",
  sendCategory: "CATEGORY",
  sendNetwork: "MERCHANT",
  sendCampaign: "CAMPAIGN",
};

/** Whom the form of a new batch names. */
function recipients(db: Database, { audience, ids = [], app, level = [], rede = [], checkedFull }: any) {
  const ofRealm = app ? { realm: app } : {};
  if (audience === "sendToManagers") {
    // The chosen levels arrive as texts, hence the String; they become the roles that sellers
    // carry. Networks narrow the result only if rede names some.
    const roles = Object.keys(levelOf).filter((role) => level.includes(String(levelOf[role])));
    const store = rede.length > 0 ? { store: { merchant: { alternativeName: { inq: rede } } } } : {};
    return db.list("users", { where: { ...ofRealm, seller: { roleDetail: { inq: roles }, ...store } } });
  }
  if (audience === "sendCampaignUserNotParticipant") {
    const present = participantsOf(db, "CAMPAIGN", ids).map(({ id }) => id);
    // Without a campaign the answer is nobody. Otherwise there would be no participants to exclude
    // and the batch would go to the whole realm.
    return ids.length > 0 ? participantsOf(db, "ALL", [], false, { ...ofRealm, id: { nin: present } }) : [];
  }
  // Unknown audiences give nobody, which the caller answers with undefined.
  return audience in kinds ? participantsOf(db, kinds[audience]!, ids, checkedFull, ofRealm) : [];
}

export default {
  /** What is saved is the form of a new batch; nobody to receive it gives no answer. */
  "POST notifications": ({ body, db, user }) => {
    const people = recipients(db, body ?? {});
    if (people.length === 0) return undefined;
    const batch = db.insert("notification-batches", {
      description: body.title,
      companyId: body.companyId ?? db.find("vendors", user.vendorIds[0])?.companyId ?? 1,
      notificationTypeId: Number(body.notificationTypeId) || 1,
      notificationSourceId: 1,
      sendAt: null,
      expirationDate: body.expirationDate || null,
      push: Boolean(body.push),
      interaction: 0,
      processing: false,
      action: body.action || null,
      anonymous: false,
      block: false,
    });
    // A result of null means not answered yet; notifications/confirm depends on it.
    for (const { id } of people) {
      db.insert("notifications", {
        notificationBatchId: batch.id,
        userId: id,
        title: body.title,
        message: body.message,
        img: body.picture ?? null,
        notificationStatusId: 1,
        result: null,
      });
    }
    if (body.send) deliver(db, batch.id);
    return batch;
  },
  "POST notifications/send": ({ body, db }) => {
    const { id } = unsent(db, body?.notificationBatchId);
    finishSending(db, id);
    return db.update("notification-batches", id, { processing: true });
  },
  "POST notifications/confirm": ({ body, db, user }) => {
    // Searching among the notifications of the user gives 404 for those of others.
    const own = db.by("notifications", "userId", user.id).find(({ id }) => id === Number(body?.id));
    const { id, notificationBatchId, result } = own ?? fail(404, "Notificação não encontrada.");
    const { interaction } = db.find("notification-batches", notificationBatchId);
    // Only the first answer raises interaction. String below makes sure that something other than
    // null is stored, so a second answer replaces the result without counting again.
    if (result === null)
      db.update("notification-batches", notificationBatchId, { interaction: interaction + 1 });
    return db.update("notifications", id, { result: String(body.result), notificationStatusId: 4 });
  },
  "POST notifications/count-send-notifications": ({ body, db }) => count(db, body),
  "POST notifications/count-not-send-notifications": ({ body, db }) => count(db, body),
  "POST notifications/get-all": ({ body, db }) =>
    db.by("notifications", "notificationBatchId", body?.notificationBatchId),
  /** Sheets are not read here: every one names the same people. */
  "POST notifications/load-audience-file": ({ body, db }) => {
    if (!body?.filename) fail(422, "Envie a planilha.");
    return participantsOf(db, "ALL", [], false, body.realm ? { realm: body.realm } : {})
      .slice(0, 25)
      .map(({ id }) => id);
  },

  "POST notification-batches/:id/schedule": ({ params, body, db }) => {
    const { id: notificationBatchId } = unsent(db, params.id);
    const { scheduleDate } = body ?? {};
    // A missing or unreadable date parses to NaN, and the negated comparison refuses it together
    // with past times.
    if (!(Date.parse(scheduleDate) > Date.now())) fail(422, "Escolha um horário que ainda não passou.");
    // A batch keeps one schedule: a second call moves the date of the first.
    const [known] = db.by("notification-schedules", "notificationBatchId", notificationBatchId);
    return known
      ? db.update("notification-schedules", known.id, { scheduleDate })
      : db.insert("notification-schedules", { notificationBatchId, scheduleDate });
  },
} satisfies Operations;

const count = (db: Database, { notificationBatchId, notificationStatusId }: any): number =>
  db.list("notifications", { where: { notificationBatchId, notificationStatusId } }).length;

function unsent(db: Database, id: any) {
  const batch = db.find("notification-batches", id) ?? fail(404, "Lote de notificações não encontrado.");
  if (batch.sendAt || batch.processing) fail(422, "Estas notificações já foram enviadas.");
  return batch;
}
