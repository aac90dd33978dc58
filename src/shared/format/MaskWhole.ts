import { masked } from "./masks";
import { readNumber } from "./typed";

/** An amount without decimals: those that are pasted go, for their digits would multiply it. */
export const MaskWhole = masked({
  mask: /^\d*$/,
  preprocessors: [
    ({ elementState, data }) => {
      const [whole = ""] = readNumber(data.replace(/[^\d.,]/g, ""))?.split(".") ?? [];
      return { elementState, data: whole };
    },
  ],
});
