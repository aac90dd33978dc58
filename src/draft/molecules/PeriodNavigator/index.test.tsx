/*
 * Picks February from 31 January 2026 through the real popover. The expected instant proves two
 * things at once: the day is cut to 28, and midnight stays midnight in UTC instead of moving to
 * local time.
 */
import { render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import dayjs from "dayjs";
import utc from "dayjs/plugin/utc";
import { expect, test, vi } from "vitest";
import PeriodNavigator from ".";

dayjs.extend(utc);

test("moves a date in UTC to the picked month, whatever the time zone of the browser", async () => {
  const user = userEvent.setup();
  const onChange = vi.fn();
  render(<PeriodNavigator showPicker currentSelection={dayjs.utc("2026-01-31")} onChange={onChange} />);
  await user.click(screen.getByRole("button", { name: "Mês 01/2026" }));
  await user.click(screen.getByRole("button", { name: "fevereiro" }));
  expect(onChange.mock.calls[0]![0].toISOString()).toBe("2026-02-28T00:00:00.000Z");
});
