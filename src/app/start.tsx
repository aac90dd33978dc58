import { AppStore, keepPresses } from "@trevon/core";
import dayjs from "dayjs";
import "dayjs/locale/pt-br";
import type { ComponentType } from "react";
import { createRoot } from "react-dom/client";
import { api, errorReportingAddress } from "shared/settings";
import { registerServiceWorker } from "./registerServiceWorker";
import { reportFailures } from "./reportFailures";

/** Sets up what every root needs, and draws this one. */
export function start(Root: ComponentType<{ api: string }>, isMain: boolean) {
  dayjs.locale("pt-br");
  keepPresses();
  if (errorReportingAddress) reportFailures(errorReportingAddress);

  createRoot(document.getElementById("root")!, {
    // A screen that breaks shows its error page; the failure is reported all the same.
    onCaughtError: reportError,
  }).render(<Root api={api} />);

  // The worker would store the whole application on the phone of a visitor who comes once.
  if (!isMain) return;
  registerServiceWorker("/service-worker.js", {
    onUpdate: ({ waiting }) => AppStore.updateAvailable(waiting),
    onSuccess: () => {},
  });
}
