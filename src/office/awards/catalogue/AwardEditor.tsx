/*
 * Creates or edits an award and its fixed options in one form over a single record of
 * `awardsStore`. The loader asks for the categories, the input types and the integrations that
 * fill the selects. Most inputs are bound to the record through `field` and `file`, while
 * `AwardOptions` writes its entries into the `awardOptions` of the same record. Before the save,
 * `addPendingOption` takes in an option that is still being typed, so it goes out with the award.
 */
import { Box, MenuItem, Typography } from "@mui/material";
import type { Id, ScreenProps } from "@trevon/core";
import { Dropfile, FormSection, RecordEditor } from "components";
import { Select, Switch, TextField } from "draft";
import { awardGroupsStore, awardInputsStore, awardMethodsStore, awardsStore } from "stores";
import { AwardOptions, addPendingOption } from "./AwardOptions";

/**
 * Both ids point to records of other stores, so the selects for input and integration start with a
 * choice if those records exist. `hidden: false` lets a new award appear in `AwardList`, which
 * filters by it; the form has no switch for it.
 */
const NEW_AWARD = { awardMethodId: 5, awardInputId: 1, enabled: true, paused: false, hidden: false };

/**
 * Each pair is a key of the record and the label of its switch. Flags that `NEW_AWARD` does not
 * set, such as `isHighlight`, start as off because the switch passes them through `Boolean`. `as
 * const` keeps the keys as literal types, not plain strings.
 */
const FLAGS = [
  ["enabled", "Habilitado"],
  ["paused", "Pausado"],
  ["isHighlight", "Destaque"],
  ["isCategoryHighlight", "Destaque Categoria"],
  ["isBestChoice", "Melhor Compra"],
  ["hasRestriction", "Possui restrição"],
  ["allowCustomValue", "Valor aberto"],
] as const;

/**
 * Without `minWidth: 0` a cell could not get narrower than its content, and a long value would
 * push the two columns out of their equal widths.
 */
const pairs = { display: "grid", gap: 2, gridTemplateColumns: "1fr 1fr", "& > *": { minWidth: 0 } };

/**
 * The record stores the id, and the label is only for show, so renaming a category leaves its
 * awards as they are.
 */
const option = (id: Id, label: string) => (
  <MenuItem key={id} value={id}>
    {label}
  </MenuItem>
);
/**
 * The non-breaking space gives this entry the height of a line of text. The integration select
 * goes without it and so offers no way back to an empty choice.
 */
const none = <MenuItem value="">&nbsp;</MenuItem>;

export function AwardEditor({ match }: ScreenProps) {
  // Also picks the success message: with no id the text speaks of a creation.
  const { id } = match.params;
  return (
    <RecordEditor
      store={awardsStore}
      id={id}
      fresh
      newRecord={{ ...NEW_AWARD, awardOptions: [] }}
      load={() => Promise.all([awardGroupsStore.all(), awardMethodsStore.all(), awardInputsStore.all()])}
      beforeSave={addPendingOption}
      saveLabel="Salvar"
      successMessage={id ? "Premiação alterada com sucesso" : "Premiação criada com sucesso"}
      staysOpen
    >
      {(award, { field, file }) => (
        <>
          <FormSection lg={6} title="Premiação" subtitle="Crie ou edite uma premiação do sistema">
            <Box sx={pairs}>
              <div>
                <Typography variant="body2" color="textSecondary" gutterBottom>
                  Icone
                </Typography>
                <Dropfile imageOnly label="Selecione a imagem do prêmio" {...file("picture")} />
              </div>
              <div>
                <Typography variant="body2" color="textSecondary" gutterBottom>
                  Banner
                </Typography>
                <Dropfile imageOnly label="Selecione o banner de destaque" {...file("banner")} />
              </div>
            </Box>
            <TextField label="Nome" required {...field("name")} />
            <TextField label="Nome Abreviado" {...field("reportLabel")} />
            <TextField label="Descrição" multiline maxRows={8} {...field("description")} />
            <Select label="Categoria" required {...field("awardGroupId")}>
              {none}
              {awardGroupsStore.map((group) => option(group.id, group.g("name")))}
            </Select>
            <Box sx={pairs}>
              <Select label="Tipo de Input" required {...field("awardInputId")}>
                {none}
                {awardInputsStore.map((input) => option(input.id, input.g("key")))}
              </Select>
              <Select label="Integração" required {...field("awardMethodId")}>
                {awardMethodsStore.map((method) => option(method.id, method.g("key")))}
              </Select>
            </Box>
            <TextField label="Código de Integração" disabled value={award.g("integrationCode")} />
            <TextField type="number" label="Ordem de Apresentação" {...field("displayOrder")} />
            <TextField
              type="number"
              label="Ordem de Apresentação Destaque"
              {...field("highlightDisplayOrder")}
            />
            <Box sx={{ ...pairs, rowGap: 0 }}>
              {FLAGS.map(([flag, label]) => (
                <Switch
                  key={flag}
                  label={label}
                  checked={Boolean(award.g(flag))}
                  onChange={(on) => award.set({ [flag]: on })}
                />
              ))}
            </Box>
          </FormSection>
          <AwardOptions award={award} />
        </>
      )}
    </RecordEditor>
  );
}
