/*
 * Edits a store's names, CNPJ, contact data and address in one form. RecordEditor handles loading,
 * saving and messages, and its `field` helper binds most inputs to a path of the record. The
 * address section gets the collection and a write handler instead, because one lookup replaces the
 * whole of contactData at once.
 */
import { Button, Stack } from "@mui/material";
import { isMisspelt, type Model, type ScreenProps, useRouter } from "@trevon/core";
import { FormSection, RecordEditor } from "components";
import { TextField } from "draft";
import { MaskCnpjCode, MaskDigits } from "shared/format/masks";
import { customServiceStore, storesStore } from "stores";
import { StoreAddressSection } from "./StoreAddressSection";

/**
 * Shared by the landline and the mobile number, which differ only in the path they are bound to.
 */
const AREA_CODE = { label: "DDD", placeholder: "Digite o DDD", mask: MaskDigits, sx: { width: "55%" } };

export function StoreEditor({ match }: ScreenProps) {
  const router = useRouter();
  // `disabled` is a function, so the busy state can be asked for again after this page was drawn.
  // It matters because the lookup writes into the record only when it is answered: a save before
  // that would pair the new CEP with the street of the former one. The cast to Model lets the
  // address section write to a path that is known only as a string.
  return (
    <RecordEditor
      store={storesStore}
      id={match.params.id}
      saveLabel="Salvar"
      // The address of a new CEP may still be on its way.
      disabled={() => customServiceStore.busy()}
      beforeSave={(store) => {
        // The throw is what refuses the save, and its message is worded for the user. The fallback
        // keeps null and undefined away from isMisspelt when a store has no CNPJ yet.
        if (isMisspelt(store.g("cnpj") ?? "")) throw new Error("O CNPJ digitado não está válido");
      }}
      saveColor="success"
      actions={<Button onClick={router.pushBack}>Cancelar</Button>}
      title="Ação realizada com sucesso."
      failureTitle="Atenção!"
      successMessage={(id) => (id ? `Id da loja: ${id}!` : "Loja salva!")}
      staysOpen
    >
      {(store, { field }) => (
        <>
          <FormSection title="Gerenciar loja" subtitle="Defina as informações de sua loja." md={7} span>
            <Stack direction="row" spacing={2}>
              <TextField label="Razão Social" placeholder="Digite a razão social" {...field("name")} />
              <TextField label="CNPJ" placeholder="Digite o CNPJ" mask={MaskCnpjCode} {...field("cnpj")} />
            </Stack>
            <Stack direction="row" spacing={2}>
              <TextField label="Rede" {...field("merchant.alternativeName")} />
              <TextField
                label="Nome Especial"
                placeholder="Defina um nome próprio para a loja"
                {...field("customStore.name")}
              />
            </Stack>
          </FormSection>
          <FormSection
            title="Dados de contato"
            subtitle="Defina as informações de contato da loja."
            md={5}
            span
          >
            <Stack direction="row" spacing={2}>
              <TextField {...AREA_CODE} {...field("contactData.ddd")} />
              <TextField
                label="Telefone"
                placeholder="Digite o telefone"
                mask={MaskDigits}
                {...field("contactData.phone")}
              />
            </Stack>
            <Stack direction="row" spacing={2}>
              <TextField {...AREA_CODE} {...field("contactData.dddMobile")} />
              <TextField
                label="Celular"
                placeholder="Digite o celular"
                mask={MaskDigits}
                {...field("contactData.mobile")}
              />
            </Stack>
          </FormSection>
          <StoreAddressSection
            model={storesStore}
            handleChange={(path) => (value) => (store as Model).s(path, value)}
          />
        </>
      )}
    </RecordEditor>
  );
}
