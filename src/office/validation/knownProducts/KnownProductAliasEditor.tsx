/*
 * Edits one alias rule of a known product and shows a preview of the invoice lines it matches. The
 * rule being written lives in the product model, as selectedAlias and selectedAliasId, and nothing
 * here saves it. Each edit goes through write, which puts a changed copy of the rule into the
 * model; usePreview then asks knownProductsStore for the matching lines, after a pause while
 * someone types. The group options and the data for a new rule are read from results that the
 * store already holds; this component does not load them.
 */
import { Box, MenuItem, Typography } from "@mui/material";
import { DataGrid, DataGridColumn, type Model, useLoad } from "@trevon/core";
import { FormSection } from "components";
import { AutoCompleteSingle, Select, TextField } from "draft";
import { observer } from "mobx-react-lite";
import { useRef } from "react";
import { type KnownProduct, type KnownProductAlias, knownProductsStore, NEW_ALIAS } from "stores";
import { newAlias } from "./newAlias";

interface Props {
  /** Holds the rule that is being written; the page saves it. */
  product: Model<KnownProduct>;
  knownProductAliasList: KnownProductAlias[];
}

/**
 * In milliseconds, counted from the last change.
 */
const PAUSE = 500;
const NEGATIVE = "até 5 likes separados por vírgula";

/**
 * The fields that share one behaviour: each keystroke restarts the wait for the preview. The
 * description pattern is drawn apart, as it refreshes on blur. With "as const" the names stay
 * literal types, so they fit both rule[field] and change(field).
 */
const PATTERNS = [
  ["matchEan", "Filtro de EAN", "busca parcial do EAN utilize % conforme 'like' do mysql"],
  ["noMatchDescription", "Filtro de Descrição Negativo", NEGATIVE],
  ["matchBrand", "Filtro de Marca", "busca parcial da marca utilize % conforme 'like' do mysql"],
  ["noMatchBrand", "Filtro de Marca Negativo", NEGATIVE],
  ["matchCode", "Filtro de Código", "busca parcial do código utilize % conforme 'like' do mysql"],
] as const;

/** Asks which lines the rule would catch: at once for another product, else when the typing pauses. */
function usePreview(product: Model<KnownProduct>) {
  // Kept in a ref so that the waiting timer outlives renders and each new call can cancel it.
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const { reload, errorMessage } = useLoad(
    () => {
      // The rule is read when the request is made and not when it is scheduled, so a delayed
      // preview uses what has been typed by then. With no rule chosen there is no request.
      const rule = product.get("selectedAlias");
      return rule ? knownProductsStore.invoiceProducts(rule) : undefined;
    },
    [product],
    () => {
      // The timer goes together with the lines: one left running would still call reload after
      // they were dropped.
      clearTimeout(timer.current);
      knownProductsStore.assign({ invoiceProductsResult: null });
    },
  );
  // A new call replaces the one that waits: changes at 0, 200 and 400 ms with a delay of 500 give
  // a single reload at 900 ms. Calling it without a delay also cancels a longer wait, and the
  // reload still runs after the current handler has finished.
  const refresh = (delay = 0) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(reload, delay);
  };
  return { refresh, errorMessage };
}

