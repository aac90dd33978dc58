/*
 * Exercises the collection, the record and the request layer together, with `fetch` replaced so
 * that the test plays the backend. A request is parked in `sent` in the order in which it went
 * out, and stays open until the test answers it by its index, so that late, crossed and missing
 * answers can be staged. Before a test the list is emptied and the API is set up with the same
 * login again. The expectations look at both ends: what was sent, and what the store or the record
 * shows once the answer has been taken in.
 */
import { waitFor } from "@testing-library/react";
import dayjs from "dayjs";
import { autorun } from "mobx";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { apiSetup, onLoginExpired, path, prefetch, type RequestOptions } from "./api";
import { Collection } from "./Collection";
import { Model } from "./Model";

interface Campaign {
  id: number;
  name: string;
  customOptions?: { buttonLabel?: string } | null;
  targetGroups?: { id: number }[];
}
/**
 * Its `url` is the beginning of the paths asked for: `rpcGet("available")` here meets what
 * `prefetch("campaigns/available")` has read.
 */
class Campaigns extends Collection<Model<Campaign>> {
  url = () => "campaigns";
}

/** Requests wait here until the test answers them. */
const sent: {
  url: URL;
  method: string;
  body: any;
  /**
   * Settles the request, and resolves one timer later, when the store has had time to take the
   * answer in.
   */
  answer: (body: unknown, status?: number) => Promise<void>;
}[] = [];

beforeEach(() => {
  // Emptied in place, so that the indexes of the next test begin at 0 again.
  sent.length = 0;
  apiSetup("http://backend/api/", "token-1", { platform: "web", version: "1" });
  vi.stubGlobal("fetch", (url: string, { method, body }: RequestInit) => {
    return new Promise<Response>((resolve) => {
      const answer = async (content: unknown, status = 200) => {
        resolve(new Response(JSON.stringify(content), { status }));
        // A timer runs after the microtasks that are already queued, so the callbacks waiting for
        // the response come first.
        await new Promise((done) => setTimeout(done));
      };
      // Happens while `fetch` is being called, so a request can be counted without waiting. `new
      // URL` would throw on a relative address.
      sent.push({ url: new URL(url), method: method!, body: body && JSON.parse(body as string), answer });
    });
  });
});
afterEach(() => vi.unstubAllGlobals());

/**
 * The whole query travels as JSON in the one parameter `filter`.
 */
const filterOf = (request: (typeof sent)[0]) => JSON.parse(request.url.searchParams.get("filter")!);

test("what was read ahead serves the same login once, unless it failed", async () => {
  const store = new Campaigns();
  prefetch("campaigns/available");
  // The failure is intended; without a handler it would be reported as an unhandled rejection.
  prefetch("campaigns/overview").catch(() => {});
  await sent[0]!.answer([7]);
  await sent[1]!.answer({}, 500);
  expect(await store.rpcGet("available")).toEqual([7]);
  // The answer read ahead was used up by the call before, so this one goes out as the third
  // request. `overview` failed ahead of time and becomes the fourth.
  store.rpcGet("available");
  store.rpcGet("overview");
  await waitFor(() => expect(sent).toHaveLength(4));

  prefetch("campaigns/my");
  // What was read with "token-1" must not be shown to another login, so the sixth request goes out
  // for the same path.
  apiSetup("http://backend/api/", "token-2", { platform: "web", version: "1" });
  store.rpcGet("my");
  expect(sent).toHaveLength(6);
  prefetch("campaigns/my");
  // A press ends what was read ahead as well: the `prefetch` is the seventh request and the call
  // after it the eighth.
  window.dispatchEvent(new Event("pointerdown"));
  store.rpcGet("my");
  expect(sent).toHaveLength(8);
});

test("a moment travels in a query as plain ISO text", () => {
  new Campaigns().rpcGet("overview", { date: dayjs("2026-04-30T03:00:00Z") });
  expect(sent[0]!.url.searchParams.get("date")).toBe("2026-04-30T03:00:00.000Z");
});

