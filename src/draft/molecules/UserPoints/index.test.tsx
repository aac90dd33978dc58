/*
 * Checks which day the Pix line names shortly before midnight, for dates with and without a time.
 */
import { render, screen } from "@testing-library/react";
import { afterEach, test, vi } from "vitest";
import UserPoints from ".";

afterEach(() => void vi.useRealTimers());

test.each([
  ["2026-12-26", "hoje"],
  ["2026-12-26T23:59:59Z", "hoje"],
  ["2026-12-27T00:00:00.000Z", "27 de dezembro"],
])("late on the 26th a PIX scheduled for %s comes %s", (scheduledPix, day) => {
  // This is local time: three hours behind UTC it is already 01:30 on the 27th there, so a "today"
  // taken in UTC would fail.
  vi.setSystemTime(new Date(2026, 11, 26, 22, 30));
  render(<UserPoints scheduledPix={scheduledPix} />);
  screen.getByText(`Próximo Pix agendado para ${day}`);
});
