/*
 * Drives the account screens as a participant would: log in with a prepared account, open a page,
 * type and press, then check the messages shown, the requests sent and the user held in UserStore.
 * Most cases follow that order, because the pages read the logged-in user when they open. Answers
 * can be made to fail, or be held back until a release function is called, which lets a test act
 * while a request is still under way. Changes made directly on UserStore.loggedInstance set up a
 * situation and are not themselves under test.
 */
import { cleanup } from "@testing-library/react";
import { RouterStore, UserStore, whenReadAgain } from "@trevon/core";
import dayjs from "dayjs";
import {
  answer,
  button,
  choose,
  enter,
  fail,
  field,
  hold,
  lastRequest,
  logInAs,
  notice,
  open,
  press,
  requests,
  screen,
  type,
  user,
  waitFor,
} from "sandbox/testing";
import { campaignsStore, usersStore } from "stores";
import { expect, test, vi } from "vitest";
import { MyAccountRoutes } from "./MyAccountRoutes";
import { pisValid } from "./personal/pis";

/**
 * Mounts the account routes beside a root page that shows only "Início", so a test can recognise
 * that the account area has been left.
 */
const visit = (page = "") =>
  open(
    [
      { path: "my-account", component: MyAccountRoutes },
      { path: "/", component: () => "Início" },
    ],
    `/my-account/${page}`,
  );
const HOURS = "Carga horária de trabalho";
/**
 * Waits for the button to appear before reading its state, so a page that is still loading does
 * not count as a disabled button.
 */
const canPress = async (name = "Salvar") => !(await button(name)).disabled;
/**
 * Looks at PATCH requests only; details that are created with a POST do not show up here.
 */
const saved = async () => (await lastRequest("PATCH user-details/*")).body;
const detail = () => UserStore.logged?.userDetail;
/**
 * Presses Salvar and returns the message that follows, whether the form itself or the server
 * refused.
 */
const refusal = async () => {
  await press("Salvar");
  return notice();
};

// Each row holds the account, the realm, the labels that must be in the menu and those that must
// not.
test.each([
  [
    "seller",
    "simples",
    ["Onde trabalho", "Endereço"],
    ["FAQ", "SMS", "Pis", "Documentos", "Login administrativo"],
  ],
  ["seller", "qz", ["Minha empresa"], ["Onde trabalho"]],
  ["master", "vitrine", ["FAQ", "SMS", "Documentos", "Login administrativo"], ["Minha empresa", "Endereço"]],
])("the menu of the %s in %s", async (account, realm, shown, hidden) => {
  await enter(account, { realm });
  visit();
  // The filter keeps the labels found on the page, in table order. A missing expected label makes
  // the result shorter and a forbidden one makes it longer, so one comparison covers both lists.
  expect([...shown, ...hidden].filter((label) => screen.queryByText(label))).toEqual(shown);
});

test("a refused preference flips back, and a PIS that was only typed does not travel with it", async () => {
  await enter("seller");
  const page = visit("pis");
  // The check digit for 1234567890 is 0, so this number ending in 1 is refused.
  await type("PIS", "12345678901");
  expect(await refusal()).toBe("Número de pis inválido");
  page.unmount();

  visit();
  await fail("PATCH user-details/*", "Fora do ar");
  await user.click(await field("E-mails"));
  expect(await notice()).toBe("Fora do ar");
  // The switch was on before the click, so being on again after the failure means the change was
  // undone.
  expect((await field("E-mails")).checked).toBe(true);
  await user.click(await field("Notificações"));
  // Two requests in all: the refused e-mail switch and this one. The invalid PIS therefore never
  // caused a request.
  await waitFor(() => expect(requests("PATCH user-details/*")).toHaveLength(2));
  // Only the switched field is sent. Had the typed PIS stayed in the user's details as a pending
  // change, it would appear in this body.
  expect(await saved()).toEqual({ allowSendPush: false });
});

