/*
 * Holds the office side of the organisation: vendors with their monthly budgets, networks
 * (merchants) and their stores, managers, sellers, checkpoints and postal codes. Codes such as a
 * typed CNPJ go through codeOf before a lookup, so punctuation and case don't matter. Stores are
 * linked to a network by name in inNetwork, by CNPJ in saveMerchant or by sheet in load-store.
 * Budget rows are made on the first write: readBudget shows an empty month, budgetOf stores it,
 * and payFromBudget adds to its spend.
 */
import type { Database } from "../core/database.ts";
import { fail } from "../core/failure.ts";
import { book, cents, type Movement } from "../core/ledger.ts";
import type { Call, Operations } from "../core/operations.ts";
import { createMaker, wallClock } from "../core/seed.ts";
import { checkpointAt } from "../data/hierarchy.ts";
import { invitesOf } from "../data/invites.ts";
import { worthOf } from "../data/payments.ts";

const foundStore = ["customStore", "merchant", { contactData: { city: "state" } }];

export default {
  "GET vendors/balance": ({ query, db }) => {
    const { id, companyId } = findVendor(db, query.vendorId);
    const credits = db
      .by("payments", "companyId", companyId)
      .map((payment) => ({ payment, amount: worthOf(payment) }));
    const released = credits.filter(({ payment }) => payment.acceptedAt);
    const addedCredits = sum(released, "amount");
    const transaction = sum(db.by("monthly-budgets", "vendorId", id), "spend");
    // payment is what still waits for acceptance. With 1000 accepted, 200 waiting and 300 spent,
    // the answer has addedCredits 1000, payment 200, preSale 12, ranking 3 and balance 700. The
    // details list the payments in reverse order.
    return {
      addedCredits,
      payment: cents(sum(credits, "amount") - addedCredits),
      transaction,
      preSale: cents(transaction * 0.04),
      ranking: cents(transaction * 0.01),
      balance: cents(addedCredits - transaction),
      paymentDetail: credits.reverse().map(({ payment, amount }) => ({
        description: payment.acceptedAt ? payment.typePayment : `${payment.typePayment} (validando)`,
        amount,
        paymentCreated: payment.created,
        paymentAcceptedAt: payment.acceptedAt,
        transactionTypeId: payment.typePayment === "Transferência" ? 6 : 1,
        payment,
      })),
    };
  },
  "GET vendors/budget": ({ query, db }) =>
    Array.from({ length: 12 }, (_, i) => ({
      id: -(query.year * 12 + i),
      ...readBudget(db, query.vendorId, Number(query.year), i + 1),
    })),
  "GET vendors/update-budget": ({ query, db }) => {
    // Whatever else the query holds is taken for a notification switch and saved under its own
    // name, true only for the text "true".
    const { vendorId, year, month, value, closed, ...notifications } = query;
    const budget = amountOf(value);
    // The negated comparison also catches NaN from a text that is no number, before anything is
    // stored.
    if (!(budget >= 0)) fail(422, "Informe um valor válido.");
    const flags = Object.entries(notifications).map(([name, on]) => [name, String(on) === "true"]);
    // budgetOf creates the row of a month that has none, so that the update has an id to work on.
    const { id } = budgetOf(db, vendorId, Number(year), Number(month));
    const changes = { budget, budgetInfo: budget, closed: String(closed) === "true" };
    db.update("monthly-budgets", id, { ...changes, ...Object.fromEntries(flags) });
  },
  "GET vendors/users": ({ query, db }) =>
    db
      .rows("users")
      .filter(({ vendorIds }) => vendorIds.includes(Number(query.vendorId)))
      .map(({ id, cpf, name, realm, email }) => ({ id, cpf, name, realm, email })),
  "GET vendors/realm": ({ db }) =>
    db.rows("realms").map(({ name }) => ({ name, showRealmInReport: ["brantel", "quenby"].includes(name) })),
  "GET vendors/delete-user-vendor": ({ query, db }) => {
    const { id, vendorIds } = db.find("users", query.userId) ?? fail(404, "Usuário não encontrado.");
    db.update("users", id, {
      vendorIds: vendorIds.filter((vendorId) => vendorId !== Number(query.vendorId)),
    });
  },

  "GET merchants/:id/available-campaigns": ({ params, db }) =>
    db
      .list("campaigns", { where: { enabled: true }, include: "company", order: "id desc" })
      .map(({ id, internalName, company, campaignStart, campaignEnd }) => ({
        id,
        internalName,
        company,
        campaignStart,
        campaignEnd,
        campaignMerchants: permissions(db, id, params.id),
      })),
  "POST merchants/:id/change-campaign-permission": ({ params, body, db }) => {
    const { campaignId, add } = body ?? {};
    const known = permissions(db, campaignId, params.id);
    // Adding twice leaves one link, and removing takes away each link found, so both can be
    // repeated.
    if (add && known.length === 0)
      db.insert("campaign-merchants", { campaignId, merchantId: Number(params.id) });
    if (!add) for (const { id } of known) db.remove("campaign-merchants", id);
  },
  /** Sheets are not read here: every one of them holds a new store, a faulty one and some of another network. */
  "POST merchants/:id/load-store": ({ params, body, db }) => {
    const merchantId = Number(params.id);
    if (!body?.filename) fail(422, "Envie a planilha com as lojas.");
    // The CNPJ comes from a maker set up with the id of the network; isNew tells whether a store
    // with it is already there.
    const cnpj = createMaker(`sheet ${merchantId}`).cnpj();
    const others = db
      .rows("stores")
      .filter((store) => store.merchantId !== merchantId)
      .slice(0, 2);
    const isNew = db.by("stores", "cnpj", cnpj).length === 0;
    // A preview goes through the same counts but writes nothing. Stores of other networks are
    // moved only on overrideMerchant.
    if (!body.preview) {
      if (isNew) addStore(db, merchantId, cnpj);
      if (body.overrideMerchant) for (const { id } of others) db.update("stores", id, { merchantId });
    }
    // willBeAdded, faildAdd and alreadyExist add up to total: 1 + 1 + 2 with a new store, 0 + 1 +
    // 3 when it exists.
    return {
      total: 4,
      create: !body.preview,
      created: Number(isNew && !body.preview),
      faildAdd: 1,
      faildAddDetail: { "1234": { message: "CNPJ inválido" } },
      alreadyExist: isNew ? 2 : 3,
      willBeAdded: Number(isNew),
      alreadyExistOtherMerchant: others.length,
      alreadyExistOtherMerchantDetail: Object.fromEntries(
        others.map((store) => [store.cnpj, db.find("merchants", store.merchantId)?.alternativeName]),
      ),
    };
  },
  "POST merchants": (call) => saveMerchant(call),
  "PUT merchants/:id": (call) => saveMerchant(call, Number(call.params.id)),

  "POST stores": ({ body, db }) => db.insert("stores", inNetwork(db, body)),
  "PUT stores/:id": ({ params, body, db }) => db.update("stores", params.id!, inNetwork(db, body)),
  "PATCH stores/:id": ({ params, body, db }) => db.update("stores", params.id!, inNetwork(db, body)),
  "POST stores/exist": ({ body, db }) => {
    const [store] = db.by("stores", "cnpj", codeOf(body?.cnpj));
    return store ? { id: store.id, name: store.name } : {};
  },
  "POST stores/manager": ({ db, user }) => db.find("stores", user.storeManagerId) ?? null,
  "POST stores/list-user": ({ body, db }) =>
    db
      .by("sellers", "storeId", body?.storeId)
      .flatMap(({ userId }) => db.find("users", userId) ?? [])
      .filter((user) => user.accountId && !user.isManager)
      // Those whom the network has entered are known there by their CPF alone.
      .map(({ id, name, email, cpf, accountId }) => ({ id, name: email && name, cpf, accountId })),
  "POST stores/transfer": ({ body, db, user }) => {
    const store = db.find("stores", user.storeManagerId);
    if (!store || store.accountId !== body?.accountId) fail(403, "Esta conta não é da sua loja.");
    const staff = new Set(db.by("sellers", "storeId", store.id).map(({ userId }) => userId));
    // All transfers are checked before the first booking, since a failure halfway would leave
    // money taken from the store and not handed out. The set compares ids without conversion, so
    // the text "7" does not match the number 7.
    const transfers = (body.users ?? []).map(({ id, value }: any) => ({
      user:
        (staff.has(id) && db.find("users", id)) ||
        fail(422, "Só é possível transferir para funcionários da loja."),
      value: cents(Number(value)),
    }));
    if (transfers.some(({ value }: any) => !(value > 0))) fail(422, "Informe um valor maior que zero.");
    // The store pays the total in one movement and each person gets their own: transfers of 30 and
    // 20 book 50, then 30 and 20.
    book(db, store.accountId, "sentByStore", sum(transfers, "value"));
    for (const { user, value } of transfers) book(db, user.accountId, "storeTransfer", value);
  },
  "GET stores/check-stores-exists": ({ query, db }) => {
    // Takes a missing cnpj, a single one or a list alike, as flat opens a list within the list.
    // Stores without a network are left out, and null means that none is linked.
    const linked = [query.cnpj ?? []]
      .flat()
      .flatMap((cnpj: string) => db.by("stores", "cnpj", codeOf(cnpj)))
      .filter(({ merchantId }) => merchantId)
      .map(({ cnpj, merchantId }) => ({
        cnpj,
        merchantName: db.find("merchants", merchantId)?.alternativeName,
      }));
    return linked.length > 0 ? linked : null;
  },
  "GET stores/:method/:value": ({ params, db }) => findStore(db, params.method!, params.value!),
  "GET custom-stores/valid-store/:value": ({ params, query, db }) =>
    findStore(db, query.method ?? "SAP", params.value!),

  "POST custom-stores/categories": ({ body, db }) => db.by("store-categories", "companyId", body?.companyId),
  "GET custom-stores/manager/:id/level/:level": ({ params, db }) => {
    const level = Number(params.level);
    // 406 means that nobody has this level or a higher one; a level that merely has no manager for
    // this store gives an empty list.
    if (!db.rows("managers").some((manager) => manager.level >= level))
      fail(406, "Não há gerentes neste nível.");
    const found = db
      .by("custom-store-managers", "customStoreId", params.id)
      .flatMap(({ managerId }) => db.find("managers", managerId) ?? [])
      .filter((manager) => manager.level === level);
    // Keyed by userId, so a user linked through two manager rows appears once, with the later row.
    return [...new Map(found.map((manager) => [manager.userId, manager])).values()];
  },

  "GET sellers/role-detail": ({ query, db }) => [
    ...new Set(invitesOf(db, Number(query.companyId)).map(({ roleDetail }) => roleDetail)),
  ],
  "GET sellers/overview": ({ query, db }) => {
    const roles: string[] = query.currentRoleDetail ?? [];
    const people = invitesOf(db, Number(query.companyId)).filter(
      ({ roleDetail }) => roles.length === 0 || roles.includes(roleDetail),
    );
    const invited = people.length;
    // An invite with a userId has become a user. share below takes this number as 100 percent, or
    // 1 when there is none, to avoid a division by zero.
    const total = people.filter(({ userId }) => userId).length;
    const month = String(query.currentDate).slice(0, 7);
    // The access figures are made up rather than counted, from a maker set up with company and
    // month. withCampaignUser is taken as a part of withAccessLog, not of the total.
    const make = createMaker(`accesses ${query.companyId} ${month}`);
    const share = (part: number) => cents((part * 100) / (total || 1));
    const withAccessLog = Math.round(total * make.money(0.6, 0.85));
    const withCampaignUser = Math.round(withAccessLog * make.money(0.5, 0.9));
    const now = wallClock();
    // Day 0 of the following month is the last of this one: for "2024-02", month 2 counts as March
    // in Date.UTC and day 0 gives 29 February, hence 29 days.
    const days = new Date(Date.UTC(Number(month.slice(0, 4)), Number(month.slice(5)), 0)).getUTCDate();
    // The chart drops the days that lie after now. Day names have two digits because the
    // comparison is one of texts, where "9" would come after "10".
    return {
      invited,
      total,
      invitedPercentage: cents((total * 100) / (invited || 1)),
      withAccessLog,
      withAccessLogPercentage: share(withAccessLog),
      withCampaignUser,
      withCampaignUserPercentage: share(withCampaignUser),
      dataChart: Array.from({ length: days }, (_, i) => String(i + 1).padStart(2, "0"))
        .filter((day) => `${month}-${day}` <= now)
        .map((name) => ({ name, y: make.int(0, Math.ceil(total / 4)) })),
    };
  },
  "GET managers/distinct": ({ query, db }) => {
    const { mode, realm, ...where } = query.filter ?? {};
    const found = db.list("managers", { where: mode === "BY_APP" ? { user: { realm } } : where });
    return [...new Set(found.map(({ level }) => level))].sort();
  },

  "POST checkpoints/activated": ({ body, db }) => checkpointAt(db, body?.companyId) ?? null,
  "POST checkpoints/:id/load-change": ({ params, body, db }) => {
    const { table, filename, description } = body ?? {};
    const checkpoint = db.find("checkpoints", params.id) ?? fail(404, "Checkpoint não encontrado.");
    if (!filename) fail(422, "Envie a planilha.");
    const change = db.insert("changes", { table, description, companyId: checkpoint.companyId });
    db.insert("change-checkpoints", { changeId: change.id, checkpointId: checkpoint.id });
    return change;
  },
  "POST checkpoints/:id/remove-change": ({ params, body, db }) => {
    const [link] = db
      .by("change-checkpoints", "changeId", body?.changeId)
      .filter(({ checkpointId }) => checkpointId === Number(params.id));
    // Takes away the link alone and leaves the change itself in place. Without a link, fail is
    // reached before remove is called.
    db.remove("change-checkpoints", link?.id ?? fail(404, "Versão não encontrada."));
  },

  "GET cache-merchant-data/resume": ({ query, db }) => {
    const rows = db
      .by("cache-merchant-data", "acceptAt", query.currentMonth)
      .filter(({ companyId }) => companyId === Number(query.companyId));
    if (rows.length === 0) return [];
    const qtdSeller = sum(rows, "totalSellerPre");
    const waiting = sum(rows, "totalNotUser");
    // With 20 sellers, 15 of them registered and 5 in totalNotUser, qtdSellerNotRegister is 5 and
    // percSale 25.
    return [
      {
        qtdStoreSale: rows.length,
        qtdStoreNotSale: rows.filter(({ totalSale }) => totalSale === 0).length,
        qtdSeller,
        qtdSellerNotRegister: qtdSeller - sum(rows, "totalSeller"),
        qtdSaleNotSeller: sum(rows, "totalNotUserSale"),
        percSale: cents((waiting * 100) / (qtdSeller || 1)),
      },
    ];
  },

  "GET custom/postal-code": ({ query, db }) => {
    const postalCode = codeOf(query.postalCode);
    const [known] = db.by("contact-data", "postalCode", postalCode);
    // An unknown code gets its city from cityOf, first by the start of the code, then by its first
    // digit alone; a code that is not eight digits or begins with "00" gives none.
    const city = db.find("cities", known?.cityId) ?? cityOf(db, postalCode);
    if (!city) return fail(404, "CEP não encontrado.");
    // Small towns have one postal code for all their streets.
    const street = postalCode.endsWith("999") ? {} : { address: "Avenida Brasil", district: "Centro" };
    // A known record wins over the invented street, even where its own address is missing and null
    // is answered.
    const { address = null, district = null } = known ?? street;
    const state = db.find("states", city.stateId);
    return {
      ...known,
      ...{ postalCode, address, district },
      ...{ cityId: city.id, city: { id: city.id, name: city.name, state } },
    };
  },
} satisfies Operations;

