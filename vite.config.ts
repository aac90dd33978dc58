import { availableParallelism } from "node:os";
import react from "@vitejs/plugin-react";
import type { Plugin } from "vite";
import { defineConfig } from "vitest/config";
import { sandbox } from "./sandbox/plugin.ts";
import { firstLoad } from "./scripts/firstLoad.js";
import { writeMembers } from "./scripts/members.js";
import { offline } from "./scripts/offline.js";

const tests = ["src/**/*.test.{ts,tsx}", "sandbox/**/*.test.ts"];
/** The library that packs an export does not know the byte arrays of a shared process. */
const testsWithZip = [
  "src/office/reports/exports.test.tsx",
  "src/office/awards/exchanges/exchanges.test.tsx",
  "src/core/grid/grid.test.tsx",
];

/** Newer versions of Node have a `localStorage` of their own, which would hide that of the test environment. */
const withoutStorage = ["--no-experimental-webstorage"].filter((flag) =>
  process.allowedNodeEnvironmentFlags.has(flag),
);

/** Keeps the member lists of the component libraries in step with their folders. */
const members = (): Plugin => ({
  name: "members",
  buildStart: () => writeMembers(),
  configureServer({ watcher }) {
    for (const event of ["add", "unlink"] as const) {
      watcher.on(
        event,
        (file) => /src[\\/](draft|components)[\\/]\w+[\\/]\w+[\\/]index\.tsx?$/.test(file) && writeMembers(),
      );
    }
  },
});

const resolve = {
  // The folders that are reached by name.
  tsconfigPaths: true,
  alias: [
    // Phones whose browser gets no updates any more cannot run the usual build, and from version 6 on not even the
    // legacy one. So react-pdf stays below 11, which needs version 6.
    { find: /^pdfjs-dist$/, replacement: "pdfjs-dist/legacy/build/pdf.min.mjs" },
    // The toolkit brings its CSS variables along, which our theme does not use, to each start.
    { find: "./createThemeWithVars.mjs", replacement: "./createThemeNoVars.mjs" },
  ],
};

export default defineConfig({
  plugins: [members(), react(), sandbox(), firstLoad({ plugins: [members(), react()], resolve }), offline()],
  resolve,
  // The packages of all screens at once: one that turns up later would break the page that is loading.
  optimizeDeps: { entries: ["index.html", "src/**/*.tsx", "!**/*.test.tsx"] },
  build: {
    target: ["chrome98", "safari15.4"],
    // The library of the charts, which loads on use, has 560 kB; the build would warn of it from 500 on.
    chunkSizeWarningLimit: 600,
    modulePreload: { polyfill: false },
    // Only a function that nobody calls needs this package, which the bundler cannot tell.
    rolldownOptions: {
      treeshake: { moduleSideEffects: [{ test: /hoist-non-react-statics/, sideEffects: false }] },
    },
  },
  cacheDir: process.env.CACHE_DIR || "node_modules/.vite",
  server: { port: Number(process.env.PORT) || 5173, strictPort: true },
  preview: { port: Number(process.env.PORT) || 5173, strictPort: true },
  test: {
    environment: "happy-dom",
    setupFiles: "vitest.setup.ts",
    testTimeout: 60_000,
    hookTimeout: 60_000,
    // A single worker would run all files in one window, with what each leaves behind.
    maxWorkers: availableParallelism() < 4 ? 2 : undefined,
    projects: [
      // Files that share a process take half the time.
      { extends: true, test: { name: "unit", pool: "vmForks", include: tests, exclude: testsWithZip } },
      { extends: true, test: { name: "zip", include: testsWithZip, execArgv: withoutStorage } },
    ],
  },
});
