/*
 * Plays sequences of mouse, touch and key events on small hand-made pages and counts which of them
 * reach the listeners of those pages. The cases separate a press that was meant for what is now on
 * the screen from one that began before a button, label or focus changed. Each test replaces the
 * body, and a pointerdown before each one ends what the previous test had begun. The order,
 * detail, position and time of the events are the input, so changing any of them changes the case.
 */
import { fireEvent } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import "sandbox/testing";
import { beforeEach, expect, test } from "vitest";

// Nothing that the last test has pressed or typed counts.
beforeEach(() => void fireEvent.pointerDown(document.body));

// Each row names where the press begins, where it ends, the event that ends it, its click count,
// whether it is heard and, for a pulled press, how far down it ends.
test.each([
  ["both halves of a double click", "#save", "#save", "click", 2, true],
  ["the second half where another button has come", "#save", "#pay", "click", 2, false],
  ["the next press", "#save", "#pay", "click", 1, true],
  ["a label and its box", "label", "#tick", "click", 2, true],
  ["the end of a slow press where a list has opened", "#save", "li", "mouseup", 1, false],
  ["the end of a press on an option", "li", "li", "mouseup", 1, true],
  ["the end of a press that was pulled to an option", "#save", "li", "mouseup", 1, true, 40],
] as const)(
  "%s: what has begun on %s reaches %s",
  (_case, began, ends, type, detail, isHeard, clientY?: number) => {
    document.body.innerHTML = `
    <button id="save"></button><button id="pay"></button>
    <label>Habilitado <input id="tick" type="checkbox"></label>
    <li role="option" tabindex="-1"></li>`;
    const at = (place: string) => document.querySelector(place)!;
    let heard = false;
    at(ends).addEventListener(type, () => (heard = true));
    fireEvent.mouseDown(at(began), { detail: 1 });
    // A click has a second mousedown on its own target. The mouseup rows skip it, so their press
    // is still the one that began elsewhere.
    if (type === "click") fireEvent.mouseDown(at(ends), { detail });
    // Without clientY the event lies at 0, where the press began. The last row ends at 40 and thus
    // has moved, which sets it apart from the slow press that stays in place.
    fireEvent(at(ends), new MouseEvent(type, { bubbles: true, detail, clientY }));
    expect(heard).toBe(isHeard);
  },
);

// The last row keeps its label and differs from the first by its type alone, which is enough to
// drop the second half.
test.each([
  ["both halves of a double click where the button stays what it was", "button", "Próximo", "Próximo", true],
  ["no second half where the button has become another one", "button", "Consultar", "Confirmar", false],
  ["no second half where the first has sent a form", "submit", "Adicionar", "Adicionar", false],
])("%s count", (_case, type, before, after, isHeard) => {
  document.body.innerHTML = `<button type="${type}">${before}</button>`;
  const button = document.querySelector("button")!;
  let clicks = 0;
  // The label changes during the first click, so the second half already meets the new one.
  button.addEventListener("click", () => {
    clicks++;
    button.textContent = after;
  });
  for (const detail of [1, 2]) {
    fireEvent.mouseDown(button, { detail });
    fireEvent.click(button, { detail });
  }
  // The first click counts in each row; the second one makes the difference.
  expect(clicks).toBe(isHeard ? 2 : 1);
});

// The button rests at first and the run of taps begins on the element around it. A number added to
// the label still leaves it the same button, while another word does not.
test.each([
  ["a button that is tapped until it works does", "Iniciar", true],
  ["one that counts down until then does", "Iniciar (1)", true],
  ["one that has become another one meanwhile does not", "Confirmar", false],
])("%s", (_case, label, isHeard) => {
  document.body.innerHTML = `<div><button style="pointer-events: none">Iniciar</button></div>`;
  const button = document.querySelector("button")!;
  let heard = false;
  button.addEventListener("click", () => (heard = true));
  // What rests lets the press through to what surrounds it.
  fireEvent.mouseDown(button.parentElement!, { detail: 1 });
  button.textContent = label;
  for (const type of ["mousedown", "mouseup", "click"]) {
    // A detail of 3 makes this the third tap of a run whose first one landed on the parent.
    fireEvent(button, new MouseEvent(type, { bubbles: true, detail: 3 }));
  }
  expect(heard).toBe(isHeard);
});

