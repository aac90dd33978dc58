/*
 * Tests the two pickers that search a store, with a fake clock and a stubbed fetch. Typing starts
 * a pause, `pause` lets it run out, and the request then waits in `requests` until the test
 * answers it. This lets a test answer out of order, or act while a search is still open. The cases
 * follow the query sent, the options shown and the choices reported.
 */
import { act, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { Collection } from "@trevon/core";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import AutoCompleteMobile from "../AutoCompleteMobile";
import Autocomplete2 from ".";

class Companies extends Collection {
  url = () => "companies";
}

/** The requests under way; each is answered by hand. */
let requests: { filter: any; answer: (rows: object[]) => Promise<void> }[];

beforeEach(() => {
  // The clock also moves on with real time, so that waits inside the test libraries can end.
  vi.useFakeTimers({ shouldAdvanceTime: true });
  requests = [];
  vi.stubGlobal(
    "fetch",
    (url: string) =>
      new Promise((resolve) => {
        // The query travels as JSON in the address; reading it back lets a test compare whole
        // conditions.
        requests.push({
          filter: JSON.parse(new URL(url, "http://localhost").searchParams.get("filter")!),
          // Inside `act`, React has shown the new rows before the test goes on.
          answer: (rows) => act(async () => resolve(Response.json(rows))),
        });
      }),
  );
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/**
 * The delays between key presses must move the fake clock, or typing would hang.
 */
const user = userEvent.setup({ advanceTimers: vi.advanceTimersByTime });
/**
 * As long as the pause of the search itself; a shorter wait would send no request.
 */
const pause = () => act(() => vi.advanceTimersByTimeAsync(500));
const options = () => screen.queryAllByRole("option").map((option) => option.textContent);

test("searches once the typing pauses, and leaves no trace in the query of the store", async () => {
  const store = new Companies({ where: { enabled: true } });
  const filter = { vendorId: 3 };
  render(
    <Autocomplete2 label="Empresa" Store={store} searchField={["company.name", "id"]} filter={filter} />,
  );
  await user.type(screen.getByRole("combobox"), "ab ");
  await pause();
  const anyField = [{ company: { name: { like: "%ab%" } } }, { id: { like: "%ab%" } }];
  // Three key presses give a single request, with the text trimmed and the store's own condition
  // kept beside those of the search.
  expect(requests.map((request) => request.filter)).toEqual([
    { where: { enabled: true, and: [{ or: anyField }, filter] }, limit: 20 },
  ]);
  await requests[0]!.answer([{ id: 7, company: { name: "Abril" } }]);
  expect(options()).toEqual(["Abril - 7"]);
  expect(store.get(7)).toBeDefined();

  // A plain load afterwards must carry the store's condition alone.
  store.all();
  expect(requests[1]!.filter).toEqual({ where: { enabled: true } });
});

test("a late answer never replaces a newer one", async () => {
  render(<Autocomplete2 label="Empresa" Store={new Companies()} searchField="name" />);
  await user.type(screen.getByRole("combobox"), "a");
  await pause();
  await user.type(screen.getByRole("combobox"), "b");
  await pause();
  // The second search is answered first; the answer to "a" then comes too late and must not show
  // "Ana".
  await requests[1]!.answer([{ id: 2, name: "Abril" }]);
  await requests[0]!.answer([{ id: 1, name: "Ana" }]);
  expect(options()).toEqual(["Abril"]);
});

test("reports each choice and can go back to the first", async () => {
  const onSelectItem = vi.fn();
  const first = { id: 1, name: "Ana" };
  const second = { id: 2, name: "Bia" };
  render(
    <Autocomplete2
      label="Empresa"
      Store={new Companies()}
      initialValue={first}
      onSelectItem={onSelectItem}
    />,
  );
  // The button is there only while the choice differs from the initial record.
  const restore = () => screen.queryByRole("button", { name: "restore initial value" });
  expect(restore()).toBeNull();

  await user.clear(screen.getByRole("combobox"));
  await user.type(screen.getByRole("combobox"), "b");
  await pause();
  await requests[0]!.answer([second]);
  await user.click(screen.getByRole("option"));
  await user.click(restore()!);
  expect(restore()).toBeNull();
  // The start reports the first record, clearing the field reports nothing, then follow the click
  // on the option and the restoring.
  expect(onSelectItem.mock.calls).toEqual([[first], [undefined], [second], [first]]);
});

test("a name that is left while it is looked up ends the choice before it, and is chosen once it is found", async () => {
  const onSelectItem = vi.fn();
  const initialValue = { id: 1, name: "Ana" };
  render(<Autocomplete2 Store={new Companies()} {...{ initialValue, onSelectItem }} />);
  const field = screen.getByRole("combobox") as HTMLInputElement;
  // The selection covers the whole label "1 - Ana", so "bi" replaces it.
  await user.type(field, "bi", { initialSelectionStart: 0, initialSelectionEnd: field.value.length });
  await user.tab();
  // The pause has not run out yet: the old choice has ended, and the field is invalid until the
  // search settles.
  expect([onSelectItem.mock.lastCall, field.checkValidity()]).toEqual([[undefined], false]);
  await pause();
  await requests[0]!.answer([{ id: 2, name: "Bia" }]);
  expect([field.value, field.checkValidity()]).toEqual(["2 - Bia", true]);
  expect(onSelectItem.mock.lastCall).toEqual([{ id: 2, name: "Bia" }]);
});

test("a name that is changed and put back stays the choice", async () => {
  const onSelectItem = vi.fn();
  const initialValue = { id: 1, name: "Ana" };
  render(<Autocomplete2 Store={new Companies()} {...{ initialValue, onSelectItem }} />);
  const field = screen.getByRole("combobox") as HTMLInputElement;
  // The label "1 - Ana" has 7 characters, so the typing starts at its end.
  await user.type(field, "x{Backspace}", { initialSelectionStart: 7 });
  await user.tab();
  expect([onSelectItem.mock.lastCall, field.value, field.checkValidity()]).toEqual([
    [initialValue],
    "1 - Ana",
    true,
  ]);
});

test("the participant's picker offers a district that nobody knows yet", async () => {
  const onSelectItem = vi.fn();
  render(
    <AutoCompleteMobile
      enabled
      enableInputAsOption
      label="Bairro"
      store={new Companies()}
      searchField="district"
      onSelectItem={onSelectItem}
    />,
  );
  await user.type(screen.getByRole("combobox", { name: "Bairro" }), "vila do dom PEDRO");
  await pause();
  const found = [{ id: 1, district: "Vila do Dom Pedro I" }];
  await requests[0]!.answer(found);
  // Enter comes while the text is being looked up again, so it must choose nothing.
  await user.keyboard(" II{Enter}");
  // The start is not reported either, since this picker skips one without a record.
  expect(onSelectItem).not.toHaveBeenCalled();
  // Takes " II" away, which leads to a second search for the first text.
  await user.keyboard("{Backspace}{Backspace}{Backspace}");
  await pause();
  await requests[1]!.answer(found);
  await user.keyboard("{Enter}");
  // The typed district wins over the longer one that was found, and gets its capitals while "do"
  // stays small.
  expect(onSelectItem.mock.calls).toEqual([[{ district: "Vila do Dom Pedro" }]]);
});
