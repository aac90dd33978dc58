import { toggled } from "@trevon/core";
import { action, observableRef } from "mobx";
import type { AudienceFilter, AudienceModel, FilterKey } from "stores";

/** A filter while it is filled in: its value is the typed text or the ticked keys. */
type WorkingFilter = Partial<Omit<AudienceFilter, "value">> & { value: string | string[] };

const NO_FILTER: WorkingFilter = { value: "", negative: false };

export const kindOf = ({ filter, filterKey }: Pick<WorkingFilter, "filter" | "filterKey">) =>
  filter?.key ?? filterKey;

/** A stored list as people read it: "SP,RJ". */
export const valuesText = (value: string | null) => (value ?? "").replace(/[()"\\[\]]/g, "");

function readValue(stored: string | null): WorkingFilter["value"] {
  try {
    const list = JSON.parse(stored ?? "");
    if (Array.isArray(list)) return list.map(String);
  } catch {
    // Older filters hold lists such as ("SP", "RJ").
  }
  return valuesText(stored).replaceAll(" ", "");
}

/** The changes to the filters of an audience during one visit; nothing is sent until it is saved. */
export class AudienceEdits {
  @observableRef accessor working = NO_FILTER;
  @observableRef accessor addedFilters: AudienceFilter[] = [];
  /** Saved filters as they were before they got replaced. */
  @observableRef accessor editedFilters: AudienceFilter[] = [];
  @observableRef accessor removedFilters: AudienceFilter[] = [];

  constructor(readonly audience: AudienceModel) {}

  get audienceFilters() {
    return this.audience.get("audienceFilters") ?? [];
  }
  get isChangedFilter() {
    return this.addedFilters.length + this.removedFilters.length > 0;
  }
  get filterKey() {
    return kindOf(this.working);
  }
  /** As it was typed, or the ticked keys. */
  get text() {
    return String(this.working.value);
  }
  get values(): string[] {
    const { value } = this.working;
    if (typeof value !== "string") return value;
    // A pasted column has a value in each line, and ends with a line break.
    const pieces = value.split(/[,\t\n]/);
    return pieces.map((piece) => piece.trim()).filter(Boolean);
  }

  isAddedKind(entry: AudienceFilter) {
    return this.addedFilters.some(({ filterKey }) => filterKey === kindOf(entry));
  }

  @action changeFilter = (filterKey: FilterKey) => {
    this.working = { ...NO_FILTER, filterKey };
  };
  @action handleChangeAudienceFilter = (fields: Partial<WorkingFilter>) => {
    this.working = { ...this.working, ...fields };
  };
  handleChangeCheckbox = (key: string | number) =>
    this.handleChangeAudienceFilter({ value: toggled(this.values, String(key)) });

  /** An edited filter replaces itself, a new one the saved filter of its kind. */
  @action handleAddAudienceFilter = () => {
    const { working, audienceFilters, editedFilters } = this;
    const replaced = audienceFilters.find(({ id, filter }) =>
      working.id ? id === working.id : filter?.key === this.filterKey,
    );
    if (replaced && !editedFilters.some(({ id }) => id === replaced.id)) {
      this.editedFilters = [...editedFilters, replaced];
    }
    const kept = audienceFilters.filter((entry) => entry !== replaced);
    const added = { ...working, index: kept.length, value: JSON.stringify(this.values) } as AudienceFilter;
    this.audience.set({ audienceFilters: [...kept, added] });
    this.addedFilters = [...this.addedFilters, added];
    this.working = NO_FILTER;
  };

  @action handleEditAudienceFilter = (position: number) => {
    const entry = this.audienceFilters[position];
    if (entry) this.working = { ...entry, value: readValue(entry.value) };
  };

  @action handleRemoveAudienceFilter = (position: number) => {
    const removed = this.audienceFilters[position];
    if (!removed) return;
    this.audience.set({ audienceFilters: this.audienceFilters.filter((_, other) => other !== position) });
    this.removedFilters = [...this.removedFilters, removed];
    this.editedFilters = this.editedFilters.filter((entry) => kindOf(entry) !== kindOf(removed));
    if (this.working.id === removed.id) this.working = NO_FILTER;
  };
}
