import { digitsOf } from "shared/format/digitsOf";

/** Each digit times its weight, the last digit first. */
const weigh = (digits: string, weight: (position: number) => number) =>
  Array.from(digits, Number)
    .reverse()
    .map((digit, position) => digit * weight(position));

const sum = (values: number[]) => values.reduce((total, value) => total + value, 0);

/** The check digit of bank slips, and of most utility bills. */
export function moduleTenCheckDigit(digits: string) {
  const products = weigh(digits, (position) => (position % 2 ? 1 : 2));
  // Of a product with two digits, both count: 14 adds 5.
  return (10 - (sum(products.map((product) => (product > 9 ? product - 9 : product))) % 10)) % 10;
}

/** Utility bills write 0 where no digit comes out, bank slips 1. */
function moduleElevenCheckDigit(digits: string, substitute = 0) {
  const rest = sum(weigh(digits, (position) => 2 + (position % 8))) % 11;
  return rest < 2 ? substitute : 11 - rest;
}

export const isUtilityBill = (digits: string) => digits.startsWith("8");

/** The third digit tells how the issuer checks the bill. */
const issuersCheck = (digits: string) =>
  /^..[89]/.test(digits) ? moduleElevenCheckDigit : moduleTenCheckDigit;

/** The line that a person would type for the barcode of a utility bill: four blocks with a check digit each. */
export function utilityBillLineFromBarcode(code: string) {
  const digits = digitsOf(code);
  return [0, 11, 22, 33]
    .map((start) => digits.slice(start, start + 11))
    .map((block) => block + issuersCheck(digits)(block))
    .join("");
}

/** Likewise for a bank slip: three checked fields, the check digit of the whole, the due factor with the amount. */
export function billetLineFromBarcode(code: string) {
  const part = (from: number, to: number) => digitsOf(code).slice(from, to);
  const checked = [part(0, 4) + part(19, 24), part(24, 34), part(34, 44)]
    .map((field) => field + moduleTenCheckDigit(field))
    .map((field) => `${field.slice(0, 5)}.${field.slice(5)}`);
  return [...checked, part(4, 5), part(5, 19)].join(" ");
}

export const lineFromBarcode = (code: string) =>
  digitsOf((isUtilityBill(code) ? utilityBillLineFromBarcode : billetLineFromBarcode)(code));

/** Whether the digits are a whole line in which every check digit is right. */
export function isValidLine(line: string) {
  if (!/^(8\d[6-9]\d{45}|[^8\D]\d{46})$/.test(line)) return false;
  const isUtility = isUtilityBill(line);
  const barcode = isUtility
    ? line.replace(/(.{11})./g, "$1")
    : line.replace(/(.{4})(.{5}).(.{10}).(.{10}).(.{15})/, "$1$5$2$3$4");
  const place = isUtility ? 3 : 4;
  const others = barcode.slice(0, place) + barcode.slice(place + 1);
  const checkDigit = isUtility ? issuersCheck(line)(others) : moduleElevenCheckDigit(others, 1);
  return Number(barcode[place]) === checkDigit && lineFromBarcode(barcode) === line;
}
