/*
 * Wraps `Uploader` with a label, a progress display, a failure message and an optional helper
 * text. The handlers it passes down move two states, the progress and the failure, and these
 * decide what is shown below the input. While an upload runs the input is disabled, so a second
 * one cannot be started from it.
 */
import { FormControl, FormHelperText, FormLabel } from "@mui/material";
import { type ReactNode, useId, useState } from "react";
import type { SignAnswer } from "shared/upload/upload";
import { makeStyles } from "tss-react/mui";
import Uploader, { type UploaderProps } from "../Uploader";
import { UploadProgress } from "../Uploader/UploadProgress";

/**
 * The omitted props are set by the field itself; a caller learns of a finished upload through
 * `onUploadFinish`.
 */
interface Props extends Omit<UploaderProps, "id" | "onStart" | "onProgress" | "onFinish" | "onError"> {
  label?: ReactNode;
  helper?: ReactNode;
  onUploadFinish?: (answer: SignAnswer) => void;
}

const useStyles = makeStyles()((theme) => ({
  label: { fontSize: theme.typography.caption.fontSize },
  input: {
    maxWidth: "100%",
    padding: theme.spacing(1, 0),
    font: "inherit",
    fontSize: 14,
    "&::file-selector-button": {
      minHeight: 44,
      marginRight: theme.spacing(1),
      padding: theme.spacing(0, 2),
      border: `1px solid ${theme.palette.secondary.main}`,
      borderRadius: theme.shape.borderRadius,
      background: "none",
      color: theme.palette.secondary.main,
      font: "inherit",
    },
  },
}));

/** A labelled field for one picture. */
export default function PictureField({
  label,
  helper,
  onUploadFinish,
  required,
  disabled,
  className,
  ...others
}: Props) {
  const { classes, cx } = useStyles();
  const id = useId();
  // Null means that no upload runs. 0 is an upload that has just begun, so the checks compare with
  // null and not for truth.
  const [progress, setProgress] = useState<number | null>(null);
  const [failed, setFailed] = useState(false);
  return (
    <FormControl fullWidth required={required}>
      <FormLabel htmlFor={id} className={classes.label}>
        {label}
      </FormLabel>
      <Uploader
        accept="image/*"
        {...others}
        id={id}
        aria-describedby={`${id}helper`}
        className={cx(classes.input, className)}
        required={required}
        disabled={disabled || progress !== null}
        onStart={() => {
          // A new attempt removes the message of the one before, and progress 0 disables the input
          // at once.
          setFailed(false);
          setProgress(0);
        }}
        onProgress={setProgress}
        onFinish={(answer) => {
          setProgress(null);
          onUploadFinish?.(answer);
        }}
        onError={() => {
          // The reason is dropped for a fixed message, and the caller is not told. Progress goes
          // back to null so that the input can be used again.
          setFailed(true);
          setProgress(null);
        }}
      />
      {progress !== null && <UploadProgress value={progress} />}
      {failed && (
        <FormHelperText error role="alert" sx={{ mx: 0 }}>
          Falha, tente novamente
        </FormHelperText>
      )}
      {helper && (
        <FormHelperText sx={{ mx: 0 }} id={`${id}helper`}>
          {helper}
        </FormHelperText>
      )}
    </FormControl>
  );
}
