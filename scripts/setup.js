/*
 * Gets a machine ready for the other scripts: it installs the npm packages and finds or installs a
 * browser. Both installers return at once when there is nothing to do and end the process with
 * code 1 when they fail, so a caller needs no check of its own. Paths such as `package-lock.json`
 * are relative, so the process must run in the project's root.
 */
import { spawnSync } from "node:child_process";
import { existsSync, readFileSync, writeFileSync } from "node:fs";
import { delimiter, join } from "node:path";

/** Through the shell, since npm and npx are scripts on Windows. */
export const run = (command, options) =>
  spawnSync(command, { stdio: "inherit", shell: true, ...options }).status ?? 1;

/** Installs the packages of the lock file, unless they are there already. */
export function installPackages() {
  const lock = readFileSync("package-lock.json", "utf8");
  // A copy of the lock file from the last install that succeeded. It lies in `node_modules`, so
  // deleting that folder also brings about a new install.
  const stamp = "node_modules/.installed-lock.json";
  if (existsSync(stamp) && readFileSync(stamp, "utf8") === lock) return;
  console.log("Installing packages...");
  if (run("npm ci --no-fund --no-audit --loglevel=error")) process.exit(1);
  writeFileSync(stamp, lock);
}

const onPath = ["chromium", "chromium-browser", "google-chrome", "google-chrome-stable", "microsoft-edge"];
const onMac = ["Google Chrome", "Chromium", "Microsoft Edge"];
const onWindows = [
  "Google/Chrome/Application/chrome.exe",
  "Chromium/Application/chrome.exe",
  "Microsoft/Edge/Application/msedge.exe",
];

/** The browser for the journeys: CHROME, else a Chromium, Chrome or Edge on the path or in its usual place. */
export function findBrowser() {
  const { CHROME, PATH, ProgramFiles, "ProgramFiles(x86)": ProgramFiles32, LOCALAPPDATA } = process.env;
  // A CHROME that names no file gives undefined instead of another browser, so that
  // `installBrowser` can report the wrong setting.
  if (CHROME) return existsSync(CHROME) ? CHROME : undefined;
  // A variable that is not set adds no candidates; `join` would throw on undefined.
  const within = (folders, programs) =>
    folders.flatMap((folder) => (folder ? programs.map((program) => join(folder, program)) : []));
  return [
    ...within(PATH.split(delimiter), onPath),
    ...onMac.map((name) => `/Applications/${name}.app/Contents/MacOS/${name}`),
    ...within([ProgramFiles, ProgramFiles32, LOCALAPPDATA], onWindows),
  ].find((file) => existsSync(file));
}

export function installBrowser() {
  if (findBrowser()) return;
  const { CHROME } = process.env;
  if (!CHROME && process.getuid?.() === 0 && existsSync("/usr/bin/apt-get")) {
    console.log("Installing Chromium...");
    const env = { ...process.env, DEBIAN_FRONTEND: "noninteractive" };
    run("apt-get update -qq", { env });
    run("apt-get install -y -qq chromium", { env });
    // The exit codes of apt-get are not looked at: what counts is whether a browser can be found
    // now.
    if (findBrowser()) return;
  }
  console.error(
    CHROME
      ? `CHROME names a program that is not there: ${CHROME}`
      : "The browser journeys need Chromium, Chrome or Edge: install one, or name its program in CHROME.",
  );
  process.exit(1);
}
