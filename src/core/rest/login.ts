import { Failure } from "./failure";

const callbacks = new Set<() => void>();
let ended = 0;

/** For whatever outlives its screen and belongs to one user. The returned function takes the callback back. */
export function whenLoginEnds(callback: () => void): () => void {
  callbacks.add(callback);
  return () => void callbacks.delete(callback);
}

export function endLogin() {
  ended++;
  for (const callback of callbacks) callback();
}

/** Tells later whether the login of this moment has ended since. */
export function watchLogin() {
  const before = ended;
  return () => ended !== before;
}

/** Notes the login of this moment: the returned function fails once that has ended. */
export function requireLogin() {
  const hasEnded = watchLogin();
  return () => {
    if (!hasEnded()) return;
    // No refusal: a write may have been done.
    throw new Failure({ message: "A sessão foi encerrada.", statusCode: 0, code: "LOGIN_ENDED" });
  };
}
