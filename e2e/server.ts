import { preview } from "vite";
import type { TestProject } from "vitest/node";

declare module "vitest" {
  interface ProvidedContext {
    address: string;
  }
}

/** Serves the production build with the sandbox behind it. */
export default async function setup(project: TestProject) {
  const server = await preview({ preview: { port: 0, strictPort: false }, logLevel: "error" });
  project.provide("address", server.resolvedUrls!.local[0]!.replace(/\/$/, ""));
  return () => server.close();
}
