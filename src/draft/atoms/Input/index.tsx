/*
 * Draws a text field with its label above it and optional parts inside or beside it. `Input` sends
 * passwords through `PasswordInput`, which adds the changing type and the eye button of
 * `usePassword`; all other types go straight to `TextInput`. That one draws both kinds and merges
 * the caller's `slotProps` with its own look.
 */
import { InputAdornment, InputBase, type InputBaseProps, type OutlinedInputProps } from "@mui/material";
import { PlainTextField, type PlainTextFieldProps } from "@trevon/core";
import type { ReactNode } from "react";
import { makeStyles } from "tss-react/mui";
import { usePassword } from "./usePassword";

/**
 * `slots` is left out because `TextInput` fills the input slot itself.
 */
export type Props = Omit<PlainTextFieldProps, "slots"> & {
  /** Marks the field as wrong and takes the place of `helperText`. */
  errorText?: ReactNode;
  /** Stands before the text, inside the field. */
  adornment?: ReactNode;
  /** Draws the placeholder in the secondary colour. */
  customPlaceholder?: boolean;
  /** Shapes what is typed: `MaskCPF`. */
  mask?: InputBaseProps["inputComponent"];
  /** Stand beside the field. */
  children?: ReactNode;
};

/**
 * The 28 pixels of `labelled` are the label's line of 24 and its margin of 4, so that what stands
 * beside the field lines up with the field and not with the label.
 */
const useStyles = makeStyles()((theme) => ({
  row: { display: "flex", alignItems: "flex-start", gap: theme.spacing(1) },
  beside: { display: "flex", alignItems: "center", minHeight: 48 },
  labelled: { marginTop: 28 },
  label: {
    position: "static",
    transform: "none",
    maxWidth: "none",
    marginBottom: 4,
    fontSize: 14,
    fontWeight: 500,
    lineHeight: "24px",
    color: theme.palette.text.primary,
    whiteSpace: "normal",
    "&.Mui-disabled": { color: theme.palette.text.secondary },
  },
  field: {
    minHeight: 48,
    padding: "8px 12px",
    "&.MuiInputBase-sizeSmall": { padding: "0 12px" },
    "& .MuiInputBase-input": { padding: "8px 0 9px" },
    borderRadius: theme.shape.borderRadius,
    backgroundColor: theme.palette.grey[100],
    "&:hover, &.Mui-focused": { backgroundColor: theme.palette.grey[200] },
    "&.Mui-disabled": { backgroundColor: theme.palette.grey[100] },
    "&.Mui-focused": { outline: `2px solid ${theme.palette.secondary.main}` },
    "&.Mui-error": { outline: `2px solid ${theme.palette.error.main}` },
  },
  coloured: { "& input::placeholder": { color: theme.palette.secondary.main, opacity: 1 } },
}));

/** The label stands above the field, not in its outline. */
const UnframedInput = ({ label, notched, ...others }: OutlinedInputProps) => <InputBase {...others} />;

/** The rounded text field of the participants. */
export default function Input({ type, ...others }: Props) {
  return type === "password" ? <PasswordInput {...others} /> : <TextInput type={type} {...others} />;
}

/**
 * A component of its own, so that the hook runs only for passwords without being called
 * conditionally. The caller's `slotProps.input` is spread last: an `endAdornment` given there
 * takes the place of the eye button.
 */
function PasswordInput({ slotProps, ...others }: Props) {
  const { type, endAdornment } = usePassword();
  const input = { endAdornment, ...slotProps?.input };
  return <TextInput {...others} type={type} slotProps={{ ...slotProps, input }} />;
}

/**
 * The order of the spreads decides who wins. A caller's `error` overrides the one derived from
 * `errorText`, and `shrink` or the adornments can be replaced through `slotProps`. The class names
 * of label and input come last and stay ours; without them the label would return to its place
 * over the field.
 */
function TextInput({
  errorText,
  helperText,
  adornment,
  customPlaceholder,
  mask,
  slotProps,
  children,
  ...others
}: Props) {
  const { classes, cx } = useStyles();
  const field = (
    <PlainTextField
      error={Boolean(errorText)}
      {...others}
      helperText={errorText || helperText}
      slots={{ input: UnframedInput }}
      slotProps={{
        ...slotProps,
        inputLabel: { shrink: true, ...slotProps?.inputLabel, className: classes.label },
        input: {
          inputComponent: mask,
          startAdornment: adornment && <InputAdornment position="start">{adornment}</InputAdornment>,
          ...slotProps?.input,
          className: cx(classes.field, customPlaceholder && classes.coloured),
        },
      }}
    />
  );
  // Without children there is no row around the field, so it sits directly in the caller's layout.
  if (!children) return field;
  return (
    <div className={classes.row}>
      {field}
      <div className={cx(classes.beside, Boolean(others.label) && classes.labelled)}>{children}</div>
    </div>
  );
}
