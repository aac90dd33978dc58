import { render } from "@testing-library/react";
import { expect, test } from "vitest";
import RestingFields from ".";

test("the focus returns to what had it before the rest", () => {
  const form = (rest: boolean) => (
    <RestingFields rest={rest}>
      <button type="button">Bloquear</button>
    </RestingFields>
  );
  const { getByRole, rerender } = render(form(false));
  const button = getByRole("button");
  button.focus();
  rerender(form(true));
  // Browsers do this by themselves.
  button.blur();
  rerender(form(false));
  expect(document.activeElement).toBe(button);
});
