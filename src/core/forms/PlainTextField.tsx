import {
  FormControl,
  type FormControlProps,
  FormHelperText,
  InputLabel,
  type InputLabelProps,
  OutlinedInput,
  type OutlinedInputProps,
} from "@mui/material";
import { type ComponentProps, type ComponentType, type ReactNode, useId } from "react";

type Frame = Pick<FormControlProps, "className" | "disabled" | "error" | "required" | "size" | "sx">;

export interface PlainTextFieldProps
  extends Frame,
    Omit<OutlinedInputProps, keyof Frame | "classes" | "inputProps" | "notched" | "slots" | "slotProps"> {
  /** Under the field. */
  helperText?: ReactNode;
  /** Draws the field in place of the outlined input. */
  slots?: { input?: ComponentType<OutlinedInputProps> };
  slotProps?: {
    input?: OutlinedInputProps;
    htmlInput?: ComponentProps<"input">;
    inputLabel?: InputLabelProps;
  };
}

/**
 * Takes the properties of the toolkit's text field, but not the choice lists and the looks that come with
 * it: every first visit would load them for nothing.
 */
export function PlainTextField({
  className,
  disabled,
  error,
  required,
  size,
  sx,
  fullWidth = true,
  id: givenId,
  label,
  helperText,
  slots,
  slotProps,
  ...others
}: PlainTextFieldProps) {
  const ownId = useId();
  const id = givenId ?? ownId;
  const Input = slots?.input ?? OutlinedInput;
  return (
    <FormControl {...{ className, disabled, error, required, size, sx, fullWidth }}>
      {label && (
        <InputLabel htmlFor={id} {...slotProps?.inputLabel}>
          {label}
        </InputLabel>
      )}
      <Input
        id={id}
        label={label}
        notched={slotProps?.inputLabel?.shrink}
        aria-describedby={helperText ? `${id}-text` : undefined}
        inputProps={slotProps?.htmlInput}
        {...others}
        {...slotProps?.input}
      />
      {helperText && <FormHelperText id={`${id}-text`}>{helperText}</FormHelperText>}
    </FormControl>
  );
}
