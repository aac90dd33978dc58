import { AppStore } from "../session/AppStore";

/** The script that a page starts with has its content in its name. */
const entryOf = (page: Document) => page.querySelector('script[src*="/assets/index-"]')?.getAttribute("src");

/** Whether a newer version was published, whose files have replaced those of this page. */
async function findNewerVersion() {
  // With a query, the address passes by what the service worker keeps.
  const response = await fetch("/index.html?published", { cache: "no-store" });
  const published = entryOf(new DOMParser().parseFromString(await response.text(), "text/html"));
  return response.ok && Boolean(published) && published !== entryOf(document);
}

async function startAgain() {
  // The worker would serve the old page again.
  await (await navigator.serviceWorker?.getRegistration())?.unregister();
  window.location.reload();
}

let isReplaced = Promise.resolve(false);

// The build tells of every file that a page asks for later and does not get.
window.addEventListener("vite:preloadError", async () => {
  isReplaced = findNewerVersion().catch(() => false);
  if (await isReplaced) AppStore.offerUpdate(startAgain);
});

/** Starts the page again if its files are missing because of a newer version. */
export async function loadNewerVersion() {
  if (await isReplaced) await startAgain();
}

/** What to do about the file that has just failed to arrive. */
export const missingFileAdvice = async () =>
  (await isReplaced)
    ? "Há uma nova versão: salve o que preencheu e atualize a página."
    : "Verifique sua internet e tente novamente.";
