import type { MaskitoOptions } from "@maskito/core";
import { maskitoNumber } from "@maskito/kit";
import { masked } from "shared/format/masks";

const WHOLE_DIGITS = 9;

function amount(): MaskitoOptions {
  const options = maskitoNumber({
    thousandSeparator: ".",
    decimalSeparator: ",",
    maximumFractionDigits: 2,
    min: 0,
  });
  const refuseTooMany: typeof options.preprocessors = [
    ({ elementState, data }, action) => {
      const { value, selection } = elementState;
      // "1234.56" comes from a spreadsheet or a program; read as Brazilian it would be a hundredfold.
      const inserted = data.replace(/^(\d+)\.(\d{1,2})$/, "$1,$2");
      const result = value.slice(0, selection[0]) + inserted + value.slice(selection[1]);
      const whole = result.split(",")[0]!.replace(/\D/g, "");
      return { elementState, data: action === "insert" && whole.length > WHOLE_DIGITS ? "" : inserted };
    },
  ];
  return { ...options, preprocessors: [...refuseTooMany, ...options.preprocessors] };
}

/** The mask of amounts: "1.234.567,89". */
export default /* @__PURE__ */ masked(/* @__PURE__ */ amount(), "decimal");
