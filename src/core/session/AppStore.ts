import { observable, runInAction } from "mobx";
import { Failure } from "../rest/failure";
import { client, storedToken, TOKEN_KEY } from "./client";
import { readSms, sendCode } from "./phoneCheck";

/** The project at the cloud service that checks telephones and counts usage events. */
export interface CloudConfig {
  apiKey: string;
  authDomain: string;
  databaseURL: string;
  projectId: string;
  storageBucket: string;
  messagingSenderId: string;
  appId: string;
  measurementId: string;
}

/** The device, the window, and the services that the page gets from them. */
class ApplicationState {
  readonly device = client.device;
  readonly platform = client.platform;
  readonly version = client.version;

  @observable accessor token = storedToken();
  @observable accessor windowWidth = window.innerWidth;
  @observable accessor menuFixed = false;
  /** Starts the page again in a newer version, if there is one. */
  @observable accessor update: (() => void) | null = null;

  /** Set by the application frame; without it the backend checks telephones and nothing is counted. */
  cloudConfig: CloudConfig | null = null;
  #confirm: Promise<(code: string) => Promise<unknown>> | null = null;

  /** The office menu in pixels: open, or folded to its icons. */
  get menuWidth() {
    return this.menuFixed ? 250 : 69;
  }

  constructor() {
    window.addEventListener("resize", () =>
      runInAction(() => {
        this.windowWidth = window.innerWidth;
      }),
    );
    // Who logs out or in does so in every tab; what the user before saw goes with the page.
    const follow = () => {
      if (storedToken() !== this.token) window.location.reload();
    };
    window.addEventListener("storage", ({ key }) => key === TOKEN_KEY && follow());
    // The browser kept the page for the way back, and it has slept since.
    window.addEventListener("pageshow", ({ persisted }) => persisted && follow());
  }

  /** Keeps the login for later visits, or for this browser tab only. */
  keepToken(token: string, { thisTab = false } = {}) {
    sessionStorage.removeItem(TOKEN_KEY);
    (thisTab ? sessionStorage : localStorage).setItem(TOKEN_KEY, token);
    this.#use(token);
  }

  /** Ends the login of this tab, which goes on with another one that the device holds. */
  dropToken() {
    for (const storage of [sessionStorage, localStorage]) {
      if (storage.getItem(TOKEN_KEY) === this.token) storage.removeItem(TOKEN_KEY);
    }
    this.#use(storedToken());
  }

  /** Goes on without the stored login, which stays stored. */
  ignoreToken() {
    this.#use(null);
  }

  #use = (token: string | null) =>
    runInAction(() => {
      this.token = token;
    });

  fixMenu = (fixed: boolean) =>
    runInAction(() => {
      this.menuFixed = fixed;
    });

  offerUpdate = (update: (() => void) | null) =>
    runInAction(() => {
      this.update = update;
    });

  /** Offers the version whose worker waits to take over. */
  updateAvailable = (worker: ServiceWorker | null) =>
    this.offerUpdate(
      worker &&
        (() => {
          const reload = () => window.location.reload();
          // Another tab may have accepted the update already.
          if (worker.state !== "installed") return reload();
          navigator.serviceWorker.addEventListener("controllerchange", reload, { once: true });
          worker.postMessage("skipWaiting");
        }),
    );

  sendSms = (mobile: string, onSent: (errorCode?: string) => void, onCode?: (code: string) => void) => {
    this.#confirm = this.cloudConfig
      ? import("./cloud").then(({ sendCode }) => sendCode(this.cloudConfig!, mobile))
      : sendCode({ mobile });
    report(this.#confirm, onSent);
    if (onCode) readSms().then(onCode, () => {});
  };

  confirmCode = (code: string, onChecked: (errorCode?: string) => void) =>
    report(
      Promise.resolve(this.#confirm).then((confirm) => confirm!(code)),
      onChecked,
    );

  logGa = (event: string) => {
    const config = this.cloudConfig;
    if (config) import("./cloud").then(({ logEvent }) => logEvent(config, event)).catch(() => {});
  };
}

function report(answer: Promise<unknown>, done: (errorCode?: string) => void) {
  answer.then(
    () => done(),
    (reason) => done((reason instanceof Failure ? reason.error.code : reason?.code) || "ERROR"),
  );
}

export const AppStore = new ApplicationState();
