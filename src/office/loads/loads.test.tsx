/*
 * Drives the load screens as a user would, against the sandbox's answers. A test first sets what a
 * request will meet, an answer, a failure or a delay, then attaches files and presses buttons, and
 * finally looks at the screen and at the recorded requests. The order counts: a failure has to be
 * set before the step that meets it, and the tests rely on the next try getting through. Each test
 * enters anew as "master".
 */
import { readFileSync } from "node:fs";
import {
  answer,
  attach,
  button,
  choose,
  dialog,
  draw,
  enter,
  fail,
  hold,
  lastRequest,
  notice,
  press,
  requests,
  rows,
  screen,
  user,
  waitFor,
  within,
  workFor,
} from "sandbox/testing";
import { readWorkbook } from "sandbox/workbook";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { AuctionSheetLoads } from "./auction/AuctionSheetLoads";
import { CardSheetLoads } from "./sheets/CardSheetLoads";
import { SaleSheetLoadsPage } from "./sheets/SaleSheetLoadsPage";
import { loadTypeCatalog } from "./system/loadTypeCatalog";
import { MonthlyCampaignLoadCard } from "./system/MonthlyCampaignLoadCard";
import { SheetLoadCard } from "./system/SheetLoadCard";
import { SystemLoadsPage } from "./system/SystemLoadsPage";
import { CardFileUploadButton } from "./uploads/CardFileUploadButton";

const EDIT = "Editar instruções de carga";

beforeEach(() => enter("master"));
// One test sets the system time; without this the later ones would keep its date.
afterEach(() => vi.useRealTimers());

/** A card of the page, with a sheet to load. */
async function fillCard(title: string) {
  // Every card has its own file input and button, so the search is limited to the section around
  // the title.
  const section = screen.getByText(title).closest("section")!;
  const card = within(section);
  await user.upload(
    section.querySelector<HTMLInputElement>("input[type=file]")!,
    new File(["nome"], "produtos.xlsx"),
  );
  // The edit button shows that the upload and the lookup of the instruction are done; only then is
  // the card ready to load.
  await card.findByText(EDIT);
  return card;
}

test("the results of two loads are read one after the other", async () => {
  answer("engineering-controller/create-product", "3 produtos");
  answer("engineering-controller/create-store", "2 lojas");
  draw(<SystemLoadsPage />);
  // The awaits run one after the other, so the second card is filled only when the first is ready.
  const cards = [await fillCard("Criar Produto"), await fillCard("Criar Loja")];
  // The product load is pressed first and stays held, so the answer of the stores arrives before
  // it.
  const release = hold("engineering-controller/*");
  for (const card of cards) await press("Carregar", card);
  await screen.findByText("2 lojas");
  release();
  // Time for the other answer.
  await waitFor(() => expect(screen.queryAllByText("Carregando...")).toEqual([]));
  // The double click must close only the first result: if it took the second one along, "3
  // produtos" would not be found.
  await user.dblClick(await button("Ok"));
  await screen.findByText("3 produtos");
  await notice();
});

test("a card of the page loads its sheet once, and the result is cleaned markup", async () => {
  answer("engineering-controller/*", '<b onclick="steal()">3 lojas</b><script>steal()</script>');
  draw(<SystemLoadsPage />);
  const card = await fillCard("Criar Produto");
  const { filename, key } = (await lastRequest("load-instruction/get-one")).query;
  expect(key).toBe("CREATED-PRODUCT");

  // Holding the answer keeps the load under way during both clicks. The list at the end must then
  // have exactly one request.
  const release = hold("engineering-controller/*");
  await user.dblClick(card.getByText("Carregar"));
  release();
  const result = await screen.findByText("3 lojas");
  // Only the element and its text may be left, with neither the attribute nor the script. The \1
  // asks for a closing tag that matches the opening one.
  expect(result.parentElement!.innerHTML).toMatch(/^<(b|strong)>3 lojas<\/\1>$/);
  expect(requests("engineering-controller/create-product").map(({ body }) => body)).toEqual([
    { file: filename, option: 0, companyId: 2 },
  ]);
});

