import { maskitoDate } from "@maskito/kit";
import { masked } from "./masks";

export const MaskDate = /* @__PURE__ */ masked(
  /* @__PURE__ */ maskitoDate({ mode: "dd/mm/yyyy", separator: "/" }),
);
