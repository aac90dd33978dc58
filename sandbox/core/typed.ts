import type { Row } from "./filter.ts";

/** Forms send their number fields as the text that was typed; an empty one becomes null. */
export function withNumbers<R extends Row>(record: R, ...fields: string[]): R {
  const numbers = fields
    .filter((field) => typeof record[field] === "string")
    .map((field) => [field, record[field].trim() === "" ? null : Number(record[field])]);
  return { ...record, ...Object.fromEntries(numbers) };
}
