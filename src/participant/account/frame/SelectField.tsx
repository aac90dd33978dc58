/*
 * Wraps the Material UI select in the look of a form field, with its label above. Options are
 * brought into one form of value and text, and a stored value that the list lacks is added as a
 * choice of its own. The open state is kept here so that both the select and `useCover` can close
 * the menu.
 */
import { InputBase, MenuItem, Select } from "@mui/material";
import { useId, useState } from "react";
import { useCover } from "shared/hooks/useCover";
import { makeStyles } from "tss-react/mui";

/** A value with its label, or a text that is both. */
export type Option = string | readonly [value: string, label: string];

interface Props {
  label: string;
  name: string;
  value: string;
  options: readonly Option[];
  autoComplete?: string;
  onChange: (event: { target: { value: string } }) => void;
}

/**
 * Select gives its menu at least the width of the field, and the width of 0 set on the paper below
 * adds nothing to that, so long options wrap instead of widening the menu.
 */
const useStyles = makeStyles()(({ palette, shape }) => ({
  root: { padding: 16, "&:not(:first-of-type)": { borderTop: "1px solid #F1F1F1" } },
  label: { marginBottom: 4, fontSize: 14, fontWeight: 500, lineHeight: "24px" },
  field: {
    borderRadius: shape.borderRadius,
    backgroundColor: palette.grey[100],
    "&:hover, &.Mui-focused": { backgroundColor: palette.grey[200] },
    "&.Mui-focused": { outline: `2px solid ${palette.secondary.main}` },
    "&& .MuiSelect-select": { padding: "16px 12px 17px", whiteSpace: "normal" },
    "& .MuiSelect-icon": { right: 8 },
  },
  option: { whiteSpace: "normal", paddingBlock: 10 },
}));

/** A choice among the fields of a participant's form. */
export function SelectField({ label, value, options, ...others }: Props) {
  const { classes } = useStyles();
  // Ties the select to its label, which is a plain div, through `labelId`.
  const id = useId();
  const [open, setOpen] = useState(false);
  useCover(open, () => setOpen(false));
  // For example "A" becomes ["A", "A"], while ["b", "B"] stays as it is. `map` makes a new array,
  // so the push below leaves the caller's list alone.
  const pairs = options.map((option) => (typeof option === "string" ? [option, option] : option));
  // What was stored before the list had its present form still shows.
  if (value && !pairs.some(([known]) => known === value)) pairs.push([value, value]);
  return (
    <div className={classes.root}>
      <div id={id} className={classes.label}>
        {label}
      </div>
      <Select
        {...others}
        fullWidth
        open={open}
        onOpen={() => setOpen(true)}
        onClose={() => setOpen(false)}
        labelId={id}
        value={value}
        input={<InputBase className={classes.field} />}
        MenuProps={{ slotProps: { paper: { elevation: 8, sx: { width: 0 } } } }}
      >
        {pairs.map(([option, text]) => (
          <MenuItem key={option} value={option} className={classes.option}>
            {text}
          </MenuItem>
        ))}
      </Select>
    </div>
  );
}
