/*
 * Turns a campaign into the fields a seller fills in and the check that goes with them. Flags and
 * the campaign type are asked before the key of the input, so they win over it. Inputs that depend
 * on the store or on custom options are built at each call; the others are looked up in a fixed
 * table.
 */
import {
  ChassiCodeMask,
  MaskCPF,
  MaskDigits,
  MaskIMEI,
  MaskOrder,
  NfeKeyMask,
  phoneMask,
} from "shared/format/masks";
import {
  type Check,
  checkAccessKey,
  checkChassis,
  checkCpf,
  checkGeneric,
  checkImei,
  checkNumber,
  checkOrder,
  checkOrderAndPromoter,
  checkPhone,
  invoiceKeyboard,
} from "shared/sale/proofs";
import type { CampaignRecord, SaleInputDetail, StoreRecord } from "stores";

/**
 * Each name is a key of SaleInputDetail, so a field cannot write to a property the detail does not
 * have.
 */
export interface InputType {
  fields: {
    name: keyof SaleInputDetail & string;
    placeholder: string;
    mask?: typeof MaskCPF;
    maxLength?: number;
    /** Stands before the text. */
    adornment?: string;
    inputMode?: "text" | "tel";
  }[];
  /**
   * One check serves the whole input, also where it has two fields, as with REQUEST_AND_PROMOTER.
   */
  check: Check;
}

/** What a seller types into the card of the campaign; nothing for sales that take more than that. */
export function resolveInputType(
  campaign: CampaignRecord,
  store?: StoreRecord | null,
): InputType | undefined {
  const { campaignInput, campaignType, customOptions, migrationConsumer } = campaign;
  // The area code of the store is left out here on purpose of the call: mask and check get
  // undefined, and no adornment is shown, even if the store has a ddd.
  if (migrationConsumer || customOptions?.inputWithDdd) return phone();
  // The plan of a line is migrated, whichever proof the office has chosen.
  if (campaignType?.key === "ATIVOU_GANHOU") return phone(store?.ddd);
  switch (campaignInput?.key) {
    case "MSISDN":
      return phone(store?.ddd);
    case "NFE":
      return invoice(store);
    case "GENERIC":
      // A size of 0 or none becomes undefined, so the field then has no maxLength.
      return {
        fields: [{ name: "generic", placeholder: "Registro", maxLength: customOptions?.size || undefined }],
        check: checkGeneric(customOptions ?? {}),
      };
    default:
      // A key that the table lacks gives undefined, which the return type admits.
      return inputTypes[campaignInput?.key ?? ""];
  }
}

/**
 * Mask, adornment and check get the same ddd, so that what is shown, typed and judged agree. A ddd
 * of "11" shows "(11)" before the text; null shows nothing.
 */
const phone = (ddd?: string | null): InputType => ({
  fields: [
    {
      name: "phone",
      placeholder: "Digite o telefone",
      mask: phoneMask(ddd),
      adornment: ddd ? `(${ddd})` : undefined,
    },
  ],
  check: checkPhone(ddd),
});

const invoice = (store?: StoreRecord | null): InputType => ({
  fields: [
    {
      name: "accessKey",
      placeholder: "Chave de acesso",
      mask: NfeKeyMask,
      inputMode: invoiceKeyboard(store),
    },
  ],
  check: checkAccessKey,
});

/**
 * The function above reads this table when it is called, not when the module loads; a call before
 * this line has run would throw.
 */
const inputTypes: Record<string, InputType> = {
  CPF: { fields: [{ name: "cpf", placeholder: "Digite o CPF", mask: MaskCPF }], check: checkCpf },
  IMEI: { fields: [{ name: "imei", placeholder: "Digite o IMEI", mask: MaskIMEI }], check: checkImei },
  NUMERIC: {
    fields: [{ name: "number", placeholder: "Digite o número", mask: MaskDigits }],
    check: checkNumber,
  },
  CHASSI_CODE: {
    fields: [
      { name: "chassiCode", placeholder: "Digite o número do bilhete ou chassi", mask: ChassiCodeMask },
    ],
    check: checkChassis,
  },
  REQUEST_VEK: {
    fields: [{ name: "request", placeholder: "Registre sua ordem de serviço", mask: MaskOrder }],
    check: checkOrder,
  },
  REQUEST_AND_PROMOTER: {
    fields: [
      { name: "request", placeholder: "Número do pedido", mask: MaskOrder },
      { name: "promoter", placeholder: "TR do promotor", maxLength: 8 },
    ],
    check: checkOrderAndPromoter,
  },
};