test("a preference can be turned while another waits for its answer", async () => {
  await enter("seller");
  visit();
  // Both clicks happen while the answer to the first is held back, so neither switch may be locked
  // or overwritten by the other's request.
  const release = hold("PATCH user-details/*");
  await user.click(await field("Notificações"));
  await user.click(await field("E-mails"));
  release();
  // Waits until no save is pending, because an early look could miss an answer that still resets a
  // value.
  await waitFor(() => expect(UserStore.loggedInstance?.userDetail.busy()).toBe(false));
  expect(requests("PATCH user-details/*")).toHaveLength(2);
  expect(detail()).toMatchObject({ allowSendPush: false, allowSendEmail: false });
});

test("the first preferences begin the details of a user who has none", async () => {
  await enter("barelyKnown");
  visit();
  // With no details yet, the first click has to create them. The second comes before that creation
  // is answered, when there is no saved record to patch.
  const release = hold("POST user-details");
  await user.click(await field("Notificações"));
  await user.click(await field("E-mails"));
  release();
  await waitFor(() => expect(detail()).toMatchObject({ allowSendPush: true, allowSendEmail: true }));
  // Reading the user again shows that both values reached the server and not just the local copy.
  await UserStore.current();
  expect(detail()).toMatchObject({ allowSendPush: true, allowSendEmail: true });
});

test("without a CPF the bank page leads to the contact data, and the way back out of both", async () => {
  await enter("seller");
  UserStore.loggedInstance?.set({ cpf: null });
  visit();
  await press("Minha conta bancária");
  await press("Cadastrar CPF");
  await field("CPF");
  // One step back from the contact data must land on the menu. If it landed on the bank page, the
  // participant, still without a CPF, would be sent round in a circle.
  RouterStore.goBack();
  await button("Desconectar da conta");
});

test("the phone's way back closes an open list, and does what follows the message of a save", async () => {
  // A narrow window stands for the phone, where the browser's back is expected to close what is
  // open before it leaves the page.
  vi.stubGlobal("innerWidth", 390);
  await enter("seller");
  visit("personal-data");
  await type("Nome do pai", "José Alves");
  await user.click(await screen.findByRole("combobox", { name: /Estado civil/ }));
  await screen.findByRole("listbox");
  // The first step back only closes the list; the form stays, with the father's name typed before
  // it still in place.
  window.history.back();
  await waitFor(() => expect(screen.queryByRole("listbox")).toBeNull());
  await press("Salvar");
  await screen.findByText("Suas informações foram alteradas com sucesso");
  expect((await saved()).fatherName).toBe("José Alves");
  // Now the success message is open, and going back has the effect of confirming it: the form is
  // left for the root page.
  window.history.back();
  await screen.findByText("Início");
});

test("a registry that does not answer is asked for the PIS once", async () => {
  await enter("seller");
  UserStore.loggedInstance?.userDetail?.set({ pis: null });
  // Three failures are prepared although one request is expected, so a repeated request would fail
  // too and show up in the count below.
  await fail({ path: "users/request-pis", status: 502, times: 3 });
  visit("work-data");
  await screen.findByText(/^Atenção: O seu PIS/);
  // Gives a second reading the chance to happen; counting straight away could pass before a repeat
  // was sent.
  await whenReadAgain();
  expect(requests("users/request-pis")).toHaveLength(1);
});

test("an administrative login changes nothing", async () => {
  await enter("seller");
  UserStore.loggedInstance?.set({ adminLogin: true });
  const menu = visit();
  expect((await field("E-mails")).disabled).toBe(true);
  // The menu is taken down first, so that the queries that follow see only the PIS page.
  menu.unmount();
  visit("pis");
  expect(await canPress()).toBe(false);
});

// The expected results agree with the usual check digit, with weights 3, 2, 9, 8, 7, 6, 5, 4, 3,
// 2. For 1234567890 the sum is 231, which leaves 0 when divided by 11 and gives digit 0. Ten nines
// give 441, remainder 1, and 11 - 1 = 10 is also written as 0. For 1203456789 the sum is 189,
// remainder 2, digit 9. Punctuation makes no difference, but a missing digit does.
test.each([
  ["123.45678.90-0", true],
  ["999.99999.99-0", true],
  ["12034567899", true],
  ["123.45678.90-1", false],
  ["123.45678.90", false],
])("the PIS %s", (pis, isValid) => expect(pisValid(pis)).toBe(isValid));

