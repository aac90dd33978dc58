/*
 * Tests the tracking page of a campaign against a simulated server, mostly by pressing what a user
 * would press and then reading the requests that were sent. The first two tests drive the edit
 * models directly, without a page. Requests can be held, refused or robbed of their answer, which
 * brings about the overlaps and failures that the saving code must survive. A hold or failure has
 * to be set up before the step that sends the request, and a held request must be released before
 * its result is awaited.
 */
import { RouterStore } from "@trevon/core";
import dayjs from "dayjs";
import {
  attach,
  button,
  choose,
  dialog,
  enter,
  fail,
  field,
  hold,
  lastRequest,
  loseAnswer,
  notice,
  open,
  press,
  requests,
  screen,
  type,
  user,
  waitFor,
  within,
} from "sandbox/testing";
import { campaignsStore, type Product, type Rule } from "stores";
import { beforeEach, expect, test } from "vitest";
import { CampaignInfoEdits } from "./CampaignInfoEdits";
import { ProductLineEdits, rewardsOf } from "./ProductLineEdits";
import { TrackedCampaignRoutes } from "./TrackedCampaignRoutes";

/** Not begun yet, so that no sale keeps its products from being deleted. */
const COMING = 68;

// Every test starts with this role; the last one enters again with a lesser one before it opens
// the page.
beforeEach(() => enter("master"));

const track = (id: number) =>
  open([{ path: "/tracking", component: TrackedCampaignRoutes }], `/tracking/${id}`);
/**
 * Finds a block by its heading and limits queries to the section around it. Several blocks have
 * buttons of the same name, such as "Salvar Alterações", so an unscoped search would be ambiguous.
 */
const block = async (title: string | RegExp) =>
  within((await screen.findByText(title, { selector: "h2" })).closest("section")!);
/**
 * Leaves the choice pending: nothing is sent until the caller presses "Salvar Alterações" in the
 * audience block.
 */
async function chooseAudience(name: string) {
  await press("Editar", await block("Audiência"));
  await type("Audiência", name);
  await user.click(await screen.findByRole("option"));
  await press("Ok", await dialog());
}
const firstLine = async () => within((await screen.findAllByRole("article"))[0]!);

test("pending information is saved in UTC, and a later save keeps the new regulation", async () => {
  const edits = new CampaignInfoEdits(await campaignsStore.find(COMING));
  const rule = { id: 1, name: "Outro" } as Rule;
  // An empty name counts as no correction, so the stored one is sent. The days widen to whole days
  // in UTC, from 00:00:00 of the first to 23:59:59 of the last, and "-2.7" ends up as 2.
  edits.handleChange({
    name: "",
    campaignStart: "2030-03-01",
    campaignEnd: "2030-03-15",
    validationPeriod: "-2.7",
    rule,
  });
  await edits.handleSubmit();
  const { body } = await lastRequest(`PUT campaigns/${COMING}`);
  expect(body).toMatchObject({
    name: "Natal Aurik",
    campaignStart: "2030-03-01T00:00:00Z",
    campaignEnd: "2030-03-15T23:59:59Z",
    determinationDate: null,
    validationPeriod: 2,
  });

  // The regulation with id 1 is saved by now. Undoing the change to 2 must fall back to that 1,
  // and not to what the campaign had when it was first read.
  edits.handleChange({ rule: { ...rule, id: 2 } });
  edits.handleUndo();
  // The line break is trimmed from the name, and a period of "0" leaves the saved 2 standing.
  edits.handleChange({ name: "Natal\n", validationPeriod: "0" });
  await edits.handleSubmit();
  const saved = { name: "Natal", ruleId: 1, validationPeriod: 2 };
  expect((await campaignsStore.find(COMING)).toJS()).toMatchObject(saved);
});

