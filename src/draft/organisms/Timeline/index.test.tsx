/*
 * Draws timelines with different counts and limits and compares what appears: events are found by
 * role and name, and placeholders are the remaining children of the strip.
 */
import { cleanup, render } from "@testing-library/react";
import TimelineEvent from "draft/molecules/TimelineEvent";
import { afterEach, expect, test } from "vitest";
import Timeline from ".";

afterEach(cleanup);

// Without the flag placeholder nothing is filled up, as in the third row. In the last row the
// placeholders are counted from all five events, not from the three shown: 6 - 5 = 1.
test.each([
  [5, { variant: "small", minEvents: 7, placeholder: true }, 5, 2],
  [0, { variant: "default", minEvents: 7, placeholder: true }, 0, 7],
  [5, { minEvents: 7 }, 5, 0],
  [5, { maxEvents: 3, minEvents: 6, placeholder: true }, 3, 1],
] as const)("%d events with %j show %d and %d placeholders", (count, settings, shown, empty) => {
  const events = Array.from({ length: count }, (_, i) => (
    <TimelineEvent key={i} variant="small" title="Passo" />
  ));
  const { container, queryAllByRole } = render(
    <Timeline variant="simple" {...settings}>
      {events}
    </Timeline>,
  );
  expect(queryAllByRole("img", { name: "Passo" })).toHaveLength(shown);
  expect(container.firstElementChild!.childElementCount).toBe(shown + empty);
});
