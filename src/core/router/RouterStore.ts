import { computed, observable, runInAction } from "mobx";

export interface Location {
  pathname: string;
  search: string;
  hash: string;
}

const segments = (path: string) => path.split("/").filter(Boolean);

/** The address of the page and the ways to move on from it. */
export class Navigation {
  @observable accessor location: Location = this.#read();

  constructor() {
    window.addEventListener("popstate", () => this.#follow());
  }

  @computed get pathname() {
    return this.location.pathname;
  }

  push = (path: string) => this.#go("pushState", path);
  replace = (path: string) => this.#go("replaceState", path);
  /** A page that was opened by a link has nothing behind it but the start. */
  goBack = () => (window.history.length > 1 ? window.history.back() : this.replace("/"));

  /** "/contact" becomes "/contact/new". */
  pushSubpage = (segment: string | number) => this.push(this.#path([...this.#segments, String(segment)]));
  /** "/contact/new" becomes "/contact/42". */
  replaceSubpage = (segment: string | number) =>
    this.replace(this.#path([...this.#segments.slice(0, -1), String(segment)]));
  /** "/contact/42" becomes "/contact". */
  pushBack = () => this.push(this.#path(this.#segments.slice(0, -1)));

  get #segments() {
    return segments(this.location.pathname);
  }
  #path = (parts: string[]) => `/${parts.join("/")}`;

  #go(how: "pushState" | "replaceState", path: string) {
    const target = path.startsWith("/") ? path : `/${path}`;
    // An address that begins with "//" names another host.
    window.history[how](null, "", target.replace(/^\/+/, "/"));
    this.#follow();
  }

  #follow() {
    runInAction(() => {
      this.location = this.#read();
    });
  }

  #read(): Location {
    const { pathname, search, hash } = window.location;
    return { pathname, search, hash };
  }
}

export const RouterStore = new Navigation();
