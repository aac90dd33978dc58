import type { ConsumerRequest } from "stores";

const CREDIT_OPTIONS = new Map([
  ["VIREL", 1],
  ["DORVA", 2],
  ["SALTI", 3],
]);
const OTHER_OPERATOR = 4;

/** Films for a computer, by the words of its name; for anything else, credit with the consumer's operator. */
export function prizeOf({
  validation,
  mobileOperator,
}: Pick<ConsumerRequest, "validation" | "mobileOperator">) {
  const { category, description } = validation?.validationInvoice?.productIdentification ?? {};
  if (category === "NOTEBOOK" && description?.includes("ZENTO"))
    return { awardOptionId: 8, text: "5 Filmes" };
  if (category === "NOTEBOOK" || category === "DESKTOP") {
    return description?.includes("CORE")
      ? { awardOptionId: 7, text: "3 Filmes" }
      : { awardOptionId: 6, text: "2 Filmes" };
  }
  return {
    awardOptionId: CREDIT_OPTIONS.get(mobileOperator ?? "") ?? OTHER_OPERATOR,
    text: "Crédito no celular",
  };
}
