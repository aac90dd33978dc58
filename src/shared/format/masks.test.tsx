/*
 * Drives the masks through real inputs, since their results depend on the caret, on the order of
 * events and on what was typed before. Texts arrive in three ways: key by key, pasted in one
 * piece, or composed the way some phone keyboards do it, where the field is changed before the
 * mask hears of it. Each case compares what the field finally shows, and a few also check the
 * caret. A small controlled wrapper hands every change back to the mask as its value, as a screen
 * would.
 */
import { cleanup, fireEvent, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import MaskNumber from "components/atoms/MaskNumber";
import { type ComponentType, useState } from "react";
import { MaskCepWithGaps } from "shared/migration/masks";
import { afterEach, expect, test } from "vitest";
import { MaskDate } from "./MaskDate";
import { MaskWhole } from "./MaskWhole";
import {
  ChassiCodeMask,
  CnpjMaskInput,
  MaskCnpjCode,
  MaskCPF,
  MaskSmsCode,
  NfeKeyMask,
  PhoneMaskInput,
  PisMaskInput,
  phoneMask,
} from "./masks";

afterEach(cleanup);

/**
 * Keeps the value in state, so that the mask gets back what it has just reported. It must
 * recognise that text as its own and not shape it a second time.
 */
function Masked({ mask: Mask }: { mask: ComponentType<any> }) {
  const [value, setValue] = useState("");
  return <Mask value={value} onChange={({ target }: any) => setValue(target.value)} />;
}

// Phones show how a long paste is cut: "+55 11 99999-8888" has 13 digits, more than 12, so the
// last 11 stay. "011 99999-8888" has exactly 12 and is not cut; its leading 0 goes because an area
// cannot begin with 0. Beside the area 11, a pasted 11 is left out, while a 91 stays visible in
// brackets.
test.each([
  ["typed", MaskCPF, "12a3456789091", "123.456.789-09"],
  ["pasted", MaskCPF, " 123.456.789-09", "123.456.789-09"],
  ["pasted", CnpjMaskInput, "11222333000181", "11.222.333/0001-81"],
  ["typed", CnpjMaskInput, "12abc34501de35", "12.ABC.345/01DE-35"],
  ["pasted", CnpjMaskInput, "CNPJ/MF: 11.222.333/0001-81", "11.222.333/0001-81"],
  ["pasted", CnpjMaskInput, "CNPJ-11.222.333/0001-81", "11.222.333/0001-81"],
  ["pasted", CnpjMaskInput, "Loja 12: 12.ABC.345/01DE-35\t110.042.490.114", "12.ABC.345/01DE-35"],
  ["pasted", CnpjMaskInput, "INSCRIÇÃO\n11.222.333 / 0001–81\nMATRIZ", "11.222.333/0001-81"],
  ["pasted", MaskCnpjCode, "11.222.333/0001-81 - Loja Centro", "11222333000181"],
  [
    "typed",
    NfeKeyMask,
    "35261212abc34501de35550010000123451678909999",
    "3526 1212 ABC3 4501 DE35 5500 1000 0123 4516 7890 9999",
  ],
  ["typed", PisMaskInput, "12345678901", "123.45678.90-1"],
  ["pasted", MaskSmsCode, "123456", "1 - 2 - 3 - 4 - 5 - 6"],
  ["typed", MaskDate, "31121990", "31/12/1990"],
  ["typed", MaskDate, "31/04/2026", "31/04/2026"],
  ["typed", MaskDate, "1/4/2026", "01/04/2026"],
  ["pasted", MaskDate, "1/4/2026", "01/04/2026"],
  ["typed", PhoneMaskInput, "119999988887", "(11) 99999-8888"],
  ["pasted", PhoneMaskInput, "+55 11 99999-8888", "(11) 99999-8888"],
  ["pasted", PhoneMaskInput, "011 99999-8888", "(11) 99999-8888"],
  ["pasted", phoneMask("11"), "(11) 99999-8888", "99999-8888"],
  ["pasted", phoneMask("11"), "+55 91 99999-8888", "(91) 99999-8888"],
  ["pasted", phoneMask("11"), "91 3456-7890", "(91) 34567-890"],
  ["typed", phoneMask("11"), "9999988887", "99999-8888"],
  ["typed", MaskNumber, "1234567890,123", "123.456.789,12"],
  ["typed", MaskNumber, "-5", "5"],
  ["typed", MaskNumber, "169.99", "169,99"],
  ["typed", MaskNumber, "1.299,90", "1.299,90"],
  ["typed", MaskNumber, "1.234.567.8", "1.234.567,8"],
  ["typed", MaskNumber, "100.0000", "1.000.000"],
  ["typed", MaskNumber, "0500", "500"],
  ["typed", MaskNumber, "1,299", "1,29"],
  ["typed", MaskNumber, "0.125", "0,12"],
  ["typed", MaskNumber, "1299{Backspace}", "129"],
  ["pasted", MaskNumber, "R$ 1.234,50", "1.234,50"],
  ["pasted", MaskNumber, "1234.5", "1.234,5"],
  ["pasted", MaskNumber, "12,500.00", "12.500,00"],
  ["typed", MaskWhole, "1.250,00", "1250"],
  ["typed", MaskWhole, "150,00{Backspace}5", "155"],
  ["typed", MaskWhole, "1.5000", "15000"],
  ["pasted", MaskWhole, "1.250,00", "1250"],
  ["pasted", MaskWhole, "12,500.00", "12500"],
  ["pasted", MaskWhole, "169.99", "169"],
  ["pasted", MaskNumber, "1.2.3", "1.2.3"], // for the screen to refuse
  [
    "pasted",
    NfeKeyMask,
    "Emissão: 24/12/2026 35261211222333000181550010000123451678909999",
    "3526 1211 2223 3300 0181 5500 1000 0123 4516 7890 9999",
  ],
])("%s into a mask: %#", async (how, mask, text, shown) => {
  const user = userEvent.setup();
  render(<Masked mask={mask} />);
  const input = screen.getByRole<HTMLInputElement>("textbox");
  // Both the keyboard and the paste go to the focused element.
  await user.click(input);
  // Pasting hands over the whole text at once, so a mask can search it for a CNPJ or a key. Typing
  // shows it one character at a time, and "{Backspace}" is read as a key.
  await (how === "typed" ? user.keyboard(text) : user.paste(text));
  expect(input.value).toBe(shown);
});

// Removing the 1 of "10.500" leaves a leading zero, which goes too: "500". In the last case an
// edit in the middle makes MaskWhole forget the comma typed earlier, so the final 0 counts as a
// digit again.
test.each([
  ["28.000,50", [0, 6], "25.000", "25.000,50", MaskNumber],
  ["28.000,50", [0, 6], "25.5", "25,5", MaskNumber],
  ["28.000,50", [7, 7], "{Backspace}", "28.000", MaskNumber],
  ["10.500", [1, 1], "{Backspace}", "500", MaskNumber],
  ["10.500", [3, 3], "{Backspace}", "1.500", MaskNumber],
  ["1.234", [1, 1], "99", "199.234", MaskNumber],
  ["15,0", [1, 1], "5{End}0", "1550", MaskWhole],
])("in the amount %o with %o selected, %o makes %o", async (text, [from = 0, to = 0], keys, shown, mask) => {
  const user = userEvent.setup();
  render(<Masked mask={mask} />);
  const input = screen.getByRole<HTMLInputElement>("textbox");
  await user.type(input, text);
  // Typing leaves the caret at the end, so the selection is set afterwards.
  input.setSelectionRange(from, to);
  await user.keyboard(keys);
  expect(input.value).toBe(shown);
});

test("the letters of an access key outlast the correction of the digits before them", async () => {
  const user = userEvent.setup();
  render(<Masked mask={NfeKeyMask} />);
  const input = screen.getByRole<HTMLInputElement>("textbox");
  await user.click(input);
  await user.paste("NFe352512AB1CD345001907550010000123451678909999");
  // The first key replaces all four digits, which moves the A from the seventh place to the
  // fourth. A mask that took only digits there would drop the letters.
  input.setSelectionRange(0, 4);
  await user.keyboard("3526");
  expect(input.value).toBe("3526 12AB 1CD3 4500 1907 5500 1000 0123 4516 7890 9999");
});

/** Some phone keyboards write each character as a word of its own. */
function compose(input: HTMLInputElement, piece: string) {
  const caret = input.selectionStart ?? 0;
  fireEvent.compositionStart(input);
  const value = input.value.slice(0, caret) + piece + input.value.slice(caret);
  // The new text is in the field before the event fires, so the mask finds it in the value and not
  // as data.
  fireEvent.input(input, { target: { value }, inputType: "insertCompositionText" });
  // Setting the value may move the caret. It has to stand behind the new piece before the
  // composition ends, because the mask then reads it to find what was added.
  input.setSelectionRange(caret + piece.length, caret + piece.length);
  fireEvent.compositionEnd(input);
}

test.each([
  [PhoneMaskInput, "(11) 97092-1749", "(21) 98888-7777"],
  [phoneMask("11"), "97092-1749", "98888-7777"],
  [MaskDate, "17/11/2026", "31/12/2026"],
  [ChassiCodeMask, "9bwzzz377vt004251", "9bwzzz377vt004252"],
  [CnpjMaskInput, "11.222.333/0001-81", "12.ABC.345/01DE-35"],
  [
    NfeKeyMask,
    "3526 1211 2223 3300 0181 5500 1000 0123 4516 7890 9999",
    "3526 1212 ABC3 4501 DE35 5500 1000 0123 4516 7890 9999",
  ],
])(
  "a full field takes no further character between the others, but a pasted text: %#",
  async (mask, text, other) => {
    const user = userEvent.setup();
    render(<Masked mask={mask} />);
    const input = screen.getByRole<HTMLInputElement>("textbox");
    await user.type(input, text);
    input.setSelectionRange(3, 3);
    await user.keyboard("5");
    // Here the surplus character already stands before the caret, at 4. The mask takes it out
    // again and steps back to 3, the same result as for the refused key.
    compose(input, "5");
    expect([input.value, input.selectionStart]).toEqual([text, 3]);
    input.setSelectionRange(0, 0);
    // A paste is longer than one character, so it is let through: it fills the mask from the start
    // and pushes the old text off the end.
    await user.paste(other);
    expect(input.value).toBe(other);
  },
);

test("a word is shaped once a phone keyboard has finished it", () => {
  render(<Masked mask={ChassiCodeMask} />);
  const input = screen.getByRole<HTMLInputElement>("textbox");
  fireEvent.compositionStart(input);
  fireEvent.input(input, { target: { value: "9BW" }, inputType: "insertCompositionText" });
  // The raw text equals what the input last reported, so rendering leaves the capitals alone until
  // the composition ends.
  expect(input.value).toBe("9BW");
  fireEvent.compositionEnd(input);
  expect(input.value).toBe("9bw");
});

// MaskWhole has to remember the comma that it does not show: after "150," a further 0 is read as
// "150,0" and stays 150. Otherwise the two zeros would make 15000.
test.each([
  [["1", "2", "3", "4", "5"], MaskNumber, "12.345"],
  [["25", ".", "000"], MaskNumber, "25.000"],
  [["0", "1", "3", "10", "100"], MaskCepWithGaps, "01310-100"],
  [["1", "5", "0", ",", "0", "0"], MaskWhole, "150"],
])("finished one by one by a phone keyboard, %o make a whole text: %#", async (pieces, mask, shown) => {
  render(<Masked mask={mask} />);
  const input = screen.getByRole<HTMLInputElement>("textbox");
  await userEvent.click(input);
  for (const piece of pieces) compose(input, piece);
  expect(input.value).toBe(shown);
});

test.each([
  [PhoneMaskInput, "5511999998888", "(11) 99999-8888"],
  [MaskNumber, 1234.5, "1.234,5"],
])("a value that the screen sets is shown in the mask: %#", (Mask: ComponentType<any>, value, shown) => {
  // No input event occurs here, so the shaping has to happen while rendering. The phone has 13
  // digits and loses its leading 55.
  render(<Mask value={value} readOnly />);
  expect(screen.getByRole<HTMLInputElement>("textbox").value).toBe(shown);
});
