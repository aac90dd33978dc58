/*
 * Checks how a bill's line is read and laid out in rows. The reading tests pass a fixed day in
 * place of the current one, since whether a bill is overdue depends on it.
 */
import dayjs from "dayjs";
import { expect, test } from "vitest";
import { formatLine, readBill } from "./bill";

const read = (line: string, today = "2026-03-10") => readBill(line, dayjs(today));

// On 10/03/2026 the count stands at 10381, so factor 1381 plus one cycle of 9000 is due that day.
// Factor 0000 yields the count itself. The 4.99 passes because readBill checks no minimum.
test.each([
  ["due today", "34191790011010435100147910201509613810000500000", 5000, "1381", "10/03/2026"],
  ["without a due date", "34191790011010435100147910201509100000000000499", 4.99, 10381, "10/03/2026"],
  [
    "of a utility, whatever stands in the place of the factor",
    "83640000001-1 33120138000-2 81288462711-6 08013618155-1",
    133.12,
    "1608",
    undefined,
  ],
])("a bill %s is accepted", (_, line, valueFromCode, billetDueDate, day) => {
  const bill = read(line);
  expect(bill).toMatchObject({ valueFromCode, billetDueDate });
  expect(bill.dueDate?.format("DD/MM/YYYY")).toBe(day);
});

// Factor 1380 comes out at -1 day. For 9999 the nearest cycle is the first, which gives 9999 -
// 10381 = -382 days.
test.each([
  [
    "due yesterday",
    "34191790011010435100147910201509113800000001000",
    "Boletos vencidos não podem ser pagos",
  ],
  [
    "due on the last day of the former count",
    "34191790011010435100147910201509999990000001000",
    "Boletos vencidos não podem ser pagos",
  ],
  [
    "of one centavo too many",
    "34191790011010435100147910201509313810000500001",
    "O valor máximo é de R$5000,00",
  ],
  [
    "typed as its barcode",
    "23799755200003700003381260007827139500006330",
    "Código inválido. Verifique a digitação",
  ],
])("a bill %s is refused", (_, line, message) => {
  expect(() => read(line)).toThrow(message);
});

// The count is 9998 here: 8998 / 9000 rounds to one cycle, and 1000 + 9000 - 9998 leaves 2 days.
test("the count of days begins again on 22/02/2025", () => {
  const { dueDate } = read("34191790011010435100147910201509410000000001000", "2025-02-20");
  expect(dueDate?.format("DD/MM/YYYY")).toBe("22/02/2025");
});

// Unfinished lines get only the signs they have reached, letters fall away, and the 49th digit of
// the utility line is dropped.
test.each([
  ["23793", "23793"],
  ["2379338128", "23793.38128"],
  [
    "Linha: 23793.38128 60007.827136 95000.063305 9 75520000370000",
    "23793.38128\n60007.827136\n95000.063305 9\n75520000370000",
  ],
  [
    "8364000000113312013800028128846271160801361815519",
    "83640000001-1\n33120138000-2\n81288462711-6\n08013618155-1",
  ],
])("%s stands in rows", (text, rows) => {
  expect(formatLine(text)).toBe(rows);
});
