import writeFile, { type CellObject } from "write-excel-file/browser";

const portions: CellObject[][][] = [];

/** Takes the lines of a sheet portion by portion; a message without any asks for the file. */
self.onmessage = ({ data: lines }: MessageEvent<CellObject[][] | undefined>) => {
  if (lines) {
    portions.push(lines);
    self.postMessage(null);
    return;
  }
  const sheet = portions.flat();
  const columns = sheet[0]!.map((_, i) => ({ width: widthOf(sheet.slice(0, 500).map((line) => line[i]!)) }));
  const file = writeFile(sheet, { columns, stickyRowsCount: 1 }).toBlob();
  // The page is not told by itself of a promise that fails in here.
  file.then((file) => self.postMessage(file), reportError);
};

/** In characters; a format adds some to the plain value. */
const widthOf = (cells: CellObject[]) =>
  Math.min(50, 2 + Math.max(...cells.map(({ value, format }) => (format ? 14 : String(value ?? "").length))));
