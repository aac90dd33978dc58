/*
 * Checks the test user page in the sandbox: simulating a time, adding a user and deleting one.
 * Each test starts on a freshly drawn page and finds the columns by the name of their user.
 * Requests are held back or lose their answer where the state in between or after a failure
 * matters.
 */
import {
  choose,
  draw,
  enter,
  field,
  hold,
  lastRequest,
  loseAnswer,
  press,
  screen,
  type,
  user,
  waitFor,
  within,
} from "sandbox/testing";
import { beforeEach, expect, test } from "vitest";
import { TestUsersPage } from "./TestUsersPage";

beforeEach(async () => {
  // The sign-in has to be finished before drawing, since the page reads its list as soon as it is
  // mounted.
  await enter("master");
  draw(<TestUsersPage />);
});

/**
 * A column is a section with the user's name as its aria-label, which gives it the role of a
 * region.
 */
const column = async (name: string) => within(await screen.findByRole("region", { name }));

test("a test user's cards follow the time once it is applied", async () => {
  const seller = within((await screen.findByText("Vendedor com poucas campanhas")).closest("section")!);
  await seller.findByText("Smartphones em dobro");
  await type("Simular data", "010120010830");
  // Typing a time must not load anything by itself, so the last request still has an empty query
  // until "Simular" is pressed.
  expect((await lastRequest("test-users/3/available-campaigns")).query).toEqual({});
  await press("Simular");
  await seller.findByText("Usuário sem campanhas");
  expect((await lastRequest("test-users/3/available-campaigns")).query.date).toBe("2001-01-01T08:30:00.000Z");
});

test("a user is found by the state, added and deleted", async () => {
  await press("Adicionar usuário");
  await choose("UF", "Paraná");
  // Waits for a row that does not belong to the chosen state to leave, so the click below happens
  // in the filtered grid.
  await waitFor(() => expect(screen.queryByText("10000000108")).toBeNull());
  await user.click(await screen.findByText("Bianca Farias Melo"));
  // Holds the save so that the dialog can be looked at while busy: its field must then sit inside
  // an inert element.
  const release = hold("POST test-users");
  await type("Descrição", "Novata{Enter}");
  expect((await field("Descrição")).closest("[inert]")).not.toBeNull();
  release();
  const added = await column("Bianca Farias Melo");
  added.getByText("Novata");
  // One row of the answer, for a banner of three campaigns.
  expect(await added.findAllByRole("heading", { name: /^Semana do Consumidor/ })).toHaveLength(3);
  await press("Delete", added);
  await press("Ok", within(await screen.findByRole("alertdialog")));
  await waitFor(() => expect(screen.queryByText("Novata")).toBeNull());
});

test("a deleted user's column leaves also when the answer is lost", async () => {
  loseAnswer("DELETE test-users/*");
  await press("Delete", await column("Diego Nascimento Lopes"));
  await press("Ok", within(await screen.findByRole("alertdialog")));
  await waitFor(() => expect(screen.queryByText("Diego Nascimento Lopes")).toBeNull());
});
