import { type MaskitoOptions, maskitoTransform } from "@maskito/core";
import { useMaskito } from "@maskito/react";
import { useForkRef } from "@mui/material";
import { type ComponentProps, type InputEvent, useState } from "react";

/** A full field takes no further character between the others, as with `maxlength`: the last one would be lost. */
export const keepsEnd = (options: MaskitoOptions): MaskitoOptions => ({
  ...options,
  preprocessors: [
    ...(options.preprocessors ?? []),
    ({ elementState, data }) => {
      const { value, selection } = elementState;
      const [from, to] = selection;
      const mask = typeof options.mask === "function" ? options.mask(elementState) : options.mask;
      const isTyped = from === to && from < value.length && data.length < 2;
      const hasGaps = value.endsWith("_");
      const excess = Array.isArray(mask) ? value.length + data.length - mask.length : 0;
      // Some phone keyboards tell only afterwards what they wrote: it stands before the caret already.
      const caret = from + data.length - excess;
      if (!isTyped || hasGaps || excess <= 0 || caret < 0) return { elementState, data };
      const kept = value.slice(0, caret) + value.slice(from);
      return { elementState: { value: kept, selection: [caret, caret] }, data: "" };
    },
  ],
});

/**
 * An input that shapes what is typed into it: the `mask` of a text field of the kit. A mask that remembers
 * something is given as a function, so that each input gets its own.
 */
export function masked(
  mask: MaskitoOptions | (() => MaskitoOptions),
  inputMode: ComponentProps<"input">["inputMode"] = "tel",
  rows = 1,
) {
  // Both take the same properties of a text field.
  const Element = (rows > 1 ? "textarea" : "input") as "input";
  const shape = rows > 1 && { rows, style: { height: "auto", resize: "none" } as const };
  return function MaskedInput({ ref, value, onInput, ...others }: ComponentProps<"input">) {
    const [options] = useState(() => keepsEnd(typeof mask === "function" ? mask() : mask));
    const attach = useForkRef(useMaskito({ options }), ref);
    const [typed, setTyped] = useState<string>();
    const handleInput = (event: InputEvent<HTMLInputElement>) => {
      setTyped(event.currentTarget.value);
      onInput?.(event);
    };
    // A value that the screen sets, such as stored digits, is shown as if it had been typed. A word that is
    // still being typed stays as it is: phone keyboards would write it a second time.
    const text = typeof value === "number" ? String(value).replace(".", ",") : String(value ?? "");
    const shown = value === undefined || value === typed ? value : maskitoTransform(text, options);
    const props = {
      ...others,
      inputMode: others.inputMode ?? inputMode,
      ...shape,
      value: shown,
      ref: attach,
      onInput: handleInput,
    };
    return <Element {...props} />;
  };
}

const characters = (pattern: string) =>
  Array.from(pattern, (character) => ({ "#": /\d/, "*": /[1-9]/, "@": /[\dA-Z]/ })[character] ?? character);

/** "#" stands for a digit, "*" for one above 0 and "@" for a digit or a capital; the mask writes everything else. */
export const digits = (pattern: string): MaskitoOptions => ({ mask: characters(pattern) });

/** Address books put the country and the area in front of a number: what is too long loses its start. */
function phone(area = ""): MaskitoOptions {
  const cut = (text: string, most: number) => {
    const number = text.replace(/\D/g, "");
    if (number.length <= most) return text;
    const whole = number.slice(-11);
    // The area beside the field is left out. Another one stays in sight: it is why the screen refuses the number.
    return area && whole.startsWith(area) ? whole.slice(area.length) : `(${whole}`;
  };
  // One digit too many is a slip of the thumb at the end.
  const most = area ? 10 : 12;
  return {
    mask: ({ value }) => characters(area && !value.includes("(") ? "#####-####" : "(*#) #####-####"),
    preprocessors: [
      ({ elementState, data }, action) =>
        action === "validation"
          ? { elementState: { ...elementState, value: cut(elementState.value, most) }, data }
          : { elementState, data: cut(data, area ? 9 : most) },
    ],
  };
}

const phoneMasks = /* @__PURE__ */ new Map<string, ReturnType<typeof masked>>();

