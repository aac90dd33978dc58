/*
 * Runs the award catalogue, the redemptions and what happens to them afterwards. `offeredAwards`
 * decides both what a participant sees and what can be redeemed, so an award that is not offered
 * can't be ordered by its id. A redemption checks the password, works out the price, books it on
 * the account and then stores the exchange. A chargeback finds the price through `priceOf` and
 * books a refund. The status on the exchange decides whether delivery or cancellation is still
 * possible.
 */
import type { Database } from "../core/database.ts";
import { fail, loseAnswerFor } from "../core/failure.ts";
import { book, cents } from "../core/ledger.ts";
import type { Call, Operations } from "../core/operations.ts";
import { wallClock } from "../core/seed.ts";
import { type Award, type AwardExchange, blockOf } from "../data/awards.ts";
import { hasPassword } from "./login.ts";

const delivered = 3;
/**
 * Orders with these statuses can be neither delivered nor charged back. A chargeback sets 5
 * itself, so a second one for the same order is stopped.
 */
const refused = [2, 5];
const cancelled = 5;

export default {
  "GET award-groups/available": (call) => {
    const { db } = call;
    const offered = offeredAwards(call);
    // `filter` returns a new array, so sorting it in place below leaves `offered` in display
    // order. The list of most exchanged awards is sorted from a copy for the same reason.
    const highlights = offered.filter(({ isHighlight }) => isHighlight);
    // Counts the exchanges of all users, not just those of the caller.
    const count = (award: Award) => db.by("award-exchanges", "awardId", award.id).length;
    return db.rows("award-groups").map((group) => ({
      ...group,
      awards: offered.filter(({ awardGroupId }) => awardGroupId === group.id),
      ...(group.isHighlight && {
        weekHighlights: highlights.sort((a, b) => a.highlightDisplayOrder - b.highlightDisplayOrder),
        bestChoices: offered.filter(({ isBestChoice }) => isBestChoice),
        mostExchanged: [...offered].sort((a, b) => count(b) - count(a)).slice(0, 5),
      }),
    }));
  },

  "GET award-users/my": favourites,
  "GET awards/:id/favorite": (call) => {
    const { db, user, params } = call;
    const awardId = Number(params.id);
    // Although it is a GET, this call toggles: an existing mark is removed, a missing one is
    // added, and the new list comes back.
    const mark = db.by("award-users", "userId", user.id).find((mark) => mark.awardId === awardId);
    if (mark) db.remove("award-users", mark.id);
    else
      db.insert("award-users", {
        userId: user.id,
        awardId: db.find("awards", awardId)?.id ?? unknownAward(),
      });
    return favourites(call);
  },

  "POST awards": (call) => saveAward(call),
  "PUT awards/:id": (call) => saveAward(call, Number(call.params.id)),
  /** One block for each chosen award. */
  "POST award-filters": ({ body, db }) => {
    const { awardIds = [], ...block } = body ?? {};
    if (awardIds.length === 0) fail(422, "Escolha pelo menos um prêmio.");
    const created = new Date().toISOString();
    // What `blockOf` returns overrides fields of the same name in the body. The answer holds just
    // the first of the new rows.
    return awardIds
      .map((awardId: number) =>
        db.insert("award-filters", { ...block, ...blockOf(db, awardId), awardId, created }),
      )
      .at(0);
  },

  "POST award-exchanges/custom": async (call) => {
    const { body, db, user } = call;
    if (!(await hasPassword(db, user, body?.password))) fail(422, "A senha informada está incorreta.");
    // The search runs over the offered awards, so a blocked or disabled one gets the same 404 as
    // an unknown id.
    const award = offeredAwards(call).find(({ id }) => id === Number(body.awardId)) ?? unknownAward();
    if (award.paused) fail(422, "Prêmio temporariamente indisponível, tente novamente mais tarde.");
    const { option, custom } = chosenValue(call, award);
    // Booking comes before the insert, so if it throws, no exchange is left without its payment.
    book(db, user.accountId!, "redemption", (option ?? custom!).price, { description: award.name });
    const exchange = db.insert("award-exchanges", {
      userId: user.id,
      awardId: award.id,
      awardOptionId: option?.id ?? null,
      customExchangeId: custom ? db.insert("custom-exchanges", custom).id : null,
      awardStatusId: 4,
      ...delivery(db, user, award, body),
      integrationCode: null,
      integrationDetail: null,
      companyId: 2,
    });
    // The exchange is stored by now, so it exists even if the participant never sees the answer.
    loseAnswerFor(body.input);
    return exchange;
  },
  "POST award-exchanges/fix-delivery": ({ body, db }) => {
    const { onlyConfirm, awardExchangeIds, awardExchangeId, voucherCode, pinCode } = body ?? {};
    // Two uses share this operation: confirming a list of orders, or delivering one order with its
    // voucher. Confirming leaves the stored voucher details untouched.
    const exchanges = (onlyConfirm ? awardExchangeIds : [awardExchangeId]).map((id: number) =>
      findExchange(db, id),
    );
    if (!onlyConfirm && !voucherCode) fail(422, "Informe o voucher.");
    // The whole list is checked before the first update, so one cancelled order stops the delivery
    // of the others too.
    if (exchanges.some(({ awardStatusId }: AwardExchange) => refused.includes(awardStatusId))) {
      fail(422, "Um pedido cancelado não pode ser entregue.");
    }
    for (const { id } of exchanges) {
      const voucher = onlyConfirm ? {} : { integrationDetail: { voucherCode, pinCode } };
      db.update("award-exchanges", id, { awardStatusId: delivered, ...voucher });
    }
  },
  "GET award-exchanges/:id/chargeback": ({ params, db }) => {
    const exchange = findExchange(db, params.id);
    if (refused.includes(exchange.awardStatusId)) fail(422, "Este pedido já foi cancelado.");
    const user = db.find("users", exchange.userId);
    // A user without an account gets no refund booking, but the order is cancelled all the same.
    if (user?.accountId) book(db, user.accountId, "refund", priceOf(db, exchange));
    db.update("award-exchanges", exchange.id, { awardStatusId: cancelled });
  },
  "POST award-exchanges/resend-invoice": ({ body, db }) => {
    const exchange = findExchange(db, body?.awardExchangeId);
    const addresses = [exchange.inputDetail?.email, db.find("users", exchange.userId)?.email].filter(Boolean);
    const choices = [...new Set(addresses)];
    // Two different addresses make the caller choose and call again with `selectedEmail`; a single
    // one is used straight away. The Set keeps equal addresses from raising the question.
    if (!body.selectedEmail && choices.length > 1) return { code: "EMAIL_CHANGE", value: choices };
    const email = body.selectedEmail ?? choices[0] ?? fail(422, "Este usuário não tem e-mail cadastrado.");
    if (!choices.includes(email)) fail(422, "Escolha um dos e-mails do usuário.");
    db.update("award-exchanges", exchange.id, {
      input: email,
      inputDetail: { ...exchange.inputDetail, email },
    });
    return { sent: true };
  },

  "GET user-cards/validate": ({ query, db, user }) => {
    // The award serves only the wording of the error; the cards returned do not depend on it.
    const award = db.find("awards", query.awardId) ?? unknownAward();
    const cards = db.by("user-cards", "userId", user.id);
    return cards.length > 0
      ? cards
      : fail(404, `Você ainda não tem um cartão que receba o prêmio ${award.name}.`);
  },
  "GET user-cards/:id/history": ({ params, query, db }) => {
    const card = db.find("user-cards", params.id) ?? fail(404, "Cartão não encontrado.");
    // Compared as text below, so the month needs its leading zero: "2025-03", not "2025-3".
    const month = `${query.year}-${query.month}`;
    // A card has no bookings of its own. Its history is worked out from delivered exchanges of
    // awards 11 and 12 that name the card as their input.
    const loads = db
      .by("award-exchanges", "input", card.id)
      .filter(({ awardStatusId, awardId }) => awardStatusId === delivered && [11, 12].includes(awardId))
      .flatMap((exchange) => cardMovements(exchange.id, exchange.created, priceOf(db, exchange)));
    // Year-first text sorts like time, so "2024-12" comes before "2025-03". The balance covers
    // everything up to the chosen month, the transactions just that month.
    const until = loads.filter(({ createdAt }) => wallClock(createdAt).slice(0, 7) <= month);
    return {
      balance: cents(until.reduce((sum, { amount }) => sum + amount, 0)),
      transactions: until.filter(({ createdAt }) => wallClock(createdAt).startsWith(month)),
    };
  },
} satisfies Operations;

