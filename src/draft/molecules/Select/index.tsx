import { FormControl, InputLabel, type SelectProps, Select as ToolkitSelect } from "@mui/material";
import { type ReactNode, useId } from "react";

type Props<Value> = Omit<SelectProps<Value>, "onChange" | "variant" | "value"> & {
  value?: Value | null;
  /** Stands under the field. */
  below?: ReactNode;
  /** Gets the value of the chosen option and the name of the select. */
  onChange?: (value: Value, name: string) => void;
};

/** The browser's hint about a missing choice points at the toolkit's field behind it, which nobody sees. */
const focusChoice = (field: Element) =>
  field.matches("input[aria-hidden]") && (field.previousElementSibling as HTMLElement).focus();

/** A labelled choice; its children are the options. */
export default function Select<Value = any>({
  className,
  disabled,
  error,
  fullWidth = true,
  required,
  size,
  sx,
  label,
  below,
  value,
  onChange,
  ...others
}: Props<Value>) {
  const id = useId();
  return (
    <FormControl
      {...{ className, disabled, error, fullWidth, required, size, sx }}
      onFocus={({ target }) => focusChoice(target)}
      // Firefox moves the focus there only once.
      onInvalid={({ target }) => {
        const fields = Array.from((target as HTMLInputElement).form!.elements) as HTMLInputElement[];
        if (target === fields.find(({ validity }) => !validity.valid)) focusChoice(target as Element);
      }}
    >
      {label && (
        <InputLabel id={id} shrink>
          {label}
        </InputLabel>
      )}
      <ToolkitSelect<Value | "">
        displayEmpty
        notched={Boolean(label)}
        {...(others as SelectProps<Value | "">)}
        variant="outlined"
        labelId={label ? id : undefined}
        label={label}
        value={value ?? ""}
        onChange={({ target }) => onChange?.(target.value as Value, target.name)}
      />
      {below}
    </FormControl>
  );
}
