/** A paragraph of a document; headings are bold. */
export interface Paragraph {
  text: string;
  heading?: boolean;
}

const lineHeight = 18;
/**
 * Each entry moves down 18 points, so 38 of them lead from 785 to 101 and stay clear of the footer
 * at 36.
 */
const linesPerPage = 38;
const lettersPerLine = 80;

/** A plain A4 document, enough for every PDF viewer. */
export function writePdf(paragraphs: Paragraph[]): Uint8Array {
  const pages = paginate(paragraphs);
  // The position in this list is the object number: 1 catalogue, 2 page tree, 3 and 4 the fonts.
  // Pages follow in pairs, page then content, so the tree points to 5, 7, 9 and so on.
  const objects = [
    "<< /Type /Catalog /Pages 2 0 R >>",
    `<< /Type /Pages /Kids [${pages.map((_, i) => `${5 + i * 2} 0 R`).join(" ")}] /Count ${pages.length} >>`,
    "<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica /Encoding /WinAnsiEncoding >>",
    "<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica-Bold /Encoding /WinAnsiEncoding >>",
  ];
  for (const [i, page] of pages.entries()) {
    const footer = `BT /F1 9 Tf 57 36 Td (Página ${i + 1} de ${pages.length}) Tj ET`;
    const content = `BT 57 785 Td ${lineHeight} TL\n${page.join("\n")}\nET\n${footer}`;
    // The list still has its old length here: with 4 objects the page becomes number 5 and its
    // content 6.
    objects.push(
      `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents ${objects.length + 2} 0 R
      /Resources << /Font << /F1 3 0 R /F2 4 0 R >> >> >>`,
      `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
    );
  }

  let file = "%PDF-1.4\n";
  const offsets = objects.map((object, i) => {
    // Lengths and offsets count letters, which works because each letter becomes exactly one byte
    // at the end.
    const offset = file.length;
    file += `${i + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(offset).padStart(10, "0")} 00000 n \n`;
  });
  const start = file.length;
  file += `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${offsets.join("")}`;
  file += `trailer << /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${start}\n%%EOF\n`;
  // Every letter used stands at its own code in the encoding of the fonts.
  return Uint8Array.from(file, (letter) => letter.charCodeAt(0));
}

function paginate(paragraphs: Paragraph[]) {
  const lines = paragraphs.flatMap(({ text, heading }) => {
    const font = heading ? "/F2 14 Tf" : "/F1 12 Tf";
    // The font is set on every line, so a paragraph cut by a page break goes on in the right one.
    // Backslashes and parentheses would otherwise end or alter the PDF string.
    return ["T*", ...wrap(text).map((line) => `${font} (${line.replace(/[\\()]/g, "\\$&")}) Tj T*`)];
  });
  const pages: string[][] = [];
  while (lines.length > 0) pages.push(lines.splice(0, linesPerPage));
  return pages;
}

const wrap = (text: string) => text.match(new RegExp(`.{1,${lettersPerLine}}(\\s|$)`, "g")) ?? [];
