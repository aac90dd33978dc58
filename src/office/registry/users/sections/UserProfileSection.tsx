import { MenuItem } from "@mui/material";
import { useLoad } from "@trevon/core";
import { FormSection } from "components";
import { Loaded, Select } from "draft";
import { observer } from "mobx-react-lite";
import { fieldsOfSection, type WorkingRecordProps } from "office/registry/sectionFields";
import { rolesStore, type UserModel } from "stores";

const LABEL = "Perfil de acesso";

export const UserProfileSection = observer(function UserProfileSection(props: WorkingRecordProps<UserModel>) {
  const roles = useLoad(() => rolesStore.scope().all(), []);
  const role = fieldsOfSection(props)("roleId");
  return (
    <FormSection
      title="Perfil de uso do sistema"
      subtitle="Defina abaixo o perfil do usuário para acesso ao dashboard."
    >
      <Loaded load={roles} placeholder={<Select label={LABEL} disabled />}>
        {(offered) => (
          <Select label={LABEL} {...role}>
            <MenuItem value="">&nbsp;</MenuItem>
            {offered.map(({ id, name }) => (
              <MenuItem key={id} value={id}>
                {name}
              </MenuItem>
            ))}
          </Select>
        )}
      </Loaded>
    </FormSection>
  );
});