test("working hours stay in the form when they are refused, and reach the user only when saved", async () => {
  await enter("seller");
  visit("working-hour");
  // Zero and fractions, with comma or point, already disable the button, so no message is needed.
  for (const refused of ["0", "44,5", "44.5"]) {
    await type(HOURS, refused);
    expect(await canPress()).toBe(false);
  }
  // Four digits are typed but only three are kept: the value saved at the end is 168.
  await type(HOURS, "1685");
  await fail("PATCH user-details/*", "Fora do ar");
  expect(await refusal()).toBe("Fora do ar");
  // After the failed save the user still has the old 44; the typed value lives in the form alone.
  expect(detail()?.workingHours).toBe("44");
  // The second press sends what the form kept, without typing it again. Holding the answer makes
  // the waiting state visible.
  const release = hold("PATCH user-details/*");
  await press("Salvar");
  // What was typed now would be lost, with a message of success.
  expect((await field(HOURS)).closest("[inert]")).not.toBeNull();
  release();
  await button("OK");
  expect(detail()?.workingHours).toBe("168");
});

test("the page of a press that outlives its login waits for it in the next one; the stores do not", async () => {
  await enter("seller");
  visit("working-hour");
  await type(HOURS, "40");
  // This answer is never released, so the save is still open when the login changes.
  hold("PATCH user-details/*");
  await press("Salvar");
  hold("users/accept-terms");
  usersStore.rpc("accept-terms");
  await logInAs("manager");
  // The call begun by the seller must not make the store look busy to the manager.
  expect(usersStore.busy()).toBe(false);
  await logInAs("seller");
  visit("working-hour");
  // Back as the seller, the form is inert again because the earlier save has not been answered,
  // and accept-terms still counts as being written.
  expect((await field(HOURS)).closest("[inert]")).not.toBeNull();
  expect(usersStore.isWriting("accept-terms")).toBe(true);
});

test("the end of a save does not disturb who fills in the next form", async () => {
  await enter("seller");
  visit("my-address");
  // The address is still being saved when the participant moves on, so its end arrives while
  // another form is open.
  const release = hold("users/contact-data");
  await press("Salvar");
  RouterStore.push("/my-account/my-data");
  const email = await field(/^E-mail/);
  // The save is followed by a new reading of the user. Holding that too allows a look at the form
  // in the middle of it.
  const releaseUser = hold("users/current");
  release();
  await lastRequest("users/current");
  // The node found earlier must still be in the document. A form that was replaced by a loading
  // state or mounted anew would have a different field, and what was typed would be gone.
  expect(email.isConnected).toBe(true);
  releaseUser();
});

test("what is saved while the user is being read again is not taken back by the answer", async () => {
  await enter("seller");
  const { fetch } = globalThis;
  // The refresh gets its answer first, then new hours are saved, and only then is the older answer
  // handed over. The mock serves a single call, so the save inside it goes through the normal
  // fetch.
  vi.spyOn(globalThis, "fetch").mockImplementationOnce(async (...call) => {
    const answer = await fetch(...call);
    await UserStore.loggedInstance?.userDetail.save({ workingHours: "31" });
    return answer;
  });
  await UserStore.refresh();
  expect(detail()?.workingHours).toBe("31");
});

test("the admission is a day that exists and has come", async () => {
  await enter("seller");
  // In a zone three hours behind UTC this moment is still 29 February 2020. The form has to show
  // 01/03/2020, so the day is taken as written and not converted to local time.
  UserStore.loggedInstance?.userDetail.set({ admissionDate: "2020-03-01T02:00:00Z" });
  visit("admission-date");
  expect((await field("Data de admissão")).value).toBe("01/03/2020");
  // April has 30 days, so this date does not exist and the button stays disabled.
  await type("Data de admissão", "31042020");
  expect(await canPress()).toBe(false);
  // Tomorrow is a real date, so the button can be pressed and the refusal comes as a message.
  // Today, tried next, is accepted.
  await type("Data de admissão", dayjs().add(1, "day").format("DDMMYYYY"));
  expect(await refusal()).toBe("A data informada precisa ser anterior a data atual.");
  await type("Data de admissão", `${dayjs().format("DDMMYYYY")}{Enter}`);
  expect(await saved()).toEqual({ admissionDate: dayjs().format("YYYY-MM-DD") });
});

