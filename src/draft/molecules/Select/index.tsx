import { FormControl, InputLabel, type SelectProps, Select as ToolkitSelect } from "@mui/material";
import { type ReactNode, useId } from "react";

type Props<Value> = Omit<SelectProps<Value>, "onChange" | "variant" | "value"> & {
  value?: Value | null;
  /** Stands under the field. */
  below?: ReactNode;
  /** Gets the value of the chosen option and the name of the select. */
  onChange?: (value: Value, name: string) => void;
};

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
      // The browser's hint about a missing choice moves the focus to the toolkit's invisible field.
      onFocus={({ target }) =>
        target.matches("input[aria-hidden]") && (target.previousElementSibling as HTMLElement).focus()
      }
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
