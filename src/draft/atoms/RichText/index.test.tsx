/*
 * Checks what `RichText` keeps, drops and rewrites in HTML written by users. `draw` renders a text
 * and returns its root element, whose content, style or links are then examined. Font sizes are
 * tested on the static markup of `readMarkup` instead.
 */
import { render } from "@testing-library/react";
import { renderToStaticMarkup } from "react-dom/server";
import { expect, it, vi } from "vitest";
import RichText from ".";
import { readMarkup } from "./readMarkup";

/**
 * The text must not be empty, as `RichText` then draws nothing and there is no element to return.
 */
const draw = (html: string) => render(<RichText>{html}</RichText>).container.firstElementChild!;

// `position` goes because only the listed style properties are copied to the new element.
it("keeps formatting, line breaks and links, which open outside", () => {
  const text = draw(
    '<p style="color: red; position: fixed">Venda <b>mais</b><br>e <a href="https://example.com/a">leia</a></p>',
  );
  expect(text.innerHTML).toBe(
    '<p style="color: red;">Venda <b>mais</b><br>e <a href="https://example.com/a" target="_blank" rel="noopener noreferrer">leia</a></p>',
  );
});

// The text in front shows that dropping an element leaves its surroundings alone. A script goes
// with its content, while a form loses only its tag and keeps "nome ". The URL parser removes the
// line break within "java\nscript", so the link is recognised by its scheme and loses its `href`.
it.each([
  ["<script>alert(1)</script>", ""],
  ["<style>body { display: none }</style>", ""],
  ['<img src="x" onerror="alert(1)">', ""],
  ['<b onclick="alert(1)" id="root" class="app">b</b>', "<b>b</b>"],
  ['<a href="java\nscript:alert(1)">a</a>', "<a>a</a>"],
  ['<form action="https://example.com">nome <input name="senha"></form>', "nome "],
  ['<svg><a href="javascript:alert(1)"><text>x</text></a></svg>', ""],
  ["<b>&lt;script&gt;</b>", "<b>&lt;script&gt;</b>"],
])("drops what is active: %s", (html, kept) => {
  expect(draw(`Oi ${html}`).innerHTML).toBe(`Oi ${kept}`);
});

it("shows what cannot be read as plain text", () => {
  // A browser gives the field in place of the form's children.
  vi.spyOn(DOMParser.prototype, "parseFromString").mockReturnValueOnce({
    body: { childNodes: {} },
  } as Document);
  // Spreading the mocked `childNodes` throws, since a plain object cannot be iterated. The
  // fallback then puts a space in place of each tag, which is why the text is trimmed.
  expect(draw('<form><input name="childNodes">Aviso</form>').textContent.trim()).toBe("Aviso");
});

it.each([
  ["900px", "min(900px, 40px)"],
  ["larger", "min(1.2em, 40px)"],
])("keeps letters of %s to a size that fits a page", (size, drawn) => {
  expect(renderToStaticMarkup(readMarkup(`<b style="font-size: ${size}">Oi</b>`))).toContain(drawn);
});

// The click lands on the link and bubbles to the root, whose handler hands the address to the
// shell.
it("hands links to the phone shell", () => {
  const opened: string[] = [];
  window.phoneShell = { openPage: (url) => opened.push(url) };
  draw('<a href="https://example.com/a"><b>leia</b></a>').querySelector("a")!.click();
  expect(opened).toEqual(["https://example.com/a"]);
  window.phoneShell = undefined;
});

// The first text has a "<" but no letter after it, so it counts as typed and keeps its lines, even
// though its "&" sends it through the parser.
it.each([
  ["Compre & ganhe\naté < 10 unidades", true],
  ["<p>Compre</p>\n<p>e ganhe</p>", false],
])("keeps the typed lines of %j: %s", (text, keepsLines) => {
  expect(getComputedStyle(draw(text)).whiteSpace === "pre-line").toBe(keepsLines);
});
