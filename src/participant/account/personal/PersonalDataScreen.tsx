/*
 * Collects identity and family details, either as a page of its own or as one step of the walk in
 * InfoStepsScreen. The stored texts seed the fields, and the button works once each of them holds
 * more than blanks. A submit sends the full set, edited or not. The step props go both to the
 * saving hook and to the form.
 */
import { Field } from "draft";
import { observer } from "mobx-react-lite";
import { MaskDigits } from "shared/format/masks";
import { AccountForm, type StepProps } from "../frame/AccountForm";
import { SelectField } from "../frame/SelectField";
import { detailTexts, useFields } from "../frame/useFields";
import { saveDetail, useSaving } from "../frame/useSaving";
import { educationLevels, genders, maritalStatuses } from "./options";

/**
 * On a page of its own the props are empty, so neither the hook nor the form gets a step to show
 * or to move on from.
 */
export const PersonalDataScreen = observer(function PersonalDataScreen(step: StepProps) {
  // This list decides what is shown, required and saved: a name added here without an input below
  // would keep the button disabled for anyone who has no stored value for it. A father's name of
  // two blanks counts as empty too, hence the hint to write "Não possui".
  const { values, field } = useFields(
    detailTexts(
      "nationalId",
      "nationalIdIssuer",
      "educationLevel",
      "nationality",
      "maritalStatus",
      "fatherName",
      "gender",
    ),
  );
  const { save, ...saving } = useSaving(step);
  return (
    <AccountForm
      {...saving}
      {...step}
      title="Dados pessoais"
      disabled={!Object.values(values).every((text) => text.trim())}
      onSubmit={() => save(() => saveDetail(values))}
    >
      <Field
        {...field("nationalId")}
        label="Número identidade"
        placeholder="Digite o número de sua identidade"
        mask={MaskDigits}
      />
      <Field
        {...field("nationalIdIssuer")}
        label="Órgão emissor identidade"
        placeholder="Digite o orgão emissor de sua identidade"
      />
      <SelectField
        {...field("educationLevel")}
        label="Grau de Instrução / Escolaridade"
        options={educationLevels}
      />
      <Field {...field("nationality")} label="Naturalidade" placeholder="Digite sua naturalidade" />
      <SelectField {...field("maritalStatus")} label="Estado civil" options={maritalStatuses} />
      <Field
        {...field("fatherName")}
        label="Nome do pai"
        placeholder="Digite o nome do seu Pai"
        helperText="Não tendo o nome do pai, digite: Não possui"
      />
      <SelectField {...field("gender")} label="Sexo:" options={genders} autoComplete="sex" />
    </AccountForm>
  );
});
