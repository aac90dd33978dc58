/*
 * Follows one range through the calendar, from a start that is replaced to the single report at
 * the end.
 */
import { render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import DateRange from ".";

test("reports a range once both of its days are chosen", async () => {
  const user = userEvent.setup();
  const onRangeSelected = vi.fn();
  render(<DateRange startDate="2026-03-10" onRangeSelected={onRangeSelected} />);
  const pick = async (day: string) =>
    user.click(await screen.findByRole("button", { name: new RegExp(` ${day} de março`) }));

  await user.click(screen.getByLabelText("Início"));
  // The popover now waits for the end, so the next pick needs no click on a field.
  await pick("12");
  expect(onRangeSelected).not.toHaveBeenCalled();
  await pick("5"); // before the start: a new range begins
  expect(onRangeSelected).not.toHaveBeenCalled();
  await pick("20");
  // Comparing all calls also proves that there was exactly one.
  expect(onRangeSelected.mock.calls).toEqual([["2026-03-05", "2026-03-20"]]);
});
