import { computed, observable, runInAction } from "mobx";

export interface Location {
  pathname: string;
  search: string;
  hash: string;
}

/** What the browser's history keeps beside an address. */
interface Entry {
  /** How many entries of ours lie behind it. */
  behind: number;
  /** The page of ours that it was opened from: none where a link opened it. */
  from?: string;
}

interface Guard {
  /** There is something to lose now. */
  isNeeded: () => boolean;
  /** Asks the user, and calls `leave` if they agree. */
  ask: (leave: () => void) => void;
}

const readEntry = (): Entry => window.history.state ?? { behind: 0 };

/** The address of the page and the ways to move on from it. */
export class Navigation {
  @observable accessor location: Location = this.#read();

  /** What the way back does in place of leaving the page, the newest last. */
  #covers: (() => void)[] = [];
  #guards: Guard[] = [];
  #entry = readEntry();
  /** Counts the pages opened so far: another one, or the same one for the second time. */
  visit = 0;
  /** The application itself is going back, which nothing holds up. */
  #isLeaving = false;

  constructor() {
    window.addEventListener("popstate", () => {
      const { behind, from } = this.#entry;
      const steps = behind - readEntry().behind;
      const override = this.#isLeaving ? null : (this.#covers.at(-1) ?? this.#question(() => this.#leave()));
      // The browser has gone back already: it returns first, then the screen decides.
      if (override && steps > 0) window.history.go(steps);
      // Not yet: the browser is about to scroll to where this page was, and the screen may lead elsewhere.
      else if (override && steps === 0) setTimeout(override);
      else if (steps > 0 && !from) this.#exit();
      else this.#follow();
    });
  }

  /**
   * The browser's way back calls this in place of leaving, until the returned function is called: it closes the window
   * that covers the page, or asks what becomes of the changes.
   */
  cover(goBack: () => void) {
    // Where nothing of ours lies behind the page, the way back would leave the application before it is asked.
    if (this.#entry.behind === 0) {
      this.#entry = { behind: 1 };
      window.history.pushState(this.#entry, "");
    }
    this.#covers.push(goBack);
    return () => {
      this.#covers = this.#covers.filter((other) => other !== goBack);
    };
  }

  /** A pressed link, the browser's way back and the logout ask this first, until the returned function is called. */
  guard(guard: Guard) {
    this.#guards.push(guard);
    return () => {
      this.#guards = this.#guards.filter((other) => other !== guard);
    };
  }

  #question(leave: () => void) {
    const guard = this.#guards.find(({ isNeeded }) => isNeeded());
    return guard && (() => guard.ask(leave));
  }

  @computed get pathname() {
    return this.location.pathname;
  }

  /** As in any browser, the way back from a link that was pressed twice is one step. */
  push = (path: string) =>
    path === this.#address
      ? this.replace(path)
      : this.#go("pushState", path, { behind: this.#entry.behind + 1, from: this.pathname });
  /** For a press that ends the work on this page, such as the logout: `leave` follows once the page's guards agree. */
  depart = (leave: () => void) => (this.#question(leave) ?? leave)();
  /** What a pressed link does. One to the page itself loses nothing. */
  open = (path: string, onLeave?: () => void) => {
    const leave = () => {
      onLeave?.();
      this.push(path);
    };
    if (path === this.#address) leave();
    else this.depart(leave);
  };
  replace = (path: string) => this.#go("replaceState", path, window.history.state);
  goBack = () => (this.#entry.from ? this.#leave() : this.replace("/"));
  /** Leaves this page for good, without a second entry for a page that it was opened from. */
  returnTo = (path: string) => (this.#entry.from === path ? this.#leave() : this.replace(path));

  /** "/contact" becomes "/contact/new". */
  pushSubpage = (segment: string | number) => this.push(`${this.#path()}/${segment}`);
  /** "/contact/new" becomes "/contact/42"; "/contact", should the backend not have told the id. */
  replaceSubpage = (segment?: string | number) =>
    this.replace(segment === undefined ? this.#parent() : `${this.#parent()}/${segment}`);
  /** "/contact/42" becomes "/contact". */
  pushBack = () => this.push(this.#parent());

  get #address() {
    const { pathname, search, hash } = this.location;
    return pathname + search + hash;
  }
  #path = () => this.pathname.replace(/\/+$/, "");
  #parent = () => this.#path().replace(/\/[^/]*$/, "");

  #leave() {
    this.#isLeaving = true;
    window.history.back();
  }

  /** Goes on out of the first page, whose second entry was only there for its windows. */
  #exit() {
    // In a tab that began with this page nothing happens, and it stays until the next step back.
    this.replace(this.#address);
    window.history.back();
  }

  #go(how: "pushState" | "replaceState", path: string, state: unknown) {
    // An address that begins with "//" would name another host.
    window.history[how](state, "", path.replace(/^\/*/, "/"));
    this.#follow();
  }

  #follow() {
    this.#isLeaving = false;
    this.#entry = readEntry();
    const location = this.#read();
    if (location.pathname !== this.pathname) this.visit++;
    runInAction(() => {
      this.location = location;
    });
  }

  #read(): Location {
    const { pathname, search, hash } = window.location;
    // Links are often put together from a host that ends with "/" itself.
    return { pathname: pathname.replace(/\/{2,}/g, "/"), search, hash };
  }
}

export const RouterStore = new Navigation();
