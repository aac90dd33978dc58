/*
 * Tests the user pages as a whole: the list, pre-registration, contact data, blocks, roles,
 * companies and the grids. Each test logs in as master, opens a route and acts on the screen, then
 * checks what is shown, what was requested and sometimes what the stores hold. Many hold back,
 * fail or lose an answer on purpose, so the order of `hold`, the click and the release is what is
 * being tested.
 */
import { act, cleanup } from "@testing-library/react";
import { RouterStore, UserStore } from "@trevon/core";
import {
  answer,
  button,
  choose,
  dialog,
  enter,
  fail,
  field,
  hold,
  lastRequest,
  logInAs,
  loseAnswer,
  notice,
  open,
  press,
  requests,
  rows,
  screen,
  type,
  user,
  waitFor,
  within,
  workFor,
} from "sandbox/testing";
import { adminUsersStore, sellersStore, usersStore } from "stores";
import { beforeEach, expect, test } from "vitest";
import { OfficeUserRoutes } from "./OfficeUserRoutes";

/**
 * Mounts the user routes at a path below /users: "/160" opens that user, no path opens the list.
 */
const show = (path = "") => open([{ path: "/users", component: OfficeUserRoutes }], `/users${path}`);
const grid = (name: string) => screen.findByRole("region", { name });

beforeEach(() => enter("master"));

test("only a vendor of the platform's realm lists everybody, and only some roles open a user", async () => {
  show();
  // Collects the distinct values of the fifth column, the realm, over the rows on the screen.
  const apps = async () => new Set((await rows()).map((row) => row[4]));
  expect((await apps()).size).toBeGreaterThan(1);
  expect(screen.getAllByLabelText("Detalhes")).toHaveLength(25);
  act(() => workFor("Brantel"));
  await waitFor(async () => expect([...(await apps())]).toEqual(["brantel"]));

  await logInAs("admin");
  show();
  // Waits for the rows first; on a grid still loading, the missing buttons would prove nothing.
  await rows();
  expect(screen.queryByLabelText("Detalhes")).toBeNull();
});

test("a pre-registration needs a digit, pads the CPF and tells of a duplicate", async () => {
  show("/add");
  await choose("Realm", "Vek Premia");
  // The first text has no digit at all and the second holds two CPFs, 22 digits; both keep the
  // button disabled.
  for (const text of ["abc", "100.000.001-08 100.000.002-80"]) {
    await type("CPF do usuário", text);
    expect((await button("Cadastrar Usuário")).disabled).toBe(true);
  }
  // The separator is dropped and the four digits are filled up with seven zeros to the eleven of a
  // CPF: 00000001234.
  await type("CPF do usuário", "1.234{Enter}");
  expect(await notice()).toBe("Sucesso ao cadastrar o usuário!");
  expect((await lastRequest("users/register")).body).toMatchObject({ realm: "vek", cpf: "00000001234" });
  // The same CPF is sent a second time, and now it exists.
  await press("Cadastrar Usuário");
  expect(await notice()).toBe("Houve erro no cadastro. Código: 422 Já existe um usuário com este CPF.");
});

test("a user without seller and account asks for nobody's sales and transactions", async () => {
  const { unmount } = show("/160");
  // Once this request has gone out the page is loading its data, so the calls missing below are
  // left out and not merely late.
  await lastRequest("award-exchanges");
  expect(screen.getAllByText("Cadastro como vendedor não encontrado")).toHaveLength(2);
  for (const call of ["sales", "transactions/*", "custom-stores", "campaign-users/internal-available"]) {
    expect(requests(call)).toEqual([]);
  }

  // Emptying the working model while the page is open makes it open user 160 again; leaving the
  // page must empty it for good.
  act(() => usersStore.assign({ workingModel: null }));
  await waitFor(() => expect(usersStore.workingModel?.id).toBe(160));
  unmount();
  expect(usersStore.workingModel).toBeNull();
});

