/** What participants never open, and the libraries that are too large to load before they are used. */
const NOT_FOR_PHONES =
  /src\/(office\/|app\/(OfficeLayout|ActivationApp|SharedPostApp))|node_modules\/(pdfjs-dist|echarts|jspdf|svg2pdf|write-excel-file|@?firebase|@sentry)/;

const chunksOf = (bundle) => Object.values(bundle).filter(({ type }) => type === "chunk");

/** The files that load with the modules of these names, and with those lazy ones that `follows` accepts. */
export function reach(bundle, name, follows = () => false) {
  const found = new Set(chunksOf(bundle).filter(({ moduleIds }) => moduleIds.some((id) => name.test(id))));
  if (found.size === 0)
    throw new Error(`No module is called ${name} any more: name the new one in scripts/.`);
  for (const { imports, dynamicImports } of found) {
    for (const file of imports) found.add(bundle[file]);
    for (const file of dynamicImports) if (bundle[file] && follows(bundle[file])) found.add(bundle[file]);
  }
  return [...found];
}

/** Everything that a participant may open. */
export function participantChunks(bundle) {
  const isForPhones = (chunk) =>
    [chunk, ...chunk.imports.map((file) => bundle[file])].every(
      ({ moduleIds }) => !moduleIds.some((id) => NOT_FOR_PHONES.test(id)),
    );
  return reach(bundle, /src\/app\/entry/, isForPhones);
}