test("stored amounts and CPFs have one form, however they arrive; what people typed stays", async () => {
  const answer = new Campaigns().rpcGet("overview");
  // Looks like amounts, numbers or JSON, but has to come back unchanged: "00123" keeps its zeros,
  // and "nível 3" remains text since it is no JSON. It is spread into both the answer and the
  // expectation.
  const typed = {
    name: "10.10",
    value: "1.500",
    "CPF / CNPJ": 10000000108,
    "Qtd CPF": 1310100,
    targetText: "1.000",
    customOptions: { customReward: "2.000" },
    codes: [{ transaction: "00123" }, { transaction: "1234567890123456" }, { targetConfig: "nível 3" }],
  };
  // As numbers these have lost their leading zeros: the CPF 1234567890 has ten digits and is
  // filled up to eleven, the CNPJ to fourteen, the postal code to eight. `countCpf` remains the
  // number 7 in spite of its name.
  await sent[0]!.answer([
    {
      lines: [{ reward: "900.00", points: "0", sumPrice: null, sellerCpf: 1234567890, n1_cpf: 1234567890 }],
      people: [{ cpf: 10000000108, cnpj: 2345678000195, postalCode: 1310100, countCpf: 7 }],
      details: [{ targetConfig: '{"level":3}' }, { targetConfig: { level: 2 } }],
      sales: [{ inputDetail: '{"cpf":1234567890}' }],
      ...typed,
    },
  ]);
  // A missing amount stays null and does not become 0. The CPF inside `inputDetail` shows that
  // JSON text is unpacked first and its content then treated like the rest.
  expect(await answer).toEqual([
    {
      lines: [{ reward: 900, points: 0, sumPrice: null, sellerCpf: "01234567890", n1_cpf: "01234567890" }],
      people: [{ cpf: "10000000108", cnpj: "02345678000195", postalCode: "01310100", countCpf: 7 }],
      details: [{ targetConfig: { level: 3 } }, { targetConfig: { level: 2 } }],
      sales: [{ inputDetail: { cpf: "01234567890" } }],
      ...typed,
    },
  ]);
});

test("a one-off query leaves the standing one as it is", () => {
  const store = new Campaigns({ include: "company" });
  store.where({ enabled: true }).where({ companyId: 2 });
  // `scope` keeps the `include` given at construction but none of the standing conditions, and its
  // own condition does not reach the next `all`.
  store.scope().where({ id: 7 }).all();
  store.all();
  // With `true` the conditions are replaced and not added to; undefined therefore leaves no
  // `where` at all.
  store.where(undefined, true).order("name").all();
  expect(sent.map(filterOf)).toEqual([
    { include: "company", where: { id: 7 } },
    { include: "company", where: { enabled: true, companyId: 2 } },
    { include: "company", order: "name" },
  ]);
});

test("the answer to the newest query wins, whatever the order of arrival", async () => {
  const store = new Campaigns();
  const june = store.where({ month: 6 }).all();
  store.where({ month: 7 }).all();
  await sent[1]!.answer([{ id: 7, name: "julho" }]);
  // June arrives last and must not overwrite July in the store, yet whoever asked for it still
  // receives it.
  await sent[0]!.answer([{ id: 6, name: "junho" }]);
  expect(store.map((record) => record.g("name"))).toEqual(["julho"]);
  expect(await june).toEqual([{ id: 6, name: "junho" }]);
  expect(store.busy()).toBe(false);
});

test("opening a record takes the held one, else asks for it, and says when there is none", async () => {
  const store = new Campaigns();
  store.add([{ id: 1, name: "aqui" }]);
  // The id comes as text, as it would from an address, and still finds the record held under the
  // number 1.
  await store.open("1");
  expect(store.workingModel?.g("name")).toBe("aqui");
  expect(sent).toHaveLength(0);

  // Any write may have changed it since.
  store.rpc("pay");
  await sent[0]!.answer({});
  store.open(1);
  await sent[1]!.answer([{ id: 1, name: "paga" }]);
  expect(store.workingModel?.g("name")).toBe("paga");
  sent.length = 0;

  const missing = store.open(2);
  // Attached before the answer is given, so that the rejection has a handler when it comes.
  const refused = expect(missing).rejects.toMatchObject({ error: { statusCode: 404 } });
  // An empty list with status 200 is how the backend says that there is none; the 404 is made on
  // this side.
  await sent[0]!.answer([]);
  await refused;

  store.open(3);
  store.all();
  // The list arrives first and does not contain record 3. The answer for that record must still
  // open it.
  await sent[2]!.answer([{ id: 4 }]);
  await sent[1]!.answer([{ id: 3, name: "atrasada" }]);
  expect(store.workingModel?.g("name")).toBe("atrasada");
});

