import { masked } from "./masks";
import { readNumber } from "./typed";

const whole = (text: string) => readNumber(text.replace(/[^\d.,]/g, ""))?.split(".")[0] ?? "";

/** An amount without decimals: those that are typed or pasted go, for their digits would multiply it. */
export const MaskWhole = masked(() => {
  /** The text with its signs, which the field does not show. */
  let typed = { text: "", shown: "" };
  return {
    mask: /^\d*$/,
    preprocessors: [
      ({ elementState, data }, action) => {
        const { value, selection } = elementState;
        if (action !== "insert" || selection[0] < value.length) return { elementState, data: whole(data) };
        const text = (value === typed.shown ? typed.text : value) + data;
        // "1.5000" is no amount, but more digits are meant.
        typed = { text, shown: whole(text) || whole(value + data) };
        return { elementState: { value: "", selection: [0, 0] }, data: typed.shown };
      },
    ],
  };
});