test("a load that is under way cannot be started again by who comes back; another one of that title can", async () => {
  const release = hold("engineering-controller/target");
  const card = (method: string) =>
    draw(<SheetLoadCard title="Metas" method={method} setMessage={() => {}} />);
  // Both cards have the title "Metas" but different methods. The second one can be loaded while
  // the first is still held, so a running load is told by its method and not by its title.
  for (const method of ["target", "morvik-users"]) {
    const left = card(method);
    await attach("maio.csv");
    await press("Carregar");
    await lastRequest(`engineering-controller/${method}`);
    left.unmount();
  }
  card("target");
  await attach("maio.csv");
  // Waits until the new file is ready, so that the disabled button below is due to the running
  // load and not to a missing file.
  await button(EDIT);
  expect((await button("Carregando...")).disabled).toBe(true);
  release();
  await waitFor(async () => expect((await button("Carregar")).disabled).toBe(false));
});

test("the monthly card offers three months, tells a refusal, and needs a vendor", async () => {
  // The month counts from 0, so this is January 31. The choice of 11/2026 reaches back over the
  // year, and from a 31st to a month of 30 days, where plain date arithmetic would slip into
  // December.
  vi.setSystemTime(new Date(2027, 0, 31));
  const setMessage = vi.fn();
  draw(<MonthlyCampaignLoadCard title="Realizado" method="target" setMessage={setMessage} />);
  await attach("copa.csv");
  await button(EDIT);
  expect(requests("*/get-one")[0]!.query.key).toBe("ONDRAK_CUP_TARGET");
  await choose("Mês campanha", "11/2026");
  await fail("engineering-controller/*", "Linha 3 sem CPF");
  await press("Carregar");
  await waitFor(() => expect(setMessage).toHaveBeenCalledWith("Linha 3 sem CPF"));
  workFor("merchant");
  await press("Carregar");
  expect(setMessage).toHaveBeenLastCalledWith("Selecione um fornecedor válido");
  // Just the first press has sent something: without a vendor the card answers by itself, before
  // any request.
  expect(requests("*/ondrak-cup-target").map(({ body }) => body.option)).toEqual(["11/2026"]);
});

// An object is shown as its JSON, and an empty answer as a fixed sentence, so setMessage gets a
// text in both cases.
test.each([
  [{ linhas: 3 }, '{"linhas":3}'],
  ["", "O servidor respondeu sem mensagem."],
])("the answer %j is told as a text", async (body, text) => {
  answer("engineering-controller/*", body);
  const setMessage = vi.fn();
  draw(<SheetLoadCard title="Metas" method="target" setMessage={setMessage} />);
  await attach("maio.csv");
  await button(EDIT);
  await press("Carregar");
  await waitFor(() => expect(setMessage).toHaveBeenCalledWith(text));
});

test("the instruction of an earlier file is not offered for the next", async () => {
  draw(<SheetLoadCard title="Metas" method="target" setMessage={() => {}} />);
  await attach("maio.csv");
  await button(EDIT);
  await press("Remover arquivo");
  expect((await button("Carregar")).disabled).toBe(true);
  // The failing lookup is expected to log an error; one call is silenced to keep the output
  // readable.
  vi.spyOn(console, "error").mockImplementationOnce(() => {});
  await fail("load-instruction/get-one");
  await attach("junho.csv");
  // A file can be loaded even though its instruction could not be fetched; only the edit button is
  // missing.
  await waitFor(async () => expect((await button("Carregar")).disabled).toBe(false));
  expect(screen.queryByText(EDIT)).toBeNull();
});

test.each(Object.entries(loadTypeCatalog).filter(([, entry]) => entry.defaultFile))(
  "the template of %s has the columns of its help",
  (method, { defaultFile, required }) => {
    // The columns must agree in number and order, not just in name. The template for stores has a
    // list of its own, which differs from its help.
    const names = method === "create-store" ? ["cnpj", "rede", "cep"] : required.map(({ name }) => name);
    expect(readWorkbook(readFileSync(`public${defaultFile}`)).texts).toEqual(names);
  },
);

