/*
 * Builds inputs for a record in memory, edits them as a user would and checks both what they show
 * and what the record then holds.
 */
import { fireEvent, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { Model, setupForm } from "@trevon/core";
import { expect, test } from "vitest";

test("the fields show the record and write into it, also while a date is half typed", async () => {
  const record = new Model({ invoice: { code: "12", purchaseDate: "2024-05-10T03:00:00Z" } });
  const { Text, DateNative } = setupForm(record);
  render(
    <>
      <Text name="invoice.code" required />
      <DateNative
        name="invoice.purchaseDate"
        label="Data"
        render={(date) => new Date(date).toISOString().slice(0, 10)}
      />
    </>,
  );
  // The box starts with "12", so a "3" typed at its end gives "123".
  await userEvent.type(screen.getByRole("textbox"), "3");
  const date = screen.getByLabelText<HTMLInputElement>("Data");
  expect(date.value).toBe("2024-05-10");
  // The input keeps what was typed until it loses focus, so render does not run on this half-typed
  // year.
  fireEvent.change(date, { target: { value: "0020-06-01" } });
  expect(date.value).toBe("0020-06-01");
  fireEvent.change(date, { target: { value: "2024-06-01" } });
  expect(record.toJS()).toEqual({ invoice: { code: "123", purchaseDate: "2024-06-01" } });
});
