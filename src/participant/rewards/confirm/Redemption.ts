import {
  AccountStore,
  detailsOf,
  failureMessage,
  isRefusal,
  type Model,
  RealmStore,
  UserStore,
} from "@trevon/core";
import { action, observable } from "mobx";
import { assign } from "shared/assign";
import { deviceNotes } from "shared/deviceNotes";
import { sendPress } from "shared/sendPress";
import {
  type AwardExchange,
  awardExchangesStore,
  enabledAwardGroupsStore,
  myAwardExchangesStore,
  myTransactionsStore,
} from "stores";
import { SmsCheck } from "./SmsCheck";

type Step = "delivery" | "alert" | "password" | "checking" | "sms" | "sending" | "done";

const WRONG_PASSWORD = "Digite sua senha corretamente.";
const ARRIVED_BEFORE = 'A tentativa anterior foi concluída. Confira o resgate no menu "Histórico".';
const IN_ANOTHER_TAB = "Este resgate já está sendo enviado em outra aba. Aguarde o resultado.";

interface Try {
  /** The newest exchange of the award before it. */
  newest: number;
  /** When it was sent, or its outcome could be read. */
  time: number;
  isRead?: boolean;
}

/** The tries whose outcome was not seen yet, by user and award. */
const tries = deviceNotes<Try>("redemptions");
const DAY = 24 * 60 * 60_000;

/**
 * After a day, an exchange that has come since is more likely to be a wished one. But a phone may lie for days before its
 * message is read, or have closed the page.
 */
function readTry(name: string) {
  const found = tries.read(name);
  return found && Date.now() - found.time < (found.isRead ? DAY : 7 * DAY) ? found : undefined;
}

function noteRead(name: string) {
  const found = readTry(name);
  if (found) tries.keep(name, { ...found, time: Date.now(), isRead: true });
}

/** Who has turned to another tab sees the success only when they are back. */
const whenSeen = (act: () => unknown) =>
  document.hidden ? document.addEventListener("visibilitychange", act, { once: true }) : act();

/** The way of one exchange from its delivery data to the backend. Each press counts in its own step only. */
export class Redemption {
  @observable accessor step: Step = "delivery";
  @observable accessor isValid = false;
  @observable accessor errorMessage: string | null = null;
  @observable accessor passwordMessage = "";

  readonly sms = new SmsCheck(String(UserStore.logged?.mobile ?? ""), () => this.#send());

  constructor(readonly exchange: Model<AwardExchange>) {}

  get #name() {
    return `${UserStore.logged?.id} ${this.exchange.g("awardId")}`;
  }

  handleValidation = (isValid: boolean) => assign(this, { isValid });
  dismissError = () => {
    // What becomes of the other tab's try is read there.
    if (this.errorMessage !== IN_ANOTHER_TAB) noteRead(this.#name);
    assign(this, { errorMessage: null });
  };

  begin = () => {
    // The Enter key gets here while the button waits for the exchange of an earlier visit.
    if (this.step === "delivery" && !awardExchangesStore.isWriting("custom")) assign(this, { step: "alert" });
  };

  acceptAlert = () => {
    if (this.step !== "alert") return;
    if (this.isValid) assign(this, { step: "password", passwordMessage: "" });
    else assign(this, { errorMessage: "Verifique o preenchimento correto dos campos" });
  };

  /** Also ends what is still under way, unless the exchange has gone out. */
  cancel = () => {
    this.sms.stop();
    if (this.step === "sending" || this.step === "done") return;
    // Whoever holds the phone next must not redeem with it.
    this.exchange.set({ password: "" });
    assign(this, { step: "delivery" });
  };

  handlePassword = action((password: string) => {
    this.exchange.set({ password });
    this.passwordMessage = "";
  });

  submitPassword = async () => {
    if (this.step !== "password") return;
    const password = this.exchange.g("password") ?? "";
    if (password.length < 3) assign(this, { passwordMessage: WRONG_PASSWORD });
    else if (RealmStore.customFlags.mobileOnPrizeRedemption) await this.#askForCode(password);
    else await this.#send();
  };

  async #askForCode(password: string) {
    if (!this.sms.mobile)
      return this.#fail('Cadastre o seu celular no menu "Perfil" para confirmar o resgate.');
    assign(this, { step: "checking" });
    try {
      const isRight = await UserStore.checkPassword(password);
      if (this.step !== "checking") return;
      if (!isRight) return assign(this, { step: "password", passwordMessage: WRONG_PASSWORD });
      this.sms.send();
      assign(this, { step: "sms" });
    } catch (failure) {
      this.#fail(failureMessage(failure));
    }
  }

  async #send() {
    const exchange = this.exchange.toJS();
    const name = this.#name;
    assign(this, { step: "sending" });
    this.exchange.set({ password: "" });
    const redeem = () => this.#redeem(exchange, name);
    // Two tabs that send at once would not find each other's try. Only a page without encryption has no locks.
    if (navigator.locks)
      await navigator.locks.request(`redemption ${name}`, { ifAvailable: true }, (lock) =>
        lock ? redeem() : this.#fail(IN_ANOTHER_TAB),
      );
    else await redeem();
    // Also after a failure, which may have been only the answer getting lost.
    AccountStore.current().catch(() => {});
  }

  #redeem = (exchange: AwardExchange, name: string) =>
    sendPress(
      async () => {
        await awardExchangesStore.asOneWrite(
          "custom",
          this.#checkEarlierTry(exchange.awardId, name),
          (newest) => {
            const isFirstTry = !readTry(name);
            tries.keep(name, { newest, time: Date.now() });
            return awardExchangesStore.custom(exchange).catch((failure) => {
              if (isRefusal(failure) && isFirstTry) tries.drop(name);
              // The catalogue, which is read once, may offer what is no longer there. Another page may be showing it by now.
              if (isRefusal(failure) && awardExchangesStore.workingModel === this.exchange)
                enabledAwardGroupsStore.assign({ availableResult: [] });
              throw failure;
            });
          },
        );
        // Who has left the page finds it in the history, and may want another one tomorrow.
        if (!document.hidden) noteRead(name);
        assign(this, { step: "done" });
        myAwardExchangesStore.reset([]);
        myTransactionsStore.reset([]);
      },
      (failure) => this.#fail(failureMessage(failure)),
      {
        heading: "Resgate",
        onSuccess: () => {
          const { time } = readTry(name) ?? {};
          // Another tab may have tried once more by then.
          whenSeen(() => readTry(name)?.time === time && tries.drop(name));
        },
      },
    );

  /** A try whose answer was lost may have reached the backend; sending it again would cost the points twice. */
  async #checkEarlierTry(awardId: number, name: string) {
    const before = readTry(name);
    const newest = await myAwardExchangesStore.newestOf(awardId).catch((failure) => {
      // Without a connection, or with the backend down or too busy, the outcome could not be found out either.
      if (before || !(isRefusal(failure) || detailsOf(failure).statusCode === 500)) throw failure;
      // All ids are above 0. So if this try gets no answer, the next one takes any exchange of the award for it: better
      // that than to pay twice.
      return 0;
    });
    if (before && newest > before.newest) {
      tries.drop(name);
      throw new Error(ARRIVED_BEFORE);
    }
    return newest;
  }

  #fail(errorMessage: string) {
    this.exchange.set({ password: "" });
    assign(this, { step: "delivery", errorMessage });
  }
}
