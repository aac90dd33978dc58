/*
 * Drives the picker of fixed texts as a user would, by keyboard and mouse, and checks the options
 * offered, the lists reported and the text left behind. The cases cover matching, duplicates,
 * removal of chips, and what leaving the field does inside and outside a form.
 */
import { render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import AutoComplete from ".";

/**
 * Six names contain "São", one more than the picker shows, so "São Carlos" must be missing from
 * the "SAO" case.
 */
const cities = [
  "São Paulo",
  "Maria",
  "Rialto",
  "Glória",
  "São Luís",
  "São Vicente",
  "São José",
  "São Bento",
  "São Carlos",
];

// In turn: a match inside a word, a query with a space, one without regard to case and accents,
// and blanks, which offer nothing.
test.each([
  ["ria", ["Maria", "Rialto", "Glória"]],
  ["São P", ["São Paulo"]],
  ["SAO", ["São Paulo", "São Luís", "São Vicente", "São José", "São Bento"]],
  ["  ", []],
])("%s offers %j", async (typed, offered) => {
  render(<AutoComplete label="Cidade" suggestions={cities} />);
  await userEvent.type(screen.getByRole("combobox", { name: "Cidade" }), typed);
  expect(screen.queryAllByRole("option").map((option) => option.textContent)).toEqual(offered);
});

// The second "maria" adds no chip but still reports the unchanged list, hence two equal calls.
test("collects texts, each once, and gives them back one by one", async () => {
  const onChange = vi.fn();
  render(<AutoComplete label="Cidade" suggestions={cities} onChange={onChange} />);
  const field = screen.getByRole("combobox", { name: "Cidade" }) as HTMLInputElement;
  for (const typed of ["maria", "rialto", "maria"]) {
    await userEvent.type(field, `${typed}{Enter}`);
    expect(field.value).toBe("");
  }
  // In the emptied field, Backspace removes the last chip.
  await userEvent.type(field, "{Backspace}");
  expect(onChange.mock.calls).toEqual([
    [["Maria"]],
    [["Maria", "Rialto"]],
    [["Maria", "Rialto"]],
    [["Maria"]],
  ]);
});

// If chips were keyed by position, the clicked cross would pass to Rialto after the first click,
// and the second would remove that too.
test("a double click on the cross of a chip takes that one alone", async () => {
  const onChange = vi.fn();
  render(<AutoComplete label="Cidade" suggestions={cities} onChange={onChange} />);
  await userEvent.type(screen.getByRole("combobox"), "maria{Enter}rialto{Enter}gloria{Enter}");
  await userEvent.dblClick(screen.getAllByTestId("CancelIcon")[0]!);
  expect(onChange.mock.lastCall?.[0]).toEqual(["Rialto", "Glória"]);
});

// A single match becomes a chip on leaving; text without a match stays in a form and makes the
// field invalid, but is cleared elsewhere.
test.each([
  ["bento", "form", "", ["São Bento"]],
  ["recife{Enter}", "form", "recife", []],
  ["recife", "div", "", []],
] as const)("leaving %o in a %s leaves %o and the chips %j", async (typed, Around, text, chips) => {
  const onChange = vi.fn();
  const onSubmit = vi.fn((event) => event.preventDefault());
  render(
    <Around onSubmit={onSubmit}>
      <AutoComplete label="Cidade" suggestions={cities} onChange={onChange} />
    </Around>,
  );
  const field = screen.getByRole("combobox", { name: "Cidade" }) as HTMLInputElement;
  await userEvent.type(field, typed);
  await userEvent.tab();
  expect([field.value, field.checkValidity()]).toEqual([text, text === ""]);
  expect(onChange.mock.lastCall?.[0] ?? []).toEqual(chips);
  // Enter on an unmatched text must not submit the form either.
  expect(onSubmit).not.toHaveBeenCalled();
});
