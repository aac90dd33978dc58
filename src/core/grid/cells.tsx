import CheckIcon from "@mui/icons-material/Check";
import type { ReactNode } from "react";
import { ResourceLoader } from "../format/ResourceLoader";
import { readPath } from "../rest/paths";
import type { Column } from "./DataGridColumn";
import { look, rowOf } from "./rows";

/** Codes and years are numbers too: no points for thousands. */
const digits = new Intl.NumberFormat("pt-BR", { useGrouping: false, maximumFractionDigits: 6 });

const isBlank = (value: unknown) => value === null || value === undefined || value === "";

export function cellValue({ field, type }: Column, item: any, read = look): any {
  if (!field) return undefined;
  if (type !== "JSON") return read(item, field);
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
export function cellText({ formatter }: Column, value: any): string | number | null | undefined {
  if (formatter) return formatter(value);
  if (isBlank(value)) return undefined;
  if (typeof value === "boolean") return value ? "Sim" : "Não";
  if (typeof value === "object") return JSON.stringify(value);
  return typeof value === "number" ? digits.format(value) : value;
}

export function drawCell(column: Column, item: any): ReactNode {
  const value = cellValue(column, item);
  const content = draw(column, value, item);
  return isBlank(content) || (isBlank(value) && !column.render) ? (column.replaceBlank ?? content) : content;
}

function draw(column: Column, value: any, item: any): ReactNode {
  const { render, formatter, renderer, field = "" } = column;
  if (render) return render(value, field, rowOf(item));
  if (formatter || !renderer) return cellText(column, value);
  if (!value) return null;
  if (renderer === "boolean") return <CheckIcon color="secondary" fontSize="small" titleAccess="Sim" />;
  if (renderer === "image") return <img src={ResourceLoader.load(value)} alt="" loading="lazy" />;
  return typeof value === "string" ? value : JSON.stringify(value);
}