// The numbers are the horizontal places of the two touches. From 100 to 105 is the same spot and
// is dropped; from 200 to 240 is far enough to be a tap of its own.
test.each([
  ["a double tap ends where another button has come", "tap", 100, 105, false],
  ["a quick tap follows on the neighbour", "tap", 200, 240, true],
  ["a tap follows a scroll from there", "scroll", 300, 305, true],
])("on a phone that reports each tap as a first one, %s", (_case, first, from, to, isHeard) => {
  document.body.innerHTML = `<button id="save"></button><button id="pay"></button>`;
  const pay = document.querySelector("#pay")!;
  let heard = false;
  pay.addEventListener("click", () => (heard = true));
  // A finger that scrolls sends a pointerdown without the mouse events of a tap, so the touch
  // after it is not the second half of anything.
  const touch = (place: Element, clientX: number, isTap: boolean) => {
    fireEvent.pointerDown(place, { pointerType: "touch", clientX });
    if (!isTap) return;
    // The detail stays 1 for both taps, so it cannot tell a double tap here.
    fireEvent.mouseDown(place, { detail: 1, clientX });
    fireEvent.click(place, { detail: 1, clientX });
  };
  touch(document.querySelector("#save")!, from, first === "tap");
  touch(pay, to, true);
  expect(heard).toBe(isHeard);
});

/** As a phone reports it. */
function tap(place: Element, timeStamp: number, clientX = 0) {
  fireEvent.pointerDown(place, { pointerType: "touch" });
  for (const type of ["mousedown", "click"]) {
    const event = new MouseEvent(type, { bubbles: true, detail: 1, clientX });
    // An event's timeStamp cannot be assigned, so a property of its own covers it. That lets a
    // case place a tap in time without waiting for it. The pointerdown above keeps its real time.
    fireEvent(place, Object.defineProperty(event, "timeStamp", { value: timeStamp }));
  }
}

test("a notice is closed neither by a tap from before nor by an impatient finger, but by whoever has read it", async () => {
  document.body.innerHTML = `<div><div role="alertdialog"></div><button>Ok</button></div>`;
  const ok = document.querySelector("button")!;
  let clicks = 0;
  ok.addEventListener("click", () => clicks++);
  // Lets a frame pass with the notice on the page before the time of its opening is taken.
  await new Promise(requestAnimationFrame);
  const opened = performance.now();
  // Each row holds the time of the tap, its place and the total of clicks after it. The taps at 0
  // are refused, the one before the opening as well as the one 500 ms after it. The tap at 510 ms
  // lies 100 px away and counts, and so does the next one there.
  for (const [madeAt, clientX, heard] of [
    [opened - 100, 0, 0],
    [opened + 500, 0, 0],
    [opened + 510, 100, 1],
    [opened + 1000, 100, 2],
  ] as const) {
    tap(ok, madeAt, clientX);
    expect(clicks).toBe(heard);
  }
});

/**
 * The clock of the rows below, in milliseconds. It starts from performance.now() because the
 * timeStamp of events is measured from the same origin.
 */
