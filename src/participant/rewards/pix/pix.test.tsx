/*
 * Walks through the Pix screen as a participant would, with the answers of the backend set by each
 * test. Covered are the change of a key with failures on the way, an answer that hides a failure,
 * the screen as a step of a longer walk, and an administrative login.
 */
import { UserStore } from "@trevon/core";
import {
  answer,
  button,
  draw,
  enter,
  fail,
  lastRequest,
  notice,
  press,
  requests,
  screen,
  user,
  waitFor,
} from "sandbox/testing";
import { expect, test, vi } from "vitest";
import { PixScreen } from "./PixScreen";
import { keyText, storedPixData } from "./pixKey";

const pick = async (name: RegExp) => user.click(await screen.findByRole("radio", { name }));

// Eleven bare digits are a CPF; a phone number is told apart by its plus sign and country code, an
// e-mail by its letters.
test.each([
  ["01234567890", "CPF - 012.345.678-90"],
  ["+5511987654321", "Celular - (11) 98765-4321"],
  ["ana@luz.com", "E-mail - ana@luz.com"],
])("the key %s reads %s", (key, text) => {
  expect(keyText(key)).toBe(text);
});

test("a new key counts only once it is saved", async () => {
  await enter("seller");
  draw(<PixScreen />);
  await press("Alterar Pix");
  // The key in use is marked from the start, and it cannot be chosen again.
  expect((await button("Continuar")).disabled).toBe(true);
  await pick(/^CPF/);
  await fail("users/get-pix-key-info", { status: 404 });
  await press("Continuar");
  expect(await notice()).toBe("Chave inexistente, selecione outra chave.");

  // The CPF is still picked after the refusal, so a second press is enough to look it up.
  await press("Continuar");
  await button("Salvar");
  // Going back in the browser leads from the account to the radios and does not leave the screen.
  window.history.back();
  await press("Continuar");
  await fail("PATCH user-details/*", "Fora do ar");
  await press("Salvar");
  expect(await notice()).toBe("Fora do ar");
  // The failed save must leave the former key in force.
  expect(storedPixData()?.chave).toBe("marina.alves@exemplo.com.br");

  await press("Salvar");
  await screen.findByText("Chave Pix cadastrada com sucesso!");
  const { body } = await lastRequest("PATCH user-details/*");
  // The bank's data are saved along with the key, all in one text.
  expect(JSON.parse(body.pixData)).toMatchObject({ chave: "10000000108", bankName: "Banco do Brasil" });
  expect(storedPixData()?.chave).toBe("10000000108");
  screen.getByText("Sua chave Pix atual é:");
  screen.getByText("CPF - 100.000.001-08");
});

test("a failure of the bank that comes as an answer is no key", async () => {
  await enter("manager");
  answer("users/get-pix-key-info", { code: "ECONNREFUSED" });
  // Written with signs and spaces, to show that the request carries the bare number.
  UserStore.loggedInstance?.set({ mobile: "+55 (11) 98765-4321" });
  draw(<PixScreen />);
  await pick(/^Celular/);
  await press("Continuar");
  expect((await lastRequest("users/get-pix-key-info")).body).toEqual({ key: "+5511987654321" });
  expect(await notice()).toBe("Estamos com um problema no momento. Por favor, tente mais tarde");
});

test("as a step, doing without PIX asks no bank and leads on", async () => {
  await enter("manager");
  const handleChangeStep = vi.fn();
  draw(<PixScreen handleChangeStep={handleChangeStep} />);
  await pick(/Não quero/);
  // Both steps name their button "Próximo". The second click must not confirm the step that has
  // just appeared, which is why one more press follows.
  await user.dblClick(await button("Próximo"));
  await screen.findByText("Você escolheu não usar o Pix");
  await press("Próximo");
  await waitFor(() => expect(handleChangeStep).toHaveBeenCalledOnce());
  expect(requests("users/get-pix-key-info")).toEqual([]);
  // Within a walk the next step takes the place of the success notice.
  expect(screen.queryByRole("alertdialog")).toBeNull();
});

test("an administrative login cannot save a key", async () => {
  await enter("manager");
  UserStore.loggedInstance!.set({ adminLogin: true });
  draw(<PixScreen />);
  await pick(/^CPF/);
  await press("Continuar");
  // The lookup is open to this login; only the saving is closed.
  expect((await button("Salvar")).disabled).toBe(true);
});
