/*
 * Joins label, input, mark and help text into one form control. A single id ties them together:
 * the label points to the input, and the input to the help text as its description.
 */
import CheckCircle from "@mui/icons-material/CheckCircle";
import ErrorIcon from "@mui/icons-material/Error";
import {
  FormControl,
  type FormControlProps,
  FormHelperText,
  Input,
  InputLabel,
  type InputLabelProps,
  type InputProps,
} from "@mui/material";
import { type ReactNode, useId } from "react";

interface Props {
  labelText?: ReactNode;
  id?: string;
  formControlProps?: FormControlProps;
  labelProps?: InputLabelProps;
  /**
   * Spread last, so an `endAdornment` given here replaces the mark. Set the id through `id`
   * instead, or the label and the help text lose their link to the input.
   */
  inputProps?: InputProps;
  error?: boolean;
  success?: boolean;
  helpText?: ReactNode;
}

/** An underlined input that can be marked as right or wrong. */
export default function CustomInput({
  labelText,
  id: givenId,
  formControlProps,
  labelProps,
  inputProps,
  error,
  success,
  helpText,
}: Props) {
  const ownId = useId();
  const id = givenId ?? ownId;
  // An error wins over success when both are set; with neither there is no mark.
  const mark = error ? (
    <ErrorIcon color="error" titleAccess="Incorreto" />
  ) : (
    success && <CheckCircle color="success" titleAccess="Correto" />
  );
  return (
    <FormControl variant="standard" fullWidth error={error} {...formControlProps}>
      {labelText && (
        <InputLabel
          htmlFor={id}
          shrink
          {...labelProps}
          sx={{ color: !error && success ? "secondary.light" : undefined }}
        >
          {labelText}
        </InputLabel>
      )}
      <Input
        id={id}
        sx={{ minHeight: 44 }}
        endAdornment={mark}
        aria-describedby={helpText ? `${id}-text` : undefined}
        {...inputProps}
      />
      {helpText && <FormHelperText id={`${id}-text`}>{helpText}</FormHelperText>}
    </FormControl>
  );
}
