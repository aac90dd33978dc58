import { mkdirSync } from "node:fs";
import { dirname } from "node:path";
import { runnerImport } from "vite";
import writeFile from "write-excel-file/node";

const { loadTypeCatalog } = (await runnerImport("./src/office/loads/system/loadTypeCatalog.ts")).module;

/** An item that ends in a colon is a note, and its description names further columns. */
const columnsOf = ({ required }) =>
  new Set(
    required.flatMap(({ name, description }) => (name.endsWith(": ") ? description.split(", ") : name)),
  );

/** The workbooks that the office downloads and fills in: their addresses and columns. Run it after a change. */
const templates = [
  ...Object.values(loadTypeCatalog)
    .filter(({ defaultFile }) => defaultFile)
    .map((entry) => [entry.defaultFile, [...columnsOf(entry)]]),
  ["/defaultFile/modelUser.xlsx", ["cpf"]],
  ["/defaultFile/modelMerchant.xlsx", ["cnpjRaiz"]],
  ["/defaultFile/modelStore.xlsx", ["cnpj"]],
];

for (const [address, names] of templates) {
  const file = `public${address}`;
  const header = names.map((value) => ({ value, type: String, fontWeight: "bold" }));
  const columns = names.map((name) => ({ width: Math.max(20, name.length + 4) }));
  mkdirSync(dirname(file), { recursive: true });
  await writeFile([header], { sheet: "Carga", columns, stickyRowsCount: 1 }).toFile(file);
  console.log(`${file}: ${names.join(", ")}`);
}
