/*
 * Opens the company menu as a master user and works it by keyboard, to check that Enter chooses
 * nothing before something is typed.
 */
import { draw, enter, press, screen, user } from "sandbox/testing";
import { expect, test, vi } from "vitest";
import MultListSelect from ".";

test("a company is chosen by its letters and Enter, and none by a second Enter on the button", async () => {
  await enter("master", { company: "Brantel" });
  const onChange = vi.fn();
  const companies = ["Aurik", "Brantel"].map((name, id) => ({ id, company: { name } }));
  draw(<MultListSelect options={{ Fornecedor: companies }} onChange={onChange} />);
  await press(/Brantel/);
  await screen.findByRole("option", { name: "Aurik" });
  // With an empty search no option is highlighted, so Enter finds nothing to choose; typing "au"
  // then highlights Aurik.
  await user.keyboard("{Enter}");
  expect(onChange).not.toHaveBeenCalled();
  await user.keyboard("au{Enter}");
  expect(onChange.mock.lastCall?.[1]).toMatchObject({ name: "Aurik" });
});
