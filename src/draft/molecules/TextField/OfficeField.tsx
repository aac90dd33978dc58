/*
 * Adapts PlainTextField to plain values: the caller gets text and a name instead of an event.
 * Null, undefined, false and the number 0 show as an empty field, whereas the text "0" stays.
 */
import type { InputBaseProps } from "@mui/material";
import { PlainTextField, type PlainTextFieldProps } from "@trevon/core";

export type OfficeFieldProps = Omit<PlainTextFieldProps, "value" | "onChange"> & {
  value?: string | number | boolean | null;
  /** Gets the new text and the name of the field. */
  onChange?: (value: string, name: string) => void;
  /** Shapes what is typed: `MaskNumber`. */
  mask?: InputBaseProps["inputComponent"];
};

/**
 * Within each slot the caller's entries come last, so they can replace the mask and the raised
 * label.
 */
export function OfficeField({ value, onChange, mask, slotProps, ...others }: OfficeFieldProps) {
  return (
    <PlainTextField
      {...others}
      value={value || ""}
      onChange={({ target }) => onChange?.(target.value, target.name)}
      slotProps={{
        ...slotProps,
        inputLabel: { shrink: true, ...slotProps?.inputLabel },
        input: { inputComponent: mask, ...slotProps?.input },
      }}
    />
  );
}
