/*
 * Drives the campaign and distribution screens through their routes and checks both what they show
 * and what they send. Each test starts as the master user, opens an address, acts by label and
 * then reads the page, the recorded requests or the store. hold keeps a request pending until the
 * function it returns is called, which lets a test look at the page in between; workFor changes
 * the company in use.
 */
import { RouterStore } from "@trevon/core";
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
  notice,
  open,
  press,
  requests,
  rows,
  screen,
  type,
  user,
  waitFor,
  workFor,
} from "sandbox/testing";
import { campaignsStore, rewardDistributionsStore } from "stores";
import { beforeEach, expect, test } from "vitest";
import { CampaignRoutes } from "../CampaignRoutes";
import { RewardDistributionRoutes } from "../distributions/RewardDistributionRoutes";

const routes = [
  { path: "/list", component: CampaignRoutes },
  { path: "/distributions", component: RewardDistributionRoutes },
];

beforeEach(() => enter("master"));

/**
 * Needs an open campaign form. The audience is chosen last to show that the line cannot be added
 * until productId, reward and audienceId are all filled.
 */
async function addProduct() {
  await press("Adicionar");
  await choose(/^Selecione produto/, "Tablet Aurik Tab 10");
  await type(/^Recompensa/, "1.299,90");
  // The page behind the dialog has a button of the same name, so the last one in the document is
  // taken.
  const add = screen.getAllByRole<HTMLButtonElement>("button", { name: "Adicionar" }).at(-1)!;
  expect(add.disabled).toBe(true);
  await choose(/^Selecione audiência/, "Lojas SP");
  await user.click(add);
}

test("one of thousands of products is found by typing; a new one is created only on request", async () => {
  answer(
    "products",
    Array.from({ length: 3000 }, (_, id) => ({ id, name: `Fogão ${id}` })),
  );
  open(routes, "/list/add");
  await press("Adicionar");
  const product = await field(/^Selecione produto/);
  await user.click(product);
  // Only a part of the 3000 products may be drawn as options at once.
  expect(screen.getAllByRole("option").length).toBeLessThan(200);
  // No product name contains this word, so the option to create one is all that remains. Leaving
  // the field with Tab must not pick it, which would open a second dialog.
  await user.keyboard("produto");
  expect(screen.getByRole("option").textContent).toBe(" Criar novo produto");
  await user.tab();
  expect(screen.getAllByRole("dialog", { hidden: true })).toHaveLength(1);
  await user.clear(product);
  // The name is found although it is typed in lower case and without the accent.
  await user.keyboard("fogao 2999{Enter}");
  expect(product.value).toBe("Fogão 2999");

  // The one before is not taken for what is typed over it.
  await user.tripleClick(product);
  await user.keyboard("geladeira");
  await user.tab();
  expect(product.value).toBe("geladeira");
});

