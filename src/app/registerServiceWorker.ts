/*
 * Registers a service worker once the page is quiet and tells the caller whether a first version
 * or a newer one was installed. On a local host the address is checked first, and a worker without
 * a script is removed. Browsers without service workers are left alone.
 */
import { whenQuiet } from "shared/hooks/whenQuiet";

interface Options {
  /** A newer version is installed and waits. */
  onUpdate: (registration: ServiceWorkerRegistration) => void;
  /** The first version is installed. */
  onSuccess: (registration: ServiceWorkerRegistration) => void;
}

const ABOUT = "https://developer.mozilla.org/docs/Web/API/Service_Worker_API";

const isLocalHost = ({ hostname }: Location) =>
  hostname === "localhost" || hostname === "[::1]" || /^127(\.(25[0-5]|2[0-4]\d|1?\d?\d)){3}$/.test(hostname);

export function registerServiceWorker(address: string, options: Options) {
  const workers = navigator.serviceWorker;
  if (!workers) return;
  const start = async () => {
    if (isLocalHost(window.location)) {
      workers.ready.then(() =>
        console.log(
          `This web app is being served cache-first by a service worker. To learn more, visit ${ABOUT}`,
        ),
      );
      // Another project may have left its worker at this address.
      if (!(await isScript(address))) return;
    }
    await register(address, options);
  };
  // The worker loads the whole application, which must not hold up the page.
  whenQuiet(start);
}

async function isScript(address: string) {
  try {
    const { status, headers } = await fetch(address);
    const type = headers.get("content-type");
    // A missing content type passes as a script; a 404 or an HTML page does not.
    if (status !== 404 && (!type || type.includes("javascript"))) return true;
    // This stays pending while no worker is active, so nothing is registered then either.
    const registration = await navigator.serviceWorker.ready;
    await registration.unregister();
    window.location.reload();
  } catch {
    console.log("No internet connection found. App is running in offline mode.");
  }
  return false;
}

async function register(address: string, { onUpdate, onSuccess }: Options) {
  const workers = navigator.serviceWorker;
  try {
    const registration = await workers.register(address);
    // A version left waiting by an earlier visit fires no "updatefound" now.
    if (registration.waiting) onUpdate(registration);
    registration.addEventListener("updatefound", () => {
      const worker = registration.installing;
      worker?.addEventListener("statechange", () => {
        if (worker.state !== "installed") return;
        // A controller means an older worker already serves this page, so the new one is an
        // update.
        if (workers.controller) {
          console.log(
            `New content is available and will be used when all tabs for this page are closed. See ${ABOUT}`,
          );
          onUpdate(registration);
        } else {
          console.log("Content is cached for offline use.");
          onSuccess(registration);
        }
      });
    });
  } catch (failure) {
    console.error("Error during service worker registration:", failure);
  }
}
