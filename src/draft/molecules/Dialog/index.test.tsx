/*
 * Checks when the window calls `onClose`: on a click beside it, and on the phone's way back with
 * one window on top of another. Both tests draw open windows with spies for `onClose` and count
 * the calls.
 */
import { fireEvent, waitFor } from "@testing-library/react";
import { AppStore } from "@trevon/core";
import { draw, screen } from "sandbox/testing";
import { expect, test, vi } from "vitest";
import Dialog from ".";

test.each([
  [1, 1],
  [2, 0],
])("click number %i in a row beside the window closes it %i times", (detail, times) => {
  // Material UI closes on a backdrop click only if the mouse went down there too, so both events
  // are fired.
  const onClose = vi.fn();
  draw(<Dialog open title="Pagamento recusado" onClose={onClose} />);
  const beside = screen.getByRole("dialog").parentElement!;
  fireEvent.mouseDown(beside, { detail });
  fireEvent.click(beside, { detail });
  expect(onClose).toHaveBeenCalledTimes(times);
});

test.each([390, 844])(
  "on a phone %i px wide, its way back closes the small window on top, not the one beneath it",
  async (width) => {
    vi.stubGlobal("innerWidth", width);
    Object.assign(AppStore.device, { isMobile: true });
    const closeList = vi.fn();
    const closeAmount = vi.fn();
    draw(
      <Dialog open title="Distribuição de saldo" onClose={closeList}>
        <Dialog open title="Informe o valor" fullScreen={false} onClose={closeAmount} />
      </Dialog>,
    );
    // The browser goes back asynchronously, hence the wait; checking the lower window first would
    // prove nothing.
    window.history.back();
    await waitFor(() => expect(closeAmount).toHaveBeenCalledOnce());
    expect(closeList).not.toHaveBeenCalled();
  },
);
