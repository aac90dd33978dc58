/*
 * Edits one record of `awardFiltersStore`: the ids of the blocked awards, and whether the block
 * holds for all users or for the merchants whose ids are in `value`. The pickers keep no ticks of
 * their own. `ticks` reads them from the record and writes each toggle back, so `isIncomplete`
 * judges the same state that the grids show.
 */
import { MenuItem } from "@mui/material";
import { type Model, type ScreenProps, toggled } from "@trevon/core";
import { FormSection, RecordEditor, VendorOnly } from "components";
import { Select } from "draft";
import { type AwardFilter, awardFiltersStore } from "stores";
import { AwardBlockAwardPicker, AwardBlockMerchantPicker } from "./pickers";

/**
 * With `awardIds` [7], "MERCHANT" and an empty `value` this is true; a change to "ALL" makes it
 * false, whatever `value` holds.
 */
const isIncomplete = ({ attributes: block }: Model<AwardFilter>) =>
  !block.awardIds?.length || (block.filterKey !== "ALL" && !block.value?.length);

/**
 * A record without the list counts as having nothing ticked. `onToggle` starts from the list read
 * here, so this has to be called anew in each render to take up the last toggle.
 */
function ticks(block: Model<AwardFilter>, list: "awardIds" | "value") {
  const ticked = block.get(list) ?? [];
  return { ticked, onToggle: (id: number) => block.set({ [list]: toggled(ticked, id) }) };
}

/**
 * The realm from `VendorOnly` is written into a new record just before its save; an existing one
 * keeps its own.
 */
export function AwardBlockEditor({ match }: ScreenProps) {
  return (
    <VendorOnly>
      {({ realm }) => (
        <RecordEditor
          store={awardFiltersStore}
          id={match.params.id}
          newRecord={{ awardIds: [], filterKey: "ALL", value: [] }}
          saveLabel="Criar bloqueio de prêmio"
          disabled={isIncomplete}
          beforeSave={(block) => block.isNew && block.set({ realm })}
          successMessage="Criado com sucesso"
          failureTitle="Atenção"
        >
          {(block, { field }) => (
            <>
              <FormSection title="Bloquear prêmio">
                <AwardBlockAwardPicker {...ticks(block, "awardIds")} />
              </FormSection>
              <FormSection title="Filtro">
                <Select label="Selecionar Filter" {...field("filterKey")}>
                  <MenuItem value="ALL">Todos os usuários do aplicativo</MenuItem>
                  <MenuItem value="MERCHANT">Selecionar redes específicas</MenuItem>
                </Select>
                {block.g("filterKey") === "MERCHANT" && (
                  <AwardBlockMerchantPicker {...ticks(block, "value")} />
                )}
              </FormSection>
            </>
          )}
        </RecordEditor>
      )}
    </VendorOnly>
  );
}
