/*
 * Drives the contact pages as a user would and checks what is shown and what is sent. The helpers
 * of sandbox/testing set the answers, failures and delays of requests by pattern, and hand back
 * the requests made. Such a setup has to come before the press or upload that triggers the
 * request, so the order of the lines matters.
 */
import { RouterStore } from "@trevon/core";
import {
  answer,
  attach,
  button,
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
import { expect, test } from "vitest";
import { ContactRoutes } from "../ContactRoutes";

const visit = (page = "") => open([{ path: "contact", component: ContactRoutes }], `/contact${page}`);
const MESSAGE = "Digite a mensagem...";
/**
 * Throws while the list is missing or empty, so it is called inside waitFor or after a wait for
 * the list's content.
 */
const bubbles = () => within(screen.getByRole("list", { name: "Mensagens" })).getAllByRole("listitem");

test("resolved tickets without a mark are rated one after another, then the list shows", async () => {
  await enter("seller");
  // The entry with id 1 has a value every time: a ticket must not pass for rated because of it.
  // Without an argument the value is undefined, the other empty form besides null.
  const mark = (value?: string | null) => [
    { id: 360032282072, value },
    { id: 1, value: "x" },
  ];
  // Two of the four are due for rating, 20570 and 20572: 20571 has its mark and 20573 is still
  // open.
  answer("GET tickets", [
    { id: 20570, status: "Resolvido", custom_fields: null },
    { id: 20571, status: "Resolvido", custom_fields: mark("Bom") },
    { id: 20572, status: "Resolvido", custom_fields: [...mark(null), ...mark()] },
    { id: 20573, status: "Aberto", custom_fields: [] },
  ]);
  visit();
  await type("Deixe aqui seu comentário", "Demorou");
  await press("Enviar");
  expect(await notice()).toBe("Selecione a opção Bom ou Ruim.");
  await press("Ruim");
  await fail("tickets/*/rating", "Fora do ar");
  await press("Enviar");
  expect(await notice()).toBe("Fora do ar");
  await press("Enviar");
  expect(await notice()).toBe("Avaliação feita com sucesso!");
  await press("Bom");
  await press("Enviar");
  await notice();

  // The slice drops the attempt that was made to fail. The refusal for the missing mark sent
  // nothing, or there would be one more. The empty second comment shows that "Demorou" did not
  // carry over.
  expect(requests("tickets/*/rating").slice(1)).toMatchObject([
    { path: "tickets/20570/rating", body: { rate: "Ruim", comment: "Demorou" } },
    { path: "tickets/20572/rating", body: { rate: "Bom", comment: "" } },
  ]);
  // The last digits stand for 20573 down to 20570, so the highest number comes first.
  expect(screen.getAllByText(/^Ticket:/).map(({ textContent }) => textContent?.at(-1))).toEqual([
    "3",
    "2",
    "1",
    "0",
  ]);
  expect(screen.getByRole("link", { name: /Chat Whatsapp/ }).getAttribute("href")).toBe(
    "https://wa.me/5511900000000",
  );
});

test("a ticket is opened with a photo and continued; a photo there does not cut the message that is typed", async () => {
  await enter("seller");
  visit("/new");
  expect((await button("Ok")).disabled).toBe(true);
  await user.click(await screen.findByRole("radio", { name: "Pontos e extrato" }));
  await press("Ok");
  await type("Mensagem", "Faltam pontos");
  await attach("extrato.png", "png", "image/png");
  await screen.findByText("Toque na imagem para substituí-la");
  expect((await field("Mensagem")).value).toBe("Faltam pontos");
  await press("Enviar");
  expect(await notice()).toBe("Digite um título para poder abrir o ticket.");
  await type("Título", "Pontos{Enter}");
  await screen.findByText("Responderemos o seu chamado em até 24 horas.");
  expect(RouterStore.pathname).toMatch(/^\/contact\/\d+$/);
  screen.getByText(/Motivo: Pontos e extrato/);
  // sendMessage adds the second line because a photo is attached.
  expect((await lastRequest("POST tickets")).body.description).toBe("Faltam pontos\nImagem: ");
  await press("Enviar");
  expect(await notice()).toBe("Digite uma mensagem para poder abrir o ticket.");

  // "Obri", "ga" and "da" are typed before the photo's saving, during it, and during the reload of
  // the comments. The field must keep all three parts, while the photo travels without them.
  await type(MESSAGE, "Obri");
  await fail("PUT tickets/*", "Fora do ar");
  await attach("nota.png", "png", "image/png");
  expect(await notice()).toBe("Fora do ar");
  const releases = [hold("PUT tickets/*"), hold("tickets/*/comments")];
  await press("Falha, tente novamente");
  expect((await lastRequest("PUT tickets/*")).body.description).toBe("Imagem: ");
  await user.type(await field(MESSAGE), "ga");
  releases[0]!();
  // The first load of the thread and the reload after the photo; the failed attempt caused none.
  await waitFor(() => expect(requests("tickets/*/comments")).toHaveLength(2));
  await user.type(await field(MESSAGE), "da");
  releases[1]!();
  await waitFor(() => expect(bubbles()).toHaveLength(2));

  // The photo is stored and just the answer is lost, as the third bubble proves. The button must
  // therefore offer a new photo and not a repeat, which would add the same one twice.
  loseAnswer("PUT tickets/*");
  await attach("cupom.png", "png", "image/png");
  expect(await notice()).toMatch(/pode ter sido concluído/);
  await waitFor(() => expect(bubbles()).toHaveLength(3));
  await button("Enviar foto");

  await fail("PUT tickets/*", "Fora do ar");
  // Holds the failure back until "Até logo" is typed, so that the unsent text has to be put before
  // it.
  const refuse = hold("PUT tickets/*");
  await press("Enviar");
  await user.type(await field(MESSAGE), "Até logo");
  refuse();
  expect(await notice()).toBe("Fora do ar");
  await press("Enviar");
  await waitFor(() => expect(bubbles()).toHaveLength(4));
  const { subject, description, attachment } = (await lastRequest("PUT tickets/*")).body;
  expect([subject, description, attachment]).toEqual(["Pontos", "Obrigada\nAté logo", null]);
  expect((await field(MESSAGE)).value).toBe("");
});

test("a photo that was replaced stays out of the ticket, also if the new one does not arrive", async () => {
  await enter("seller");
  visit("/new");
  await user.click(await screen.findByRole("radio", { name: "Pontos e extrato" }));
  await press("Ok");
  await type("Título", "Pontos");
  await type("Mensagem", "Faltam pontos");
  await attach("antiga.png", "png", "image/png");
  await screen.findByText("Toque na imagem para substituí-la");
  await fail("s3/upload/*");
  await attach("nova.png", "png", "image/png");
  await screen.findByText("Falha, tente novamente");
  await press("Enviar");
  // The text has no "Imagem: " line either, as sendMessage adds that only for an attachment.
  expect((await lastRequest("POST tickets")).body).toMatchObject({
    description: "Faltam pontos",
    attachment: null,
  });
});

test("the next message needs no title, and does not repeat the photo that the ticket was opened with", async () => {
  await enter("seller");
  // The null subject passes because sendMessage asks for a title only if the ticket is new. The
  // stored attachment must not go out again: addMessage sets it to null before it adds the
  // content.
  answer("GET tickets/20570", { id: 20570, subject: null, status: "Aberto", attachment: "/extrato.png" });
  visit("/20570");
  await type(MESSAGE, "Obrigada");
  await press("Enviar");
  expect((await lastRequest("PUT tickets/*")).body).toMatchObject({
    description: "Obrigada",
    attachment: null,
  });
});

test("a closed ticket shows its comments with their formatting alone, and takes no more", async () => {
  await enter("seller");
  // The handler, the script and the link's address all contain "steal", so one search of the
  // resulting HTML covers the three.
  answer("tickets/*/comments", [
    {
      authorId: 1,
      created: new Date(2026, 2, 5, 15, 30).toISOString(),
      description:
        '<p onclick="steal()"><b>Pronto</b></p><script>steal()</script><a href="javascript:steal()">veja</a>',
      thumbnails: ["/small/1", "/small/2"],
      attachments: ["/whole/1", "/whole/2"],
    },
  ]);
  visit("/20570");
  expect((await screen.findByText("Pronto")).tagName).toBe("B");
  expect(bubbles()[0]?.innerHTML).not.toContain("steal");
  // The date was built in local time and is shown in local time, so the expected 15:30 does not
  // hang on the machine's time zone.
  expect(bubbles()[0]?.textContent).toMatch(/^Rubem Talaia.*2026, 15:30$/);
  expect(screen.queryByLabelText(MESSAGE)).toBeNull();
  // The second thumbnail must open the second attachment, as the two lists are matched by
  // position.
  await user.click(screen.getAllByAltText("Thumbnail da imagem em anexo")[1]!);
  expect((await screen.findByRole("link", { name: "Abrir no navegador" })).getAttribute("href")).toBe(
    "/whole/2",
  );
});
