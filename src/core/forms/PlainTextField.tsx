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
  /** For a text in which these blanks count: a pattern, or a unit such as " un.". */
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

/** Lets in as much of what was just typed as there is room for. */
function fit(input: HTMLInputElement | HTMLTextAreaElement, room: number, read: (text: string) => string) {
  const { value, selectionEnd } = input;
  const end = selectionEnd ?? value.length;
  let start = end;
  while (start > 0 && read(value.slice(0, start) + value.slice(end)).length > room) start--;
  if (start === end) return;
  // Half an emoji is no character.
  if (/\p{Surrogate}$/u.test(value.slice(0, start))) start--;
  input.value = value.slice(0, start) + value.slice(end);
  input.setSelectionRange(start, start);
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
  const [typed, setTyped] = useState({ text: "", reported: "" });
  // In a line the browser would count the blanks around a copied number, and cut off its last digit.
  const { maxLength = Infinity, ...line } = slotProps?.htmlInput ?? {};

  const handleChange: OutlinedInputProps["onChange"] = ({ target }) => {
    // Phone keyboards and copied texts bring blanks along, with which nothing is found.
    const isCut = !keepsBlanks && target.matches("input:not([type=password])");
    const read = (text: string) => (isCut ? text.trim() : text);
    // A longer text that is stored already can be edited.
    if (!others.multiline) fit(target, Math.max(maxLength, String(value ?? "").length), read);
    const reported = read(target.value);
    setTyped({ text: target.value, reported });
    onChange?.({ target: { name: target.name, value: reported } });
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
        inputProps={others.multiline ? slotProps?.htmlInput : line}
        // The blank stays in sight: another word may follow.
        value={value && value === typed.reported ? typed.text : value}
        onChange={handleChange}
        {...others}
        {...slotProps?.input}
      />
      {helperText && <FormHelperText id={`${id}-text`}>{helperText}</FormHelperText>}
    </FormControl>
  );
}
