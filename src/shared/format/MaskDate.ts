import type { MaskitoOptions } from "@maskito/core";
import { digits, masked } from "./masks";

/** "1/4/" is "01/04/". */
const padded = (text: string) =>
  text.replace(/(^|\D)(\d)(?=[/.:-])/g, (_, before, digit) => `${before}0${digit}`);

/** Keeps to the digits that were typed: whoever reads the text refuses a day that does not exist. */
const date = (pattern: string): MaskitoOptions => ({
  ...digits(pattern),
  preprocessors: [
    ({ elementState, data }) => {
      const { value, selection } = elementState;
      const text = value + data;
      if (!data || selection[0] < value.length || padded(text) === text) return { elementState, data };
      return { elementState: { value: "", selection: [0, 0] }, data: padded(text) };
    },
  ],
});

export const MaskDate = /* @__PURE__ */ masked(/* @__PURE__ */ date("##/##/####"));
export const MaskDateTime = /* @__PURE__ */ masked(/* @__PURE__ */ date("##/##/#### ##:##"));
