/*
 * Follows points through the client's own stores: the statement of a seller, a redemption and its
 * chargeback, a transfer by a manager and a manual batch run by the office. Every test logs in
 * with enter before its first call, since the requests act for that user. Expected balances are
 * relative to one read at the start or to the statement itself, so they do not depend on a fixed
 * starting amount.
 */
import { AccountStore, request, UserStore } from "@trevon/core";
import {
  awardExchangesStore,
  manualPaymentBatchesStore,
  manualPaymentsStore,
  storesStore,
  storeTransactionsStore,
} from "stores";
import { expect, test } from "vitest";
import { enter } from "./testing.tsx";

const seller = "10000000108";
const manager = "10000000280";
const office = "10000000361";

const balance = async () => (await AccountStore.current())[0]!.currentBalance;
/**
 * Sums are compared in whole cents because fractions drift in floating point: 19.99 * 100 gives
 * 1998.9999999999998, which rounds to 1999.
 */
const cents = (amount: number) => Math.round(amount * 100);

test("writes statements that add up to the balance", async () => {
  await enter(seller);
  const lines = await request("transactions/my");
  expect(lines.length).toBeGreaterThan(50);
  let sum = 0;
  for (const { amount, balance, transactionType } of lines) {
    // The operation carries the sign, and a text such as "-1.00" turns into a number in the
    // product. Lines must come oldest first, as each balance has to equal the sum so far and never
    // fall below zero.
    sum += transactionType.operation * cents(amount);
    expect([sum, sum >= 0]).toEqual([cents(balance), true]);
  }
  expect(sum).toBe(cents(await balance()));
});

test("takes points for a redemption and gives them back once", async () => {
  await enter(seller);
  const before = await balance();
  const pix = { awardId: 14, awardOptionId: null, customValue: 10_000, password: "lumora123" };
  const redeem = (changes = {}) => awardExchangesStore.rpc("custom", { ...pix, ...changes });
  const { id } = await redeem();
  expect(await balance()).toBe(before - 102);
  // Each entry changes one field of the request that was just accepted, so that field alone causes
  // the refusal. The last balance check also proves that none of them took points.
  const refusals = [{ password: "outra" }, { customValue: 100_001 }, { awardId: 31 }, { awardId: 26 }];
  for (const changes of refusals) await expect(redeem(changes)).rejects.toThrow();
  await awardExchangesStore.rpcGet(`${id}/chargeback`);
  await expect(awardExchangesStore.rpcGet(`${id}/chargeback`)).rejects.toThrow("já foi cancelado");
  expect(await balance()).toBe(before);
});

test("lets a manager hand out the points of the own store only", async () => {
  await enter(manager);
  const { id, accountId } = UserStore.logged!.storeManager!;
  const [first, second] = await storesStore.listUsers(id, "lumora");
  const users = [first, second].map((user) => ({ ...user, value: 12.5 }));
  await storesStore.rpc("transfer", { accountId, storeId: id, realm: "lumora", users });
  const lines = await storeTransactionsStore.fetch({ data: { accountId } });
  // Two users at 12.5 each leave the store's account as a single line of 25.
  expect(lines[0]).toMatchObject({ amount: 25, transactionType: { operation: "-1.00" } });
  for (const call of [
    storesStore.rpc("transfer", { accountId: accountId + 1, storeId: id, realm: "lumora", users }),
    storeTransactionsStore.fetch({ data: { accountId: accountId + 1 } }),
  ]) {
    await expect(call).rejects.toMatchObject({ error: { statusCode: 403 } });
  }
});

test("pays a manual batch once it is authorised", async () => {
  await enter(office);
  const manualPayments = await manualPaymentBatchesStore.rpc("load-file", {
    filename: "a.xlsx",
    companyId: 2,
  });
  manualPaymentBatchesStore.init({ companyId: 2, awardId: null, manualPayments });
  const batch = manualPaymentBatchesStore.workingModel!;
  await batch.save();
  const run = async () => {
    await batch.rpc("run");
    const query = manualPaymentsStore.scope().where({ manualPaymentBatchId: batch.id });
    const payments = await query.include(["manualPaymentStep", "user"]).all();
    // A set of one key shows that all payments stand at the same step; a batch without payments
    // would give an empty set and fail.
    return new Set(payments.map((payment) => payment.manualPaymentStep?.key));
  };
  expect(await run()).toEqual(new Set(["VALIDATION"]));
  await batch.rpc("admin-validation", { accepted: true });
  expect(await run()).toEqual(new Set(["END"]));
});
