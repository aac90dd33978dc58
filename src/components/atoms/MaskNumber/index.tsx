import type { MaskitoOptions } from "@maskito/core";
import { masked } from "shared/format/masks";
import { readNumber } from "shared/format/typed";

const FITS = /^\d{0,9}(,\d*)?$/;
const withoutPoints = (text: string) => text.replaceAll(".", "");

/** "01234567,891" is "1.234.567,89". */
function shape(text: string) {
  const [whole = "", ...fractions] = withoutPoints(text).split(",");
  const digits = whole.replace(/^0+(?=\d)/, "") || (fractions.length > 0 ? "0" : "");
  const cents = fractions.map((fraction) => fraction.slice(0, 2));
  return [digits.replace(/\B(?=(\d{3})+$)/g, "."), ...cents].join(",");
}

/** The same for any way to write an amount; undefined for a text that may mean several. */
function read(text: string) {
  const number = readNumber(text);
  if (number === undefined) return undefined;
  const isOpen = /[.,]$/.test(text) && !number?.includes(".");
  return shape((number ?? "").replace(".", ",") + (isOpen ? "," : ""));
}

/**
 * The points between thousands are the mask's own. An amount is read with those that the user types, so
 * "25.00" has decimals until a further "0" turns it into thousands.
 */
function amount(): MaskitoOptions {
  /** The text before the caret as it was typed, what stood behind it, and what the field shows for both. */
  let typed = { text: "", rest: "", value: "", caret: 0 };
  return {
    mask: /^[\d.,]*$/,
    preprocessors: [
      ({ elementState, data }, action) => {
        const { value, selection } = elementState;
        const [from, to] = selection;
        if (action === "insert") return { elementState, data: data.replace(/[^\d.,]/g, "") };
        if (action === "validation" || value.slice(from, to) !== ".") return { elementState, data };
        // The point would come back: the digit beyond it goes.
        const isForward = action === "deleteForward";
        return { elementState: { value, selection: isForward ? [from, to + 1] : [from - 1, to] }, data };
      },
    ],
    postprocessors: [
      ({ value, selection }, before) => {
        if (value === typed.value) return { value, selection };
        // Set by the screen, or by a keyboard that tells only afterwards what it wrote.
        if (value === before.value) return { value: read(value) ?? shape(value), selection };

        const [from, to] = before.selection;
        const [caret] = selection;
        const start = before.value.slice(0, from);
        const data = value.slice(from, caret);
        // Decimals that lose their comma would multiply the amount.
        const rest = before.value.slice(from, to).includes(",") ? "" : value.slice(caret);

        if (!data || /^\d/.test(withoutPoints(rest))) {
          const head = value.slice(0, caret);
          const next = shape(head + rest);
          const end = head.includes(",") ? caret : Math.max(0, next.length - rest.length);
          return FITS.test(withoutPoints(next)) ? { value: next, selection: [end, end] } : before;
        }

        const goesOn = from === to && from === typed.caret && before.value === typed.value;
        const tail = goesOn ? typed.rest : rest;
        let text = (goesOn ? typed.text : start) + data;
        if (read(text) === undefined) text = withoutPoints(start) + data;
        const shown = read(text);
        if (shown && !FITS.test(withoutPoints(shown))) return before;
        typed = shown
          ? { text, rest: tail, value: shown.includes(",") ? shown : shown + tail, caret: shown.length }
          : { text, rest: "", value, caret }; // Stands as it is, for the screen to refuse it.
        return { value: typed.value, selection: [typed.caret, typed.caret] };
      },
    ],
  };
}

/** The mask of amounts: "1.234.567,89". */
export default /* @__PURE__ */ masked(amount, "decimal");
