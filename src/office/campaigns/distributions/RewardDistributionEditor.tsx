/*
 * Edits a reward distribution: its name and a list of details, each of which gives a target its
 * reward. The details live in the distribution's own `rewardDistributionDetails`, while the one
 * being filled in is the working model of `rewardDistributionDetailsStore`, shared by the form,
 * the save button and `beforeSave`. `addDetail` moves it from there into the list, on request or
 * just before saving. The targets are loaded first, for the picker and for the names in the grid.
 */
import Add from "@mui/icons-material/Add";
import Delete from "@mui/icons-material/DeleteOutlined";
import { Box, Button, MenuItem } from "@mui/material";
import {
  DataGrid,
  DataGridColumn,
  fieldsOf,
  type Id,
  type Model,
  RowButton,
  type ScreenProps,
} from "@trevon/core";
import { CompanyOnly, FormSection, RecordEditor, UnsavedEdits } from "components";
import { Select, TextField } from "draft";
import { observer } from "mobx-react-lite";
import { useNewEntry } from "shared/hooks/useNewEntry";
import { onEnter } from "shared/onEnter";
import {
  type RewardDistribution,
  type RewardDistributionDetail,
  rewardDistributionDetailsStore,
  rewardDistributionsStore,
  rewardDistributionTargetsStore,
} from "stores";
import { FieldRow } from "../common/FieldRow";

interface Props extends Partial<ScreenProps> {
  onSave?: (id: Id, saved: Model) => void;
}

type Distribution = Model<RewardDistribution>;

/**
 * A distribution without details yet reads as an empty list.
 */
const rewardsOf = (distribution: Distribution) => distribution.get("rewardDistributionDetails") ?? [];

/**
 * Target and reward are required, and a reward of the number 0 counts as missing. Rate and
 * configuration may stay empty.
 */
const isIncomplete = (detail: Model<RewardDistributionDetail>) =>
  !detail.g("rewardDistributionTargetId") || !detail.g("reward");

/**
 * True as soon as one field has a value, even if the entry is incomplete. Null, an empty text and
 * the number 0 do not count.
 */
const isFillingIn = () =>
  Object.values(rewardDistributionDetailsStore.workingModel?.toJS() ?? {}).some(Boolean);

/** Adds the detail that is being filled in. */
function addDetail(distribution: Distribution) {
  const { workingModel: detail } = rewardDistributionDetailsStore;
  if (!detail || isIncomplete(detail)) return;
  const details = rewardsOf(distribution);
  // The entry is spread into a new object, and the list is replaced rather than changed in place.
  const added = { ...detail.toJS(), index: details.length };
  distribution.set({ rewardDistributionDetails: [...details, added] });
  // Begins an empty entry. `beforeSave` relies on this: after a successful add, `isFillingIn` must
  // be false.
  rewardDistributionDetailsStore.init();
}

/**
 * Saving needs a name and at least one detail, where one that is still being filled in counts,
 * since `beforeSave` adds it. The record stays open after saving.
 */
export const RewardDistributionEditor = ({ match, onSave }: Props) => (
  <CompanyOnly>
    {(companyId) => (
      <RecordEditor
        store={rewardDistributionsStore}
        id={match?.params.id}
        newRecord={{ rewardDistributionDetails: [] }}
        load={() => rewardDistributionTargetsStore.scope().all()}
        saveLabel="Criar Distribuição"
        disabled={(distribution) =>
          !distribution.g("name")?.trim() || (rewardsOf(distribution).length === 0 && !isFillingIn())
        }
        beforeSave={(distribution) => {
          // Only a new distribution gets the current company; a stored one keeps its own.
          if (distribution.isNew) distribution.set({ companyId });
          // What was filled in but not added would be lost.
          addDetail(distribution);
          // `addDetail` leaves an incomplete entry alone, so anything still filled in here lacks
          // its target or reward. A rate of 5 on its own, for example, ends in this message
          // instead of being dropped silently.
          if (isFillingIn())
            throw new Error("Complete o alvo e a premiação do novo detalhe, ou apague o que foi preenchido.");
        }}
        failureTitle="Atenção!"
        staysOpen
        onSave={onSave}
      >
        {(distribution, { field }) => (
          <>
            <FormSection title="Distribuição" subtitle="Defina abaixo uma nova distribuição">
              <TextField label="Nome" {...field("name")} />
              <DetailGrid distribution={distribution} />
            </FormSection>
            <DetailForm distribution={distribution} />
          </>
        )}
      </RecordEditor>
    )}
  </CompanyOnly>
);

const DetailGrid = observer(function DetailGrid({ distribution }: { distribution: Distribution }) {
  const details = rewardsOf(distribution);
  // Goes by position, as the rows do: removing position 1 of three keeps 0 and 2.
  const handleRemoveRewardDistributionDetail = (position: number) =>
    distribution.set({ rewardDistributionDetails: details.filter((_, other) => other !== position) });
  // Gives "5 - Name" for target 5, or just "5" when the store does not have that target.
  const resolveTarget = (id: number) =>
    [id, rewardDistributionTargetsStore.get(id)?.g("name")].filter(Boolean).join(" - ");
  return (
    <DataGrid
      title="Detalhes de distribuição"
      // New details have no id, and those that were loaded no index.
      rows={details.map((detail, position) => ({ ...detail, position }))}
      style={{ height: "auto" }}
      disableSummary
      disablePaper
    >
      <DataGridColumn title="targetId" field="rewardDistributionTargetId" formatter={resolveTarget} />
      <DataGridColumn title="Reward" field="reward" numeric />
      <DataGridColumn title="Rate" field="rate" numeric />
      <DataGridColumn title="TargetConfig" field="targetConfig" />
      <DataGridColumn
        title="Remover"
        width={90}
        render={(_, __, { position }) => (
          <RowButton
            label="Remover"
            icon={Delete}
            onClick={() => handleRemoveRewardDistributionDetail(position)}
          />
        )}
      />
    </DataGrid>
  );
});

const DetailForm = observer(function DetailForm({ distribution }: { distribution: Distribution }) {
  const detail = useNewEntry(rewardDistributionDetailsStore);
  // There may be no entry to bind the fields to yet.
  if (!detail) return null;
  const field = fieldsOf(detail);
  // Serves both the button and the Enter key. Enter does not pass the button's `disabled`, so
  // `addDetail` has to check for itself that the entry is complete.
  const handleAddRewardDistributionDetail = () => addDetail(distribution);
  return (
    <FormSection
      title="Detalhes da distribuição"
      rightTitle={
        <Button
          startIcon={<Add />}
          sx={{ whiteSpace: "nowrap" }}
          disabled={isIncomplete(detail)}
          onClick={handleAddRewardDistributionDetail}
        >
          {" Adicionar Detalhe da Distribuição"}
        </Button>
      }
    >
      <Box onKeyDown={onEnter(handleAddRewardDistributionDetail)}>
        <FieldRow min={220}>
          <Select label="Selecione um alvo para distribuição" {...field("rewardDistributionTargetId")}>
            <MenuItem value="">&nbsp;</MenuItem>
            {rewardDistributionTargetsStore.map((target) => (
              <MenuItem key={target.id} value={target.id}>
                {target.g("name")}
              </MenuItem>
            ))}
          </Select>
          <TextField type="number" label="Premiação" {...field("reward")} />
          <TextField type="number" label="Rate" {...field("rate")} />
          <TextField label="Configuração (JSON)" {...field("targetConfig")} />
        </FieldRow>
      </Box>
      <UnsavedEdits exist={() => detail.isEdited} />
    </FormSection>
  );
});
