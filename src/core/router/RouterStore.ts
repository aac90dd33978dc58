import { computed, observable, runInAction } from "mobx";

export interface Location {
  pathname: string;
  search: string;
  hash: string;
}

/** How many pages of ours lie behind this one: none where a link opened it. */
const countBehind = (): number => window.history.state?.behind ?? 0;

/** The address of the page and the ways to move on from it. */
export class Navigation {
  @observable accessor location: Location = this.#read();

  /** Called in place of the browser's own way back, for a screen that has something to lose. */
  overrideBack: (() => void) | null = null;
  /** What closes the sheets that cover the screen, the one on top last. */
  #sheets: (() => void)[] = [];
  #behind = countBehind();
  /** Counts the pages opened so far: another one, or the same one for the second time. */
  visit = 0;
  /** The application itself is going back, which nothing holds up. */
  #isLeaving = false;

  constructor() {
    window.addEventListener("popstate", () => {
      const steps = this.#behind - countBehind();
      const override = this.#isLeaving ? null : (this.#sheets.at(-1) ?? this.overrideBack);
      if (!override || steps < 0) this.#follow();
      // The browser has gone back already: it returns first, then the screen decides.
      else if (steps > 0) window.history.go(steps);
      else override();
    });
  }

  /** The browser's way back closes this sheet in place of leaving, until the returned function is called. */
  cover(close: () => void) {
    this.#sheets.push(close);
    return () => {
      this.#sheets = this.#sheets.filter((other) => other !== close);
    };
  }

  @computed get pathname() {
    return this.location.pathname;
  }

  push = (path: string) => this.#go("pushState", path, { behind: this.#behind + 1, from: this.pathname });
  replace = (path: string) => this.#go("replaceState", path, window.history.state);
  goBack = () => (this.#behind > 0 ? this.#leave() : this.replace("/"));
  /** Leaves this page for good, without a second entry for a page that it was opened from. */
  returnTo = (path: string) => (window.history.state?.from === path ? this.#leave() : this.replace(path));

  /** "/contact" becomes "/contact/new". */
  pushSubpage = (segment: string | number) => this.push(`${this.#path()}/${segment}`);
  /** "/contact/new" becomes "/contact/42"; "/contact", should the backend not have told the id. */
  replaceSubpage = (segment?: string | number) =>
    this.replace(segment === undefined ? this.#parent() : `${this.#parent()}/${segment}`);
  /** "/contact/42" becomes "/contact". */
  pushBack = () => this.push(this.#parent());

  #path = () => this.pathname.replace(/\/+$/, "");
  #parent = () => this.#path().replace(/\/[^/]*$/, "");

  #leave() {
    this.#isLeaving = true;
    window.history.back();
  }

  #go(how: "pushState" | "replaceState", path: string, state: unknown) {
    // An address that begins with "//" would name another host.
    window.history[how](state, "", path.replace(/^\/*/, "/"));
    this.#follow();
  }

  #follow() {
    this.#isLeaving = false;
    this.#behind = countBehind();
    const location = this.#read();
    if (location.pathname !== this.pathname) this.visit++;
    runInAction(() => {
      this.location = location;
    });
  }

  #read(): Location {
    const { pathname, search, hash } = window.location;
    return { pathname, search, hash };
  }
}

export const RouterStore = new Navigation();
