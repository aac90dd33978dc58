/*
 * Draws the entry row for one new reward of a target, for products, users or stores. The three
 * exported variants share one component and differ in the store they pass and in whether a holder
 * has to be picked. The picker writes to the store's working model, and refusePending reads the
 * reward from there, so a form can refuse to save while a typed reward has not been included.
 */
import { type Collection, fieldsOf, type Model } from "@trevon/core";
import { UnsavedEdits } from "components";
import { Autocomplete2, TextField } from "draft";
import { observer } from "mobx-react-lite";
import { useNewEntry } from "shared/hooks/useNewEntry";
import { productTargetsStore, storesStore, targetStoresStore, targetUsersStore, usersStore } from "stores";
import { FieldRow } from "../common/FieldRow";

interface Props {
  store: Collection<Model>;
  /** Whom the reward is for. */
  holder?: { label: string; relation: "user" | "store"; store: typeof usersStore | typeof storesStore };
}

/**
 * Picking a holder sets the foreign key and a small object beside it, such as userId 7 with user {
 * id: 7, name }, so the name is at hand without another read. Clearing the picker empties both.
 */
const RewardFields = observer(function RewardFields({ store, holder }: Props) {
  const entry = useNewEntry(store);
  if (!entry) return null;
  return (
    <FieldRow min={200}>
      {holder && (
        <Autocomplete2
          label={holder.label}
          Store={holder.store}
          onSelectItem={(row) =>
            store.workingModel?.set({
              [`${holder.relation}Id`]: row?.id,
              [holder.relation]: row && { id: row.id, name: row.name },
            })
          }
        />
      )}
      {/* Not `required` for the browser: the form around is complete without a further entry. */}
      <TextField type="number" label="Recompensa *" {...fieldsOf(entry)("reward")} />
      <UnsavedEdits exist={() => Boolean(entry.g("reward"))} />
    </FieldRow>
  );
});

/** For the save, which would lose a reward that was filled in but not included. */
export function refusePending(...stores: Collection<Model>[]) {
  // One store with a filled reward is enough to throw, and stores without a working model pass.
  if (stores.some(({ workingModel }) => workingModel?.g("reward")))
    throw new Error('Pressione "Incluir" para a recompensa que foi preenchida, ou apague-a.');
}

export const ProductTargetRewardFields = () => <RewardFields store={productTargetsStore} />;

export const UserTargetRewardFields = () => (
  <RewardFields store={targetUsersStore} holder={{ label: "Usuário", relation: "user", store: usersStore }} />
);

export const StoreTargetRewardFields = () => (
  <RewardFields store={targetStoresStore} holder={{ label: "Loja", relation: "store", store: storesStore }} />
);