/** For a phone whose area code stands beside the field; without one it is typed with its own. */
export function phoneMask(ddd?: string | number | null) {
  if (!ddd) return PhoneMaskInput;
  const area = String(ddd);
  const mask = phoneMasks.get(area) ?? masked(phone(area));
  phoneMasks.set(area, mask);
  return mask;
}

type Change = (text: string) => string;

/**
 * Changes the letters of a text before the mask judges it. Of what is typed or pasted, `find` may take the part that
 * counts.
 */
const changed = (change: Change, find: Change = (text) => text): MaskitoOptions["preprocessors"] => [
  ({ elementState, data }) => ({
    elementState: { ...elementState, value: change(elementState.value) },
    data: change(find(data)),
  }),
];
const capitals: Change = (text) => text.toUpperCase();

const CNPJ = /(?:\b|cnpj)(\w\w(?:\.?\w{3}){2}(?:\s*\/\s*)?\w{4}(?:\s*\p{Pd}\s*)?\d\d)\b/iu;
const WHOLE_KEY = /(?:^|\D)(\d{6}[\da-z]{12}\d{26})(?!\d)/i;
const PRINTED_KEY = /(?:\d\W*){6}(?:[\da-z]\W*){12}(?:\d\W*){26}/i;

/** A whole number is often copied with words and other numbers around it. */
export const cnpjIn: Change = (text) => CNPJ.exec(text)?.[1] ?? text;
/** One in groups could begin with the digits of a date before it. */
const accessKeyIn: Change = (text) => WHOLE_KEY.exec(text)?.[1] ?? PRINTED_KEY.exec(text)?.[0] ?? text;

const cnpj = (mask: MaskitoOptions["mask"]): MaskitoOptions => ({
  mask,
  preprocessors: changed(capitals, cnpjIn),
});

export const MaskCPF = /* @__PURE__ */ masked(/* @__PURE__ */ digits("###.###.###-##"));
export const CnpjMaskInput = /* @__PURE__ */ masked(
  /* @__PURE__ */ cnpj(/* @__PURE__ */ characters("@@.@@@.@@@/@@@@-##")),
  "text",
);
/** A CNPJ, or its beginning, as it is stored. */
export const MaskCnpjCode = /* @__PURE__ */ masked(/* @__PURE__ */ cnpj(/^[\dA-Z]*$/), "text");
export const MaskCep = /* @__PURE__ */ masked(/* @__PURE__ */ digits("#####-###"));
export const PisMaskInput = /* @__PURE__ */ masked(/* @__PURE__ */ digits("###.#####.##-#"));
export const MaskSmsCode = /* @__PURE__ */ masked(/* @__PURE__ */ digits("# - # - # - # - # - #"));
export const PhoneMaskInput = /* @__PURE__ */ masked(/* @__PURE__ */ phone());
/**
 * The access key of an invoice, in groups as it is printed. It holds the CNPJ of the store, whose letters move to the
 * front while the digits before them are typed anew.
 */
const accessKey = {
  mask: /* @__PURE__ */ characters("@@@@ @@@@ @@@@ @@@@ @@@@ #### #### #### #### #### ####"),
  preprocessors: /* @__PURE__ */ changed(capitals, accessKeyIn),
};
export const NfeKeyMask = /* @__PURE__ */ masked(accessKey);
/** Shows the whole key on a phone too, to be compared with the paper. */
export const NfeKeyRowsMask = /* @__PURE__ */ masked(accessKey, "tel", 2);
export const MaskIMEI = /* @__PURE__ */ masked(/* @__PURE__ */ digits("######-##-######-#"));
export const MaskOrder = /* @__PURE__ */ masked(/* @__PURE__ */ digits("#-###########"));
export const MaskDigits = /* @__PURE__ */ masked({ mask: /^\d*$/ });
/** What numbers are written with; the field reads them. */
export const MaskFigure = /* @__PURE__ */ masked({ mask: /^[\d.,-]*$/ }, "decimal");
/** Chassis numbers are printed in capitals, but kept in small letters. */
export const ChassiCodeMask = /* @__PURE__ */ masked(
  {
    mask: /* @__PURE__ */ Array<RegExp>(17).fill(/[a-z\d-]/),
    preprocessors: /* @__PURE__ */ changed((text) => text.toLowerCase()),
  },
  "text",
);