test("product edits are sent once each; those made meanwhile stay pending", async () => {
  const campaign = await campaignsStore.find(COMING);
  const edits = new ProductLineEdits(campaign);
  const [first, second] = edits.productCampaigns;
  // A function, since the edits may put new objects in place of the lines; each call reads the
  // link as it is at that moment.
  const link = () => edits.productCampaigns[0]!.productCampaignRewardDistributions![0]!;
  const [seller, manager] = rewardsOf(link());
  const [kept] = rewardsOf(second!.productCampaignRewardDistributions![0]!);
  const linkId = link().id;
  // This product is changed again below, to 2. Only that last choice may reach the server, as a
  // single entry.
  edits.handleProductChange(first!.id, { id: 1 } as Product);
  edits.handleRewardChange({ ...kept!, reward: 7 });
  edits.handleRewardChange({ ...seller!, reward: 7000 });
  edits.handleProductChange(first!.id, { id: 2 } as Product);
  // With both rewards gone the link is empty, so its own deletion is expected after theirs. The
  // change of the seller's reward to 7000 is dropped, since the reward it belongs to is deleted.
  edits.handleRewardDeletion(link(), manager!.id);
  edits.handleRewardDeletion(link(), seller!.id);

  // Keeps the request open, so that the deletion below falls between the sending and the answer.
  // It must neither join the request under way nor be cleared when that one succeeds.
  const release = hold("product-campaigns/custom-edit");
  const sending = edits.submitCampaignProductsEdition();
  edits.handleCheckbox(second!.id);
  edits.handleProductDeletion(second!.id);
  release();
  await sending;
  expect((await lastRequest("product-campaigns/custom-edit")).body).toEqual({
    changedItems: [
      { productCampaignId: first!.id, newProductId: 2 },
      {
        rewardDistributionDetailId: kept!.id,
        newReward: 7,
        newTargetConfig: null,
        newRewardDistributionTargetId: 1,
      },
    ],
    deletedItems: [
      { rewardDistributionDetailId: manager!.id },
      { rewardDistributionDetailId: seller!.id },
      { productCampaignRewardDistributionId: linkId },
    ],
  });
  // The answer clears only what was sent. The second product was ticked before its deletion, so
  // the empty selection shows that a deleted product does not stay ticked.
  expect([edits.changedItems, edits.deletedItems]).toEqual([[], [{ productCampaignId: second!.id }]]);
  expect(edits.selectedProducts).toEqual([]);

  // Reading the campaign again would else keep these lines in place of newer ones.
  expect(campaign.isEdited).toBe(false);

  // Takes back the pending deletion alone: the second product returns, while the first keeps
  // product 2 and its emptied rewards, which are already saved.
  edits.handleUndo();
  const saved = [{ productId: 2, productCampaignRewardDistributions: [] }, { id: second!.id }];
  expect(edits.productCampaigns.slice(0, 2)).toMatchObject(saved);
  // A save of the other fields sends the whole campaign, so it could bring back old product lines.
  // The stored ones are compared with the same expectation to rule that out.
  await new CampaignInfoEdits(campaign).handleSubmit();
  expect((await campaignsStore.find(COMING)).g("productCampaigns")!.slice(0, 2)).toMatchObject(saved);

  // Such as one with a new booster.
  campaign.accept({ productCampaigns: [second!] });
  expect(edits.productCampaigns).toEqual([second]);

  // Whoever empties a product before it goes takes no rewards from the campaigns that share them.
  edits.handleRewardDeletion(second!.productCampaignRewardDistributions![0]!, kept!.id);
  // Deleting the product replaces the pending deletion of its reward, so the request below names
  // the product and nothing else.
  edits.handleProductDeletion(second!.id);
  await edits.submitCampaignProductsEdition();
  expect((await lastRequest("product-campaigns/custom-edit")).body).toEqual({
    changedItems: [],
    deletedItems: [{ productCampaignId: second!.id }],
  });
});