test("contact fields are checked, and show a new value once it is accepted", async () => {
  show("/160");
  const save = async (label: string, text: string) => type(label, `${text}{Enter}`, await dialog());
  await user.click(await screen.findByText("CPF não cadastrado"));
  // Nine digits are too few for a CPF.
  await save("CPF", "123.456.789");
  await screen.findByText(/O cpf informado não é válido/);
  await save("CPF", "12345678909");
  await screen.findByText("123.456.789-09");

  await user.click(screen.getByText(/@exemplo/));
  await save("E-mail", "a@b..c");
  await screen.findByText("O e-mail informado não é válido");
  // The one request is the accepted CPF: the short CPF and the malformed address were refused
  // without asking the server.
  expect(requests("PATCH users/160")).toHaveLength(1);
  // Well formed, so it passes the check on the screen and is turned down because it is already
  // registered.
  await save("E-mail", "marina.alves@exemplo.com.br");
  await screen.findByText("O email inserido já está cadastrado");
  // While the save is held, further typing must not alter the field, or it would differ from what
  // was sent.
  const release = hold("PATCH users/160");
  await save("E-mail", "nova@intranet");
  await user.keyboard(".br");
  expect((await field("E-mail", await dialog())).value).toBe("nova@intranet");
  release();
  await screen.findByText("nova@intranet");

  await user.click(screen.getByText(/^\(\d\d\)/));
  await save("Telefone", "(11) 98765-4321");
  await screen.findByText("(11) 98765-4321");
  // The mask is taken off before sending: "(11) 98765-4321" goes out as eleven digits.
  expect((await lastRequest("PATCH users/160")).body).toEqual({
    mobile: "11987654321",
    mobileVerified: true,
  });
});

test("the name of the mother begins the details of a user who has none", async () => {
  show("/14");
  await user.click(await screen.findByText("Nome não cadastrado"));
  await type("Nome Mãe", "Ana Luz{Enter}", await dialog());
  await screen.findByText("Ana Luz");
  // Reads the record through another store than the page's, so the name must have been saved and
  // not just drawn.
  expect((await adminUsersStore.find(14)).g("userDetail.motherName")).toBe("Ana Luz");
});

test("only a master edits contact data, and nobody under an administrative login", async () => {
  // Counts the buttons in the list of contact data; they are the fields that open for editing.
  const shown = async () => {
    show("/160");
    const panel = (await screen.findByText("Pontos disponíveis:")).closest("dl")!;
    return within(panel).queryAllByRole("button").length;
  };
  expect(await shown()).toBeGreaterThan(3);
  UserStore.loggedInstance!.set({ adminLogin: true });
  // Removes the first page, so that the next search by text finds one panel and not two.
  cleanup();
  expect(await shown()).toBe(0);
  await logInAs("admin");
  expect(await shown()).toBe(0);
});

test("who is not offered the way to a user's page cannot give access there, not even to himself", async () => {
  await logInAs("admin");
  show(`/${UserStore.logged!.id}`);
  // This switch shows that the page has been drawn before the absence of the others is checked.
  await field("Acesso habilitado");
  expect(screen.queryByLabelText("Acesso administrativo")).toBeNull();
  expect(screen.queryByText("Dados do Administrador")).toBeNull();
});

test("block changes wait for each other, and a refused one goes back", async () => {
  show("/1");
  const [store, payment] = [await field("Bloquear troca de loja"), await field("Bloquear pagamento")];
  const release = hold("PATCH sellers/*");
  await user.click(store);
  await lastRequest("PATCH sellers/*");
  await user.click(payment);
  // Both switches show their new state at once, although the first PATCH is held and no second
  // read of the sellers has begun.
  expect([store.checked, payment.checked, requests("GET sellers").length]).toEqual([true, true, 1]);
  // Set before the release, so that the failure meets the change still waiting in line.
  await fail("GET sellers", "Fora do ar");
  release();
  expect(await notice()).toBe("Fora do ar");
  // The store block was written and stays on; just the payment block goes back.
  expect([store.checked, payment.checked]).toEqual([true, false]);
});

test("a change that waits for its turn is not made in the name of the next user", async () => {
  show("/1");
  const release = hold("PATCH sellers/*");
  await user.click(await field("Bloquear troca de loja"));
  // This second change waits behind the held one, and is still waiting when the login changes.
  await user.click(await field("Bloquear validação"));
  await logInAs("admin");
  release();
  // Lets the line of changes run out; checked any earlier, the empty list of requests would prove
  // nothing.
  await waitFor(() => expect(sellersStore.isWriting()).toBe(false));
  expect(requests("PATCH sellers/*")).toEqual([]);
});

