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

function moduleElevenCheckDigit(digits: string) {
  const rest = sum(weigh(digits, (position) => 2 + (position % 8))) % 11;
  return rest < 2 ? 0 : 11 - rest;
}

/** The line that a person would type for the barcode of a utility bill: four blocks with a check digit each. */
export function utilityBillLineFromBarcode(code: string) {
  const digits = code.replace(/\D/g, "");
  // The third digit tells how the issuer checks the bill.
  const checkDigit = /^..[89]/.test(digits) ? moduleElevenCheckDigit : moduleTenCheckDigit;
  return [0, 11, 22, 33]
    .map((start) => digits.slice(start, start + 11))
    .map((block) => block + checkDigit(block))
    .join("");
}