export const KnownProductAliasEditor = observer(function KnownProductAliasEditor({
  product,
  knownProductAliasList,
}: Props) {
  const { refresh, errorMessage } = usePreview(product);
  // The description as it was when its field got the focus. Leaving the field unchanged then asks
  // for no preview.
  const descriptionBefore = useRef("");
  const selectedAliasId = product.g("selectedAliasId");
  // With no alias chosen the empty object lets the fields below show blank instead of failing.
  const rule = product.g("selectedAlias") ?? {};
  const description = rule.matchDescription ?? "";
  const groups = knownProductsStore.countPendingResult;
  const group = knownProductsStore.groupOf(rule.aliasGroupId);

  // A function, so that newAlias runs when a rule has to be started and not at every render.
  const fresh = () => ({ id: NEW_ALIAS, ...newAlias(knownProductsStore.pendingResult) });
  // Editing before any alias is chosen starts a new one: typing 5 as priority sets selectedAliasId
  // to NEW_ALIAS and selectedAlias to a fresh rule with that priority. The id and the rule are set
  // together so that they keep describing the same alias. The rule is replaced by a copy, never
  // changed in place.
  const write = (field: keyof KnownProductAlias, value: unknown) =>
    product.set({
      selectedAliasId: selectedAliasId ?? NEW_ALIAS,
      selectedAlias: { ...(product.get("selectedAlias") ?? fresh()), [field]: value },
    });
  const change = (field: keyof KnownProductAlias) => (value: unknown) => {
    write(field, value);
    refresh(PAUSE);
  };
  // A stored alias is copied, so that edits stay out of knownProductAliasList until they are
  // saved. Choosing another alias replaces the rule being written, and edits to it that were not
  // saved are lost. An id that is not in the list, as for "Novo", starts a fresh rule. The preview
  // follows at once, as nobody is typing.
  const handleAlias = (id: number) => {
    const stored = knownProductAliasList.find((alias) => alias.id === id);
    product.set({ selectedAliasId: id, selectedAlias: stored ? { ...stored } : fresh() });
    refresh();
  };
  // The props that the three number fields share. An amount of 0 or none is shown as an empty
  // field.
  const amount = (field: "priority" | "minValue" | "maxValue") =>
    ({ type: "number", value: rule[field] || null, onChange: change(field) }) as const;

  // The group field receives no value: the current group appears as its placeholder, and the key
  // mounts it anew for another alias so that no earlier pick stays visible. Clearing it changes
  // nothing, since just a real option is written. If a preview fails, its message stands beside
  // whatever lines the store still holds, which is why it calls them outdated.
  return (
    <>
      <FormSection
        title="Filtros"
        subtitle="Defina as regras que se aplicam a esse produto"
        paper={false}
        padding={false}
      >
        <Box
          sx={{
            display: "grid",
            gridTemplateColumns: "1fr 1fr",
            gap: 2,
            "& > *": { minWidth: 0 },
            "& .wide": { gridColumn: "span 2" },
          }}
        >
          <Select label="Alias" size="small" className="wide" value={selectedAliasId} onChange={handleAlias}>
            <MenuItem value={NEW_ALIAS}>Novo</MenuItem>
            {knownProductAliasList.map(({ id, matchDescription }) => (
              <MenuItem key={id} value={id}>
                {matchDescription || id}
              </MenuItem>
            ))}
          </Select>
          <AutoCompleteSingle
            key={rule.id ?? NEW_ALIAS}
            label="Grupo *"
            placeholder={group ? `Grupo: ${group.description}` : "Grupo"}
            size="small"
            suggestions={groups?.map(({ id, description }) => ({ value: id, label: description })) ?? []}
            noOptionsMessage={() => (groups ? undefined : "Carregando")}
            onChange={(option) => option && change("aliasGroupId")(option.value)}
          />
          <TextField
            label="Prioridade"
            size="small"
            placeholder="prioridade desse alias"
            {...amount("priority")}
          />
          <TextField
            label="Filtro de Descrição"
            size="small"
            keepsBlanks
            className="wide"
            placeholder="busca parcial da descrição utilize % conforme 'like' do mysql"
            value={description}
            onChange={(text: string) => write("matchDescription", text)}
            // The costliest pattern to match: its preview waits until the field is left.
            onFocus={() => (descriptionBefore.current = description)}
            onBlur={() => description !== descriptionBefore.current && refresh(PAUSE)}
          />
          {PATTERNS.map(([field, label, placeholder]) => (
            <TextField
              key={field}
              label={label}
              size="small"
              keepsBlanks
              className="wide"
              placeholder={placeholder}
              value={rule[field]}
              onChange={change(field)}
            />
          ))}
          <TextField
            label="Valor Mínimo (Maior ou igual)"
            size="small"
            placeholder="valor mínimo do produto"
            {...amount("minValue")}
          />
          <TextField
            label="Valor Máximo"
            size="small"
            placeholder="valor máximo do produto"
            {...amount("maxValue")}
          />
        </Box>
      </FormSection>
      <DataGrid
        title="Prévia"
        rows={knownProductsStore.invoiceProductsResult ?? []}
        busy={knownProductsStore.busy()}
        height={280}
        disableSummary
        showExport={false}
        statusLeft={
          errorMessage && (
            <Typography variant="caption" color="error" role="alert">
              Prévia desatualizada: {errorMessage}
            </Typography>
          )
        }
      >
        <DataGridColumn title="Descrição" field="description" />
        <DataGridColumn title="Código" field="code" />
        <DataGridColumn title="EAN" field="ean" />
        <DataGridColumn title="Marca" field="brand" />
        <DataGridColumn title="Valor" field="value" formatter="figure" />
        <DataGridColumn title="Qtd" field="count" />
      </DataGrid>
    </>
  );
});
