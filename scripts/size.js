/*
 * Measures how long each kind of page takes to start, and how much script it loads for that. It
 * serves the build in `dist`, which must exist already, and opens each page RUNS times in a
 * browser with a slowed line and processor. Each start gives a time, the scripts that had arrived
 * by then and, for a participant's home, the times of a step to a campaign and back. At the end it
 * prints the medians, with the login page as the yardstick, and the weight of the files kept
 * offline.
 */
import { readFileSync } from "node:fs";
import { gzipSync } from "node:zlib";
import { chromium } from "playwright-core";
import { preview } from "vite";
import { findBrowser } from "./setup.js";

// Cold starts of the production build on a cheap phone's processor and line. Times are noisy: compare their ratios.
const RUNS = Number(process.env.RUNS) || 5;
/**
 * Rates are in bytes per second, hence the division: 1,600,000 bits are 200,000 bytes. Latency is
 * in milliseconds.
 */
const LINE = {
  offline: false,
  latency: 150,
  downloadThroughput: 1_600_000 / 8,
  uploadThroughput: 750_000 / 8,
};
const PHONE = {
  viewport: { width: 390, height: 844 },
  userAgent: "Mozilla/5.0 (Linux; Android 13) Chrome/120.0 Mobile",
};

/** A page has started when its sign is drawn. */
const pages = [
  { name: "login", path: "/", phone: true, sign: "input[type=password]" },
  { name: "home", path: "/", phone: true, user: "10000000108", sign: "main article" },
  { name: "office list", path: "/campaigns/products", user: "10000000361", sign: "main tbody img" },
  { name: "shared post", path: "/comm/1/60/whatsapp", phone: true, sign: "main article" },
];

/** Runs in the page: `window.timeUntil(sign)` is the time of the frame that first shows it. */
function installStopwatch() {
  window.timeUntil = (sign) =>
    new Promise((resolve) => {
      // A frame callback runs before its frame is painted, so the timeout puts the reading after
      // that work. Until the sign exists, it looks again at each frame.
      const look = () =>
        document.querySelector(sign)
          ? setTimeout(() => resolve(performance.now()))
          : requestAnimationFrame(look);
      requestAnimationFrame(look);
    });
}

const server = await preview({ preview: { port: 0, strictPort: false }, logLevel: "error" });
const address = (path) => new URL(path, server.resolvedUrls.local[0]).href;
const browser = await chromium.launch({ executablePath: findBrowser() });

/**
 * A new context has an empty cache and storage, which makes each start a cold one. Service workers
 * are blocked, since they could answer from their own store.
 */
async function start({ path, user, phone, sign }) {
  const context = await browser.newContext({ serviceWorkers: "block", ...(phone && PHONE) });
  if (user) {
    const data = { username: user, password: "lumora123" };
    // Signing in goes through the API and outside the measured time; the token is in
    // `localStorage` before the page's own scripts run.
    const { token } = await (await context.request.post(address("api/users/login"), { data })).json();
    await context.addInitScript((value) => localStorage.setItem("token", value), token);
  }
  // The function is sent as source text, so it must not use anything from this module. The sign
  // goes through JSON to become a quoted string there.
  await context.addInitScript(`(${installStopwatch})(); window.started = timeUntil(${JSON.stringify(sign)})`);
  const page = await context.newPage();
  const device = await context.newCDPSession(page);
  await device.send("Network.enable");
  // The limits must be set before `goto`, or the first requests would run at full speed.
  await device.send("Network.emulateNetworkConditions", LINE);
  await device.send("Emulation.setCPUThrottlingRate", { rate: 4 });
  await page.goto(address(path), { waitUntil: "commit" });
  const time = await page.evaluate(() => window.started);
  const arrivals = await page.evaluate(() =>
    performance.getEntriesByType("resource").map((one) => one.toJSON()),
  );
  // What ends after the sign has appeared was not needed for the start and is left out.
  const files = arrivals
    .filter(({ responseEnd }) => responseEnd < time)
    .map(({ name }) => new URL(name).pathname);
  const steps = phone && user ? await visitCampaign(page) : {};
  await context.close();
  return { time, scripts: [...new Set(files)].filter((file) => file.endsWith(".js")), ...steps };
}

/** A tap on a card a second after it has appeared, and the way back. */
const visitCampaign = (page) =>
  page.evaluate(async () => {
    const pause = () => new Promise((resolve) => setTimeout(resolve, 1000));
    // `timeUntil` counts from the page's opening, so the moment just before the step is taken off:
    // 5400 less 5000 makes 400 ms.
    const timed = async (step, sign) => {
      await pause();
      const before = performance.now();
      step();
      return (await window.timeUntil(sign)) - before;
    };
    await window.timeUntil("article h3 button");
    return {
      tap: await timed(
        () => document.querySelector("article h3 button").click(),
        "main table, main [class*=footerBar]",
      ),
      back: await timed(() => history.back(), "main article"),
    };
  });

const runs = pages.map(() => []);
// The pages take turns within each round, so a slow spell of the machine does not fall on one page
// alone.
for (let run = 0; run < RUNS; run++) {
  for (const [i, page] of pages.entries()) runs[i].push(await start(page));
}
await browser.close();
await server.close();

/**
 * The middle of the sorted results: place 2 of 5 runs. With an even number it is the upper of the
 * two middle ones.
 */
const median = (results, field) => results.map((result) => result[field]).sort((a, b) => a - b)[RUNS >> 1];
const seconds = (time) => `${(time / 1000).toFixed(2)} s`;
/**
 * Sizes are those of the files in `dist`, gzipped here one by one, whatever the server sent.
 */
const weight = (files) => {
  const bytes = files.reduce((sum, file) => sum + gzipSync(readFileSync(`dist/${file}`)).length, 0);
  return `${(bytes / 1024).toFixed(0).padStart(4)} KB in ${String(files.length).padStart(3)} files`;
};
const print = (name, ...figures) => console.log(name.padEnd(14), figures.join("   "));

for (const [i, { name }] of pages.entries()) {
  const time = median(runs[i], "time");
  print(
    name,
    weight(runs[i][0].scripts),
    seconds(time),
    `${(time / median(runs[0], "time")).toFixed(2)} × login`,
  );
}
// `runs[1]` is "home", the one page with both a phone and a user, and so the one with these steps.
// Moving it within `pages` means changing this index.
print("card to detail", seconds(median(runs[1], "tap")));
print("back to home", seconds(median(runs[1], "back")));
const kept = readFileSync("dist/service-worker.js", "utf8").matchAll(/"url":"(.+?)"/g);
print("kept offline", weight([...kept].map(([, file]) => file)));
