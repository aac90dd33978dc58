import { masked } from "./masks";
import { readNumber } from "./typed";

const whole = (text: string) => readNumber(text.replace(/[^\d.,]/g, ""))?.split(".")[0] ?? "";

const NOTHING = { text: "", shown: "" };

/** An amount without decimals: those that are typed or pasted go, for their digits would multiply it. */
export const MaskWhole = masked(() => {
  /** The text with its signs, which the field does not show. */
  let typed = NOTHING;
  return {
    mask: /^\d*$/,
    preprocessors: [
      ({ elementState, data }, action) => {
        const { value, selection } = elementState;
        if (selection[0] < value.length) {
          typed = NOTHING;
          return { elementState, data: whole(data) };
        }
        // Some phone keyboards tell only afterwards what they wrote: it stands in the field already.
        const next = value + data;
        const text = next.startsWith(typed.shown) ? typed.text + next.slice(typed.shown.length) : next;
        // "1.5000" is no amount, but more digits are meant.
        const shown = whole(text) || whole(next);
        typed = { text, shown };
        return action === "insert"
          ? { elementState: { value: "", selection: [0, 0] }, data: shown }
          : { elementState: { value: shown, selection: [shown.length, shown.length] } };
      },
    ],
  };
});
