import { observable, runInAction } from "mobx";
import { detailsOf, failureMessage } from "../rest/failure";
import { watchLogin, whenLoginEnds } from "../rest/login";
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

/**
 * Notes the page that sends something now, and the `part` of it where there are several; the returned function
 * tells of the failure wherever the user is then.
 */
export function tellInFrame(part?: string) {
  const headings = [...document.querySelectorAll("h1, main h2")].map((heading) => heading.textContent);
  const page = (part ? [headings[0], part] : headings.slice(0, 2)).join(" · ");
  const path = RouterStore.pathname;
  const hasEnded = watchLogin();
  return (failure: unknown) => {
    // The next user is told nothing of the last one.
    if (!detailsOf(failure).isWrite || hasEnded()) return;
    runInAction(() => awayFailures.push({ page, path, message: failureMessage(failure) }));
  };
}
