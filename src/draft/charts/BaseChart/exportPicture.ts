import { saveAs } from "@trevon/core";
import { LegendComponent, TitleComponent } from "echarts/components";
import { type EChartsCoreOption, use } from "echarts/core";
import { CanvasRenderer } from "echarts/renderers";
import { drawOn, openChart } from "./echarts";
import type { Picture } from "./options";

export type PictureFormat = "print" | "png" | "jpeg" | "pdf" | "svg";

const [WIDTH, MARGIN] = [960, 24];
/** Of the whole picture, at least, and of the drawing in it: a long legend makes the picture higher. */
const [LEAST_HEIGHT, LEAST_DRAWING] = [540, 340];
const ENTRY = { itemWidth: 12, itemHeight: 12, itemGap: 16 };

/** Draws the chart once more, with its title and legend, for a file or the printer. */
export async function exportPicture(picture: Picture, format: PictureFormat, name: string) {
  // On the screen, the page writes the texts.
  use([CanvasRenderer, LegendComponent, TitleComponent]);
  const isPhoto = format === "png" || format === "jpeg";
  // Neither a PDF nor the page that is printed knows the font of the site.
  const font = format === "pdf" || format === "print" ? "Arial, Helvetica, sans-serif" : "Roboto, sans-serif";
  const renderer = isPhoto ? "canvas" : "svg";
  const { height, option } = withTexts(picture, font);
  const chart = openChart(document.createElement("div"), null, { renderer, width: WIDTH, height });
  try {
    drawOn(chart, option);
    chart.getZr().flush();
    if (isPhoto) {
      const canvas = chart.renderToCanvas({ pixelRatio: 2 });
      const file = await new Promise<Blob | null>((done) => canvas.toBlob(done, `image/${format}`));
      return saveAs(`${name}.${format === "png" ? "png" : "jpg"}`, file!);
    }
    const svg = chart.getDom().querySelector("svg")!;
    svg.setAttribute("viewBox", `0 0 ${WIDTH} ${height}`);
    if (format === "print") return print(svg, name);
    if (format === "pdf") return await savePdf(svg, height, name);
    const text = new XMLSerializer().serializeToString(svg);
    saveAs(`${name}.svg`, new Blob([text], { type: "image/svg+xml" }));
  } finally {
    chart.dispose();
  }
}

async function savePdf(svg: SVGSVGElement, height: number, name: string) {
  const [{ jsPDF }] = await Promise.all([import("jspdf"), import("svg2pdf.js")]);
  const page = new jsPDF({
    orientation: height > WIDTH ? "portrait" : "landscape",
    unit: "pt",
    format: [WIDTH, height],
  });
  page.setProperties({ title: name });
  // The PDF library sets such texts too high.
  for (const text of svg.querySelectorAll('text[dominant-baseline="central"]')) {
    text.removeAttribute("dominant-baseline");
    text.setAttribute("dy", "0.35em");
  }
  await page.svg(svg, { width: WIDTH, height });
  page.save(`${name}.pdf`);
}

/** Prints a page that holds nothing else. */
function print(svg: SVGSVGElement, name: string) {
  const frame = document.createElement("iframe");
  // A frame without a box would be printed as an empty page.
  Object.assign(frame.style, { position: "fixed", width: 0, height: 0, border: 0 });
  document.body.append(frame);
  const page = frame.contentWindow!;
  page.document.title = name;
  page.document.head.innerHTML +=
    "<style>@page { size: landscape } body { margin: 0 } svg { max-height: 100vh }</style>";
  const copy = page.document.importNode(svg, true);
  copy.setAttribute("width", "100%");
  copy.removeAttribute("height");
  page.document.body.append(copy);
  page.addEventListener("afterprint", () => frame.remove());
  page.print();
}

/** The drawing between its title and its legend. */
function withTexts({ title, description, parts, draw }: Picture, fontFamily: string) {
  const width = WIDTH - 2 * MARGIN;
  const names = parts.map(({ name }) => name).filter(Boolean);
  const room = {
    left: MARGIN,
    right: MARGIN,
    top: MARGIN + (title ? 36 : 0) + (description ? 20 : 0),
    bottom: MARGIN + (names.length ? 12 + 28 * legendLines(names, width, fontFamily) : 0),
  };
  const height = Math.max(LEAST_HEIGHT, room.top + LEAST_DRAWING + room.bottom);
  const drawing = draw(width, height - room.top - room.bottom);
  const option: EChartsCoreOption = {
    ...drawing,
    animation: false,
    backgroundColor: "#fff",
    textStyle: { fontFamily },
    title: {
      text: title,
      subtext: description,
      left: WIDTH - MARGIN,
      top: MARGIN,
      textAlign: "right",
      itemGap: 0,
      textStyle: { fontSize: 18, lineHeight: 26, fontWeight: 700, color: "#1f2328" },
      subtextStyle: { fontSize: 13, lineHeight: 18, color: "#5f6670" },
    },
    legend: { data: names, bottom: MARGIN, width, icon: "roundRect", ...ENTRY },
    // Charts without axes take their room themselves.
    ...(drawing.grid
      ? { grid: { ...(drawing.grid as object), ...room } }
      : { series: (drawing.series as object[]).map((series) => ({ ...series, ...room })) }),
  };
  return { height, option };
}

/** How many lines the library will break the legend into. */
function legendLines(names: string[], width: number, fontFamily: string) {
  const pen = document.createElement("canvas").getContext("2d")!;
  pen.font = `12px ${fontFamily}`;
  let lines = 1;
  let used = 0;
  for (const name of names) {
    const entry = ENTRY.itemWidth + 5 + pen.measureText(name).width + ENTRY.itemGap;
    if (used + entry > width) {
      lines++;
      used = 0;
    }
    used += entry;
  }
  return lines;
}
