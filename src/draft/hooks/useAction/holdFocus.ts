const dialogOf = (place: EventTarget | null) => (place as Element | null)?.closest(".MuiModal-root");

/** Where the focus was before it went into each dialog. */
const openers = new WeakMap<Element, HTMLElement>();
document.addEventListener("focusout", ({ target, relatedTarget }) => {
  const place = target as HTMLElement;
  const dialog = dialogOf(relatedTarget);
  // A dialog stands later in the document than what has opened it. Focus that comes from further down only returns from
  // another dialog.
  const isOpener = dialog && place.compareDocumentPosition(dialog) === Node.DOCUMENT_POSITION_FOLLOWING;
  if (isOpener) openers.set(dialog, place);
});

/** The element, then what stands around it, from the inside out; around a dialog, what has opened it. */
function placesOf(element: HTMLElement | null | undefined): HTMLElement[] {
  if (!element || element === document.body) return [];
  return [element, ...placesOf(openers.get(element) ?? element.parentElement)];
}

/**
 * The returned function gives the focus back to what has it now. Where that has gone with its dialog, or with a list
 * that was read again, the next place takes it, so that the Tab key goes on from there and not from the top of the page.
 */
export function holdFocus() {
  const places = placesOf(document.activeElement as HTMLElement);
  return () =>
    places.some((place) => {
      // `RestingFields` give it back themselves, which a closing dialog does not.
      if (place.isConnected && place.closest("[inert]:not(.MuiModal-root)")) return true;
      if (place.tabIndex < 0 && !place.hasAttribute("tabindex")) {
        place.tabIndex = -1;
        place.addEventListener("blur", () => place.removeAttribute("tabindex"), { once: true });
      }
      place.focus({ preventScroll: true });
      return document.activeElement === place;
    });
}
