import Add from "@mui/icons-material/Add";
import { MenuItem } from "@mui/material";
import { type Attributes, type Collection, type Id, type Model, useLoad } from "@trevon/core";
import { OptionsFailure } from "components";
import { AutoCompleteSingle, InfoDialog, Select } from "draft";
import { observer } from "mobx-react-lite";
import { type ReactNode, useState } from "react";
import { useCompanyId } from "shared/ownerCompany";
import { makeStyles } from "tss-react/mui";

interface Option {
  id: number;
  name?: string | null;
  description?: string | null;
}

interface Props<M extends Model> {
  label: string;
  store: Collection<M>;
  /** Offers the records of one company only: of that which owns the edited record, or the current one. */
  ofCompany?: boolean;
  value?: Id | null;
  /** What the edited record points to: it stays on offer when it belongs to another company. */
  held?: Option | null;
  disabled?: boolean;
  /** Gets null for a text that was typed over the choice and means no record. */
  onChange: (id: Attributes<M>["id"] | null, row?: Attributes<M>) => void;
  /** The first option then opens this editor, whose record is chosen once it is saved. */
  creation?: { label: string; editor: (onSave: (id: Id, saved: Model) => void) => ReactNode };
}

const ADD_NEW = "ADD_NEW";
/** In a longer list, such as thousands of products, one is found by typing. */
const LONG = 100;

const nameOf = ({ id, name, description }: Option) => name || description || String(id);

const withRow = <R extends Option>(rows: R[], row?: R | null) =>
  !row || rows.some(({ id }) => id === row.id) ? rows : [row, ...rows];

/** The lists of a new record may have no ids yet: sent along with the edited one, their entries would be created again. */
const withoutLists = (fields: object) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => !Array.isArray(value)));

const useStyles = makeStyles()((theme) => ({
  root: { flex: "1 1 auto", width: "100%", minWidth: 0 },
  add: { display: "flex", alignItems: "center", color: theme.palette.secondary.main, whiteSpace: "pre" },
  page: { "&&": { padding: 0 }, backgroundColor: theme.palette.background.default },
}));

/** A required choice of one record. It holds its own rows: the store may serve a page or another select. */
export const RecordSelect = observer(function RecordSelect<M extends Model>(props: Props<M>) {
  const { label, store, ofCompany, value, held, disabled, onChange, creation } = props;
  const owner = useCompanyId();
  const companyId = ofCompany ? owner : undefined;
  const { classes } = useStyles();
  const [isCreating, setCreating] = useState(false);
  const [created, setCreated] = useState<Attributes<M> & Option>();
  const load = useLoad(
    () => store.scope().where({ companyId }).rows(),
    [store, companyId],
    () => setCreated(undefined),
  );

  // The list may not have the new one yet, or never, where that was made for another company.
  const listed = load.outdated ? [] : load.answer;
  const rows = withRow((listed ?? []) as (Attributes<M> & Option)[], created);
  const options = withRow<Option>(rows, held?.id === value ? held : undefined);
  const handleChange = (id?: Id) => {
    if (id === ADD_NEW) return setCreating(true);
    const row = rows.find((row) => row.id === id);
    if (row) onChange(row.id, row);
  };
  const handleSave = (_id: Id, saved: Model) => {
    setCreating(false);
    load.reload();
    // Without an answer to tell its id, it is chosen out of the list.
    if (saved.isNew) return;
    const row = withoutLists(saved.toJS()) as Attributes<M> & Option;
    setCreated(row);
    onChange(row.id, row);
  };

  const add = creation && (
    <span className={classes.add}>
      <Add fontSize="small" />
      {creation.label}
    </span>
  );
  const field = { required: true, label, disabled, value: value ?? null };
  return (
    <div className={classes.root}>
      {options.length > LONG ? (
        <AutoCompleteSingle
          {...field}
          clearIcon={null}
          suggestions={options.map((row) => ({ value: row.id, label: nameOf(row) }))}
          extra={creation && { value: ADD_NEW, label: creation.label }}
          renderOption={({ key, ...item }, option) => (
            <li key={key} {...item}>
              {option.value === ADD_NEW ? add : option.label}
            </li>
          )}
          onChange={(option) => (option ? handleChange(option.value) : onChange(null))}
        />
      ) : (
        <Select<Id>
          {...field}
          value={options.some(({ id }) => id === value) ? value : null}
          onChange={handleChange}
        >
          {creation && <MenuItem value={ADD_NEW}>{add}</MenuItem>}
          {options.map((row) => (
            <MenuItem key={row.id} value={row.id}>
              {nameOf(row)}
            </MenuItem>
          ))}
        </Select>
      )}
      <OptionsFailure load={load} />
      {creation && (
        <InfoDialog
          open={isCreating}
          aria-label={creation.label.trim()}
          maxWidth="lg"
          contentClass={classes.page}
          disableBackdropClick
          // The record that is being saved will be chosen.
          onClose={() => store.isWriting() || setCreating(false)}
        >
          {creation.editor(handleSave)}
        </InfoDialog>
      )}
    </div>
  );
});
