import {
  type Attributes,
  Form,
  fieldsOf,
  type Id,
  type Model,
  type Path,
  UserStore,
  useRouter,
} from "@trevon/core";
import RestingFields from "components/atoms/RestingFields";
import UnsavedEdits from "components/molecules/UnsavedEdits";
import useAction from "draft/hooks/useAction";
import BusyButton from "draft/molecules/BusyButton";
import { observer } from "mobx-react-lite";
import { type ReactNode, useState } from "react";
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
  saveLabel: string | ((record: M) => string);
  saveColor?: "success";
  /** Further buttons, before the one that saves. */
  actions?: ReactNode;
  /** While something is missing. */
  disabled?: (record: M) => boolean;
  /** Completes the record, or throws an `Error` whose message says why it cannot be saved. */
  beforeSave?: (record: M) => unknown;
  /** Of the message about the outcome. */
  title?: string;
  failureTitle?: string;
  successMessage?: string | ((id: Id) => string);
  /** For an editor within another page: gets the saved record in place of the message. */
  onSave?: (id: Id, saved: M) => void;
  /** What follows the message, if not the list. */
  onClose?: (id: Id) => void;
  /**
   * The form stays, with the record loaded again: nested entries would else be created by every save. That of a
   * new record moves to the record's own address.
   */
  staysOpen?: boolean;
}

const useStyles = makeStyles()({
  actions: { display: "flex", justifyContent: "flex-end", gap: 8 },
  save: { flexGrow: 0, minWidth: 200 },
});

/** The form of one record, which is saved as a whole. */
export default function RecordEditor<M extends Model>(
  props: Omit<RecordProps<M>, "children"> & FormProps<M>,
) {
  const { store, id, newRecord, fresh, include, missingMessage, load, ...others } = props;
  return (
    <RecordPage {...{ store, id, newRecord, fresh, include, missingMessage, load }}>
      {(record, reload) => (
        <RecordForm {...(others as FormProps<Model>)} {...{ record, reload }} isCreation={id === undefined} />
      )}
    </RecordPage>
  );
}

const RecordForm = observer(function RecordForm({
  record,
  children,
  saveLabel,
  saveColor,
  actions,
  disabled,
  beforeSave,
  title = "Notificação",
  failureTitle = title,
  successMessage,
  onSave,
  onClose,
  staysOpen,
  reload,
  isCreation,
}: FormProps<Model> & { record: Model; reload: () => Promise<void>; isCreation: boolean }) {
  const { classes } = useStyles();
  const router = useRouter();
  const action = useAction();
  const [uploads, setUploads] = useState<Record<string, boolean>>({});

  const field = fieldsOf(record);
  const file = (path: string): FileInput => ({
    value: record.g(path),
    onUploading: (uploading) => setUploads((others) => ({ ...others, [path]: uploading })),
    onUploadFinish: (key) => record.s(path, key),
  });

  const isDisabled = UserStore.adminLogin || Object.values(uploads).includes(true) || disabled?.(record);
  const savedMessage = () =>
    typeof successMessage === "function" ? successMessage(record.id) : successMessage;
  const stay = isCreation ? router.replaceSubpage : () => {};
  const moveOn = onSave ?? onClose ?? (staysOpen ? stay : router.pushBack);
  const handleFormSubmit = () =>
    action.run({
      send: async () => {
        beforeSave?.(record);
        await record.save(null, { patch: false });
        if (!staysOpen || isCreation) return;
        // What was typed meanwhile into an entry that has its id by now would create it a second time.
        record.discardChanges();
        await reload();
      },
      success: () => (onSave || !successMessage ? undefined : { title, message: savedMessage() }),
      failure: { title: failureTitle },
      onClose: () => moveOn(record.id, record),
    });
  return (
    <Center>
      <Form onSubmit={handleFormSubmit}>
        {/* The next new record can be typed while the last one is being sent. */}
        <RestingFields rest={isCreation ? action.isSending : action.isPressed}>
          {children(record, { field, file })}
        </RestingFields>
        <div className={classes.actions}>
          {actions}
          <BusyButton
            color={saveColor}
            type="submit"
            variant="contained"
            className={classes.save}
            busy={action.busy}
            disabled={isDisabled}
          >
            {typeof saveLabel === "function" ? saveLabel(record) : saveLabel}
          </BusyButton>
        </div>
      </Form>
      <UnsavedEdits exist={() => record.isEdited && !action.isSending} />
      {action.dialogs}
    </Center>
  );
});
