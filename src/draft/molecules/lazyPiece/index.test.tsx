/*
 * Lets the first load of a piece fail and the second succeed, beside a field that must keep its
 * text throughout.
 */
import { render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import type { FC } from "react";
import { expect, test, vi } from "vitest";
import lazyPiece from ".";

test("a part that did not arrive leaves the form as it is, and can be asked for again", async () => {
  const user = userEvent.setup();
  // Only the first call rejects; the later ones get the answer set below, so the retry passes only
  // if it calls `load` again.
  const load = vi.fn().mockRejectedValueOnce(new TypeError("Failed to fetch dynamically imported module"));
  load.mockResolvedValue({ Prizes: () => <p>Prêmios</p> });
  const Prizes = lazyPiece<{ Prizes: FC }>(load);
  render(
    <>
      <input />
      <Prizes />
    </>,
  );
  await user.type(screen.getByRole("textbox"), "Cinema");
  await screen.findByText(/Verifique sua internet/);
  await user.click(screen.getByRole("button", { name: "Tentar novamente" }));
  await screen.findByText("Prêmios");
  expect(screen.getByRole<HTMLInputElement>("textbox").value).toBe("Cinema");
});