const unknownAward = () => fail(404, "Prêmio não encontrado.");

function findExchange(db: Database, id: unknown): AwardExchange {
  return db.find("award-exchanges", id as number) ?? fail(404, "Pedido não encontrado.");
}

/** What the realm offers, less what is blocked for it or for the network of the user. */
function offeredAwards({ db, realm, user }: Call) {
  const merchantId = db.find("stores", db.by("sellers", "userId", user.id)[0]?.storeId)?.merchantId;
  const offers = db.by("award-realms", "realmId", realm.id).filter(({ enabled }) => enabled);
  // Entries for offers that are no longer enabled are dropped here. If none remain, the network
  // has no restriction and sees the full offer of the realm.
  const allowed = db
    .by("merchant-award-realms", "merchantId", merchantId)
    .map(({ awardRealmId }) => awardRealmId)
    .filter((id) => offers.some((offer) => offer.id === id));
  // A block applies to the whole realm with "ALL", otherwise to the networks listed in `value`.
  const blocked = db
    .by("award-filters", "realm", realm.name)
    .filter(({ filterKey, value }) => filterKey === "ALL" || value.includes(merchantId))
    .map(({ awardId }) => awardId);
  // A block wins over a permission: an award that is both allowed and blocked is left out.
  const ids = offers
    .filter(({ id, awardId }) => !blocked.includes(awardId) && (allowed.length === 0 || allowed.includes(id)))
    .map(({ awardId }) => awardId);
  return db.list("awards", {
    where: { id: { inq: ids }, enabled: true, hidden: false },
    include: [
      "awardInput",
      "awardMethod",
      { relation: "awardOptions", scope: { where: { enabled: 1 }, order: "displayOrder" } },
    ],
    order: "displayOrder",
  });
}

