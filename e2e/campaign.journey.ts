/*
 * Builds a campaign in the office form, with an audience, a product and a distribution created on
 * the way, and then takes the seller's side on a phone. It is one long test because each step
 * needs what the former one saved. The campaign's name links the halves: the phone finds its
 * invitation by the text typed on the desktop.
 */
import dayjs from "dayjs";
import { test } from "vitest";
import { launchBrowser, login } from "./browser";

const open = launchBrowser();

test("a campaign is built with a new audience, product and distribution, and the invited seller sells in it", async () => {
  const { page } = await open("desktop");
  // Names repeat while one form is open inside another: "Nome" is filled for the campaign, the
  // audience and the distribution. `last()` takes the match furthest down the document, and the
  // steps rely on that being the form opened last.
  const press = (name: string) => page.getByRole("button", { name, exact: true }).last().click();
  const fill = (name: string, text: string) =>
    page.getByRole("textbox", { name, exact: true }).last().fill(text);
  const select = (name: string) => page.getByRole("combobox", { name });
  const choose = async (name: string, option: string) => {
    await select(name).click();
    await page.getByRole("option", { name: option }).first().click();
  };
  // Waits until the select itself shows the option, which tells that a newly created entry was
  // saved and picked before the outer form is used again.
  const chosen = (name: string, option: string) => select(name).filter({ hasText: option }).waitFor();
  // Negative days lie in the past: on 10 March, inDays(-2) gives the 8th at 12:00. The campaign
  // thus has already begun when the seller registers a sale.
  const inDays = (days: number) => dayjs().add(days, "day").format("DD/MM/YYYY 12:00");

  await login(page, "100.000.003-61");
  await page.getByRole("link", { name: "Nova campanha" }).click();
  await choose("Tipo de campanha", "Vendeu, ganhou");
  await fill("Nome", "Cinema em casa");
  await choose("Input para registro", "CPF do cliente");
  await page.getByLabel("Habilitado").check();
  await fill("Início", inDays(-2));
  await fill("Fim", inDays(30));
  await choose("Selecione o regulamento", "Regulamento");

  await choose("Selecione audiência", "Criar nova audiência");
  await choose("Selecione o filtro", "Estado");
  await page.getByPlaceholder("Pesquisar").fill("Paulo");
  await page.getByLabel("Enviar SP").check();
  await press("Incluir Filtro");
  await fill("Nome", "Paulistas");
  await press("Salvar audiência");
  await chosen("Selecione audiência", "Paulistas");

  await press("Adicionar");
  await choose("Selecione produto", "Criar novo produto");
  await page.getByPlaceholder("Digite o nome do produto").fill("Projetor Cine");
  await press("Salvar Produto");
  await chosen("Selecione produto", "Projetor Cine");
  await fill("Recompensa", "40");
  await choose("Selecione audiência", "Paulistas");

  // `press` would take the last button of this name; this step needs the first.
  await page.getByRole("button", { name: "Adicionar" }).first().click();
  await choose("Distribuição", "Criar nova distribuição");
  await choose("Selecione um alvo", "Vendedor");
  await fill("Premiação", "40");
  await press("Adicionar Detalhe da Distribuição");
  await fill("Nome", "Só o vendedor");
  await press("Criar Distribuição");
  await chosen("Distribuição", "Só o vendedor");
  // The next two presses have the same name but belong to different steps. The wait between them
  // lets the new distribution appear before `last()` is resolved again.
  await press("Adicionar");
  await page.getByRole("button", { name: "Só o vendedor" }).waitFor();
  await press("Adicionar");

  await press("Criar Campanha");
  await page.getByText(/^Campanha de ID \d+ criada com sucesso!$/).waitFor();

  // A second context, so the seller's login does not touch the office user's session.
  const { page: phone } = await open("phone");
  await login(phone, "100.000.001-08");
  // A locator is looked up anew at each use, so it also finds the campaign's card after the
  // invitation has been accepted.
  const invitation = phone.getByRole("article").filter({ hasText: "Cinema em casa" });
  await invitation.getByRole("button", { name: "Desejo participar" }).click();
  for (const name of ["Lí e concordo", "Aceito"])
    await phone.getByRole("button", { name, exact: true }).click();
  // The message about it leaves the buttons beside it free.
  await phone.getByRole("button", { name: "Menu" }).click({ trial: true, timeout: 4000 });
  await invitation.getByRole("textbox").fill("529.982.247-25");
  await invitation.getByRole("button", { name: "Ok" }).click();
  await phone.getByText("Sua venda foi registrada com sucesso.").waitFor();
});
