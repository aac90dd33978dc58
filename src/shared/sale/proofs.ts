import { CnpjFormatter, codeOf, isMisspelt } from "@trevon/core";
import { digitsOf } from "shared/format/digitsOf";
import type { CampaignOptions, SaleInputDetail, StoreRecord } from "stores";

/** The first thing that is wrong, with the field that it concerns unless it concerns all; or the proof itself. */
export type Proof =
  { error: string; field?: keyof SaleInputDetail } | { input: string; ddd?: string; promoter?: string };

/** Judges the details as they were typed, with the characters of their masks. */
export type Check = (detail: SaleInputDetail) => Proof;

/** The keyboard for what an invoice says. It bears the CNPJ of the store, which may have letters. */
export const invoiceKeyboard = (store?: Pick<StoreRecord, "cnpj"> | null) =>
  /[a-z]/i.test(store?.cnpj ?? "") ? "text" : "tel";

/** Between digits stands the CNPJ of the store, which may have letters. */
export const ACCESS_KEY = /\d{6}[\dA-Z]{12}\d{26}/;

export const checkAccessKey: Check = ({ accessKey }) => {
  const [input] = ACCESS_KEY.exec(codeOf(accessKey)) ?? [];
  if (!input) return { error: "A chave deve conter 44 dígitos", field: "accessKey" };
  const cnpj = input.slice(6, 20);
  return isMisspelt(cnpj)
    ? { error: `Confira o CNPJ, que tem letras: ${CnpjFormatter(cnpj)}`, field: "accessKey" }
    : { input };
};

export const checkCpf: Check = ({ cpf }) =>
  digitsOf(cpf).length < 11 ? { error: "Digite o CPF corretamente", field: "cpf" } : { input: digitsOf(cpf) };

/** Without the area of the store, the phone is typed with its own. */
export const checkPhone =
  (area?: string | null): Check =>
  ({ phone }) => {
    const input = digitsOf(area) + digitsOf(phone);
    if (input.length !== 11) return { error: "Digite o telefone corretamente", field: "phone" };
    if (input[2] !== "9") return { error: "O número deve começar com 9", field: "phone" };
    return { input, ddd: input.slice(0, 2) };
  };

export const checkImei: Check = ({ imei }) =>
  digitsOf(imei).length < 15
    ? { error: "O número de IMEI deve conter 15 dígitos" }
    : { input: digitsOf(imei) };

const REQUIRED = { error: "O registro é obrigatório" };

export const checkOrder: Check = ({ request = "" }) =>
  digitsOf(request).length < 12 ? REQUIRED : { input: request };

export const checkOrderAndPromoter: Check = ({ request, promoter = "" }) => {
  const order = checkOrder({ request });
  return "error" in order || promoter.length < 8 ? REQUIRED : { ...order, promoter };
};

export const checkNumber: Check = ({ number }) => (number ? { input: number } : REQUIRED);

export const checkChassis: Check = ({ chassiCode }) => checkNumber({ number: chassiCode?.replace("-", "") });

export const checkGeneric =
  ({ regex, errorMessage }: CampaignOptions): Check =>
  ({ generic }) => {
    if (!generic) return REQUIRED;
    const isWrong = regex && readPattern(regex)?.test(generic) === false;
    return isWrong ? { error: errorMessage || "Preencha os dados corretamente" } : { input: generic };
  };

/** A pattern with its flags, "/^[a-z]+$/i", or without them. One that cannot be read refuses nothing. */
function readPattern(text: string) {
  const [, pattern = text, flags] = text.match(/^\/(.*)\/([a-z]*)/is) ?? [];
  try {
    return new RegExp(pattern, flags);
  } catch {
    return undefined;
  }
}
