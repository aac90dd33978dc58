/*
 * Checks what may submit a `Form`: a button in a nested one, and Enter in different inputs.
 */
import { Dialog } from "@mui/material";
import { draw, press, screen, user } from "sandbox/testing";
import { expect, test, vi } from "vitest";
import { Form } from "./Form";

// The dialog stands outside the outer form in the DOM, yet React bubbles the event along the
// component tree: without `stopPropagation` in `Form`, `campaign` would be called too.
test("a form in a dialog does not submit the form around it", async () => {
  const [campaign, audience] = [vi.fn(), vi.fn()];
  draw(
    <Form onSubmit={campaign}>
      <Dialog open>
        <Form onSubmit={audience}>
          <button type="submit">Salvar</button>
        </Form>
      </Dialog>
    </Form>,
  );
  await press("Salvar");
  expect(audience).toHaveBeenCalledOnce();
  expect(campaign).not.toHaveBeenCalled();
});

test("Enter sends a form from the field that one types into, not from a choice", async () => {
  const send = vi.fn();
  draw(
    <Form onSubmit={send}>
      <input type="checkbox" />
      <input type="radio" />
      <input type="text" />
      <button type="submit">Salvar</button>
    </Form>,
  );
  // Focused rather than clicked, so that Enter alone is put to the test.
  for (const role of ["checkbox", "radio"]) {
    screen.getByRole(role).focus();
    await user.keyboard("{Enter}");
  }
  expect(send).not.toHaveBeenCalled();
  await user.type(screen.getByRole("textbox"), "{Enter}");
  expect(send).toHaveBeenCalledOnce();
});
