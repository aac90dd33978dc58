/*
 * Edits one campaign banner, or creates one when there is no id. RecordEditor loads and saves the
 * record, while this component supplies the fields and fetches the regulations to choose from.
 * Picking a regulation writes its id to `ruleId`; clearing the choice writes null, which disables
 * saving again.
 */
import type { Id, ScreenProps } from "@trevon/core";
import { Dropfile, FormSection, RecordEditor } from "components";
import { Autocomplete2, Switch, TextField } from "draft";
import { useState } from "react";
import { campaignBannersStore, type Rule, rulesStore } from "stores";

interface Props extends Partial<ScreenProps> {
  onSave?: (id: Id) => void;
}

/** Without the regulations themselves, which can be long. */
const allNames = { fields: ["id", "name"], order: "id desc" };

/** A picture and a regulation for several campaigns. */
export function CampaignBannerEditor({ match, onSave }: Props) {
  // Without a route match the id is undefined, so the banner is a new one and the success message
  // says so.
  const id = match?.params.id;
  // Empty until `load` has answered; the picker starts from the banner's own `rule` meanwhile.
  const [rules, setRules] = useState<Rule[]>([]);
  return (
    <RecordEditor
      store={campaignBannersStore}
      id={id}
      newRecord={{ ruleId: null, description: null, displayAfterAccept: true, picture: null }}
      load={async () => setRules(await rulesStore.rows({ filter: allNames }))}
      saveLabel="Salvar Banner"
      disabled={(banner) => !banner.g("ruleId")}
      successMessage={id ? "Banner alterado com sucesso" : "Banner criado com sucesso"}
      onSave={onSave}
    >
      {(banner, { field, file }) => (
        <FormSection
          title="Banner"
          subtitle="Crie ou edite um banner"
          aside={<Dropfile imageOnly label="Selecione o ícone do banner" {...file("picture")} />}
        >
          <TextField label="Descrição" placeholder="Digite a descrição do banner" {...field("description")} />
          <Autocomplete2
            label="Regulamento"
            Store={rulesStore}
            options={rules}
            initialValue={banner.g("rule")}
            onSelectItem={(rule) => banner.set({ ruleId: rule?.id ?? null })}
          />
          <Switch
            label="Habilitado"
            checked={!!banner.g("displayAfterAccept")}
            onChange={(displayAfterAccept) => banner.set({ displayAfterAccept })}
          />
        </FormSection>
      )}
    </RecordEditor>
  );
}