test("a record reads and writes by path without failing on missing steps", () => {
  const record = new Model<Campaign>({ id: 1, name: "a", customOptions: null, targetGroups: [{ id: 5 }] });
  expect(record.g("customOptions.buttonLabel")).toBeUndefined();
  expect(record.g("targetGroups.length")).toBe(1);
  // Writing creates the missing object on the way; discarding has to bring back the null, not an
  // empty object.
  record.s("customOptions.buttonLabel", "Vender");
  expect(record.toJS().customOptions).toEqual({ buttonLabel: "Vender" });
  record.discardChanges();
  expect(record.g("customOptions")).toBeNull();
});

// Compared by meaning, not by type: "25" equals the stored 25, and true equals 1. For a field that
// the record lacks, "", false or an object of empty texts is no edit, whereas emptying the stored
// name is one.
test.each([
  [{ name: "b" }, true],
  [{ name: "" }, true],
  [{ store: { name: "Sé" } }, true],
  [{ price: "25", isOpen: true, nickname: "", paused: false, store: { name: "" } }, false], // typed, and put back
])("%j is an edit: %s", (typed, isEdit) => {
  const record = new Model<any>({ id: 1, name: "a", price: 25, isOpen: 1 });
  record.set(typed);
  expect(record.isEdited).toBe(isEdit);
});

test("saving sends what changed; what is typed meanwhile outlives the answer, also that of a reload", async () => {
  const record = new Model<Campaign>({ id: 1, name: "a", targetGroups: [] }, "campaigns");
  record.s("name", "ab");
  record.save();
  // Typed while the request with "ab" is under way. The answer makes "ab" the stored value but
  // leaves "abc" on show, so the next save still has a difference to send.
  record.s("name", "abc");
  expect(sent[0]).toMatchObject({ method: "PATCH", body: { name: "ab" } });
  expect(sent[0]!.url.pathname).toBe("/api/campaigns/1");
  await sent[0]!.answer({ id: 1, name: "ab" });
  expect(record.g("name")).toBe("abc");
  record.save();
  expect(sent[1]!.body).toEqual({ name: "abc" });

  record.fetch();
  record.s("name", "abcd");
  await sent[2]!.answer({ id: 1, name: "abc", targetGroups: [{ id: 5 }] });
  // The reload brings the untouched `targetGroups` up to date and leaves the name that was being
  // typed.
  expect(record.toJS()).toEqual({ id: 1, name: "abcd", targetGroups: [{ id: 5 }] });
});

test("a save of the whole record carries no list that nobody touched, nor what stood there before a choice", async () => {
  const lines = [{ id: 5, reward: 1, productBoosts: [] }];
  const record = new Model<any>({ id: 1, ruleId: 1, rule: { id: 1 }, days: [3], sales: [{ id: 7 }], lines });
  const added = { productId: 2, distributions: [] };
  record.set({ ruleId: "4", lines: [{ ...lines[0], reward: 2 }, added] });
  record.save(null, { patch: false });
  // `sales` and the empty `productBoosts` were not touched and stay out, while the new line keeps
  // its empty `distributions`. `rule` still describes rule 1 although `ruleId` is now "4", so it
  // is left out too. The plain numbers in `days` are sent.
  expect(sent[0]!.body).toEqual({ id: 1, ruleId: "4", days: [3], lines: [{ id: 5, reward: 2 }, added] });
  await sent[0]!.answer({ id: 1 });
  record.set({ rule: { id: 4 } });
  record.save(null, { patch: false });
  // Now `rule` has been set after the choice and goes along; the lines are saved and count as
  // untouched again.
  expect(sent[1]!.body).toEqual({ id: 1, ruleId: "4", rule: { id: 4 }, days: [3] });
});

test("who has seen a record at rest sees its first request begin and end", async () => {
  const record = new Model<Campaign>({ id: 1 }, "campaigns");
  const seen: boolean[] = [];
  // `autorun` runs once immediately, which gives the first false, before there has been a request.
  const stop = autorun(() => seen.push(record.busy()));
  record.fetch();
  await sent[0]!.answer({});
  stop();
  expect(seen).toEqual([false, true, false]);
});

test("who watches one write is not drawn again for each of many others", async () => {
  const store = new Campaigns();
  const seen: boolean[] = [];
  const stop = autorun(() => seen.push(store.isWriting("create")));
  // The beginning and end of "exist" must not run the observer again, or `seen` would hold further
  // entries.
  for (const operation of ["exist", "create"]) store.rpc(operation);
  for (const { answer } of [...sent]) await answer({});
  stop();
  expect(seen).toEqual([false, true, false]);
});

