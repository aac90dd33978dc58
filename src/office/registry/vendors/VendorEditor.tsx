/*
 * Creates or edits a vendor: its company's name, icon and enabled state, and its realm, with the
 * vendor's users below. RecordEditor works on the record of `vendorsStore` and hands it to the
 * function inside, along with `field` and `file`, which tie inputs to paths of that record. The
 * switch writes to the record directly.
 */
import { Stack } from "@mui/material";
import type { ScreenProps } from "@trevon/core";
import { Dropfile, FormSection, RealmSelect, RecordEditor } from "components";
import { Switch, TextField } from "draft";
import { vendorsStore } from "stores";
import { VendorUsers } from "./VendorUsers";

export function VendorEditor({ match }: ScreenProps) {
  // Absent when a vendor is being created; the success message goes by it, and VendorUsers
  // receives it as it is.
  const { id } = match.params;
  // Saving needs a realm and a company name that is more than spaces: "  " trims to nothing and
  // keeps the button disabled.
  return (
    <RecordEditor
      store={vendorsStore}
      id={id}
      saveLabel="Salvar Fornecedor"
      disabled={(vendor) => !vendor.g("realm") || !vendor.g("company.name")?.trim()}
      successMessage={id ? "Fornecedor alterado com sucesso" : "Fornecedor criado com sucesso"}
    >
      {(vendor, { field, file }) => (
        <>
          <FormSection
            title="Fornecedor"
            subtitle="Crie ou edite um fornecedor"
            aside={
              <Dropfile imageOnly label="Selecione o ícone do fornecedor" {...file("company.picture")} />
            }
          >
            <Stack direction="row" spacing={2}>
              <TextField label="Nome" placeholder="Digite o nome do fornecedor" {...field("company.name")} />
              <RealmSelect {...field("realm")} />
            </Stack>
            <Switch
              label="Habilitado"
              checked={Boolean(vendor.g("company.enabled"))}
              onChange={(enabled) => vendor.s("company.enabled", enabled)}
            />
          </FormSection>
          <VendorUsers vendorId={id} vendorName={vendor.g("company.name")} />
        </>
      )}
    </RecordEditor>
  );
}
