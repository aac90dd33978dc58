import Add from "@mui/icons-material/Add";
import { MenuItem } from "@mui/material";
import { type Attributes, type Collection, type Id, type Model, useLoad } from "@trevon/core";
import { OptionsFailure } from "components";
import { AutoCompleteSingle, InfoDialog, Select } from "draft";
import { observer } from "mobx-react-lite";
import { type ReactNode, useEffect, useEffectEvent, useState } from "react";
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
  creation?: { label: string; editor: (onSave: (id: Id) => void) => ReactNode };
}

const ADD_NEW = "ADD_NEW";
/** In a longer list, such as thousands of products, one is found by typing. */
const LONG = 100;

const nameOf = ({ id, name, description }: Option) => name || description || String(id);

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
  const [createdId, setCreatedId] = useState<Id>();
  const load = useLoad(async () => {
    const rows = await store.scope().where({ companyId }).rows();
    // It may have been made for another company.
    const isMissing = createdId !== undefined && !rows.some(({ id }) => id === createdId);
    return isMissing ? [(await store.find(createdId)).toJS(), ...rows] : rows;
  }, [store, companyId, createdId]);

  const rows = (load.answer ?? []) as (Attributes<M> & Option)[];
  const isListed = (id?: Id | null) => rows.some((row) => row.id === id);
  const options = held && held.id === value && !isListed(value) ? [held, ...rows] : rows;
  const handleChange = (id?: Id) => {
    if (id === ADD_NEW) return setCreating(true);
    const row = rows.find((row) => row.id === id);
    if (row) onChange(row.id, row);
  };
  const handleSave = (id: Id) => {
    setCreating(false);
    setCreatedId(id);
  };

  const arrivedId = isListed(createdId) ? createdId : undefined;
  const chooseArrived = useEffectEvent(handleChange);
  useEffect(() => chooseArrived(arrivedId), [arrivedId]);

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
