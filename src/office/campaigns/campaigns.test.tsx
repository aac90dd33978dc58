import { ThemeProvider } from "@mui/material";
import { configure, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { buildTheme, Router, RouterStore, UserStore } from "@trevon/core";
import { runInAction } from "mobx";
import { enter, fail } from "sandbox/testing";
import { vendorsStore } from "stores";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { CampaignBannerRoutes } from "./banners/CampaignBannerRoutes";
import { ProductRoutes } from "./products/ProductRoutes";
import { RegulationEditor } from "./regulations/RegulationEditor";

configure({ asyncUtilTimeout: 5000 });

const routes = [
  { path: "/campaigns/products", component: ProductRoutes },
  { path: "/campaigns/banners", component: CampaignBannerRoutes },
  { path: "/campaigns/regulations", component: RegulationEditor },
];

/** "POST products" and its body. */
let requests: [string, any][];

beforeEach(async () => {
  await enter("10000000361");
  workFor(0);
  requests = [];
  const answer = globalThis.fetch;
  vi.stubGlobal("fetch", (url: string, init: RequestInit = {}) => {
    const path = new URL(url, "http://localhost").pathname.replace("/api/", "");
    requests.push([`${init.method ?? "GET"} ${path}`, init.body && JSON.parse(String(init.body))]);
    return answer(url, init);
  });
});
afterEach(() => vi.unstubAllGlobals());

/** One of the vendors of the user, or none. */
const workFor = (position: number) =>
  runInAction(() => {
    vendorsStore.currentVendor = UserStore.logged!.vendors![position] ?? null;
  });

function open(path: string) {
  RouterStore.replace(`/campaigns/${path}`);
  render(
    <ThemeProvider theme={buildTheme("#e0275a", "#007AFF")}>
      <Router routes={routes} />
    </ThemeProvider>,
  );
}

const user = userEvent.setup({ applyAccept: false });
const press = async (name: string) => user.click(await screen.findByRole("button", { name }));
const saveButton = () => screen.findByRole<HTMLButtonElement>("button", { name: /^Salvar/ });
/** The message of the dialog, which is then closed. */
async function notice() {
  const dialog = within(await screen.findByRole("alertdialog"));
  const text = dialog.getByRole("heading").parentElement!.nextElementSibling!.textContent;
  await user.click(dialog.getByRole("button", { name: "Ok" }));
  await waitFor(() => expect(screen.queryByRole("alertdialog")).toBeNull());
  return text;
}
const firstRow = async (text: string) =>
  waitFor(() => expect(document.querySelector("tbody tr")!.textContent).toContain(text));

test("a new product outlives a failed save, then leads the list of its vendor", async () => {
  open("products");
  await firstRow("Liquidificador");
  await press("Adicionar produto");
  expect((await saveButton()).disabled).toBe(true);
  await user.type(screen.getByLabelText("Nome"), "Projetor Cine");
  await fail({ path: "products", method: "POST", message: "Fora do ar" });
  await press("Salvar Produto");
  expect(await notice()).toBe("Fora do ar");
  await press("Salvar Produto");
  expect(await notice()).toBe("Produto criado com sucesso");
  expect(requests.findLast(([request]) => request === "POST products")![1]).toEqual({
    name: "Projetor Cine",
    productCategoryId: null,
    reward: 0,
    enabled: true,
    companyId: vendorsStore.currentVendor!.companyId,
  });
  await firstRow("Projetor Cine");

  workFor(1);
  await firstRow("Chip");
});

test("an opened product shows its category and is saved as a whole", async () => {
  open("products/17");
  expect((await screen.findByRole("combobox", { name: "Categoria" })).textContent).toBe("Climatização");
  await user.clear(screen.getByLabelText("Preço mínimo"));
  await user.type(screen.getByLabelText("Preço mínimo"), "1999{Enter}");
  expect(await notice()).toBe("Produto alterado com sucesso");
  expect(requests.find(([request]) => request === "PUT products/17")![1]).toMatchObject({
    minPrice: "1999",
    maxPrice: 3199,
  });
  expect(RouterStore.pathname).toBe("/campaigns/products");
});

test.each(["products", "products/add", "products/17"])(
  "without a vendor %s asks for nothing",
  async (path) => {
    workFor(-1);
    open(path);
    await screen.findByText("O fornecedor escolhido não é válido.");
    expect(requests).toEqual([]);
  },
);

test("a regulation is uploaded as a PDF and found by a banner", async () => {
  let finish: (() => void) | undefined;
  vi.stubGlobal(
    "XMLHttpRequest",
    class {
      status = 200;
      upload = {};
      onloadend = () => {};
      open() {}
      setRequestHeader() {}
      send() {
        finish = this.onloadend;
      }
    },
  );
  open("regulations");
  await user.type(await screen.findByLabelText("Nome"), "Natal premiado");
  const input = document.querySelector<HTMLInputElement>("input[type=file]")!;
  await user.upload(input, new File(["texto"], "regras.docx"));
  await screen.findByText("Arquivo em formato inválido");
  await press("Fazer upload de outro arquivo");
  await user.upload(input, new File(["%PDF"], "REGRAS.PDF", { type: "application/pdf" }));
  await waitFor(() => expect(finish).toBeDefined());
  expect((await saveButton()).disabled).toBe(true);
  finish!();
  await screen.findByText("REGRAS.PDF");
  await user.click(await saveButton());
  const id = await notice();
  expect(id).toMatch(/^\d+$/);
  await waitFor(() => expect(screen.getByLabelText<HTMLInputElement>("Nome").value).toBe(""));
  expect(screen.queryByText("REGRAS.PDF")).toBeNull();

  RouterStore.push("/campaigns/banners/1");
  const field = await screen.findByLabelText("Regulamento");
  const option = { name: `${id} - Natal premiado` };
  await user.click(field);
  await screen.findByRole("option", option);
  // Enter takes nothing yet, and must not save the banner with its former regulation.
  await user.type(field, "premiado{Enter}", { initialSelectionStart: 0, initialSelectionEnd: 99 });
  await user.click(await screen.findByRole("option", option));
  await press("Salvar Banner");
  expect(await notice()).toBe("Banner alterado com sucesso");
  const saved = requests.filter(([request]) => request === "PUT campaign-banners/1");
  expect(saved.map(([, banner]) => banner.ruleId)).toEqual([Number(id)]);
});
