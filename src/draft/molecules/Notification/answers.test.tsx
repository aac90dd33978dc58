/*
 * Checks the confirm, prompt and rating cards through what a user sees and presses: elements are
 * found by role, name or text, and a mock records the answers. Where an answer is expected, the
 * whole list of calls is compared, so an early or second call fails the test as much as a missing
 * one.
 */
import { cleanup, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import NotificationConfirm from "draft/organisms/NotificationConfirm";
import NotificationPrompt from "draft/organisms/NotificationPrompt";
import NotificationRating from "draft/organisms/NotificationRating";
import { afterEach, expect, test, vi } from "vitest";

// Unmounts the card of each test, so that a query for one button does not also match a card drawn
// earlier.
afterEach(cleanup);

const press = (name: string) => userEvent.click(screen.getByRole("button", { name }));

test("covers the application until it is answered, unless nobody may answer", () => {
  const { rerender } = render(<NotificationConfirm title="Aviso" block />);
  expect(screen.getByRole("dialog", { name: "Aviso" })).toBeTruthy();
  rerender(<NotificationConfirm title="Aviso" block disabled />);
  expect(screen.queryByRole("dialog")).toBeNull();
});

// The click leaves the focus on the button, so Enter would press it again; the card has to swallow
// that second click once it is redrawn with `busy`.
test("takes no second answer while the first is on its way, not even from the keyboard", async () => {
  const onConfirm = vi.fn();
  const { rerender } = render(<NotificationConfirm onConfirm={onConfirm} />);
  await press("Sim");
  rerender(<NotificationConfirm onConfirm={onConfirm} busy />);
  await userEvent.keyboard("{Enter}");
  expect(onConfirm.mock.calls).toEqual([["confirm"]]);
});

test("asks for a text before it sends one", async () => {
  const onConfirm = vi.fn();
  render(<NotificationPrompt onConfirm={onConfirm} />);
  await press("Ok");
  expect(screen.getByText("Preencha o campo de feedback")).toBeTruthy();
  await userEvent.type(screen.getByRole("textbox", { name: "Insira sua resposta" }), "Gostei{Enter}");
  expect(onConfirm.mock.calls).toEqual([["Gostei"]]);
});

// Confirming without a mark brings up the hint and no call; then 5 replaces 3, so the single call
// carries 5.
test("asks for a mark and sends the last one chosen", async () => {
  const onConfirm = vi.fn();
  render(<NotificationRating onConfirm={onConfirm} />);
  await press("Confirmar");
  expect(screen.getByText("Selecione uma nota e confirme.")).toBeTruthy();
  await press("3");
  await press("5");
  await press("Confirmar");
  expect(onConfirm.mock.calls).toEqual([[5]]);
});
