import { cleanup, fireEvent, render, screen } from "@testing-library/react";
import { afterEach, expect, test, vi } from "vitest";
import TextField from ".";

afterEach(cleanup);

test.each([
  [null, ""],
  [0, ""],
  ["0", "0"],
])("a value of %o shows as %o, and the new text is reported with the name", (value, shown) => {
  const onChange = vi.fn();
  render(<TextField label="Valor" name="reward" value={value} onChange={onChange} />);
  const input = screen.getByLabelText<HTMLInputElement>("Valor");
  expect(input.value).toBe(shown);
  fireEvent.change(input, { target: { value: "São João" } });
  expect(onChange).toHaveBeenCalledWith("São João", "reward");
});
