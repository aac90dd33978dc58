import CloudUpload from "@mui/icons-material/CloudUploadOutlined";
import { Button, ButtonBase, FormHelperText, Typography } from "@mui/material";
import { failureMessage, ResourceLoader } from "@trevon/core";
import Announcement from "draft/atoms/Announcement";
import { usePictureChooser } from "draft/molecules/PhotoButton/usePictureChooser";
import {
  type ReactNode,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useMemo,
  useState,
} from "react";
import { type FileRejection, useDropzone } from "react-dropzone";
import { useSentFile } from "shared/upload/useSentFile";
import { useUpload } from "shared/upload/useUpload";
import { type LoadInstruction, loadInstructionStore } from "stores";
import { UploadProgress } from "../Uploader/UploadProgress";
import { NoUpload, type UploadFailure } from "./NoUpload";
import { StoredFile } from "./StoredFile";
import { useStyles } from "./styles";

interface DropfileRef {
  /** Forgets the file and any failure, and reports that there is no file. */
  handleReset: () => void;
}

interface Props {
  ref?: Ref<DropfileRef>;
  /** The key of the stored file. */
  value?: string | null;
  /** Gets the key and the file's own name, or null when the file is removed. */
  onUploadFinish?: (key: string | null, name?: string) => void;
  /** True while a file is on its way. */
  onUploading?: (uploading: boolean) => void;
  sheetOnly?: boolean;
  imageOnly?: boolean;
  /** Accepted types as a file input takes them, when neither of the two is set. */
  accept?: string;
  folder?: string;
  label?: string;
  noLabel?: boolean;
  error?: ReactNode;
  disabled?: boolean;
  /** Gets the load instruction that fits the stored sheet, before the upload is reported. */
  loadInstructionResult?: (instruction: LoadInstruction) => void;
  loadInstructionKey?: string;
  className?: string;
}

const SHEETS = ".xlsx,.xls,.csv,.txt";

/** The drop zone wants endings below a content type; this one belongs to no file. */
const byType = (accept: string) => {
  const types = accept.split(",").map((type) => type.trim());
  return {
    ...Object.fromEntries(types.filter((type) => type.includes("/")).map((type) => [type, []])),
    "application/x-by-ending": types.filter((type) => type.startsWith(".")),
  };
};

/** An area that takes one file, by drop or choice, and uploads it at once. */
export default function Dropfile({
  ref,
  value,
  onUploadFinish,
  onUploading,
  sheetOnly,
  imageOnly,
  accept = sheetOnly ? SHEETS : imageOnly ? "image/*" : undefined,
  folder = "temp/",
  label = "Solte aqui ou clique para selecionar um arquivo.",
  noLabel,
  error,
  disabled,
  loadInstructionResult,
  loadInstructionKey = "PRE_SALES",
  className,
}: Props) {
  const { classes, cx } = useStyles();
  const [name, setName] = useState("");
  const [failure, setFailure] = useState<UploadFailure | null>(null);
  const [loadedPicture, setLoadedPicture] = useState<string>();
  const { sent, setSent, preview } = useSentFile(value);
  const { progress, start, cancel } = useUpload({
    folder,
    onStart: (file) => {
      setFailure(null);
      setName(file.name);
      onUploading?.(true);
    },
    beforeFinish: async ({ filename }) => {
      if (!loadInstructionResult) return;
      try {
        loadInstructionResult(await loadInstructionStore.getOne(filename, loadInstructionKey));
      } catch (reason) {
        console.error(reason);
      }
    },
    onFinish: ({ filename }, file) => {
      setSent({ file, value: filename });
      onUploading?.(false);
      onUploadFinish?.(filename, file.name);
    },
    onError: (reason, file) => {
      setFailure({ message: failureMessage(reason), file });
      onUploading?.(false);
    },
  });

  const key = value || sent?.value;
  const uploading = progress !== null;
  const takesFile = !disabled && !key && !uploading;

  // The upload ends with the field, and the form around must not wait for it.
  const handleLeave = useEffectEvent(() => uploading && onUploading?.(false));
  useEffect(() => () => void handleLeave(), []);

  const handleDrop = ([file]: File[], rejected: FileRejection[]) => {
    if (!takesFile) return;
    if (file && !rejected.length) return start(file);
    // Of several files, the first one that fits is not among the rejected.
    const isSeveral = rejected.length > 1 || rejected[0]?.errors[0]?.code === "too-many-files";
    setFailure({ message: isSeveral ? "Arraste apenas um arquivo" : "Arquivo em formato inválido" });
  };
  const handleReset = () => {
    cancel();
    if (uploading) onUploading?.(false);
    setFailure(null);
    setSent(null);
    onUploadFinish?.(null);
  };
  useImperativeHandle(ref, () => ({ handleReset }));

  const { getRootProps, getInputProps, inputRef, open, isDragActive } = useDropzone({
    accept: useMemo(() => accept && byType(accept), [accept]) || undefined,
    multiple: false,
    noClick: true,
    noKeyboard: true,
    noPaste: true,
    // Stays enabled: a file dropped on a switched-off zone would replace the page.
    onDrop: handleDrop,
  });
  const { choosePicture, question } = usePictureChooser(inputRef);

  const picture = key && imageOnly ? preview || ResourceLoader.load(key) : undefined;
  const isPictured = Boolean(picture) && loadedPicture === picture;
  const hasError = Boolean(error) || (failure !== null && !key);

  const content = () => {
    if (key) {
      return (
        <>
          {picture ? (
            <img
              src={picture}
              alt="Imagem"
              className={classes.picture}
              onLoad={() => setLoadedPicture(picture)}
            />
          ) : (
            <StoredFile fileKey={key} />
          )}
          {!disabled && (
            <Button size="small" onClick={handleReset}>
              {imageOnly ? "Remover imagem" : "Remover arquivo"}
            </Button>
          )}
        </>
      );
    }
    if (uploading) {
      return (
        <>
          <Typography variant="body2">Enviando: {name}</Typography>
          <UploadProgress value={progress} />
        </>
      );
    }
    if (failure !== null) {
      return <NoUpload {...failure} disabled={disabled} onRetry={start} onReset={handleReset} />;
    }
    return (
      <ButtonBase
        className={classes.chooser}
        disabled={disabled}
        aria-label={noLabel ? label : undefined}
        onClick={() => (imageOnly ? choosePicture() : open())}
      >
        <CloudUpload fontSize="large" />
        {!noLabel && label}
      </ButtonBase>
    );
  };

  return (
    <div>
      <div
        {...getRootProps({
          className: cx(
            classes.root,
            Boolean(key) && classes.holding,
            hasError && classes.failed,
            isDragActive && takesFile && classes.dragged,
            isPictured && classes.pictured,
            className,
          ),
        })}
      >
        <input {...getInputProps({ accept, "aria-hidden": true })} />
        {content()}
      </div>
      {/* What had the focus is gone by then. */}
      <Announcement>{sent && "Arquivo enviado"}</Announcement>
      {error && (
        <FormHelperText error role="alert">
          {error}
        </FormHelperText>
      )}
      {question}
    </div>
  );
}