test("a refused save takes the given fields back", async () => {
  const record = new Model<Campaign>({ id: 1, name: "a" }, "campaigns");
  // The fields given to `save` are shown ahead of the answer, and the refusal takes them back. The
  // message and code come from the body, the status from the response.
  const refused = expect(record.save({ name: "b" })).rejects.toMatchObject({
    error: { message: "Nome em uso", statusCode: 422, code: "DUPLICATE" },
  });
  await sent[0]!.answer({ error: { message: "Nome em uso", code: "DUPLICATE" } }, 422);
  await refused;
  expect(record.g("name")).toBe("a");
  expect(record.busy()).toBe(false);
});

// The columns are what the server turns out to hold and what the record then shows.
test.each([
  ["arrived", [{ id: 5 }], [{ id: 5 }]],
  ["did not arrive", [], [{}]],
])(
  "a save without an answer that %s is not repeated in vain, and what was typed stays",
  async (_, stored, shown) => {
    const record = new Model<any>({ id: 1, name: "a", targetGroups: [] }, "campaigns");
    record.set({ targetGroups: [{}] });
    const save = record.save(null, { patch: false }).catch(() => {});
    // After a 504 nobody knows whether the write was stored; only the next reading can tell.
    await sent[0]!.answer("", 504);
    await save;
    record.s("name", "b");
    // If the server holds group 5, the typed group has arrived and is shown with its id, not
    // twice. If it holds none, the typed one stays. The name typed since stays either way.
    record.renew(new Model({ id: 1, name: "a", targetGroups: stored }));
    expect(record.toJS()).toEqual({ id: 1, name: "b", targetGroups: shown });
  },
);

test("the same write is not sent while it runs; its answer serves both, and the next one goes out", async () => {
  const store = new Campaigns();
  // The first two have the same content and share one request; id 8 is a write of its own.
  const both = [store.rpc("pay", { id: 7 }), store.rpc("pay", { id: 7 }), store.rpc("pay", { id: 8 })];
  expect(sent).toHaveLength(2);
  await sent[0]!.answer("first");
  expect(await Promise.all(both.slice(0, 2))).toEqual(["first", "first"]);
  // The first has ended, so the same content is a new write and not a repetition.
  store.rpc("pay", { id: 7 });
  expect(sent).toHaveLength(3);
});

test.each([
  ["bare words are an answer", () => new Response("Carga iniciada"), "Carga iniciada"],
  ["a page of the network is none", () => new Response("<html>"), true],
  ["a gateway has lost the server", () => new Response("", { status: 504 }), true],
  ["the line broke", () => Promise.reject(new TypeError()), true],
  ["the backend refused", () => new Response("", { status: 500 }), undefined],
])("the outcome of a write when %s", async (_, respond, outcome) => {
  vi.stubGlobal("fetch", async () => respond());
  // Yields the value of a success, or the `unanswered` mark of a failure. The mark is true where
  // the outcome is unknown, and missing where the backend itself refused.
  const answer = new Campaigns().rpc("load").catch(({ error }) => error.unanswered);
  expect(await answer).toBe(outcome);
});

// A wrong password is also answered with 401 but does not end the login, nor does a request marked
// as optional.
test.each([
  [{}, 1],
  [{ code: "INVALID_PASSWORD" }, 0],
  [{}, 0, { isOptional: true } as RequestOptions],
])("a 401 with %o ends the login %i times", async (error, times, options?: RequestOptions) => {
  const onExpired = vi.fn();
  onLoginExpired(onExpired);
  const refused = new Campaigns().rpcGet("mine", {}, options).catch(() => {});
  await sent[0]!.answer({ error }, 401);
  await refused;
  expect(onExpired).toHaveBeenCalledTimes(times);
});

test("a value is one segment of a path, whatever was typed", () => {
  expect(path`users/${"a/../b?c"}/role/${3}`).toBe("users/a%2F..%2Fb%3Fc/role/3");
  // Encoding leaves dots as they are, so "." and ".." would be resolved as steps within the
  // address, and an empty value would leave `users/`. They are refused instead.
  for (const value of ["..", ".", ""]) expect(() => path`users/${value}`).toThrow("Endereço inválido.");
});
