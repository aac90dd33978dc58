import { fireEvent } from "@testing-library/react";
import { draw, screen } from "sandbox/testing";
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