test("after a refused save the status, the picture and the audience are those of before", async () => {
  track(COMING);
  const info = await block(/^Campanha/);
  await user.click(await field("Ativa"));
  // Three refusals cover the status, the removal of the picture and the first try at the audience,
  // which all go through this same request. The second try at the audience is the fourth and
  // succeeds.
  await fail(`PUT campaigns/${COMING}`, { message: "Fora do ar", times: 3 });
  await press("Salvar Alterações", info);
  expect(await notice()).toBe("Fora do ar");
  await field("Ativa");

  await press("Remover imagem");
  await press("Desejo remover");
  await screen.findByText("Fora do ar");
  await notice();
  // The button is there only while a picture is shown, so finding it again means that the refused
  // removal was taken back.
  await button("Remover imagem");

  const audience = await block("Audiência");
  const saveAudience = async () => {
    await chooseAudience("Gerentes SP");
    await press("Salvar Alterações", audience);
  };
  await saveAudience();
  await notice();
  // The refused choice is gone from the block, so the next try has to choose the audience again
  // before it can save.
  expect(audience.queryByText("Gerentes SP")).toBeNull();
  await saveAudience();
  await screen.findByText("Informações editadas com sucesso!");
  await button("Cargo", audience);

  await press("Remover imagem");
  await press("Desejo remover");
  await button("Selecione a imagem da Campanha");
  await attach("nova.png", "imagem", "image/png");
  // Removing and attaching each send a save, and earlier tries are in the list as well, hence the
  // newest request is the one to look at.
  await waitFor(() => expect(requests("PUT campaigns/*").at(-1)?.body.picture).toMatch(/png$/));
});

test("a correction leaves what others have changed since the page was opened", async () => {
  track(COMING);
  const info = await block(/^Campanha/);
  // Changes the campaign behind the back of the open page, which still shows it as active. The
  // save below must send the new name together with this false.
  await (await campaignsStore.find(COMING)).save({ enabled: false });
  await user.click((await info.findAllByRole("button", { name: "Editar" }))[0]!);
  await type("Novo nome", "Natal 2");
  await press("Ok");
  await press("Salvar Alterações", info);
  expect((await lastRequest(`PUT campaigns/${COMING}`)).body).toMatchObject({
    name: "Natal 2",
    enabled: false,
  });
});

test("who only looks at the regulation or the audience changes neither, and a choice that waits stays", async () => {
  track(COMING);
  const info = await block(/^Campanha/);
  const audience = await block("Audiência");
  // Opens the last editor of a block, confirms it without a change and tells whether the save
  // button is still disabled, that is, whether nothing is pending.
  const look = async (place: typeof info) => {
    await user.click((await place.findAllByRole("button", { name: "Editar" })).at(-1)!);
    await press("Ok", await dialog());
    return (await button("Salvar Alterações", place)).disabled;
  };
  // The awaits run one after the other, so the first dialog is confirmed before the second is
  // opened.
  expect([await look(info), await look(audience)]).toEqual([true, true]);
  await chooseAudience("Gerentes SP");
  // Here a choice is already pending. Confirming the dialog unchanged must not drop it, so the
  // button stays enabled.
  expect(await look(audience)).toBe(false);
  audience.getByText("Gerentes SP");
});

test("a picture that arrives while the other fields are being saved is saved after them", async () => {
  track(COMING);
  await press("Remover imagem");
  await press("Desejo remover");
  await button("Selecione a imagem da Campanha");
  // The upload is held first and the save of the fields second, so that the picture can arrive
  // while that save is still open.
  const arrive = hold("PUT s3/upload/*");
  await attach("nova.png", "imagem", "image/png");
  await user.click(await field("Ativa"));
  const save = hold(`PUT campaigns/${COMING}`);
  await press("Salvar Alterações", await block(/^Campanha/));
  // The first request removed the old picture and the second carries the status. The third, with
  // the new picture, may only follow once the second is released.
  await waitFor(() => expect(requests("PUT campaigns/*")).toHaveLength(2));
  arrive();
  await screen.findByAltText("Imagem");
  await campaignsStore.find(COMING);
  save();
  await waitFor(() => expect(requests("PUT campaigns/*")).toHaveLength(3));
  // Both must be stored: a picture saved from an old state of the campaign would set the status
  // back to active.
  expect((await campaignsStore.find(COMING)).toJS()).toMatchObject({
    enabled: false,
    picture: expect.stringMatching(/png$/),
  });
});

test("an audience that is chosen while the last choice is being saved stays chosen", async () => {
  track(COMING);
  await chooseAudience("Gerentes SP");
  const audience = await block("Audiência");
  const release = hold(`PUT campaigns/${COMING}`);
  // Without the newest data it is saved as it is shown.
  await fail("GET campaigns");
  await press("Salvar Alterações", audience);
  // Chosen while the first audience is still on its way. When that save succeeds it may not clear
  // this newer choice, or the next press would have nothing to save.
  await chooseAudience("Lojas SP");
  release();
  await screen.findByText("Informações editadas com sucesso!");
  await press("Salvar Alterações", audience);
  await waitFor(() => expect(requests("PUT campaigns/*")).toHaveLength(2));
  const [first, second] = requests("PUT campaigns/*").map(({ body }) => body.audienceId);
  // Different ids prove that the second request carried the newer choice and did not repeat the
  // first.
  expect(second).not.toBe(first);
});