function favourites({ db, user }: Call) {
  return db.list("award-users", { where: { userId: user.id }, include: { award: "awardOptions" } });
}

/** The editor sends all the options that remain; exchanges still need those that go. */
function saveAward({ body, db, user }: Call, id?: number) {
  // When the body has no `awardOptions`, the stored ones take their place, so saving other fields
  // does not disable any option.
  const { awardOptions = db.by("award-options", "awardId", id), ...fields } = body ?? {};
  const award = { ...fields, lastEditionBy: user.name };
  const saved = id ? db.update("awards", id, award) : db.insert("awards", award);
  // This loop must run before new options are inserted, because those have no id in the body and
  // would be switched off at once. With 1, 2 and 3 stored and 1 and 3 sent, option 2 gets
  // `enabled: 0`.
  for (const option of db.by("award-options", "awardId", saved.id)) {
    if (!awardOptions.some((kept: { id?: number }) => kept.id === option.id)) {
      db.update("award-options", option.id, { enabled: 0 });
    }
  }
  for (const { id, ...option } of awardOptions) {
    if (id) db.update("award-options", id, option);
    else db.insert("award-options", { ...option, awardId: saved.id });
  }
  // A new award gets a disabled entry in each realm, so participants do not see it until it is
  // enabled there.
  if (!id) {
    for (const realm of db.rows("realms")) {
      db.insert("award-realms", { awardId: saved.id, realmId: realm.id, enabled: false, secure: false });
    }
  }
  return db.list("awards", {
    where: { id: saved.id },
    include: { relation: "awardOptions", scope: { where: { enabled: 1 } } },
  })[0];
}

