import type { ActivationPayment, StepLog } from "stores";

const steps: [field: keyof StepLog, label: string][] = [
  ["clientDataRequest", "DADOS DO CLIENTE - Dados enviados para nossa API"],
  ["plClientDataRequest", "DADOS DO CLIENTE - Dados enviados para plovan"],
  ["plClientDataResponse", "DADOS DO CLIENTE - Dados retornados da plovan"],
  ["plClientData2Request", "DADOS DO CLIENTE - Segunda chamada para plovan (Ainda nossa primeira chamada)"],
  ["plClientData2Response", "DADOS DO CLIENTE - Dados retornados na segunda chamada"],
  ["clientDataResponse", "DADOS DO CLIENTE - Retorno da nossa API"],
  ["addressRequest", "DADOS DO ENDEREÇO - Dados enviados para nossa API"],
  ["plAddressRequest", "DADOS DO ENDEREÇO - Dados enviados para plovan"],
  ["plAddressResponse", "DADOS DO ENDEREÇO - Dados retornados da plovan"],
  ["addressResponse", "DADOS DO ENDEREÇO - Retorno da nossa API"],
  ["paymentRequest", "DADOS DE PAGAMENTO - Dados enviados para nossa API"],
  ["plPaymentRequest", "DADOS DE PAGAMENTO - Dados enviados para plovan"],
  ["plPaymentResponse", "DADOS DE PAGAMENTO - Dados retornados da plovan"],
  ["paymentResponse", "DADOS DE PAGAMENTO - Retorno da nossa API"],
];

const NOTHING = "-";

/** A text, or members in their order; the elements of a list are named by their positions. */
export type Shown = string | [name: string, value: Shown][];

/** The fourteen exchanges of an activation, each with its document if it took place. */
export function documentsOf(log: StepLog) {
  const request = readJson(log.paymentRequest) as Partial<ActivationPayment> | undefined;
  const code = /^\d{3,4}$/.exec(request?.card?.cvv ?? "")?.[0];
  return steps.map(([field, label]) => {
    const document = log[field] ? show(log[field]) : undefined;
    return { label, document: document && /payment/i.test(field) ? withoutCard(document, code) : document };
  });
}

function show(stored: unknown): Shown {
  const value = readJson(stored);
  if (value === null || value === undefined) return NOTHING;
  if (typeof value !== "object") return String(value);
  return Object.entries(value).map(([name, member]) => [name, show(member)]);
}

function readJson(stored: unknown): unknown {
  try {
    return typeof stored === "string" && /^\s*[[{]/.test(stored) ? JSON.parse(stored) : stored;
  } catch {
    return stored;
  }
}

/** The partner names its members as it likes. */
const CODE_NAME = "cv[vcn]|csc|secur[a-z_ -]*code|c[oó]d[a-z_ -]*seg|verification[_ -]?(?:code|value)";
const isCodeName = new RegExp(CODE_NAME, "i");
/** A code within a text that is no JSON: "cvv=123", "<cvv>123</cvv>". */
const codeInText = new RegExp(`((?:${CODE_NAME})[\\wç]*\\W+)\\d{3,4}(?!\\d)`, "gi");
const cardNumber = /(?:^|\D)\d(?:[ .-]?\d){12,18}(?!\d)/g;

/** `code` is the one of our own request: it is known again under any name. */
function withoutCard(shown: Shown, code?: string): Shown {
  if (typeof shown !== "string") {
    return shown.map(([name, member]) => {
      const isCode = member !== NOTHING && isCodeName.test(name);
      return [name, isCode ? "***" : withoutCard(member, code)];
    });
  }
  return shown
    .replace(codeInText, "$1***")
    .replace(cardNumber, (number) => number.replace(/\d(?=(\D?\d){4})/g, "*"))
    .replace(/\d+/g, (digits) => (digits === code ? "***" : digits));
}