/**
 * Upper case comes first, because the filter keeps capitals only: "12.ab-3" gives "12AB3".
 */
const codeOf = (text: unknown) =>
  String(text ?? "")
    .toUpperCase()
    .replace(/[^\dA-Z]/g, "");
const sum = (rows: readonly any[], field: string) =>
  cents(rows.reduce((total, row) => total + row[field], 0));

const findVendor = (db: Database, id: unknown) =>
  db.find("vendors", id as number) ?? fail(404, "Fornecedor não encontrado.");

/** Months without a budget have an empty one, which a read does not store. */
function readBudget(db: Database, vendorId: unknown, year: number, month: number) {
  const vendor = findVendor(db, vendorId);
  // Neither part has an id, which is how budgetOf tells a month that is not stored. The yearly
  // list puts a negative id in front of the spread, so only these months keep it: January 2024
  // gets -(2024 * 12 + 0), that is -24288.
  const empty = { budget: null, budgetInfo: null, spend: 0, closed: false };
  const alerts = { notificate1: false, notificate2: false, notificate3: false };
  return (
    db
      .by("monthly-budgets", "vendorId", vendor.id)
      .find((budget) => budget.year === year && budget.month === month) ?? {
      vendorId: vendor.id,
      year,
      month,
      ...empty,
      ...alerts,
    }
  );
}

