import { fireEvent } from "@testing-library/react";
import { draw, screen, user } from "sandbox/testing";
import { expect, test, vi } from "vitest";
import Dialog from ".";

test.each([
  [1, 1],
  [2, 0],
])("click number %i in a row beside the window closes it %i times", (detail, times) => {
  const onClose = vi.fn();
  draw(<Dialog open title="Pagamento recusado" onClose={onClose} />);
  const beside = screen.getByRole("dialog").parentElement!;
  fireEvent.mouseDown(beside, { detail });
  fireEvent.click(beside, { detail });
  expect(onClose).toHaveBeenCalledTimes(times);
});

test("the second press on a button that closes the window does not reach the page behind it", async () => {
  const onClose = vi.fn();
  const { rerender } = draw(<Dialog open title="Pagamento recusado" onClose={onClose} />);
  const backdrop = document.querySelector(".MuiBackdrop-root")!;
  rerender(<Dialog open={false} title="Pagamento recusado" onClose={onClose} />);
  await user.click(backdrop);
  expect(onClose).not.toHaveBeenCalled();
});
