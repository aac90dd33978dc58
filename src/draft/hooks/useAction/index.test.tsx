/*
 * Drives `useAction` through two small screens, `Payment` and `Lots`, from the press of a button
 * to the notice that tells the outcome. Promises that a test resolves by hand keep a request open
 * while more is pressed. The later checks ask where the focus lies once question, request and
 * notice are over.
 */
import Dialog from "draft/molecules/Dialog";
import { type ReactNode, useState } from "react";
import { button, draw, notice, press, screen, user, waitFor } from "sandbox/testing";
import { expect, test, vi } from "vitest";
import useAction, { type Action } from ".";

function Payment(props: Action<string>) {
  const { run, tell, dialogs } = useAction();
  return (
    <>
      <button type="button" onClick={() => run(props)}>
        Pagar
      </button>
      <button type="button" onClick={() => tell({ message: "Faltam linhas" })}>
        Conferir
      </button>
      {dialogs}
    </>
  );
}

test("it asks, sends once however often it is pressed, and moves on only after a success", async () => {
  let finish = (_answer: string) => {};
  // The executor runs at once, so `finish` is the real resolver before anything is pressed.
  const outcome = new Promise<string>((resolve) => (finish = resolve));
  // The first call is refused; later ones share one promise that stays open until `finish`.
  const send = vi.fn().mockRejectedValueOnce(new Error("Sem saldo")).mockReturnValue(outcome);
  const onClose = vi.fn();
  const question = { title: "Pagar o lote?", agreeButtonMessage: "Sim" };
  draw(<Payment {...{ question, send, onClose }} success={(message) => ({ message })} />);

  await press("Pagar");
  expect(send).not.toHaveBeenCalled();
  await press("Sim");
  expect(await notice()).toBe("Sem saldo");
  expect(onClose).not.toHaveBeenCalled();

  // Without `asksAgain` the refusal has dropped the question, so the action starts over from its
  // button.
  await press("Pagar");
  const yes = await button("Sim");
  // Nothing is awaited between the two clicks, so the second comes before any answer. One refused
  // call and one from this pair make the 2 expected below.
  yes.click();
  yes.click();
  finish("Lote pago");
  expect(await notice()).toBe("Lote pago");
  expect(send).toHaveBeenCalledTimes(2);
  expect(onClose).toHaveBeenCalledExactlyOnceWith("Lote pago");
});

test("who has read the outcome goes on from the button that was pressed", async () => {
  // Runs after `run` has noted the focused button, so the blur loses the focus but not the way
  // back.
  const send = () => {
    // As a browser does to a button that rests while its request runs.
    (document.activeElement as HTMLElement).blur();
    return "Lote pago";
  };
  draw(<Payment send={send} success={(message) => ({ message })} />);
  const pay = await button("Pagar");
  await press("Pagar");
  await notice();
  expect(document.activeElement).toBe(pay);
});

test("an answer leaves the focus in the window of another action", async () => {
  let finish = (_answer: string) => {};
  const outcome = new Promise<string>((resolve) => (finish = resolve));
  const onClose = vi.fn();
  draw(<Payment send={() => outcome} onClose={onClose} />);
  await press("Pagar");
  // This second action has its own notice, which holds the focus when the first one is answered.
  // The first tells no success, so its `onClose` follows at once. Enter closes the notice only if
  // the focus has stayed there.
  draw(<Payment send={() => ""} />);
  await user.click(screen.getAllByRole("button", { name: "Conferir" })[1]!);
  finish("Lote pago");
  await waitFor(() => expect(onClose).toHaveBeenCalled());
  await user.keyboard("{Enter}");
  await waitFor(() => expect(screen.queryByRole("alertdialog")).toBeNull());
});

/** A form in a dialog that closes with its success, and a row that leaves its list. */
function Lots({ children }: { children?: ReactNode }) {
  const { run, dialogs } = useAction();
  const [isOpen, setOpen] = useState(false);
  const [isListed, setListed] = useState(true);
  const success = { message: "Pronto" };
  return (
    <>
      <button type="button" onClick={() => setOpen(true)}>
        Novo lote
      </button>
      {isOpen && (
        <Dialog open>
          <button
            type="button"
            onClick={() => run({ send: () => {}, success, onClose: () => setOpen(false) })}
          >
            Criar
          </button>
          {children}
        </Dialog>
      )}
      <ul>
        {isListed && (
          <li>
            <button type="button" onClick={() => run({ send: () => setListed(false), success })}>
              Excluir
            </button>
          </li>
        )}
      </ul>
      {dialogs}
    </>
  );
}

test("where that button is gone, the next place takes the focus: what opened its dialog, or its list", async () => {
  // One `Lots` inside the other gives a dialog within a dialog. When the inner one closes, its
  // "Criar" is gone, and the focus falls to the button that opened it.
  draw(
    <Lots>
      <Lots />
    </Lots>,
  );
  await press("Novo lote");
  await press("Novo lote");
  await press("Criar");
  await notice();
  expect(document.activeElement).toBe(await button("Novo lote"));
  await press("Excluir");
  await notice();
  // Button and `li` have left the document, so the list around them is the first place that can
  // take the focus.
  expect(document.activeElement).toBe(screen.getByRole("list"));
});

test("a notice waits for the one before it", async () => {
  draw(<Payment send={() => "Lote pago"} success={(message) => ({ message })} />);
  // Looked up before the notice opens, then clicked while "Lote pago" still shows: its own notice
  // queues behind that one until "Ok".
  const report = await button("Conferir");
  await press("Pagar");
  await screen.findByText("Lote pago");
  report.click();
  await press("Ok");
  expect(await notice()).toBe("Faltam linhas");
});