export function budgetOf(db: Database, vendorId: unknown, year: number, month: number) {
  const budget = readBudget(db, vendorId, year, month);
  return budget.id ? budget : db.insert("monthly-budgets", budget);
}

/** Points that a vendor hands out at the expense of a month. */
export function payFromBudget(
  db: Database,
  budget: any,
  accountId: number,
  kind: Movement,
  amount: number,
  description: string,
) {
  // spend grows from the value in the given object, so budget must be the stored row with its id
  // and current spend. The movement keeps that id as the month that paid.
  db.update("monthly-budgets", budget.id, { spend: cents(budget.spend + amount) });
  book(db, accountId, kind, amount, { description, monthlyBudgetId: budget.id });
}

/** A number, or the text that was typed: "1.234,56". */
const amountOf = (value: unknown) => {
  const text = String(value ?? "");
  // "1.234,56" loses its dot and becomes 1234.56. Without a comma, a dot is the decimal point, as
  // in "1234.56".
  return cents(Number(text.includes(",") ? text.replace(/\./g, "").replace(",", ".") : text));
};

const permissions = (db: Database, campaignId: unknown, merchantId: unknown) =>
  db
    .by("campaign-merchants", "campaignId", campaignId)
    .filter((link) => link.merchantId === Number(merchantId));

