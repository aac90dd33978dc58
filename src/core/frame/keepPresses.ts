/** What a press is meant for: a control or a row, and elsewhere just what lies there. */
const controlAt = (target: Element) =>
  target.closest("label")?.control ?? target.closest("a, button, input, textarea, tr, [tabindex]") ?? target;

/**
 * A press counts for what it began on, and so does a double click. Meanwhile something else may have come to lie
 * there: a list over its field, a window, the next row.
 */
export function keepPresses() {
  let pressed: Element | undefined;
  const check = (event: MouseEvent) => {
    const control = controlAt(event.target as Element);
    if (event.type === "mousedown" && event.detail < 2) pressed = control;
    // The toolkit chooses an option as soon as the button is released over it.
    const isLate = event.detail > 1 || (event.type === "mouseup" && control.matches("[role=option]"));
    if (!isLate || control === pressed) return;
    event.preventDefault();
    event.stopImmediatePropagation();
  };
  for (const type of ["mousedown", "mouseup", "click"] as const) window.addEventListener(type, check, true);
}
