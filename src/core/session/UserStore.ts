import { computed, observable, runInAction } from "mobx";
import { Failure, type FailureDetails } from "../rest/failure";
import { Requester } from "../rest/Requester";
import { AppStore } from "./AppStore";
import { type LoggedUser, LoggedUserModel, type UserFlags, type UserNotification } from "./LoggedUser";
import { RealmStore } from "./RealmStore";

/** The logged user: who it is, what they may do, and the login itself. */
class UserSession extends Requester {
  @observable accessor loggedInstance: LoggedUserModel | null = null;
  @observable accessor error: FailureDetails | null = null;
  @observable accessor notifications: UserNotification[] = [];
  @observable accessor emailSended = false;
  @observable accessor dismissEmailVerified = false;
  @observable accessor #loading = false;

  /** Set by the application frame. */
  hooks = { onLogin: () => {}, onLogout: () => {} };

  @computed get logged(): LoggedUser | null {
    return this.loggedInstance?.attributes ?? null;
  }
  get customFlags(): UserFlags | null {
    return this.logged?.customFlags ?? null;
  }
  set customFlags(flags: UserFlags | null) {
    this.loggedInstance?.set({ customFlags: flags });
  }
  get adminLogin() {
    return this.logged?.adminLogin === true;
  }
  get dataConfirmed() {
    return this.logged?.dataConfirmed === true;
  }
  /** The key of the realm of the page. */
  get realm(): string | undefined {
    return RealmStore.key;
  }

  /** True while the user is loading; a password change or another operation does not hide the screens. */
  busy = () => this.#loading;

  can = (role: string): boolean => this.logged?.roles?.some(({ name }) => name === role) ?? false;

  /** Loads the logged user afresh. */
  async current(): Promise<void> {
    runInAction(() => {
      this.#loading = true;
    });
    try {
      await this.newest("loggedInstance", this.send<LoggedUser>("users/current"), (user) => {
        this.loggedInstance = new LoggedUserModel(user);
        this.notifications = user.notifications ?? [];
        this.error = null;
      });
    } catch (failure) {
      // A failed refresh must not throw out a user who is at work.
      if (!this.logged) this.#fail(failure);
      throw failure;
    } finally {
      runInAction(() => {
        this.#loading = false;
      });
    }
  }

  /** Takes up the login of an earlier visit. */
  async restore() {
    if (AppStore.token) await this.#enter().catch(() => {});
  }

  async login(username: string, password: string) {
    await this.enterWith(await this.send<{ token: string }>("users/login", post({ username, password })));
  }

  /** Opens the login that the backend granted. */
  async enterWith({ token }: { token: string }) {
    AppStore.keepToken(token);
    await this.#enter();
  }

  async #enter() {
    await this.current();
    runInAction(this.hooks.onLogin);
  }

  logout = () => {
    if (AppStore.token) this.send("users/logout", post({})).catch(() => {});
    this.#leave(null);
  };

  /** The backend no longer accepts the login. */
  expire = () =>
    this.#leave({ message: "Sua sessão expirou. Entre novamente para continuar.", statusCode: 401 });

  #leave(error: FailureDetails | null) {
    AppStore.keepToken(null);
    this.overwrite({ loggedInstance: null, notifications: [], error });
    runInAction(this.hooks.onLogout);
  }

  #fail(failure: unknown) {
    runInAction(() => {
      this.error = failure instanceof Failure ? failure.error : { message: String(failure), statusCode: 0 };
    });
  }

  rpc = <A = any>(operation: string, body?: unknown) => this.send<A>(`users/${operation}`, post(body ?? {}));
  sendVerification = () => this.rpc("send-verification");
  changePassword = (oldPassword: string, newPassword: string) =>
    this.rpc("change-password", { oldPassword, newPassword });
  exist = (cpf: string) =>
    this.rpc<{ id: number; name: string } | undefined>("exist", { cpf, realm: this.realm });
  generateQr = async (userId: number) => (await this.rpc<{ code: string }>("generate-qr", { userId })).code;
}

const post = (body: unknown) => ({ method: "POST", body }) as const;

export const UserStore = new UserSession();

export interface Account {
  id: number;
  currentBalance: number;
}

class Accounts extends Requester {
  current = () => this.send<Account[]>("accounts/my");
}

export const AccountStore = new Accounts();
