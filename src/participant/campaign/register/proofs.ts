import { codeOf, isMisspelt } from "@trevon/core";
import { readDate } from "shared/format/typed";
import { type Check, checkAccessKey, checkCpf, checkPhone } from "shared/sale/proofs";
import type { SaleInputDetail } from "stores";

const checkPicture = ({ invoicePicture }: SaleInputDetail) =>
  invoicePicture ? null : { error: "A foto da nota é obrigatória.", field: "invoicePicture" };

export const checkNfeKey: Check = (detail) => checkPicture(detail) ?? checkAccessKey(detail);

/** Another branch of the seller's company may have issued the receipt. */
export const checkReceiptCoupon =
  (storeCnpj: unknown): Check =>
  (detail) => {
    const { invoiceDate = "", invoiceCnpj, accessKey = "" } = detail;
    const company = codeOf(storeCnpj).padStart(14, "0").slice(0, 8);
    const cnpj = codeOf(invoiceCnpj);
    // The first of each only, as the numbers that are stored already.
    const input = ["(", ")", "-", "/"].reduce(
      (text, sign) => text.replace(sign, ""),
      accessKey.replace(/\s/g, ""),
    );

    const picture = checkPicture(detail);
    if (picture) return picture;
    if (!readDate(invoiceDate))
      return { error: "Preencha a data da venda corretamente", field: "invoiceDate" };
    if (cnpj.length < 14 || isMisspelt(cnpj))
      return { error: "O CNPJ digitado não está válido", field: "invoiceCnpj" };
    if (cnpj.slice(0, 8) !== company)
      return { error: "O CNPJ dessa nota não está vinculado ao seu usuário", field: "invoiceCnpj" };
    if (!input) return { error: "O número do cupom é obrigatório", field: "accessKey" };
    return { input };
  };

/** The friend is known by the CPF; the phone only travels along. */
export const checkInviteFriend: Check = (detail) => {
  const phone = checkPhone()(detail);
  return "error" in phone ? phone : checkCpf(detail);
};
