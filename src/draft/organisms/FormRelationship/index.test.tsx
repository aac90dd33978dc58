/*
 * Runs the relationship form against two real collections instead of mocks, and reads the result
 * from the working record.
 */
import { render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { Collection } from "@trevon/core";
import { expect, test } from "vitest";
import FormRelationship from ".";

class Targets extends Collection {
  url = () => "targets";
}

test("adds copies of the entry and removes the one whose button was pressed", async () => {
  const user = userEvent.setup();
  const targets = new Targets();
  const products = new Targets();
  targets.init({ products: [{ name: "Chip" }, { name: "Recarga" }] });
  products.init({ name: "Cabo" });
  // A function, since the list has to be read anew after each step.
  const names = () => targets.workingModel!.get("products").map(({ name }: any) => name);
  render(<FormRelationship primaryModel={targets} secondaryModel={products} relationName="products" />);

  await user.click(screen.getByRole("button", { name: "Incluir" }));
  // Changing the source after adding shows that the list holds a copy: it keeps Cabo, not Capa.
  products.workingModel!.set({ name: "Capa" });
  expect(names()).toEqual(["Chip", "Recarga", "Cabo"]);

  await user.click(screen.getAllByRole("button", { name: "Delete" })[1]!);
  await user.click(screen.getAllByRole("button", { name: "Delete" })[0]!);
  // The entry was added when the list had two others, so its index is 2; removing those does not
  // renumber it.
  expect(targets.workingModel!.get("products")).toEqual([{ name: "Cabo", index: 2 }]);
});
