/*
 * Edits an audience, new or saved, together with its filters. `AudienceEditor` gets the record and
 * the kinds of filter through `RecordPage`, `AudienceForm` saves the audience and lists its
 * filters, and `FilterForm` fills in one filter at a time. Both forms share one `AudienceEdits`: a
 * filter is first the working one there, moves into the audience when it is included, and goes out
 * with the whole audience on submit.
 */
import Add from "@mui/icons-material/Add";
import Save from "@mui/icons-material/SaveOutlined";
import { Box, Button, List, MenuItem, Typography } from "@mui/material";
import {
  Form,
  fieldsOf,
  type Id,
  keyOf,
  type Model,
  type ScreenProps,
  UserStore,
  useRouter,
} from "@trevon/core";
import { Center, FormHeader, FormSection, RecordPage, RestingFields, UnsavedEdits } from "components";
import { Autocomplete2, BusyButton, Select, Switch, TextField, useAction } from "draft";
import { observer } from "mobx-react-lite";
import { useMemo, useState } from "react";
import { useCompanyId } from "shared/ownerCompany";
import {
  type AudienceFilter,
  type AudienceModel,
  audiencesStore,
  companiesStore,
  currentCompanyId,
  filtersStore,
  vendorsStore,
} from "stores";
import { FieldRow } from "../common/FieldRow";
import { AudienceEdits } from "./AudienceEdits";
import { AudienceFilterListItem } from "./AudienceFilterListItem";
import { resolveFilter } from "./audienceFilterEditors";

interface Props extends Partial<ScreenProps> {
  /**
   * Called for a new audience only, and takes the place of moving on to its page.
   */
  onSave?: (id: Id, saved: Model) => void;
}

export const AudienceEditor = observer(function AudienceEditor({ match, onSave }: Props) {
  const router = useRouter();
  const id = match?.params.id;
  const companyId = useCompanyId();
  // The form may have begun anew for another company while this one was saved.
  const showCreated = (newId: Id) => companyId === currentCompanyId() && router.replaceSubpage(newId);
  // While there is no id, switching the company changes the key, which drops the form and begins a
  // new one with the other company's id. With an id the key stays the same, so the switch leaves
  // the form standing.
  return (
    <RecordPage
      // A new audience belongs to the company that it was begun for.
      key={id ?? companyId}
      store={audiencesStore}
      id={id}
      newRecord={{ audienceFilters: [], companyId }}
      load={() => filtersStore.scope().all()}
    >
      {(audience, reload) => (
        <AudienceForm audience={audience} reload={reload} onSave={onSave ?? showCreated} />
      )}
    </RecordPage>
  );
});

interface FormProps {
  audience: AudienceModel;
  reload: () => Promise<void>;
  /** For a new audience. */
  onSave: (id: Id, saved: Model) => unknown;
}

const AudienceForm = observer(function AudienceForm({ audience, reload, onSave }: FormProps) {
  // Tied to the record, so the staged filters survive every render and a different audience begins
  // with none.
  const edits = useMemo(() => new AudienceEdits(audience), [audience]);
  const action = useAction();
  // What was picked in `FilterForm`; it stays out of the audience until the submit.
  const [companyId, setCompanyId] = useState<number>();
  const { audienceFilters, isChangedFilter } = edits;
  // Saved without the filter that is being filled in, the audience would be larger.
  const isFillingIn = edits.values.length > 0;
  // Needs a name that is not blank, at least one filter, a filter added or removed during this
  // visit, and nothing half filled in. An edited filter counts as a change too, because including
  // it again puts it among the added ones.
  const isReady = audience.g("name")?.trim() && audienceFilters.length > 0 && isChangedFilter && !isFillingIn;

  const handleSubmit = () => {
    // Read before sending: once saved, the record has an id and may no longer count as new when
    // `onSuccess` runs.
    const { isNew } = audience;
    action.run({
      send: async () => {
        // Written only if a company was picked, so an undefined one cannot wipe the company that
        // the audience began with.
        if (companyId) audience.set({ companyId });
        await audience.save(null, { patch: false });
        // The next filter is filled in once the saved ones have their ids.
        if (!isNew) await reload();
      },
      // The id is read here and not earlier, since a new audience gets it from the save.
      onSuccess: () => isNew && onSave(audience.id, audience),
    });
  };
  return (
    <Center>
      <Form onSubmit={handleSubmit}>
        <Box sx={{ textAlign: "right" }}>
          <BusyButton
            type="submit"
            variant="contained"
            startIcon={<Save />}
            sx={{ minWidth: 200 }}
            busy={action.busy}
            disabled={!isReady || UserStore.adminLogin}
          >
            Salvar audiência
          </BusyButton>
        </Box>
        <RestingFields rest={audience.isNew ? action.isSending : action.isPressed}>
          <FormSection title="Audiência" md={4}>
            <TextField label="Nome" {...fieldsOf(audience)("name")} />
            {(audienceFilters.length === 0 || isFillingIn) && (
              <Typography color="textSecondary">
                Inclua {isFillingIn ? "o" : "ao menos um"} filtro para salvar a audiência.
              </Typography>
            )}
            <List disablePadding>
              {audienceFilters.map((entry, position) => (
                <AudienceFilterListItem
                  key={entry.id ?? keyOf(entry)}
                  entry={entry}
                  menu={
                    edits.isAddedKind(entry) || (isFillingIn && edits.working.id !== entry.id)
                      ? undefined
                      : {
                          // The position is an index into `audienceFilters`, where both methods
                          // look the entry up, so the list must not be sorted or filtered before
                          // it is mapped. Kinds added during this visit have no menu, and while a
                          // filter is being filled in only the saved entry it came from keeps one.
                          onEdit: () => edits.handleEditAudienceFilter(position),
                          // Removing the entry that is being edited also empties the working
                          // filter, so it cannot be included again by accident.
                          onRemove: () => edits.handleRemoveAudienceFilter(position),
                        }
                  }
                />
              ))}
            </List>
            <StagedFilters title="Filtros a serem removidos" entries={edits.removedFilters} />
            <StagedFilters title="Filtros a serem alterados" entries={edits.editedFilters} />
          </FormSection>
          <FilterForm edits={edits} onCompany={setCompanyId} />
        </RestingFields>
      </Form>
      <UnsavedEdits exist={() => (audience.isEdited || isFillingIn) && !action.isSending} />
      {action.dialogs}
    </Center>
  );
});

