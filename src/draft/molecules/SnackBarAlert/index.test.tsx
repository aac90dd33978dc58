import { act, fireEvent, render, screen } from "@testing-library/react";
import { afterEach, expect, it, vi } from "vitest";
import SnackBarAlert from ".";

afterEach(() => void vi.useRealTimers());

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

it.each([
  { severity: "error", message: "Recusado" },
  { severity: "success", message: "Enviado" },
] as const)("gives what follows on a success a time of its own: $message", (next) => {
  vi.useFakeTimers();
  const onClose = vi.fn();
  const { rerender } = render(<SnackBarAlert open message="Salvo" onClose={onClose} />);
  act(() => vi.advanceTimersByTime(5999));
  rerender(<SnackBarAlert open {...next} onClose={onClose} />);
  act(() => vi.advanceTimersByTime(5999));
  expect(onClose).not.toHaveBeenCalled();
  act(() => vi.advanceTimersByTime(1));
  expect(onClose).toHaveBeenCalledOnce();
});
