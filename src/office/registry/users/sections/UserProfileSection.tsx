/*
 * Lets one access role be chosen for the working record, translating between the single choice on
 * the screen and the list in "roles".
 */
import { FormSection } from "components";
import { observer } from "mobx-react-lite";
import { fieldsOfSection, type WorkingRecordProps } from "office/registry/sectionFields";
import { rolesStore, type UserModel } from "stores";
import { OptionalSelect } from "./OptionalSelect";

export const UserProfileSection = observer(function UserProfileSection(props: WorkingRecordProps<UserModel>) {
  // Just the first role of the list is shown, and a choice replaces the whole list: id 2 gives [{
  // id: 2 }], the blank entry gives [].
  const { value, onChange } = fieldsOfSection(props)("roles");
  return (
    <FormSection
      title="Perfil de uso do sistema"
      subtitle="Defina abaixo o perfil do usuário para acesso ao dashboard."
    >
      <OptionalSelect
        label="Perfil de acesso"
        records={() => rolesStore.scope().all()}
        value={value?.[0]?.id}
        onChange={(id) => onChange(id ? [{ id }] : [])}
      />
    </FormSection>
  );
});
