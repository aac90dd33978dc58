/*
 * Exports reports as a user would and reads the workbook back to check its cells and its file
 * name. The exported helper catches the file in place of a real download, and serve supplies the
 * rows together with their count. The expected cells are written as column letter and content:
 * quoted ones are texts, bare ones numbers, and those with an equals sign formulas. An empty cell
 * does not appear, so a row's list may skip letters.
 */
import { ParticipantGrid } from "office/campaigns/report/reportGrids";
import { answer, button, draw, enter, fail, hold, press, rows, waitFor } from "sandbox/testing";
import { readSheet } from "sandbox/workbook";
import { searchReportStore } from "stores";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { CampaignAcceptReport } from "./clients/CampaignAcceptReport";
import { ProductivityReport } from "./productivity/ProductivityReport";
import { SaleRegistrationReport } from "./registrations/SaleRegistrationReport";
import { PaymentsReport } from "./vendor/PaymentsReport";

const EXPORT = "Exportar para planilha";

beforeEach(() => enter("master"));
// The spies sit on browser globals and on a shared store, so without this they would reach into
// the next test.
afterEach(() => void vi.restoreAllMocks());

/**
 * Presses the export button and returns the file's name and its parsed sheet.
 */
async function exported() {
  let file: Blob | undefined;
  let name = "";
  // The workbook passes through here as a blob, which is kept for reading.
  vi.spyOn(URL, "createObjectURL").mockImplementation((blob) => {
    file = blob as Blob;
    return "blob:";
  });
  // A plain function, not an arrow, because the clicked anchor arrives as this and its download
  // attribute holds the file name.
  vi.spyOn(HTMLAnchorElement.prototype, "click").mockImplementation(function (this: HTMLAnchorElement) {
    name = this.download;
  });
  // The export starts only after the grid has its rows.
  await rows();
  await press(EXPORT);
  // The export is asynchronous. The name is filled by the click, which needs the object URL first,
  // so the file is set by then.
  await waitFor(() => expect(name).not.toBe(""));
  return { name, sheet: await readSheet(file!) };
}

/**
 * Answers the list and its count together, so the two agree.
 */
function serve(resource: string, list: object[]) {
  answer(`GET ${resource}`, list);
  answer(`GET ${resource}/count`, { count: list.length });
}

/**
 * The previous month as year and month. In March 2024 it gives 2024-02; in January the month index
 * is -1, which Date.UTC turns into December of the year before. Building the date in UTC keeps
 * toISOString from slipping into a neighbouring month.
 */
const lastMonth = () => {
  const now = new Date();
  return new Date(Date.UTC(now.getFullYear(), now.getMonth() - 1)).toISOString().slice(0, 7);
};

test("the link to a sale's photo points at the cell with its address", async () => {
  const picture = "https://exemplo.com.br/1.jpg";
  serve("reports-controller/search", [
    { id: 1, reward: "25", cpf: 1234567890, cnpj: "1234567000195", cashValue: "1299", picture },
    { id: 2, picture: null },
  ]);
  draw(<SaleRegistrationReport />);
  const { sheet } = await exported();
  // The header is row 1, so the first record is row 2. The formula tests the address cell of its
  // own row before linking to it.
  const link = (row: number) => expect.stringMatching(`^W =IF\\(V${row}.*HYPERLINK\\(V${row},`);
  expect(sheet[0]!.slice(-2)).toEqual(['V "Foto"', 'W "Abrir foto"']);
  // The CPF arrives as a number of ten digits and the CNPJ with thirteen; both are padded with a
  // leading zero and stay texts. The second sale has no photo, so its address cell is missing
  // while the formula remains.
  expect(sheet.slice(1)).toEqual([
    ["A 25", 'C "01234567890"', 'H "01234567000195"', "L 1", "Q 1299", `V "${picture}"`, link(2)],
    ["L 2", link(3)],
  ]);
});

