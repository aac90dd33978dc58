import type { InputBaseProps } from "@mui/material";
import { PlainTextField, type PlainTextFieldProps } from "@trevon/core";

type Props = Omit<PlainTextFieldProps, "value" | "onChange"> & {
  value?: string | number | boolean | null;
  /** Gets the new text and the name of the field. */
  onChange?: (value: string, name: string) => void;
  /** Shapes what is typed: `MaskNumber`. */
  mask?: InputBaseProps["inputComponent"];
};

/** The labelled text field of the office forms. */
export default function TextField({ value, onChange, mask, slotProps, ...others }: Props) {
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
