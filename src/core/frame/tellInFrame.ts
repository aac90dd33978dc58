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
  hasFailed: boolean;
  /** The only account of what a request has done: it stays until it was read. */
  isReport: boolean;
}

/** What has become of requests since their page was left. */
export const awayNotices = observable.array<AwayNotice>([], { deep: false });
whenLoginEnds(() => awayNotices.clear());

const keep = (stays: (notice: AwayNotice) => boolean) =>
  runInAction(() => awayNotices.replace(awayNotices.filter(stays)));

/**
 * Notes the page that sends something now, and the `heading` of its part where there are several; the returned function
 * tells of the failure, or gives the report, wherever the user is then. Without either it tells of the success, to
 * who is back there.
 */
export function tellInFrame(heading?: string) {
  const headings = [...document.querySelectorAll("h1, main h2")].map((heading) => heading.textContent);
  const page = (heading ? [headings[0], heading] : headings.slice(0, 2)).join(" · ");
  const path = RouterStore.pathname;
  // What failed here before must not stand beside the success of the next try, nor a success before a failure.
  keep((notice) => notice.isReport || (notice.hasFailed && (notice.page !== page || notice.path !== path)));
  const hasEnded = watchLogin();
  return (failure?: unknown, report?: ReactNode) => {
    const hasFailed = failure !== undefined;
    const isReport = Boolean(report);
    // A form that is free again looks as if nothing had been sent.
    const isMeant = isReport || (hasFailed ? detailsOf(failure).isWrite : RouterStore.pathname === path);
    // The next user is told nothing of the last one.
    if (!isMeant || hasEnded()) return;
    const message = report || (hasFailed ? failureMessage(failure) : "O envio anterior foi concluído.");
    keep((notice) => notice.isReport || notice.hasFailed);
    const notice = { page, path, message, hasFailed, isReport };
    runInAction(() => awayNotices.push(notice));
    // On other pages a mere success would only cover what is there.
    if (!hasFailed && !isReport) {
      when(
        () => RouterStore.pathname !== path,
        () => awayNotices.remove(notice),
      );
    }
  };
}