test("columns that only the server knows get typed cells too", async () => {
  // The first row fixes the columns, and the later ones bring the same dates in other notations.
  serve("reports-controller/campaign-accept-report", [
    {
      "Vlr. pago": "1299.9000",
      Dia: "2024-01-31",
      Aceite: "31/01/2024",
      Versão: "1.2",
      Loja: "0042",
      "CPF Vendedor": 1234567890,
    },
    { Dia: "31/01/2024 12:00:00", Aceite: "00/00/0000" },
    { Dia: "2024-01-31T23:59:59.000Z", Aceite: "2024-01-31T00:00:00.000Z" },
  ]);
  draw(<CampaignAcceptReport />);
  // 45322 is the spreadsheet's day number for 2024-01-31, and noon adds .5. A version such as 1.2
  // and a store code with leading zeros stay texts, and so does 00/00/0000, which is no date.
  expect((await exported()).sheet.slice(1)).toEqual([
    ["A 1299.9", "B 45322", "C 45322", 'D "1.2"', 'E "0042"', 'F "01234567890"'],
    ["B 45322.5", 'C "00/00/0000"'],
    [expect.stringMatching(/^B 45322.9/), "C 45322"],
  ]);
});

test("the share of a target counts on the target, also where that arrives as text", async () => {
  serve("reports-controller/campaign-users", [{ id: 1, target: "400.00", countPre: 100 }]);
  draw(<ParticipantGrid campaign={{ id: 1, hasEligibility: 1 } as any} companyId={1} />);
  const { sheet } = await exported();
  // The target of 400.00 arrives as text but must become the number 400, or the formula could not
  // divide: 100 by 400 is a quarter.
  expect(sheet[1]).toEqual(expect.arrayContaining(["H 100", "J 400", "M =H2/J2"]));
});

test("names stay texts in a workbook, while points that arrive as text are numbers", async () => {
  // The users' names look like numbers on purpose: 10.10 would lose its last zero if it were
  // converted.
  serve("reports-controller/campaign-users", [
    { id: 1, user: "10.10", nota: "80", award: "120" },
    { id: 2, user: "120", nota: "83.3333", award: "1200.00" },
  ]);
  draw(<ParticipantGrid campaign={{ id: 1, campaignType: { key: "QUIZ" } } as any} companyId={1} />);
  // The points are rounded to two decimals, so 83.3333 becomes 83.33.
  expect((await exported()).sheet.slice(1)).toEqual([
    ["A 1", 'B "10.10"', "L 80", "M 120"],
    ["A 2", 'B "120"', "L 83.33", "M 1200"],
  ]);
});

test("a report that tells no total is exported to its end, in its own order", async () => {
  // Without a count the export has to find the end from the pages themselves.
  await fail("GET reports-controller/search/count");
  // The ids run from 1200 down to 1, so a sheet sorted by ascending id would be noticed.
  const ranked = Array.from({ length: 1200 }, (_, i) => ({ id: 1200 - i }));
  // Serves whichever slice the export asks for; past the end the slice is empty.
  const page = vi
    .spyOn(searchReportStore, "rows")
    .mockImplementation(async ({ filter }) => ranked.slice(filter.offset, filter.offset + filter.limit));
  draw(<SaleRegistrationReport />);
  const { sheet } = await exported();
  expect(sheet.slice(1).map(([id]) => id)).toEqual(ranked.map(({ id }) => `L ${id}`));
  // No order may be sent, since one would replace the ranking that the server chose.
  expect(page.mock.lastCall![0].filter.order).toBeUndefined();
});

test("a monthly file is named after the month that is shown", async () => {
  draw(<PaymentsReport />);
  // Steps back one month first, so a name built from today's date would not match.
  await press("Período anterior");
  expect((await exported()).name).toBe(`${lastMonth()}-payments.xlsx`);
});

test("the productivity of one month is not exported under the name of another", async () => {
  draw(<ProductivityReport />);
  await rows();
  // Keeps the new month's answer waiting, which leaves the page between two months.
  const release = hold("GET little-farms");
  await press("Período anterior");
  // The period already names the new month while its rows are still missing, so an export now
  // could carry the wrong name.
  expect((await button(EXPORT)).disabled).toBe(true);
  release();
  expect((await exported()).name).toBe(`${lastMonth()}_productivity.xlsx`);
});
