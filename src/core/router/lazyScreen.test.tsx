/*
 * Checks that a screen loaded beforehand is drawn without a waiting phase, and that a failed
 * loading is shown by the boundary but not remembered, so that opening the screen again loads it
 * anew.
 */
import { render, screen } from "@testing-library/react";
import { ScreenBoundary } from "@trevon/core";
import type { FC } from "react";
import { expect, test, vi } from "vitest";
import { lazyScreen } from "./lazyScreen";

test("a screen that is there already is drawn at once", async () => {
  const Screen = lazyScreen(async () => ({ Sales: () => <p>Vendas</p> }));
  await Screen.preload();
  // Read without waiting below: the first render must already have the component that `preload`
  // stored.
  render(<Screen />);
  screen.getByText("Vendas");
});

test.each([
  "Failed to fetch dynamically imported module",
  "'text/html' is not a valid JavaScript MIME type.",
])("a screen that cannot be loaded says so, and can be opened again: %s", async (message) => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  vi.stubGlobal("fetch", () => Promise.reject(new TypeError("No connection")));
  // Fails once and succeeds afterwards, so the second mounting needs a second call of `load`.
  const load = vi.fn().mockRejectedValueOnce(new TypeError(message));
  load.mockResolvedValue({ Sales: () => <p>Vendas</p> });
  const Screen = lazyScreen<{ Sales: FC }>(load);
  const first = render(<Screen />, { wrapper: ScreenBoundary });
  await screen.findByText(/Não foi possível carregar esta tela/);
  first.unmount();

  render(<Screen />, { wrapper: ScreenBoundary });
  await screen.findByText("Vendas");
  expect(load).toHaveBeenCalledTimes(2);
});