test("a saved audience leaves the corrections that are pending in the other blocks", async () => {
  track(COMING);
  const info = await block(/^Campanha/);
  await user.click((await info.findAllByRole("button", { name: "Editar" }))[0]!);
  await type("Novo nome", "Natal 2");
  await press("Ok");
  await user.click((await firstLine()).getAllByRole("button", { name: "Editar reward" })[0]!);
  await type("Valor novo", "88");
  await press("Confirmar");
  // A copy would lack them, and what is added would take them away.
  for (const name of ["Clonar campanha", "Adicionar", "Cadastrar acelerador"])
    expect((await button(name)).disabled).toBe(true);
  // Saving the audience renews the campaign from the server while a name and a reward are still
  // pending in other blocks; both must outlive it.
  await chooseAudience("Gerentes SP");
  const audience = await block("Audiência");
  await press("Salvar Alterações", audience);
  await button("Cargo", audience);

  const release = hold(`PUT campaigns/${COMING}`);
  await press("Salvar Alterações", info);
  expect((await lastRequest(`PUT campaigns/${COMING}`)).body.name).toBe("Natal 2");
  // Both would take the corrections below with them: the copy takes the place of this page.
  for (const leave of [() => RouterStore.open("/elsewhere"), () => press("Clonar campanha")]) {
    // The first round asks while the name is still being saved, the second after that save was let
    // go. The pending reward is reason enough for the question both times, and "Não" keeps the
    // page.
    await leave();
    expect((await dialog()).getByText("Tem certeza que deseja sair sem salvar?")).toBeTruthy();
    await press("Não");
    release();
  }
  await press("Salvar Alterações", await block("Produtos"));
  const { changedItems } = (await lastRequest("product-campaigns/custom-edit")).body;
  // The reward outlived the saves of the audience and the name, and both attempts to leave.
  expect(changedItems).toMatchObject([{ newReward: 88 }]);
});

test("a save whose answer is lost is not undone by the next one", async () => {
  track(COMING);
  await user.click(await field("Ativa"));
  // The server carries out the save but the page sees a failure, so the page cannot tell from the
  // error alone what is stored.
  loseAnswer(`PUT campaigns/${COMING}`);
  await press("Salvar Alterações", await block(/^Campanha/));
  await notice();
  // The new status shows despite the notice, so the page follows what the server holds.
  await field("Inativa");

  await press("Remover imagem");
  await press("Desejo remover");
  // Index 1 is the save that removes the picture. It has to repeat the false of the first one, or
  // it would make the campaign active again.
  await waitFor(() =>
    expect(requests("PUT campaigns/*")[1]?.body).toMatchObject({ picture: null, enabled: false }),
  );
});

test("a product whose answer is lost shows in the list, and its dialog does not offer it again", async () => {
  track(COMING);
  const count = (await screen.findAllByRole("article")).length;
  await press("Adicionar", await block("Produtos"));
  await type("Produto", "Tablet");
  await user.click(await screen.findByRole("option", { name: /Tablet/ }));
  await type("Valor do reward", "10");
  await choose("Hierarquia", /Vendedor/);
  loseAnswer("product-campaigns/custom-create");
  await press("Confirmar");
  // One more line than before shows that the product was stored and read again, although its
  // request seemed to fail.
  await waitFor(() => expect(screen.getAllByRole("article")).toHaveLength(count + 1));
  expect(screen.queryByRole("dialog")).toBeNull();
});