test("contact data are confirmed with the password", async () => {
  await enter("seller");
  visit("my-data");
  // Salvar opens the password question, and Enter in its field answers it.
  const confirm = async (password: string) => {
    await press("Salvar");
    await type("Senha", `${password}{Enter}`);
  };
  // Two characters are turned down inside the dialog, which stays open: the next password is typed
  // without pressing Salvar again. Three are enough to get on to the check of the data.
  await confirm("lu");
  await screen.findByText("Digite sua senha corretamente.");
  await type("Senha", "lum{Enter}");
  expect(await notice()).toBe("Nenhum dado alterado");
  await type(/E-mail/, "marina@-loja.com");
  await confirm("lum");
  expect(await notice()).toBe("Verifique o e-mail digitado");
  // A domain without a dot is accepted, as the saved value at the end shows; the one beginning
  // with a hyphen was not.
  await type(/E-mail/, "marina@loja");
  // Ten digits are one too few here; the number that passes later has eleven.
  await type(/Telefone/, "1198765432");
  await confirm("lum");
  expect(await notice()).toBe("Verifique o número de telefone digitado");
  // Everything refused so far was refused in the browser, before the update was requested.
  expect(requests("users/update-data")).toEqual([]);

  await type(/Telefone/, "11987654321");
  await confirm("errada");
  expect(await notice()).toBe("A senha está incorreta.");
  await press("Salvar");
  // The password is asked for afresh after a wrong one, and again after Cancelar below.
  expect((await field("Senha")).value).toBe("");
  // The keys go to whatever has the focus, so this also requires the password field to be focused
  // when the dialog opens.
  await user.keyboard("lumora123");
  await press("Cancelar");
  await press("Salvar");
  expect((await field("Senha")).value).toBe("");
  await user.keyboard("lumora123{Enter}");
  await screen.findByText("Seus dados foram alterados com sucesso.");
  expect(UserStore.logged?.email).toBe("marina@loja");
});

test("who has no e-mail may give one, also where it has to be confirmed", async () => {
  await enter("barelyKnown");
  visit("my-data");
  // Starts from a user without an e-mail, so the form must cope with an empty previous value.
  await type(/E-mail/, "guilherme@loja.com");
  await type(/Telefone/, "11987654321");
  await press("Salvar");
  await type("Senha", "lumora123{Enter}");
  await screen.findByText("Seus dados foram alterados com sucesso.");
  expect(UserStore.logged?.email).toBe("guilherme@loja.com");
});

test("a new CPF is written out and comes with what validates it", async () => {
  await enter("openTasks", { realm: "vitrine" });
  UserStore.loggedInstance?.set({ cpf: null });
  visit("my-data");
  await press("Reenviar e-mail de confirmação");
  await screen.findByText(/E-mail enviado/);
  await type(/^E-mail/, "ana@loja.com");
  await type("CPF", "153819");
  await press("Salvar");
  await screen.findByText("Cpf inválido");
  // An incomplete CPF is reported on the form, before any dialog opens.
  expect(screen.queryByRole("dialog")).toBeNull();
  // A valid new CPF first asks for the birth date and the mother's name, and only then for the
  // password.
  await type("CPF", "15381927053{Enter}");
  // Day 45 of month 13 does not exist, so Ok stays disabled.
  await type("Sua data de nascimento", "45132000");
  expect(await canPress("Ok")).toBe(false);
  await type("Sua data de nascimento", "21081993");
  await type("Nome da sua mãe", "Ana");
  await press("Ok");
  await type("Senha", "lumora123{Enter}");
  // The eleven typed digits go out with their punctuation, and 21081993 goes out as 21/08/1993.
  expect((await lastRequest("users/update-data")).body).toMatchObject({
    cpf: "153.819.270-53",
    testCpf: "",
    birthDate: "21/08/1993",
    mothersName: "Ana",
  });
  // The confirmation went to the address before.
  await screen.findByText("Reenviar e-mail de confirmação");
});

