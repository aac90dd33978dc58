import "./global.css";
import { AppStore } from "@trevon/core";
import dayjs from "dayjs";
import "dayjs/locale/pt-br";
import { createRoot } from "react-dom/client";
import { errorReportingAddress, withSandbox } from "shared/settings";
import { chooseRoot } from "./chooseRoot";
import { registerServiceWorker } from "./registerServiceWorker";
import { reportFailures } from "./reportFailures";
import { chooseSandboxRealm } from "./sandboxRealm";

dayjs.locale("pt-br");
if (errorReportingAddress) reportFailures(errorReportingAddress);
if (withSandbox) chooseSandboxRealm();

createRoot(document.getElementById("root")!, {
  // A screen that breaks shows its error page; the failure is reported all the same.
  onCaughtError: reportError,
}).render(chooseRoot(window.location.pathname));

// The worker would store the participants' whole application on the phone of a customer who comes once.
if (window.location.pathname.split("/")[1] !== "act") {
  registerServiceWorker("/service-worker.js", {
    onUpdate: ({ waiting }) => AppStore.updateAvailable(waiting),
    onSuccess: () => {},
  });
}
