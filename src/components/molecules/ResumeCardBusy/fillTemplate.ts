import { readPath } from "@trevon/core";

const PLACEHOLDER = /\$\{data\.([^{}()]+?)(?:\.(toLocaleString|toString)\(\))?\}/g;
/** From the first placeholder to the last. */
const VARIABLE_PART = /\$\{.*\}/s;

const isMissing = (value: unknown) =>
  value === undefined || value === null || value === "" || Number.isNaN(value);

const written = (value: unknown, format?: string) =>
  format === "toLocaleString" && Number.isFinite(Number(value))
    ? Number(value).toLocaleString("pt-BR")
    : String(value);

/** Puts values into a text such as "${data.sold.toLocaleString()} vendas"; nothing in it is ever run. */
export function fillTemplate(template: string, data: object | null | undefined) {
  let failed = false;
  const text = template.replace(PLACEHOLDER, (_, path: string, format?: string) => {
    const value = readPath(data, path);
    failed ||= isMissing(value);
    return written(value, format);
  });
  return { text: failed ? template.replace(VARIABLE_PART, "...") : text, failed };
}
