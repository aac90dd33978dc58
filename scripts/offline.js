import { VitePWA } from "vite-plugin-pwa";

/**
 * The service worker, and the files that it keeps on the device: those that a participant needs. The
 * back-office is many times larger, and whoever works there is online.
 */
export function offline() {
  const kept = new Set(["index.html"]);

  const keep = (chunk, bundle) => {
    if (kept.has(chunk.fileName)) return;
    const { importedCss, importedAssets } = chunk.viteMetadata;
    for (const file of [chunk.fileName, ...importedCss, ...importedAssets]) kept.add(file);
    const screens = chunk.dynamicImports.filter((file) =>
      /src\/(app|participant|core\/frame\/login)\//.test(bundle[file]?.facadeModuleId),
    );
    for (const file of [...chunk.imports, ...screens]) if (bundle[file]) keep(bundle[file], bundle);
  };

  return [
    {
      name: "kept-files",
      generateBundle(_options, bundle) {
        for (const chunk of Object.values(bundle)) if (chunk.isEntry) keep(chunk, bundle);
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
