/*
 * Checks on the products store that leaving a `RecordPage` drops unsaved edits, and that a reload
 * or another record replaces what was shown.
 */
import { button, draw, enter, press, requests, screen } from "sandbox/testing";
import { productsStore } from "stores";
import { beforeEach, expect, test } from "vitest";
import RecordPage from ".";

beforeEach(async () => {
  await enter("master");
  await productsStore.all();
});

const page = (id: number) => (
  <RecordPage store={productsStore} id={id}>
    {(product, reload) => (
      <button type="button" onClick={reload}>
        {product.g("name")}
      </button>
    )}
  </RecordPage>
);

test("an abandoned edit does not stay in the row of the list", async () => {
  const row = productsStore.at(0)!;
  const name = row.g("name");
  const { unmount } = draw(page(row.id));
  await button(name);
  row.s("name", "Rascunho");
  unmount();
  expect(row.g("name")).toBe(name);
  expect(requests("products")).toHaveLength(1);
});

test("it loads again in place, and never shows the record before", async () => {
  const [first, second] = productsStore.models;
  const { rerender } = draw(page(first!.id));
  // Saves through a model built apart from the page; the press then calls `reload`, which asks for
  // the record anew.
  await productsStore.build({ id: first!.id }).save({ name: "Outro nome" });
  await press(first!.g("name"));
  await button("Outro nome");

  rerender(page(second!.id));
  // Looked up right after the rerender, without waiting, so the earlier record may not show even
  // while the next one loads.
  expect(screen.queryByText("Outro nome")).toBeNull();
  await button(second!.g("name"));
});
