import { type Attributes, type Fields, Form, fieldsOf, type Id, type Model, useRouter } from "@trevon/core";
import { AlertDialog, BusyButton } from "draft";
import { observer } from "mobx-react-lite";
import { type ReactNode, useState } from "react";
import { makeStyles } from "tss-react/mui";
import { useRequest } from "../../../draft/useRequest";
import Center from "../Center";
import RecordPage, { type Props as RecordProps } from "../RecordPage";

interface Props<M extends Model> extends Omit<RecordProps<M>, "children"> {
  /** The sections of the form. */
  children: (record: M, field: Fields<Attributes<M>>) => ReactNode;
  saveLabel: string;
  /** While something is missing, or a file is still on its way. */
  disabled?: (record: M) => boolean;
  /** Tells that the record is saved. */
  successMessage: string | ((id: Id) => string);
  /** For an editor within another page: gets the id of the saved record in place of the message. */
  onSave?: (id: Id) => void;
  /** What follows the message; else the list. */
  onClose?: (id: Id) => void;
}

const useStyles = makeStyles()({
  actions: { display: "flex", justifyContent: "flex-end" },
  save: { flexGrow: 0, minWidth: 200 },
});

/** The form of one record, which is saved as a whole. */
export default function RecordEditor<M extends Model>(props: Props<M>) {
  const { store, id, newRecord, load, ...others } = props;
  return (
    <RecordPage store={store} id={id} newRecord={newRecord} load={load}>
      {(record) => <RecordForm {...others} record={record} />}
    </RecordPage>
  );
}

interface FormProps extends Omit<Props<any>, keyof RecordProps<any>>, Pick<Props<any>, "children"> {
  record: Model;
}

const RecordForm = observer(function RecordForm({
  record,
  children,
  saveLabel,
  disabled,
  successMessage,
  onSave,
  onClose,
}: FormProps) {
  const { classes } = useStyles();
  const router = useRouter();
  const { busy, errorMessage, send, dismiss } = useRequest();
  const [isSaved, setSaved] = useState(false);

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
        {children(record, fieldsOf(record))}
        <div className={classes.actions}>
          <BusyButton
            type="submit"
            variant="contained"
            className={classes.save}
            busy={busy}
            disabled={disabled?.(record)}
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
