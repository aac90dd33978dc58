/*
 * Checks which single banner is chosen when several data are missing. Each row lays a few changes
 * over a user who owes nothing, so the expected kind follows from those changes and the realm's
 * flags alone.
 */
import { expect, test } from "vitest";
import { chooseDataBanner } from "./dataBanner";

const complete = {
  cpfVerified: true,
  dataConfirmed: true,
  contactData: {},
  contactDataId: 1,
  userDocumentValidationId: 1,
  userDetail: { educationLevel: "MEDIO", workPassport: "1", pixData: {}, pis: "1" },
};
const all = { requireAddress: true, useComplementaryData: true, requirePis: true };

// Rows that lack several data at once fix the order of urgency: CPF before address, hierarchy
// before confirmation. An expected undefined means that no banner is shown.
test.each([
  ["nothing is missing", {}, all, undefined],
  ["only one realm confirms the CPF", { cpfVerified: false }, all, undefined],
  ["the CPF comes first", { realm: "melvo_campanhas", cpfVerified: false, contactData: null }, all, "cpf"],
  ["the address", { contactData: null, userDetail: null }, all, "address"],
  [
    "the address that the user's own flag asks for",
    { contactData: null, customFlags: { requireAddress: true } },
    {},
    "address",
  ],
  ["one missing complement", { userDetail: { ...complete.userDetail, pixData: null } }, all, "complement"],
  ["a new hierarchy", { needUpdateHierarchy: [1], dataConfirmed: false }, all, "hierarchy"],
  [
    "no hierarchy while a role is asked for",
    { needUpdateHierarchy: [1], userRoleRequests: [{}] },
    {},
    undefined,
  ],
  ["unconfirmed data", { dataConfirmed: false }, { requirePis: true }, "confirmation"],
  ["a missing PIS", { userDetail: {} }, { requirePis: true }, "confirmation"],
  ["no detail to hold a PIS", { userDetail: null }, { requirePis: true }, undefined],
])("data banner: %s", (_, user, customFlags, kind) => {
  // The role input is on in every row, so a pending role request alone decides whether the
  // hierarchy banner is held back.
  const realm = { customFlags, confirmationMethod: "EMAIL", currentRealm: { useRoleInput: true } };
  expect(chooseDataBanner({ ...complete, ...user } as any, realm)?.kind).toBe(kind);
});
