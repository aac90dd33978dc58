import { Button, type ButtonProps, CircularProgress } from "@mui/material";
import { ResourceLoader } from "@trevon/core";
import Announcement from "draft/atoms/Announcement";
import { type ReactNode, useRef, useState } from "react";
import type { SignAnswer } from "shared/upload/upload";
import { useSentFile } from "shared/upload/useSentFile";
import { type UploadSettings, useUpload } from "shared/upload/useUpload";
import { makeStyles } from "tss-react/mui";
import { usePictureChooser } from "./usePictureChooser";

interface Props
  extends Omit<ButtonProps, "value" | "onClick" | "children">,
    Pick<UploadSettings, "beforeFinish"> {
  label?: ReactNode;
  icon?: ReactNode;
  /** Shows the picture in the button once there is one. */
  showPreview?: boolean;
  /** The address of a picture that is stored already. */
  value?: string | null;
  /** Opens the camera without asking. */
  forceCapture?: boolean;
  /** Stands in for the label. */
  errorText?: ReactNode;
  onFinish?: (answer: SignAnswer) => void;
  /** True while a photo is on its way. */
  onUploading?: (uploading: boolean) => void;
  buttonStyle?: string;
  buttonErrorStyle?: string;
  imagePreviewStyle?: string;
  labelStyle?: string;
}

const useStyles = makeStyles()((theme) => ({
  root: { minWidth: 44, gap: theme.spacing(1), flexWrap: "wrap" },
  picture: {
    display: "block",
    maxWidth: "100%",
    maxHeight: 240,
    objectFit: "contain",
    borderRadius: theme.spacing(1),
  },
}));

/** Takes or picks a photo and uploads it at once. */
export default function PhotoButton({
  label,
  icon,
  showPreview,
  value,
  forceCapture,
  errorText,
  beforeFinish,
  onFinish,
  onUploading,
  buttonStyle,
  buttonErrorStyle,
  imagePreviewStyle,
  labelStyle,
  className,
  color,
  disabled,
  ...others
}: Props) {
  const { classes, cx } = useStyles();
  const input = useRef<HTMLInputElement>(null);
  const { choosePicture, question } = usePictureChooser(input);
  const { preview, sent, setSent } = useSentFile(value);
  /** The camera may have kept no copy of a photo that did not arrive: it is sent again from here. */
  const [failed, setFailed] = useState<File | null>(null);
  const { progress, start } = useUpload({
    onStart: () => {
      setSent(null);
      setFailed(null);
      onUploading?.(true);
    },
    beforeFinish,
    onFinish: (answer, file) => {
      setSent({ file, value: ResourceLoader.load(answer.filename) });
      onUploading?.(false);
      onFinish?.(answer);
    },
    onError: (_, file) => {
      setSent({ file, value: "" });
      setFailed(file);
      onUploading?.(false);
    },
  });

  const uploading = progress !== null;
  const picture = showPreview ? preview || value : null;
  const error = failed ? "Falha, tente novamente" : errorText;
  const text = (failed || !picture) && (error || label);
  return (
    <>
      <Button
        aria-label={[text, label, "Enviar foto"].find((name) => typeof name === "string")}
        {...others}
        color={error ? "error" : color}
        className={cx(classes.root, buttonStyle, !!error && buttonErrorStyle, className)}
        disabled={disabled}
        data-once
        aria-busy={uploading || undefined}
        // Not disabled while it sends: that would take the focus away from whoever works by keyboard.
        // An empty photo would fail again.
        onClick={() => !uploading && (failed?.size ? start(failed) : choosePicture(forceCapture))}
      >
        {uploading ? (
          <CircularProgress
            size={24}
            aria-label="Enviando"
            variant={progress > 0 && progress < 100 ? "determinate" : "indeterminate"}
            value={progress}
          />
        ) : (
          <>
            {picture ? (
              // biome-ignore lint/a11y/noRedundantAlt: the button's own name is the one that is read
              <img src={picture} alt="Uploaded image" className={cx(classes.picture, imagePreviewStyle)} />
            ) : (
              icon
            )}
            {text && (
              <span className={labelStyle} role={error ? "alert" : undefined}>
                {text}
              </span>
            )}
          </>
        )}
      </Button>
      <Announcement>{showPreview && sent?.value && "Foto enviada"}</Announcement>
      {failed && (
        <Button size="small" disabled={disabled} onClick={() => choosePicture(forceCapture)}>
          Trocar foto
        </Button>
      )}
      <input
        ref={input}
        type="file"
        accept="image/*"
        hidden
        disabled={uploading}
        onChange={({ target }) => {
          const file = target.files?.[0];
          if (file) start(file);
        }}
      />
      {question}
    </>
  );
}