test("a new campaign is created once; its page updates it with its products, and another one can begin", async () => {
  open(routes, "/list/add");
  // Quiz brings its fixed input along and Ranking has none, so the change must leave null and not
  // the input of Quiz.
  for (const kind of ["Quiz", "Ranking"]) await choose(/^Tipo de campanha/, kind);
  expect(campaignsStore.workingModel!.g("campaignInputId")).toBeNull();
  await choose(/^Tipo de campanha/, "Quiz");
  const input = screen.getByRole("combobox", { name: /^Input para registro/ });
  expect([input.textContent, input.getAttribute("aria-disabled")]).toEqual(["Quiz", "true"]);
  // The digits are day, month, year, hour and minute. They are expected as 2030-03-01T09:00 in the
  // request and as 01/03/2030 09:00 on the page, so no time zone shift may occur.
  await type("Início", "010320300900");
  await type("Fim", "310320302359");
  await choose(/^Selecione audiência/, "Lojas SP");
  await choose(/^Selecione o regulamento/, /^Regulamento Natal Aurik/);

  await addProduct();

  // The first attempt fails, and pressing the same button again must succeed with what was already
  // entered.
  await fail("POST campaigns", "Fora do ar");
  await press("Criar Campanha");
  expect(await notice()).toBe("Fora do ar");
  await press("Criar Campanha");
  // The lookarounds pick out just the digits, and match only if the message says that the campaign
  // was created, not edited.
  const [id] = (await notice())!.match(/(?<=^Campanha de ID )\d+(?= criada com sucesso!$)/)!;
  expect(RouterStore.pathname).toBe(`/list/edit/${id}`);
  expect((await lastRequest("POST campaigns")).body).toMatchObject({
    companyId: 2,
    campaignInputId: 6,
    campaignStart: "2030-03-01T09:00",
    productCampaigns: [{ reward: "1299.90", index: 0 }],
  });
  expect((await field("Início")).value).toBe("01/03/2030 09:00");

  // Counted before the company changes, so that a later equal count shows that no other audiences
  // were asked for.
  const offered = requests("GET audiences").length;
  workFor("Brantel");
  // With the update pending, the form can be seen inert before the answer arrives.
  const release = hold(`PUT campaigns/${id}`);
  await press("Editar Campanha");
  // What would be entered now would be lost.
  expect((await field("Nome interno")).closest("[inert]")).not.toBeNull();
  release();
  expect(await notice()).toBe(`Campanha de ID ${id} editada com sucesso!`);
  expect((await field("Nome interno")).closest("[inert]")).toBeNull();
  // Its choices stay those of its company.
  expect(requests("GET audiences")).toHaveLength(offered);
  const { body } = await lastRequest(`PUT campaigns/${id}`);
  // The campaign stays with company 2 although the user now works for another, and its untouched
  // products are left out of the update.
  expect([body.companyId, body.productCampaigns]).toEqual([2, undefined]);
  // The add page must begin a fresh record; the button label shows this, as it follows isNew.
  RouterStore.push("/list/add");
  await button("Criar Campanha");
});

test("a new campaign takes nothing of the former company along, but keeps what was typed", async () => {
  open(routes, "/list/add");
  await type("Nome", "Natal");
  await choose(/^Tipo de campanha/, "Quiz");
  await choose(/^Selecione audiência/, "Lojas SP");
  await addProduct();
  expect(campaignsStore.workingModel!.g("productCampaigns")).toHaveLength(1);
  workFor("Brantel");
  // The reset comes from the form's listener once the new company reaches it, so it is awaited.
  await waitFor(() => expect(campaignsStore.workingModel!.g("productCampaigns")).toEqual([]));
  const { name, campaignType, audienceId } = campaignsStore.workingModel!.toJS();
  expect([name, campaignType?.key, audienceId]).toEqual(["Natal", "QUIZ", undefined]);
});

test("Enter saves a new product, and then adds it to the campaign", async () => {
  open(routes, "/list/add");
  await press("Adicionar");
  await choose(/^Selecione produto/, /Criar novo produto/);
  // This Enter belongs to the product dialog and must save the product. The later one, typed when
  // product, audience and reward are filled, adds the line to the campaign.
  await user.type(await (await dialog()).findByLabelText("Nome"), "Fone Aurik{Enter}");
  await waitFor(() => expect(requests("POST products")).toHaveLength(1));
  await choose(/^Selecione audiência/, "Lojas SP");
  await type(/^Recompensa/, "12{Enter}");
  await button("Fone Aurik");
});

