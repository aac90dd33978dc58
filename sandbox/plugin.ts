import type { IncomingMessage, ServerResponse } from "node:http";
import { gzipSync } from "node:zlib";
import { type Connect, type Plugin, runnerImport } from "vite";
import type { createSandbox, Sessions } from "./index.ts";

type Sandbox = (request: Request) => Promise<Response>;
type SandboxModule = { createSandbox: typeof createSandbox };

const entry = "/sandbox/index.ts";

/** Serves the stand-in backend beside the application. */
export function sandbox(): Plugin {
  return {
    name: "sandbox",
    config(_, { mode }) {
      if (mode !== "development" && mode !== "test") return;
      // Those of a build, in its files or in the shell, name real services, where the tests would redeem and pay.
      for (const name of Object.keys(process.env)) if (name.startsWith("VITE_")) delete process.env[name];
      return { envDir: "sandbox" };
    },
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
    if (!/^\/(api|s3|sandbox|embed-chart)\//.test(incoming.url ?? "")) return next();
    try {
      const takesGzip = /gzip/.test(String(incoming.headers["accept-encoding"]));
      await send(await sandbox(await receive(incoming)), outgoing, takesGzip);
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

/** Compresses as a real backend does: lists would else take too long where a slow line is tried out. */
async function send(response: Response, outgoing: ServerResponse, takesGzip: boolean) {
  const headers = Object.fromEntries(response.headers);
  const body = Buffer.from(await response.arrayBuffer());
  const isCompressed = takesGzip && /json/.test(headers["content-type"] ?? "");
  if (isCompressed) headers["content-encoding"] = "gzip";
  outgoing.writeHead(response.status, headers);
  outgoing.end(isCompressed ? gzipSync(body) : body);
}
