/** What a press is meant for: a control or a row, and elsewhere just what lies there. */
const controlAt = (target: Element) =>
  target.closest("label")?.control ?? target.closest("a, button, input, textarea, tr, [tabindex]") ?? target;

/** By their time, in ms, and their places, in pixels. */
const isDoubleTap = (first: MouseEvent | undefined, second: MouseEvent) =>
  first !== undefined &&
  second.timeStamp - first.timeStamp < 400 &&
  Math.hypot(second.clientX - first.clientX, second.clientY - first.clientY) < 24;

/**
 * A press counts for what it began on, and so does a double click. Meanwhile something else may have come to lie
 * there: a list over its field, a window, the next row.
 */
export function keepPresses() {
  let pressed: Element | undefined;
  let last: MouseEvent | undefined;
  let isTouch = false;
  let isSecond = false;
  const check = (event: MouseEvent) => {
    const control = controlAt(event.target as Element);
    if (event.type === "mousedown") {
      // Phones may report each tap as a first one.
      isSecond = event.detail > 1 || (isTouch && isDoubleTap(last, event));
      last = event;
      if (!isSecond) pressed = control;
    }
    // The toolkit chooses an option as soon as the button is released over it.
    const isLate = isSecond || (event.type === "mouseup" && control.matches("[role=option]"));
    // Keys and scripts press too, with a detail of 0.
    if (!isLate || event.detail === 0 || control === pressed) return;
    event.preventDefault();
    event.stopImmediatePropagation();
  };
  window.addEventListener("pointerdown", (event) => (isTouch = event.pointerType === "touch"), true);
  for (const type of ["mousedown", "mouseup", "click"] as const) window.addEventListener(type, check, true);
}
