/*
 * Builds one form that creates a campaign or edits a stored one, depending on whether the route
 * carries an id. CompanyOnly supplies the company in use, RecordEditor hands over the working
 * campaign with helpers that bind inputs to its fields, and the sections write into that one
 * shared model. Products are collected on the same model through FormRelationship, so a new
 * campaign is posted with them in its body. A change of company clears what depends on it, but
 * only while the campaign is new.
 */
import { Listener, type ScreenProps, useRouter } from "@trevon/core";
import { CompanyOnly, Dropfile, FormSection, RecordEditor } from "components";
import { DateTimeField, FormRelationship, Switch, TextField } from "draft";
import { OwnerCompany } from "shared/ownerCompany";
import { type CampaignRecord, campaignsStore, productCampaignsStore } from "stores";
import { AudienceSelect } from "../audiences/AudienceSelect";
import { FieldRow } from "../common/FieldRow";
import { CampaignInputSelect, CampaignRuleSelect, CampaignTypeSelect } from "./campaignSelects";
import { ProductCampaignForm } from "./ProductCampaignForm";

/**
 * budget, committedValue, count, currentBalance and customOptions have no input in this form, so
 * these starting values are what a new campaign is sent with unless something outside the form
 * sets them.
 */
const NEW_CAMPAIGN: Partial<CampaignRecord> = {
  productCampaigns: [],
  customOptions: {},
  isGlobal: false,
  publish: false,
  budget: 0,
  committedValue: 0,
  count: 0,
  currentBalance: 0,
};

/** What a new campaign cannot take along to another company. */
const OF_THE_COMPANY: Partial<CampaignRecord> = {
  productCampaigns: [],
  audienceId: undefined,
  ruleId: undefined,
};

/**
 * Each pair is a campaign field and its label, in display order. The const assertion keeps the
 * keys as literal types instead of string, so reading the campaign by key stays checked against
 * its fields.
 */
const SWITCHES = [
  ["enabled", "Habilitado"],
  ["paused", "Pausado"],
  ["isGlobal", "Global"],
  ["publish", "Pública"],
] as const;

/** A whole campaign in one form, its products and their distributions included. */
export function CampaignEditor({ match }: ScreenProps) {
  // Undefined on the add page. The success message and onClose go by this id, whereas the save
  // label, the company stamp and the reset go by campaign.isNew.
  const { id } = match.params;
  // After a first save that returns id 12, onClose replaces the add subpage with edit/12, so the
  // form goes on as the editor of the stored campaign and a second save updates it. With an id in
  // the route there is no onClose.
  const router = useRouter();
  // The company is stamped just before saving and only on a new record, so editing a campaign
  // while working for another company does not move it there. OwnerCompany follows the same rule:
  // it gets the stored companyId for an existing campaign, which keeps the choices those of its
  // owner, and undefined for a new one.
  return (
    <CompanyOnly>
      {(companyId) => (
        <RecordEditor
          store={campaignsStore}
          id={id}
          fresh
          newRecord={NEW_CAMPAIGN}
          saveLabel={(campaign) => (campaign.isNew ? "Criar Campanha" : "Editar Campanha")}
          beforeSave={(campaign) => campaign.isNew && campaign.set({ companyId })}
          title="Criação de campanha"
          failureTitle="Atenção!"
          successMessage={(saved) => `Campanha de ID ${saved} ${id ? "editada" : "criada"} com sucesso!`}
          staysOpen
          onClose={id ? undefined : (newId) => router.replaceSubpage(newId && `edit/${newId}`)}
        >
          {(campaign, { field, file }) => (
            <OwnerCompany value={campaign.isNew ? undefined : campaign.g("companyId")}>
              <Listener value={companyId} onChange={() => campaign.isNew && campaign.set(OF_THE_COMPANY)} />
              <FormSection
                title="Apresentação da campanha"
                aside={<Dropfile imageOnly label="Imagem de apresentação da campanha" {...file("picture")} />}
              >
                <FieldRow>
                  <CampaignTypeSelect campaign={campaign} />
                  <TextField label="Nome" {...field("name")} />
                </FieldRow>
                <FieldRow min={170}>
                  <CampaignInputSelect campaign={campaign} />
                  <TextField label="Prioridade" {...field("priority")} />
                  <TextField type="number" label="Ordem de apresentação" {...field("displayOrder")} />
                </FieldRow>
                <TextField multiline rows={4} label="Descrição" {...field("description")} />
                <TextField multiline rows={4} label="Instruções" {...field("instructions")} />
                <FieldRow>
                  <TextField label="Nome interno" {...field("internalName")} />
                  <TextField label="Descrição interna" {...field("internalDescription")} />
                </FieldRow>
                <div>
                  {SWITCHES.map(([key, label]) => (
                    <Switch
                      key={key}
                      label={label}
                      fullWidth={false}
                      checked={Boolean(campaign.g(key))}
                      onChange={(isOn) => campaign.set({ [key]: isOn })}
                    />
                  ))}
                </div>
              </FormSection>
              <FormSection title="Período de publicação" md={8}>
                {/* Cards, report and tracking read these dates in UTC; local time would show another day. */}
                <FieldRow min={200}>
                  <DateTimeField utc label="Início" {...field("campaignStart")} />
                  <DateTimeField utc isEnd label="Fim" {...field("campaignEnd")} />
                </FieldRow>
              </FormSection>
              <FormSection title="Público alvo" md={4}>
                <AudienceSelect model={campaign} />
              </FormSection>
              <FormRelationship
                useDialog
                title="Produtos vinculados à campanha"
                primaryModel={campaignsStore}
                secondaryModel={productCampaignsStore}
                relationName="productCampaigns"
                titleField="product.name"
                requiredFields={["productId", "reward", "audienceId"]}
              >
                <ProductCampaignForm />
              </FormRelationship>
              <FormSection title="Regulamento">
                <CampaignRuleSelect campaign={campaign} />
              </FormSection>
              <FormSection title="Definições de validação">
                <FieldRow min={240}>
                  <TextField type="number" label="Limite de vendas" {...field("maxSales")} />
                  <TextField type="number" label="Limite de recompensa" {...field("maxReward")} />
                  <TextField
                    type="number"
                    label="Dias para início da validação"
                    {...field("validationPeriod")}
                  />
                  <TextField type="number" label="Input Delay Limit" {...field("inputDelayLimit")} />
                </FieldRow>
              </FormSection>
            </OwnerCompany>
          )}
        </RecordEditor>
      )}
    </CompanyOnly>
  );
}
