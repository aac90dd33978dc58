/*
 * Runs the whole check of the project, one command after another, and stops at the first that
 * fails. Packages, browser and the lists of components come first, as the steps rely on them.
 */
import { readFileSync } from "node:fs";
import { installBrowser, installPackages, run } from "./setup.js";

installPackages();
installBrowser();

const { writeMembers } = await import("./members.js");
writeMembers();

/**
 * Vitest writes its JSON reports here, and `count` reads them back after the last step.
 */
const results = "node_modules/.cache/results";
const vitest = (name, options = "") =>
  `vitest run ${options} --reporter=default --reporter=json --outputFile.json=${results}/${name}.json`;

const steps = [
  ["Types", "tsc --noEmit"],
  ["Style", "biome check --error-on-warnings"],
  ["Unit tests", vitest("unit")],
  // It takes the settings of the sandbox: the journeys choose realms by address, which no other build allows.
  ["Production build", "vite build --mode=development --logLevel=warn"],
  ["Browser journeys", vitest("journeys", "--config e2e/vitest.config.ts")],
];

for (const [title, command] of steps) {
  console.log(`\n— ${title}`);
  // With `--no-install` npx fails on a missing tool instead of fetching one. Any exit code but 0
  // ends the run.
  if (run(`npx --no-install ${command}`)) {
    console.error(`\n${title}: failed`);
    process.exit(1);
  }
}

const count = (name, field) => JSON.parse(readFileSync(`${results}/${name}.json`, "utf8"))[field];
const total = (field) => count("unit", field) + count("journeys", field);
console.log(`\n${total("numPassedTests")} passed, ${total("numFailedTests")} failed`);
