/*
 * Lists the point movements of one vendor by date, with a running balance for each person.
 * Transfers come from the budgets, as sale credits, recorded transactions and a remainder shared
 * out as manual payments; redemptions and refunds come from the award exchanges. Exchanges have to
 * be read first, because whoever redeemed joins the receivers of that remainder.
 */
import type { Database } from "../core/database.ts";
import { cents, type Movement, movements } from "../core/ledger.ts";
import { wallClock } from "../core/seed.ts";
import { type Person, peopleOf } from "./facts.ts";
import { groupBy, priceOf, sum } from "./reports.ts";
import { creditsOf } from "./validation.ts";

/** Points that came to a participant from one vendor, or were redeemed at its cost. */
export interface VendorMovement {
  person: Person;
  kind: Movement;
  /** Negative for what left the participant. */
  value: number;
  date: string;
  detail: string;
  /**
   * Set just for sale credits, which are paid through a validation batch.
   */
  batch?: string;
  /**
   * Present on redemptions and refunds; isTransfer tells transfers by its absence.
   */
  exchange?: any;
}

/** The statements, charts and yearly table of a vendor all tell these, so that their figures agree. */
export function movementsOf(db: Database, companyId: number) {
  // Covers participants of the whole platform, keyed by account, so a payment finds its person
  // even outside the reach of the vendor.
  const people = new Map(peopleOf(db).map((person) => [person.user.accountId!, person]));
  const exchanges = exchangesOf(db, companyId, people);
  // Whoever redeems much has been paid much.
  const receivers = [...peopleOf(db, companyId), ...exchanges.map(({ person }) => person)];
  const transfers = db
    .by("monthly-budgets", "vendorId", db.by("vendors", "companyId", companyId)[0]?.id)
    .flatMap((budget) => transfersOf(db, budget, people, receivers));
  const balances = new Map<number, number>();
  // The sort is stable: on equal dates transfers stay before exchanges and a redemption before its
  // refund.
  return [...transfers, ...exchanges]
    .sort((a, b) => a.date.localeCompare(b.date))
    .map((line) => {
      const balance = cents((balances.get(line.person.user.id) ?? 0) + line.value);
      balances.set(line.person.user.id, balance);
      return { ...line, balance };
    });
}

export const isTransfer = ({ exchange }: VendorMovement) => !exchange;
export const totalOf = (lines: readonly VendorMovement[]) => sum(lines, ({ value }) => value);

/** A refused redemption is given back at once. */
const exchangesOf = (db: Database, companyId: number, people: Map<number, Person>) =>
  db.by("award-exchanges", "companyId", companyId).flatMap((exchange): VendorMovement[] => {
    const person = people.get(db.find("users", exchange.userId)?.accountId ?? 0);
    if (!person) return [];
    const detail = db.find("awards", exchange.awardId)?.name ?? "";
    const line = { person, exchange, detail, date: exchange.created };
    const price = priceOf(db, exchange);
    const redemption: VendorMovement = { ...line, kind: "redemption", value: -price };
    const isRefused = [2, 5].includes(exchange.awardStatusId);
    return isRefused ? [redemption, { ...line, kind: "refund", value: price }] : [redemption];
  });

/**
 * Finds the kind by its transaction type id, so that id must be listed in movements.
 */
const kindOf = ({ transactionTypeId }: any) =>
  (Object.keys(movements) as Movement[]).find((kind) => movements[kind].id === transactionTypeId)!;

/** What a budget has spent, to the centavo and within its month. What no record explains was paid by hand. */
function transfersOf(db: Database, budget: any, people: Map<number, Person>, receivers: Person[]) {
  const start = new Date(Date.UTC(budget.year, budget.month - 1, 1, 15)).toISOString();
  const paid = (kind: Movement, record: any, detail: string, batch?: string): VendorMovement[] => {
    const person = people.get(record.accountId);
    // A record from another month moves to the first of the budget month: a March credit paid on 4
    // April is dated 1 March.
    const date = wallClock(record.created).startsWith(start.slice(0, 7)) ? record.created : start;
    // An unknown account gives no line, so its amount stays in the remainder below.
    return person ? [{ person, kind, value: record.amount, date, detail, batch }] : [];
  };
  const known = [
    ...db
      .by("validation-batches", "monthlyBudgetId", budget.id)
      .flatMap(({ id, description: batch }) =>
        db
          .by("validations", "validationBatchId", id)
          .flatMap((validation) =>
            creditsOf(db, validation).flatMap((credit) =>
              paid("sale", credit, validation.description, batch),
            ),
          ),
      ),
    ...db
      .by("transactions", "monthlyBudgetId", budget.id)
      .flatMap((payment) => paid(kindOf(payment), payment, payment.description)),
  ];
  // Shares 100 among three people as 33.33, 33.33 and 33.34: the last one takes what is left, so
  // the lines add up to the spend exactly.
  let rest = cents(budget.spend - totalOf(known));
  const share = rest / receivers.length;
  // A person with two of four entries gets half.
  const shared = [...groupBy(receivers, ({ user }) => user.id).values()].flatMap((own, i, all) => {
    const amount = i === all.length - 1 ? rest : cents(share * own.length);
    rest = cents(rest - amount);
    const payment = { accountId: own[0]!.user.accountId, amount, created: start };
    return amount ? paid("manualPayment", payment, movements.manualPayment.description) : [];
  });
  return [...known, ...shared];
}
