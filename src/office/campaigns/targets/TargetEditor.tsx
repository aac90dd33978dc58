/*
 * Creates a target group together with the rewards that single users and stores get in it. The
 * form edits one new record, whose two lists are filled through relationship sections. Just before
 * saving, the group is completed with the fields that the form does not ask for: its name, its
 * company and the target of each entry.
 */
import type { Model } from "@trevon/core";
import { CompanyOnly, FormSection, RecordEditor } from "components";
import { FormRelationship, TextField } from "draft";
import { type TargetGroup, targetGroupsStore, targetStoresStore, targetUsersStore } from "stores";
import { FieldRow } from "../common/FieldRow";
import { refusePending, StoreTargetRewardFields, UserTargetRewardFields } from "./rewardFields";
import { TargetPicker } from "./targetSelects";

/** The lists show a group by its name and company, and each entry needs the target that it is measured by. */
function complete(group: Model<TargetGroup>, companyId: number) {
  // Comes before the group is touched, so that a refusal which throws leaves the record as it was
  // typed.
  refusePending(targetUsersStore, targetStoresStore);
  const { description, targetId, targetUsers, targetStores } = group.toJS();
  // The target chosen for the group overrides one that an entry may carry, so a changed choice
  // reaches the entries on the next save too. The comma in the type parameter keeps it from being
  // read as a JSX tag in a .tsx file.
  const withTarget = <Entry,>(entry: Entry) => ({ ...entry, targetId });
  // Overwrites the same fields on each attempt, so saving again after a failure adds nothing
  // twice. A missing list is sent as an empty one.
  group.set({
    name: description,
    companyId,
    targetUsers: targetUsers?.map(withTarget) ?? [],
    targetStores: targetStores?.map(withTarget) ?? [],
  });
}

/** A new target group with rewards of their own for single users and stores. */
export const TargetEditor = () => (
  <CompanyOnly>
    {(companyId) => (
      <RecordEditor
        store={targetGroupsStore}
        newRecord={{ targetUsers: [], targetStores: [] }}
        saveLabel="Salvar grupo de metas"
        beforeSave={(group) => complete(group, companyId)}
        successMessage="Grupo de metas criado com sucesso"
      >
        {(group, { field }) => (
          <>
            <FormSection title="Informações básicas">
              <FieldRow>
                <TargetPicker model={group} />
                <TextField required label="Descrição" {...field("description")} />
              </FieldRow>
            </FormSection>
            <FormRelationship
              title="Meta para usuários"
              primaryModel={targetGroupsStore}
              secondaryModel={targetUsersStore}
              relationName="targetUsers"
              titleField="user.name"
              requiredFields={["userId", "reward"]}
            >
              <UserTargetRewardFields />
            </FormRelationship>
            <FormRelationship
              title="Meta para Lojas"
              primaryModel={targetGroupsStore}
              secondaryModel={targetStoresStore}
              relationName="targetStores"
              titleField="store.name"
              requiredFields={["storeId", "reward"]}
            >
              <StoreTargetRewardFields />
            </FormRelationship>
          </>
        )}
      </RecordEditor>
    )}
  </CompanyOnly>
);
