/*
 * Makes up files from their keys, so that nothing has to be stored. `picture` and `regulationFile`
 * write kind, title and perhaps a colour into a key; `draw` reads them back and returns an SVG or
 * PDF, or undefined for a key it cannot read. The functions in `drawings` compose the pictures
 * from small helpers that each return a piece of SVG text. The format of the key is thus shared by
 * both sides, and a change to one has to be made in the other.
 */
import { writePdf } from "./pdf.ts";
import { regulation } from "./regulation.ts";

/**
 * Keys of files that exist without being stored: whatever the key says is drawn when it is asked for.
 * picture("product", "Smartphone Aurik S12") -> "seed/product/Smartphone_Aurik_S12.svg"
 */
export const picture = (kind: Kind, title: string, colour?: string) =>
  `seed/${kind}/${colour ? `${colour.replace("#", "")}/` : ""}${inKey(title)}.svg`;

/** A regulation of a few pages; the key fits the field of a rule. */
export const regulationFile = (title: string) => `seed/rules/${inKey(title)}.pdf`;

/**
 * Removes characters that would split the key or upset a URL, then turns spaces into underscores.
 * `draw` reverses only the underscores, so "Smart TV 4.5" comes back as "Smart TV 45".
 */
const inKey = (title: string) =>
  title
    .replace(/[/?#%\\.]/g, "")
    .trim()
    .replace(/\s+/g, "_");

/**
 * Follows the keys of `drawings`: a new drawing there is at once a kind that `picture` accepts.
 */
type Kind = keyof typeof drawings;

interface Sketch {
  /**
   * Has at least one letter, since the pattern in `draw` asks for a name; the drawings that show
   * `title[0]` rely on it.
   */
  title: string;
  /**
   * With its leading "#", which the key leaves out.
   */
  colour: string;
}

/** Files whose keys stand in the screens. */
const namedByClient: Record<string, string> = {
  "prd/Award/brisolma_banner.png": picture("banner", "Seus prêmios no cartão"),
  "prod/banner/banner_migracao_mobile.png": picture("banner", "Seu novo plano Vek", "#ff6d00"),
  "prod/banner/banner_migracao_web.png": picture("strip", "Seu novo plano Vek", "#ff6d00"),
};

export function draw(key: string): { type: string; bytes: string | Uint8Array } | undefined {
  // "seed/banner/ff6d00/Seu_novo_plano_Vek.svg" gives the kind "banner", the colour "ff6d00" and
  // the name. The colour part may be missing, and a key that does not fit leaves every part
  // undefined.
  const [, kind, given, name, format] =
    /^seed\/(\w+)\/(?:([0-9a-f]{6})\/)?([^/]+)\.(svg|pdf)$/i.exec(namedByClient[key] ?? key) ?? [];
  if (!kind || !name) return undefined;
  const title = name.replace(/_/g, " ");
  // For a PDF the kind is not looked at; the title alone goes into the regulation.
  if (format === "pdf") return { type: "application/pdf", bytes: writePdf(regulation(title)) };
  // Without a colour in the key the title picks one, so the same title has the same colour
  // everywhere. "Pix" adds up to 80 + 105 + 120 = 305, and 305 % 8 = 1 gives "#007aff".
  const sketch = { title, colour: given ? `#${given}` : colours[sum(title) % colours.length]! };
  // The kind comes from the key as free text, so it is checked as an own key before it is called.
  const drawing = Object.hasOwn(drawings, kind) ? drawings[kind as Kind](sketch) : undefined;
  return drawing ? { type: "image/svg+xml", bytes: drawing } : undefined;
}

/**
 * Reordering or extending this list recolours the pictures whose keys name no colour.
 */
const colours = ["#e0275a", "#007aff", "#0f8b8d", "#b86a00", "#6a4c93", "#3a7d44", "#d1495b", "#30638e"];

/**
 * Each function returns a complete SVG document. Later elements are painted over earlier ones, so
 * the background has to come first, and titles pass through `escapeText` on their way into the
 * markup.
 */
const drawings = {
  /** A square with the thing itself. */
  product: ({ title, colour }: Sketch) =>
    svg(
      480,
      480,
      `${ground("#f6f7f9", 480, 480)}${glow(colour, 240, 236, 170)}${icon(title, colour, 240, 236, 2.1)}`,
    ),

  /** A wide picture with the title of a campaign or news post. */
  banner: ({ title, colour }: Sketch) =>
    svg(
      1200,
      480,
      `${ground(colour, 1200, 480)}
      <g fill="#fff"><circle cx="1010" cy="90" r="260" opacity=".1"/><circle cx="1120" cy="400" r="190" opacity=".12"/></g>
      ${icon(title, "#ffffff", 1010, 235, 1.7)}
      ${text(lines(title, 20), 72, 240, 68, "#fff")}`,
    ),

  /** The head of a wide page. */
  strip: ({ title, colour }: Sketch) =>
    svg(
      1440,
      200,
      `${ground(colour, 1440, 200)}${icon(title, "#ffffff", 980, 100, 0.8)}${text([title], 420, 100, 44, "#fff")}`,
    ),

  /** The logo of a company. */
  logo: ({ title, colour }: Sketch) =>
    svg(
      480,
      200,
      `<rect x="24" y="52" width="96" height="96" rx="28" fill="${colour}"/>
      <text x="72" y="124" font-size="68" text-anchor="middle" fill="#fff">${escapeText(title[0]!)}</text>
      ${text(lines(title, 14), 144, 100, 42, "#2b2d42")}`,
    ),

  /** A gift card or an award of the catalogue. */
  award: ({ title, colour }: Sketch) =>
    svg(
      480,
      320,
      `${ground("#f6f7f9", 480, 320)}
      <rect x="56" y="44" width="368" height="232" rx="22" fill="${colour}"/>
      <circle cx="404" cy="70" r="120" fill="#fff" opacity=".12"/>
      ${icon(title, "#ffffff", 352, 208, 0.62)}
      ${text(lines(title, 15).slice(0, 3), 84, 130, 34, "#fff")}`,
    ),

  /** The icon of a points currency. */
  coin: ({ title, colour }: Sketch) =>
    svg(
      96,
      96,
      `<circle cx="48" cy="48" r="46" fill="${colour}"/>
      <circle cx="48" cy="48" r="36" fill="none" stroke="#fff" stroke-width="3" opacity=".6"/>
      <text x="48" y="64" font-size="44" text-anchor="middle" fill="#fff">${escapeText(title[0]!)}</text>`,
    ),

  /** A person, by the initials. */
  person: ({ title, colour }: Sketch) =>
    svg(
      240,
      240,
      `${ground(colour, 240, 240)}<text x="120" y="148" font-size="84" text-anchor="middle" fill="#fff">${escapeText(
        title
          .split(" ")
          .filter((_, i, all) => i === 0 || i === all.length - 1)
          .map((word) => word[0])
          .join(""),
      )}</text>`,
    ),

  /** The photo of an invoice. */
  invoice: ({ title }: Sketch) =>
    svg(
      600,
      900,
      `${ground("#d9d4cb", 600, 900)}<rect x="70" y="50" width="460" height="800" fill="#fffef8"/>
      ${text(["NOTA FISCAL", title], 110, 130, 30, "#333")}
      ${Array.from({ length: 14 }, (_, i) => {
        const y = 220 + i * 38;
        return `<path d="M110 ${y}h${150 + ((i * 53) % 120)}M440 ${y}h50" stroke="#8a8a8a" stroke-width="7"/>`;
      }).join("")}
      <path d="M110 790h380" stroke="#333" stroke-width="34" stroke-dasharray="4 5 9 3 2 6"/>`,
    ),
};

/** Line drawings in a field of 160 by 160, chosen by a word of the title. */
const icons: [words: RegExp, path: string][] = [
  [
    /smartphone|celular|chip|plano|recarga/i,
    "M50 10h60a10 10 0 0 1 10 10v120a10 10 0 0 1-10 10H50a10 10 0 0 1-10-10V20a10 10 0 0 1 10-10zM70 132h20M68 24h24",
  ],
  [
    /tablet/i,
    "M34 8h92a10 10 0 0 1 10 10v124a10 10 0 0 1-10 10H34a10 10 0 0 1-10-10V18a10 10 0 0 1 10-10zM72 136h16",
  ],
  [/\btv\b|monitor|televisor/i, "M8 26h144v88H8zM56 138h48M80 114v24"],
  [/notebook/i, "M30 32h100v74H30zM10 122h140"],
  [/fone|headset/i, "M22 96V82a58 58 0 0 1 116 0v14M22 92h18v40H22zM120 92h18v40h-18z"],
  [
    /som|caixa/i,
    "M44 12h72v136H44zM80 100m-22 0a22 22 0 1 0 44 0a22 22 0 1 0-44 0M80 44m-10 0a10 10 0 1 0 20 0a10 10 0 1 0-20 0",
  ],
  [/geladeira|refrigerador|freezer/i, "M42 10h76v140H42zM42 60h76M56 30v14M56 74v26"],
  [
    /lavadora|secadora|lava/i,
    "M30 12h100v136H30zM30 40h100M80 94m-32 0a32 32 0 1 0 64 0a32 32 0 1 0-64 0M46 26h14",
  ],
  [/fog[ãa]o|forno|micro|cooktop/i, "M26 20h108v120H26zM26 48h108M42 64h76v58H42zM44 34h4M64 34h4M84 34h4"],
  [
    /ar[- ]condicionado|ventilador|clima/i,
    "M12 34h136v46H12zM28 64h104M44 96c0 16-12 16-12 30M80 96c0 16-12 16-12 30M116 96c0 16-12 16-12 30",
  ],
  [
    /rel[óo]gio|watch|pulseira/i,
    "M80 80m-38 0a38 38 0 1 0 76 0a38 38 0 1 0-76 0M60 46l6-36h28l6 36M60 114l6 36h28l6-36M80 58v24l14 8",
  ],
  [/c[âa]mera|foto/i, "M14 46h34l12-18h40l12 18h34v84H14zM80 86m-24 0a24 24 0 1 0 48 0a24 24 0 1 0-48 0"],
  [/pix|conta|banc|dep[óo]sito/i, "M80 14l66 66-66 66L14 80zM80 52l28 28-28 28-28-28z"],
  [/cart[ãa]o/i, "M10 36h140v92H10zM10 62h140M28 106h40"],
  [/viagem|voo|hotel|praia/i, "M14 92l24 6 36-26L40 30l16-4 46 34 30-14c14-4 18 8 6 14L44 112z"],
  [/quiz|treinamento|curso/i, "M80 24l70 30-70 30-70-30zM38 68v38c24 20 60 20 84 0V68"],
  [
    /ranking|meta|campe|desafio/i,
    "M48 18h64v44a32 32 0 0 1-64 0zM48 28H22c0 30 12 36 28 38M112 28h26c0 30-12 36-28 38M80 94v30M52 140h56",
  ],
];

/**
 * Drawn when no word in `icons` fits, in the same field of 160 by 160.
 */
const gift =
  "M20 56h120v28H20zM30 84h100v62H30zM80 56v90M80 56c-44 0-40-40-18-40 14 0 18 26 18 40c0-14 4-40 18-40c22 0 26 40-18 40";

function icon(title: string, colour: string, x: number, y: number, scale: number) {
  // The first match wins, so the order of `icons` matters: "Cartão Pix" gets the drawing for
  // "pix", which stands before the one for cards.
  const path = icons.find(([words]) => words.test(title))?.[1] ?? gift;
  // Transforms apply from right to left: the middle of the field moves to the origin, is scaled
  // there and then placed at x and y. With scale 2.1 the 160 units become 336, and the stroke
  // grows along with them.
  return `<path d="${path}" transform="translate(${x} ${y}) scale(${scale}) translate(-80 -80)" fill="none"
    stroke="${colour}" stroke-width="6" stroke-linejoin="round" stroke-linecap="round"/>`;
}

const ground = (colour: string, width: number, height: number) =>
  `<rect width="${width}" height="${height}" fill="${colour}"/>`;

const glow = (colour: string, x: number, y: number, radius: number) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${colour}" opacity=".09"/>`;

/** Lines of text around the height `y`. */
const text = (rows: string[], x: number, y: number, size: number, colour: string) =>
  rows
    .map((row, i) => {
      // Rows lie 1.15 sizes apart and are spread evenly around `y`; the 0.35 lowers the baseline
      // so that the letters look centred. Two rows of size 68 around 240 get the baselines 224.7
      // and 302.9, a single row 263.8.
      const baseline = y + size * (0.35 + 1.15 * (i - (rows.length - 1) / 2));
      return `<text x="${x}" y="${baseline}" font-size="${size}" fill="${colour}">${escapeText(row)}</text>`;
    })
    .join("");

function lines(title: string, width: number) {
  const rows = [""];
  for (const word of title.split(" ")) {
    const last = rows.at(-1)!;
    // The >= leaves room for the space between the words. With width 20, "Seus prêmios no" has 15
    // letters and "cartão" 6, so a new row begins. A word longer than the width is not broken and
    // has a row to itself.
    if (last && last.length + word.length >= width) rows.push(word);
    else rows[rows.length - 1] = last ? `${last} ${word}` : word;
  }
  return rows;
}

/**
 * Font and weight are set here on the root and inherited, which is why the text elements give only
 * size and colour.
 */
const svg = (width: number, height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}"
  font-family="Roboto, Helvetica, Arial, sans-serif" font-weight="700">${content}</svg>`;

/**
 * One pass over the text, so the "&" of a code just written is not escaped again.
 */
const escapeText = (value: string) => value.replace(/[<>&"]/g, (letter) => `&#${letter.charCodeAt(0)};`);

const sum = (value: string) => [...value].reduce((total, letter) => total + letter.charCodeAt(0), 0);
