/*
 * Checks the charts mostly by their text: the rendered table, the tooltips and the exported file,
 * with a few direct calls for positions and drawings. The helper rows waits for the table and
 * joins the cells of each row with "|", so an empty cell shows as nothing between or after the
 * bars. textOf does the like for tooltips, which are markup.
 */
import { render, screen, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import type { ComponentProps } from "react";
import { expect, test, vi } from "vitest";
import SparkLine from "../organisms/SparkLine";
import { placeTooltip } from "./BaseChart/echarts";
import { csvText } from "./BaseChart/exportTable";
import ColumnChart from "./ColumnChart";
import ColumnChart2 from "./ColumnChart2";
import { columnTooltip, readColumns } from "./columns";
import PercentBarChart from "./PercentBarChart";
import { pieTooltip } from "./PieChart";
import PyramidChart, { spreadLabels } from "./PyramidChart";
import { drawPie, readSlices } from "./slices";

/** What the chart says to a screen reader. */
const rows = async () =>
  within(await screen.findByRole("table"))
    .getAllByRole("row")
    .map((row) => [...row.children].map((cell) => cell.textContent).join("|"));

/**
 * Parsing the markup turns escaped characters back into text, while a name left unescaped would
 * become an element and vanish from the result.
 */
const textOf = (markup: string) => {
  const element = document.createElement("div");
  element.innerHTML = markup;
  return element.textContent;
};

// In the second case both points of 9 add up to 180, and that of 12 has no category and drops out.
// Plain values go by their order, and x: 1 means the second category, 10.
test.each<[string, ComponentProps<typeof ColumnChart>, string[]]>([
  [
    "the days of January, those without a point included",
    {
      currentMonth: 0,
      currentYear: 2026,
      series: [{ name: "Vendas", data: [1, 3].map((x) => ({ x, y: 1000.5 * x })) }],
    },
    ["|Vendas", "1 Qui|1.000,5", "2 Sex|", "3 Sáb|3.001,5"],
  ],
  [
    "points by the name, the order or the position of their category",
    {
      categories: [9, 10, 11],
      series: [
        { name: "PIX", data: [9, 11, 9, 12].map((month) => [month, 10 * month] as const) },
        { name: "Vales", data: [3, null, 4] },
        { name: "Outros", data: [{ x: 1, y: 8 }] },
      ],
    },
    ["|PIX|Vales|Outros", "9|180|3|", "10|||8", "11|110|4|"],
  ],
  [
    "dates in UTC",
    { parseDate: true, categories: ["2026-03-01T00:00:00Z"], series: [{ name: "Aceites", data: [1] }] },
    ["|Aceites", "01/03 Dom|1"],
  ],
])("columns: %s", async (_, props, expected) => {
  render(<ColumnChart {...props} />);
  expect(await rows()).toEqual(expected);
});

test("a line in a cell waits for the months that its report does not have yet", () => {
  render(<SparkLine categories={["Mai", "Jun", "Jul"]} series={[{ data: [undefined, 4, 6] }]} />);
  expect(screen.getByRole("img", { name: "Mai: -; Jun: 4; Jul: 6" })).toBeTruthy();
});

test("columns by day follow the first one, unless the points carry their own", async () => {
  const dated = [{ x: "2019-10-02", y: 5 }];
  const series = [
    { name: "A", data: [1, 2] },
    { name: "B", data: dated },
  ];
  // The start falls on 30 September in UTC, so A fills that day and the next, while B's own date
  // adds a third.
  render(<ColumnChart2 pointStart="2019-09-30T03:00:00Z" series={series} />);
  expect(await rows()).toEqual(["|A|B", "30 de setembro|1|", "01 de outubro|2|", "02 de outubro||5"]);
});

test.each([
  ["11 - 20", 25, "11 - 20 de 25", "B11 B12 B13 B14 B15 B16 B17 B18 B19 B20"],
  ["11 - 20", 13, "11 - 20 de 13", "B11 B12 B13"],
])("budgets %s of %i", async (barChartIndex, count, label, names) => {
  // The second case has 13 budgets, so the page from 11 on ends after three bars, though the label
  // keeps the range as given.
  const amounts = { data: Array.from({ length: count }, (_, i) => i + 1) };
  const labels = amounts.data.map((i) => `B${i}`);
  render(
    <PercentBarChart
      currentSelection="-"
      barChartIndex={barChartIndex}
      series={[labels, amounts, amounts]}
    />,
  );
  expect(screen.getByText(label)).toBeTruthy();
  // The first row holds the headers and is dropped.
  const [, ...bars] = await rows();
  expect(bars.map((bar) => bar.split("|")[0]).join(" ")).toBe(names);
});

test("the tooltip of a column shows shares of the stack, and lines apart from it", () => {
  const { columns } = readColumns([
    { name: "TV <b>", data: [1234.6] },
    { name: "Som", data: [411.5333] },
    { name: "Projeção", type: "line", data: [50] },
  ]);
  const tooltip = (settings = {}) => textOf(columnTooltip(columns, 0, "1 Qui", settings));
  // 1234.6 of 1646.1333 is 75%; the line's 50 counts neither in the total nor as a share. The name
  // keeps its "<b>" because it was escaped.
  expect(tooltip()).toBe("1 Qui● TV <b>: 1.234,6 (75%)● Som: 411,533 (25%)● Projeção: 50Total: 1.646,133");
  // The total is rounded from the exact sum, hence 1646 and not 1235 + 412 = 1647.
  expect(tooltip({ round: true, disablePercent: true })).toBe(
    "1 Qui● TV <b>: 1235● Som: 412● Projeção: 50Total: 1646",
  );
});

test.each([
  ["beside the pointer", [100, 100], [300, 200], [120, 120]],
  ["to its left near the right edge", [900, 100], [300, 200], [580, 120]],
  ["further up where it is long", [100, 700], [300, 600], [120, 168]],
  ["at the edges where it needs the whole window", [500, 700], [1000, 800], [0, 0]],
])("a tooltip stands %s", (_, pointer, contentSize, place) => {
  // The expected places depend on this window size: 900 + 20 + 300 exceeds 1024, so the tooltip
  // goes to 900 - 20 - 300 = 580, and 768 - 600 gives 168.
  expect([innerWidth, innerHeight]).toEqual([1024, 768]);
  const position: any = placeTooltip(document.createElement("div"));
  expect(position(pointer, null, null, null, { contentSize })).toEqual(place);
});

test("the tooltip of a slice shows its share and the total", () => {
  const slices = readSlices({
    data: [
      ["PIX", 3],
      ["Vales", 9],
    ],
  });
  expect(textOf(pieTooltip("Pontos", 3, slices))).toBe("Pontos: 3 (25,00 %)Total: 12");
});

test("a pie whose only slice with a value is switched off has no shares to write", () => {
  const rest = [{ name: "Com Interação", value: 0, color: "#000" }];
  // The slice that is left has the value 0, so a share would be 0 / 0; the drawing must come out
  // without data instead.
  const drawing = drawPie(rest, { data: [] }, { tooltip: String });
  expect(drawing(400, 300)).toMatchObject({ series: [{ data: [] }] });
});

test("decimals that arrive as text are added as numbers", () => {
  const data = ["800000.50", "199999.50"];
  // Joined as texts the two amounts would give no sum; as numbers they make 1,000,000, of which
  // 800,000.5 is 80,00 %.
  expect(textOf(pieTooltip("Pontos", 800000.5, readSlices({ data })))).toContain("(80,00 %)Total: 1.000.000");
  const { columns } = readColumns(data.map((amount) => ({ data: [amount] })));
  expect(textOf(columnTooltip(columns, 0, "1", {}))).toContain("Total: 1.000.000");
});

test.each([
  ["top", [2, 4, 6, 150], [15, 45, 75, 150]],
  ["bottom", [140, 292, 295, 298], [140, 225, 255, 285]],
])("the labels of thin stages at the %s keep their order within the drawing", (_, wanted, placed) => {
  // At the top, labels are pushed down one below the other, 30 apart. At the bottom, the last is
  // pulled back to 300 - 15 = 285 and pushes those before it up, until the one at 140 has room
  // enough and stays.
  expect(spreadLabels(wanted, [30, 30, 30, 30], 300)).toEqual(placed);
});

test("a funnel begins without the inactive users, and its legend brings them back", async () => {
  const inactive = "Não visualizada - Usuários inativos";
  render(
    <PyramidChart
      title="Funil"
      data={[
        [inactive, 90],
        ["Rejeita", 10],
      ]}
    />,
  );
  // The header row is a bare "|" because no serieName is given.
  expect(await rows()).toEqual(["|", "Rejeita|10"]);
  await userEvent.click(screen.getByRole("button", { name: inactive }));
  // The stage returns to its place in the data, ahead of the other, rather than to the end.
  expect(await rows()).toEqual(["|", `${inactive}|90`, "Rejeita|10"]);
});

test("a column is chosen by keyboard too", async () => {
  const onClick = vi.fn();
  render(
    <ColumnChart
      series={[
        {
          data: [
            ["Sul", 1],
            ["Norte", 2],
          ],
        },
      ]}
      onClick={onClick}
    />,
  );
  // Each category has a button for the keyboard, found by its label; the position in the click
  // counts from 0.
  (await screen.findByRole("button", { name: "Norte" })).focus();
  await userEvent.keyboard("{Enter}");
  expect(onClick).toHaveBeenCalledWith({ category: "Norte", position: 1 });
});

test("the exported table keeps texts from being run as formulas", () => {
  const text = csvText([
    ["", "=SOMA(A1)"],
    ['Loja "Sul"; 2', 291111.0900000001],
  ]);
  // The text starts with a byte order mark and separates cells by semicolons. An apostrophe before
  // "=" keeps the cell a text, inner quotes are doubled within a quoted cell, and the number loses
  // its floating-point remainder and gets a decimal comma.
  expect(text).toBe(`\ufeff;'=SOMA(A1)\r\n"Loja ""Sul""; 2";291111,09`);
});
