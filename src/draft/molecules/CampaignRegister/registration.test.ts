/*
 * Covers the two functions behind the registration screen: which of campaign type, input and store
 * setting wins for the path, and which digits open an invoice key.
 */
import { expect, test } from "vitest";
import { keyBeginning, registrationPath } from "./registration";

// The first two rows differ only in the input, which shows that SEARCH is tested before QUIZ. The
// last one has no path, the case that makes the dialog ask.
test.each([
  ["QUIZ", "SEARCH", null, "/search/7"],
  ["QUIZ", "QUIZ", null, "/quiz/7"],
  ["ATIVOU_GANHOU", "MSISDN", null, "/migration-products/7"],
  ["CONVIDE_AMIGO", "NFE", "IMAGE", "/campaign/7/sale-register"],
  ["META", "CPF", "IMAGE", "/campaign/7/sale-register"],
  ["META", "NFE", "IMAGE", "/campaign/7/sale-register/image"],
  ["META", "NFE", "IMAGE_KEY", "/campaign/7/sale-register/image-key"],
  ["META", "NFE", "ONLY_KEY", undefined],
])("%s with %s in a store with %s", (type, input, inputConfig, path) => {
  const campaign = { id: 7, campaignType: { key: type }, campaignInput: { key: input } };
  expect(registrationPath(campaign as any, { inputConfig } as any)).toBe(path);
});

test("an invoice key begins with the state of the store and the year", () => {
  const store = { contactData: { city: { state: { initials: "SP" } } } } as any;
  const newYear = new Date(2027, 0, 1);
  expect([keyBeginning(store, newYear), keyBeginning(null, newYear)]).toEqual(["3527", "2127"]);
});