/** The option, or what an amount of the participant's own costs. */
function chosenValue({ body, realm }: Call, award: Award) {
  // Returns either an option with its fixed price or a custom value with a computed price, never
  // both; the caller relies on that when it books and stores.
  const { awardInput, awardOptions, fee, feeRate, min, max } = award;
  const custom = (value: number, price: number) => ({
    custom: { awardId: award.id, value: cents(value), price: cents(price) },
    option: undefined,
  });
  const option = awardOptions.find(({ id }: { id: number }) => id === body.awardOptionId);
  if (option && awardInput.key === "BILLET") {
    const value = Number(body.inputDetail?.value);
    // Written as a negated range so that NaN from a missing value is refused too. A boleto of 100
    // with a fee of 3 costs 103.
    if (!(value >= 5 && value <= 5000))
      fail(422, "O valor do boleto deve ficar entre R$ 5,00 e R$ 5.000,00.");
    return custom(value, value + (option.fee ?? 0));
  }
  if (option && awardInput.key === "LIVELO") {
    const points = Number(body.inputDetail?.pontos);
    if (!(points >= 100)) fail(422, "O valor mínimo é 100");
    // Points are converted by the quotation of the realm: 1000 points at 40 cost 25. Without a
    // quotation they cost their own number.
    return custom(points, points / (realm.config.walletQuotation ?? 1));
  }
  if (option) return { option, custom: undefined };
  // The custom value arrives in whole centavos: 2550 means 25.50. Both limits are inclusive, and a
  // `max` of 0 or null sets no upper limit.
  const value = Number(body.customValue) / 100;
  const fits = value > 0 && value >= (min ?? 0) && (!max || value <= max);
  if (!award.allowCustomValue || !Number.isInteger(body.customValue) || !fits) {
    fail(422, "O valor escolhido não está disponível para este prêmio.");
  }
  // A rate of 0 or null counts as 1. A value of 50 with a rate of 1.1 and a fee of 2 costs 57.
  return custom(value, value * (feeRate || 1) + Number(fee));
}

/** The registered data apply where the participant sends none. */
function delivery(db: Database, user: any, award: Award, { input = null, inputDetail = {} }: any) {
  // For awards sent by post the details in the body are replaced by the registered address; for
  // the others the input passes through as it came.
  if (award.awardInput.key !== "ADDRESS") return { input, inputDetail };
  const address =
    db.find("contact-data", user.contactDataId) ?? fail(422, "Cadastre o seu endereço de entrega.");
  return { input, inputDetail: { id: address.id, postalCode: address.postalCode } };
}

/**
 * A custom exchange takes precedence over the option, and the price is 0 when neither is found.
 */
export function priceOf(db: Database, exchange: AwardExchange): number {
  const custom = db.find("custom-exchanges", exchange.customExchangeId);
  return (custom ?? db.find("award-options", exchange.awardOptionId))?.price ?? 0;
}

/** A load, and a purchase on the same day. */
function cardMovements(id: number, createdAt: string, amount: number) {
  // Doubling the id keeps the two entries distinct across exchanges: exchange 7 gives 14 and 15. A
  // load of 50 comes with a purchase of -30, so 20 remain.
  return [
    { id: id * 2, amount, entryType: "CREDITO", createdAt, summary: "Recarga de pontos" },
    {
      id: id * 2 + 1,
      amount: -cents(amount * 0.6),
      entryType: "DEBITO",
      createdAt,
      summary: "Compra no débito",
    },
  ];
}
