/*
 * Takes one dialog from an empty form through a mismatch and a refusal to success, each step
 * relying on the texts that the step before left in the fields.
 */
import { createRef } from "react";
import { draw, enter, field, press, requests, screen, type, waitFor } from "sandbox/testing";
import { expect, test } from "vitest";
import ChangePassword from ".";

test("the window stays, with what was typed, until the password is changed", async () => {
  await enter("seller");
  const dialog = createRef<{ open: () => void }>();
  draw(<ChangePassword ref={dialog} />);
  dialog.current?.open();
  await press("Salvar Alteração");
  screen.getByText("Você precisa digitar sua senha atual");
  screen.getByText("Você não escolheu uma nova senha");

  await type("Digite sua atual", "errada");
  await type("Digite uma nova senha", "segredo123{Enter}");
  screen.getByText("Essa senha não está igual a anterior");
  // The mismatch is caught in the form, so nothing has been sent yet.
  expect(requests("users/change-password")).toEqual([]);
  await type("Confirme a nova senha", "segredo123{Enter}");
  await screen.findByText("A senha atual está incorreta");

  // Only the current password is typed again; this succeeds only if both new ones survived the
  // refusal.
  await type("Digite sua atual", "lumora123{Enter}");
  await waitFor(() => expect(screen.queryByRole("dialog")).toBeNull());
  dialog.current?.open();
  expect((await field("Digite uma nova senha")).value).toBe("");
});
