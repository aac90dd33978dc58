/*
 * Checks who gets to see the content of the dialog and when it lets go of the user it has loaded.
 * A stubbed fetch supplies the user, and the real users store shows which record is being worked
 * on.
 */
import { act, render, screen } from "@testing-library/react";
import { usersStore } from "stores";
import { afterEach, expect, test, vi } from "vitest";
import ModalVendorInfo from ".";

/**
 * Answers any request with user 3, whose roles come in the given order.
 */
const answer = (...roles: number[]) =>
  vi.stubGlobal("fetch", async () => Response.json([{ id: 3, roles: roles.map((id) => ({ id })) }]));
afterEach(() => vi.unstubAllGlobals());

const REFUSAL = "Este usuário não é Administrador do sistema!";

test("a system administrator gets the panel; closing lets go of the record", async () => {
  // The order matters: role 1 comes first here, and the table below has it second and expects a
  // refusal.
  answer(1, 5);
  const draw = (open: boolean) => (
    <ModalVendorInfo open={open} adminUserId={3}>
      Painel
    </ModalVendorInfo>
  );
  const { rerender } = render(draw(true));
  await screen.findByText("Painel");
  expect(usersStore.workingModel?.id).toBe(3);
  rerender(draw(false));
  expect(usersStore.workingModel).toBeNull();
});

test("it closes rather than edit the user of a page that has opened behind it", async () => {
  answer(1);
  const onClose = vi.fn();
  render(
    <ModalVendorInfo open adminUserId={3} onClose={onClose}>
      Painel
    </ModalVendorInfo>,
  );
  await screen.findByText("Painel");
  expect(onClose).not.toHaveBeenCalled();
  // Another record in the shared store stands for the page behind. The panel must go, and onClose
  // must be called a single time.
  act(() => usersStore.init({ id: 4 }));
  expect(screen.queryByText("Painel")).toBeNull();
  expect(onClose).toHaveBeenCalledOnce();
});

// The stubs are wrapped in functions because they must be set inside each test: afterEach removes
// them again.
test.each([
  ["another first role", () => answer(5, 1), 3],
  ["a failure", () => vi.stubGlobal("fetch", () => Promise.reject(new Error())), 3],
  ["no user", () => answer(1), undefined],
])("%s ends in a refusal", async (_, prepare, id) => {
  prepare();
  render(
    <ModalVendorInfo open adminUserId={id}>
      Painel
    </ModalVendorInfo>,
  );
  await screen.findByText(REFUSAL);
  expect(screen.queryByText("Painel")).toBeNull();
});
