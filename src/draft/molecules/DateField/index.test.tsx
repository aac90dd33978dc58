/*
 * Drives the date field as a user would, by keyboard and through the calendar. `Start` plays the
 * parent that stores the value, so each test can compare the text in the input with the value
 * reported.
 */
import { cleanup, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { useState } from "react";
import { afterEach, expect, test } from "vitest";
import DateField, { type DateFieldProps } from ".";

// Without it the label query would also find fields rendered by earlier tests.
afterEach(cleanup);

function Start(props: DateFieldProps) {
  // Half past midnight UTC falls on the day before in zones west of Greenwich, so it shows whether
  // a day is read in UTC.
  const [start, setStart] = useState<string | null>("2026-03-10T00:30:00.000Z");
  return (
    <>
      <DateField label="Início" {...props} value={start} onChange={setStart} />
      <output>{start}</output>
    </>
  );
}

const input = () => screen.getByLabelText<HTMLInputElement>("Início");
/**
 * An `output` element has the role "status"; a reported null leaves it empty.
 */
const reported = () => screen.getByRole("status").textContent;

// Refused are a day that April lacks, a year of two digits, the hour 24 and a missing time.
// 29/02/2028 passes because 2028 is a leap year.
test.each([
  [false, "30/04/2026", "2026-04-30"],
  [false, "31/04/2026", "", "Data inválida"],
  [false, "30/04/26", "", "Data inválida"],
  [true, "29/02/2028 08:15", "2028-02-29T08:15"],
  [true, "30/04/2026 24:00", "", "Data inválida"],
  [true, "30/04/2026", "", "Informe também a hora"],
])("with time: %s, %o stays as typed and is reported as %o", async (withTime, keys, date, refusal = "") => {
  const user = userEvent.setup();
  render(<Start withTime={withTime} />);
  await user.clear(input());
  // Tab leaves the field. "30/04/26" is shorter than the pattern, so its refusal shows only after
  // the blur.
  await user.keyboard(`${keys}{Tab}`);
  expect([input().value, reported()]).toEqual([keys, date]);
  expect(input().validationMessage).toBe(refusal);
  // `getByText` throws when nothing matches, which makes this line a check.
  if (refusal) screen.getByText(refusal);
});

test.each([
  [false, "00:00"],
  [true, "23:59"],
])(
  "a day picked in the calendar keeps the time; without one, and isEnd %s, it is %s",
  async (isEnd, time) => {
    const user = userEvent.setup();
    // The long timeout leaves room for the calendar, which is imported on first use.
    const pick = async (day: RegExp) => {
      await user.click(screen.getByRole("button", { name: "Abrir calendário" }));
      await user.click(await screen.findByRole("button", { name: day }, { timeout: 10_000 }));
    };
    render(<Start withTime utc isEnd={isEnd} />);
    expect(input().value).toBe("10/03/2026 00:30");
    await pick(/ 12 de março/);
    expect([input().value, reported()]).toEqual(["12/03/2026 00:30", "2026-03-12T00:30"]);
    // With the field empty there is no time to keep and `isEnd` decides. The calendar then opens
    // at the current month, so the next pattern names none.
    await user.clear(input());
    await pick(/ 12 de /);
    expect(input().value.slice(-5)).toBe(time);
  },
);