/**
 * Reports what the save will change, and renders nothing for an empty list. The edited filters are
 * kept as they were before: one changed from SP to RJ stands here with SP, and in the list above
 * with RJ.
 */
const StagedFilters = ({ title, entries }: { title: string; entries: AudienceFilter[] }) =>
  entries.length > 0 && (
    <Box component="section" aria-label={title} sx={{ px: 2, py: 1, borderRadius: 1, bgcolor: "#f7f5f5" }}>
      <FormHeader small>{title}</FormHeader>
      <List disablePadding>
        {entries.map((entry, position) => (
          <AudienceFilterListItem key={position} entry={entry} />
        ))}
      </List>
    </Box>
  );

interface FilterFormProps {
  edits: AudienceEdits;
  /**
   * Gets undefined when the choice is cleared.
   */
  onCompany: (companyId?: number) => void;
}

/**
 * The select sets the kind, the kind decides which editor fills in the value, and the button moves
 * the result into the audience. Afterwards the working filter is empty again, so the next one
 * starts with choosing a kind. What counts are the parsed values and not the text: "SP, RJ," makes
 * two, while a lone comma makes none and leaves the button off.
 */
const FilterForm = observer(function FilterForm({ edits, onCompany }: FilterFormProps) {
  const { filterKey, values, working } = edits;
  const { currentVendor } = vendorsStore;
  // Only a new audience of the current vendor's company starts with that company filled in; for
  // others the field begins empty.
  const isOfVendor = edits.audience.isNew && edits.audience.g("companyId") === currentVendor?.companyId;
  // Undefined until a kind is chosen, and then no value editor is shown.
  const ValueEditor = filterKey && resolveFilter(filterKey);
  return (
    <FormSection
      title="Filtros"
      md={8}
      rightTitle={
        <Button startIcon={<Add />} disabled={values.length === 0} onClick={edits.handleAddAudienceFilter}>
          Incluir Filtro
        </Button>
      }
    >
      <Select
        label="Selecione o filtro"
        value={filterKey}
        // What is filled in for this one would be lost.
        disabled={values.length > 0}
        onChange={edits.changeFilter}
      >
        {filtersStore.map((kind) => (
          <MenuItem key={kind.id} value={kind.g("key")}>
            {kind.g("name")}
          </MenuItem>
        ))}
      </Select>
      {ValueEditor && <ValueEditor edits={edits} />}
      <FieldRow min={220}>
        <Switch
          label="Filtro Negativo"
          // The filters that are included already would not follow it.
          disabled={!filterKey}
          checked={Boolean(working.negative)}
          onChange={(negative) => edits.handleChangeAudienceFilter({ negative })}
        />
        <Autocomplete2
          label="Fornecedor (companyId)"
          Store={companiesStore}
          filter={{ vendor: { id: { neq: null } } }}
          initialValue={isOfVendor ? currentVendor?.company : null}
          onSelectItem={(company) => onCompany(company?.id)}
        />
      </FieldRow>
    </FormSection>
  );
});
