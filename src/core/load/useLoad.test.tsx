/*
 * Drives `useLoad` through a small panel whose requests stay open until a test settles them, so
 * answers can arrive late, out of order or as failures. `ask` queues each request in the shared
 * `requests`, and `take` empties that queue, so a later count sees new requests alone. The last
 * test skips the panel and checks the write tracking directly.
 */
import { act, render, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { LoadFailures } from "draft";
import { expect, onTestFinished, test, vi } from "vitest";
import { Failure } from "../rest/failure";
import { followWrites, isWriting, writeOnce } from "../rest/writes";
import { useLoad } from "./useLoad";

interface Request {
  input: string;
  answer: (text: string) => void;
  fail: (reason: Error) => void;
}

const requests: Request[] = [];
const ask = (input: string) =>
  new Promise<string>((answer, fail) => {
    requests.push({ input, answer, fail });
  });
const take = () => requests.splice(0);

function Panel({ input }: { input: string }) {
  const { answer, loaded } = useLoad(() => ask(input), [input]);
  return <p>{loaded ? answer : "..."}</p>;
}

test("the newest request wins, in whatever order the answers arrive", async () => {
  const { rerender, container } = render(<Panel input="a" />);
  rerender(<Panel input="b" />);
  // Changing the input raises the old effect's counter, so the late "A" no longer matches and is
  // dropped.
  const [older, newer] = take();
  await act(async () => newer!.answer("B"));
  await act(async () => older!.answer("A"));
  expect(container.textContent).toBe("B");

  rerender(<Panel input="c" />);
  expect(container.textContent).toBe("B");
  await act(async () => take()[0]!.answer("C"));
  expect(container.textContent).toBe("C");
});

test("one press loads again whatever failed, and nothing else", async () => {
  render(
    <>
      <LoadFailures />
      <Panel input="a" />
      <Panel input="b" />
      <Panel input="c" />
    </>,
  );
  const [a, b, c] = take();
  await act(async () => {
    a!.fail(new Error("Sem conexão"));
    b!.fail(new Error("Sem conexão"));
    c!.answer("C");
  });
  // Both failures carry the same text, which `useLoadFailures` merges into one message; the button
  // label follows it directly.
  expect(screen.getByRole("alert").textContent).toBe("Sem conexãoTentar novamente");

  await userEvent.click(screen.getByRole("button"));
  expect(requests.map(({ input }) => input)).toEqual(["a", "b"]);
  // A reload deletes its failure as it begins, so the alert goes before any answer is there.
  expect(screen.queryByRole("alert")).toBeNull();
  await act(async () => {
    for (const { input, answer } of take()) answer(input.toUpperCase());
  });
  expect(screen.getByText("A")).toBeTruthy();
});

test("a slow answer gets through while one write after the other ends", async () => {
  const ends: (() => void)[] = [];
  for (const path of ["a", "b", "c"]) writeOnce(path, path, () => new Promise<void>((end) => ends.push(end)));
  render(<Panel input="x" />);
  const waitForRead = () => waitFor(() => expect(requests).toHaveLength(1));
  // Drops the request made on entry, so the next one counted comes from the ended write.
  take();
  ends[0]!();
  await waitForRead();
  ends[1]!();
  ends[2]!();
  await act(() => new Promise((resolve) => setTimeout(resolve, 20)));
  // Had the later writes begun another read meanwhile, this answer would be outdated and "X" would
  // never show.
  await act(async () => take()[0]!.answer("X"));
  expect(screen.getByText("X")).toBeTruthy();
  await waitForRead();
});

test("a page that cannot be read again after a lost answer does not keep its presses busy for ever", async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  // A follower whose read never settles holds the write open until the time limit.
  const leave = followWrites(() => new Promise(() => {}));
  onTestFinished(leave);
  const lost = new Failure({ message: "", statusCode: 504, unanswered: true });
  await writeOnce("pay", "batches/1", () => Promise.reject(lost)).catch(() => {});
  expect(isWriting("batches/1")).toBe(true);
  await vi.advanceTimersByTimeAsync(15_000);
  expect(isWriting("batches/1")).toBe(false);
});
