/*
 * Runs store calls and a plain request against the sandbox, entering with three different numbers
 * in turn, and prints the outcomes together at the end. The calls are awaited one by one, as each
 * depends on the latest enter.
 */
import { request } from "@trevon/core";
import { test } from "vitest";
import { enter } from "../../sandbox/testing.ts";
import * as s from "./index";
const out: string[] = [];
/**
 * JSON.stringify gives undefined for undefined, hence the optional call.
 */
const short = (x: any) => JSON.stringify(x)?.slice(0, 320);
async function tell(name: string, run: () => any) {
  // A failure becomes a line with "!!" and the later calls still run, so the test passes even
  // then.
  try { out.push(`${name}: ${short(await run())}`); } catch (e: any) { out.push(`!! ${name}: ${e.error ? JSON.stringify(e.error) : e.stack}`); }
}
test("all", async () => {
  await enter("10000000108");
  const password = "lumora123";
  // Throws for an award without options; as it runs inside tell, that too ends up as a line.
  const option = async (awardId: number) => (await s.awardOptionsStore.scope().where({ awardId }).all())[0]!.id;
  await tell("livelo", async () => s.awardExchangesStore.rpc("custom", { awardId: 16, awardOptionId: await option(16), inputDetail: { pontos: "150" }, password }));
  await tell("bill", async () => s.awardExchangesStore.rpc("custom", { awardId: 15, awardOptionId: await option(15), inputDetail: { value: 80.5 }, password }));
  await tell("address", async () => s.awardExchangesStore.rpc("custom", { awardId: 40, awardOptionId: await option(40), password }));
  await tell("too much", async () => s.awardExchangesStore.rpc("custom", { awardId: 42, awardOptionId: await option(42), password }));
  await tell("accounts", () => request("accounts/my"));
  await enter("10000000280");
  await tell("groups", () => s.storeGroupsStore.fetchBySalesManager());
  await enter("10000000361");
  await tell("available campaigns", async () => (await s.merchantsStore.availableCampaigns(1)).map((c) => [c.g("internalName"), c.g("company.name"), c.g("campaignMerchants.length")]));
  await tell("sellers", () => s.sellersStore.scope().limit(1).all());
  await tell("csm", () => s.customStoreManagersStore.scope().limit(1).all());
  console.log(out.join("\n"));
}, 60000);
