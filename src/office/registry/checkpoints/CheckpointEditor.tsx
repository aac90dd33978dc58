/*
 * Edits a checkpoint, new or stored: its description, its period in UTC and, once it is stored,
 * its versions. RecordPage supplies the record and CheckpointForm writes to it as the user types,
 * except for the start, which is held apart until saving. A submit goes through useAction, which
 * sends, shows failures and tells the form when to rest.
 */
import { Stack } from "@mui/material";
import { Form, fieldsOf, type ScreenProps, UserStore, useRouter } from "@trevon/core";
import { Center, FormSection, ModalBusy, RecordPage, RestingFields, UnsavedEdits } from "components";
import dayjs from "dayjs";
import { Button, DateTimeField, TextField, useAction } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { type CheckpointModel, checkpointsStore, withCompany } from "stores";
import { CheckpointVersions } from "./CheckpointVersions";
import { PROCESSING_FAILED } from "./versionTables";

export function CheckpointEditor({ match }: ScreenProps) {
  // A new checkpoint begins with the first of the current month: on 15 March 2024 that is
  // "2024-03-01T00:00:00.000Z".
  const start = `${dayjs().format("YYYY-MM")}-01T00:00:00.000Z`;
  return (
    <RecordPage store={checkpointsStore} id={match.params.id} newRecord={{ start }}>
      {(checkpoint) => <CheckpointForm checkpoint={checkpoint} />}
    </RecordPage>
  );
}

const CheckpointForm = observer(function CheckpointForm({ checkpoint }: { checkpoint: CheckpointModel }) {
  const router = useRouter();
  const action = useAction();
  // Apart from the record, whose start stays while the field is empty.
  const [typed, setTyped] = useState<string | null>();
  // Undefined means untouched and shows the record's start; null means emptied and must stay
  // empty, so a ?? would be wrong here.
  const start = typed === undefined ? checkpoint.g("start") : typed;

  // An emptied start falls back to the record's own, so saving does not clear it.
  const save = (companyId: number) =>
    checkpoint.save({ companyId, start: start ?? checkpoint.g("start") }, { patch: false });
  const handleSubmit = () => {
    const { description, companyId } = checkpoint.attributes;
    // A description of nothing but spaces counts as missing, and nothing is sent.
    if (!description?.trim())
      return action.tell({ title: "Atenção", message: "Preencha a descrição do checkpoint" });
    action.run({
      // A record without a company gets one through withCompany, which calls save with the id.
      send: () => (companyId ? save(companyId) : withCompany(save)),
      failure: PROCESSING_FAILED,
      // The typed start is dropped first. A null left there would still differ from the saved
      // start and count as an unsaved edit when the subpage is replaced. The id is read after the
      // save, as a new record has none before it.
      onSuccess: () => {
        setTyped(undefined);
        router.replaceSubpage(checkpoint.id);
      },
    });
  };

  // The fields work in whole minutes: a start gets second 00 and an end second 59, so the last
  // minute belongs to the period. An end of 23:59 is stored as 23:59:59. UnsavedEdits compares the
  // start separately, since typing it does not touch the record.
  return (
    <Center>
      <Form onSubmit={handleSubmit}>
        <RestingFields rest={checkpoint.isNew ? action.isSending : action.isPressed}>
          <FormSection title="Checkpoint" subtitle="Defina abaixo as informações básicas do checkpoint">
            <TextField label="Descrição" {...fieldsOf(checkpoint)("description")} />
            <Stack direction="row" spacing={2}>
              <DateTimeField
                utc
                label="Início"
                helperText="Horário UTC"
                value={start}
                onChange={(time) => setTyped(time && `${time}:00.000Z`)}
              />
              <DateTimeField
                utc
                isEnd
                label="Fim"
                helperText="Horário UTC"
                value={checkpoint.g("end")}
                onChange={(time) => checkpoint.set({ end: time && `${time}:59.000Z` })}
              />
            </Stack>
          </FormSection>
          {!checkpoint.isNew && <CheckpointVersions checkpoint={checkpoint} />}
        </RestingFields>
        <Button
          type="submit"
          sx={{ ml: "auto", minWidth: 200 }}
          disabled={action.busy || UserStore.adminLogin}
        >
          Salvar
        </Button>
      </Form>
      <ModalBusy busy={action.isSending} />
      <UnsavedEdits
        exist={() => (checkpoint.isEdited || start !== checkpoint.g("start")) && !action.isSending}
      />
      {action.dialogs}
    </Center>
  );
});
