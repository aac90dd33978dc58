/*
 * Drives the custom report pages through their routes, from login to the requests they send. The
 * helpers open a page, open the dialog of one view and pick a user in it. The tests cover which
 * views get a filter, how their columns are searched, who may change access, and how a view's
 * options survive a change of readers.
 */
import { UserStore } from "@trevon/core";
import {
  answer,
  button,
  dialog,
  enter,
  field,
  lastRequest,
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
  within,
} from "sandbox/testing";
import { expect, test } from "vitest";
import { CustomReportRoutes } from "./CustomReportRoutes";

/**
 * Mounts the routes under a prefix, so a path such as /manage is resolved the way a typed address
 * would be.
 */
const openReports = (path = "") =>
  open([{ path: "/custom", component: CustomReportRoutes }], `/custom${path}`);

/**
 * Opens the readers' dialog of the view with the given name.
 */
async function manage(view: string) {
  // Each row has a button with this label, so the press is limited to the row that contains the
  // name.
  await press("Detalhes", within((await screen.findByText(view)).closest("tr")!));
  // Waits for the dialog's title, so the steps that follow do not act on the grid behind it.
  await screen.findByText(`Gerenciar: ${view}`);
}

/**
 * The name becomes a regular expression, so an option with more text around it matches too.
 */
async function pick(name: string) {
  await type("Consultar usuário", name);
  await user.click(await screen.findByRole("option", { name: new RegExp(name) }));
}

test("only the views that ask for it get the company and the month", async () => {
  // With a merchant current there is no current vendor, hence the company id of null expected
  // below.
  await enter("master", { company: "merchant" });
  openReports();
  await rows();
  expect((await lastRequest("GET reports/view/vendas_por_loja")).query.filter.where).toEqual({
    companyId: null,
    Mês: expect.stringMatching(/^\d\d\/\d{4}$/),
  });
  // This view does not ask for the month: it gets an empty filter and no month buttons.
  await user.click(screen.getByRole("tab", { name: "Lojas participantes" }));
  expect((await lastRequest("GET reports/view/lojas_participantes")).query.filter.where).toEqual({});
  expect(screen.queryByRole("button", { name: "Período anterior" })).toBeNull();
});

test("a view is searched in its columns, also in one with a dot in its name", async () => {
  await enter("master");
  // The second column has a dot in its name, which must reach the filter as one key and not as a
  // path.
  answer("POST reports/list", [
    { viewName: "vendas_por_loja", name: "Vendas", options: { columns: ["Loja", "Vlr.pago"] } },
  ]);
  openReports();
  await user.type(await screen.findByPlaceholderText("Pesquisar"), "9");
  const like = { like: "%9%" };
  // Typing can cause more than one request, so the wait looks at the latest. The text 9 becomes
  // %9% and is tried on both columns.
  await waitFor(() =>
    expect(requests("GET reports/view/vendas_por_loja").at(-1)!.query.filter.where).toEqual({
      and: [{ or: [{ Loja: like }, { "Vlr.pago": like }] }],
    }),
  );
});

test("access is managed by master administrators only, even by its address", async () => {
  await enter("admin");
  openReports("/manage");
  await screen.findByText("Solicite permissão");
  // Not even the list of views may be requested, so hiding the grid after loading it would fail
  // here.
  expect(requests()).toEqual([]);
});

test("an administrative login reads the reports and their readers, but changes none", async () => {
  await enter("master");
  // Set after the login, so the user is still a master and can open the page, but the dialog's
  // controls are locked.
  UserStore.loggedInstance!.set({ adminLogin: true });
  openReports();
  await rows();
  await press("Gerenciar relatórios");
  await manage("Produtos do mês");
  expect([(await button(/^Deletar Helena/)).disabled, (await field("Consultar usuário")).disabled]).toEqual([
    true,
    true,
  ]);
});

// Walks through removal, grant and a second attempt in one dialog, because the options live only
// as long as it stays open.
test("a view keeps its options when its last reader gives way to another, who is added once", async () => {
  await enter("master");
  openReports("/manage");
  await manage("Produtos do mês");
  await press(/^Deletar Helena/);
  await screen.findByText(/É o último usuário deste relatório/);
  await press("Ok", await dialog());
  await screen.findByText("Nenhum usuário vinculado");

  await pick("Caio Teixeira Ramos");
  // The list is empty by now, so a missing warning proves that the options were remembered.
  expect(screen.queryByText(/verá o relatório em branco/)).toBeNull();
  // The grant's answer gets lost, so the page cannot tell from it whether the user was added.
  loseAnswer("POST reports");
  await press("Ok");
  expect(await notice()).toContain("pode ter sido concluído");
  expect(screen.queryByRole("alertdialog")).toBeNull();
  // Throws when the label is missing, so this line is itself the check that the list was reloaded
  // with the new reader.
  screen.getByLabelText("Deletar Caio Teixeira Ramos");

  await pick("Caio Teixeira Ramos");
  await screen.findByText("O usuário selecionado já existe no relatório");
  // Matching an array also checks its length, so exactly one grant was sent, with the remembered
  // options.
  expect(requests("POST reports").map(({ body }) => body)).toMatchObject([
    { userId: 4, viewName: "produtos_do_mes", options: { filter: true } },
  ]);
});

// Opens two views in turn; anything kept from the first would show up in the second one's grant.
test("a view without readers is granted as itself, not as the one opened before", async () => {
  await enter("master");
  openReports("/manage");
  await manage("Vendas por loja");
  await screen.findByText("Caio Teixeira Ramos");
  await press("Fechar");

  // From here on the links come back empty, so the second view has only its list entry to go by.
  answer("GET reports", []);
  await manage("Lojas participantes");
  await pick("Caio Teixeira Ramos");
  await screen.findByText(/verá o relatório em branco/);
  await press("Ok", await dialog());
  await waitFor(() => expect(requests("POST reports")).toHaveLength(1));
  // The body carries the second view's own name and description and no options, in line with the
  // warning just confirmed.
  expect(requests("POST reports")[0]!.body).toEqual({
    userId: 4,
    viewName: "lojas_participantes",
    name: "Lojas participantes",
    description: "Todas as lojas e quantos vendedores elas têm",
  });
});
