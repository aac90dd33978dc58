import type { IncomingMessage, ServerResponse } from "node:http";
import { type Connect, type Plugin, runnerImport } from "vite";
import type { createSandbox, Sessions } from "./index.ts";

type Sandbox = (request: Request) => Promise<Response>;
type SandboxModule = { createSandbox: typeof createSandbox };

const entry = "/sandbox/index.ts";

/** Serves the stand-in backend beside the application. */
export function sandbox(): Plugin {
  return {
    name: "sandbox",
    configureServer(server) {
      // An edited sandbox starts with fresh data, but nobody has to log in again.
      const sessions: Sessions = new Map();
      let current: { module: SandboxModule; answer: Sandbox } | undefined;
      server.middlewares.use(
        serve(async (request) => {
          const module = (await server.ssrLoadModule(entry)) as SandboxModule;
          if (module.createSandbox !== current?.module.createSandbox) {
            current = { module, answer: module.createSandbox(sessions) };
          }
          return current!.answer(request);
        }),
      );
    },
    configurePreviewServer(server) {
      const { root } = server.config;
      const answer = runnerImport<SandboxModule>(`${root}${entry}`, {
        root,
        configFile: false,
        logLevel: "warn",
      }).then(({ module }) => module.createSandbox());
      server.middlewares.use(serve(async (request) => (await answer)(request)));
    },
  };
}

function serve(sandbox: Sandbox): Connect.NextHandleFunction {
  return async (incoming, outgoing, next) => {
    if (!/^\/(api|s3|sandbox)\//.test(incoming.url ?? "")) return next();
    try {
      await send(await sandbox(await receive(incoming)), outgoing);
    } catch (reason) {
      next(reason);
    }
  };
}

async function receive(incoming: IncomingMessage): Promise<Request> {
  const { method = "GET", headers, url } = incoming;
  const parts: Buffer[] = [];
  for await (const part of incoming) parts.push(part);
  const named = Object.entries(headers).filter(([name]) => !name.startsWith(":"));
  return new Request(`http://${headers.host}${url}`, {
    method,
    headers: named.map(([name, value]) => [name, String(value)]),
    body: parts.length > 0 ? Buffer.concat(parts) : undefined,
  });
}

async function send(response: Response, outgoing: ServerResponse) {
  outgoing.writeHead(response.status, Object.fromEntries(response.headers));
  outgoing.end(Buffer.from(await response.arrayBuffer()));
}
