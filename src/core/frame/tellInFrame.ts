import { observable, runInAction } from "mobx";
import { detailsOf, failureMessage } from "../rest/failure";
import { whenLoginEnds } from "../rest/login";
import { RouterStore } from "../router/RouterStore";

interface AwayFailure {
  /** The headings under which it was sent. */
  page: string;
  path: string;
  message: string;
}

/** What has failed since its page was left. */
export const awayFailures = observable.array<AwayFailure>([], { deep: false });
whenLoginEnds(() => awayFailures.clear());

/** Notes the page that sends something now; the returned function tells of the failure wherever the user is then. */
export function tellInFrame() {
  const headings = [...document.querySelectorAll("h1, main h2")].slice(0, 2);
  const page = headings.map((heading) => heading.textContent).join(" · ");
  const path = RouterStore.pathname;
  return (failure: unknown) => {
    const { isWrite, code } = detailsOf(failure);
    if (!isWrite || code === "LOGIN_ENDED") return;
    runInAction(() => awayFailures.push({ page, path, message: failureMessage(failure) }));
  };
}
