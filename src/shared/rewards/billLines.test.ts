import { expect, test } from "vitest";
import { moduleTenCheckDigit, utilityBillLineFromBarcode } from "./billLines";

test.each([
  ["01230067896", 3],
  ["123", 0],
  ["5", 9],
  ["", 0],
])("the check digit of %o is %i", (digits, checkDigit) => {
  expect(moduleTenCheckDigit(digits)).toBe(checkDigit);
});

// Each block of the line ends with its check digit.
test.each([
  ["an ordinary bill", "83640000001-1 33120138000-2 81288462711-6 08013618155-1"],
  ["a bill of an issuer who checks by 11", "85890000460-9 52460179160-5 60759305086-5 83148300001-0"],
  ["a code that was not read to the end", "12-5 -0 -0 -0"],
])("the line of %s", (_, line) => {
  const barcode = line.replace(/-\d/g, "");
  expect(utilityBillLineFromBarcode(barcode)).toBe(line.replace(/\D/g, ""));
});
