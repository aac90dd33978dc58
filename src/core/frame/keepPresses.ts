/** What a press is meant for: a control or a row, and elsewhere just what lies there. */
const controlAt = (target: Element) =>
  target.closest("label")?.control ?? target.closest("a, button, input, textarea, tr, [tabindex]") ?? target;

/** By their time, in ms, and their places, in pixels. */
const isDoubleTap = (first: MouseEvent | undefined, second: MouseEvent) =>
  first !== undefined &&
  second.timeStamp - first.timeStamp < 400 &&
  Math.hypot(second.clientX - first.clientX, second.clientY - first.clientY) < 24;

/** That of a calendar, for one, is only read: a key opens the calendar. */
const TEXT_FIELD = "textarea, [contenteditable=true], input:not([type=checkbox], [type=radio], [readonly])";
/** Anywhere else a blank scrolls, while the text there may still be growing. */
const PRESSED_BY_KEYS = `${TEXT_FIELD}, a, button, input, tr, li, [role=button], [role=combobox]`;

/** What sends or adds does so once: a quick answer has come by the second press, and emptied its fields. */
const PRESSED_ONCE = "[type=submit], [data-once]";

const labelOf = (control: Element) => {
  if (control.matches(TEXT_FIELD)) return "";
  const label = control.getAttribute("aria-label") ?? control.textContent;
  // What surrounds a resting button may count down the seconds until it works.
  return control.matches("a, button") ? label : label.replace(/[\W\d]/g, "");
};

/** What the hands are at: what follows at once counts as long as that is there, and says the same. */
function watchHands() {
  let control: Element | undefined;
  let label: string | undefined;
  return {
    begin: (next: Element) => {
      control = next;
      label = labelOf(next);
    },
    isOn: (next: Element) => control === next,
    isMeant: (next: Element) => control?.contains(next) && labelOf(control) === label,
  };
}

/** Notices and questions open by themselves, at the end of the document. */
function watchNotices() {
  let newest: Element | undefined;
  let openedAt = 0;
  const watch = (changes: MutationRecord[]) => {
    for (const added of changes.flatMap(({ addedNodes }) => [...addedNodes])) {
      if (!(added instanceof Element && added.querySelector("[role=alertdialog]"))) continue;
      newest = added;
      openedAt = performance.now();
    }
  };
  new MutationObserver(watch).observe(document.body, { childList: true });
  /** Nobody reads one and taps it in so short a time. A busy phone even hands on taps from before. */
  return ({ target, timeStamp }: Event) => timeStamp - openedAt < 300 && !!newest?.contains(target as Node);
}

function swallow(event: Event) {
  event.preventDefault();
  event.stopImmediatePropagation();
}

/**
 * Keys press what has the focus, which may have moved by itself. The blank or the Enter that belongs to a text must not
 * press the button of a window that has opened meanwhile, nor a second, impatient Enter what the first has led to.
 */
function keepKeys() {
  let typedAt = -Infinity;
  let last: KeyboardEvent | undefined;
  let isOpening = false;
  const hands = watchHands();
  const check = (event: KeyboardEvent) => {
    const { key, repeat, target, timeStamp } = event;
    // Extensions of the browser press keys on the document itself.
    if (!(target instanceof Element)) return;
    const isInText = target.matches(TEXT_FIELD);
    const isPress = (key === "Enter" || (key === " " && !isInText)) && target.matches(PRESSED_BY_KEYS);
    const isTyped = !isInText && timeStamp - typedAt < 1000;
    // A row only shows what is behind it, and a menu what there is to choose: practised hands go straight on. But a
    // question has to be read.
    const goesOn = isOpening && !target.closest("[role=alertdialog]");
    const isQuick = last !== undefined && key === last.key && timeStamp - last.timeStamp < 400;
    const isSecond = repeat || (isQuick && !goesOn);
    if (!isSecond) hands.begin(target);
    // In a list the first one chooses.
    const isSent =
      isSecond && (isInText ? target.matches("input:not([role=combobox])") : target.closest(PRESSED_ONCE));
    if (isPress && (isTyped || isSent || !hands.isMeant(target))) swallow(event);
    last = event;
    isOpening = !event.defaultPrevented && target.matches("tr, [aria-haspopup]");
    // No button is pressed by a letter or a digit: that begins a text, such as the next code of a scanner.
    const isOfText = isInText || isTyped || (key !== " " && target.matches("button, a:not([role])"));
    // Tab and Enter end a text: the next key is meant for what has the focus then. And where the browser fills in a field
    // by itself, it tells of a key without a name.
    typedAt = isOfText && /^(.|Backspace)$/.test(key) ? timeStamp : -Infinity;
  };
  window.addEventListener("keydown", check, true);
  // After a press of the pointer all keys are meant: they may choose out of a list that it has opened.
  const forget = () => {
    typedAt = -Infinity;
    last = undefined;
  };
  window.addEventListener("pointerdown", forget, true);
}

/**
 * A press counts for what it began on, and so does a double click. Meanwhile something else may have come to lie
 * there: a list over its field, a window, the next row. Or the same button has become another one, as its label tells.
 */
export function keepPresses() {
  const hands = watchHands();
  const isUnread = watchNotices();
  let last: MouseEvent | undefined;
  let isTouch = false;
  let isSecond = false;
  const check = (event: MouseEvent) => {
    // A button may be released outside of the window.
    if (!(event.target instanceof Element)) return;
    const control = controlAt(event.target);
    if (event.type === "mousedown") {
      // Phones may report each tap as a first one.
      isSecond = event.detail > 1 || (isTouch && (isDoubleTap(last, event) || isUnread(event)));
      last = event;
      if (!isSecond) hands.begin(control);
    }
    // The toolkit chooses an option as soon as the button is released over it.
    const isLate = isSecond || (event.type === "mouseup" && control.matches("[role=option]"));
    const isSent = isSecond && hands.isOn(control) && control.closest(PRESSED_ONCE);
    // Keys and scripts press too, with a detail of 0. And who taps a resting button meets what surrounds it, until
    // it works.
    if (isLate && event.detail !== 0 && (isSent || !hands.isMeant(control))) swallow(event);
  };
  keepKeys();
  window.addEventListener("pointerdown", (event) => (isTouch = event.pointerType === "touch"), true);
  // In Firefox, Enter presses a link with the detail of the last click.
  window.addEventListener("keydown", () => (isSecond = false), true);
  for (const type of ["mousedown", "mouseup", "click"] as const) window.addEventListener(type, check, true);
}
