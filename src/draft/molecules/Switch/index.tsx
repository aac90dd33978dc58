/*
 * Joins the toolkit's switch with a label and an optional helper text in one form control. The
 * change handler is set after the spread props and passes on the checked state instead of the
 * event.
 */
import {
  FormControl,
  FormControlLabel,
  type FormControlLabelProps,
  FormHelperText,
  type SwitchProps,
  Switch as ToolkitSwitch,
} from "@mui/material";
import { type ReactNode, useId } from "react";

interface Props extends Omit<SwitchProps, "onChange"> {
  label?: ReactNode;
  helper?: ReactNode;
  fullWidth?: boolean;
  labelPlacement?: FormControlLabelProps["labelPlacement"];
  /** Gets whether the switch is now on. */
  onChange?: (checked: boolean) => void;
}

export default function Switch({
  label,
  helper,
  required,
  fullWidth = true,
  labelPlacement,
  onChange,
  ...others
}: Props) {
  // Ties the helper text to the input as its description; being unique to each instance, it keeps
  // several switches on a page apart.
  const id = useId();
  return (
    <FormControl required={required} fullWidth={fullWidth}>
      <FormControlLabel
        sx={{ minHeight: 44 }}
        label={label}
        labelPlacement={labelPlacement}
        control={
          <ToolkitSwitch
            slotProps={{ input: { "aria-describedby": helper ? id : undefined } }}
            {...others}
            onChange={({ target }) => onChange?.(target.checked)}
          />
        }
      />
      {helper && <FormHelperText id={id}>{helper}</FormHelperText>}
    </FormControl>
  );
}
