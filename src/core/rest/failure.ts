export interface FailureDetails {
  /** Text for the user, shown unchanged. */
  message: string;
  statusCode: number;
  code?: string;
  detail?: any;
  /** Of a request that changes data. */
  isWrite?: boolean;
  /** The request may have arrived all the same. */
  unanswered?: boolean;
}

/** What every rejected request carries. */
export class Failure extends Error {
  readonly error: FailureDetails;

  constructor(error: FailureDetails) {
    super(error.message);
    this.name = "Failure";
    this.error = error;
  }
}

/** The details of whatever a promise was rejected with. */
export const detailsOf = (reason: any): FailureDetails =>
  reason?.error ?? { message: failureMessage(reason), statusCode: 0 };

/** The backend has judged the request, and would refuse the same one again. With 408 and 429 it was only too busy. */
export function isRefusal(reason: unknown) {
  const { statusCode } = detailsOf(reason);
  return statusCode >= 400 && statusCode < 500 && statusCode !== 408 && statusCode !== 429;
}

/** The text to show for whatever a promise was rejected with. */
export function failureMessage(reason: any): string {
  return reason?.error?.message ?? reason?.message ?? String(reason ?? "Erro inesperado");
}

/** Stands for the message of a refusal that came without one. */
export const UNEXPLAINED = "Ocorreu um erro inesperado. Tente novamente.";

/** The message of a failure, or a screen's own words where the backend has given none. */
export const messageOr = (message: string, own: string) => (message === UNEXPLAINED ? own : message);
