import { observable, runInAction, when } from "mobx";
import type { ReactNode } from "react";
import { detailsOf, failureMessage } from "../rest/failure";
import { watchLogin, whenLoginEnds } from "../rest/login";
import { RouterStore } from "../router/RouterStore";

interface AwayNotice {
  /** The headings under which it was sent. */
  page: string;
  path: string;
  message: ReactNode;
  /** A report is the only account of what a request has done: it stays until it was read. */
  kind: "failure" | "report" | "success";
}

/** What has become of requests since their page was left. */
export const awayNotices = observable.array<AwayNotice>([], { deep: false });
whenLoginEnds(() => awayNotices.clear());

const keep = (stays: (notice: AwayNotice) => boolean) =>
  runInAction(() => awayNotices.replace(awayNotices.filter(stays)));

/**
 * Notes the page that sends something now, and the `heading` of its part where there are several. The returned function
 * tells what has become of it: a failure or a report wherever the user is then, a mere success only back on that page.
 */
export function tellInFrame(heading?: string) {
  const headings = [...document.querySelectorAll("h1, main h2")].map((heading) => heading.textContent);
  const page = (heading ? [headings[0], heading] : headings.slice(0, 2)).join(" · ");
  const path = RouterStore.pathname;
  // What failed here before must not stand beside the success of the next try, nor a success before a failure.
  const isFromHere = (notice: AwayNotice) => notice.page === page && notice.path === path;
  keep((notice) => notice.kind === "report" || (notice.kind === "failure" && !isFromHere(notice)));
  const hasEnded = watchLogin();
  return (failure?: unknown, report?: ReactNode) => {
    const kind = failure !== undefined ? "failure" : report ? "report" : "success";
    if (kind === "failure" && !detailsOf(failure).isWrite) return;
    // Only who is back on its page needs to hear of a success: the form there looks as if nothing had been sent.
    if (kind === "success" && RouterStore.pathname !== path) return;
    // The next user is told nothing of the last one.
    if (hasEnded()) return;
    const message =
      kind === "failure" ? failureMessage(failure) : report || "O envio anterior foi concluído.";
    keep((notice) => notice.kind !== "success");
    const notice: AwayNotice = { page, path, message, kind };
    runInAction(() => awayNotices.push(notice));
    if (kind === "success") {
      when(
        () => RouterStore.pathname !== path,
        () => awayNotices.remove(notice),
      );
    }
  };
}
