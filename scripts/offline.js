import { VitePWA } from "vite-plugin-pwa";
import { participantChunks } from "./bundle.js";

/**
 * The service worker, and the files that it keeps on the device: those that a participant needs. The
 * back-office is many times larger, and whoever works there is online.
 */
export function offline() {
  const kept = new Set(["index.html"]);
  return [
    {
      name: "kept-files",
      generateBundle(_options, bundle) {
        for (const { fileName, viteMetadata } of participantChunks(bundle)) {
          for (const file of [fileName, ...viteMetadata.importedCss, ...viteMetadata.importedAssets])
            kept.add(file);
        }
      },
    },
    VitePWA({
      strategies: "injectManifest",
      srcDir: "src/app",
      filename: "service-worker.ts",
      injectRegister: false,
      manifest: false,
      injectManifest: {
        globPatterns: ["index.html", "assets/*.{js,css,svg}", "assets/roboto-*"],
        manifestTransforms: [
          (files) => ({ manifest: files.filter(({ url }) => kept.has(url)), warnings: [] }),
        ],
      },
    }),
  ];
}
