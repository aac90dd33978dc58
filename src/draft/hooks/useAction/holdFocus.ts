const isInDialog = (place: EventTarget | null) =>
  Boolean((place as Element | null)?.closest(".MuiModal-root"));

/** From where the focus went into a dialog. */
let opener: Element | null = null;
document.addEventListener("focusout", ({ target, relatedTarget }) => {
  if (isInDialog(relatedTarget) && !isInDialog(target)) opener = target as Element;
});

/** The element, then what stands around it, from the inside out. */
const placesOf = (element: Element | null): HTMLElement[] =>
  element && element !== document.body ? [element as HTMLElement, ...placesOf(element.parentElement)] : [];

/**
 * The returned function gives the focus back to what has it now. Where that has gone with its dialog, or with a list
 * that was read again, the next place takes it, so that the Tab key goes on from there and not from the top of the page.
 */
export function holdFocus() {
  const { activeElement } = document;
  const places = [...placesOf(activeElement), ...(isInDialog(activeElement) ? placesOf(opener) : [])];
  return () =>
    places.some((place) => {
      // `RestingFields` give it back themselves.
      if (place.isConnected && place.closest("[inert]")) return true;
      if (place !== activeElement && place !== opener && !place.hasAttribute("tabindex")) {
        place.tabIndex = -1;
        place.addEventListener("blur", () => place.removeAttribute("tabindex"), { once: true });
      }
      place.focus({ preventScroll: true });
      return document.activeElement === place;
    });
}
