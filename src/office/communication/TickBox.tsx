/*
 * Draws a labelled checkbox without state of its own: a missing value counts as unticked, and a
 * click reports the new one.
 */
import { Checkbox, FormControlLabel } from "@mui/material";

interface Props {
  label: string;
  checked: boolean | undefined;
  disabled?: boolean;
  onChange: (checked: boolean) => void;
}

export const TickBox = ({ checked = false, onChange, ...others }: Props) => (
  <FormControlLabel {...others} control={<Checkbox checked={checked} onChange={(_, on) => onChange(on)} />} />
);
