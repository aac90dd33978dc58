/*
 * Places the picker in a small payment form and replaces an earlier choice by typing. It checks
 * that a text which settles on one vendor pays that one, and that any other text ends the old
 * choice and holds the form back.
 */
import { render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { useState } from "react";
import { expect, test, vi } from "vitest";
import AutoCompleteSingle from ".";

/**
 * "Vek" also begins "Vek Trade", so "ve" fits two vendors.
 */
const vendors = ["Aurik", "Brantel", "Vek", "Vek Trade"].map((label, value) => ({ value, label }));

function Payment({ onPay }: { onPay: (payer?: string) => void }) {
  const [payer, setPayer] = useState<string>();
  const handleSubmit = (event: { preventDefault(): void }) => {
    event.preventDefault();
    onPay(payer);
  };
  return (
    <form onSubmit={handleSubmit}>
      <AutoCompleteSingle
        label="Fornecedor"
        suggestions={vendors}
        onChange={(option) => setPayer(option?.label)}
      />
      <output>{payer}</output>
      <button type="submit">Pagar</button>
    </form>
  );
}

// A single match, Enter on the first match, or a full name with a stray space each make a choice;
// an ambiguous or unknown text makes none.
test.each([
  ["bran", "Brantel"],
  ["ve{Enter}", "Vek"],
  ["vek ", "Vek"],
  ["ve", undefined],
  ["Orvalho", undefined],
])("typed over another vendor, %o makes %s pay", async (typed, payer) => {
  const onPay = vi.fn();
  render(<Payment onPay={onPay} />);
  const field = screen.getByRole("combobox") as HTMLInputElement;
  await userEvent.type(field, "aurik{Enter}");
  expect(screen.getByRole("status").textContent).toBe("Aurik");
  // The selection from 0 to 5 covers "Aurik", so the typing replaces it.
  await userEvent.type(field, typed, { initialSelectionStart: 0, initialSelectionEnd: 5 });
  expect(onPay).not.toHaveBeenCalled();

  await userEvent.click(screen.getByRole("button", { name: "Pagar" }));
  expect(onPay.mock.calls).toEqual(payer ? [[payer]] : []);
  expect(field.value).toBe(payer ?? typed);
  expect(screen.getByRole("status").textContent).toBe(payer ?? "");
});
