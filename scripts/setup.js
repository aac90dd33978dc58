import { spawnSync } from "node:child_process";
import { existsSync, readFileSync, writeFileSync } from "node:fs";

const windows = process.platform === "win32";

export const run = (command, args, options = {}) =>
  spawnSync(command, args, { stdio: "inherit", shell: windows, ...options }).status ?? 1;

/** Installs the packages of the lock file, unless they are there already. */
export function installPackages() {
  const lock = readFileSync("package-lock.json", "utf8");
  const stamp = "node_modules/.installed-lock.json";
  if (existsSync(stamp) && readFileSync(stamp, "utf8") === lock) return;
  console.log("Installing packages...");
  if (run("npm", ["ci", "--no-fund", "--no-audit", "--loglevel=error"])) process.exit(1);
  writeFileSync(stamp, lock);
}

/** The browser for the journeys: CHROME, else the Chromium or Chrome on the path. */
export function findBrowser() {
  const { CHROME } = process.env;
  if (CHROME) return existsSync(CHROME) ? CHROME : undefined;
  for (const name of ["chromium", "chromium-browser", "google-chrome", "google-chrome-stable"]) {
    const { status, stdout } = spawnSync(windows ? "where" : "which", [name], { encoding: "utf8" });
    if (status === 0) return stdout.split("\n")[0].trim();
  }
}

export function installBrowser() {
  if (findBrowser()) return;
  const { CHROME } = process.env;
  if (!CHROME && process.getuid?.() === 0 && existsSync("/usr/bin/apt-get")) {
    console.log("Installing Chromium...");
    const env = { ...process.env, DEBIAN_FRONTEND: "noninteractive" };
    run("apt-get", ["update", "-qq"], { env });
    run("apt-get", ["install", "-y", "-qq", "chromium"], { env });
    if (findBrowser()) return;
  }
  console.error(
    CHROME
      ? `CHROME names a program that is not there: ${CHROME}`
      : "The browser journeys need Chromium or Chrome: install one, or name its program in CHROME.",
  );
  process.exit(1);
}
