/*
 * Walks through one cancelled and one applied choice, starting from a default of 60 days and no
 * default order.
 */
import { fireEvent, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import DateFilter from ".";

test("reports what was applied and forgets what was cancelled", async () => {
  const user = userEvent.setup();
  const onChange = vi.fn();
  render(<DateFilter defaultValue={{ dateFilter: 60 }} onChange={onChange} />);
  const days = () => screen.getByRole<HTMLInputElement>("slider", { name: /periodo/ });

  await user.click(screen.getByRole("button", { name: "Filtrar" }));
  fireEvent.change(days(), { target: { value: 90 } });
  await user.click(screen.getByRole("button", { name: "Cancelar" }));
  expect(onChange).not.toHaveBeenCalled();

  // Waits until the button can be found by role again after the window closes.
  await user.click(await screen.findByRole("button", { name: "Filtrar" }));
  // The cancelled 90 must not survive into the second opening.
  expect(days().value).toBe("60");
  fireEvent.change(days(), { target: { value: 90 } });
  await user.click(screen.getByRole("radio", { name: "Mais antigos primeiro" }));
  await user.click(screen.getByRole("button", { name: "Aplicar filtro" }));
  // Comparing the whole list of calls also proves that applying reports exactly once.
  expect(onChange.mock.calls).toEqual([[{ dateFilter: 90, order: "asc" }]]);
});
