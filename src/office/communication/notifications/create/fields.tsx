/*
 * Supplies the form fields that edit a NotificationMessage, for the page and for the dialog to one
 * user. They read the draft's request or push flag and write back through its methods, so a
 * subclass's overrides take effect as well. The notice at the end reports success and clears
 * cached lists before it hands control back.
 */
import { MenuItem, Portal } from "@mui/material";
import { useLoad } from "@trevon/core";
import { DateField, RetryAlert, Select, TextField, TimedSnackbar } from "draft";
import { observer } from "mobx-react-lite";
import { TickBox } from "office/communication/TickBox";
import { notificationBatchesStore, notificationsStore, notificationTypesStore } from "stores";
import type { NotificationMessage } from "./NotificationMessage";

interface FieldProps {
  draft: NotificationMessage;
  label: string;
}

interface TypeProps {
  draft: NotificationMessage;
  /** What names a type in the list. */
  text: "name" | "description";
  /**
   * Narrows the list further; when it is left out, the types flagged as mobile are all offered.
   */
  offers?: (id: number) => boolean;
}

export const TypeSelect = observer(function TypeSelect({ draft, text, offers = () => true }: TypeProps) {
  const { errorMessage, reload } = useLoad(() => notificationTypesStore.all(), []);
  // Filtered at each render from the loaded models, so a change of vendor alters the choice
  // without another load.
  const types = notificationTypesStore.models.filter((type) => type.g("mobile") && offers(type.id));
  return (
    <>
      {errorMessage && <RetryAlert message={errorMessage} onRetry={reload} />}
      <Select
        label="Tipo"
        value={draft.request.g("notificationTypeId")}
        onChange={(notificationTypeId) => draft.write({ notificationTypeId })}
      >
        <MenuItem value="">&nbsp;</MenuItem>
        {types.map((type) => (
          <MenuItem key={type.id} value={String(type.id)}>
            {type.g(text)}
          </MenuItem>
        ))}
      </Select>
    </>
  );
});

/**
 * The name doubles as the key that is read from the request and written back to it.
 */
interface TextProps extends FieldProps {
  name: "title" | "message" | "action";
  maxLength?: number;
  disabled?: boolean;
}

/**
 * maxLength sets both the hint and the input's own limit; without it there is neither. Title and
 * action start with one row, the message with three.
 */
export const MessageField = observer(({ draft, name, maxLength, ...others }: TextProps) => (
  <TextField
    {...others}
    multiline
    minRows={name === "message" ? 3 : 1}
    value={draft.request.g(name)}
    helperText={maxLength && `(limite de ${maxLength} caracteres)`}
    onChange={(text) => draft.write({ [name]: text })}
    slotProps={{ htmlInput: { maxLength } }}
  />
));

/**
 * A cleared date is written as an empty string, while one that was not touched stays null.
 */
export const ExpiryField = observer(({ draft, label }: FieldProps) => (
  <DateField
    label={label}
    value={draft.request.g("expirationDate")}
    onChange={(day) => draft.write({ expirationDate: day ?? "" })}
    sx={{ maxWidth: 240 }}
  />
));

/**
 * A type that always pushes has already turned the flag on in write, so the box is locked while
 * ticked.
 */
export const PushBox = observer(({ draft, label }: FieldProps) => (
  <div>
    <TickBox
      label={label}
      checked={draft.push}
      disabled={draft.isAlwaysPush}
      onChange={(on) => draft.choosePush(on)}
    />
  </div>
));

/** Outside the page, so that it is also read out while a dialog covers that. */
export const CreatedNotice = ({ open, onClose }: { open: boolean; onClose: () => void }) => (
  <Portal>
    <TimedSnackbar
      open={open}
      message="Notificação criada com sucesso!"
      autoHideDuration={1000}
      onClose={() => {
        // Both stores may hold rows read before the creation. They are emptied before onClose,
        // which may open a page that uses them.
        notificationsStore.reset([]);
        notificationBatchesStore.reset([]);
        onClose();
      }}
    />
  </Portal>
);
