import { type Attributes, Form, fieldsOf, type Id, type Model, type Path, useRouter } from "@trevon/core";
import BusyButton from "draft/molecules/BusyButton";
import AlertDialog from "draft/organisms/AlertDialog";
import { observer } from "mobx-react-lite";
import { type ReactNode, useState } from "react";
import { useRequest } from "shared/hooks/useRequest";
import { makeStyles } from "tss-react/mui";
import Center from "../Center";
import RecordPage, { type Props as RecordProps } from "../RecordPage";

/** What ties the inputs to the record. */
interface Inputs<T extends object> {
  /** `<TextField label="Nome" {...field("name")} />` */
  field: ReturnType<typeof fieldsOf<T>>;
  /** `<Dropfile {...file("picture")} />`; nothing is saved while a file is on its way. */
  file: <P extends string>(path: Path<T, P>) => FileInput;
}

interface FileInput {
  value: any;
  onUploading: (uploading: boolean) => void;
  onUploadFinish: (key: string | null) => void;
}

interface FormProps<M extends Model> {
  children: (record: M, inputs: Inputs<Attributes<M>>) => ReactNode;
  saveLabel: string;
  /** While something is missing. */
  disabled?: (record: M) => boolean;
  successMessage: string | ((id: Id) => string);
  /** For an editor within another page: gets the id of the saved record in place of the message. */
  onSave?: (id: Id) => void;
  /** What follows the message, if not the list. */
  onClose?: (id: Id) => void;
}

const useStyles = makeStyles()({
  actions: { display: "flex", justifyContent: "flex-end" },
  save: { flexGrow: 0, minWidth: 200 },
});

/** The form of one record, which is saved as a whole. */
export default function RecordEditor<M extends Model>(
  props: Omit<RecordProps<M>, "children"> & FormProps<M>,
) {
  const { store, id, newRecord, load, ...others } = props;
  return (
    <RecordPage store={store} id={id} newRecord={newRecord} load={load}>
      {(record) => <RecordForm {...(others as FormProps<Model>)} record={record} />}
    </RecordPage>
  );
}

const RecordForm = observer(function RecordForm({
  record,
  children,
  saveLabel,
  disabled,
  successMessage,
  onSave,
  onClose,
}: FormProps<Model> & { record: Model }) {
  const { classes } = useStyles();
  const router = useRouter();
  const { busy, errorMessage, send, dismiss } = useRequest();
  const [isSaved, setSaved] = useState(false);
  const [uploads, setUploads] = useState<Record<string, boolean>>({});

  const field = fieldsOf(record);
  const file = (path: string): FileInput => ({
    value: record.g(path),
    onUploading: (uploading) => setUploads((others) => ({ ...others, [path]: uploading })),
    onUploadFinish: (key) => record.s(path, key),
  });

  const handleFormSubmit = () =>
    send(
      () => record.save(null, { patch: false }),
      () => (onSave ? onSave(record.id) : setSaved(true)),
    );
  const handleClose = () => {
    if (!isSaved) return dismiss();
    setSaved(false);
    if (onClose) onClose(record.id);
    else router.pushBack();
  };
  const savedMessage = typeof successMessage === "string" ? successMessage : successMessage(record.id);
  return (
    <Center>
      <Form onSubmit={handleFormSubmit}>
        {children(record, { field, file })}
        <div className={classes.actions}>
          <BusyButton
            type="submit"
            variant="contained"
            className={classes.save}
            busy={busy}
            disabled={Object.values(uploads).includes(true) || disabled?.(record)}
          >
            {saveLabel}
          </BusyButton>
        </div>
      </Form>
      <AlertDialog
        open={isSaved || errorMessage !== null}
        title="Notificação"
        message={errorMessage ?? savedMessage}
        onClose={handleClose}
      />
    </Center>
  );
});