/** The network with this name, which may be a new one. */
export const networkNamed = (db: Database, name: string) =>
  db
    .rows("merchants")
    .find(({ alternativeName }) => alternativeName?.toLowerCase() === name.trim().toLowerCase()) ??
  db.insert("merchants", { alternativeName: name, company: { name, enabled: true }, validated: false });

/** The form of a store names its network. */
function inNetwork(db: Database, { merchant, ...store }: any = {}) {
  const name = merchant?.alternativeName;
  // merchant is taken out of the stored fields in both cases. A name finds its network regardless
  // of case and outer spaces or creates it, while a form without one sets no merchantId from a
  // name.
  return name ? { ...store, merchantId: networkNamed(db, name).id } : store;
}

function addStore(db: Database, merchantId: number, cnpj: string) {
  const { alternativeName } = db.find("merchants", merchantId);
  return db.insert("stores", {
    name: alternativeName,
    stateDocument: alternativeName,
    cnpj,
    merchantId,
    inputConfig: "IMAGE",
  });
}

/** Links the first stores of a new network, and keeps the allowed awards. */
function saveMerchant({ body, db, user }: Call, id?: number) {
  const {
    store: cnpjs = [],
    vinculateStores,
    merchantAwardRealms,
    realm: app,
    solicitationTicket: _,
    ...fields
  } = body ?? {};
  const saved = id
    ? db.update("merchants", id, fields)
    : db.insert("merchants", {
        ...fields,
        company: { name: fields.alternativeName, ...fields.company },
        createdByUserId: user.id,
      });
  // An empty list still counts as given and clears the awards; only a missing one leaves them
  // alone.
  if (merchantAwardRealms) {
    // The links of the app that is named, else all that the network has.
    const realmId = app && db.by("realms", "name", app)[0]?.id;
    // The old links go before the new ones are added, or the new ones would be removed with them.
    // When app is named, links of other realms stay.
    for (const allowed of db.by("merchant-award-realms", "merchantId", saved.id)) {
      if (!app || db.find("award-realms", allowed.awardRealmId)?.realmId === realmId)
        db.remove("merchant-award-realms", allowed.id);
    }
    for (const { awardRealmId } of merchantAwardRealms) {
      db.insert("merchant-award-realms", { awardRealmId, merchantId: saved.id });
    }
    db.update("merchants", saved.id, { lastAwardEditionBy: user.id });
  }
  const [answer] = db.list("merchants", { where: { id: saved.id }, include: { company: "companyConfig" } });
  if (!vinculateStores) return answer;
  const given = cnpjs.map(codeOf).filter(Boolean);
  const errorCnpjs = given.filter((cnpj: string) => cnpj.length !== 14);
  // A store that exists is moved to this network, whichever it had before; an unknown CNPJ becomes
  // a new store. Of three codes with one of 13 characters, countSuccess is 2 and countError 1.
  for (const cnpj of given.filter((cnpj: string) => cnpj.length === 14)) {
    const [known] = db.by("stores", "cnpj", cnpj);
    if (known) db.update("stores", known.id, { merchantId: saved.id });
    else addStore(db, saved.id, cnpj);
  }
  const resumeStore = {
    countSuccess: given.length - errorCnpjs.length,
    countError: errorCnpjs.length,
    errorCnpjs,
  };
  return { ...answer, resumeStore };
}

