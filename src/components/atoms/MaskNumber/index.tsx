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
  /** What the field shows, the text before the caret as it was typed, and what stood behind that. */
  let last = { value: "", caret: 0, text: "", rest: "" };
  const show = (value: string, caret: number, text = value.slice(0, caret), rest = value.slice(caret)) => {
    last = { value, caret, text, rest };
    return { value, selection: [caret, caret] as const };
  };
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
        const [caret] = selection;
        if (value === last.value) return { value, selection };
        if (value === before.value && caret === 0) return show(read(value) ?? shape(value), 0); // by the screen

        const old = last;
        let [from, to] = before.selection;
        if (value === before.value) {
          // Some keyboards tell only afterwards what they wrote: it is what differs.
          to = old.value.length - value.length + caret;
          for (from = 0; from < Math.min(to, caret) && value[from] === old.value[from]; ) from++;
        }
        const refused = { value: old.value, selection: [from, to] as const };
        const start = old.value.slice(0, from);
        const data = value.slice(from, caret);
        // Decimals that lose their comma would multiply the amount.
        const rest = old.value.slice(from, to).includes(",") ? "" : value.slice(caret);

        if (!data || /^\d/.test(withoutPoints(rest))) {
          const head = value.slice(0, caret);
          const next = shape(head + rest);
          const end = head.includes(",") ? caret : Math.max(0, next.length - rest.length);
          return FITS.test(withoutPoints(next)) ? show(next, end) : refused;
        }

        const goesOn = from === to && from === old.caret;
        let text = (goesOn ? old.text : start) + data;
        if (read(text) === undefined) text = withoutPoints(start) + data;
        const shown = read(text);
        if (!shown) return show(value, caret, text, ""); // as it is, for the screen to refuse it
        if (!FITS.test(withoutPoints(shown))) return refused;
        const tail = goesOn ? old.rest : rest;
        return show(shown.includes(",") ? shown : shown + tail, shown.length, text, tail);
      },
    ],
  };
}

/** The mask of amounts: "1.234.567,89". */
export default /* @__PURE__ */ masked(amount, "decimal");
