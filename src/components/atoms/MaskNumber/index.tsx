import type { MaskitoOptions, MaskitoPreprocessor } from "@maskito/core";
import { maskitoNumber } from "@maskito/kit";
import { masked } from "shared/format/masks";

const WHOLE_DIGITS = 9;

/**
 * Some keyboards offer only the point. It is taken for the decimal mark, until a third digit shows that it
 * stood between thousands.
 */
function readPoints(): MaskitoPreprocessor {
  let commaWasPoint = false;
  return ({ elementState, data }, action) => {
    if (action !== "insert") return { elementState, data };
    const { value, selection } = elementState;
    const kept = value.slice(0, selection[0]) + value.slice(selection[1]);
    if (!kept.includes(",") || data === ",") commaWasPoint = data === ".";
    if (data === ".") return { elementState, data: "," };

    const isThirdDigit = /^\d$/.test(data) && selection[0] === value.length && /^[1-9].*,\d\d$/.test(value);
    if (commaWasPoint && isThirdDigit && value.replace(/\D/g, "").length < WHOLE_DIGITS) {
      return { elementState: { value: "", selection: [0, 0] }, data: value.replace(/\D/g, "") + data };
    }
    // "1234.56" comes from a spreadsheet or a program; read as Brazilian it would be a hundredfold.
    return { elementState, data: data.replace(/^(\D*\d+)\.(\d{1,2})\s*$/, "$1,$2") };
  };
}

const refuseTooMany: MaskitoPreprocessor = ({ elementState, data }, action) => {
  const { value, selection } = elementState;
  const result = value.slice(0, selection[0]) + data + value.slice(selection[1]);
  const whole = result.replace(/,.*|\D/g, "");
  return { elementState, data: action === "insert" && whole.length > WHOLE_DIGITS ? "" : data };
};

function amount(): MaskitoOptions {
  const options = maskitoNumber({
    thousandSeparator: ".",
    decimalSeparator: ",",
    maximumFractionDigits: 2,
    min: 0,
  });
  return { ...options, preprocessors: [readPoints(), refuseTooMany, ...options.preprocessors] };
}

/** The mask of amounts: "1.234.567,89". */
export default /* @__PURE__ */ masked(amount, "decimal");
