/** What a press is meant for: a control or a row, and elsewhere just what lies there. */
const controlAt = (target: Element) =>
  target.closest("label")?.control ?? target.closest("a, button, input, textarea, tr, [tabindex]") ?? target;

/** By pixels: a finger is not exact. */
const isSamePlace = (first: MouseEvent | undefined, second: MouseEvent): first is MouseEvent =>
  first !== undefined && Math.hypot(second.clientX - first.clientX, second.clientY - first.clientY) < 24;

const isAt = (element: Element, { clientX: x, clientY: y }: MouseEvent, margin = 0) => {
  const { left, right, top, bottom } = element.getBoundingClientRect();
  return left - margin <= x && x <= right + margin && top - margin <= y && y <= bottom + margin;
};

const isTappedAgain = (first: MouseEvent | undefined, second: MouseEvent, time: number) =>
  isSamePlace(first, second) && second.timeStamp - first.timeStamp < time;

/** Where texts are typed. A field that is only read, such as that of a calendar, is pressed by keys like a button. */
const TEXT_FIELD = "textarea, [contenteditable=true], input:not([type=checkbox], [type=radio], [readonly])";
/** What answers to Enter or a blank. Elsewhere a blank scrolls the page, and may always do so. */
const PRESSED_BY_KEYS = `${TEXT_FIELD}, a, button, input, tr, li, [role=button], [role=combobox]`;

/** What sends or adds something: a quick answer may have emptied its fields before the second press. */
const PRESSED_ONCE = "[type=submit], [data-once]";
/** What sends or answers something that was shown or asked just before. */
const TO_BE_READ = "button:is([type=submit], [data-once], [data-read], [data-read] *, [role=alertdialog] *)";

const labelOf = (control: Element) => {
  // What is typed there is no label.
  if (control.matches(TEXT_FIELD)) return "";
  const label = control.getAttribute("aria-label") ?? control.textContent;
  // What surrounds a resting button may count down the seconds until it works.
  return control.matches("a, button") ? label : label.replace(/[\W\d]/g, "");
};

/** Keeps what a first press began on. A second one is meant for that, as long as it is there and says the same. */
function trackPress() {
  let control: Element | undefined;
  let label: string | undefined;
  return {
    begin: (next: Element) => {
      control = next;
      label = labelOf(next);
    },
    beganOn: (next: Element) => control === next,
    /** Also when a list covers it by now. */
    isOver: (event: MouseEvent) => control !== undefined && isAt(control, event),
    isMeantFor: (next: Element) => control?.contains(next) && labelOf(control) === label,
  };
}

/** The buttons beside a tap, with what they say. Some count down the seconds until they work. */
const buttonsBy = (tap: MouseEvent) =>
  new Map<Element, string>(
    Array.from(document.querySelectorAll("button"))
      .filter((button) => isAt(button, tap, 24))
      .map((button) => [button, wordsOf(button)]),
  );
const wordsOf = (button: Element) => button.textContent.replace(/\d/g, "");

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
  /** Nobody reads one and taps it in so short a `time`. A busy phone even hands on taps from before. */
  return ({ target, timeStamp }: Event, time: number) =>
    timeStamp - openedAt < time && !!newest?.contains(target as Node);
}

function swallow(event: Event) {
  event.preventDefault();
  event.stopImmediatePropagation();
}

/** Notices where a text goes on although its field has lost the focus, such as to a window that has just opened. */
function watchTyping() {
  let typedAt = -Infinity;
  return {
    /** Has to hear of every key. */
    isStray: ({ key, timeStamp }: KeyboardEvent, target: Element) => {
      const isInText = target.matches(TEXT_FIELD);
      const isStray = !isInText && timeStamp - typedAt < 1000;
      // No button is pressed by a letter or a digit: that begins a text, such as the next code of a scanner.
      const isOfText = isInText || isStray || (key !== " " && target.matches("button, a:not([role])"));
      // Tab and Enter end a text: the next key is meant for what has the focus then. And where the browser fills in a
      // field by itself, it tells of a key without a name.
      typedAt = isOfText && /^(.|Backspace)$/.test(key) ? timeStamp : -Infinity;
      return isStray;
    },
    end: () => {
      typedAt = -Infinity;
    },
  };
}

/**
 * Keys press what has the focus, which may have moved by itself. The blank or the Enter that belongs to a text must not
 * press the button of a window that has opened meanwhile, nor a second, impatient Enter what the first has led to.
 */
