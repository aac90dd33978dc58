/*
 * Exercises NotificationDraft without a form: when its button is enabled, what a change of company
 * strips, and how far an audience file's result counts. Each test enters the sandbox as "master"
 * and reads back the bodies that were sent.
 */
import { enter, fail, hold, lastRequest } from "sandbox/testing";
import { beforeEach, expect, test } from "vitest";
import { NotificationDraft } from "./NotificationDraft";

const platform = { id: 1, companyId: 1, realm: "lumora" };
const vekTrade = { id: 105, companyId: 12, realm: "vek_trade" };

beforeEach(() => enter("master"));

// Without push a message or a picture is enough, but a title alone is not. Type 10 turns push on,
// so title and message are both required and the picture no longer helps.
test.each([
  [{ title: "Olá" }, false],
  [{ message: "Olá" }, true],
  [{ picture: "temp/a.png" }, true],
  [{ notificationTypeId: "10", message: "Olá", picture: "temp/a.png" }, false],
  [{ notificationTypeId: "10", title: "Olá", message: "Olá" }, true],
])("%j can be created: %s", (fields, isEnabled) => {
  const draft = new NotificationDraft(platform);
  draft.write(fields);
  expect(draft.isEnabledButton).toBe(isEnabled);
});

// The second vendor is neither the platform nor allowed to push, so both types must fall back to
// null.
test.each(["9", "10"])("the next company sends nothing that its form hides: type %s", async (type) => {
  const draft = new NotificationDraft(platform);
  draft.write({ notificationTypeId: type, action: "/history" });
  draft.choosePush(true);
  draft.chooseRealm("brantel");
  draft.request.set({ ids: [1] });
  draft.workFor(vekTrade);
  await draft.submit();
  expect((await lastRequest("POST notifications")).body).toMatchObject({
    notificationTypeId: null,
    action: "",
    push: false,
    audience: "",
    ids: [],
    app: "vek_trade",
    companyId: 12,
  });
});

test("an audience file counts only for the audience and app that it was read for", async () => {
  const draft = new NotificationDraft(platform);
  const state = () => [draft.request.g("audience"), draft.request.g("ids").length, draft.isEnabledButton];
  draft.write({ message: "Olá" });
  draft.chooseAudience("sendFile");
  await fail("notifications/load-audience-file", "Planilha vazia");
  await draft.onUploadFinishAudience("temp/a.xlsx");
  // A failed file names nobody, and that verdict outweighs the message "Olá", so the button is
  // disabled.
  expect([...state(), draft.file?.error]).toEqual(["sendFile", 0, false, "Planilha vazia"]);

  await draft.onUploadFinishAudience("temp/b.xlsx");
  expect(state()).toEqual(["sendFile", 25, true]);
  draft.chooseRealm("vek");
  // Changing the app chooses sendFile anew, which empties the 25 ids and drops the verdict; the
  // message decides again.
  expect(state()).toEqual(["sendFile", 0, true]);

  const release = hold("notifications/load-audience-file");
  const loading = draft.onUploadFinishAudience("temp/c.xlsx");
  // The answer is still held back here. Choosing another audience clears the file, so the late ids
  // no longer match it and are dropped.
  draft.chooseAudience("sendUf");
  release();
  await loading;
  expect(state()).toEqual(["sendUf", 0, true]);
  const { body } = await lastRequest("notifications/load-audience-file");
  expect(body).toEqual({ filename: "temp/c.xlsx", companyId: 1, realm: "vek" });
});
