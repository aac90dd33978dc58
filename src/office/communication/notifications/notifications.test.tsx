/*
 * Drives the notification screens through the rendered interface against the sandbox: creating,
 * sending, polling, scheduling, picking an audience and writing to one user. The tests compare
 * what the screen shows with the requests that were recorded. Many of them fake the clock so that
 * countdowns and polling intervals can be stepped through in seconds.
 */
import { act, cleanup } from "@testing-library/react";
import { UserStore } from "@trevon/core";
import {
  button,
  choose,
  dialog,
  draw,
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
  workFor,
} from "sandbox/testing";
import { notificationBatchesStore, notificationsStore } from "stores";
import { afterEach, expect, test, vi } from "vitest";
import { UserNotificationDialog } from "./create/UserNotificationDialog";
import { NotificationRoutes } from "./NotificationRoutes";

const visit = (path: string) =>
  open([{ path: "/batches", component: NotificationRoutes }], `/batches${path}`);
const tick = async (label: string | RegExp) => user.click(await field(label));
/**
 * Wrapped in act so that React applies the state changes that the elapsed timers cause.
 */
const pass = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000));
const listFilter = async (call: string) => (await lastRequest(call)).query.filter.where;

/**
 * Finds the batch through the store and opens its page. The caller must have entered the sandbox
 * first, and the first row with that description is taken.
 */
async function visitBatch(description: string) {
  const [batch] = await notificationBatchesStore.scope().where({ description }).rows();
  visit(`/${batch!.id}`);
}

// A faked clock or a set date would otherwise leak into the next test.
afterEach(() => void vi.useRealTimers());

test("a rating goes from the form to the seller's home, and the answer back to the batch", async () => {
  // The fake clock also moves along with real time, so the library's own waiting still comes to an
  // end.
  vi.useFakeTimers({ shouldAdvanceTime: true });
  await enter("master");
  visit("/add");
  await choose("Tipo", "Avaliação");
  await type("Título *", "Nota");
  await type("Descrição", "De 1 a 5");
  await tick(/uma rede/);
  // An audience is chosen but no network is ticked, so no batch id comes back and the form reports
  // it.
  await press("Criar Notificação");
  expect(await notice()).toBe("Informe o público alvo.");
  await tick("Enviar 1");
  // A double click must create a single batch. The two requests counted below are the refused one
  // and one for both clicks.
  await user.dblClick(await button("Criar Notificação"));

  await press("Enviar Agora");
  expect(requests("POST notifications")).toHaveLength(2);
  // Sending sits behind a countdown that shows its seconds in the label; after five the button is
  // plain and can be pressed.
  expect((await button(/^Enviar \(\d\)$/)).disabled).toBe(true);
  await pass(5);
  await press("Enviar");
  expect(await notice()).toBe("Notificações enviadas com sucesso!");
  await screen.findByRole("progressbar", { name: "Enviando notificações" });
  await pass(20);
  await screen.findByText(/Notificação foi enviada em/);
  const readings = requests("GET notification-batches").length;
  // Once the batch is shown as sent, another 30 seconds must bring no further reading.
  await pass(30);
  expect(requests("GET notification-batches")).toHaveLength(readings);

  await logInAs("seller");
  // The seller's rating of 4 is what the batch page later shows as an average of 4.0.
  await notificationsStore.confirm(UserStore.notifications.find(({ title }) => title === "Nota")!.id, 4);
  await logInAs("master");
  await visitBatch("Nota");
  await screen.findByText("Score médio: 4.0");
});

test("a notification that is created late leaves the text alone that was begun for the next company", async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  await enter("master", { company: "Aurik" });
  visit("/add");
  await type("Descrição", "Para Aurik");
  // The answer is held back while the company changes and new text is typed, which puts the
  // creation for Aurik after the start of the text for Brantel.
  const release = hold("POST notifications");
  await press("Criar Notificação");
  act(() => workFor("Brantel"));
  await type("Descrição", "Para Brantel");
  release();
  await screen.findByText("Notificação criada com sucesso!");
  // Two seconds outlast the notice's one second, so its close handler has run. It must clear the
  // notice without leaving the form.
  await pass(2);
  expect((await field("Descrição")).value).toBe("Para Brantel");
  expect((await button("Criar Notificação")).disabled).toBe(false);
});

test("polling follows only a send of this screen, and ends with the screen", async () => {
  await enter("master");
  vi.useFakeTimers({ shouldAdvanceTime: true });
  const readings = () => requests("GET notification-batches").length;
  // This batch is already being sent when the page opens. It shows progress, but 25 seconds must
  // add no reading.
  await visitBatch("Como foi o seu mês?");
  await screen.findByRole("progressbar", { name: "Enviando notificações" });
  const atEntry = readings();
  await pass(25);
  expect(readings()).toBe(atEntry);

  cleanup();
  await visitBatch("Última semana do ranking");
  await press("Enviar Agora");
  await pass(5);
  await press("Enviar");
  await notice();
  // Leaving the screen right after a send must stop the polling that the send began.
  cleanup();
  const atLeaving = readings();
  await pass(25);
  expect(readings()).toBe(atLeaving);
});

