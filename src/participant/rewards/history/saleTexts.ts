/*
 * Turns a sale into the texts of its card and its dialog. The card uses bodyLines and footerLines,
 * which return finished strings without blanks; the dialog uses pairs of label and value, which
 * may be empty and are filtered where they are drawn. One realm test switches the product, the
 * registration and the last date between the two.
 */
import { DateFormatter, type Instant, UserStore } from "@trevon/core";
import dayjs from "dayjs";
import { sumOf } from "shared/sumOf";
import type { Sale } from "stores";

/** One realm knows its sales by what was registered, and cares for the day of the payment. */
const showsRegistration = () => UserStore.realm === "qz";

/**
 * Uses || so that an empty product name also gives way to the campaign's name.
 */
const productName = ({ productCampaign, campaign }: Sale) => productCampaign?.product?.name || campaign?.name;

/** "26/12/26" */
const day = (date?: Instant | null) => DateFormatter(date).replace(/\d\d(?=\d\d$)/, "") || "-";

/** The money that all validations of the sale have paid. */
export const credited = ({ validations }: Sale) =>
  sumOf(validations, ({ credits }) => sumOf(credits, ({ transaction }) => transaction?.amount));

/**
 * The product leads in most realms; where the registration is shown, the campaign leads and the
 * registered input follows. The card makes the first line strong, so the order matters.
 */
export function bodyLines(sale: Sale) {
  const { campaign, input } = sale;
  // Other clients keep other things there.
  const info = Array.isArray(sale.customInfo) ? sale.customInfo : [];
  // Either name may be undefined; the filter at the end removes such gaps, so the first line left
  // is the strong one.
  const names = [campaign?.name, campaign?.company?.name];
  const lines = showsRegistration()
    ? [...names, input && `Registro: ${input}`]
    : [productName(sale), ...names];
  return [...lines, ...info.map(({ label, value }) => `${label} ${value ?? ""}`)].filter(Boolean);
}

/**
 * Registration and sale dates are present in each footer, as "-" when unknown. The third line is
 * the payment or the validation, and is left out when there is no payment or when noValidationDate
 * is set.
 */
export function footerLines({ created, saleDate, validationDate, noValidationDate, validations }: Sale) {
  // The first credit of the first validation stands for the payment; later credits do not affect
  // the date, though credited adds them up.
  const payment = validations?.[0]?.credits?.[0]?.transaction;
  const last = showsRegistration()
    ? payment && `Pagamento: ${day(payment.transactionDate)}`
    : !noValidationDate && `Validação: ${day(validationDate)}`;
  return [`Registro: ${day(created)}`, `Venda: ${day(saleDate)}`, ...(last ? [last] : [])];
}

export const migrationTime = (updated?: Instant) => updated && dayjs(updated).format("HH:mm");

/** What sales that come from a client's spreadsheet may carry. */
const orderDetails = {
  pedido: "Pedido:",
  operacao: "Operação:",
  data_pedido: "Data do pedido:",
  qtd_vendida: "Quantidade vendida:",
  nome_cliente: "Nome do cliente:",
  sigla_origem: "Sigla de origem:",
  nome_parceiro: "Nome do parceiro:",
  valor_produto: "Valor do produto:",
  codigo_produto: "Código do produto:",
  origem_produto: "Origem do produto:",
  servico_produto: "Serviço do produto:",
  cpf_cnpj_cliente: "CPF/CNPJ do cliente:",
  descricao_produto: "Descrição do produto:",
};

type Line = [label: string, value: string | number | null | undefined];

/**
 * Returns a line for each known label even if the sale lacks the value. The dialog drops the empty
 * ones, so new labels need no check here.
 */
export const saleDetails = (sale: Sale): Line[] => [
  ["Id:", `#${sale.id}`],
  ["Registro:", sale.input],
  ...Object.entries(orderDetails).map(([key, label]): Line => [label, sale.inputDetail?.[key]]),
  ["Detalhe:", sale.validations?.at(-1)?.statusDetail?.message],
  ["Produto:", showsRegistration() ? productName(sale) : null],
];

/** For the sale of a course. */
export function enrolmentDetails({ inputDetail }: Sale): Line[] {
  // The student's data lie one level deeper, in an inputDetail within the sale's inputDetail,
  // while the product description is on the outer one. Without aluno there are no enrolment lines
  // at all.
  const student = inputDetail?.inputDetail;
  if (!student?.aluno) return [];
  return [
    ["CPF aluno:", student.cpf],
    ["Nome aluno:", student.aluno],
    ["Detalhe matrícula:", inputDetail?.productDescription],
  ];
}
