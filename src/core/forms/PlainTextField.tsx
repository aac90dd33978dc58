import {
  FormControl,
  type FormControlProps,
  FormHelperText,
  InputLabel,
  type InputLabelProps,
  OutlinedInput,
  type OutlinedInputProps,
} from "@mui/material";
import { type ComponentProps, type ComponentType, type ReactNode, useId, useState } from "react";

type Frame = Pick<FormControlProps, "className" | "disabled" | "error" | "required" | "size" | "sx">;

/** What a text field tells of a change. */
export interface TypedText {
  target: { name: string; value: string };
}

export interface PlainTextFieldProps
  extends Frame,
    Omit<
      OutlinedInputProps,
      keyof Frame | "classes" | "inputProps" | "notched" | "onChange" | "slots" | "slotProps"
    > {
  /** Gets a line without the blanks around it; a password keeps them. */
  onChange?: (event: TypedText) => void;
  /** For a text in which these blanks count, such as a pattern. */
  keepsBlanks?: boolean;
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
  value,
  onChange,
  keepsBlanks,
  helperText,
  slots,
  slotProps,
  ...others
}: PlainTextFieldProps) {
  const ownId = useId();
  const id = givenId ?? ownId;
  const Input = slots?.input ?? OutlinedInput;
  const [typed, setTyped] = useState("");

  const handleChange: OutlinedInputProps["onChange"] = ({ target }) => {
    const { name, value: text } = target;
    setTyped(text);
    // Phone keyboards and copied texts bring blanks along, with which nothing is found.
    const isCut = !keepsBlanks && target.matches("input:not([type=password])");
    onChange?.({ target: { name, value: isCut ? text.trim() : text } });
  };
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
        // The blank stays in sight: another word may follow.
        value={value && value === typed.trim() ? typed : value}
        onChange={handleChange}
        {...others}
        {...slotProps?.input}
      />
      {helperText && <FormHelperText id={`${id}-text`}>{helperText}</FormHelperText>}
    </FormControl>
  );
}
