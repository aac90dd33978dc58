/*
 * Draws one SVG in Chromium at every size needed, encodes the results as small palette PNGs, and
 * writes them with a manifest and a tile file into public/pwa, one folder per edition. The
 * pictures are the same for all editions, so they are drawn once and kept in memory; the table
 * decides the manifest and whether the largest icons are included. Everything runs at the top
 * level in order, with paths relative to the working directory, so start it from the project root.
 */
import { mkdirSync, rmSync, writeFileSync } from "node:fs";
import { crc32, deflateSync } from "node:zlib";
import { chromium } from "playwright-core";
import { findBrowser } from "./setup.js";

/**
 * Writes the folder of each edition: its manifest and its icons. Whoever serves an edition copies the
 * folder to the root of the site. Run it after a change of the table or of the picture.
 */
const editions = {
  valdri: { name: "App", bare: true },
  vek: { name: "App", bare: true },
  drossa: { name: "App", bare: true },
  nusko: { name: "App", bare: true },
  somvi: { name: "Plataforma Volmeria", large: true },
  lumora: { name: "Lumora", large: true },
  tarvel: { name: "Zafirel" },
  quenby: { name: "Quivela", large: "192x192", store: "lumora" },
  vek_trade: { name: "Gurdalo", store: "vekpv" },
  vekpv: { name: "Pirvanta" },
  melvo_campanhas: { name: "Melvo Campanhas" },
  brantel: { name: "Venda+ Brantel" },
  wexalo: { name: "Wexalo", bare: true },
  ombrel: { name: "Parceiro Ombrel" },
  harvo: { name: "Incentivo Harvo", large: true },
  plinto: { name: "Programa Plinto", store: null },
};

const ground = [0xe0, 0x27, 0x5a];

/** White on the ground; two colours keep the files small. */
const picture = `
  <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96" fill="none" stroke="#fff" stroke-linecap="round">
    <path fill="#000" stroke="none" d="M0 0h96v96H0z" />
    <path stroke-width="9" d="M48 20a28 28 0 1 1-28 28" />
    <circle cx="48" cy="48" r="10" fill="#fff" stroke="none" />
  </svg>`;

/**
 * Pixel size to density, counted from 48 pixels as 1.0: 72 / 48 = 1.5.
 */
const launcher = { 36: "0.75", 48: "1.0", 72: "1.5", 96: "2.0", 144: "3.0", 192: "4.0" };
const large = { 512: "4.0", 1024: "4.0" };
const square = (size) => `${size}x${size}`;

/**
 * Sizes taken from object keys are strings, the others numbers; draw converts them.
 */
const files = [
  ...[...Object.keys(launcher), ...Object.keys(large)].map((size) => [
    `android-icon-${square(size)}.png`,
    size,
  ]),
  ...[57, 60, 72, 76, 114, 120, 144, 152, 180].map((size) => [`apple-icon-${square(size)}.png`, size]),
  ["apple-icon.png", 192],
  ["apple-icon-precomposed.png", 192],
  ...[16, 32, 96].map((size) => [`favicon-${square(size)}.png`, size]),
  ...[70, 144, 150, 310].map((size) => [`ms-icon-${square(size)}.png`, size]),
];

/**
 * The store defaults to the edition's key only when it is left out; null suppresses the link to
 * the Play app.
 */
function manifest(key, { name, bare, large: withLarge, store = key }) {
  // If `large` is a file size such as "192x192", the 512 and 1024 entries point to that smaller
  // file, because the folder gets no larger ones.
  const icon = ([size, density]) => ({
    src: `android-icon-${size > 192 && typeof withLarge === "string" ? withLarge : square(size)}.png`,
    sizes: square(size),
    type: "image/png",
    density,
  });
  const icons = Object.entries({ ...launcher, ...(withLarge && large) }).map(icon);
  if (bare) return { name, icons };
  return {
    short_name: name,
    name,
    start_url: "/",
    display: "standalone",
    background_color: "#ffffff",
    ...(store && { related_applications: [{ platform: "play", id: `br.com.lumora.${store}` }] }),
    icons,
  };
}

const tiles = `<?xml version="1.0" encoding="utf-8"?>
<browserconfig>
  <msapplication>
    <tile>
      <square70x70logo src="/ms-icon-70x70.png"/>
      <square150x150logo src="/ms-icon-150x150.png"/>
      <square310x310logo src="/ms-icon-310x310.png"/>
      <TileColor>#ffffff</TileColor>
    </tile>
  </msapplication>
</browserconfig>
`;

