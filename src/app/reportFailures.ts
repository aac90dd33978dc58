type Uncaught = ErrorEvent | PromiseRejectionEvent;

/** Reports uncaught failures to the service at this address, which is loaded when the first one happens. */
export function reportFailures(address: string) {
  const events = ["error", "unhandledrejection"] as const;
  const early: Uncaught[] = [];

  async function handleFailure(event: Uncaught) {
    if (early.push(event) > 1) return;
    const { captureException, init } = await import("@sentry/browser");
    for (const name of events) window.removeEventListener(name, handleFailure);
    init({
      dsn: address,
      dataCollection: {
        userInfo: false,
        cookies: false,
        httpHeaders: false,
        httpBodies: [],
        urlQueryParams: false,
      },
      beforeSend: withoutCodes,
      beforeBreadcrumb: reportedStep,
    });
    for (const event of early) captureException("reason" in event ? event.reason : event.error);
  }

  for (const name of events) window.addEventListener(name, handleFailure);
}

/**
 * What the user did before. A click names the text of its cell, such as an e-mail address or a CPF, and an upload the key
 * of its file, by which anybody can open it.
 */
export const reportedStep = <T extends { category?: string }>(step: T): T | null =>
  /^(console$|xhr$|ui\.)/.test(step.category ?? "") ? null : withoutCodes(step);

/** Whoever knows the address of a link can log in with it, or see a customer's data and voucher. */
export const withoutCodes = <T>(report: T): T =>
  JSON.parse(JSON.stringify(report).replace(/\/(password|master-login|act)\/[^"\\\s?#]+/g, "/$1/..."));
