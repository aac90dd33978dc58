import CheckIcon from "@mui/icons-material/Check";
import type { ReactNode } from "react";
import { figure } from "../format/numbers";
import { ResourceLoader } from "../format/ResourceLoader";
import { readPath } from "../rest/paths";
import { readJson } from "../rest/readValue";
import type { Column } from "./DataGridColumn";
import { look, rowOf } from "./rows";

export const digits = new Intl.NumberFormat("pt-BR", { maximumFractionDigits: 6 });

const CODE =
  /_(id|cod|code|codigo|key|number|numero|version|versao|year|ano|period|periodo|cpf|cnpj|pis|cep|postal|ddd|ean|sku|phone|mobile|telefone|celular|login|username)_|^_(month|mes)_|_(receipt|invoice)_$/;

/** "cpfN1", "cpf_n1" and a report's own "CPF Nível 1" alike begin with "_cpf_n". */
const wordsOf = ({ field = "" }: Column) =>
  `_${field.replace(/[a-z](?=[A-Z])/g, "$&_")}_`
    .normalize("NFD")
    .replace(/[\u0300-\u036f]/g, "")
    .replace(/\W+/g, "_")
    .toLowerCase();

/** Ids, codes and years are numbers too, but names rather than figures: no points for thousands. */
export const holdsCodes = (column: Column) => CODE.test(wordsOf(column));

/** A CPF, PIS or CNPJ; one that was kept as a number has lost its leading zeros. */
export function documentText(column: Column, value: unknown): string | undefined {
  if (!/^\d{8,14}$/.test(String(value))) return undefined;
  const words = wordsOf(column);
  // The root of a CNPJ is whole with its eight digits.
  if (!/_(cpf|pis|cnpj)_(?!root|raiz)/.test(words)) return undefined;
  // A column "CPF / CNPJ" has either.
  const isCnpj = String(value).length > 11 || !/_(cpf|pis)_/.test(words);
  return String(value).padStart(isCnpj ? 14 : 11, "0");
}

/** Columns that only the backend knows may hold decimals as text: "1299.90". */
export const isNumber = (value: unknown) =>
  typeof value === "number" || (typeof value === "string" && /^-?(\d{1,15}|\d+\.\d+)$/.test(value));

/** An amount, or the text of one that a formatter has written. */
export const isFigure = (value: unknown, shown: string) =>
  typeof value === "number" || (isNumber(value) && shown !== value);

const STORED_AMOUNT = /^-?(0|[1-9]\d{0,11})\.\d+$/;

export const isBlank = (value: unknown) => value === null || value === undefined || value === "";

export function cellValue(column: Column, item: any, read = look): any {
  const { field, type, numeric, untyped, string, formatter } = column;
  if (!field) return undefined;
  if (type !== "JSON") {
    const value = read(item, field);
    if (typeof value !== "string" || string) return value;
    const isAmount = numeric || formatter === figure ? isNumber(value) : untyped && STORED_AMOUNT.test(value);
    return isAmount && !holdsCodes(column) ? Number(value) : value;
  }
  const [holder, ...path] = field.split(".") as [string, ...string[]];
  return readPath(readJson(read(item, holder)), path.join(".")) || undefined;
}

/** The text of a value whose column has no `render`. */
export function cellText(column: Column, value: any): string | number | null | undefined {
  if (column.formatter) return column.formatter(value);
  if (isBlank(value)) return undefined;
  if (typeof value === "boolean") return value ? "Sim" : "Não";
  if (typeof value === "object") return JSON.stringify(value);
  const document = documentText(column, value);
  if (document || typeof value !== "number") return document ?? value;
  return Number.isInteger(value) && holdsCodes(column) ? String(value) : digits.format(value);
}

/** `row` is what `render` gets; the cells of one row can share it. */
export function drawCell(column: Column, item: any, row = column.render && rowOf(item)): ReactNode {
  const value = cellValue(column, item);
  const content = draw(column, value, row);
  return isBlank(content) || (isBlank(value) && !column.render) ? (column.replaceBlank ?? content) : content;
}

function draw(column: Column, value: any, row: any): ReactNode {
  const { render, formatter, renderer, field = "" } = column;
  if (render) return render(value, field, row);
  if (formatter || !renderer) return cellText(column, value);
  if (!value) return null;
  if (renderer === "boolean") return <CheckIcon color="secondary" fontSize="small" titleAccess="Sim" />;
  if (renderer === "image") return <img src={ResourceLoader.load(value)} alt="" loading="lazy" />;
  return typeof value === "string" ? value : JSON.stringify(value);
}
