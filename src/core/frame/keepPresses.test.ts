import { fireEvent } from "@testing-library/react";
import "sandbox/testing";
import { expect, test } from "vitest";

test.each([
  ["both halves of a double click", "#save", "#save", "click", 2, true],
  ["the second half where another button has come", "#save", "#pay", "click", 2, false],
  ["the next press", "#save", "#pay", "click", 1, true],
  ["the key that presses a button", "#save", "#pay", "click", 0, true],
  ["a label and its box", "label", "#tick", "click", 2, true],
  ["the end of a slow press where a list has opened", "#save", "li", "mouseup", 1, false],
  ["the end of a press on an option", "li", "li", "mouseup", 1, true],
] as const)("%s: what has begun on %s reaches %s", (_case, began, ends, type, detail, isHeard) => {
  document.body.innerHTML = `
    <button id="save"></button><button id="pay"></button>
    <label>Habilitado <input id="tick" type="checkbox"></label>
    <li role="option" tabindex="-1"></li>`;
  const at = (place: string) => document.querySelector(place)!;
  let heard = false;
  at(ends).addEventListener(type, () => (heard = true));
  fireEvent.mouseDown(at(began), { detail: 1 });
  fireEvent(at(ends), new MouseEvent(type, { bubbles: true, detail }));
  expect(heard).toBe(isHeard);
});

test.each([
  ["where another button has come", 5, false],
  ["on its neighbour", 40, true],
])(
  "the second of two quick taps %s, on a phone that reports each as a first one",
  (_case, distance, isHeard) => {
    document.body.innerHTML = `<button id="save"></button><button id="pay"></button>`;
    const pay = document.querySelector("#pay")!;
    let heard = false;
    pay.addEventListener("click", () => (heard = true));
    for (const [place, clientX] of [
      [document.querySelector("#save")!, 100],
      [pay, 100 + distance],
    ] as const) {
      fireEvent.pointerDown(place, { pointerType: "touch", clientX });
      fireEvent.mouseDown(place, { detail: 1 });
      fireEvent.click(place, { detail: 1 });
    }
    expect(heard).toBe(isHeard);
  },
);
