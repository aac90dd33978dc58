/**
 * The fields that are declared as an `Amount`. A name that is a text in some record cannot stand here: "1.500" may be
 * what somebody has typed. `stores/amounts.ts` holds the list to both.
 */
// biome-ignore format: a name a line would fill the screen
export const AMOUNTS = [
  "achievement", "addedCredits", "amount", "averageScore", "balance", "bestResult", "budget", "budgetInfo",
  "centervalue", "committedValue", "cost", "current", "currentBalance", "currentProvisioned", "diff",
  "diffManager1", "diffManager2", "diffManager3", "diffManager4", "diffManager5", "discountPrice", "fee",
  "feeRate", "frequencyAB", "frequencyAverage", "frequencyBC", "frequencyCD", "grade", "handcap",
  "invitedPercentage", "lastScore", "max", "maxPrice", "maxReward", "maxValue", "min", "minPrice",
  "minTarget", "minValue", "passingScore", "payment", "percSale", "percentFrequency", "percentRecency",
  "percentValue", "personalResult", "points", "points_sum", "preSale", "price", "quizZerins", "ranking",
  "rankingResult", "rate", "recencyAB", "recencyAverage", "recencyBC", "recencyCD", "reward", "rvvDsr",
  "sales", "salesReward", "score", "spend", "sumCredit", "sumCreditManagers", "sumInconsistencies",
  "sumManagerInconsistencies", "sumPaidCreditManagers", "sumPaidCredits", "sumPresales", "sumPrice",
  "target", "targetValueCurrent", "targetValueTarget", "teamAverage", "totalFI", "totalGerente",
  "totalVendedor", "trade_points", "transaction", "valueAB", "valueAverage", "valueBC", "valueCD",
  "walletQuotation", "weight", "withAccessLogPercentage", "withCampaignUserPercentage", "zerins",
] as const;

const isAmount = new Set<string>(AMOUNTS);

/** Reports may have a code in a column that is called like an amount: "00123", or more digits than a number keeps. */
const WRITTEN_AMOUNT = /^-?(0|[1-9]\d{0,14}|\d+\.\d+)$/;

/** Columns of JSON, which some answers hold as text. */
export const JSON_FIELDS = new Set([
  "customInfo",
  "evidenceDetails",
  "inputDetail",
  "integrationDetail",
  "lowerCreditDetail",
  "targetConfig",
]);

/** How many digits these codes have. */
const DIGITS: Record<string, number> = { cpf: 11, cnpj: 14, postalcode: 8 };

/**
 * The backend may send decimals as text, "900.00", and keep a CPF, a CNPJ or a CEP as a number, without its leading
 * zeros. Records hold numbers, and whole codes as text.
 */
export function readValue(field: string, value: unknown) {
  if (typeof value === "string" && isAmount.has(field) && WRITTEN_AMOUNT.test(value)) return Number(value);
  if (JSON_FIELDS.has(field)) return readJson(value, readValue);
  // "cpfCnpj" holds either, and has no length of its own. Reports also count: "Qtd CPF".
  const code = /^\w*?(cpf_?cnpj|cpf|cnpj|postalcode)$/i.exec(field)?.[1]?.toLowerCase();
  const digits = code && DIGITS[code];
  if (!digits) return value;
  // Smaller numbers are flags and counts. Only CPFs also come as texts that have lost their zeros.
  const isNumber = typeof value === "number" && value >= 1e6 && Number.isInteger(value);
  const isShortCpf = digits === 11 && /^\d{8,10}$/.test(String(value));
  return isNumber || isShortCpf ? String(value).padStart(digits, "0") : value;
}

/** JSON that people type may be stored as the text that it is; any other text stays. */
export function readJson(value: unknown, reviver?: typeof readValue) {
  try {
    return typeof value === "string" ? JSON.parse(value, reviver) : value;
  } catch {
    return value;
  }
}
