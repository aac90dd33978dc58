/*
 * Chooses the control that edits the values of an audience filter by the filter's key. Some kinds
 * get a grid of records to tick, the rest a text box for values separated by commas. The controls
 * keep no state here: they read `values` or `text` from the AudienceEdits they are given and
 * report changes back to it, so the caller must hand the same instance to whichever control is
 * shown.
 */
import { Typography } from "@mui/material";
import { type Collection, DataGridColumn, DataGridFetch, TickColumn } from "@trevon/core";
import { TextField } from "draft";
import { observer } from "mobx-react-lite";
import type { ComponentType } from "react";
import { type FilterKey, merchantsStore, realmPagesStore, statesStore, storesStore } from "stores";
import type { AudienceEdits } from "./AudienceEdits";

interface Props {
  edits: AudienceEdits;
}

const Default = observer(function Default({ edits, label }: Props & { label?: string }) {
  return (
    <TextField
      multiline
      rows={4}
      label={label ?? "Informe o valor separado por virgula"}
      value={edits.text}
      onChange={(value) => edits.handleChangeAudienceFilter({ value })}
    />
  );
});

interface TickGrid {
  store: Collection;
  /** The field whose values the filter stores. */
  by: string;
  orderBy?: string;
  searched: string[];
  /** The fields after the id, by their titles. */
  columns: Record<string, string>;
}

/**
 * Must be called at module level, as below. Called during a render, it would make a new component
 * type each time, and React would remount the grid.
 */
const tickGrid = ({ store, by, orderBy = "id desc", searched, columns }: TickGrid) =>
  observer(function TickGrid({ edits }: Props) {
    return (
      <DataGridFetch disablePaper height={420} store={store} orderBy={orderBy} searchableFields={searched}>
        <TickColumn by={by} ticked={edits.values} onToggle={edits.handleChangeCheckbox} />
        <DataGridColumn title="Id" field="id" width={60} />
        {Object.entries(columns).map(([title, field]) => (
          <DataGridColumn key={field} title={title} field={field} />
        ))}
      </DataGridFetch>
    );
  });

const Merchant = tickGrid({
  store: merchantsStore,
  by: "id",
  searched: ["id", "alternativeName", "fantasyName"],
  columns: { Nome: "alternativeName" },
});

/**
 * The filter stores the initials, such as "BA", and not the id of the row.
 */
const State = tickGrid({
  store: statesStore,
  by: "initials",
  orderBy: "initials asc",
  searched: ["id", "name", "initials"],
  columns: { Nome: "name", Sigla: "initials" },
});

const Store = tickGrid({
  store: storesStore,
  by: "id",
  searched: ["id", "name", "cnpj"],
  columns: { Nome: "name", CNPJ: "cnpj" },
});

const Realm = tickGrid({
  store: realmPagesStore,
  by: "name",
  searched: ["name", "id", "appName"],
  columns: { App: "appName" },
});

/**
 * Both parts get the same `edits`, so ticking and typing change one filter, not two.
 */
const StoreById = ({ edits }: Props) => (
  <>
    <Store edits={edits} />
    <Typography>Ou</Typography>
    <Default edits={edits} label="Informe os IDS separados por vírgula. Ex: 1,2,3,..." />
  </>
);

const editors: Partial<Record<FilterKey, ComponentType<Props>>> = {
  MERCHANT: Merchant,
  STATE: State,
  STORE: StoreById,
  REALM: Realm,
};

/**
 * A key without an entry, such as CPF, gets the text box.
 */
export const resolveFilter = (key: FilterKey) => editors[key] ?? Default;