test("a reward needs JSON for a configuration, and one for the seller has none", async () => {
  track(COMING);
  await user.click((await firstLine()).getAllByRole("button", { name: "Adicionar reward" })[0]!);
  // The decimal comma is understood: "1,5" is sent as the number 1.5.
  await type("Valor", "1,5");
  await choose("Hierarquia", "Varejo");
  await type("TargetConfig", "level 2");
  await press("Confirmar");
  await screen.findByText(/^Há um erro no targetConfig/);
  // The faulty text was typed for another target. The seller takes no configuration, so the error
  // must vanish and null be sent in its place.
  await choose("Hierarquia", "Vendedor");
  // With the answer held, both clicks of the double click fall into the same open request. The
  // list below must then hold one request, not two.
  const release = hold("POST *");
  await user.dblClick(await button("Confirmar"));
  await waitFor(() => expect(screen.queryByText(/^Há um erro no targetConfig/)).toBeNull(), {
    timeout: 1000,
  });
  release();
  await screen.findAllByText("1,5 - Vendedor");
  expect(requests("POST *").map(({ body }) => body)).toEqual([
    {
      reward: 1.5,
      rewardDistributionTargetId: 1,
      targetConfig: null,
      rewardDistributionId: expect.any(Number),
    },
  ]);
});

test("a booster goes to the ticked products, for the days that are shown, also at the second try; the next one does not", async () => {
  track(COMING);
  await user.click((await firstLine()).getByRole("checkbox"));
  await press("Cadastrar acelerador");
  await type("Valor novo", "2");
  await type("End Date picker inline", "31122040");
  await user.click(await field("Pagar Liderança"));
  // The first try is refused, and the reading of the campaign fails as well. The ticks and the
  // dates must survive both, as the second try is pressed without entering anything again.
  await fail("product-campaigns/add-booster", "Fora do ar");
  await press("Criar Booster");
  await fail("GET campaigns", "Fora do ar");
  await press("Ok");
  await press("Criar Booster");
  await screen.findByText("Booster criado com sucesso!");
  // The start was left alone and is today from midnight, while the typed 31122040 runs to the last
  // second of that day.
  expect((await lastRequest("product-campaigns/add-booster")).body).toEqual({
    productCampaignIds: [expect.any(Number)],
    boostStart: dayjs().format("YYYY-MM-DD 00:00:00"),
    boostEnd: "2040-12-31 23:59:59",
    boosterValue: 2,
    onlySeller: 0,
    boosterPropagation: 0,
    showOnlyOnDay: 0,
  });
  // After the success no product stays ticked, so the next booster cannot reach this one
  // unnoticed.
  await waitFor(() => expect(document.querySelector("article :checked")).toBeNull());
});

test("a product with sales is back once the refusal is read, and is not deleted again meanwhile", async () => {
  track(37);
  const count = (await screen.findAllByRole("article")).length;
  await press("Excluir produto", await firstLine());
  await press("Salvar Alterações", await block("Produtos"));
  await screen.findByText(/já tem vendas registradas/);
  // Holds the reading that follows the refusal. Until it is through, the buttons for pending edits
  // stay disabled, so the deletion can be neither undone nor sent once more.
  const release = hold("GET campaigns");
  await press("Ok");
  expect((await button("Desfazer", await block("Produtos"))).disabled).toBe(true);
  release();
  await waitFor(() => expect(screen.getAllByRole("article")).toHaveLength(count));
});

test("an administrator may clone a campaign and add rewards, and is offered no edits that cannot be saved", async () => {
  await enter("admin");
  track(COMING);
  const line = await firstLine();
  // Comparing all buttons of the line with those of one name proves that there are no others, such
  // as for deleting or editing.
  expect(line.getAllByRole("button")).toEqual(line.getAllByRole("button", { name: "Adicionar reward" }));
  await press("Clonar campanha");
  const window = await dialog();
  await type("Início da nova campanha", "01032030");
  // The start alone is not enough; the copy can be confirmed once its end is given too.
  expect((await button("Confirmar", window)).disabled).toBe(true);
  await type("Fim da nova campanha", "31032030");
  await press("Confirmar", window);
  await screen.findByText("01/03/2030 até 31/03/2030");
  // The page has moved on to the copy, which has an id of its own.
  expect(RouterStore.pathname).not.toBe(`/tracking/${COMING}`);
  expect(screen.getAllByText("Salvar Alterações")).toHaveLength(1);

  // An id that no campaign has leads to a message in place of the blocks.
  RouterStore.push("/tracking/9999");
  await screen.findByText(/^A campanha não foi encontrada/);
});
