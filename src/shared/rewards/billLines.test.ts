/*
 * Checks the check digit arithmetic, the way from a barcode to the typed line, and the test for a
 * valid line. The last builds on the other two, since it rebuilds the line from its barcode.
 */
import { expect, test } from "vitest";
import {
  billetLineFromBarcode,
  isValidLine,
  moduleTenCheckDigit,
  utilityBillLineFromBarcode,
} from "./billLines";

// For 123 the products 6, 2 and 2 add up to 10, which must give 0 and not 10.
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
  // Dropping each hyphen with its digit leaves the barcode, so the expected line supplies its own
  // input.
  const barcode = line.replace(/-\d/g, "");
  expect(utilityBillLineFromBarcode(barcode)).toBe(line.replace(/\D/g, ""));
});

test("the barcode of a bank slip gives the line that is printed on it", () => {
  expect(billetLineFromBarcode("23799755200003700003381260007827139500006330")).toBe(
    "23793.38128 60007.827136 95000.063305 9 75520000370000",
  );
});

test.each([
  "23793381286000782713695000063305975520000370000",
  "836400000011331201380002812884627116080136181551",
  "858900004609524601791605607593050865831483000010",
])("%s is a line, but not with a digit more, less or mistyped", (line) => {
  // Each variant raises one digit by one, with 9 turning to 0.
  const mistyped = Array.from(
    line,
    (digit, i) => line.slice(0, i) + ((Number(digit) + 1) % 10) + line.slice(i + 1),
  );
  expect([line, `${line}0`, line.slice(0, -1), ...mistyped].filter(isValidLine)).toEqual([line]);
});
