/*
 * Checks the result text of Step: the rewards joined by a plus, or the reason of a refusal, which
 * gives way to the points once there is a second entry.
 */
import { cleanup, render, screen } from "@testing-library/react";
import { afterEach, expect, test } from "vitest";
import Step from ".";

afterEach(cleanup);

const rejected = { statusId: 3, reward: 5, statusDetail: { description: "Nota ilegível" } };

test.each([
  [
    "10 + 5 pts",
    [
      { statusId: 2, reward: 10 },
      { statusId: 1, reward: 5 },
    ],
  ],
  ["Nota ilegível", [rejected]],
  ["5 + 0 pts", [rejected, { statusId: 2, reward: 0 }]],
])("shows %s", (result, validations) => {
  render(<Step validations={validations} />);
  expect(screen.getByText(result)).toBeTruthy();
});
