/*
 * Checks the survey at two levels: most tests call the handlers of ProductSurvey directly, and the
 * last two work the screen as a participant would. Requests go to a sandbox that can fail, lose a
 * reply or give a prepared answer, and that records what was sent. Storage is cleared and the
 * seller logged in before each test, so that no draft leaks from one into the next. The two
 * product names stand for the two starting points, a row without an answer and one with a photo.
 */
import { UserStore } from "@trevon/core";
import {
  answer,
  button,
  enter,
  fail,
  loseAnswer,
  open,
  press,
  requests,
  screen,
  user,
} from "sandbox/testing";
import { appStateStore, campaignsStore, campaignUsersStore } from "stores";
import { beforeEach, expect, test } from "vitest";
import { ProductSurvey } from "./ProductSurvey";
import { ProductSurveyScreen } from "./ProductSurveyScreen";
import { surveyStatus } from "./SurveyStatusIcon";

const WITHOUT_ANSWER = "Geladeira Aurik Duo 480 L";
const WITH_PHOTO = "Smart TV Aurik 43 polegadas";

const participation = () =>
  campaignUsersStore.availableResult.find((one) => one.g("campaign.name") === "Vitrine Aurik")!;
const row = (name: string) => campaignsStore.userSalesResult.find(({ product }) => product!.name === name)!;

/** As after the browser was closed: only what is stored is left. */
async function begin(name = WITHOUT_ANSWER) {
  // Loads the rows anew, so the survey made next starts from stored answers and not from objects
  // an earlier survey has changed.
  await campaignsStore.userSales(participation().g("campaignId"));
  const survey = new ProductSurvey(participation());
  survey.handleChooseProduct(row(name));
  return survey;
}

/**
 * The bodies of the answers posted so far, in order.
 */
const sent = () => requests("POST sales/custom").map(({ body }) => body);

beforeEach(async () => {
  // Drafts outlive a survey object on purpose, so they have to be removed between tests.
  localStorage.clear();
  await enter("seller");
  await appStateStore.refresh();
});

test("an interrupted survey goes on with the photo and the prices, and is sent once", async () => {
  const first = await begin();
  await first.onPictureSet("local/foto.jpg");
  expect(row(WITHOUT_ANSWER).sales).toMatchObject([{ inputDetail: { picture: "local/foto.jpg" } }]);
  first.handlePicture();
  first.handleChangeInfo("cashValue", "1699.9");

  // A second survey on the same product stands for the reopened browser. It lands on the prices
  // because the photo step was already passed.
  const survey = await begin();
  expect(survey.step).toBe("prices");
  survey.handleChangeInfo("countInvoices", "10");
  survey.handleChangeInfo("invoicesValue", "189.9");
  survey.handleProductInfo();
  survey.handleProductsResume();
  // Two confirmations at once, like a double tap, may lead to one request only.
  await Promise.all([survey.handleConfirm(), survey.handleConfirm()]);

  expect(survey).toMatchObject({ successMessage: true, step: "products" });
  // One request for the photo and one for the finished answer.
  expect(sent()).toHaveLength(2);
  // The id is that of the answer the photo created, so the second request updates it. The cash
  // value was typed into the first survey and never sent by it, so it has come through the draft.
  expect(sent()[1]).toMatchObject({
    id: row(WITHOUT_ANSWER).sales![0]!.id,
    input: `${row(WITHOUT_ANSWER).productId} - ${participation().id}`,
    productCampaignId: row(WITHOUT_ANSWER).id,
    inputDetail: {
      picture: "local/foto.jpg",
      hasProduct: true,
      disablePictureEdit: true,
      productAvailabilitResolved: true,
      infoResolved: true,
      cashValue: "1699.9",
      countInvoices: "10",
      invoicesValue: "189.9",
    },
  });
});

test("a photo whose answer could not be stored is kept", async () => {
  const first = await begin();
  await fail("sales/custom", "Fora do ar");
  await first.onPictureSet("local/foto.jpg");
  expect(first).toMatchObject({ errorMessage: "Fora do ar", busy: false, step: "photo" });
  // The request failed, so the picture can only come from what the device kept.
  expect((await begin()).inputDetail.picture).toBe("local/foto.jpg");
});