test("a sheet of sales gets through a wrong type, a failed upload and a refusal, and is processed", async () => {
  draw(<SaleSheetLoadsPage />);
  await attach("vendas.pdf");
  await screen.findByText(/formato inválido/);
  // Each failure is set just before the file that meets it, so the four attempts fail at the type,
  // at the upload and at the load, and then succeed.
  await fail("s3/upload/*");
  await attach("vendas.csv");
  await screen.findByText("Falha ao enviar o arquivo.");
  await fail("itg-sale-sheet-loads/load", "Planilha vazia");
  await attach("vendas.csv");
  await screen.findByText("Planilha vazia");
  // The upper-case ending, the space and the accent are part of the check: the name must be
  // accepted and shown unchanged.
  await attach("Vendas de março.CSV");
  await screen.findByRole("row", { name: /Vendas de março.CSV/ });
  expect((await lastRequest("*/load")).body.filename).toMatch(/^local\/saleLoadPictures\/.*card$/);

  await user.click(screen.getAllByRole("button", { name: "Processar" })[0]!);
  await screen.findByRole("row", { name: /março.CSV CONCLUÍDO/ });
});

test("a sheet of cards is recorded before it is read, and a refused processing leaves its row", async () => {
  draw(<CardSheetLoads />);
  // Remembers the first cell of the first row before anything is added, to find that row again
  // below.
  const [[waiting]] = (await rows()) as [[string]];
  await fail("POST itg-cards-sheet-loads", "Fora do ar");
  await attach("cartoes.xlsx");
  await screen.findByText("Fora do ar");
  await fail("*/load/*", "Planilha ilegível");
  await attach("cartoes.xlsx");
  expect(await notice()).toBe("Planilha ilegível");
  const [id, , , name, , status] = (await rows())[0]!;
  expect([name, status]).toEqual([expect.stringMatching(/^[^/]*card$/), "PROCESSANDO"]);
  // Two files were attached but only one was read: the first failed while being recorded and never
  // got this far. The number in the path is that of the new row.
  expect(requests("*/load/*").map(({ path }) => path)).toEqual([`itg-cards-sheet-loads/load/${id}`]);

  // The anchor and the space match the whole number, so 1 does not find the row of 12.
  const row = within(screen.getByRole("row", { name: new RegExp(`^${waiting} `) }));
  await fail("*/process/*", "Sem saldo");
  await press("Processar", row);
  expect(await notice()).toBe("Sem saldo");
  await press("Processar", row);
  await row.findByText("PROCESSADO");
});

test("a sheet of the auction can be sent again, and does not reach the next kind", async () => {
  draw(<AuctionSheetLoads />);
  await press(/^Leilões/);
  expect(screen.queryByText("Carregar")).toBeNull();
  await attach("leiloes.xlsx");
  await fail("brevalto/verify", "Falta DATA_FINAL");
  await press("Carregar");
  expect(await notice()).toBe("Falta DATA_FINAL");
  // Pressed again without attaching anew: the refusal has left the file in place.
  await press("Carregar");
  expect(await notice()).toMatch(/^Planilha conferida/);
  expect((await lastRequest("brevalto/verify")).body).toEqual({
    type: "BID",
    filename: expect.stringMatching(/leiloes.xlsx$/),
  });
  await press("Fechar");
  await press(/^Pontos/);
  // A new dialog for another kind offers no load button, since the file of the previous one is
  // gone.
  expect((await dialog()).queryByText("Carregar")).toBeNull();
});

test("the button turns green only for a file that has arrived", async () => {
  draw(<CardFileUploadButton />);
  // The state is read from the class name that Material UI gives a button in its success color.
  const isGreen = async () => (await button("Escolher arquivo")).className.includes("colorSuccess");
  await fail("s3/upload/*");
  await attach("cartoes.csv");
  await screen.findByRole("alert");
  expect(await isGreen()).toBe(false);
  await attach("cartoes.csv");
  await waitFor(async () => expect(await isGreen()).toBe(true));
});
