import { observable, runInAction } from "mobx";
import { request } from "../rest/api";
import { Failure } from "../rest/failure";
import { detectDevice } from "./device";

const TOKEN_KEY = "token";

/** The device, the window, and the services that the page gets from them. */
class ApplicationState {
  readonly device = detectDevice();
  readonly platform = this.device.isMobile ? "mobile-web" : "web";

  @observable accessor token = localStorage.getItem(TOKEN_KEY);
  @observable accessor windowWidth = window.innerWidth;
  @observable accessor menuFixed = false;
  @observable accessor menuWidth = 0;
  /** The worker of a newer version that waits to take over. */
  @observable accessor waitingWorker: ServiceWorker | null = null;

  /** Proof of the last confirmed telephone, for the operations that ask for one. */
  phoneProof: string | null = null;
  #mobile = "";

  constructor() {
    window.addEventListener("resize", () =>
      runInAction(() => {
        this.windowWidth = window.innerWidth;
      }),
    );
  }

  keepToken(token: string | null) {
    if (token) localStorage.setItem(TOKEN_KEY, token);
    else localStorage.removeItem(TOKEN_KEY);
    runInAction(() => {
      this.token = token;
    });
  }

  updateAvailable = (worker: ServiceWorker | null) =>
    runInAction(() => {
      this.waitingWorker = worker;
    });

  sendSms = (mobile: string, onSent: (errorCode?: string) => void, _onCode?: (code: string) => void) => {
    this.#mobile = mobile;
    this.#report(request("users/send-sms", { method: "POST", body: { mobile } }), onSent);
  };

  confirmCode = (code: string, onChecked: (errorCode?: string) => void) => {
    const answer = request("users/confirm-sms", { method: "POST", body: { mobile: this.#mobile, code } });
    this.#report(
      answer.then(({ proof }) => {
        this.phoneProof = proof;
      }),
      onChecked,
    );
  };

  logGa = (_event: string) => {};

  #report(answer: Promise<unknown>, done: (errorCode?: string) => void) {
    answer.then(
      () => done(),
      (failure) => done((failure instanceof Failure && failure.error.code) || "ERROR"),
    );
  }
}

export const AppStore = new ApplicationState();
