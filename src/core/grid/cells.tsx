import CheckIcon from "@mui/icons-material/Check";
import type { ReactNode } from "react";
import { ResourceLoader } from "../format/ResourceLoader";
import { readPath } from "../rest/paths";
import type { Column } from "./DataGridColumn";
import { look, rowOf } from "./rows";

const digits = new Intl.NumberFormat("pt-BR", { maximumFractionDigits: 6 });

const CODE =
  /(^|[._])(id|code|codigo|key|number|numero|year|ano|month|mes|period|periodo|cpf|cnpj|cep|ddd|ean|sku|phone|mobile)(_|$)/;

/** Ids, codes and years are numbers too, but names rather than figures: no points for thousands. */
export const holdsCodes = ({ field = "" }: Column) =>
  CODE.test(field.replace(/([a-z])([A-Z])/g, "$1_$2").toLowerCase());

/** The backend sends its decimal columns as text: "1299.90". */
const isDecimalText = (value: unknown) => typeof value === "string" && /^-?\d+\.\d+$/.test(value);

export const isNumber = (value: unknown) =>
  typeof value === "number" ||
  isDecimalText(value) ||
  (typeof value === "string" && /^-?\d{1,15}$/.test(value));

const isBlank = (value: unknown) => value === null || value === undefined || value === "";

export function cellValue({ field, type, numeric, string }: Column, item: any, read = look): any {
  if (!field) return undefined;
  if (type !== "JSON") {
    const value = read(item, field);
    return numeric && !string && isDecimalText(value) ? Number(value) : value;
  }
  const [holder, ...path] = field.split(".") as [string, ...string[]];
  return readPath(parse(read(item, holder)), path.join(".")) || undefined;
}

function parse(json: unknown) {
  try {
    return typeof json === "string" ? JSON.parse(json) : json;
  } catch {
    return undefined;
  }
}

/** The text of a value whose column has no `render`. */
export function cellText(column: Column, value: any): string | number | null | undefined {
  if (column.formatter) return column.formatter(value);
  if (isBlank(value)) return undefined;
  if (typeof value === "boolean") return value ? "Sim" : "Não";
  if (typeof value === "object") return JSON.stringify(value);
  if (typeof value !== "number") return value;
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
