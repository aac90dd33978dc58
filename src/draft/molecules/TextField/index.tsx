import { type InputBaseProps, type TextFieldProps, TextField as ToolkitTextField } from "@mui/material";

type Props = Omit<TextFieldProps, "value" | "onChange"> & {
  value?: string | number | boolean | null;
  /** Gets the new text and the name of the field. */
  onChange?: (value: string, name: string) => void;
  /** Shapes what is typed: `MaskNumber`. */
  mask?: InputBaseProps["inputComponent"];
};

/** The labelled text field of the office forms. */
export default function TextField({ value, onChange, mask, slotProps, ...others }: Props) {
  return (
    <ToolkitTextField
      fullWidth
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