test("a declined role gives way to the one last confirmed, a refused one is asked again; a double click removes one company", async () => {
  show("/3");
  const profile = "Selecione o Perfil de Acesso";
  await screen.findByText("Administrador Master");
  await choose(profile, "Suporte N1");
  // The dialog previews the menu that the new role gives, here as the joined text of its entries.
  expect((await dialog()).getByRole("navigation").textContent).toContain("GerenciarUsuáriosLojas");
  await fail("POST users/3/role/4", "Fora do ar");
  await press("Sim", await dialog());
  expect(await notice()).toBe("Fora do ar");
  // The dialog is still open after the refusal, so the same answer sends the request again.
  await press("Sim", await dialog());
  // Two requests: the refused one and its repetition.
  await waitFor(() => expect(requests("POST users/3/role/4")).toHaveLength(2));
  // The panel comes and goes with this switch.
  await user.click(await field("Acesso administrativo"));
  await waitFor(() => expect(screen.queryByText("Dados do Administrador")).toBeNull());
  await user.click(await field("Acesso administrativo"));
  await screen.findByText("Suporte N1");
  await choose(profile, "Marketing");
  await press("Não", await dialog());
  // Falls back to the role confirmed a moment ago, not to "Administrador Master", with which the
  // page was opened.
  expect((await screen.findByRole("combobox", { name: profile })).textContent).toBe("Suporte N1");

  await user.dblClick(screen.getByText("Remover Lojas Tamandi").parentElement!);
  // The removal must also reach the merchants of the logged user, not just the chips on the page.
  await waitFor(() => expect(UserStore.logged?.merchants).toEqual([]));
  // The second click of the pair must not send a second removal.
  expect(requests("users/3/company/*")).toHaveLength(1);
  await press("Adicionar Fornecedor");
  const row = (await (await dialog()).findByText("Casa Verano")).closest("tr")!;
  await press("Editar", within(row));
  await screen.findByText("Remover Casa Verano");
});

test("after a lost answer the chips show what is stored, also after a change that was answered", async () => {
  // The list may hold a row from before a change in the company selector's dialog.
  adminUsersStore.reset([adminUsersStore.build({ id: 3, isOfficeUser: true })]);
  show("/3");
  // The caption sits inside the chip, so the click goes to its parent.
  const remove = async (name: string) =>
    user.click((await screen.findByText(`Remover ${name}`)).parentElement!);
  const isShown = (name: string) => screen.queryByText(`Remover ${name}`) !== null;
  await remove("Lumora");
  await waitFor(() => expect(isShown("Lumora")).toBe(false));
  // From here the removal's answer gets lost, so the page cannot know from it whether the company
  // is gone.
  loseAnswer("users/3/company/*");
  await remove("Vek Eletro");
  expect(await notice()).toContain("pode ter sido concluído");
  // The chips agree with what is stored: the company whose removal went unanswered is gone and the
  // other one remains.
  expect([isShown("Vek Eletro"), isShown("Vek Trade")]).toEqual([false, true]);
  expect(UserStore.logged?.vendors?.map(({ company }) => company?.name)).not.toContain("Vek Eletro");

  // As the company selector does.
  act(() => usersStore.assign({ workingModel: null }));
  // The page opens the user again by itself and still has the companies, in spite of the bare row
  // put in the list above.
  await screen.findByText("Remover Vek Trade");
});