let caseStart = performance.now();
// The times count from the first tap, which lands on the element named second. After a tap on
// plain text, taps 500 ms apart never count, however many follow. In the second row 1100 ms lie
// between 500 and 1600, so the later tap counts.
test.each([
  ["a finger that goes on where it has met nothing", "p", "Confirmar", [500, 1000, 1500], 0],
  ["who pauses to read", "p", "Confirmar", [500, 1600], 1],
  ["who first met the text beside a button", "p", "", [500], 1],
  ["who has scrolled meanwhile", "p", "Confirmar", [500], 1, true],
  ["a quick hand that has met a button each time", "#next", "Confirmar", [500, 1000], 2],
] as const)(
  "%s, %s, then %j at %j ms, sends %i times",
  (_case, met, news, times, sent, scrolls?: boolean) => {
    document.body.innerHTML = `<p></p><button id="next"></button><button data-read></button>`;
    const button = document.querySelector("[data-read]")!;
    let clicks = 0;
    button.addEventListener("click", () => clicks++);
    // Long after the last case.
    const start = (caseStart += 10_000);
    tap(document.querySelector(met)!, start);
    button.textContent = news;
    // Browsers send pointercancel when a touch turns into a scroll.
    if (scrolls) fireEvent.pointerCancel(document.body);
    for (const time of times) tap(button, start + time);
    expect(clicks).toBe(sent);
  },
);

// A click made by a key normally has the detail 0, so the second row shows that the detail alone
// does not tell a key from a mouse.
test.each([
  ["a key", 0],
  ["a key in Firefox, which tells the detail of the last click,", 1],
])("%s presses a button also right after a double click elsewhere", (_case, detail) => {
  document.body.innerHTML = `<button id="save"></button><button id="pay"></button>`;
  const [save, pay] = document.querySelectorAll("button");
  let heard = false;
  pay!.addEventListener("click", () => (heard = true));
  // Leaves a double press on the first button as the last thing the mouse has done.
  for (const detail of [1, 2]) fireEvent.mouseDown(save!, { detail });
  // This keydown is what marks the click below as made by a key; without it, the row with detail 1
  // would look like a mouse click.
  fireEvent.keyDown(pay!, { key: "Enter" });
  fireEvent.click(pay!, { detail });
  expect(heard).toBe(true);
});

// The first text is typed into the input, the second after the focus has moved to the button.
// There a blank or Enter would press it, as in " tarde" and at the end of both texts.
test.each([
  ["what is typed into a window that has just opened", "Boa", " tarde{Enter}"],
  ["the next code of a scanner, which meets a window,", "352{Enter}", "419{Enter}"],
])("%s does not press its button, until the text has ended", async (_case, before, after) => {
  document.body.innerHTML = `<input><button>Ok</button>`;
  const user = userEvent.setup();
  const ok = document.querySelector("button")!;
  let clicks = 0;
  ok.addEventListener("click", () => clicks++);
  await user.type(document.querySelector("input")!, before);
  // Stands for a window that opens and takes the focus in the middle of the typing.
  ok.focus();
  await user.keyboard(after);
  expect(clicks).toBe(0);
  // The Enter before this one has ended the text, so this one is a press of its own.
  await user.keyboard("{Enter}");
  expect(clicks).toBe(1);
});

test("who presses a list right after typing elsewhere chooses there by its letters and Enter", async () => {
  document.body.innerHTML = `<input><li tabindex="-1">Tipo</li>`;
  const user = userEvent.setup();
  const list = document.querySelector("li")!;
  await user.type(document.querySelector("input")!, "Natal");
  // The click ends the typing in the input. The letter and Enter that follow belong to the list,
  // although they come just as quickly as the text before.
  await user.click(list);
  let choices = 0;
  list.addEventListener("keydown", ({ key }) => key === "Enter" && choices++);
  await user.keyboard("R{Enter}");
  expect(choices).toBe(1);
});

test.each([
  ["a field that the browser fills in by itself", () => document.querySelector("input")!],
  ["a key that an extension presses on the document", () => document],
])("%s raises no error", (_case, place) => {
  document.body.innerHTML = "<input>";
  // A plain Event has no key, unlike a KeyboardEvent, so whoever reads it gets undefined.
  const press = () => place().dispatchEvent(new Event("keydown", { bubbles: true }));
  expect(press).not.toThrow();
});

