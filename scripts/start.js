/*
 * Starts the development server, after making sure that the packages are there, and prints where
 * to find it and with which accounts.
 */
import { installPackages } from "./setup.js";

installPackages();

/**
 * Imported only now: a static import would be resolved before `installPackages` runs, and fail on
 * a fresh checkout.
 */
const { createServer } = await import("vite");
const server = await createServer();
await server.listen().catch(({ message }) => {
  console.error(`${message}. Choose another one: PORT=${server.config.server.port + 1} npm start`);
  process.exit(1);
});

console.log(`
  Lumora with the sandbox: ${server.resolvedUrls.local[0]}
  Another realm: add ?realm=vek to the address (lumora, simples, vitrine, premios, pontua, codigo, ...)
  Store checklists: ?realm=somvi, best as the manager

  Accounts, all with the password lumora123:
  100.000.001-08  seller with campaigns of every kind
  100.000.002-80  manager of stores and sellers
  100.000.003-61  office, "Administrador Master"
  100.000.004-42  office, "Administrador"
  100.000.005-23  office of one merchant
  100.000.006-04  participant without a store
`);
