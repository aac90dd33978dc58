/*
 * Plays the document wizard through as a person would, against a sandbox whose requests can be
 * held, failed or robbed of their answer. The photos are strings of one repeated letter, so that a
 * request's body shows which picture went where. The tests cover the locked data, the way back, a
 * validation that began before the screen was drawn, and a second try after a failure.
 */
import { act } from "@testing-library/react";
import { RouterStore, UserStore } from "@trevon/core";
import { StrictMode } from "react";
import {
  attach,
  button,
  draw,
  enter,
  fail,
  field,
  hold,
  loseAnswer,
  press,
  requests,
  screen,
  type,
  user,
  waitFor,
} from "sandbox/testing";
import { appStateStore, usersStore } from "stores";
import { expect, test, vi } from "vitest";
import { DocumentsScreen } from "./DocumentsScreen";
import { readPhoto } from "./readPhoto";

// Only a browser can draw a picture.
vi.mock("./readPhoto");

/**
 * The mocked reading is set before the file is attached, because it supplies the picture in place
 * of the file's empty content. The size matters to the quality check: 8000 letters pass, while 10
 * are refused as showing no face.
 */
async function photograph(letter: string, size = 8000) {
  vi.mocked(readPhoto).mockResolvedValue({ base64: letter.repeat(size), isPortrait: true });
  await attach("foto.jpg", "", "image/jpeg");
  await press("OK");
}

test("validated data are locked until they are to be renewed, and the way leads on when that got no answer", async () => {
  await enter("seller");
  // Puts a page beneath the documents in the history, the one on which the test expects to end.
  RouterStore.replace("/my-account");
  RouterStore.push("/documents");
  draw(<DocumentsScreen />);
  expect(await field("Data de nascimento")).toMatchObject({ value: "21/08/1993", disabled: true });
  await press("Atualizar");
  expect((await field("Data de nascimento")).disabled).toBe(false);
  // The second click must not fall through to the "Continuar" of the instructions, which still
  // have to be there afterwards.
  await user.dblClick(await button("Continuar"));
  await screen.findByText("Instruções para as fotos");
  await press("Continuar");
  await photograph("s");
  await screen.findByText("Envie a foto frontal do seu documento");
  await photograph("f");
  await screen.findByText("Envie a foto de trás do seu documento");
  loseAnswer("users/document-validation");
  await photograph("b");
  await screen.findByRole("heading", { name: /^A resposta do servidor não chegou/ });
  await waitFor(async () => expect((await button("Continuar")).disabled).toBe(false));
  await press("Continuar");
  await waitFor(() => expect(RouterStore.pathname).toBe("/my-account"));
});

test("the phone's way back leads one step back and keeps the photos, but nowhere while they are validated", async () => {
  await enter("seller");
  RouterStore.push("/documents");
  draw(<DocumentsScreen />);
  for (const name of ["Atualizar", "Continuar", "Continuar"]) await press(name);
  await photograph("s");
  await screen.findByText("Envie a foto frontal do seu documento");
  window.history.back();
  await screen.findByText("Envie uma selfie sua");
  // No new selfie is attached here: the one taken before going back still counts, and the next
  // picture is the front.
  await press("Continuar");
  await photograph("f");
  await screen.findByText("Envie a foto de trás do seu documento");
  const release = hold("users/document-validation");
  await photograph("b");
  // The wizard stays mounted inside a hidden element, and queries by role pass over what is
  // hidden.
  await waitFor(() => expect(screen.queryByRole("button")).toBeNull());
  // Calls the registered back handler directly while the request is held. Had it led a step back,
  // the success heading would not follow the release.
  act(appStateStore.overrideBack!);
  release();
  await screen.findByRole("heading", { name: "Documentos validados com sucesso!" });
});

test("whoever is back while the validation runs is not asked for the photos again", async () => {
  await enter("withoutStore");
  const person = {
    name: "Lucas Andrade Pinto",
    cpf: "10000000604",
    birthdate: "05/03/1990",
    motherName: "Ana Pinto",
  };
  const photo = { file: "s", type: "selfie" };
  const release = hold("users/document-validation");
  // Not awaited yet, so that the screen is drawn while the request is still held.
  const validation = usersStore.documentValidation(person, photo, photo, photo);
  draw(<DocumentsScreen />);
  release();
  await validation;
  // Brings the finished validation into the logged user, after which the screen offers "Atualizar"
  // with the stored name.
  await act(() => UserStore.refresh());
  await button("Atualizar");
  expect((await field("Seu nome completo")).value).toBe("Lucas Andrade Pinto");
});

test("three accepted photos are validated together, once for each try", async () => {
  await enter("withoutStore");
  draw(
    <StrictMode>
      <DocumentsScreen />
    </StrictMode>,
  );
  // The surplus spaces are expected to be gone from the request's body below.
  await type("Seu nome completo", " Lucas   Andrade Pinto ");
  // Reads as 45/13/1990, a day that does not exist, so "Continuar" has to stay disabled until
  // 05/03/1990 replaces it.
  await type("Data de nascimento", "45131990");
  await type("Nome completo da sua mãe", "Ana Pinto");
  expect((await button("Continuar")).disabled).toBe(true);
  await type("Data de nascimento", "05031990");
  await press("Continuar");
  await press("Continuar");

  await attach("foto.heic", "", "image/heic");
  await screen.findByText("Tipo da imagem não é permitido");
  await photograph("s", 10);
  await screen.findByText("Não foi identificado um rosto na imagem.");
  const release = hold("users/document-check-quality");
  await photograph("s");
  await waitFor(() => expect(screen.queryByRole("button")).toBeNull());
  release();
  await screen.findByText("Envie a foto frontal do seu documento");
  await photograph("f");
  await screen.findByText("Envie a foto de trás do seu documento");
  await fail("users/document-validation", "Fora do ar");
  await photograph("b");
  await screen.findByText("Fora do ar");
  // A failed validation cannot be repeated on the spot: the next try takes a step back and forward
  // again, with the photos kept.
  expect((await button("Continuar")).disabled).toBe(true);

  await press("Voltar");
  await press("Continuar");
  await screen.findByRole("heading", { name: "Documentos validados com sucesso!" });
  const tries = requests("users/document-validation");
  // One failed and one successful request. StrictMode runs effects twice in development, so a
  // validation sent carelessly from an effect would show up here as a surplus one.
  expect(tries).toHaveLength(2);
  expect(tries[1]?.body).toEqual({
    person: {
      name: "Lucas Andrade Pinto",
      cpf: "10000000604",
      birthdate: "05/03/1990",
      motherName: "Ana Pinto",
    },
    selfie: { file: "s".repeat(8000), type: "selfie" },
    front: { file: "f".repeat(8000), type: "front" },
    back: { file: "b".repeat(8000), type: "back" },
  });
  // Before "Continuar": who goes back in another way has validated them too.
  await waitFor(() => expect(UserStore.logged?.userDocumentValidationId).toBeTruthy());
  // Looks at once, without waiting: the success step must outlast the arrival of the new id in the
  // user's record.
  screen.getByRole("heading", { name: "Documentos validados com sucesso!" });
});
