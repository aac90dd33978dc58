/*
 * Follows the closing timer of SnackBarAlert and TimedSnackbar on a fake clock. Each test stops at
 * 5999 ms and then adds one more, which catches a close that comes too early as well as one that
 * fails to come.
 */
import { act, fireEvent, render, screen } from "@testing-library/react";
import TimedSnackbar from "draft/molecules/TimedSnackbar";
import type { ComponentType } from "react";
import { afterEach, expect, it, vi } from "vitest";
import SnackBarAlert from ".";

afterEach(() => void vi.useRealTimers());

// Undefined falls back to the default of 6000 ms, while null switches the timer off.
it.each([
  { autoHideDuration: undefined, closings: 1 },
  { autoHideDuration: null, closings: 0 },
])("under a resting pointer, in a window out of focus: %o", ({ autoHideDuration, closings }) => {
  vi.useFakeTimers();
  const onClose = vi.fn();
  render(<SnackBarAlert open message="Salvo" autoHideDuration={autoHideDuration} onClose={onClose} />);
  fireEvent.mouseEnter(screen.getByRole("alert"));
  fireEvent.blur(window);
  act(() => vi.advanceTimersByTime(5999));
  expect(onClose).not.toHaveBeenCalled();
  act(() => vi.advanceTimersByTime(1));
  expect(onClose).toHaveBeenCalledTimes(closings);
});

it.each<[ComponentType<any>, object]>([
  [SnackBarAlert, { severity: "error", message: "Recusado" }],
  [SnackBarAlert, { message: "Enviado" }],
  [TimedSnackbar, { message: "Enviado" }],
])("gives what follows on a success a time of its own: %#", (Message, next) => {
  vi.useFakeTimers();
  const onClose = vi.fn();
  const props = { open: true, autoHideDuration: 6000, onClose };
  const { rerender } = render(<Message {...props} message="Salvo" />);
  act(() => vi.advanceTimersByTime(5999));
  // The first message has 1 ms left here, so a timer that ran on would call onClose during the
  // next step.
  rerender(<Message {...props} {...next} />);
  act(() => vi.advanceTimersByTime(5999));
  expect(onClose).not.toHaveBeenCalled();
  act(() => vi.advanceTimersByTime(1));
  expect(onClose).toHaveBeenCalledOnce();
});
