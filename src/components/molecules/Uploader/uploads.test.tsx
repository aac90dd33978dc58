/*
 * Tests uploading from the bare `upload` call up to the drop area and the photo button, with
 * XMLHttpRequest replaced by a class that hands the file on to `fetch`. Its static fields are
 * shared by all instances: `sent` tells what left, and `gate` holds a transfer open. A test that
 * needs a stuck or delayed transfer replaces `gate` before the upload starts.
 */
import { cleanup, fireEvent, render } from "@testing-library/react";
import { UserStore } from "@trevon/core";
import PhotoButton from "draft/molecules/PhotoButton";
import { enter, fail, press, screen, user, waitFor } from "sandbox/testing";
import { plainName, upload } from "shared/upload/upload";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import Dropfile from "../Dropfile";

/** The browser's request for files, answered by the sandbox once the gate is open. */
class Transfer {
  static sent: { address: string; headers: Record<string, string> }[] = [];
  static gate: Promise<unknown>;
  static aborted = 0;
  status = 0;
  upload: { onprogress?: (event: object) => void } = {};
  onloadend = () => {};
  #address = "";
  #headers: Record<string, string> = {};

  open(_method: string, address: string) {
    this.#address = address;
  }
  setRequestHeader(name: string, value: string) {
    this.#headers[name] = value;
  }
  /**
   * Notes the transfer before it waits, so a test sees that it began even while the gate is shut.
   * Progress stands at 1 of 4 until then; `onloadend` follows only once the status is set.
   */
  async send(body: File) {
    Transfer.sent.push({ address: this.#address, headers: this.#headers });
    this.upload.onprogress?.({ loaded: 1, total: 4 });
    await Transfer.gate;
    const { status } = await fetch(this.#address, { method: "PUT", headers: this.#headers, body });
    this.status = status;
    this.onloadend();
  }
  /**
   * Without an answer `status` is still 0, and `onloadend` fires as in a browser, so the caller
   * must tell an abort from a success.
   */
  abort() {
    Transfer.aborted++;
    this.onloadend();
  }
}

const photo = new File(["foto"], "Promoção.png", { type: "image/png" });
const sheet = () => new File(["cpf"], "Vendas de março.csv", { type: "text/csv" });
const fileInput = () => document.querySelector<HTMLInputElement>("input[type=file]")!;

beforeEach(async () => {
  vi.stubGlobal("XMLHttpRequest", Transfer);
  Transfer.sent = [];
  Transfer.gate = Promise.resolve();
  Transfer.aborted = 0;
  await enter("master");
});
afterEach(() => {
  cleanup();
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

// The part before the extension loses its accents and keeps 20 characters, as "Planilha de vendas
// d" does. What follows the dot in "v1.2 final e aprovada" is no extension, so it is cut with the
// rest.
test.each([
  ["Planilha de vendas de março.xlsx", "Planilha de vendas d.xlsx"],
  ["Promoção São João.PDF", "Promocao Sao Joao.PDF"],
  ["Lista v1.2 final e aprovada", "Lista v1.2 final e a"],
  ["foto", "foto"],
])("proposes %s as %s", (name, proposed) => {
  expect(plainName(name)).toBe(proposed);
});

test("sends the file to the signed address, private and without our login", async () => {
  const { filename } = await upload(photo, { folder: "rules/" });
  expect(filename).toMatch(/^local\/rules\/.{36}_Promocao\.png$/);
  expect(Transfer.sent[0]!.headers).toEqual({ "Content-Type": "image/png", "x-amz-acl": "private" });
  expect(await (await fetch(`/s3/img/${filename}`)).text()).toBe("foto");
});

test("an administrative login stores no file", async () => {
  UserStore.loggedInstance!.set({ adminLogin: true });
  await expect(upload(photo)).rejects.toThrow("somente leitura");
  expect(Transfer.sent).toEqual([]);
});

test("gives up on a transfer that stands still", async () => {
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  Transfer.gate = new Promise(() => {});
  // The expectation is attached before the clock moves, else the rejection could come while
  // nothing handles it.
  const ended = expect(upload(photo)).rejects.toThrow("Falha ao enviar o arquivo.");
  await vi.waitFor(() => expect(Transfer.sent).toHaveLength(1));
  vi.advanceTimersByTime(60_000);
  await ended;
});

test("a drop area refuses other types, survives a failure, and reports after the load instruction", async () => {
  const events: unknown[] = [];
  render(
    <Dropfile
      sheetOnly
      loadInstructionResult={(instruction) => events.push(instruction.key)}
      onUploadFinish={(key, name) => events.push(key && name)}
    />,
  );

  await user.upload(fileInput(), photo);
  await screen.findByText("Arquivo em formato inválido");
  expect(Transfer.sent).toEqual([]);
  await press("Fazer upload de outro arquivo");

  const items = [sheet(), sheet()].map((file) => ({ kind: "file", getAsFile: () => file }));
  fireEvent.drop(fileInput(), { dataTransfer: { types: ["Files"], items } });
  await screen.findByText("Arraste apenas um arquivo");
  expect(Transfer.sent).toEqual([]);
  await press("Fazer upload de outro arquivo");

  await fail("s3/upload/*");
  await user.upload(fileInput(), sheet());
  await screen.findByText("Falha ao enviar o arquivo.");
  // The same element is read before and after the upload: a live region should be in the page
  // before its text changes, or the change may go unannounced.
  const announcement = screen.getByRole("status");
  expect(announcement.textContent).toBe("");
  await press("Tentar novamente");
  await screen.findByText("Vendas de marco.csv");
  expect(announcement.textContent).toBe("Arquivo enviado");
  // `key && name` gives null for a null key, so the nulls are reports without a file. The last two
  // entries show the order, and the reported name keeps its "ç" although the screen shows "marco".
  expect(events).toEqual([null, null, "PRE_SALES", "Vendas de março.csv"]);
});

test("a photo can fail and be sent again, and reaches the form as it is by then", async () => {
  const stale = vi.fn();
  const current = vi.fn();
  const { rerender } = render(<PhotoButton label="Foto" onFinish={stale} />);
  await fail("s3/upload/*");
  await user.upload(fileInput(), photo);
  const retry = await screen.findByRole("button", { name: "Falha, tente novamente" });

  let open = () => {};
  // The executor runs at once, so `open` is the real resolver when called. The shut gate leaves
  // time to swap the callback while the file is on its way.
  Transfer.gate = new Promise<void>((resolve) => {
    open = resolve;
  });
  await user.click(retry);
  rerender(<PhotoButton label="Foto" onFinish={current} />);
  open();
  await screen.findByText("Foto");
  expect(current).toHaveBeenCalledOnce();
  expect(stale).not.toHaveBeenCalled();
});

test("an empty photo, as clouds give it, is not sent: another one is chosen", async () => {
  render(<PhotoButton label="Foto" showPreview />);
  await user.upload(fileInput(), new File([], "image.jpg", { type: "image/jpeg" }));
  // Spied on only now, since `user.upload` clicks the input itself.
  const opened = vi.spyOn(fileInput(), "click");
  await press("Falha, tente novamente");
  expect(opened).toHaveBeenCalledOnce();
  expect(Transfer.sent).toEqual([]);
});

test("a screen that was left hears nothing more of its upload", async () => {
  const onFinish = vi.fn();
  Transfer.gate = new Promise(() => {});
  const { unmount } = render(<PhotoButton label="Foto" onFinish={onFinish} />);
  await user.upload(fileInput(), photo);
  // There must be a transfer to abort; `abort` fires `onloadend`, and even that must not reach
  // `onFinish`.
  await waitFor(() => expect(Transfer.sent).toHaveLength(1));
  unmount();
  expect(Transfer.aborted).toBe(1);
  expect(onFinish).not.toHaveBeenCalled();
});

test("a phone asks where the picture comes from", async () => {
  vi.spyOn(navigator, "userAgent", "get").mockReturnValue("Android");
  render(<PhotoButton label="Foto" />);
  const opened = vi.spyOn(fileInput(), "click");
  await press("Foto");
  expect(opened).not.toHaveBeenCalled();
  await press("Nova foto");
  expect(opened).toHaveBeenCalledOnce();
  // This value asks for the camera that faces away from the user.
  expect(fileInput().getAttribute("capture")).toBe("environment");
});
