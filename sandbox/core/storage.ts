/*
 * Keeps uploaded files in memory, so they are gone when the process ends. An upload takes two
 * steps: sign hands out a key with a signature, and store accepts the bytes for that pair. serve
 * then looks for an upload, next for a drawn picture, and fails with 404 otherwise.
 */
import { fail } from "./failure.ts";
import { draw } from "./pictures.ts";

interface File {
  type: string;
  bytes: ArrayBuffer | string | Uint8Array;
}

/** The object storage: signed uploads, and files by their key. Pictures of the seed data are drawn on request. */
export function createStorage() {
  const files = new Map<string, File>();
  const signed = new Map<string, { signature: string; type: string }>();

  return {
    sign(query: URLSearchParams) {
      const name =
        (query.get("objectName") ?? "").replace(/[/\\]/g, "_") || fail(400, "Informe o nome do arquivo.");
      // The random part keeps two uploads of the same name from overwriting each other.
      const filename = `${query.get("path") ?? ""}${crypto.randomUUID()}_${name}`;
      const signature = crypto.randomUUID();
      signed.set(filename, { signature, type: query.get("contentType") || "application/octet-stream" });
      return { signedUrl: `/s3/upload/${encodePath(filename)}?signature=${signature}`, filename };
    },

    async store(key: string, signature: string | null, request: Request) {
      const permit = signed.get(key);
      if (permit?.signature !== signature) fail(403, "Este endereço de envio não vale mais.");
      // The permit is spent before the body is awaited, so a second request with the same
      // signature is refused even while the first is still being read.
      signed.delete(key);
      files.set(key, { type: permit!.type, bytes: await request.arrayBuffer() });
    },

    serve(key: string): Response {
      const { type, bytes } = files.get(key) ?? draw(key) ?? fail(404, `O arquivo ${key} não existe.`);
      return new Response(bytes as BodyInit, {
        headers: { "Cache-Control": "max-age=3600", ...safeHeaders(type) },
      });
    },
  };
}

/** Files come from users: none may run as a page or script of this origin. */
function safeHeaders(type: string): Record<string, string> {
  const nosniff = { "X-Content-Type-Options": "nosniff" };
  if (/^application\/pdf\b/.test(type)) return { ...nosniff, "Content-Type": type };
  if (/^(image|video|audio)\/[\w.+-]+$/.test(type)) {
    // An SVG matches the image pattern and can contain scripts; this policy stops them but still
    // allows inline styles.
    const policy = "default-src 'none'; style-src 'unsafe-inline'; sandbox";
    return { ...nosniff, "Content-Type": type, "Content-Security-Policy": policy };
  }
  return { ...nosniff, "Content-Type": "application/octet-stream", "Content-Disposition": "attachment" };
}

/**
 * Segments are encoded one by one so that the slashes between them survive.
 */
const encodePath = (path: string) => path.split("/").map(encodeURIComponent).join("/");