test("an answer that was stored although its reply got lost is continued, not sent a second time", async () => {
  const survey = await begin();
  loseAnswer("sales/custom");
  await survey.onPictureSet("local/foto.jpg");
  expect(survey.errorMessage).toContain("pode ter sido concluído");
  // This is what "Tentar novamente" in the error dialog calls.
  await survey.handleSave();
  expect(survey.errorMessage).toBeNull();
});

test("a finished answer whose reply got lost is a success on the second try", async () => {
  const survey = await begin();
  survey.handleProductConfirmation();
  loseAnswer("sales/custom");
  await survey.handleConfirm();
  await survey.handleSave();
  expect([survey.errorMessage, survey.successMessage]).toEqual([null, true]);
  // The retry ends in success without posting the answer again.
  expect(requests("sales/custom")).toHaveLength(1);
});

test("a product that is not on display is reported once that is confirmed", async () => {
  const survey = await begin(WITH_PHOTO);
  survey.handleProductConfirmation();
  survey.handleReview();
  // After `handleReview` the refusal is off the table, and the photo the row already has leads on
  // to the prices.
  survey.handlePicture();
  expect(survey.step).toBe("prices");
  survey.handleBack();
  survey.handleProductConfirmation();
  UserStore.loggedInstance!.set({ adminLogin: true });
  // An admin login sends nothing. The confirmation still stands afterwards, so the same call goes
  // through once the flag is off.
  await survey.handleConfirm();
  expect(sent()).toEqual([]);
  UserStore.loggedInstance!.set({ adminLogin: false });
  await survey.handleConfirm();
  expect(sent()).toMatchObject([{ inputDetail: { hasProduct: false, disablePictureEdit: true } }]);
  // The row had a photo, but a refusal must not carry it along.
  expect(sent()[0]!.inputDetail).not.toHaveProperty("picture");
  // 0 counts as a no like `false`, while null is no statement and, without a price, leaves the
  // answer "pending".
  const statuses = [false, 0, null].map((hasProduct) => surveyStatus({ inputDetail: { hasProduct } } as any));
  expect(statuses).toEqual(["refused", "refused", "pending"]);
});

test("a photo on its way is not left behind without a question", async () => {
  const survey = await begin();
  survey.handleUploading(true);
  survey.handleBack();
  // Going back only raises the question; the step changes after `handleLeave`.
  expect(survey).toMatchObject({ leaving: true, step: "photo" });
  survey.handleLeave();
  expect(survey).toMatchObject({ leaving: false, step: "products" });
});

test("a row that has lost its product leaves the others", async () => {
  const { campaignId } = participation().attributes;
  const rows = await campaignsStore.userSales(campaignId);
  // Only the first row loses its product, so one picture fewer than there are rows is expected.
  answer("campaigns/*/user-sales", [{ ...rows[0], product: null }, ...rows.slice(1)]);
  open([{ path: "search/:id", component: ProductSurveyScreen }], `/search/${campaignId}`);
  expect(await button(new RegExp(WITHOUT_ANSWER))).toBeTruthy();
  expect(screen.getAllByRole("img", { name: "produto" })).toHaveLength(rows.length - 1);
});

test("prices are typed as they are written here, and a finished product is closed", async () => {
  open(
    [{ path: "search/:id", component: ProductSurveyScreen }],
    `/search/${participation().g("campaignId")}`,
  );
  await press(new RegExp(WITH_PHOTO));
  await press("Próximo");
  await user.type(await screen.findByLabelText("Valor à vista"), "1.699,90");
  await user.type(screen.getByLabelText("Nº de parcelas"), "10");
  // Two of the three fields are filled, which is not enough.
  expect((await button("Próximo")).disabled).toBe(true);
  // Enter submits the form, so "Próximo" need not be pressed here.
  await user.type(screen.getByLabelText("Valor das parcelas"), "189,9{Enter}");
  expect(await screen.findByText("R$1.699,9")).toBeTruthy();
  // The label shows that the product had an answer before, the one with the photo.
  await press("Atualizar");
  await press("Enviar");
  await press("OK");
  expect(await screen.findByText(WITH_PHOTO)).toBeTruthy();
  // The name is still in the list, but no longer as a button.
  expect(screen.queryByRole("button", { name: new RegExp(WITH_PHOTO) })).toBeNull();
});
