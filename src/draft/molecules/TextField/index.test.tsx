/*
 * Types and pastes into TextField and compares two things that may differ: the text in the field
 * and the value that is reported. Name and Price keep the reported value in state and print it as
 * JSON in an output element, which the tests find by its role "status". Plain lines, fields where
 * blanks count and numbers are covered in turn.
 */
import { cleanup, fireEvent, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { useState } from "react";
import { afterEach, expect, test, vi } from "vitest";
import TextField from ".";
import type { OfficeFieldProps } from "./OfficeField";

afterEach(cleanup);

// The number 0 counts as no value, while the text "0" is one.
test.each([
  [null, ""],
  [0, ""],
  ["0", "0"],
])("a value of %o shows as %o, and the new text is reported with the name", (value, shown) => {
  const onChange = vi.fn();
  render(<TextField label="Valor" name="reward" value={value} onChange={onChange} />);
  const input = screen.getByLabelText<HTMLInputElement>("Valor");
  expect(input.value).toBe(shown);
  fireEvent.change(input, { target: { value: "São João" } });
  expect(onChange).toHaveBeenCalledWith("São João", "reward");
});

type Options = Pick<OfficeFieldProps, "multiline" | "keepsBlanks" | "slotProps"> & { type?: "password" };

/**
 * The quotes of the JSON make blanks at either end of the reported text visible.
 */
function Name(props: Options) {
  const [name, setName] = useState("");
  return (
    <>
      <TextField {...props} label="Nome" value={name} onChange={setName} />
      <output>{JSON.stringify(name)}</output>
    </>
  );
}

test("a line is reported without the blanks around it, which stay in sight while another word may follow", async () => {
  const user = userEvent.setup();
  render(<Name />);
  const input = screen.getByLabelText<HTMLInputElement>("Nome");
  const steps = [];
  // Each portion goes on from the one before: after "Ana " the field keeps the blank although
  // "Ana" is reported, so that "Luz" lands behind it.
  for (const keys of [" ", "Ana ", "Luz", " "]) {
    await user.type(input, keys);
    steps.push([input.value, JSON.parse(screen.getByRole("status").textContent)]);
  }
  expect(steps).toEqual([
    ["", ""],
    ["Ana ", "Ana"],
    ["Ana Luz", "Ana Luz"],
    ["Ana Luz ", "Ana Luz"],
  ]);
  await user.clear(input);
  // A no-break space and a tab are cut off like ordinary blanks.
  await user.paste("\u00a0ana@luz.com\t");
  expect(screen.getByRole("status").textContent).toBe('"ana@luz.com"');
});

test("a copied number keeps its last digit where it fills the field, and neither a further one nor half an emoji gets in", async () => {
  const user = userEvent.setup();
  render(<Name slotProps={{ htmlInput: { maxLength: 11 } }} />);
  const input = screen.getByLabelText<HTMLInputElement>("Nome");
  await user.click(input);
  // These are 13 characters for a field of 11. Cutting before trimming would leave " 1234567890"
  // and lose the final 1.
  await user.paste(" 12345678901 ");
  const reported = () => screen.getByRole("status").textContent;
  expect(reported()).toBe('"12345678901"');
  // Typed into the middle of a full field, the 5 must not push out the last digit or move the
  // caret from 3.
  await user.type(input, "5", { initialSelectionStart: 3, initialSelectionEnd: 3 });
  expect([reported(), input.selectionStart]).toEqual(['"12345678901"', 3]);
  await user.clear(input);
  // The text before the emoji has 10 characters and the emoji takes two UTF-16 units, so a plain
  // cut at 11 would leave half of it.
  await user.paste("Sala 12 ao\u{1f600}");
  expect(reported()).toBe('"Sala 12 ao"');
});

test.each([{ type: "password" } as const, { multiline: true }, { keepsBlanks: true }])(
  "%o: blanks stay",
  async (props) => {
    render(<Name {...props} />);
    await userEvent.type(screen.getByLabelText("Nome"), " a b ");
    expect(screen.getByRole("status").textContent).toBe('" a b "');
  },
);

test("where blanks count, the next record does not show the one that was typed into the last", async () => {
  const field = (value: string) => <TextField keepsBlanks label="Filtro" value={value} />;
  const { rerender } = render(field("%NANO%"));
  const input = screen.getByLabelText<HTMLInputElement>("Filtro");
  await userEvent.type(input, " ");
  // The screen first takes over the typed text and then moves to a record that differs from it by
  // the blank alone.
  rerender(field("%NANO% "));
  rerender(field("%NANO%"));
  expect(input.value).toBe("%NANO%");
});

function Price() {
  // Starts as a number and holds text or null once the field has reported.
  const [price, setPrice] = useState<string | number | null>(12.5);
  return (
    <>
      <TextField type="number" label="Preço" value={price} onChange={setPrice} />
      <output>{JSON.stringify(price)}</output>
    </>
  );
}

// The cases hold the keys, the reported value and the text after leaving. The point in "1.299"
// parts thousands, while the one in "0.125" starts a fraction. Leading zeros survive in
// "000.123.456", and the row of 20 digits is longer than a JavaScript number can keep exactly, so
// it would show any rounding.
test.each([
  ["99,50", "99.50", "99,50"],
  ["1.299,90", "1299.90", "1299,90"],
  ["169.99", "169.99", "169,99"],
  ["1.299", "1299", "1299"],
  ["0.125", "0.125", "0,125"],
  ["-,5x,", "-0.5", "-0,5"],
  ["0", "0", "0"],
  ["02.499", "2499", "2499"],
  ["1.299.90", "1299.90", "1299,90"],
  ["1,299.90", "1299.90", "1299,90"],
  ["000.123.456", "000123456", "000123456"],
  ["00123456789012345678", "00123456789012345678", "00123456789012345678"],
  ["", null, ""],
])("the number typed as %o is %o, and reads %o once the field is left", async (keys, reported, shown) => {
  const user = userEvent.setup();
  render(<Price />);
  const input = screen.getByLabelText<HTMLInputElement>("Preço");
  expect(input.value).toBe("12,5");
  // Clearing also focuses the field, which is where keyboard() then types; the Tab leaves it.
  await user.clear(input);
  await user.keyboard(`${keys}{Tab}`);
  expect([JSON.parse(screen.getByRole("status").textContent), input.value]).toEqual([reported, shown]);
});

test("a number that may mean several is refused under its field, and stops the form", async () => {
  const user = userEvent.setup();
  render(<Price />);
  const input = screen.getByLabelText<HTMLInputElement>("Preço");
  await user.clear(input);
  await user.keyboard("100.0000{Tab}");
  screen.getByText("Valor inválido");
  expect([input.value, input.checkValidity()]).toEqual(["100.0000", false]);
  // One zero less gives "100.000", which reads as thousands again and lifts the refusal.
  await user.type(input, "{Backspace}");
  expect([screen.getByRole("status").textContent, input.checkValidity()]).toEqual(['"100000"', true]);
});
