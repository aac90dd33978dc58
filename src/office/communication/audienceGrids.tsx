/*
 * Offers the grids in which the members of an audience are ticked: users, states, networks,
 * campaigns and short lists such as regions. The ticks belong to the caller: a grid gets them as a
 * list, and a click hands back a changed list through onChange. Long lists are fetched from a
 * store by the grid itself, while short ones are loaded beforehand and get their rows from here.
 */
import { Paper } from "@mui/material";
import {
  DataGrid,
  DataGridColumn,
  DataGridFetch,
  type DataGridFetchProps,
  type Load,
  type Model,
  TickColumn,
  toggled,
  useLoad,
  type Where,
} from "@trevon/core";
import { RetryAlert } from "draft";
import { type ReactNode, useState } from "react";
import { wallClock } from "shared/campaign/campaignTime";
import { adminUsersStore, campaignsStore, customStoresStore, merchantsStore, statesStore } from "stores";
import { TickBox } from "./TickBox";

type Key = number | string;

/** The list of the record that is being written. The grids keep no ticks of their own. */
export interface Choice<K = Key> {
  ticked: K[];
  onChange: (ticked: K[]) => void;
}

const HEIGHT = 450;

/** Ticks on other pages, or of rows that a search hides, are sent as well. */
function resolveCount({ length }: Key[], allBut = false) {
  // In this mode the list holds the exceptions: three ids read as "Todas as redes, exceto 3", and
  // an empty list means every network.
  if (allBut) return length ? `Todas as redes, exceto ${length}` : "Todas as redes";
  return length === 1 ? "1 marcado" : `${length} marcados`;
}

type TickGridProps<M extends Model> = DataGridFetchProps<M> &
  Choice & { allBut?: boolean; tickWidth?: number };

/**
 * Joins a fetched grid with the tick column and the count. With allBut the column is inverted, as
 * the listed ids are then the ones left out.
 */
function TickGrid<M extends Model>({
  ticked,
  onChange,
  allBut,
  tickWidth,
  children,
  ...grid
}: TickGridProps<M>) {
  return (
    <DataGridFetch {...grid} height={HEIGHT} statusLeft={resolveCount(ticked, allBut)}>
      <TickColumn
        width={tickWidth}
        ticked={ticked}
        inverted={allBut}
        onToggle={(id) => onChange(toggled(ticked, id))}
      />
      {children}
    </DataGridFetch>
  );
}

interface UserProps extends Choice {
  filter: Where;
  /**
   * The caller decides what is searched, in line with the columns it lets show.
   */
  searchableFields: string[];
  showId?: boolean;
  showRealm: boolean;
}

export const UserGrid = ({ showId = false, showRealm, ...grid }: UserProps) => (
  <TickGrid {...grid} store={adminUsersStore} orderBy="id desc">
    <DataGridColumn title="ID" field="id" width={80} visible={showId} />
    <DataGridColumn title="Usuário" field="name" />
    <DataGridColumn title="Realm" field="realm" visible={showRealm} />
    <DataGridColumn title="CPF" field="cpf" formatter="cpf" />
  </TickGrid>
);

export const StateGrid = (choice: Choice) => (
  <TickGrid
    {...choice}
    store={statesStore}
    searchableFields={["initials", "name", "code"]}
    orderBy="initials asc"
  >
    <DataGridColumn title="UF" field="initials" />
    <DataGridColumn title="Estado" field="name" />
    <DataGridColumn title="Código" field="code" />
  </TickGrid>
);

interface NetworkProps extends Choice {
  /** The list names the networks that are left out. */
  allBut?: boolean;
  /**
   * Reports the mode only. The list goes through onChange, so a switch calls both.
   */
  onAllBut: (allBut: boolean) => void;
}

export const NetworkGrid = ({ allBut = false, onAllBut, ...choice }: NetworkProps) => (
  <TickGrid
    {...choice}
    allBut={allBut}
    store={merchantsStore}
    searchableFields={["shortName", "alternativeName", "cnpjRoot"]}
    titleBar={
      <TickBox
        label="Marcar todos"
        checked={allBut}
        onChange={(on) => {
          // The same ids mean the opposite in the other mode: 4 and 7 would turn from the only
          // networks chosen into the only ones left out. So the list is emptied with every switch.
          choice.onChange([]);
          onAllBut(on);
        }}
      />
    }
  >
    <DataGridColumn title="Nome curto" field="shortName" />
    <DataGridColumn title="Nome" field="alternativeName" width={300} />
    <DataGridColumn title="CNPJ Raiz" field="cnpjRoot" />
  </TickGrid>
);

interface CampaignProps extends Choice {
  /** Without it, the campaigns of every company. */
  companyId?: number;
  searchableFields: string[];
}

/** The campaigns that have not ended. */
export function CampaignGrid({ companyId, ...grid }: CampaignProps) {
  // Taken once: the grid loads again whenever its filter changes.
  const [now] = useState(() => new Date(wallClock()).toISOString());
  // A campaign that ends at this very moment is still offered, since the bound is included.
  return (
    <TickGrid
      {...grid}
      store={campaignsStore}
      filter={{ campaignEnd: { gte: now }, companyId }}
      tickWidth={90}
    >
      <DataGridColumn title="Fornecedor" field="company.name" width={120} />
      <DataGridColumn title="Nome" field="internalName" />
      <DataGridColumn title="Início" field="campaignStart" formatter="day" width={90} />
      <DataGridColumn title="Fim" field="campaignEnd" formatter="day" width={90} />
    </TickGrid>
  );
}

interface ListProps<K> extends Choice<K> {
  title: string;
  load: Load<unknown>;
  /**
   * Undefined until the first answer is there; the list then shows only what is ticked.
   */
  offered: K[] | undefined;
  labelOf?: (key: K) => string;
  titleBar?: ReactNode;
}

/** A short list to tick in. What was ticked for another company or app is still sent, so it stays in sight. */
export function ListGrid<K extends Key>(props: ListProps<K>) {
  const { title, load, offered = [], labelOf = String, titleBar, ticked, onChange } = props;
  // Offered A and B with B and C ticked give the rows A, B and C, each once. An outdated answer
  // belongs to the former choice of company or app, so its keys are left out until the new one
  // arrives.
  const keys = new Set([...(load.outdated ? [] : offered), ...ticked]);
  return (
    <Paper>
      {load.errorMessage && <RetryAlert message={load.errorMessage} onRetry={load.reload} />}
      <DataGrid
        rows={[...keys].map((key) => ({ key, name: labelOf(key) }))}
        height={HEIGHT}
        busy={load.busy}
        titleBar={titleBar}
        disablePaper
        disableSummary
        showExport={false}
      >
        <TickColumn by="key" ticked={ticked} onToggle={(key) => onChange(toggled(ticked, key))} />
        <DataGridColumn title={title} field="name" />
      </DataGrid>
    </Paper>
  );
}

/** Regions are chosen by name. */
export function CategoryGrid({ companyId, ...choice }: Choice & { companyId: number }) {
  // Another company starts a new load. The names ticked before are not cleared here and stay as
  // rows.
  const load = useLoad(() => customStoresStore.categories(companyId), [companyId]);
  return <ListGrid {...choice} title="Regional" load={load} offered={load.answer?.map(({ name }) => name)} />;
}
