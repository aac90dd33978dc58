/*
 * Runs the checks on one detail after another and compares the outcome with the error text or,
 * where the detail passes, with the input to be sent. Rows that spread invoice or receipt start
 * from good values and spoil what they name, so the message tells which rule caught it.
 */
import { expect, test } from "vitest";
import { checkInviteFriend, checkNfeKey, checkReceiptCoupon } from "./proofs";

/**
 * 44 digits in groups of four, as typed through the mask. Without the first one, 43 are left and
 * the key is refused.
 */
const key = "3526 1211 2223 3300 0181 6500 1000 0123 4516 7890 9999";
const invoice = { invoicePicture: "local/nota.jpg" };
/**
 * Comes from branch 0002, while the store below is branch 0001: filled up to 14 digits it is
 * 01234567000137, and the first eight, 01234567, are the same in both.
 */
const receipt = {
  ...invoice,
  invoiceDate: "24/12/2026",
  invoiceCnpj: "01.234.567/0002-18",
  accessKey: "004 512-7",
};
/** Stored as a number, a CNPJ has lost the zero in front. */
const checkCoupon = checkReceiptCoupon(1234567000137);

// The coupon row with neither picture nor date fixes the order: the picture is reported first.
test.each([
  [checkNfeKey, { accessKey: key }, "A foto da nota é obrigatória."],
  [checkNfeKey, { ...invoice, accessKey: key.slice(1) }, "A chave deve conter 44 dígitos"],
  [checkNfeKey, { ...invoice, accessKey: key }, "35261211222333000181650010000123451678909999"],
  [
    checkNfeKey,
    { ...invoice, accessKey: "3526 1212 ABC3 4501 DE35 5500 1000 0123 4516 7890 9999" },
    "35261212ABC34501DE35550010000123451678909999",
  ],
  [
    checkNfeKey,
    { ...invoice, accessKey: "3526 1211 2Q22 3330 0018 1650 0100 0012 3451 6789 0999" },
    "Confira o CNPJ, que tem letras: 11.2Q2.233/3000-18",
  ],
  [checkCoupon, { ...receipt, invoicePicture: "", invoiceDate: "" }, "A foto da nota é obrigatória."],
  [checkCoupon, { ...receipt, invoiceDate: "24/12/202" }, "Preencha a data da venda corretamente"],
  [checkCoupon, { ...receipt, invoiceCnpj: "01.234.567/0002-1" }, "O CNPJ digitado não está válido"],
  [checkCoupon, { ...receipt, invoiceCnpj: "01.234.567/0O02-19" }, "O CNPJ digitado não está válido"],
  [checkReceiptCoupon(null), receipt, "O CNPJ dessa nota não está vinculado ao seu usuário"],
  [checkCoupon, { ...receipt, accessKey: " " }, "O número do cupom é obrigatório"],
  [checkCoupon, receipt, "0045127"],
  [checkReceiptCoupon("12ABC34501DE35"), { ...receipt, invoiceCnpj: "12.ABC.345/0002-69" }, "0045127"],
  [checkInviteFriend, { phone: "(11) 9876" }, "Digite o telefone corretamente"],
  [checkInviteFriend, { phone: "(11) 98765-4321", cpf: "123" }, "Digite o CPF corretamente"],
  [checkInviteFriend, { phone: "(11) 98765-4321", cpf: "123.456.789-09" }, "12345678909"],
])("the first thing that is wrong counts: %#", (check, detail, outcome) => {
  const proof = check(detail);
  expect("error" in proof ? proof.error : proof.input).toBe(outcome);
});
