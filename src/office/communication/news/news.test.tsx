/*
 * Runs the news screens through their routes in a sandbox backend and checks both what the user
 * sees and what the requests carry. The tests log in with enter, open a path with visit and then
 * work the form by its visible labels. Several switch the vendor with workFor while the form is
 * open, since company, push flag and audience depend on it.
 */
import {
  attach,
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
  workFor,
} from "sandbox/testing";
import { newsStore } from "stores";
import { expect, test } from "vitest";
import { NewsRoutes } from "./NewsRoutes";

const visit = (path: string) => open([{ path: "/news", component: NewsRoutes }], `/news${path}`);
const tick = async (label: string | RegExp) => user.click(await field(label));

test.each([
  { kind: /específicos/, ticks: ["Enviar 1"], search: "Marina Duarte Alves", reaches: true },
  { kind: /um estado/, ticks: ["Enviar 1"], reaches: false },
  { kind: /uma regional/, ticks: ["Enviar Sudeste"], company: "Aurik", reaches: true },
  { kind: /uma rede/, ticks: ["Marcar todos", "Enviar 2"], reaches: true },
  { kind: /uma rede/, ticks: ["Marcar todos", "Enviar 1"], reaches: false },
  { kind: /uma campanha/, ticks: ["Enviar 37"], company: "Aurik", reaches: true },
])("a post for $kind with $ticks reaches the seller: $reaches", async (sample) => {
  await enter("master", { company: sample.company ?? "Lumora" });
  visit("/add");
  await type("Título *", "Aviso");
  await tick(sample.kind);
  if (sample.search) await type("Pesquisar", sample.search);
  for (const label of sample.ticks) await tick(label);
  await press("Salvar");
  expect(await notice()).toBe("Notícia criada com sucesso");

  await logInAs("seller");
  // If no list came back, the expression would be undefined, which is neither true nor false, so a
  // row that expects false cannot pass by accident.
  expect((await newsStore.available())?.some(({ news }) => news.title === "Aviso")).toBe(sample.reaches);
});

test('a refused post stays in the form, and "all but one" shows as that when it is opened again', async () => {
  await enter("master");
  visit("/add");
  await type("Título *", "Aviso");
  await tick(/uma rede/);
  await tick("Marcar todos");
  await tick("Enviar 2");
  // The vendor changes after the audience was picked; the body below must carry the company of the
  // new one, 3, with the picked network kept.
  workFor("Brantel");
  await fail("POST news", "Fora do ar");
  await press("Salvar");
  expect(await notice()).toBe("Fora do ar");
  // The second press sends the same form again, which shows that the refusal lost none of its
  // values.
  await press("Salvar");
  await notice();
  expect((await lastRequest("POST news")).body).toEqual({
    companyId: 3,
    title: "Aviso",
    newsTypeId: 1,
    sendPush: false,
    enabled: true,
    audience: { key: "MERCHANT", value: [2], negative: true },
  });

  await user.click(await screen.findByText("Aviso"));
  const boxes = await Promise.all(["Marcar todos", "Enviar 1", "Enviar 2"].map((label) => field(label)));
  // Value [2] with negative set reads as all but 2, so the box of 1 is ticked although 1 is not in
  // the list.
  expect(boxes.map(({ checked }) => checked)).toEqual([true, true, false]);
  expect(screen.queryByText("Público alvo")).toBeNull();
  await tick("Habilitado");
  // An edit under another vendor must leave the company at 3.
  workFor("Aurik");
  await press("Salvar");
  expect(await notice()).toBe("Notícia alterada com sucesso");
  expect((await lastRequest("PUT news/*")).body).toMatchObject({
    companyId: 3,
    enabled: false,
    audience: { value: [2], negative: true },
  });
});

test("another type drops the picture, also one that is still on its way", async () => {
  await enter("master");
  visit("/add");
  await type("Título *", "Aviso");
  await choose(/Tipo de notícia/, "Imagem");
  await attach("foto.png", "x", "image/png");
  await button("Remover imagem");
  await choose(/Tipo de notícia/, "Texto");
  await choose(/Tipo de notícia/, "Imagem");
  // Keeps the upload unanswered, so the second picture is still under way when the type changes;
  // Salvar stays disabled meanwhile.
  hold("PUT s3/upload/*");
  await attach("outra.png", "x", "image/png");
  await waitFor(async () => expect((await button("Salvar")).disabled).toBe(true));

  // Leaving the picture type also gives up the waiting upload, so the form can be saved again.
  await choose(/Tipo de notícia/, "Vídeo");
  await type("Link do vídeo (Youtube)", "?v=abc");
  await press("Salvar");
  expect((await lastRequest("POST news")).body).toMatchObject({ bodyImage: null, bodyVideo: "?v=abc" });
});

test("what a change of vendor hides is not saved", async () => {
  await enter("master", { company: "Lumora" });
  visit("/add");
  await type("Título *", "Aviso");
  await tick("Enviar notificação push");
  await tick(/específicos/);
  workFor("Aurik");
  // The chosen audience is not offered to Aurik. Salvar must be disabled then, as the post would
  // go to an audience that the form does not show.
  await waitFor(() => expect(screen.queryByLabelText(/específicos/)).toBeNull());
  expect((await button("Salvar")).disabled).toBe(true);

  workFor("Vek Trade");
  await tick(/todos os usuários/);
  expect(screen.queryByLabelText("Enviar notificação push")).toBeNull();
  await press("Salvar");
  expect((await lastRequest("POST news")).body).toMatchObject({ companyId: 12, sendPush: false });
});

test("campaigns of the former vendor are not reached by a new post", async () => {
  await enter("master", { company: "Aurik" });
  visit("/add");
  await type("Título *", "Aviso");
  await tick(/uma campanha/);
  await tick("Enviar 37");
  workFor("Brantel");
  // Campaign 37 belongs to the list of Aurik. The save has to wait until the grid counts no ticks,
  // or it could still send 37.
  await screen.findByText("0 marcados");
  await press("Salvar");
  expect((await lastRequest("POST news")).body.audience).toEqual({ key: "CAMPAIGN", value: [] });
});

// The list, the new form and an existing post are each opened, as all three must stop at the
// vendor check before their first request.
test.each(["/", "/add", "/60"])("%s asks for nothing without a vendor", async (path) => {
  await enter("merchant");
  visit(path);
  await screen.findByText("O fornecedor escolhido não é válido.");
  expect(requests()).toEqual([]);
});
