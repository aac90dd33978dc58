/*
 * Checks the activation log from two sides: the screens, opened through PlanActivationRoutes
 * against sandbox answers, and documentsOf, called directly with stored values. The direct tests
 * pin down what is masked in payment documents and what must stay readable.
 */
import { answer, enter, open, requests, rows, screen, user } from "sandbox/testing";
import { expect, test } from "vitest";
import { documentsOf } from "./documents";
import { PlanActivationRoutes } from "./PlanActivationRoutes";

const routes = [{ path: "/activations", component: PlanActivationRoutes }];

test("opens a listed activation with its seller, and hides the card in its documents", async () => {
  await enter("master");
  open(routes, "/activations");
  const listed = await rows();
  // The text comes from replaceBlank, for a row whose orderCode is blank.
  expect(listed.map((row) => row[1])).toContain("Não finalizada");
  // Cell 1 is the protocol. getByText throws on two matches, so the first row needs a protocol
  // that appears once.
  await user.click(screen.getByText(listed[0]![1]!));
  await screen.findByText("Nome Loja");
  screen.getByText("************1111");
  screen.getByText("**** **** **** 1111");
  expect(screen.getAllByText("***")).toHaveLength(2);
  expect(document.body.innerHTML).not.toMatch(/4111|>987</);
  // Opening the detail adds no second request for the activation that the list has fetched.
  expect(requests("GET itg-activations")).toHaveLength(1);
});

test("an activation without seller and product takes nobody for them", async () => {
  await enter("master");
  answer("GET itg-activations", [{ id: 7, name: "Ana Lima", sellerCpf: null }]);
  open(routes, "/activations/7");
  await screen.findByText("Vendedor não identificado");
  screen.getByText("Produto não identificado");
  expect(requests("users")).toEqual([]);
});

// Pairs of a stored value and what is shown. Card numbers are runs of 13 to 19 digits and keep
// their last four, so the order of 12 digits stays whole. The last pair is broken JSON, which is
// masked as plain text.
test.each([
  [
    { pan: 4111111111111, CVC2: 1234 },
    [
      ["pan", "*********1111"],
      ["CVC2", "***"],
    ],
  ],
  [
    { list: ["4111-1111-1111-1111-234", null] },
    [
      [
        "list",
        [
          ["0", "****-****-****-***1-234"],
          ["1", "-"],
        ],
      ],
    ],
  ],
  [
    { body: '{"securityCode":"123","ok":true}' },
    [
      [
        "body",
        [
          ["securityCode", "***"],
          ["ok", "true"],
        ],
      ],
    ],
  ],
  [{ order: "123456789012" }, [["order", "123456789012"]]],
  ["<n>4111111111111111</n><cvv>123</cvv>", "<n>************1111</n><cvv>***</cvv>"],
  ['{"cod_seguranca":"123","n":"4111111111111111', '{"cod_seguranca":"***","n":"************1111'],
])("a payment document %j", (stored, shown) => {
  // 11 is the position of plPaymentRequest among the steps; a change in their order moves it.
  expect(documentsOf({ plPaymentRequest: stored })[11]!.document).toEqual(shown);
});

test("the security code of our own request is hidden under any name", () => {
  const documents = documentsOf({
    paymentRequest: '{"card":{"cvv":"987"}}',
    plPaymentRequest: { value: 987, query: "cid=987&total=9870" },
  });
  // The code is compared with whole runs of digits: 987 is hidden, 9870 is not.
  expect(documents[11]!.document).toEqual([
    ["value", "***"],
    ["query", "cid=***&total=9870"],
  ]);
});

test("other documents show their long numbers", () => {
  // These 14 digits would be masked in a payment document.
  const [first, second] = documentsOf({ clientDataRequest: '{"cnpj":"48726451000137"}' });
  expect([first!.document, second!.document]).toEqual([[["cnpj", "48726451000137"]], undefined]);
});
