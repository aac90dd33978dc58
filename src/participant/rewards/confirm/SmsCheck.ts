/*
 * Sends a code by SMS, counts down until another may be asked for, and calls back once the code is
 * confirmed. Each sending gets its own symbol, and the callbacks handed to AppStore are bound to
 * it, so late answers to an earlier or stopped SMS change nothing. A code read by the phone takes
 * the same way as one typed by hand.
 */
import { AppStore } from "@trevon/core";
import { action, observable } from "mobx";
import { digitsOf } from "shared/format/digitsOf";

const RESEND_SECONDS = 120;

const wrongCode = "Código incorreto. Confira o SMS e tente novamente.";
const noConnection = "Não foi possível conectar ao servidor. Verifique sua internet e tente novamente.";

/** The backend and the cloud service report codes, not texts. */
const reasons: Record<string, string> = {
  INVALID_CODE: wrongCode,
  NETWORK: noConnection,
  TIMEOUT: noConnection,
  "auth/invalid-verification-code": wrongCode,
  "auth/code-expired": "Este código expirou. Peça um novo SMS.",
  "auth/too-many-requests": "Muitas tentativas. Aguarde alguns minutos e tente novamente.",
  "auth/network-request-failed": noConnection,
};

/** Proves by a code that the participant holds the registered mobile phone. */
export class SmsCheck {
  @observable accessor code = "";
  @observable accessor error = "";
  @observable accessor confirming = false;
  /** Until another SMS may be asked for. */
  @observable accessor secondsLeft = 0;

  #timer?: ReturnType<typeof setInterval>;
  /** Stands for the last SMS; answers that belong to another, or come after `stop`, count for nothing. */
  #current: symbol | null = null;

  constructor(
    readonly mobile: string,
    private readonly onConfirmed: () => void,
  ) {}

  send = action(() => {
    // Ends the former countdown first; otherwise two intervals would run and the seconds would
    // fall twice as fast.
    this.stop();
    this.#current = Symbol();
    this.handleChange("");
    this.secondsLeft = RESEND_SECONDS;
    // Goes from 120 to 0 in 120 ticks; the last one finds 0 and ends the interval.
    const tick = action(() => --this.secondsLeft > 0 || clearInterval(this.#timer));
    this.#timer = setInterval(tick, 1000);

    const handleSent = (reason?: string) => {
      if (!reason) return;
      // There is no SMS to wait for.
      this.#stopTimer();
      this.error = reasons[reason] ?? "Não foi possível enviar o SMS. Tente novamente.";
    };
    const handleRead = (code = "") => {
      this.handleChange(code);
      this.confirm();
    };
    AppStore.sendSms(
      `+55${digitsOf(this.mobile)}`,
      this.#forThisSms(handleSent),
      this.#forThisSms(handleRead),
    );
  });

  handleChange = action((code: string) => {
    this.code = code;
    this.error = "";
  });

  confirm = action(() => {
    // A second Enter during the check is ignored, and so is a code after `stop`.
    if (this.confirming || !this.#current) return;
    this.confirming = true;
    const handleChecked = (reason?: string) => {
      this.confirming = false;
      if (reason) {
        this.error =
          reasons[reason] ?? "Não foi possível confirmar o código. Confira os números e tente novamente.";
        // The SMS stays the current one, so another code can be tried without a new message.
        return;
      }
      // Comes before the callback, so that a repeated answer for this SMS cannot confirm twice.
      this.stop();
      this.onConfirmed();
    };
    AppStore.confirmCode(digitsOf(this.code), this.#forThisSms(handleChecked));
  });

  stop = action(() => {
    this.#stopTimer();
    this.#current = null;
    this.confirming = false;
  });

  #stopTimer() {
    clearInterval(this.#timer);
    this.secondsLeft = 0;
  }

  #forThisSms(handle: (text?: string) => void) {
    // Taken when the callback is made, not when it runs; `send` must therefore set the new symbol
    // before it wraps its handlers.
    const sms = this.#current;
    return action((text?: string) => sms === this.#current && handle(text));
  }
}
