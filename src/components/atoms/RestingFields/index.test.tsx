/*
 * Checks that a button focused before its form rests has the focus again afterwards, whether the
 * page or the surrounding dialog held it meanwhile.
 */
import { render } from "@testing-library/react";
import { expect, test } from "vitest";
import RestingFields from ".";

test.each([
  ["page", () => (document.activeElement as HTMLElement).blur()],
  ["window", () => document.querySelector<HTMLElement>("[role=dialog]")!.focus()],
])("the focus returns to what had it before the rest, from the %s", (_, leave) => {
  const form = (rest: boolean) => (
    <div role="dialog" tabIndex={-1}>
      <RestingFields rest={rest}>
        <button type="button">Bloquear</button>
      </RestingFields>
    </div>
  );
  const { getByRole, rerender } = render(form(false));
  const button = getByRole("button");
  button.focus();
  rerender(form(true));
  // Browsers and windows do this by themselves.
  leave();
  // Both the body and the dialog contain the fields, which is the condition for handing the focus
  // back.
  rerender(form(false));
  expect(document.activeElement).toBe(button);
});
