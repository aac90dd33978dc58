/*
 * Clicks a slider at a given percentage of its width and compares the values that it reports.
 */
import { cleanup, fireEvent, render, screen } from "@testing-library/react";
import { afterEach, expect, test, vi } from "vitest";
import Slider from ".";

afterEach(cleanup);

/**
 * At 45 percent the wanted value is 4.5, which is 2.25 steps, rounded to 2 and so reported as 4.
 * At 41 percent it is 4 again, the value already held, so nothing is reported.
 */
const range = { min: 0, max: 10, step: 2 };

test.each([
  ["rounds to the step", { ...range, value: 0 }, 45, [4]],
  ["keeps quiet about the value it has", { ...range, value: 4 }, 41, []],
  ["never passes the end", { ...range, step: 4, value: 0 }, 100, [10]],
  ["runs from the other side", { value: 0, reverse: true }, 30, [70]],
  ["has three decimals without a step", { value: 0, max: 1 }, 33.3333, [0.333]],
  ["ignores everything while disabled", { value: 0, disabled: true }, 30, []],
])("%s", (_, props, position, reported) => {
  const onChange = vi.fn();
  render(<Slider {...props} onChange={onChange} />);
  const slider = screen.getByRole("slider");
  // The box is 200 pixels wide and starts at 50, so one percent is two pixels: position 45 is
  // clicked at 140.
  slider.getBoundingClientRect = () => new DOMRect(50, 0, 200, 16);
  fireEvent.click(slider, { clientX: 50 + 2 * position });
  expect(onChange.mock.calls.map(([, value]) => value)).toEqual(reported);
});
