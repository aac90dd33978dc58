import { existsSync, readdirSync, readFileSync, writeFileSync } from "node:fs";
import { join } from "node:path";

const folders = (path) =>
  readdirSync(path, { withFileTypes: true })
    .filter((entry) => entry.isDirectory())
    .map(({ name }) => name);

/** Writes the list of members of both component libraries from their folder trees. */
export function writeMembers(root = process.cwd()) {
  for (const library of ["draft", "components"]) {
    const source = join(root, "src", library);
    const members = folders(source)
      .flatMap((group) => folders(join(source, group)).map((name) => ({ name, path: `./${group}/${name}` })))
      .filter(
        ({ path }) =>
          existsSync(join(source, path, "index.tsx")) || existsSync(join(source, path, "index.ts")),
      )
      .sort((a, b) => (a.name < b.name ? -1 : 1));
    const list = members.map(({ name, path }) => `export { default as ${name} } from "${path}";\n`).join("");
    const file = join(source, "index.ts");
    // An unchanged file keeps its date, so that nothing watches a change that is none.
    if (!existsSync(file) || readFileSync(file, "utf8") !== list) writeFileSync(file, list);
  }
}

if (process.argv[1] === import.meta.filename) writeMembers();
