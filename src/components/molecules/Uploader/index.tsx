import { type ComponentProps, type Ref, useImperativeHandle } from "react";
import { type UploadSettings, useUpload } from "shared/upload/useUpload";

export interface UploaderRef {
  /** Signs and uploads this file with the current settings. */
  start: (file: File) => void;
}

export type UploaderProps = Omit<ComponentProps<"input">, "ref" | "type" | "onError" | "onProgress"> &
  Pick<
    UploadSettings,
    "folder" | "filename" | "prefix" | "onStart" | "onProgress" | "onFinish" | "onError"
  > & {
    ref?: Ref<UploaderRef>;
    inputRef?: Ref<HTMLInputElement>;
    /** Without it the owner starts the upload with `start`. */
    autoUpload?: boolean;
  };

/** A plain file input whose files go to the object storage. */
export default function Uploader(props: UploaderProps) {
  const { folder, filename, prefix, onStart, onProgress, onFinish, onError, ...rest } = props;
  const { ref, inputRef, autoUpload = true, onChange, onClick, ...others } = rest;
  const { start } = useUpload({ folder, filename, prefix, onStart, onProgress, onFinish, onError });
  useImperativeHandle(ref, () => ({ start }));
  return (
    <input
      {...others}
      ref={inputRef}
      type="file"
      onClick={(event) => {
        // Else choosing the same file once more, after a failure, would change nothing.
        event.currentTarget.value = "";
        onClick?.(event);
      }}
      onChange={(event) => {
        const file = event.target.files?.[0];
        if (file && autoUpload) start(file);
        onChange?.(event);
      }}
    />
  );
}
