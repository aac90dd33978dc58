/*
 * Walks through the products, regulations and banners of campaigns as a user would, and checks
 * both the screens and the bodies of the requests. Each test starts logged in and opens one of the
 * routes below. The last one crosses two screens: the regulation it uploads is then chosen for a
 * banner.
 */
import { RouterStore, UserStore } from "@trevon/core";
import {
  attach,
  button,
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
import { vendorsStore } from "stores";
import { beforeEach, expect, test } from "vitest";
import { CampaignBannerRoutes } from "./banners/CampaignBannerRoutes";
import { ProductRoutes } from "./products/ProductRoutes";
import { RegulationEditor } from "./regulations/RegulationEditor";

const routes = [
  { path: "/campaigns/products", component: ProductRoutes },
  { path: "/campaigns/banners", component: CampaignBannerRoutes },
  { path: "/campaigns/regulations", component: RegulationEditor },
];

beforeEach(() => enter("master"));

const saveButton = () => button(/^Salvar/);
/**
 * Looks at the first row alone, so it waits for the order as well as for the data.
 */
const firstRow = (text: string) => waitFor(async () => expect((await rows())[0]!.join()).toContain(text));

test("a new product outlives a failed save, then leads the list of its vendor", async () => {
  open(routes, "/campaigns/products");
  await firstRow("Liquidificador");
  await press("Adicionar produto");
  expect((await saveButton()).disabled).toBe(true);
  await type("Nome", "Projetor Cine");
  await fail("POST products", "Fora do ar");
  await press("Salvar Produto");
  expect(await notice()).toBe("Fora do ar");
  await press("Salvar Produto");
  expect(await notice()).toBe("Produto criado com sucesso");
  // Only the name was typed; the rest are the defaults of a new product and the company of the
  // current vendor.
  expect((await lastRequest("POST products")).body).toEqual({
    name: "Projetor Cine",
    productCategoryId: null,
    reward: 0,
    enabled: true,
    companyId: vendorsStore.currentVendor!.companyId,
  });
  await firstRow("Projetor Cine");

  // Changing the vendor must load the list anew, without the page being opened again.
  workFor(UserStore.logged!.vendors![1]!.company!.name);
  await firstRow("Chip");
});

test("an opened product shows its category and is saved as a whole", async () => {
  open(routes, "/campaigns/products/17");
  expect((await screen.findByRole("combobox", { name: "Categoria" })).textContent).toBe("Climatização");
  // Enter submits the form. The typed price is sent as text, "1999", while the untouched one goes
  // along as the number 3199.
  await type("Preço mínimo", "1999{Enter}");
  expect(await notice()).toBe("Produto alterado com sucesso");
  expect((await lastRequest("PUT products/17")).body).toMatchObject({
    minPrice: "1999",
    maxPrice: 3199,
  });
  expect(RouterStore.pathname).toBe("/campaigns/products");
});

test.each(["products", "products/add", "products/17"])(
  "without a vendor %s asks for nothing",
  async (path) => {
    workFor(null);
    open(routes, `/campaigns/${path}`);
    await screen.findByText("O fornecedor escolhido não é válido.");
    // The message alone is not enough: no request may leave without a vendor to ask for.
    expect(requests()).toEqual([]);
  },
);

test("a regulation is uploaded as a PDF and found by a banner", async () => {
  // Keeps the upload pending, so that the save button can be seen disabled until the file is
  // there.
  const finish = hold("PUT s3/upload/*");
  open(routes, "/campaigns/regulations");
  await type("Nome", "Natal premiado");
  await attach("regras.docx");
  await screen.findByText("Arquivo em formato inválido");
  await press("Fazer upload de outro arquivo");
  // The extension is accepted in capitals too.
  await attach("REGRAS.PDF", "%PDF", "application/pdf");
  await lastRequest("PUT s3/upload/*");
  expect((await saveButton()).disabled).toBe(true);
  finish();
  await screen.findByText("REGRAS.PDF");
  await user.click(await saveButton());
  // The notice is the id of the new regulation, by which its option is found below.
  const id = await notice();
  expect(id).toMatch(/^\d+$/);
  // After the save the form is empty again, ready for another regulation.
  await waitFor(() => expect(screen.getByLabelText<HTMLInputElement>("Nome").value).toBe(""));
  expect(screen.queryByText("REGRAS.PDF")).toBeNull();

  RouterStore.push("/campaigns/banners/1");
  const picker = await field("Regulamento");
  const option = { name: `${id} - Natal premiado` };
  await user.click(picker);
  await screen.findByRole("option", option);
  // Enter takes nothing yet, and must not save the banner with its former regulation.
  await user.type(picker, "premiado{Enter}", { initialSelectionStart: 0, initialSelectionEnd: 99 });
  await user.click(await screen.findByRole("option", option));
  await press("Salvar Banner");
  expect(await notice()).toBe("Banner alterado com sucesso");
  // Exactly one request, with the new id: pressing Enter in the picker saved nothing.
  expect(requests("PUT campaign-banners/1").map(({ body }) => body.ruleId)).toEqual([Number(id)]);
});
