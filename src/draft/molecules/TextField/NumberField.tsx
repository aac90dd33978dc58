import { MaskFigure } from "shared/format/masks";
import { readNumber } from "shared/format/typed";
import { useRefusal } from "shared/hooks/useRefusal";
import { useTypedText } from "shared/hooks/useTypedText";
import { OfficeField, type OfficeFieldProps } from "./OfficeField";

export type NumberFieldProps = Omit<OfficeFieldProps, "type" | "value" | "onChange" | "mask"> & {
  value?: string | number | null;
  /** Gets the number as programs write it, "1299.90". Null stands for an empty field and for what is refused. */
  onChange?: (value: string | null, name: string) => void;
};

/** Without points between thousands: deleting a digit of "1.299" would turn it into a fraction. */
const format = new Intl.NumberFormat("pt-BR", { useGrouping: false, maximumFractionDigits: 10 });
const show = (value: NumberFieldProps["value"]) => {
  if (typeof value !== "number") return (value ?? "").replace(".", ",");
  // A zero that nobody typed leaves the field empty: it would stand before the digits that are.
  return value ? format.format(value) : "";
};

/** A screen may keep "1,0" as the number 1, while "1,05" is being typed. */
const isSame = (a: string, b: string) =>
  a === b || Number(readNumber(a) ?? NaN) === Number(readNumber(b) ?? NaN);

const INVALID = "Valor inválido";

/** The browser's own number input reads a comma by the browser's language, and counts the mouse wheel. */
export function NumberField({ value, onChange, onBlur, error, helperText, ...others }: NumberFieldProps) {
  const { text, type, leave } = useTypedText(show(value), isSame);
  const number = readNumber(text);
  const input = useRefusal(text && number == null ? INVALID : "");
  const complains = number === undefined;
  return (
    <OfficeField
      autoComplete="off"
      {...others}
      inputRef={input}
      mask={MaskFigure}
      value={text}
      error={error || complains}
      helperText={complains ? INVALID : helperText}
      onChange={(next, name) => {
        const typed = readNumber(next) ?? null;
        type(next, show(typed));
        onChange?.(typed, name);
      }}
      onBlur={(event) => {
        leave();
        onBlur?.(event);
      }}
    />
  );
}