test("who comes back waits for all that an earlier visit has changed, and then sees it", async () => {
  // Goes to the list and waits for its rows, so that the user's page is really left before the
  // next one opens.
  const leave = async (page: string) => {
    RouterStore.push("/users");
    await rows();
    RouterStore.push(page);
  };
  show("/3");
  const chip = () => screen.findByText("Remover Lumora");
  // Holds the read, not the removal: the company may already be gone on the server while the page
  // still has old data.
  const releaseRead = hold("GET users/admin");
  await user.click((await chip()).parentElement!);
  await leave("/users/3");
  // On return the old chip is still there but disabled, so it cannot be removed twice.
  expect((await chip()).closest(".Mui-disabled")).not.toBeNull();
  releaseRead();
  await waitFor(() => expect(screen.queryByText("Remover Lumora")).toBeNull());
  expect(requests("users/3/company/*")).toHaveLength(1);

  await leave("/users/4");
  // Holds the first of two changes; the second is still in line when the page is left.
  const releaseFirst = hold("PATCH users/4");
  await user.click(await field("Acesso habilitado"));
  await user.click(await field("Acesso administrativo"));
  await leave("/users/4");
  expect((await field("Acesso administrativo")).disabled).toBe(true);
  releaseFirst();
  // The switch ends unchecked, so the page has waited for the second change as well, not just for
  // the one that was held.
  await waitFor(async () => expect((await field("Acesso administrativo")).checked).toBe(false));
});

test("only the rejection of a running campaign can be cancelled", async () => {
  // Builds a rejected participation in an enabled campaign; the two differ in id and end date
  // alone.
  const rejected = (id: number, campaignEnd: string) => ({
    id,
    campaignUserStatusId: 3,
    campaign: { internalName: `Campanha ${id}`, enabled: true, campaignEnd },
  });
  answer("GET campaign-users", [rejected(1, "2020-01-01T00:00:00Z"), rejected(2, "2999-01-01T00:00:00Z")]);
  show("/2");
  await user.click(await screen.findByText("Campanha 1"));
  expect(await notice()).toMatch(/^Apenas campanhas atualmente ativas/);
  // Both rows show the managers' text, since the answers carry no `availableToManagers` for this
  // user's campaigns.
  expect(screen.getAllByText("Aceite não necessário")).toHaveLength(2);
  await user.click(screen.getByText("Campanha 2"));
  await press("Sim", await dialog());
  const { path, body } = await lastRequest("PATCH campaign-users/*");
  expect(path).toBe("campaign-users/2");
  // Cancelling sets both status ids back to 1 and clears the reason.
  expect(body).toEqual({ campaignUserStatusId: 1, campaignUserStatusDetailId: 1, rejectionReason: null });
});

test("an e-mail is resent to the address that is picked", async () => {
  const exchange = (id: number, awardId: number) => ({
    id,
    awardOption: { award: { id: awardId, awardInput: { key: "EMAIL" }, awardMethod: { key: "GIFTTY" } } },
  });
  // Three kinds of exchange share the grid, and the requests below show that the button belongs to
  // exchange 7.
  answer("GET award-exchanges", [exchange(7, 112), exchange(8, 20), { id: 9, customExchange: { price: 5 } }]);
  // This first answer sends nothing yet: it offers two addresses to pick from.
  answer("award-exchanges/resend-invoice", { code: "EMAIL_CHANGE", value: ["a@b.c", "d@e.f"] });
  show("/6");
  await press("Resend E-mail", within(await grid("Trocas")));
  const other = await screen.findByText("d@e.f");
  // Replaced before the click, because the second request must succeed instead of offering the
  // choice again.
  answer("award-exchanges/resend-invoice", {});
  await user.click(other);
  expect(await notice()).toBe("E-mail enviado com sucesso");
  // The same exchange is asked for twice, and the second time with the picked address.
  expect(requests("award-exchanges/resend-invoice").map(({ body }) => body)).toEqual([
    { awardExchangeId: 7 },
    { awardExchangeId: 7, selectedEmail: "d@e.f" },
  ]);
});

test("the next user's page never shows the one before", async () => {
  show("/1");
  // Waits for the first user's cards, so that there is something that could be left over.
  await rows(await grid("Cartões"));
  // With the cards of user 6 held back, the page is caught at the moment when old rows would still
  // show.
  const release = hold("GET user-cards");
  act(() => RouterStore.push("/users/6"));
  await screen.findByText("Lucas Andrade Pinto");
  // Neither the first user's name nor the start of a card number may remain anywhere in the
  // document.
  expect(document.body.textContent).not.toMatch(/Marina|5094 \*/);
  release();
});
