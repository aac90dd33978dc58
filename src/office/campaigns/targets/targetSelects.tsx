/*
 * Provides the selects that put a target or a target group on a given record, each with an entry
 * that creates a new one in a dialog. RecordSelect lists the store and reports the chosen id,
 * which goes into the model through set. For a new record it draws the editor with an onSave
 * callback, through which the saved record gets back to the select.
 */
import type { Id, Model } from "@trevon/core";
import { FormSection, RecordEditor } from "components";
import { FormRelationship, lazyPiece, Switch, TextField } from "draft";
import { observer } from "mobx-react-lite";
import { productTargetsStore, targetGroupsStore, targetsStore } from "stores";
import { FieldRow } from "../common/FieldRow";
import { RecordSelect } from "../common/RecordSelect";
import { ProductTargetRewardFields, refusePending } from "./rewardFields";

/**
 * Loaded on demand, so the group editor is fetched when the creation dialog first draws it.
 */
const TargetGroupEditor = lazyPiece(() => import("./TargetGroupEditor"));

/** Sets `targetId` of the record, to a target of any company or a new one. */
export const TargetPicker = observer(function TargetPicker({ model }: { model: Model }) {
  return (
    <RecordSelect
      label="Selecione meta"
      store={targetsStore}
      value={model.g("targetId")}
      onChange={(targetId) => model.set({ targetId })}
      creation={{ label: " Criar nova meta", editor: (onSave) => <NewTarget onSave={onSave} /> }}
    />
  );
});

/**
 * The same component under a second name, so a change to TargetPicker reaches the users of both.
 */
export const TargetSelect = TargetPicker;

/**
 * Edits a new target together with the rewards of its products. The save stays disabled while the
 * description is missing or blank, since trim turns a few spaces into an empty text. beforeSave
 * checks the product rewards, so one that was typed but not included stops the save instead of
 * getting lost.
 */
const NewTarget = ({ onSave }: { onSave: (id: Id, saved: Model) => void }) => (
  <RecordEditor
    store={targetsStore}
    saveLabel="Salvar meta"
    beforeSave={() => refusePending(productTargetsStore)}
    disabled={(target) => !target.g("description")?.trim()}
    failureTitle="Atenção!"
    onSave={onSave}
  >
    {(target, { field }) => (
      <>
        <FormSection title="Nova meta">
          <FieldRow>
            <TextField label="Descrição" {...field("description")} />
            <TextField type="number" label="Premiação" {...field("reward")} />
            <Switch
              label="Global"
              checked={Boolean(target.g("isGlobal"))}
              onChange={(isGlobal) => target.set({ isGlobal })}
            />
          </FieldRow>
        </FormSection>
        <FormRelationship
          title="Produtos relacionados à meta"
          primaryModel={targetsStore}
          secondaryModel={productTargetsStore}
          relationName="productTargets"
          titleField="reward"
          requiredFields={["reward"]}
        >
          <ProductTargetRewardFields />
        </FormRelationship>
      </>
    )}
  </RecordEditor>
);

/** Sets `targetGroupId` of the record, to a group of the current company or a new one. */
export const TargetGroupSelect = observer(function TargetGroupSelect({ model }: { model: Model }) {
  // Nothing here saves the model, so storing the chosen group is up to whoever owns the record.
  return (
    <RecordSelect
      label="Selecione meta"
      store={targetGroupsStore}
      ofCompany
      value={model.g("targetGroupId")}
      onChange={(targetGroupId) => model.set({ targetGroupId })}
      creation={{ label: " Criar nova meta", editor: (onSave) => <TargetGroupEditor onSave={onSave} /> }}
    />
  );
});
