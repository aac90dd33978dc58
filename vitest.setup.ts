import { cleanup, configure } from "@testing-library/react";
import { afterEach } from "vitest";

// As our users have it: where it is UTC, nobody notices an hour that is sent in the wrong zone.
process.env.TZ = "America/Sao_Paulo";

// A busy machine takes longer than a second to draw a page of charts or tables.
configure({ asyncUtilTimeout: 20_000 });

/** The test environment has no workers: the script of one runs in here. */
class PageWorker {
  onmessage = (_answer: { data: unknown }) => {};
  onerror = (_reason: unknown) => {};
  #script: Promise<unknown>;

  constructor(address: string) {
    // A script that has run already would not run again.
    this.#script = import(address.replace(/\?.*/, `?${crypto.randomUUID()}`));
  }
  async postMessage(data: unknown) {
    const message = { data: structuredClone(data) } as MessageEvent;
    await this.#script;
    self.postMessage = (data: unknown) => this.onmessage({ data });
    self.reportError = (reason) => this.onerror(reason);
    self.onmessage!(message);
  }
  terminate() {}
}
Object.assign(globalThis, { Worker: PageWorker });

afterEach(cleanup);