/** "SAP" and the keys of realms look for the client's own code. */
function findStore(db: Database, method: string, value: string) {
  const byCode = () => db.by("custom-stores", "key", value).map(({ storeId }) => storeId);
  const byCnpj = () => db.by("stores", "cnpj", codeOf(value) || "-").map(({ id }) => id);
  const byName = () =>
    db.list("stores", { where: { stateDocument: { like: `%${value}%` } } }).map(({ id }) => id);
  // Each method not named here, realm keys included, falls through to the client's code.
  const ids =
    method === "NAME"
      ? byName()
      : method === "CNPJ"
        ? byCnpj()
        : method === "cnpj_or_sap"
          ? [...byCnpj(), ...byCode()]
          : byCode();
  // The limit keeps one store even if several match a part of a name.
  const [store] = db.list("stores", { where: { id: { inq: ids } }, include: foundStore, limit: 1 });
  if (store) return store;
  // A value shaped like a CNPJ, twelve letters or digits and two digits, gets 412 to ask for the
  // network, whatever the method; anything else is simply unknown.
  if (/^[\dA-Z]{12}\d\d$/.test(codeOf(value)))
    fail(412, "Esta loja ainda não está cadastrada. Informe o nome da rede.");
  return fail(404, "Loja não encontrada. Confira o código informado.");
}

/** Few cities are known; the others of a region count as its first one. None begins with "00". */
const cityOf = (db: Database, postalCode: string) =>
  /^(?!00)\d{8}$/.test(postalCode)
    ? (db.rows("cities").find((city) => postalCode.startsWith(city.postalCode)) ??
      db.rows("cities").find((city) => postalCode[0] === city.postalCode[0]))
    : undefined;
