import { Failure, request, WRITES } from "@trevon/core";

/** What the signing address answers; `filename` is the key of the stored file. */
export interface SignAnswer {
  filename: string;
  signedUrl: string;
  [field: string]: unknown;
}

export interface UploadOptions {
  folder?: string;
  /** Proposed instead of the file's own name. */
  filename?: string;
  prefix?: string;
  onProgress?: (percentage: number) => void;
  signal?: AbortSignal;
}

const STAGE = "local";
const SILENCE = 60_000;

/** Sends a file to the object storage and gives the answer that carries its key. */
export async function upload(file: File, options: UploadOptions = {}): Promise<SignAnswer> {
  // One that is still in the cloud, for example.
  if (!file.size) throw new Error("O arquivo está vazio.");
  const { folder = "", prefix = "", filename = prefix + plainName(file.name), onProgress, signal } = options;
  const contentType = file.type || "application/octet-stream";
  // The signing address lies beside "/api/", on the same host.
  const answer = await request<SignAnswer>("../s3/sign", {
    ...WRITES,
    // Each file needs an address of its own, also when two have one name.
    background: true,
    query: { objectName: filename, contentType, path: `${STAGE}/${folder}` },
  });
  if (signal?.aborted) throw signal.reason;
  await send(file, answer.signedUrl, contentType, onProgress, signal);
  return answer;
}

/** At most 20 characters without accents, and the ending that tells the type of the file. */
export function plainName(name: string): string {
  const [, own = "", ending = ""] = name.match(/^(.*?)(\.\w{1,8})?$/s)!;
  return [...own.normalize("NFD").replace(/[\u0300-\u036f]/g, "")].slice(0, 20).join("") + ending;
}

/** Only this kind of request reports how much of a file has left. Our login never goes with it. */
function send(
  file: File,
  address: string,
  contentType: string,
  onProgress?: (percentage: number) => void,
  signal?: AbortSignal,
): Promise<void> {
  return new Promise((resolve, reject) => {
    const transfer = new XMLHttpRequest();
    const abort = () => transfer.abort();
    let silence: ReturnType<typeof setTimeout>;
    const listen = () => {
      clearTimeout(silence);
      silence = setTimeout(abort, SILENCE);
    };

    transfer.upload.onprogress = ({ loaded, total }) => {
      listen();
      if (total) onProgress?.(Math.round((100 * loaded) / total));
    };
    transfer.onloadend = () => {
      clearTimeout(silence);
      signal?.removeEventListener("abort", abort);
      if (transfer.status >= 200 && transfer.status < 300) resolve();
      else reject(new Failure({ message: "Falha ao enviar o arquivo.", statusCode: transfer.status }));
    };

    transfer.open("PUT", address);
    transfer.setRequestHeader("Content-Type", contentType);
    transfer.setRequestHeader("x-amz-acl", "private");
    signal?.addEventListener("abort", abort);
    listen();
    transfer.send(file);
  });
}