test.each([
  ["both count where the button stays what it was", "Próximo", "Próximo", "#first", 2],
  ["one counts where the button has become another one", "Consultar", "Confirmar", "#first", 1],
  ["one counts where the focus has gone to another button by itself", "Pagar", "Pagar", "#next", 1],
])("of two quick Enters, %s", async (_case, before, after, focused, presses) => {
  document.body.innerHTML = `<button id="first">${before}</button><button id="next">Sim</button>`;
  const first = document.querySelector<HTMLElement>("#first")!;
  let clicks = 0;
  // Runs on the first click and changes the label or the focus before the second Enter comes. The
  // rows differ in which of the two changes.
  document.body.onclick = () => {
    clicks++;
    first.textContent = after;
    document.querySelector<HTMLElement>(focused)!.focus();
  };
  first.focus();
  await userEvent.setup().keyboard("{Enter}{Enter}");
  // The handler sits on the body itself, which setting innerHTML does not replace, so it would go
  // on counting in later tests.
  document.body.onclick = null;
  expect(clicks).toBe(presses);
});

test.each([
  ["a menu", `<button aria-haspopup="menu"></button>`, "{Enter}"],
  ["the calendar of a field that is only read", `<input readonly aria-haspopup="dialog">`, " "],
])(
  "%s is chosen from at the pace that opened it, and the next key approves nothing unread",
  async (_case, opener, key) => {
    document.body.innerHTML = `${opener}<li tabindex="-1"></li><button id="yes"></button>`;
    // The steps come in document order: the opener, the option, the button.
    const steps = [...document.body.querySelectorAll<HTMLElement>("[aria-haspopup], li, #yes")];
    let reached = 0;
    steps.forEach((step, index) => {
      // Each key that arrives notes its step and moves the focus to the next one, as a menu or
      // calendar does when it opens and closes.
      step.addEventListener("keydown", () => {
        reached = index + 1;
        steps[reached]?.focus();
      });
    });
    steps[0]!.focus();
    await userEvent.setup().keyboard(key.repeat(4));
    // Of the four keys, the first opens and the second chooses. The other two meet the button and
    // do not reach it.
    expect(reached).toBe(2);
  },
);

test("a question that a row asks is not answered by the second of two quick Enters", async () => {
  document.body.innerHTML = `<table><tr tabindex="0"></tr></table><p role="alertdialog"><button>Sim</button></p>`;
  const row = document.querySelector("tr")!;
  const yes = document.querySelector("button")!;
  // Without preventDefault the first Enter itself could go on to click the button that has just
  // received the focus.
  row.onkeydown = (event) => {
    event.preventDefault();
    yes.focus();
  };
  // The button removes itself when clicked, so its presence at the end shows that no click came.
  yes.onclick = () => yes.remove();
  row.focus();
  await userEvent.setup().keyboard("{Enter}{Enter}");
  expect(yes.isConnected).toBe(true);
});

// The number is how many Enters arrive. A character between two of them makes the second count,
// and a combobox or a textarea gets both, since a repeated Enter has a meaning there.
test.each([
  ["<input>", "{Enter}{Enter}", 1],
  ["<button data-once></button>", "{Enter}{Enter}", 1],
  ["<input>", "{Enter}2{Enter}", 2],
  ["<input role=combobox>", "{Enter}{Enter}", 2],
  ["<textarea></textarea>", "{Enter}{Enter}", 2],
])("in %s, of the keys %j %i count", async (field, keys, count) => {
  document.body.innerHTML = field;
  const target = document.body.firstElementChild as HTMLElement;
  let heard = 0;
  // The "2" is input between the Enters and is left out of the count.
  target.addEventListener("keydown", ({ key }) => {
    if (key !== "2") heard++;
  });
  target.focus();
  await userEvent.setup().keyboard(keys);
  expect(heard).toBe(count);
});

test("blanks scroll a page that is being filled", async () => {
  document.body.innerHTML = "Campanhas";
  let scrolls = 0;
  // The page changes with each blank, yet nothing has the focus that a blank could press, so all
  // three have to arrive.
  document.body.onkeydown = () => {
    scrolls++;
    document.body.append("Natal");
  };
  await userEvent.setup().keyboard("   ");
  document.body.onkeydown = null;
  expect(scrolls).toBe(3);
});
