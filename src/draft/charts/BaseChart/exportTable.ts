import { saveAs } from "@trevon/core";
import writeFile from "write-excel-file/browser";
import type { Table } from "./options";

export async function exportTable(table: Table, format: "csv" | "xls", name: string) {
  if (format === "csv") return saveAs(`${name}.csv`, new Blob([csvText(table)], { type: "text/csv" }));
  const sheet = table.map((row, line) =>
    row.map((value) =>
      typeof value === "number"
        ? { value, type: Number }
        : { value: value || undefined, type: String, ...(line === 0 && { fontWeight: "bold" as const }) },
    ),
  );
  await writeFile(sheet, { columns: table[0]!.map(() => ({ width: 20 })) }).toFile(`${name}.xlsx`);
}

/** As spreadsheet programs in Brazil read it. */
export function csvText(table: Table) {
  const lines = table.map((row) => row.map(csvCell).join(";"));
  return `\ufeff${lines.join("\r\n")}`;
}

function csvCell(value: string | number | null) {
  // A sum such as 291111.0900000001 has as many digits as a spreadsheet would keep.
  if (typeof value === "number") return String(Number(value.toPrecision(15))).replace(".", ",");
  // A text that begins like a formula would be run as one.
  const text = (value ?? "").replace(/^(?=[=+\-@\t\r])/, "'");
  return /[";\r\n]/.test(text) ? `"${text.replaceAll('"', '""')}"` : text;
}
