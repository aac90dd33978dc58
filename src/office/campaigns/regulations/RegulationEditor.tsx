import type { Id } from "@trevon/core";
import { Dropfile, FormSection, RecordEditor } from "components";
import { Autocomplete2, TextField } from "draft";
import { useState } from "react";
import { type Company, companiesStore, rulesStore } from "stores";

const isVendor = { vendor: { id: { neq: null } } };
const allVendors = { where: isVendor, fields: ["id", "name"], order: "name" };

/** Adds one regulation after the other. */
export function RegulationEditor({ onSave }: { onSave?: (id: Id) => void }) {
  const [added, setAdded] = useState(0);
  const [vendors, setVendors] = useState<Company[]>([]);
  return (
    <RecordEditor
      key={added}
      store={rulesStore}
      load={async () => setVendors(await companiesStore.rows({ filter: allVendors }))}
      saveLabel="Salvar Regualemnto"
      disabled={(regulation) => !regulation.g("name")?.trim()}
      // The number by which banners and campaigns find it.
      successMessage={String}
      onSave={onSave}
      onClose={() => setAdded(added + 1)}
    >
      {(_, { field, file }) => (
        <FormSection
          title="Adicionar Regulamento"
          aside={
            <Dropfile
              // Participants can read only a PDF here: any other file is shown to them as its bare name.
              accept="application/pdf,.pdf"
              folder="rules/"
              label="Selecione o regulamento"
              {...file("rule")}
            />
          }
        >
          <TextField label="Nome" {...field("name")} />
          <Autocomplete2
            label="Fornecedor"
            Store={companiesStore}
            filter={isVendor}
            options={vendors}
            onSelectItem={(company) => field("companyId").onChange(company?.id ?? null)}
          />
        </FormSection>
      )}
    </RecordEditor>
  );
}