/** An icon file with one picture: its directory, then the picture as it is. */
function iconFile(png, size) {
  // Six bytes of header and sixteen for the single entry; the picture therefore starts at offset
  // 22, which the last field states.
  const head = Buffer.alloc(22);
  head.writeUInt16LE(1, 2);
  head.writeUInt16LE(1, 4);
  // Width and height have one byte each, so a size must stay below 256.
  head.writeUInt8(size, 6);
  head.writeUInt8(size, 7);
  head.writeUInt16LE(1, 10);
  head.writeUInt16LE(32, 12);
  head.writeUInt32LE(png.length, 14);
  head.writeUInt32LE(head.length, 18);
  return Buffer.concat([head, png]);
}

/** A PNG of 16 shades from the ground to white, two pixels in a byte. */
function encode(shades, size) {
  // Two pixels share a byte, and each row starts with a filter byte, left at 0 for no filter: 57
  // pixels take 29 + 1 = 30 bytes.
  const row = Math.ceil(size / 2) + 1;
  const pixels = Buffer.alloc(row * size);
  for (const [i, shade] of shades.entries()) {
    const x = i % size;
    // Even columns fill the high half of the byte, odd ones the low half. At size 57, pixel 59 is
    // column 2 of row 1: byte 30 + 1 + 1 = 32, high half.
    pixels[Math.floor(i / size) * row + 1 + (x >> 1)] |= x % 2 ? shade : shade << 4;
  }
  // After width and height come 4 bits per pixel and colour type 3, a palette; the packing of the
  // rows and the 16 palette entries depend on both.
  const head = Buffer.from([0, 0, 0, 0, 0, 0, 0, 0, 4, 3, 0, 0, 0]);
  head.writeUInt32BE(size, 0);
  head.writeUInt32BE(size, 4);
  // Shade 0 is the ground and 15 is white; shade 5 lies a third of the way, at 234, 111, 145.
  const palette = Array.from({ length: 16 }, (_, shade) =>
    ground.map((colour) => Math.round(colour + ((255 - colour) * shade) / 15)),
  );
  const chunk = (type, data) => {
    const named = Buffer.concat([Buffer.from(type), data]);
    const ends = Buffer.alloc(8);
    // The length counts the data alone, while the checksum also covers the chunk's type.
    ends.writeUInt32BE(data.length, 0);
    ends.writeUInt32BE(crc32(named), 4);
    return [ends.subarray(0, 4), named, ends.subarray(4)];
  };
  return Buffer.concat([
    Buffer.from("\x89PNG\r\n\x1a\n", "latin1"),
    ...chunk("IHDR", head),
    ...chunk("PLTE", Buffer.from(palette.flat())),
    ...chunk("IDAT", deflateSync(pixels, { level: 9 })),
    ...chunk("IEND", Buffer.alloc(0)),
  ]);
}

const browser = await chromium.launch({ executablePath: findBrowser() });
const page = await browser.newPage();
const draw = async (size) => {
  // This function runs inside the page and can't see the script's variables, so picture and size
  // are handed over as arguments.
  const shades = await page.evaluate(
    async ([source, size]) => {
      const image = new Image(size, size);
      image.src = `data:image/svg+xml,${encodeURIComponent(source)}`;
      await image.decode();
      const context = new OffscreenCanvas(size, size).getContext("2d");
      context.drawImage(image, 0, 0, size, size);
      const { data } = context.getImageData(0, 0, size, size);
      // The picture is black and white, so the red channel alone gives the brightness; 255 / 17 =
      // 15 fits it into four bits, and a soft edge of 128 becomes 8.
      return Array.from({ length: size * size }, (_, i) => Math.round(data[i * 4] / 17));
    },
    [picture, Number(size)],
  );
  return encode(shades, Number(size));
};

const icons = [];
for (const [file, size] of files) icons.push([file, await draw(size)]);
const favicon = iconFile(await draw(32), 32);
icons.push(["favicon.ico", favicon]);
await browser.close();
writeFileSync("public/favicon.ico", favicon);

for (const [key, edition] of Object.entries(editions)) {
  const folder = `public/pwa/${key}`;
  // Emptied first, so that an edition which no longer has large icons doesn't keep the old files.
  rmSync(folder, { recursive: true, force: true });
  mkdirSync(folder, { recursive: true });
  writeFileSync(`${folder}/manifest.json`, `${JSON.stringify(manifest(key, edition), null, 2)}\n`);
  writeFileSync(`${folder}/browserconfig.xml`, tiles);
  for (const [file, content] of icons) {
    const isLarge = /-(512|1024)x/.test(file);
    // Only `true` brings the 512 and 1024 files; a string in `large` changes the manifest alone.
    if (!isLarge || edition.large === true) writeFileSync(`${folder}/${file}`, content);
  }
}
