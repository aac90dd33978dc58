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
  const [uploading, setUploading] = useState(false);
  return (
    <RecordEditor
      key={added}
      store={rulesStore}
      load={async () => setVendors(await companiesStore.rows({ filter: allVendors }))}
      saveLabel="Salvar Regualemnto"
      disabled={(regulation) => uploading || !regulation.g("name")}
      // Campaigns and banners are given the number.
      successMessage={String}
      onSave={onSave}
      onClose={() => setAdded(added + 1)}
    >
      {(regulation, field) => (
        <FormSection title="Adicionar Regulamento">
          <FormSection md={4} paper={false} padding={false}>
            {" "}
            <Dropfile
              // Participants would read the key of any other file in place of the regulation.
              accept="application/pdf,.pdf"
              folder="rules/"
              label="Selecione o regulamento"
              value={regulation.g("rule")}
              onUploading={setUploading}
              onUploadFinish={(rule) => regulation.set({ rule })}
            />
          </FormSection>
          <FormSection md={8} paper={false} padding={false}>
            {" "}
            <TextField label="Nome" {...field("name")} />
            <Autocomplete2
              label="Fornecedor"
              Store={companiesStore}
              filter={isVendor}
              options={vendors}
              onSelectItem={(company) => regulation.set({ companyId: company?.id ?? null })}
            />
          </FormSection>{" "}
        </FormSection>
      )}
    </RecordEditor>
  );
}
