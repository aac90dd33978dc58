interface FailureExtras {
  code?: string;
  detail?: unknown;
}

/** A refused request: what the client gets to read. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    message: string,
    readonly extras: FailureExtras = {},
  ) {
    super(message);
  }
}

/** Ends the request with this status and message: db.find("users", id) ?? fail(404, "Usuário não encontrado.") */
export function fail(status: number, message: string, extras?: FailureExtras): never {
  throw new Refusal(status, message, extras);
}

/** What is bought for a telephone that ends so is done, but the gateway loses the answer. */
export function loseAnswerFor(phone: unknown) {
  if (String(phone).endsWith("0003")) fail(504, "A resposta do servidor se perdeu.");
}
