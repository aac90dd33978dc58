import { inflateRawSync } from "node:zlib";

/** For tests: the texts of a workbook in the order of their first use, and the markup of its first sheet. */
export function readWorkbook(zip: Buffer) {
  const part = (name: string) => {
    const start = zip.indexOf(name) - 30;
    const data = start + 30 + zip.readUInt16LE(start + 26) + zip.readUInt16LE(start + 28);
    return inflateRawSync(zip.subarray(data)).toString();
  };
  const texts = [...part("xl/sharedStrings.xml").matchAll(/<t[^>]*>(.*?)<\/t>/gs)].map(([, text]) => text);
  return { texts, sheet: part("xl/worksheets/sheet1.xml") };
}

/** The cells of an exported file, as the spreadsheet program reads them. */
export async function readSheet(file: Blob) {
  const { texts, sheet } = readWorkbook(Buffer.from(await file.arrayBuffer()));
  const rows = sheet.match(/<row .*?<\/row>/gs)!;
  return rows.map((row) =>
    [...row.matchAll(/<c r="([A-Z]+)\d+"([^>]*)>(?:<v>(.*?)<\/v>|<f>(.*?)<\/f>)/g)].map(
      ([, column, type, value, formula]) =>
        `${column} ${formula ? `=${formula}` : /t="s"/.test(type!) ? `"${texts[Number(value)]}"` : value}`,
    ),
  );
}