test("a new password is repeated, and held to the backend's rules", async () => {
  await enter("seller");
  visit("change-password");
  await press("Salvar");
  await screen.findByText("Você precisa preencher uma nova senha");
  await type(/Nova Senha/, "abcdef");
  await type(/Confirmação de Senha/, "abcde");
  // The difference is reported while typing, without another press of Salvar.
  await screen.findByText("Suas senhas não são identicas");
  await type(/Confirmação de Senha/, "abcdef");
  expect(await refusal()).toBe("Senha atual incorreta. Tente novamente.");
  // The server refuses with a code for its password rules; its own message is shown first.
  await fail("users/change-password", { status: 400, code: "PASSWORD_RULE", message: "Senha fraca" });
  await type(/Senha Atual/, "lumora123{Enter}");
  expect(await notice()).toBe("Senha fraca");
  // Pressing again with the same password lists the rules on the page, with no dialog over it.
  await press("Salvar");
  await screen.findByText("Pelo menos um número");
  expect(screen.queryByRole("dialog")).toBeNull();

  // Adding digits meets the listed rule, and the list disappears once the change succeeds.
  await type(/Nova Senha/, "abcdef123");
  await type(/Confirmação de Senha/, "abcdef123{Enter}");
  await screen.findByText("Sua senha foi alterada com sucesso.");
  expect(screen.queryByText("Pelo menos um número")).toBeNull();
});

test("an address follows the CEP that is shown, and counts once it is saved", async () => {
  await enter("seller");
  const before = UserStore.logged?.contactData?.postalCode;
  visit("my-address");
  // Seven digits are too few to look up and are refused on saving. The eight zeros below are
  // complete, and are reported without a press.
  await type("CEP *", "0592693");
  expect(await refusal()).toBe("O campo CEP é obrigatório e deve conter 8 dígitos");
  await type("CEP *", "00000000");
  expect(await notice()).toBe("CEP inválido");

  const { id } = UserStore.logged!.contactData!;
  // The lookup is held while number and complement are typed. Both must survive its answer, as the
  // body checked further down proves.
  const whole = hold("custom/postal-code");
  await type("CEP *", "05926930");
  await type("Número *", "77");
  await type("Complemento", "Apto 5");
  whole();
  await screen.findByText("Rua Tiradentes");

  // Two lookups are now open, the first for a CEP that is no longer shown. Neither late answer may
  // replace the street typed by hand.
  const release = hold("custom/postal-code");
  await type("CEP *", "05926930");
  await type("CEP *", "01310999");
  await type("Endereço", "Avenida Nova");
  release();
  expect(await refusal()).toBe("O campo bairro é obrigatório");
  await type("Bairro", "vila");
  expect(await canPress()).toBe(false);
  await screen.findByRole("option", { name: "Vila Mariana" });
  // The phone's way back closes the list, and leaves the form.
  window.history.back();
  await waitFor(() => expect(screen.queryByRole("listbox")).toBeNull());
  // Nothing typed or looked up so far has touched the user's stored address.
  expect(UserStore.logged?.contactData?.postalCode).toBe(before);

  await press("Salvar");
  await screen.findByText("Endereço alterado com sucesso.");
  // The record keeps its id, so the existing address is changed. The typed "vila" is saved as
  // "Vila" and not as the suggested "Vila Mariana", because no option was picked.
  const own = { id, addressNumber: "77", addressDetail: "Apto 5" };
  const address = { address: "Avenida Nova", district: "Vila", ...own };
  expect((await lastRequest("users/contact-data")).body.data).toMatchObject({
    ...address,
    postalCode: "01310-999",
  });
  expect(UserStore.logged?.contactData).toMatchObject(address);

  // This CEP brings neither a district nor a city, so the district must be chosen by hand and
  // cityId is sent as null.
  answer("custom/postal-code", { postalCode: "69999000", address: "Rua Um" });
  cleanup();
  visit("my-address");
  // The second round enters the same CEP again with "Centro" already chosen; that choice has to be
  // cleared too.
  for (const district of ["Centro", "Vila"]) {
    await type("CEP *", "69999000");
    expect((await field("Bairro")).value).toBe("");
    await type("Bairro", district);
    await user.click(await screen.findByRole("option", { name: district }));
  }
  await press("Salvar");
  expect((await lastRequest("users/contact-data")).body.data).toMatchObject({
    district: "Vila",
    cityId: null,
  });
});

