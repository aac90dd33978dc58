/*
 * Drives `MyStore` the way a manager does, by pressing, typing and reading, while helpers from
 * `sandbox/testing` decide how requests are answered. `give` enters one employee's amount; to
 * send, a test then confirms twice, first in the footer and then in the question. The last test
 * calls `splitEqually` directly and draws nothing.
 */
import { act } from "@testing-library/react";
import { UserStore } from "@trevon/core";
import { observer } from "mobx-react-lite";
import {
  answer,
  dialog,
  draw,
  enter,
  fail,
  loseAnswer,
  notice,
  press,
  screen,
  user,
  waitFor,
} from "sandbox/testing";
import { expect, test } from "vitest";
import MyStore from ".";
import { splitEqually } from "./shares";

/**
 * An observer that reads the manager from `UserStore` at each render, so a balance set there
 * reaches the component as a new prop.
 */
const Panel = observer(() => <MyStore storeManager={UserStore.logged!.storeManager!} />);

async function give(name: string, amount: string) {
  await press(`Informar o valor de ${name}`);
  await user.type(await screen.findByLabelText("Valor"), `${amount}{Enter}`);
}

test("a manager hands the store's balance out, also after the phone was turned", async () => {
  await enter("manager");
  const { unmount } = draw(<Panel />);
  await user.click(screen.getByRole("button", { name: /3\.000.*Distribuir/ }));
  await give("Marina Duarte Alves", "1000,5");
  // Of 3000, the first amount leaves 1999.5, so this one is too high by a single centavo.
  await give("Juliana Mendes Tavares", "1999,51");
  await screen.findByText("Valor maior que o saldo disponível");
  await press("Cancelar");
  await give("Juliana Mendes Tavares", "1999,5");

  // The first transfer fails plainly, after which the amounts must still be there.
  await fail("stores/transfer");
  await press("Confirmar");
  await press("Confirmar", await dialog());
  await screen.findByText("Não foi possível distribuir o saldo. Tente novamente.");
  await press("Ok");

  // Drawing the panel anew loses all component state. No amount is entered again below, so the
  // question can name them only because the store kept them.
  unmount();
  draw(<Panel />);
  await press(/Distribuir/);
  await press("Confirmar");
  const question = await dialog();
  question.getByText("1.000,5 para Marina");
  question.getByText(/saldo de sua empresa será de 0$/);
  await press("Confirmar", question);
  await screen.findByText("Distribuição de saldo realizada com sucesso!");
  await press("OK");
  await screen.findByRole("button", { name: /empresa\s*0\s*Distribuir/ });
});

test("managers see at once what they give to themselves", async () => {
  await enter("manager");
  const { id, name, cpf, account } = UserStore.logged!;
  const before = account!.currentBalance;
  // Makes the manager the only employee in the list, so the transfer goes to the manager's own
  // account.
  answer("stores/list-user", [{ id, name, cpf, accountId: account!.id }]);
  draw(<Panel />);
  await press(/Distribuir/);
  await give(name, "10");
  await press("Confirmar");
  await press("Confirmar", await dialog());
  await screen.findByText("Distribuição de saldo realizada com sucesso!");
  // The own balance comes with a separate read after the transfer, hence the waiting.
  await waitFor(() => expect(UserStore.logged!.account!.currentBalance).toBe(before + 10));
});

test("after a lost answer the manager sees what is left, and nothing that could go out twice", async () => {
  await enter("manager");
  draw(<Panel />);
  await press(/Distribuir/);
  await give("Marina Duarte Alves", "1000");
  loseAnswer("stores/transfer");
  await press("Confirmar");
  await press("Confirmar", await dialog());
  expect(await notice()).toMatch(/pode ter sido concluído/);
  // The balance fell from 3000 to 2000, so the transfer did go through although its answer was
  // lost. The second confirmation must therefore find no amounts left.
  await (await dialog()).findByText("2.000");
  await press("Confirmar");
  (await dialog()).getByText(/^Não foram selecionados valores/);
});

test("amounts that the balance no longer covers can be taken back", async () => {
  await enter("manager");
  draw(<Panel />);
  await press(/Distribuir/);
  await give("Marina Duarte Alves", "2000");
  await give("Juliana Mendes Tavares", "1000");
  const { storeManager } = UserStore.logged!;
  // Only 100 is left against 3000 given out. Marina's amount has to go back to zero before
  // Juliana's can be set to the full 100.
  const account = { ...storeManager!.account, currentBalance: 100 };
  act(() => UserStore.loggedInstance?.set({ storeManager: { ...storeManager, account } } as object));
  await give("Marina Duarte Alves", "0");
  await give("Juliana Mendes Tavares", "100");
  await press("Confirmar");
  (await dialog()).getByText("100 para Juliana");
});

test("equal parts never exceed the balance", () => {
  // 10000 / 3 is rounded down to 3333, which makes 9999 in all and leaves one centavo in the
  // store.
  expect(splitEqually(10_000, [{ id: 1 }, { id: 2 }, { id: 3 }])).toEqual({ 1: 3333, 2: 3333, 3: 3333 });
});
