import { button, draw, notice, press } from "sandbox/testing";
import { expect, test, vi } from "vitest";
import useAction, { type Action } from ".";

function Payment(props: Action<string>) {
  const { run, dialogs } = useAction();
  return (
    <>
      <button type="button" onClick={() => run(props)}>
        Pagar
      </button>
      {dialogs}
    </>
  );
}

test("it asks, sends once however often it is pressed, and moves on only after a success", async () => {
  let finish = (_answer: string) => {};
  const outcome = new Promise<string>((resolve) => (finish = resolve));
  const send = vi.fn().mockRejectedValueOnce(new Error("Sem saldo")).mockReturnValue(outcome);
  const onClose = vi.fn();
  const question = { title: "Pagar o lote?", agreeButtonMessage: "Sim" };
  draw(<Payment {...{ question, send, onClose }} success={(message) => ({ message })} />);

  await press("Pagar");
  expect(send).not.toHaveBeenCalled();
  await press("Sim");
  expect(await notice()).toBe("Sem saldo");
  expect(onClose).not.toHaveBeenCalled();

  await press("Pagar");
  const yes = await button("Sim");
  yes.click();
  yes.click();
  finish("Lote pago");
  expect(await notice()).toBe("Lote pago");
  expect(send).toHaveBeenCalledTimes(2);
  expect(onClose).toHaveBeenCalledExactlyOnceWith("Lote pago");
});