test("a bank account is saved only when the bank knows it", async () => {
  await enter("openTasks", { realm: "vitrine" });
  UserStore.loggedInstance?.userDetail.set({ agencyDigit: null });
  visit("my-bank-account");
  await choose(/Tipo de conta bancária/, "Pessoa Jurídica");
  await choose(/Tipo de conta bancária/, "Pessoa física");
  expect(await canPress()).toBe(false);

  await choose(/Tipo de conta bancária/, "Pessoa Jurídica");
  await choose(/Banco\*/, "Sicoob");
  await type("Agência*", "1");
  // The bank check fails for agency "1", and no PATCH may follow a failed check.
  expect(await refusal()).toMatch(/^ocorreu um erro ao atualizar a conta/);
  expect(requests("PATCH user-details/*")).toEqual([]);
  await type("Agência*", "1234{Enter}");
  await screen.findByText("Sua conta foi alterada com sucesso.");
  // A company account belongs to the store, so the store's name and cnpj are sent as the holder,
  // the latter in the field called cpf.
  const { name, cnpj } = UserStore.logged!.seller!.store!;
  const { name: holder, cpf, ...account } = (await lastRequest("banks/validate")).body;
  expect([holder, cpf]).toEqual([name, cnpj]);
  expect(account).toMatchObject({ bankId: "10", agencyDigit: "" });
  // The holder is only for the check and is not saved, and bankId turns from the text "10" into
  // the number 10.
  expect((await lastRequest("PATCH user-details/*")).body).toEqual({ ...account, bankId: 10 });
  expect(detail()).toMatchObject({ agency: "1234", accountModality: "CNPJ", bank: { name: "Sicoob" } });
});

test("a revocation that failed is still to be made", async () => {
  await enter("seller");
  // Puts a campaign in the store, so that the empty list at the end can only come from the
  // revocation.
  campaignsStore.assign({ availableResult: [campaignsStore.build({ id: 1 })] });
  visit("consent");
  await press(/Dados compartilhados com Aurik.*Permitido/);
  await fail("PATCH user-consents/*", "Fora do ar");
  await press("Revogar");
  expect(await notice()).toBe("Fora do ar");
  // The button still reads "Revogar" because the failed save left the consent enabled. Had it
  // stayed switched off locally, the label would be "Permitir" and this press would find nothing.
  await press("Revogar");
  await press("OK");
  await screen.findByText("Não permitido");
  expect(campaignsStore.availableResult).toEqual([]);
});

test("the walk leads through what is missing, and no further", async () => {
  await enter("withoutStore", { realm: "vitrine" });
  UserStore.loggedInstance?.set({ userDocumentValidationId: 1 });
  visit("info-steps");
  await press(/Documentos/);

  await screen.findByText("1 de 4");
  await type("Número identidade", "123456789");
  // The identity number alone is not enough; schooling and marital status are needed to go on.
  expect(await canPress("Próximo")).toBe(false);
  await choose(/Escolaridade/, "Mestrado");
  await choose(/Estado civil/, "Viúvo");
  await press("Próximo");
  // The marital status is shown as "Viúvo" but sent without the accent.
  expect(await saved()).toMatchObject({ educationLevel: "Mestrado", maritalStatus: "Viuvo" });

  await screen.findByText("2 de 4");
  // The PIS is not asked for in this step, in line with the walk asking only for what is missing.
  expect(screen.queryByLabelText("PIS")).toBeNull();
  await type("CTPS", "1234567890");
  await type("Data de admissão", "31042020");
  expect(await canPress("Próximo")).toBe(false);
  await type("Data de admissão", "30042020{Enter}");

  await screen.findByText("3 de 4");
  // The ten digits typed are cut to eight, and the day is sent as midnight UTC.
  expect(await saved()).toMatchObject({
    workPassport: "12345678",
    workStartDate: "2020-04-30T00:00:00.000Z",
  });
  await type("CEP *", "05926930");
  await screen.findByText("Pinheiros");
  await type("Número *", "12{Enter}");

  await user.click(await screen.findByRole("radio", { name: "Não quero usar Pix" }));
  await press("Próximo");
  await button("Voltar");
  await press("Próximo");
  await screen.findByText("Parabéns! Seu cadastro está completo.");
  await press("OK");
  // Closing the final message leaves the walk for the root page.
  await waitFor(() => expect(RouterStore.pathname).toBe("/"));
});