function keepKeys() {
  const press = trackPress();
  const typing = watchTyping();
  let last: KeyboardEvent | undefined;
  let hasOpened = false;
  const check = (event: KeyboardEvent) => {
    const { key, repeat, target, timeStamp } = event;
    // Extensions of the browser press keys on the document itself.
    if (!(target instanceof Element)) return;
    const isInText = target.matches(TEXT_FIELD);
    const isPress = (key === "Enter" || (key === " " && !isInText)) && target.matches(PRESSED_BY_KEYS);
    const isStray = typing.isStray(event, target);

    const isQuick = last !== undefined && key === last.key && timeStamp - last.timeStamp < 400;
    // A row only shows what is behind it, and a menu what there is to choose: practised hands go straight on there. But
    // a question has to be read.
    const isNextStep = hasOpened && !target.closest("[role=alertdialog]");
    const isSecond = repeat || (isQuick && !isNextStep);
    if (!isSecond) press.begin(target);
    // Enter sends or adds what was typed into a field, unless that has a list: there the first Enter chooses.
    const isOnce = isInText ? target.matches("input:not([role=combobox])") : target.closest(PRESSED_ONCE);
    const isTooMuch = isSecond && (isOnce || !press.isMeantFor(target));

    if (isPress && (isStray || isTooMuch)) swallow(event);
    last = event;
    hasOpened = !event.defaultPrevented && target.matches("tr, [aria-haspopup]");
  };
  window.addEventListener("keydown", check, true);
  // After a press of the pointer all keys are meant: they may choose out of a list that it has opened.
  const forget = () => {
    typing.end();
    last = undefined;
  };
  window.addEventListener("pointerdown", forget, true);
}

/**
 * A press counts for what it began on, and so does a double click. Meanwhile something else may have come to lie
 * there: a list over its field, a window, the next row. Or the same button has become another one, as its label tells.
 */
export function keepPresses() {
  const press = trackPress();
  const isUnread = watchNotices();
  let last: MouseEvent | undefined;
  let isTouch = false;
  /** By the last tap, if that has met nothing. */
  let offered: ReturnType<typeof buttonsBy> | undefined;
  let isSecond = false;
  const check = (event: MouseEvent) => {
    // A button may be released outside of the window.
    if (!(event.target instanceof Element)) return;
    const control = controlAt(event.target);
    if (event.type === "mousedown") {
      // An impatient finger goes on tapping in the same place.
      const readingTime = isSamePlace(last, event) ? 700 : 300;
      // On a slow line a tap meets nothing, such as a resting button. Those that go on in its place belong to it: they
      // must not send or answer what has come to lie there.
      const isUnseen =
        offered !== undefined &&
        isTappedAgain(last, event, 1000) &&
        control.matches(TO_BE_READ) &&
        offered.get(control) !== wordsOf(control);
      if (!isUnseen) offered = control.matches(PRESSED_BY_KEYS) ? undefined : buttonsBy(event);
      // Phones may report each tap as a first one.
      const isAgain = isUnseen || isTappedAgain(last, event, 400) || isUnread(event, readingTime);
      isSecond = event.detail > 1 || (isTouch && isAgain);
      last = event;
      if (!isSecond) press.begin(control);
    }
    // The toolkit chooses an option as soon as the button is released over it. Whoever has pulled to one means it; but a
    // list may just have covered its field.
    const isLate =
      isSecond || (event.type === "mouseup" && control.matches("[role=option]") && press.isOver(event));
    // Who taps a resting button meets what surrounds it: the first tap that meets the button itself counts.
    const isSent = isSecond && press.beganOn(control) && control.closest(PRESSED_ONCE);
    // Keys and scripts press too, with a detail of 0.
    if (isLate && event.detail !== 0 && (isSent || !press.isMeantFor(control))) swallow(event);
  };
  keepKeys();
  window.addEventListener("pointerdown", (event) => (isTouch = event.pointerType === "touch"), true);
  // A finger that has scrolled taps anew.
  window.addEventListener("pointercancel", () => (last = undefined), true);
  // In Firefox, Enter presses a link with the detail of the last click.
  window.addEventListener("keydown", () => (isSecond = false), true);
  for (const type of ["mousedown", "mouseup", "click"] as const) window.addEventListener(type, check, true);
}
