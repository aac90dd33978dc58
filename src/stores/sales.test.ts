/*
 * Checks how a sale loads its products on first look, then takes two waiting sales through
 * approval, rejection and payment.
 */
import { enter, waitFor } from "sandbox/testing";
import { expect, test, vi } from "vitest";
import { salesDetailedStore, salesStore, validationsStore } from "./index";

test("asks once for the products of a sale, also when there are none", async () => {
  const request = vi.fn(async () => Response.json([]));
  globalThis.fetch = request as typeof fetch;
  const sale = salesStore.build({ id: 1, campaignId: 2, sellerId: 3 });
  expect(sale.productCampaigns).toEqual([]);
  await waitFor(() => expect(request).toHaveBeenCalled());
  // Lets the first load finish, so that the next look meets an empty list that has already been
  // answered.
  await new Promise((resolve) => setTimeout(resolve));
  expect(sale.productCampaigns).toEqual([]);
  // A repeated load would start in a microtask, so it gets its turn before the requests are
  // counted.
  await Promise.resolve();
  expect(request).toHaveBeenCalledTimes(1);
});

test("decides by hand on the sales that wait in a batch", async () => {
  await enter("master");
  const waiting = {
    statusId: 1,
    campaign: { campaignInputId: 3 },
    validations: { validationBatchId: { neq: null } },
  };
  // Reads `ids` only when called, so it must not run before they are assigned below. Selecting by
  // id still finds the sales once their status has left 1.
  const reload = () =>
    salesDetailedStore
      .scope()
      .where({ id: { inq: ids } })
      .order("id")
      .all();
  const ids = (await salesDetailedStore.scope().where(waiting).order("id").limit(2).rows()).map(
    ({ id }) => id,
  );
  await reload();
  const [first, second] = salesDetailedStore.models;
  const validation = (sale = first!) => sale.g("validations")![0]!.id;
  // This look returns the empty list and queues the load; the approval below needs the first
  // product, hence the wait.
  expect(first!.productCampaigns).toEqual([]);
  await waitFor(() => expect(first!.productCampaigns).not.toEqual([]));
  await validationsStore.manualApprove(
    validation(),
    true,
    16,
    first!.productCampaigns[0]!.id,
    3,
    "Conferida",
  );
  await validationsStore.manualApprove(validation(second), false, 30);
  await reload();
  // The first sale is approved (2) with the quantity 3 given above; the second is rejected (3).
  expect(salesDetailedStore.map((sale) => [sale.g("statusId"), sale.g("quantity")])).toEqual([
    [2, 3],
    [3, second!.g("quantity")],
  ]);
  expect(await validationsStore.checkBudget(validation())).toBeTypeOf("boolean");
  await validationsStore.pay(validation());
  await expect(validationsStore.pay(validation())).rejects.toThrow("já foi paga");
});
