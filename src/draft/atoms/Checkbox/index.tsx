/*
 * Draws a toolkit checkbox with its label, under an indented divider. `value` and `className` go
 * to the labelled row; the remaining props, such as `checked` and `onChange`, reach the checkbox
 * itself.
 */
import { type CheckboxProps, Divider, FormControlLabel, Checkbox as ToolkitCheckbox } from "@mui/material";
import type { ReactNode } from "react";

interface Props extends CheckboxProps {
  label: ReactNode;
}

export default function Checkbox({ label, value, className, ...others }: Props) {
  return (
    <>
      <Divider sx={{ ml: 4 }} />
      <FormControlLabel
        className={className}
        sx={{ minHeight: 44 }}
        value={value}
        label={label}
        control={<ToolkitCheckbox {...others} />}
      />
    </>
  );
}
