/*
 * Feeds details as typed, masks included, to the checks of a sale and compares the proof or the
 * error with its field.
 */
import { expect, test } from "vitest";
import { checkChassis, checkGeneric, checkNumber, checkPhone } from "./proofs";

// The last slash ends the pattern, so an escaped one inside survives; an unreadable pattern
// accepts any text.
test.each([
  ["/^ab\\/c$/i", "AB/c", true],
  ["^\\d+$", "12a", false],
  ["/^\\d+$/", "12", true],
  ["(", "anything", true],
])("the pattern %s meets %s", (regex, generic, fits) => {
  const error = { error: "Preencha os dados corretamente" };
  expect(checkGeneric({ regex })({ generic })).toEqual(fits ? { input: generic } : error);
});

// Area and phone must make 11 digits together: 11 before a full number makes 13 and fails on
// length first.
test.each([
  ["11", "81234-5678", { error: "O número deve começar com 9", field: "phone" }],
  [undefined, "91234-5678", { error: "Digite o telefone corretamente", field: "phone" }],
  ["11", "(21) 91234-5678", { error: "Digite o telefone corretamente", field: "phone" }],
  [undefined, "(21) 91234-5678", { input: "21912345678", ddd: "21" }],
])("in the area %s, %s is judged", (area, phone, proof) => {
  expect(checkPhone(area)({ phone })).toEqual(proof);
});

test("an untouched card registers nothing", () => {
  const error = { error: "O registro é obrigatório" };
  expect([checkNumber({}), checkChassis({ chassiCode: "-" })]).toEqual([error, error]);
});
