/*
 * Lets one contact field of a user be edited in a small dialog. The field passed in supplies the
 * path to read, the label and the save function, so nothing here depends on which field it is. The
 * text of a failed save appears under the input.
 */
import { Form } from "@trevon/core";
import { ConfirmDialog, TextField } from "draft";
import { useState } from "react";
import { useRequest } from "shared/hooks/useRequest";
import type { UserModel } from "stores";
import type { ContactField } from "./contactFields";

interface Props {
  user: UserModel;
  field: ContactField;
  onClose: () => void;
}

export function ContactEditDialog({ user, field, onClose }: Props) {
  // Read once on mount: a missing value starts as an empty text, and later changes to the user do
  // not overwrite the typing.
  const [value, setValue] = useState(String(user.g(field.name) ?? ""));
  const { busy, isPressed, errorMessage, send } = useRequest();
  // Both the confirm button and the form's submit come here, so the Enter key saves too.
  const handleSave = () => send(() => field.save(user, value), onClose);
  return (
    <ConfirmDialog
      open
      fullWidth
      maxWidth="xs"
      title="Atualizar"
      agreeButtonMessage="Salvar"
      disagreeButtonMessage="Cancelar"
      busy={busy}
      onConfirm={handleSave}
      onClose={onClose}
      agreeButtonFocused={false}
    >
      <Form onSubmit={handleSave}>
        <TextField
          autoFocus
          readOnly={isPressed}
          name={field.name}
          label={field.label}
          value={value}
          onChange={setValue}
          error={errorMessage !== null}
          helperText={errorMessage}
        />
      </Form>
    </ConfirmDialog>
  );
}
