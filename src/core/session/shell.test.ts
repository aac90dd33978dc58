/*
 * Hands openOutside addresses through a fake phoneShell and compares what reaches openPage.
 */
import { expect, test, vi } from "vitest";
import { openOutside } from "./shell";

test.each([
  ["forms.exemplo.com/quiz?a=1", "https://forms.exemplo.com/quiz?a=1"],
  ["http://exemplo.com", "http://exemplo.com"],
  ["whatsapp://send?text=Oi", "whatsapp://send?text=Oi"],
  ["javascript:alert(1)", undefined],
])("%s opens %s", (address, opened) => {
  const openPage = vi.fn();
  window.phoneShell = { openPage };
  openOutside(address);
  // A refused address never calls openPage, so lastCall is undefined.
  expect(openPage.mock.lastCall?.[0]).toBe(opened);
});
