/*
 * Drives the sales screens as a manager would: from a product or a store to a seller and on to a
 * single sale, and straight to a list by its address. The tests that need data enter as a manager
 * before anything is loaded. A failure is set up ahead of the request it should hit, and pressing
 * the retry button then has to bring the rows.
 */
import { RouterStore } from "@trevon/core";
import { draw, enter, fail, open, press, screen, within } from "sandbox/testing";
import { type CampaignStoreRow, campaignsStore } from "stores";
import { expect, test } from "vitest";
import { CampaignProductDetailScreen } from "./CampaignProductDetailScreen";
import { CampaignStoreDetailScreen } from "./CampaignStoreDetailScreen";
import { ManagerProductsPanel } from "./ManagerProductsPanel";
import { ManagerStoresPanel } from "./ManagerStoresPanel";

const SMARTPHONES = 37;

/** The window on top; those below it are hidden from the reader. */
const dialog = async (text: string) => {
  // Waits for the text first, since getByRole does not wait. It also throws on more than one
  // match, so a lower dialog has to be hidden from the accessibility tree.
  await screen.findByText(text);
  return within(screen.getByRole("dialog"));
};

test("a manager goes from a product to its sellers and what else they sold", async () => {
  await enter("manager");
  // Fills managerAvailableResult, which the next statement searches.
  await campaignsStore.managerAvailable();
  const campaignUser = campaignsStore.managerAvailableResult.find(
    (one) => one.g("campaignId") === SMARTPHONES,
  )!;
  draw(<ManagerProductsPanel campaignUser={campaignUser} />);

  // Set up before the press, because opening the product is what sends the request.
  await fail("campaigns/*/product-sales", "Fora do ar");
  await press("Smartphone Aurik S12 128 GB");
  const product = await dialog("Somente vendas validadas");
  expect((await product.findByRole("alert")).textContent).toContain("Fora do ar");
  await press("Tentar novamente", product);
  await press("Marina Duarte Alves", product);

  const seller = await dialog("Vendas validadas e processando");
  // The row's name has to end in 1, the last figure drawn for this product.
  expect(await seller.findByRole("row", { name: /Smartphone Aurik S12 128 GB 1$/ })).toBeTruthy();
  await press("Fechar", seller);
  // Closing the seller leads back to the product's dialog, with its sellers still listed.
  expect(await product.findByRole("button", { name: "Marina Duarte Alves" })).toBeTruthy();
});

test("a manager goes from a store to a single sale", async () => {
  await enter("manager");
  draw(<ManagerStoresPanel data={await campaignsStore.stores(SMARTPHONES)} busy={false} />);
  await press("40223");
  await press("Marina Duarte Alves");
  await press("Processando", await dialog("Vendas validadas e processando"));
  expect(await screen.findByText("Identificador único")).toBeTruthy();
  // The anchors admit only texts of exactly 44 digits, so a longer text that merely contains such
  // a number does not count.
  expect(screen.getAllByText(/^\d{44}$/).length).toBeGreaterThan(0);
});

test("a phone draws the stores of a manager as far as it is scrolled", () => {
  // The stores carry just an id and a key, enough for the panel to draw them.
  const stores = Array.from({ length: 3000 }, (_, id) => ({ customStore: { id, key: `${id}` } }));
  draw(<ManagerStoresPanel data={stores as CampaignStoreRow[]} busy={false} />);
  // Far fewer rows than the 3000 stores may be drawn before any scrolling.
  expect(screen.getAllByRole("row").length).toBeLessThan(200);
});

test.each([
  [`/campaign/${SMARTPHONES}/product/2`, "Smartphone Aurik S12 128 GB", "Não há detalhes"],
  [`/campaign/${SMARTPHONES}/store/1`, "40223", "Não há detalhes para a linha selecionada"],
])("the address %s lists sellers", async (path, title, emptyMessage) => {
  await enter("manager");
  // The request path is made from the screen's address: "/campaign/37/product/2" becomes
  // "campaigns/37/products/2".
  await fail({
    path: path
      .slice(1)
      .replace("campaign", "campaigns")
      .replace(/(product|store)/, "$1s"),
    message: "Fora do ar",
  });
  const routes = [
    { path: "campaign/:campaignId/product/:productId", component: CampaignProductDetailScreen },
    { path: "campaign/:campaignId/store/:storeId", component: CampaignStoreDetailScreen },
  ];
  open(routes, path);
  await press("Tentar novamente");
  expect(await screen.findByRole("heading", { name: title })).toBeTruthy();
  expect(screen.getByRole("row", { name: /^Marina Duarte Alves/ })).toBeTruthy();

  // Only the id at the end changes, so the same route stays open and has to load again for the new
  // one.
  RouterStore.push(path.replace(/\d+$/, "9999"));
  expect(await screen.findByText(emptyMessage)).toBeTruthy();
});
