/** The script that a page starts with has its content in its name. */
const entryOf = (page: Document) => page.querySelector("script[type=module][src]")?.getAttribute("src");

/** Starts the page again if a newer version was published, whose files have replaced those of this one. */
export async function loadNewerVersion() {
  // With a query, the address passes by what the service worker keeps.
  const response = await fetch("/index.html?published", { cache: "no-store" });
  const published = entryOf(new DOMParser().parseFromString(await response.text(), "text/html"));
  if (!response.ok || !published || published === entryOf(document)) return;
  // The worker would serve the old page again.
  await (await navigator.serviceWorker?.getRegistration())?.unregister();
  window.location.reload();
}
