import { build } from "vite";
import { participantChunks, reach } from "./bundle.js";

/**
 * Left to itself the bundler cuts what a start needs into forty files, one for each set of screens that shares
 * it, and the next screen cuts it anew. A trial build tells which modules each kind of start needs; those that
 * are needed together become one file.
 */
export function firstLoad(trialConfig) {
  return {
    name: "first-load",
    apply: "build",

    async config({ build: { target }, envDir }, { mode }) {
      const { output } = await build({
        ...trialConfig,
        configFile: false,
        mode,
        envDir,
        logLevel: "error",
        build: { target, write: false, minify: false, reportCompressedSize: false },
      });
      const name = namer(Object.fromEntries(output.map((file) => [file.fileName, file])));
      const codeSplitting = {
        includeDependenciesRecursively: false,
        groups: [{ name, debugName: "first-load" }],
      };
      return {
        build: { rolldownOptions: { preserveEntrySignatures: false, output: { codeSplitting, postBanner } } },
      };
    },

    // What every root needs begins to load with the page, not only once the entry has run.
    transformIndexHtml: (_html, { bundle }) =>
      reach(bundle, /src\/app\/start/).map(({ fileName }) => ({
        tag: "link",
        attrs: { rel: "modulepreload", crossorigin: true, href: `/${fileName}` },
        injectTo: "head",
      })),
  };
}

/** Nearly all of these files runs at once: the browser may compile it while it loads. `headStart` waits for "arrived". */
function postBanner({ name }) {
  const hint = /^(base|app|frame|home|office|widgets)(-open)?$/.test(name)
    ? "//# allFunctionsCalledOnLoad\n"
    : "";
  return hint + (name === "base" ? 'dispatchEvent(new Event("arrived"));' : "");
}

/** Files are cut along who loads them: no start gets a file for the sake of a small part of it. */
function namer(bundle) {
  const modules = (chunks) => new Set(chunks.flatMap(({ moduleIds }) => moduleIds));
  const reached = (...names) => modules(names.flatMap((name) => reach(bundle, name)));
  const entry = reached(/src\/app\/entry/);
  const base = reached(/src\/app\/start/);
  const app = reached(/src\/app\/AppRoot/);
  const home = reached(/src\/app\/ParticipantRoutes/);
  const detail = reached(/CampaignDetailScreen/);
  // The layout with a typical list, but without that list itself.
  const office = reached(/src\/app\/OfficeLayout/, /products\/ProductRoutes/);
  const open = reached(/src\/app\/ActivationApp/, /src\/app\/SharedPostApp/);
  const participant = modules(participantChunks(bundle));

  return (id) => {
    if (entry.has(id)) return "entry";
    if (base.has(id) || (app.has(id) && open.has(id))) return "base";
    if (app.has(id)) return "app";
    const suffix = open.has(id) ? "-open" : "";
    if (home.has(id)) return (office.has(id) ? "frame" : "home") + suffix;
    if (detail.has(id)) return (office.has(id) ? "detail-frame" : "detail") + suffix;
    if (office.has(id) && !id.includes("src/office/"))
      return (participant.has(id) ? "widgets" : "office") + suffix;
    return null;
  };
}
