import { FormControl, InputLabel, type SelectProps, Select as ToolkitSelect } from "@mui/material";
import { useId } from "react";

type Props<Value> = Omit<SelectProps<Value>, "onChange" | "variant" | "value"> & {
  value?: Value | null;
  /** Gets the value of the chosen option and the name of the select. */
  onChange?: (value: Value, name: string) => void;
};

/** A labelled choice; its children are the options. */
export default function Select<Value = any>({ label, required, value, onChange, ...others }: Props<Value>) {
  const id = useId();
  return (
    <FormControl fullWidth required={required}>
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
    </FormControl>
  );
}
