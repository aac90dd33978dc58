/*
 * Draws a toolkit radio button with its label, optionally under a divider. `FormControlLabel`
 * hands `value` on to the radio, so that a group around it can tell the choices apart.
 */
import { Divider, FormControlLabel, type RadioProps, Radio as ToolkitRadio } from "@mui/material";
import type { ReactNode } from "react";

interface Props extends RadioProps {
  label: ReactNode;
  /** Parts it from the choice above. */
  divider?: boolean;
}

export default function Radio({ label, value, className, divider = false, ...others }: Props) {
  return (
    <>
      {divider && <Divider sx={{ ml: 4 }} />}
      <FormControlLabel
        className={className}
        sx={{ minHeight: 44, "& .MuiFormControlLabel-label": { py: 0.75 } }}
        value={value}
        label={label}
        control={<ToolkitRadio {...others} />}
      />
    </>
  );
}
