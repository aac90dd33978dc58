/*
 * Draws pieces of the interface by themselves and checks that they show their data, tell of a
 * press, send a file again after a failure and hand over what was chosen. The tests share one
 * login, made before the first of them, and one spy, tell, which takes the place of the callbacks.
 * Three of the tests are tables whose rows run through a common body, so a further piece of the
 * same kind needs a row there and no test of its own.
 */
import { Model, UserStore } from "@trevon/core";
import { File as PictureField, ResponsiveSelect } from "components";
import dayjs from "dayjs";
import * as draft from "draft";
import { ManualPaymentHistoryTimeline, ManualPaymentStepsTimeline } from "office/awards/payments/timelines";
import { ArrayDataGrid } from "office/dashboards/common/ArrayDataGrid";
import { EngagementPanel } from "office/dashboards/engagement/EngagementPanel";
import { PercentLineChart } from "office/dashboards/engagement/PercentLineChart";
import { InvoiceProductsChart } from "office/dashboards/invoices/invoiceCharts";
import { MonthlySalesChart } from "office/dashboards/sales/MonthlySalesChart";
import { CardLoadUploader } from "office/loads/uploads/CardLoadUploader";
import { MyAccountPlaceholder } from "office/registry/users/MyAccountPlaceholder";
import { UserCampaignsGrid } from "office/registry/users/sections/UserCampaignsGrid";
import type { ChangeEvent, ReactElement } from "react";
import { answer, attach, choose, draw, enter, fail, press, screen, user, waitFor } from "sandbox/testing";
import { banksStore } from "stores";
import { beforeAll, beforeEach, expect, test, vi } from "vitest";

// Pieces that no screen uses yet: nothing else would tell that one of them has broken.

const tell = vi.fn();
/**
 * The index becomes the id: Sul is 0 and Norte is 1, which the test of the radios relies on.
 */
const stores = ["Sul", "Norte"].map((name, id) => ({ id, name }));
/**
 * Has the two members of a store that the grid is given here, busy and models. Each model wraps
 * its record under "store", hence the column path "store.name".
 */
const loaded = { busy: () => false, models: stores.map((store) => new Model({ store })) };
const columns = [{ label: "store.name", title: "Loja" }];
/**
 * The fraction shows the decimal comma: 20.5 is expected on the screen as "20,5".
 */
const chartData = { categories: ["Jan", "Fev"], series: [{ name: "Vendas", data: [3, 20.5] }] };
const sale = { id: 1, product: "TV", reward: 40, sales: 3, total: 120 };
const year = { startDate: "2026-01-01T00:00:00.000Z", endDate: "2026-12-31T23:59:59.999Z" };
/**
 * "as const" keeps valueField a literal type; without it the field would widen to any string.
 */
const filters = { ...year, regional: ["Sul"], ddd: [41], companyId: 2, valueField: "sales_count" as const };
/**
 * Serves as a ref: React passes the handle when the piece is mounted and null when it goes, hence
 * the "?.". Being one constant function, it is not called again on each render, as one written
 * inline would be.
 */
const open = (dialog: { open: () => void } | null) => dialog?.open();

// Comes before all the tests, since the pieces may read the logged user. The answer with quantity
// 2 and sales_count "15" is what the row "2 15" of InvoiceProductsChart is made from.
beforeAll(async () => {
  await enter("master", { realm: "vitrine" });
  const invoices = { created_year: 2026, quantity: 2, product_name: "TV", sales_count: "15" };
  answer("invoice-quantity-products/filter", [invoices]);
});
// A function returned from beforeEach would be run by vitest as a cleanup, and mockClear returns
// the spy itself; "void" drops it. Without the clearing, calls of one test would count in the
// next.
beforeEach(() => void tell.mockClear());

// A row holds the title, the piece, the expected text and, optionally, a role. The date of
// UserDetails is reckoned from the present, 60 hours or two and a half days ahead, so "2 dias"
// holds on whatever day the test runs.
test.each<[string, ReactElement, string, string?]>([
  ["ArrayDataGrid", <ArrayDataGrid rowData={loaded} columnData={columns} />, "Norte"],
  ["CheckboxGroup", <draft.CheckboxGroup label="Canais" />, "Canais", "group"],
  ["DailyGoal", <draft.DailyGoal />, "30"],
  ["EngagementPanel", <EngagementPanel engagement={{ status: "Ativo", chartData }} />, "Fev 20,5", "row"],
  ["HDivider", <draft.HDivider isDefault />, "", "separator"],
  ["Img", <draft.Img source="tv.png" />, "imagem tv.png", "img"],
  ["InputLabel", <draft.InputLabel />, "Nome do Supervisor", "combobox"],
  ["InvoiceProductsChart", <InvoiceProductsChart {...filters} initialized />, "2 15", "row"],
  ["Label", <draft.Label>CPF</draft.Label>, "CPF"],
  ["Logo", <draft.Logo />, "Logo", "img"],
  ["ManualPaymentHistoryTimeline", <ManualPaymentHistoryTimeline history={[1]} />, "Iniciado", "img"],
  ["MonthlySalesChart", <MonthlySalesChart salesLast12M={{ chartData }} />, "Fev 20,5", "row"],
  ["MyAccountPlaceholder", <MyAccountPlaceholder />, "Minha Conta"],
  ["ProfilePicture", <draft.ProfilePicture src="ana.png" />, "Foto de perfil", "img"],
  ["Quiz", <draft.Quiz title="Qual TV é maior?" currentTry={2} />, "Qual TV é maior?", "radiogroup"],
  ["RowDetails", <draft.RowDetails open data={[sale]} />, "TV 40 3 120", "row"],
  ["Rules", <draft.Rules rules="Até <b>sexta</b>" />, "sexta"],
  ["Table", <draft.Table columns={{ total: true }} data={[sale]} />, "TV 120", "row"],
  ["Table of a ranking", <draft.Table isRanking data={[{ position: 1 }]} />, "1º Imagem", "row"],
  ["TableHeader", <draft.TableHeader sum="120 pts" />, "120 pts"],
  ["TilemapChart", <draft.TilemapChart />, "California 39.300.000", "row"],
  ["UserAccomplishments", <draft.UserAccomplishments text="12 vendas" />, "12 vendas"],
  ["UserCampaignsGrid", <UserCampaignsGrid id={1} />, "Cooktop na vitrine"],
  ["UserDetails", <draft.UserDetails withdrawalDate={dayjs().add(60, "hour").toISOString()} />, "2 dias"],
  ["WorkingPlace", <draft.WorkingPlace ref={open} />, "Local de Trabalho", "dialog"],
])("%s shows what it is given", async (_, piece, text, role) => {
  draw(piece);
  // With a role the text is the accessible name, which for a row joins its cells, as in "TV 40 3
  // 120"; without one it is looked for as plain text. Both searches wait, so a piece may still be
  // loading its data.
  await (role ? screen.findByRole(role, { name: text }) : screen.findByText(text));
});

