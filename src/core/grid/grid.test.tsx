/*
 * Renders grids, acts on them through roles and keys, and reads the table back as text, so most
 * expectations are about what a user would see. Before each test a login is entered, a fresh store
 * is made and fetch is wrapped; the list requests that a grid causes then collect in `asked`,
 * where tests count and compare them. Delays, failures and held answers are arranged just before
 * the step that is to meet them. Some tests leave the DOM aside and check the layout and search
 * functions directly. The set `looked` outlives the single test and has to be cleared before it is
 * measured.
 */
import { ThemeProvider } from "@mui/material";
import { act, render as draw, fireEvent, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import {
  buildTheme,
  ClockFormatter,
  Collection,
  DataGrid,
  DataGridColumn,
  type DataGridColumnProps,
  DataGridFetch,
  type DataGridFetchProps,
  DateTimeFormatter,
  Model,
  TickColumn,
  toggled,
  UserStore,
} from "@trevon/core";
import { type ReactNode, useState } from "react";
import { select, shapeOf } from "sandbox/core/filter";
import { enter, fail, hold, requests } from "sandbox/testing";
import { readSheet } from "sandbox/workbook";
import { beforeEach, expect, test, vi } from "vitest";
import { columnWidths, placeColumns } from "./layout";
import { withSearch } from "./query";

interface State {
  id: number;
  initials: string;
  name: string;
}
/** The records that someone looked at, and that are observable since. */
const looked = new Set<Model>();
/**
 * Reading `attributes` is taken as the sign that a record was looked at. The getter notes the
 * record and passes on what the base class returns, so the thousands-of-rows test can tell how
 * many records the grid touched.
 */
class StateModel extends Model<State> {
  get attributes() {
    looked.add(this);
    return super.attributes;
  }
}
/**
 * `url` is a field of the instance, not a method of the prototype, so a test can point one store
 * elsewhere by assigning to it, as the CPF search does with "users".
 */
class States extends Collection<StateModel> {
  url = () => "states";
  model = () => StateModel;
}

let store: States;
/** The list requests, as the backend got them. */
let asked: any[];

const theme = buildTheme("#e0275a", "#007aff");
const wrapper = ({ children }: { children: ReactNode }) => (
  <ThemeProvider theme={theme}>{children}</ThemeProvider>
);
/**
 * The wrapper belongs to the render call, so the `rerender` that comes back puts later pages in
 * the same theme too. It stands outside the tests to keep its identity; a new component per
 * drawing would mount the grid anew and lose its state.
 */
const render = (page: ReactNode) => draw(page, { wrapper });

beforeEach(async () => {
  await enter("10000000361");
  store = new States();
  asked = [];
  const answer = globalThis.fetch;
  // Requests without a `filter` parameter pass through unrecorded. An empty filter is sent as the
  // text "{}", which is truthy and does count. The base address is there because `new URL` throws
  // on a relative one.
  globalThis.fetch = (url, init) => {
    const filter = new URL(String(url), "http://localhost").searchParams.get("filter");
    if (filter) asked.push(JSON.parse(filter));
    return answer(url, init);
  };
});

/**
 * The given props come after the defaults and so replace them. Each call also builds new arrays
 * and objects, which means a rerender passes equal content under new references.
 */
const grid = (props: Partial<DataGridFetchProps<StateModel>> = {}) => (
  <DataGridFetch
    store={store}
    orderBy="initials"
    rowsPerPage={10}
    searchableFields={["initials", "name"]}
    {...props}
  >
    <DataGridColumn title="UF" field="initials" />
    <DataGridColumn title="Estado" field="name" />
  </DataGridFetch>
);

/** The first cells of the rows; the loading rows are empty. */
const shown = () =>
  [...document.querySelectorAll("tbody tr")].map((row) => row.firstElementChild?.textContent).join(" ");
/**
 * A string matches anywhere in the row text, so "AC AL" says nothing about what follows it. Where
 * the list must end there, a test passes a pattern with ^ and $.
 */
const expectShown = (texts: string | RegExp) => waitFor(() => expect(shown()).toMatch(texts));

// The 27 states make three pages of ten, ten and seven. The store holds just the page on the
// screen, which is why its length stays ten.
test("pages, searches and orders on the server", async () => {
  const user = userEvent.setup();
  render(grid());
  await expectShown("AC AL AM AP BA CE DF ES GO MA");
  await screen.findByText("1–10 de 27");
  expect(store.length).toBe(10);

  await user.click(await screen.findByRole("button", { name: "Próxima página" }));
  await expectShown("MG MS MT PA PB PE PI PR RJ RN");
  await user.click(screen.getByRole("button", { name: "Estado" }));
  await user.click(screen.getByRole("button", { name: "Estado" }));
  await expectShown("TO SE SP");
  // Two clicks turn the order from ascending to descending. The clicked column goes first, then
  // the order of the grid, then the id to settle ties. The offset is back at 0 although the second
  // page was showing.
  expect(asked.at(-1)).toMatchObject({ order: "name desc, initials, id", offset: 0 });

  // No Enter here: typing alone starts the search. The descending order by name still holds, so
  // Rio Grande do Sul comes before Rio Grande do Norte.
  await user.type(screen.getByRole("textbox"), "rio gr");
  await expectShown("RS RN");
  await screen.findByText("1–2 de 2");
  // The letters are added to what is in the box, giving "rio grzz", which finds nothing. The
  // button then drops the search but keeps the order, hence TO SE SP again.
  await user.type(screen.getByRole("textbox"), "zz{Enter}");
  await user.click(await screen.findByRole("button", { name: "Mostrar todos" }));
  await expectShown("TO SE SP");
});

test("loads again when the content of the filter changes, and not when it is built anew", async () => {
  const { rerender } = render(grid({ filter: { initials: { neq: "AC" } } }));
  await expectShown("AL AM");
  // An equal filter in a new object must cost no request. With the first load and the change to
  // "AL", two requests are recorded; comparing by reference would give three.
  rerender(grid({ filter: { initials: { neq: "AC" } } }));
  rerender(grid({ filter: { initials: { neq: "AL" } } }));
  await expectShown("AC AM");
  expect(asked).toHaveLength(2);

  // A screen that changed a record repeats the query of the grid, but inherits nothing from it.
  await store.all();
  expect(asked[2]).toEqual(asked[1]);
  // Drawing something else unmounts the grid. From then on the store must ask with an empty
  // filter, no longer with the last query of the grid.
  rerender(<p />);
  await store.all();
  expect(asked[3]).toEqual({});
});

test("keeps the old rows until the new ones are there, and never shows an answer that was overtaken", async () => {
  const { rerender } = render(grid());
  await expectShown("AC AL");
  // The delay has to be set before the filter changes, so that the answer for SP is still on its
  // way when the next filter overtakes it.
  await fetch("/sandbox/next", {
    method: "POST",
    body: JSON.stringify({ path: "states*", delay: 60, times: 2 }),
  });
  rerender(grid({ filter: { initials: "SP" } }));
  expect(shown()).toMatch("AC AL");
  expect(screen.getByRole("progressbar")).toBeTruthy();
  rerender(grid({ filter: { initials: ["RJ", "ES"] } }));
  // The anchors matter: the late SP row must not be there as well. ES precedes RJ because the grid
  // orders by initials, whatever the order in the filter.
  await expectShown(/^ES RJ$/);
  // 80 ms is longer than the delay of 60 ms, so the overtaken answer has had time to arrive.
  // Without this wait the test would pass even if that answer replaced the rows afterwards.
  await new Promise((resolve) => setTimeout(resolve, 80));
  expect(shown()).toBe("ES RJ");
  expect(screen.getByText("1–2 de 2")).toBeTruthy();
});

// Nothing lifts the failure before the retry, so the test relies on `fail` striking a single load.
test("shows why a load failed and tries again", async () => {
  await fail({ path: "states", message: "O servidor está em manutenção." });
  render(grid());
  await screen.findByText("O servidor está em manutenção.");
  await userEvent.click(screen.getByRole("button", { name: "Tentar novamente" }));
  await expectShown("AC AL");
});

test("a click or Enter opens a row, but a control in it only does its own work", async () => {
  const user = userEvent.setup();
  const opened: unknown[] = [];
  const tick = vi.fn();
  render(
    <DataGridFetch
      store={store}
      onItemClick={(id, row) =>
        opened.push([id, row.initials, row.g("name"), row.has("name"), row.toJS().id])
      }
    >
      <DataGridColumn title="UF" field="initials" />
      <DataGridColumn render={() => <input type="checkbox" onClick={tick} />} />
    </DataGridFetch>,
  );
  const first = (await screen.findByText("AC")).closest("tr")!;
  // The click bubbles from the box up to the row, so the row has to tell it from a click on its
  // own text. The empty list proves that it did.
  await user.click(within(first).getByRole("checkbox"));
  expect(tick).toHaveBeenCalled();
  expect(opened).toEqual([]);
  await user.click(screen.getByText("AC"));
  // Focus starts on the first row and the arrow moves it to the second, so Enter opens record 2.
  // The entry for record 1 comes from the mouse click before.
  first.focus();
  await user.keyboard("{ArrowDown}{Enter}");
  expect(opened).toEqual([
    [1, "AC", "Acre", true, 1],
    [2, "AL", "Alagoas", true, 2],
  ]);
});

test("a row follows its record", async () => {
  render(grid());
  await expectShown("AC AL");
  // The change is made on the record alone, with no rerender and no request; the drawn row has to
  // notice it by observing the record.
  store.get(1)!.s("initials", "Acre!");
  await expectShown("Acre! AL");
});

test("draws a cell by the strongest of its descriptions", () => {
  // The number under `cnpj` has 13 digits because its leading zero is lost, and the ten digits
  // under "CNPJ / CPF" have lost one of eleven. `cost` is an amount kept as text.
  const row = {
    id: 7,
    price: 1234.5,
    day: "2024-05-01",
    saleYear: 2024,
    cost: "1299.90",
    cnpj: 1234567000195,
    cnpjRoot: "01234567",
    "CPF / CNPJ": 1234567000195,
    "CNPJ / CPF": 1234567890,
    isNew: true,
    users: [{ status: { name: "Ativo" } }],
    custom: '{"inputDetail":{"Tipo do pl. novo":"Controle"}}',
    broken: "{",
  };
  // Each pair is the expected text and the column that should give it; the position joins the two.
  // "CPF / CNPJ" has 13 digits, more than a CPF can have, and is filled up to 14; "CNPJ / CPF" has
  // ten and is filled up to 11. The root keeps its eight. The text "1299.90" becomes a number for
  // a `numeric` or `untyped` column and otherwise stays as stored, and `saleYear` gets no point
  // for thousands because its name marks a code.
  const cells: [string, DataGridColumnProps][] = [
    ["R$ 1.234,50", { field: "price", formatter: "currency", renderer: "json" }],
    [
      "price 7 7",
      {
        field: "price",
        formatter: "currency",
        // `render` wins over the formatter beside it. It gets the value, the field and the row,
        // whose id can be read directly or through `g`.
        render: (_, field, row) => `${field} ${row.id} ${row.g("id")}`,
      },
    ],
    ["01/05/2024", { field: "day", formatter: "date" }],
    ["Ativo", { field: "users[0].status.name" }],
    ["1", { field: "users.length" }],
    ["Controle", { field: "custom.inputDetail.Tipo do pl. novo", type: "JSON" }],
    ["", { field: "broken.inputDetail.plan", type: "JSON" }],
    ["Sim", { field: "isNew" }],
    ["1.234,5", { field: "price" }],
    ["2024", { field: "saleYear" }],
    ["1299.90", { field: "cost" }],
    ["1.299,9", { field: "cost", numeric: true }],
    ["1.299,9", { field: "cost", untyped: true }],
    ["01.234.567/0001-95", { field: "cnpj", formatter: "cnpj" }],
    ["01234567", { field: "cnpjRoot" }],
    ["01234567000195", { field: "CPF / CNPJ" }],
    ["01234567890", { field: "CNPJ / CPF" }],
    ["Não informado", { field: "missing.name", formatter: "date", replaceBlank: "Não informado" }],
    ['[{"status":{"name":"Ativo"}}]', { field: "users" }],
  ];
  render(
    <DataGrid rows={[row]}>
      {cells.map(([, column], i) => (
        <DataGridColumn key={i} {...column} />
      ))}
    </DataGrid>,
  );
  const texts = [...document.querySelectorAll("tbody td")].map((cell) => cell.textContent);
  expect(texts).toEqual(cells.map(([text]) => text));
});

test("takes columns from lists, fragments, conditions and groups, and pins them to the edges", () => {
  const hidden = false;
  const shared = (
    <>
      <DataGridColumn title="Nome" />
      <DataGridColumn title="Vendas">
        {["Pré", "Pós"].map((title) => (
          <DataGridColumn key={title} title={title} />
        ))}
        <DataGridColumn title="Oculta" visible={false} />
      </DataGridColumn>
    </>
  );
  render(
    <DataGrid rows={[{ id: 1 }]}>
      <DataGridColumn title="Ações" pinned="right" />
      {hidden && <DataGridColumn title="Nunca" />}
      {shared}
      <DataGridColumn title="Id" pinned="left" />
      <DataGridColumn title="Só na planilha" onlyExport field="id" />
    </DataGrid>,
  );
  // The span is part of the text, so "Vendas 2" also shows that the invisible column under that
  // heading takes no room. Id is written near the end and Ações at the start, yet the pins put
  // them at the left and right edges.
  const headers = [...document.querySelectorAll("thead tr")].map((row) =>
    [...row.children].map((cell) => `${cell.textContent} ${(cell as HTMLTableCellElement).colSpan}`),
  );
  expect(headers).toEqual([
    ["Id 1", "Nome 1", "Vendas 2", "Ações 1"],
    ["Pré 1", "Pós 1"],
  ]);
});

test("sums up the rows it holds", () => {
  // `stores` holds text, so joining instead of adding would give "123" and not 15. Both months are
  // equal, but a sum would show 404810.
  const rows = [
    { month: "202405", sales: 1000, share: 0.2, cnpj: "48726451000137", other: "1.5", stores: "12" },
    { month: "202405", sales: 500.5, share: 0.4, cnpj: "48726451000137", other: "2", stores: "3" },
  ];
  // `first` takes the value of the first row instead of a sum. `other` has no column; it is
  // summed, 1.5 + 2 = 3.5, so that the `render` of another column can read it from the summary
  // row.
  const summary = [
    { field: "month", first: true },
    { field: "other", numeric: true },
  ];
  render(
    <DataGrid rows={rows} fieldsToSummary={summary}>
      <DataGridColumn field="cnpj" numeric />
      <DataGridColumn field="month" />
      <DataGridColumn field="sales" numeric />
      <DataGridColumn field="stores" numeric />
      <DataGridColumn
        field="share"
        numeric
        average
        render={(share, _, row) => `${share.toFixed(1)} ${row.g("other")}`}
      />
    </DataGrid>,
  );
  const cells = [...document.querySelectorAll("tfoot td")].map((cell) => cell.textContent);
  // The cell of the CNPJ holds the word "Total" although its column is numeric, as a sum of such
  // numbers means nothing. `share` is averaged, (0.2 + 0.4) / 2 = 0.3, and goes through `render`
  // like the cell of a row.
  expect(cells).toEqual(["Total", "202405", "1.500,5", "15", "0.3 3.5"]);
});

test("thousands of rows are sorted and searched without drawing or observing them all", async () => {
  // Earlier tests have left their records in the set, and those would count against the limit at
  // the end.
  looked.clear();
  const user = userEvent.setup();
  const rows = Array.from({ length: 5000 }, (_, i) => ({
    id: i,
    initials: `${i}`,
    name: i === 70 ? "Érica" : "Ana",
    created: "2024-05-10",
  }));
  // The rows come straight from the spy, which also counts the loads: sorting and three changes of
  // the search must manage with one.
  const plain = vi.spyOn(store, "rows").mockResolvedValue(rows);
  render(
    <DataGridFetch store={store} clientSide searchableFields={["all"]}>
      <DataGridColumn title="Nome" field="name" />
      <DataGridColumn title="Data" field="created" formatter="date" />
      <DataGridColumn title="Nota" field="note" />
    </DataGridFetch>,
  );
  await screen.findByText("1–5.000 de 5.000");
  await user.click(screen.getByRole("button", { name: "Nome" }));
  await user.click(screen.getByRole("button", { name: "Nome" }));
  await expectShown(/^ Érica Ana/);
  expect(document.querySelectorAll("tbody tr").length).toBeLessThan(100);
  // No row has a `note`. If a missing value were searched as its text, this word would find all
  // 5,000 rows.
  await user.type(screen.getByRole("textbox"), "undefined");
  await screen.findByText(/Nada encontrado/);
  await user.clear(screen.getByRole("textbox"));
  // Capitals without the accent still have to find "Érica", the one row with that name.
  await user.type(screen.getByRole("textbox"), "ERICA{Enter}");
  await expectShown(/^Érica$/);
  expect(plain).toHaveBeenCalledTimes(1);
  expect(looked.size).toBeLessThan(300);
});

test("a list that is long at its first drawing follows the scrolling", async () => {
  const rows = Array.from({ length: 300 }, (_, id) => ({ id }));
  render(
    <DataGrid rows={rows}>
      <DataGridColumn field="id" />
    </DataGrid>,
  );
  // A row is taken as 36 pixels high, so scrolling by 200 × 36 = 7200 brings row 200 to the top.
  // The event goes to the parent of the table, which is the element that scrolls.
  fireEvent.scroll(screen.getByRole("table").parentElement!, { target: { scrollTop: 200 * 36 } });
  await expectShown(/ 200 201 /);
});

test("decimals that arrive as text are sorted and summed as numbers", async () => {
  const rows = ["10.5", "10.25", "-3.00", "800000"].map((cost) => ({ cost }));
  render(
    <DataGrid rows={rows}>
      <DataGridColumn title="Custo" field="cost" numeric />
    </DataGrid>,
  );
  await userEvent.click(screen.getByRole("button", { name: "Custo" }));
  // "-3.00" shows as "-3", a sign that the text became a number before it was drawn. The sum is
  // 10.5 + 10.25 − 3 + 800000 = 800017.75.
  expect(shown()).toBe("-3 10,25 10,5 800.000");
  expect(document.querySelector("tfoot")?.textContent).toBe("800.017,75");
});

test.each([
  ["01/07/2025", "2025-07-01"],
  ["07/2025", "2025-07"],
  ["-R$ 55.000,00", "-55000"],
  ["4.912,5", "4912.5"],
  ["74,36%", "74.36"],
  ["100.000.001-08", "10000000108"],
  ["12.ABC.345/01DE-35", "12ABC34501DE35"],
  ["12.ABC.345/01", "12ABC34501"],
])("a search for %s finds what is stored as %s", (shown, stored) => {
  // The typed text is kept as the first choice and the stored form joins it as the second, since a
  // field may hold either. `toEqual` minds the order of the two.
  const found = [shown, stored].map((text) => ({ all: { like: `%${text}%` } }));
  expect(withSearch({}, ["all"], shown)).toEqual({ and: [{ or: found }] });
});

// Both moments show as 26/12/2026 22:30. The first formatter moves 01:30 UTC back by three hours,
// into the day before; the second shows the hour as it is written.
test.each([
  [DateTimeFormatter, "2026-12-27T01:30:00.000Z"],
  [ClockFormatter, "2026-12-26T22:30:00.000Z"],
])("a search finds a date as %o shows it, in its column and in all", (formatter, stored) => {
  // The condition is run on a single record, so the length is 1 when the text finds it and 0 when
  // it does not. The column is passed along because its formatter decides which stored moments a
  // typed date means.
  const found = (field: string, text: string) => {
    const where = withSearch({}, [field], text, [{ field: "at", formatter, groups: [] }]);
    return select(shapeOf("sales", [{ at: stored }]), { where })([{ at: stored }]).length;
  };
  for (const field of ["at", "all"]) {
    const texts = ["26/12", "12/2026", "26/12/2026", "26/12/2026 22:30"];
    expect(texts.map((text) => found(field, text))).toEqual([1, 1, 1, 1]);
    // The last one would be 26 days into December.
    const others = ["27/12", "27/12/2026", "56/11/2026"];
    // 27/12 is the stored UTC day of the first case, but no one sees it in the grid, so it must
    // find nothing.
    expect(others.map((text) => found(field, text))).toEqual([0, 0, 0]);
  }
});

test("widths, headers and names give way before a grid scrolls to the side, but not far for nothing", () => {
  const columns = ["name", "login", "price"].map((field) => ({
    key: field,
    field,
    title: "Valor do prêmio",
    width: field === "price" ? 200 : undefined,
    groups: [],
  }));
  // The object gives the natural widths of name and login; price brings its own 200. Rounding
  // happens last, so the sum may differ from the frame by a pixel.
  const widths = (frame: number) =>
    columnWidths(placeColumns(columns, [{ price: 1 }], { name: 240, login: 128 }, frame), frame).map(
      Math.round,
    );
  // The three need 240 + 128 + 200 = 568, and the 32 pixels left over go to the columns without a
  // width of their own.
  expect(widths(600)).toEqual([252, 149, 200]);
  // Price gives way first, down to 56, and the name gives the remaining 24: 216 + 128 + 56 = 400.
  expect(widths(400)).toEqual([216, 128, 56]);
  // A bar for some pixels is no use.
  expect(widths(270)).toEqual([86, 128, 56]);
  // Nor is a name that is hardly more than its beginning.
  expect(widths(262)).toEqual([100, 128, 56]);
  // Here only 16 pixels would be left for the name. The grid has to scroll anyway, so the name
  // gets its full 240 back.
  expect(widths(200)).toEqual([240, 128, 56]);
});

test("the amounts and the date of a statement stay in view on a small screen", () => {
  const pinned = ["value", "balance", "date"].map((key) => ({ key, pinned: "right" as const, groups: [] }));
  const columns = [{ key: "from", width: 600, groups: [] }, ...pinned];
  const placed = placeColumns(columns, [], { value: 120, balance: 128, date: 160 }, 700);
  // Each offset is the sum of the pinned widths to its right: 0 for the date, 160 for the balance,
  // 160 + 128 = 288 for the value. The column that is not pinned has none.
  expect(placed.map(({ right }) => right)).toEqual([undefined, 288, 160, 0]);
});

test("what finds no room at the left edge does not keep the months out of view", () => {
  const names = ["name", "store", "network"].map((key) => ({ key, pinned: "left" as const, groups: [] }));
  const placed = placeColumns(
    [...names, { key: "06/2026", groups: [] }],
    [],
    { name: 200, store: 200, network: 200 },
    500,
  );
  // Three names of 200 exceed the frame of 500. The first keeps the edge, and the others move
  // behind the month in the order they had.
  expect(placed.map(({ key }) => key)).toEqual(["name", "06/2026", "store", "network"]);
});

test("finds a CPF as it shows it", async () => {
  // The address has to change before the grid is drawn, as drawing starts the load.
  store.url = () => "users";
  render(
    <DataGridFetch store={store} searchableFields={["cpf"]}>
      <DataGridColumn field="cpf" formatter="cpf" />
    </DataGridFetch>,
  );
  await userEvent.type(screen.getByRole("textbox"), "100.000.001-08{Enter}");
  await expectShown(/^100.000.001-08$/);
});

test("loads again when its store is emptied, but not after an empty answer", async () => {
  const { rerender } = render(grid());
  await expectShown("AC AL");
  act(() => store.reset([]));
  // This is checked at once, without waiting: between the emptying and the new rows the grid must
  // not claim that there are no records.
  expect(screen.queryByText("Nenhum registro encontrado.")).toBeNull();
  await expectShown("AC AL");
  rerender(grid({ filter: { initials: "XX" } }));
  await screen.findByText("Nenhum registro encontrado.");
  // One request for the first load, one after the reset and one for "XX". The last leaves the
  // store empty too, and a grid that loaded on emptiness alone would ask without end.
  expect(asked).toHaveLength(3);
});

test("asks for nothing once the login has ended", async () => {
  render(grid());
  await expectShown("AC AL");
  const before = requests().length;
  act(() => UserStore.expire());
  // `act` has run the effects by now, so a load caused by the end of the login would already be
  // among the requests.
  expect(requests().slice(before)).toEqual([]);
});

test("nothing can be pressed in the rows of another list; those of one that is read again keep the focus", async () => {
  const isInert = () => document.querySelector("tbody")!.hasAttribute("inert");
  const { rerender } = render(grid());
  await expectShown("AC AL");
  // The function that would release this load is dropped, so the rows are seen while it is
  // pending. The next filter overtakes it.
  hold("GET states");
  rerender(grid({ filter: { refresh: true } }));
  expect([shown().slice(0, 5), isInert()]).toEqual(["AC AL", false]);

  await fail("GET states", "Fora do ar");
  // From here the rows on the screen belong to the former filter. They stay visible but inert,
  // through the failure and the retry, until the new list arrives.
  rerender(grid({ filter: { initials: { neq: "AC" } } }));
  expect([shown().slice(0, 5), isInert()]).toEqual(["AC AL", true]);
  const retry = await screen.findByRole("button", { name: "Tentar novamente" });
  // Held before the click, so that the next check falls while the retry is under way.
  const release = hold("GET states");
  await userEvent.click(retry);
  expect([shown().slice(0, 5), isInert()]).toEqual(["AC AL", true]);
  release();
  await expectShown("AL AM");
  expect(isInert()).toBe(false);
});

test("the buttons that page stay where they are while the count is on its way", async () => {
  // Rows and count are separate requests. Without the count the last page is unknown, so its
  // button is drawn but disabled.
  const release = hold("GET states/count");
  render(grid());
  await expectShown("AC AL");
  const last = await screen.findByRole<HTMLButtonElement>("button", { name: "Última página" });
  expect(last.disabled).toBe(true);
  release();
  await waitFor(() => expect(last.disabled).toBe(false));
});

test("rows that are paged here begin at their first page for another filter", async () => {
  const { rerender } = render(grid({ clientSide: true }));
  await expectShown("AC AL");
  await screen.findByRole("combobox", { name: "Linhas por página" });
  await userEvent.click(await screen.findByRole("button", { name: "Última página" }));
  // The third page holds the last seven of the 27 rows. Left on that page, the new filter would
  // show the end of its list instead of AL AM.
  await expectShown(/SP TO$/);
  rerender(grid({ clientSide: true, filter: { initials: { neq: "AC" } } }));
  await expectShown("AL AM");
});

test("ticks outlive the page, and the chosen row is the stop of the Tab key", async () => {
  function Picker() {
    // The ids begin as text while the rows hold numbers, so the boxes are right only if both are
    // compared as text.
    const [ids, setIds] = useState<(string | number)[]>(["1", "12"]);
    return (
      <DataGridFetch
        store={store}
        rowsPerPage={10}
        title={ids.join()}
        chosenId="2"
        onItemClick={() => setIds([])}
      >
        <TickColumn ticked={ids} onToggle={(id) => setIds(toggled(ids, id))} />
        <DataGridColumn field="initials" />
      </DataGridFetch>
    );
  }
  render(<Picker />);
  await userEvent.click(await screen.findByRole("checkbox", { name: "Enviar 1", checked: true }));
  await userEvent.click(screen.getByRole("checkbox", { name: "Enviar 2", checked: false }));
  // `chosenId` is the text "2" and the record holds the number 2; the row must be found all the
  // same.
  expect(screen.getByRole("row", { current: true })).toMatchObject({ textContent: "AL", tabIndex: 0 });
  await userEvent.click(await screen.findByRole("button", { name: "Próxima página" }));
  await screen.findByRole("checkbox", { name: "Enviar 12", checked: true });
  screen.getByText("12,2");
});

test("exports all rows that the query finds, each value as what it is", async () => {
  const files: Blob[] = [];
  const names: string[] = [];
  // `push` returns the new length, which gives each file an address of its own. The click is
  // caught below, so nothing is downloaded and the name can be read from the link.
  vi.spyOn(URL, "createObjectURL").mockImplementation((file) => `blob:${files.push(file as Blob)}`);
  vi.spyOn(HTMLAnchorElement.prototype, "click").mockImplementation(function (this: HTMLAnchorElement) {
    names.push(this.download);
  });
  // The slash cannot stay in a file name; it comes out as a hyphen, "2024-05-estados.xlsx".
  const exported = (name: string) => name.replace("states", "2024-05/estados");
  render(
    <DataGridFetch store={store} filter={{ initials: { neq: "AC" } }} rowsPerPage={10} exportFile={exported}>
      <DataGridColumn title="Editar" render={() => <button type="button">Editar</button>} />
      <DataGridColumn title="Id" field="id" />
      <DataGridColumn title="Código" field="name" render={(_, __, row) => `00${row.id}`} />
      <DataGridColumn title="Fórmula" field="name" render={() => "=1+1"} />
      <DataGridColumn title="Data" field="id" formatter={() => "31/01/2024 12:00"} />
      <DataGridColumn title="Valor" field="id" formatter="currency" />
      <DataGridColumn title="Parte" field="id" formatter={(id) => `${id},5%`} />
      <DataGridColumn title="Meta" field="id" render={(id) => `${id} reais`} />
      <DataGridColumn title="Dobro" onlyExport formula="A$i*2" format="0%" />
      <DataGridColumn title="Pontos" field="absent" numeric render={() => "1.200"} />
      <DataGridColumn title="Oculta" field="id" noExport />
      <DataGridColumn
        title="Pago"
        field="name"
        numeric
        render={(_, __, { id }) => (
          <b>
            R$ {id},50 <i />
          </b>
        )}
      />
      <DataGridColumn
        title="Foto"
        field="name"
        render={() => (
          <a href="/foto.png">
            <i />
          </a>
        )}
      />
      <DataGridColumn title="Marca" field="id" render={() => <input type="checkbox" />} />
      <DataGridColumn title="Taxa" field="name" render={() => "45.50%"} />
      <DataGridColumn title="Dobrado" field="id" formatter={(id) => `${2 * id}`} />
      <DataGridColumn title="Nada" field="name" formatter={() => undefined} />
      <DataGridColumn title="Envio" field="absent" replaceBlank="Não enviado" />
    </DataGridFetch>,
  );
  await expectShown("Editar");
  // Set after the rows have arrived, so that it strikes the load of the export. The second attempt
  // must succeed and also remove the message.
  await fail({ path: "states", message: "Fora do ar" });
  await userEvent.click(screen.getByRole("button", { name: /Exportar/ }));
  await screen.findByText(/Fora do ar/);
  await userEvent.click(screen.getByRole("button", { name: /Exportar/ }));
  await waitFor(() => expect(names).toEqual(["2024-05-estados.xlsx"]));
  await waitFor(() => expect(screen.queryByText(/Fora do ar/)).toBeNull());
  const sheet = await readSheet(files[0]!);
  // One row of titles and the 26 states other than AC, although a page holds ten.
  expect(sheet).toHaveLength(27);
  // The column with nothing but a button and the one marked `noExport` are left out; the
  // `onlyExport` column is in.
  expect(sheet[0]).toEqual(
    [
      ...["Id", "Código", "Fórmula", "Data", "Valor", "Parte", "Meta", "Dobro", "Pontos"],
      ...["Pago", "Foto", "Marca", "Taxa", "Dobrado", "Nada", "Envio"],
    ].map((title, i) => `${"ABCDEFGHIJKLMNOP"[i]} "${title}"`),
  );
  // The first record is AL with id 2. Text that reads as a number, date or share becomes one:
  // "2,5%" is 0.025, and noon is the .5 of the date. "002" keeps its zeros and "=1+1" stays text.
  // `$i` becomes the sheet row, 2 because the titles take row 1. A link without text gives its
  // full address, and a box gives the value of its field. Column O is missing because its
  // formatter returns nothing.
  expect(sheet[1]).toEqual([
    "A 2",
    'B "002"',
    'C "=1+1"',
    "D 45322.5",
    "E 2",
    "F 0.025",
    "G 2",
    "H =A2*2",
    "I 1200",
    "J 2.5",
    `K "${location.origin}/foto.png"`,
    "L 2",
    "M 0.455",
    "N 4",
    'P "Não enviado"',
  ]);
});

test("an export right after typing takes what the typed text finds", async () => {
  vi.spyOn(HTMLAnchorElement.prototype, "click").mockImplementation(() => {});
  render(grid());
  await expectShown("AC");
  // Nothing is awaited between the change and the click, so the export cannot count on the search
  // of the grid having started. The trailing blank is dropped on the way.
  fireEvent.change(screen.getByLabelText("Pesquisar"), { target: { value: "Acre " } });
  fireEvent.click(screen.getByRole("button", { name: /Exportar/ }));
  // The limit of 1000 tells the request of the export from those of the grid, which ask for ten.
  const exported = () => asked.find(({ limit }) => limit === 1000);
  await waitFor(() => expect(JSON.stringify(exported()?.where)).toContain('"%Acre%"'));
});

test("after an export the rows that are not on the screen are as quick to search as before", async () => {
  const saved = vi.spyOn(HTMLAnchorElement.prototype, "click").mockImplementation(() => {});
  render(
    <DataGridFetch store={store} clientSide rowsPerPage={10}>
      <DataGridColumn title="Nome" field="name" render={(name) => <b>{name}</b>} />
    </DataGridFetch>,
  );
  await expectShown("Acre");
  await userEvent.click(screen.getByRole("button", { name: /Exportar/ }));
  await waitFor(() => expect(saved).toHaveBeenCalled());
  const isObserved = (record: any) => record.live !== null;
  // The store holds all 27 records, but just the ten drawn ones may stay observed; the export must
  // leave none of the other 17 so.
  expect(store.models.map(isObserved).filter(Boolean)).toHaveLength(10);
});

test("an export whose worker fails says so, and one whose page is left ends", async () => {
  const post = vi.spyOn(Worker.prototype, "postMessage");
  const end = vi.spyOn(Worker.prototype, "terminate");
  const { unmount } = render(grid());
  await expectShown("AC");
  // The error is raised from inside `postMessage`, so the handler must be in place before the
  // message is sent.
  post.mockImplementationOnce(function (this: Worker) {
    this.onerror!(new ErrorEvent("error"));
  });
  await userEvent.click(screen.getByRole("button", { name: /Exportar/ }));
  await screen.findByText(/^Não foi possível exportar/);
  // Forgets the calls from the failed export, so that the last check can be met only by the second
  // one.
  end.mockClear();
  // The page goes away at the moment the message would be sent, and the message itself is
  // swallowed. The worker therefore has nothing to answer, and its end has to come from the
  // unmounting.
  post.mockImplementationOnce(unmount);
  await userEvent.click(screen.getByRole("button", { name: /Exportar/ }));
  await waitFor(() => expect(end).toHaveBeenCalled());
});
