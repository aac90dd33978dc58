/** Words in the names of amounts. Anywhere else "1.50" may be what somebody has typed. */
const AMOUNT =
  /achievement|amount|average|balance|budget|cost|current|fee|max|min|points|price|rate|result|reward|score|spend|sum|target|total|value|weight|zerins/i;

/**
 * The backend sends decimals as text, "900.00", and may keep a CPF as a number, without its leading zeros.
 * Records hold numbers and whole CPFs.
 */
export function readValue(this: object, field: string, value: unknown) {
  // Beside its label stands a text to be shown: "Valor: 49.90".
  if (field === "value" && "label" in this) return value;
  if (typeof value === "string" && /^-?\d+\.\d+$/.test(value) && AMOUNT.test(field)) return Number(value);
  return /cpf$/i.test(field) && /^\d{8,10}$/.test(String(value)) ? String(value).padStart(11, "0") : value;
}
