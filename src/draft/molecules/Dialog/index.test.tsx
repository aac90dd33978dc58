import { fireEvent, waitFor } from "@testing-library/react";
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

test("the phone's way back closes the small window on top, not the one beneath it", async () => {
  vi.stubGlobal("innerWidth", 390);
  const closeList = vi.fn();
  const closeAmount = vi.fn();
  draw(
    <Dialog open title="Distribuição de saldo" onClose={closeList}>
      <Dialog open title="Informe o valor" fullScreen={false} onClose={closeAmount} />
    </Dialog>,
  );
  window.history.back();
  await waitFor(() => expect(closeAmount).toHaveBeenCalledOnce());
  expect(closeList).not.toHaveBeenCalled();
});