// Needs the login of beforeAll: the expected name is read from the logged user, not written here.
test("the window with one's own data begins with them", async () => {
  draw(<draft.UserData ref={open} />);
  await screen.findByDisplayValue(UserStore.logged!.name!);
});

// The last item of a row lists the arguments of the callback. Fev is the second category and is
// told as position 1, so positions count from 0.
test.each<[string, ReactElement, unknown[]]>([
  ["Ana", <draft.PersonalData data="Ana" action={() => tell()} />, []],
  ["Desejo participar", <draft.CampaignAccept onAccept={tell} />, []],
  ["Fev", <PercentLineChart {...chartData} onClick={tell} />, [{ category: "Fev", position: 1 }]],
  ["Validação", <ManualPaymentStepsTimeline manualPayments={[]} onFilter={tell} />, [3]],
  ["Ver", <draft.TimelineEvent action={{ label: "Ver", onClick: () => tell() }} />, []],
])("a press of %s is told", async (name, piece, told) => {
  draw(piece);
  await press(name);
  // Comparing the whole list of calls also proves that one press tells once, and that an empty
  // list of arguments means none were passed.
  expect(tell.mock.calls).toEqual([told]);
});

/**
 * Checks just the end of the name under which a file is sent: "_card" for the sheet, "_foto.png"
 * for the picture. What stands before it is left open.
 */
const filename = expect.stringMatching(/_card$|_foto.png$/);

test.each<[string, ReactElement, unknown[]]>([
  ["a.csv", <CardLoadUploader store={{ rpc: tell }} />, ["load", { filename, loadStatus: "UPLOAD" }]],
  ["foto.png", <PictureField onUploadFinish={tell} />, [{ filename }]],
])("%s can be sent again after a failure", async (name, piece, told) => {
  draw(piece);
  await fail("s3/upload/*");
  await attach(name);
  // The alert shows that the first attempt has ended in failure before the same file is attached
  // again.
  await screen.findByRole("alert");
  await attach(name);
  // A single call is expected after two attempts, so the failed one must not have told anything.
  // toMatchObject lets the objects carry further properties, and waitFor allows for an upload that
  // is still running.
  await waitFor(() => expect(tell.mock.calls).toMatchObject([told]));
});

// The two forms report differently: the radio gives the id as text, "1" for Norte, and the empty
// option of the list gives the number 0. Both calls stay in the spy, in this order.
test("one of a few is chosen by its radio, and on a phone from a list", async () => {
  const onChange = ({ target }: ChangeEvent<HTMLInputElement>) => tell(target.value);
  draw(<ResponsiveSelect data={stores} value="0" onChange={onChange} />);
  await user.click(screen.getByRole("radio", { name: "Norte", checked: false }));
  draw(<ResponsiveSelect mobile showEmptyOption label="Loja" data={stores} onChange={onChange} />);
  await choose("Loja", "Nenhum");
  expect(tell.mock.calls).toEqual([["1"], [0]]);
});

test("several records are chosen, each found by typing", async () => {
  // The typed text becomes a filter with "%" on both sides, so it may stand anywhere in the name.
  const search = { store: banksStore, where: (text: string) => ({ name: { like: `%${text}%` } }) };
  draw(<draft.AutoCompleteServerSide {...search} labelFunction={({ name }) => name} onChange={tell} />);
  for (const name of ["Inter", "Nubank"]) {
    await user.type(screen.getByRole("combobox"), name);
    // getByRole throws while there is no option or more than one, so this waits until the search
    // has narrowed to the wanted record. Pressing Enter earlier could choose from the former list.
    await waitFor(() => expect(screen.getByRole("option").textContent).toBe(name));
    await user.keyboard("{Enter}");
  }
  // The last call must hold both records, 3 and 6: the second choice adds to the first and does
  // not replace it.
  expect(tell).toHaveBeenLastCalledWith([3, 6].map((id) => expect.objectContaining({ id })));
});
