import { maskitoWithPlaceholder } from "@maskito/kit";
import { digits, masked } from "shared/format/masks";

export const EMPTY_CEP = "_____-___";

/** A browser that knows the card may fill in "07/2029". */
const shortYear = (text: string) => text.replace(/^(\d\d\/)20(\d\d)$/, "$1$2");

export const MaskCardNumber = /* @__PURE__ */ masked(
  /* @__PURE__ */ digits("#### #### #### ####"),
  "numeric",
);
export const MaskCardExpiry = /* @__PURE__ */ masked(
  () => ({
    ...digits("##/##"),
    preprocessors: [
      ({ elementState, data }) => ({
        elementState: { ...elementState, value: shortYear(elementState.value) },
        data: shortYear(data),
      }),
    ],
  }),
  "numeric",
);
export const MaskCardCode = /* @__PURE__ */ masked(/* @__PURE__ */ digits("###"), "numeric");
/** Shows the positions that are still open while it is typed. */
export const MaskCepWithGaps = /* @__PURE__ */ masked(() => ({
  ...digits("#####-###"),
  ...maskitoWithPlaceholder(EMPTY_CEP, true),
}));