test("a send whose answer is lost is not offered again", async () => {
  await enter("master");
  vi.useFakeTimers({ shouldAdvanceTime: true });
  await visitBatch("Última semana do ranking");
  await press("Enviar Agora");
  await pass(5);
  const readings = requests("GET notification-batches").length;
  // The answer is lost, so the screen cannot tell from the call whether the send took place. It
  // has to read the batch again and show it as being sent.
  loseAnswer("notifications/send");
  await press("Enviar");
  await notice();
  // At once: the first poll would come after a second countdown has run out.
  expect(requests("GET notification-batches").length).toBeGreaterThan(readings);
  await waitFor(async () => expect((await button("Enviar Agora")).disabled).toBe(true));
  screen.getByRole("progressbar", { name: "Enviando notificações" });
});

test("a schedule is a whole hour of the local clock, never a past one, and stays open when refused", async () => {
  // Months count from 0, so this is 30 December 2026 at 23:20 local time.
  vi.setSystemTime(new Date(2026, 11, 30, 23, 20));
  await enter("master");
  await visitBatch("Última semana do ranking");
  await press("Criar Agendamento");
  const agree = await button("Criar Agendamento", await dialog());
  // The digits are read as day, month and year: 10 March 2020 is past and keeps the button
  // disabled, while 2099 is accepted.
  await type(/Data e hora/, "10032020");
  expect(agree.disabled).toBe(true);
  await type(/Data e hora/, "10032099");
  await choose("Hora", "14:00");
  await fail("notification-batches/*/schedule", "Fora do ar");
  await user.click(agree);
  await screen.findByText("Erro ao criar agendamento");
  await press("Ok");

  // Nothing is typed again after the refusal, so the dialog must have kept both date and hour.
  await press("Criar Agendamento");
  await screen.findByText("Notificação agendada para: 10/03/2099 14:00");
  const { body } = await lastRequest("notification-batches/*/schedule");
  // 14:00 is meant on the local clock and is converted to UTC for the request.
  expect(body).toEqual({ scheduleDate: new Date(2099, 2, 10, 14).toISOString() });
  await press("Ok");

  await press("Alterar Agendamento");
  await press("Alterar Agendamento", await dialog());
  // From 23:20 the next whole hour is midnight, which moves the proposal on to 31 December.
  await screen.findByText("Notificação agendada para: 31/12/2026 00:00");
});

test("pickers that are opened again show what the record still holds", async () => {
  await enter("master");
  visit("/add");
  await type("Descrição", "Olá");
  // Level 2 and a network are chosen here, then another audience is opened and closed again. Both
  // choices must still be shown.
  await tick(/gerentes/);
  await tick("Enviar 2");
  await type("Rede", "tamandi");
  await user.click(await screen.findByRole("option"));
  await tick(/uma rede/);
  await tick("Marcar todos");
  await tick(/gerentes/);
  expect((await field("Enviar 2")).checked).toBe(true);
  await screen.findByText("Lojas Tamandi");

  // The mark for all networks survives as well, although ids were emptied on the way. Ticking 3
  // afterwards therefore gives ids [3] with checkedFull true.
  await tick(/uma rede/);
  expect((await field("Marcar todos")).checked).toBe(true);
  await tick("Enviar 3");
  await press("Criar Notificação");
  expect((await lastRequest("POST notifications")).body).toMatchObject({
    audience: "sendNetwork",
    checkedFull: true,
    ids: [3],
    level: ["2"],
    rede: ["Lojas Tamandi"],
  });
});

test("the platform lists by source and picks among all campaigns; push narrows the users", async () => {
  await enter("master", { company: "Lumora" });
  vi.setSystemTime(new Date(2026, 11, 26, 22, 30));
  visit("/");
  await choose("Origem Notificação", "Metas e rankings");
  expect((await rows())[0]).toContain("Ranking atualizado");

  await press("Criar Notificação");
  await tick(/participantes de uma campanha/);
  await rows();
  await type("Descrição", "Olá");
  // Typing the description rerenders the form but must not load the campaigns a second time.
  expect(requests("GET campaigns")).toHaveLength(1);
  // The exact comparison also proves that the platform's filter names no company.
  expect(await listFilter("GET campaigns")).toEqual({ campaignEnd: { gte: "2026-12-26T22:30:00.000Z" } });

  await tick(/específicos/);
  // This type turns push on, which is why the users below are filtered by token as well as by the
  // chosen app.
  await choose("Tipo", "Notificação nativa");
  await choose("Aplicativo", /Brantel/);
  await waitFor(async () =>
    expect(await listFilter("GET users/admin")).toEqual({
      realm: "brantel",
      userDetail: { notificationToken: { neq: null } },
    }),
  );
});

test("every send of the dialog creates a notification, for the user that it stands for", async () => {
  await enter("master");
  const { rerender } = draw(<UserNotificationDialog userId={1} />);
  await press("Enviar notificação");
  await type("Título", "Olá");
  expect((await button("Criar Notificação")).disabled).toBe(true);
  await type("Descrição", "Tudo bem?");
  await fail("POST notifications", "Fora do ar");
  await press("Criar Notificação");
  await screen.findByText("Fora do ar");
  await press("Criar Notificação");
  await waitFor(() => expect(screen.getByRole("alert").textContent).toBe("Notificação criada com sucesso!"));

  // The same mounted component now stands for another user and still holds the typed text.
  rerender(<UserNotificationDialog userId={2} />);
  await press("Enviar notificação");
  await press("Criar Notificação");
  // The first recorded request is the refused one and is skipped.
  const [, first, second] = requests("POST notifications").map(({ body }) => body);
  expect(first).toMatchObject({ audience: "sendToUsers", ids: [1], app: "", send: 1, push: false });
  // The two bodies may differ in ids alone.
  expect(second).toEqual({ ...first, ids: [2] });
});
