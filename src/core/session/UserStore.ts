import { computed, observable, runInAction } from "mobx";
import { READS, type RequestOptions, refuseWrites } from "../rest/api";
import { detailsOf, type FailureDetails } from "../rest/failure";
import { endLogin } from "../rest/login";
import { Requester } from "../rest/Requester";
import { countWrites, followWrites } from "../rest/writes";
import { RouterStore } from "../router/RouterStore";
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
  @observable accessor #loading = 0;

  /** Set by the application frame. */
  hooks: { onLogin: () => void; onLogout?: () => void } = { onLogin: () => {} };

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
    return !!this.logged?.adminLogin;
  }
  get dataConfirmed() {
    return !!this.logged?.dataConfirmed;
  }
  /** The key of the realm of the page. */
  get realm(): string | undefined {
    return RealmStore.key;
  }

  /** True while the user is loading; a password change or another operation does not hide the screens. */
  busy = () => this.#loading > 0;

  can = (role: string): boolean => this.logged?.roles?.some(({ name }) => name === role) ?? false;

  /** Loads the logged user afresh, behind the screens. */
  refresh = async (): Promise<LoggedUser> => {
    const before = countWrites();
    /** The user has saved something since: the answer would take it back. */
    const isOld = () => this.logged !== null && countWrites() !== before;
    const answer = await this.newest("loggedInstance", this.request<LoggedUser>("users/current"), (user) => {
      if (isOld()) return;
      const enters = !this.logged;
      // The confirmation went to the address before.
      if (user.email !== this.logged?.email) this.emailSended = false;
      // Some backends only tell whether the e-mail is confirmed.
      const dataConfirmed = user.dataConfirmed ?? user.emailVerified;
      this.loggedInstance = new LoggedUserModel({ ...user, dataConfirmed });
      this.notifications = user.notifications ?? [];
      this.error = null;
      // Before any screen is drawn: the application chooses the company that all of them work for.
      if (enters) this.hooks.onLogin();
    });
    return isOld() ? this.refresh() : answer;
  };

  /** Likewise, while the screens that show the user wait. */
  current = async (): Promise<void> => {
    runInAction(() => this.#loading++);
    try {
      await this.refresh();
    } catch (failure) {
      // A failed refresh must not throw out a user who is at work, and a login that ended has said why.
      if (!this.logged && AppStore.token) this.overwrite({ error: detailsOf(failure) });
      throw failure;
    } finally {
      runInAction(() => this.#loading--);
    }
  };

  /** Takes up the login of an earlier visit. */
  async restore() {
    if (AppStore.token) await this.current().catch(() => {});
  }

  async login(username: string, password: string) {
    const { token } = await this.rpc("login", { username, password }, READS);
    AppStore.keepToken(token);
    await this.current();
  }

  /** Opens the login that the backend granted to the owner of a link, a code or a proof. */
  async enterWith({ token }: { token: string }, options?: { thisTab: boolean }) {
    runInAction(() => {
      if (this.logged) this.#forgetUser(null);
      AppStore.keepToken(token, options);
      RouterStore.replace("/");
    });
    await this.current();
  }

  logout = () => {
    this.rpc("logout", {}, READS).catch(() => {});
    this.#leave(null);
  };

  /** The backend no longer accepts the login. */
  expire = () =>
    this.#leave({ message: "Sua sessão expirou. Entre novamente para continuar.", statusCode: 401 });

  #leave(error: FailureDetails | null) {
    // In one step, so that no screen is drawn again without its data.
    runInAction(() => {
      AppStore.dropToken();
      this.#forgetUser(error);
      // The next user starts at the beginning, not where this one stopped.
      if (!error || AppStore.token) RouterStore.replace("/");
    });
    // After an administrative login, the administrator's own one goes on.
    this.restore();
  }

  #forgetUser(error: FailureDetails | null) {
    this.overwrite({
      loggedInstance: null,
      notifications: [],
      emailSended: false,
      dismissEmailVerified: false,
      error,
    });
    endLogin();
    this.hooks.onLogout?.();
  }

  rpc = <A = any>(operation: string, body: unknown = {}, options?: RequestOptions) =>
    this.request<A>(`users/${operation}`, { ...options, method: "POST", body });
  sendVerification = () => this.rpc("send-verification");
  checkPassword = (password: string) => this.rpc<boolean>("check-password", { password }, READS);
  changePassword = (oldPassword: string, newPassword: string) =>
    this.rpc("change-password", { oldPassword, newPassword });
  exist = (cpf: string) =>
    this.rpc<{ id: number; name: string } | undefined>("exist", { cpf, realm: this.realm }, READS);
  generateQr = async (userId: number) => (await this.rpc<{ code: string }>("generate-qr", { userId })).code;
}

export const UserStore = new UserSession();
refuseWrites(() => UserStore.adminLogin);
// A write without an answer may have changed the user's own data.
followWrites(() => UserStore.logged && UserStore.refresh());

interface Account {
  id: number;
  currentBalance: number;
}

class Accounts extends Requester {
  /** The balance of the logged user follows the answer, wherever it is shown. */
  current = () =>
    this.newest("accounts", this.request<Account[]>("accounts/my"), (accounts) => {
      const own = UserStore.loggedInstance?.account;
      const fresh = accounts.find(({ id }) => id === own?.id);
      if (fresh) own?.set(fresh);
    });
}

export const AccountStore = new Accounts();
