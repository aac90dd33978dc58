/*
 * Finds a user in a grid that can be narrowed by realm and state, and makes a test user of the one
 * who is clicked. The click keeps the id and name in state, which brings up the confirmation.
 * Saving there builds the record, closes the confirmation and reports to the parent through
 * onFinishSave.
 */
import { MenuItem, Stack, Typography } from "@mui/material";
import { DataGridColumn, DataGridFetch, useLoad } from "@trevon/core";
import { RealmSelect } from "components";
import { LoadFailures, Select, TextField, useAction } from "draft";
import { useState } from "react";
import { adminUsersStore, statesStore, testUsersStore } from "stores";
import { FieldRow } from "../common/FieldRow";
import { FormDialog } from "../common/FormDialog";

interface Props {
  onFinishSave: () => void;
}

/**
 * A filter that is not chosen adds no key to the grid's filter object, so a realm without a state
 * sends just the realm. The state is matched by its initials along the path from the user's seller
 * over store, contact data and city, the same path that the UF column shows.
 */
export function TestUserPicker({ onFinishSave }: Props) {
  // Read once when the picker is mounted. Until the answer is there, the select offers "Todas"
  // alone.
  const states = useLoad(() => statesStore.scope().rows(), []);
  const [realm, setRealm] = useState("");
  const [initials, setInitials] = useState("");
  // Holds the clicked user while the confirmation is open. Setting it back to null unmounts the
  // dialog, so a description typed for one user does not carry over to the next.
  const [clicked, setClicked] = useState<Candidate | null>(null);
  return (
    <Stack spacing={2} sx={{ pt: 1 }}>
      <LoadFailures />
      <FieldRow>
        <RealmSelect label="Realm" emptyLabel="Todos" value={realm} onChange={setRealm} />
        <Select label="UF" value={initials} onChange={setInitials}>
          <MenuItem value="">Todas</MenuItem>
          {states.answer?.map((state) => (
            <MenuItem key={state.initials} value={state.initials}>
              {state.name}
            </MenuItem>
          ))}
        </Select>
      </FieldRow>
      <DataGridFetch
        disablePaper
        height={480}
        store={adminUsersStore}
        searchableFields={["id", "name", "username"]}
        filter={{
          ...(realm && { realm }),
          ...(initials && { seller: { store: { contactData: { city: { state: { initials } } } } } }),
        }}
        onItemClick={(id, { name }) => setClicked({ id, name })}
      >
        <DataGridColumn title="ID" field="id" width={80} />
        <DataGridColumn title="Nome" field="name" />
        <DataGridColumn title="CPF" field="username" />
        <DataGridColumn title="Realm" field="realm" />
        <DataGridColumn title="UF" field="seller.store.contactData.city.state.initials" />
      </DataGridFetch>
      {clicked && (
        <Confirmation user={clicked} onFinishSave={onFinishSave} onClose={() => setClicked(null)} />
      )}
    </Stack>
  );
}

/**
 * The part of a clicked grid row that the confirmation needs: the name for the question, the id
 * for the new record.
 */
interface Candidate {
  id: number;
  name: string;
}

function Confirmation({ user, onFinishSave, onClose }: Props & { user: Candidate; onClose: () => void }) {
  const action = useAction();
  // Stays undefined when nothing is typed and goes into the record like that, as the dialog does
  // not demand a description.
  const [description, setDescription] = useState<string>();
  const handleSave = () =>
    action.run({
      send: () => testUsersStore.build({ userId: user.id, description }).save(),
      // Closing waits for a successful save, so after a failed one the dialog and the typed
      // description are still there for another try.
      onSuccess: () => {
        onClose();
        onFinishSave();
      },
    });
  return (
    <>
      <FormDialog
        title={`Add User ID:${user.id}`}
        closeLabel="Cancelar"
        confirmLabel="Salvar"
        busy={action.busy}
        isPressed={action.isPressed}
        onConfirm={handleSave}
        onClose={onClose}
      >
        <Typography>Gostaria de incluir {user.name} em TestUser?</Typography>
        <TextField autoFocus label="Descrição" value={description} onChange={setDescription} />
      </FormDialog>
      {action.dialogs}
    </>
  );
}