test("an audience that is made in the dialog is chosen at once, and stays on offer when it is for another company", async () => {
  open(routes, "/list/add");
  await choose(/^Selecione audiência/, /Criar nova audiência/);
  const editor = await dialog();
  await choose("Selecione o filtro", "CPF");
  await type(/^Informe o valor/, "7");
  await press("Incluir Filtro");
  await user.type(editor.getByLabelText("Nome"), "Parceiros");
  await type("Fornecedor (companyId)", "Brantel");
  await user.click(await screen.findByRole("option"));
  // While the list of audiences is held back, the select must already show the one just created.
  const release = hold("GET audiences");
  await press("Salvar audiência");
  const select = await screen.findByRole("combobox", { name: /^Selecione audiência/ });
  await waitFor(() => expect(select.textContent).toBe("Parceiros"));
  release();
  // Choosing another audience and coming back proves that the new one is still among the options,
  // although it belongs to another company.
  await choose(/^Selecione audiência/, "Lojas SP");
  await choose(/^Selecione audiência/, "Parceiros");
  expect((await lastRequest("POST audiences")).body.companyId).not.toBe(2);
  // Saving inside the dialog must not submit the campaign form that surrounds it.
  expect(requests("POST campaigns")).toEqual([]);

  // With the new company's list still pending, no audience of the former one may be offered.
  hold("GET audiences");
  workFor("Brantel");
  await user.click(select);
  expect(screen.getAllByRole("option").map(({ textContent }) => textContent)).toEqual([
    " Criar nova audiência",
  ]);
});

test("a new distribution is saved with the detail that was left to it, and goes on at its own address", async () => {
  open(routes, "/distributions/add");
  await type("Nome", "Dobro");
  expect((await button("Criar Distribuição")).disabled).toBe(true);
  await choose("Selecione um alvo para distribuição", "Varejo");
  await press("Criar Distribuição");
  // A target without a reward is an incomplete detail, so saving is refused with a message.
  expect(await notice()).toMatch(/^Complete o alvo e a premiação/);
  // Enter adds this first detail to the list. The second is only filled in, never added by hand,
  // and the save has to take it along.
  await type("Premiação", "2{Enter}");
  await choose("Selecione um alvo para distribuição", "Vendedor");
  await type("Premiação", "3");
  await press("Criar Distribuição");
  await waitFor(() => expect(RouterStore.pathname).toMatch(/^\/distributions\/\d+$/));
  expect((await field("Nome")).value).toBe("Dobro");
  expect((await rows()).map(([target]) => target)).toEqual(["4 - Varejo", "1 - Vendedor"]);
  // The record now exists, so the same button has to update it: one POST in total, then a PUT.
  await press("Criar Distribuição");
  await lastRequest("PUT reward-distributions/*");
  expect(requests("POST reward-distributions")).toHaveLength(1);
});

test("a distribution loses exactly the detail whose button is pressed, and gets each new one once", async () => {
  open(routes, "/distributions/1");
  // Skips the first row, which is removed below, and keeps the second to compare with afterwards.
  const [, manager] = await rows();
  await choose("Selecione um alvo para distribuição", "Varejo");
  // A doubled opening brace types a single one, since a lone brace would start a key name such as
  // Enter.
  await type("Configuração (JSON)", '{{"level":3}');
  await type("Rate", "1,5");
  await type("Premiação", "2,5{Enter}");
  expect((await rows()).at(-1)).toEqual(["4 - Varejo", "2,5", "1,5", '{"level":3}', ""]);
  await user.click(screen.getAllByRole("button", { name: "Remover" })[0]!);
  workFor("Brantel");
  await press("Criar Distribuição");
  const { body } = await lastRequest("PUT reward-distributions/1");
  expect(body.companyId).toBe(2);
  // Index 1, because the removed first detail leaves the manager's at 0 and the new one behind it.
  expect(body.rewardDistributionDetails[1]).toMatchObject({
    reward: "2.5",
    rate: "1.5",
    targetConfig: '{"level":3}',
  });

  // The page must show the kept row and the new one once each, not the new one twice.
  await waitFor(async () =>
    expect(await rows()).toEqual([manager, ["4 - Varejo", "2,5", "1,5", '{"level":3}', ""]]),
  );
  await type("Nome", "Outra");
  await press("Criar Distribuição");
  await waitFor(() => expect(requests("PUT reward-distributions/1")[1]?.body.name).toBe("Outra"));
  // A second save must not create the detail again, so two remain in the store.
  const stored = await rewardDistributionsStore.find(1);
  expect(stored.g("rewardDistributionDetails")).toHaveLength(2);
});
