/*
 * Draws the personal data that are sent along with the document photos. It keeps no state: the
 * values come from userData, and a change goes out through handleUserData.
 */
import type { TypedText } from "@trevon/core";
import { Field } from "draft";
import { MaskCPF } from "shared/format/masks";
import type { DocumentPerson } from "stores";
import { AccountPage, Card } from "../frame/AccountPage";
import { DayField } from "../frame/DayField";

interface Props {
  userData: DocumentPerson;
  disable: boolean;
  handleUserData: (fields: Partial<DocumentPerson>) => void;
}

export function DocumentUserDataForm({ userData, disable, handleUserData }: Props) {
  // Binds an input to one key. Typing in motherName reports an object with motherName alone, which
  // the wizard merges over the earlier changes. The CPF input sets disabled after the spread, so
  // it stays locked while the others are open.
  const field = (name: keyof DocumentPerson) => ({
    name,
    value: userData[name],
    disabled: disable,
    onChange: ({ target }: TypedText) => handleUserData({ [name]: target.value }),
  });
  return (
    <AccountPage title="Documentos">
      <Card>
        <Field
          {...field("name")}
          label="Seu nome completo"
          placeholder="Digite seu nome"
          autoComplete="name"
        />
        <Field {...field("cpf")} label="CPF" mask={MaskCPF} disabled />
        <DayField
          {...field("birthdate")}
          label="Data de nascimento"
          placeholder="Informe a sua data de nascimento"
          autoComplete="bday"
        />
        <Field
          {...field("motherName")}
          label="Nome completo da sua mãe"
          placeholder="Digite o nome de sua mãe"
          autoComplete="off"
        />
      </Card>
    </AccountPage>
  );
}
