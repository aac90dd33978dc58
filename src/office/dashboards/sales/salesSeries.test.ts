/*
 * Checks the functions that turn rows into series, with small tables and no rendering. The sales
 * tests share one set of rows around the turn of a year, where month numbers wrap from 12 to 1.
 * Drawings are compared as a map from series name to values, so these checks say nothing about the
 * order of the series.
 */
import type { SalesDataRow } from "stores";
import { expect, test } from "vitest";
import { preSalesByDay } from "./preSalesCharts";
import { type Drawing, ranking, salesByDay, salesByMonth } from "./salesSeries";

/**
 * The end date makes January the current month and December the one before.
 */
const view = { endDate: "2026-01-31T23:59:59.999Z", valueField: "sales_count" } as const;
const sale = (
  created_month: number,
  created_day: number,
  status_name: string,
  product_name: string,
  sales_count: number,
): SalesDataRow => ({ created_month, created_day, status_name, product_name, sales_count, points_sum: 0 });
const dataOf = ({ series }: Drawing) => Object.fromEntries(series.map(({ name, data }) => [name, data]));

const rows = [
  sale(12, 2, "Aprovado", "TV", 7),
  sale(12, 2, "Rejeitado", "TV", 1),
  sale(12, 31, "Rejeitado", "Som", 2),
  sale(1, 1, "Aprovado", "TV", 3),
  sale(1, 2, "Rejeitado", "Som", 4),
  sale(1, 3, "Aprovado", "TV", 5),
];

test("January runs up to its last sale, under the approved sales of December", () => {
  // January's columns stop at day 3, its last sale, while the line has 31 points: 0 on the first,
  // then the 7 of December 2. "Som" was only rejected, yet keeps a series of zeros.
  expect(dataOf(salesByDay(rows, view, true))).toEqual({
    Rejeitado: [0, 4, 4],
    Processando: [0, 0, 0],
    Som: [0, 0, 0],
    TV: [3, 3, 8],
    "Aprovado mês anterior": [0, ...Array(30).fill(7)],
  });
  expect(dataOf(salesByDay(rows, view, false)).TV).toEqual([3, 0, 5]);
});

test("two products in one month do not shift the next month", () => {
  const drawing = salesByMonth(rows, view);
  expect(drawing.categories).toEqual([12, 1]);
  expect(dataOf(drawing)).toEqual({ Rejeitado: [3, 4], Processando: [0, 0], Som: [0, 0], TV: [7, 8] });
});

test("the largest networks stay, and of two equal ones the first met", () => {
  const of = (shop_group: string, product: string, count: number) => ({
    ...sale(1, 1, "Aprovado", product, count),
    shop_group,
  });
  // Gama totals 6, Alfa and Beta 5 each. Beta wins the tie although Alfa's row comes first,
  // because products are visited by name and "Som" comes before "TV".
  const networks = [
    of("Alfa", "TV", 5),
    of("Beta", "Som", 5),
    of("Gama", "TV", 4),
    of("Gama", "Som", 2),
    of("Delta", "Fone", 1),
  ];
  const drawing = ranking(networks, "shop_group", view, 2);
  expect(drawing.categories).toEqual(["Gama", "Beta"]);
  expect(dataOf(drawing)).toEqual({ Som: [2, 5], TV: [4, 0], Fone: [0, 0] });
});

test("a product's pre-sales keep their running total over days without any", () => {
  // The date is put behind a fixed 0, so only days 1 to 9 work.
  const day = (product: string, date: number, quantity: number) => ({
    product,
    saleDate: `2026-01-0${date}T15:00:00Z`,
    quantity,
    price: 0,
  });
  const series = preSalesByDay([day("TV", 1, 2), day("Som", 2, 1), day("TV", 4, 3)], "quantity", true);
  expect(series.map(({ data }) => data.map(({ y }) => y))).toEqual([
    [2, 2, 2, 5],
    [0, 1, 1, 1],
  ]);
});
