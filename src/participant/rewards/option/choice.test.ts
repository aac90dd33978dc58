/*
 * Checks in one table which address or which refusal follows from a choice, a typed text and a
 * balance, with the text read by readReais as on the page.
 */
import { failureMessage } from "@trevon/core";
import type { AwardOption } from "stores";
import { expect, test } from "vitest";
import { confirmationPath, OPEN_VALUE, readReais } from "./choice";

/**
 * The fee of 5 is not counted: a balance of 1.15 is enough for "1,15".
 */
const award = {
  id: 8,
  name: "Pix",
  min: 1,
  max: 1500,
  fee: 5,
  awardOptions: [{ id: 3, price: 50 } as AwardOption],
};
const notEnough = "Você não possui Zerins suficientes para adquirir o prêmio solicitado.";

test.each([
  ["3", "7", 50, "/award-list/8/option/3"],
  ["3", "", 49.99, notEnough],
  [OPEN_VALUE, "1,15", 1.15, "/award-list/8/option/custom/115"],
  [OPEN_VALUE, "1.234,56", 2000, "/award-list/8/option/custom/123456"],
  [OPEN_VALUE, "3.000", 2000, notEnough],
  [OPEN_VALUE, "1.500,01", 2000, "Vereifique o valor máximo para transferência"],
  [OPEN_VALUE, "0,99", 2000, "Digite o valor a ser transferido"],
  [null, "10", 2000, "Selecione um dos valores disponíveis para continuar."],
  ["3", "", undefined, "Ocorreu um erro. Por favor, entre em contato com o suporte."],
])("the choice %o with %o typed and a balance of %o: %s", async (selectedOption, text, balance, outcome) => {
  // Being async, it turns a throw into a rejection, so that addresses and messages can be compared
  // in the same column.
  const decide = async () => confirmationPath(award, { selectedOption, amount: readReais(text), balance });
  expect(await decide().catch(failureMessage)).toBe(outcome);
});
