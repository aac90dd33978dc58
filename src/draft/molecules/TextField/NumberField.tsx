import { readNumber } from "shared/format/typed";
import { useTypedText } from "shared/hooks/useTypedText";
import { OfficeField, type OfficeFieldProps } from "./OfficeField";

export type NumberFieldProps = Omit<OfficeFieldProps, "type" | "value" | "onChange" | "mask"> & {
  value?: string | number | null;
  /** Gets the number as programs write it, "1299.90", or null for an empty field. */
  onChange?: (value: string | null, name: string) => void;
};

/** Without points between thousands: deleting a digit of "1.299" would turn it into a fraction. */
const format = new Intl.NumberFormat("pt-BR", { useGrouping: false, maximumFractionDigits: 10 });
const show = (value: NumberFieldProps["value"]) => {
  if (typeof value !== "number") return (value ?? "").replace(".", ",");
  return Number.isNaN(value) ? "" : format.format(value);
};

/** A screen may keep "1,0" as the number 1, while "1,05" is being typed. */
const isSame = (a: string, b: string) =>
  a === b || Number(readNumber(a) ?? NaN) === Number(readNumber(b) ?? NaN);

/** The browser's own number input reads a comma by the browser's language, and counts the mouse wheel. */
export function NumberField({ value, onChange, onBlur, slotProps, ...others }: NumberFieldProps) {
  const { text, type, leave } = useTypedText(show(value), isSame);
  const handleChange = (entered: string, name: string) => {
    const next = entered.replace(/[^\d.,-]/g, "");
    if (next === text || !/^-?[\d.]*(,\d*)?$/.test(next)) return;
    const number = readNumber(next);
    type(next, show(number));
    onChange?.(number, name);
  };
  return (
    <OfficeField
      autoComplete="off"
      {...others}
      value={text}
      onChange={handleChange}
      onBlur={(event) => {
        leave();
        onBlur?.(event);
      }}
      slotProps={{ ...slotProps, htmlInput: { inputMode: "decimal", ...slotProps?.htmlInput } }}
    />
  );
}
