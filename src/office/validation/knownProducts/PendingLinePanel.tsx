/*
 * Shows the line that waits for an alias, along with its origin, its group and how many lines of
 * that group are left. The line comes in as a prop, but the count is read from knownProductsStore,
 * so it can follow the store while the line stays the same.
 */
import { Alert, Chip, Stack } from "@mui/material";
import { twoDecimals } from "@trevon/core";
import { FormSection, InfoBox } from "components";
import { observer } from "mobx-react-lite";
import { knownProductsStore, type PendingAliasProduct } from "stores";

/**
 * Title and field name of each box; "as const" keeps the names as literal types, so that
 * line[field] type-checks.
 */
const FIELDS = [
  ["Código", "code"],
  ["EAN", "ean"],
  ["Descrição", "description"],
  ["Marca", "brand"],
  ["Unidade", "unity"],
] as const;

export const PendingLinePanel = observer(function PendingLinePanel({ line }: { line: PendingAliasProduct }) {
  // An answer with noPending stands for an empty group, so it is handled before any field of a
  // line is read.
  if (line.noPending) {
    return (
      <Alert severity="success" variant="filled">
        Todos os alias criados para esse grupo
      </Alert>
    );
  }
  // Any type other than this one is labelled as a spreadsheet load.
  const isInvoice = line.type === "INVOICE_PRODUCT";
  return (
    <FormSection
      title="Produto pendente de alias"
      subtitle="Produto desconhecido obtido através de nota fiscal ou carga"
    >
      <Stack direction="row" sx={{ flexWrap: "wrap", gap: 1, "&& > *": { flexGrow: 1, m: 0 } }}>
        {FIELDS.map(([title, field]) => (
          <InfoBox key={field} title={title} value={line[field]} />
        ))}
        <InfoBox title="Valor" value={twoDecimals(line.value)} />
      </Stack>
      <Stack direction="row" sx={{ flexWrap: "wrap", gap: 1, "& > *": { fontWeight: 700 } }}>
        <Chip
          color="error"
          label={`Faltam: ${knownProductsStore.groupOf(line.aliasGroup?.id)?.count ?? ""}`}
          sx={{ bgcolor: "error.dark" }}
        />
        <Chip
          color={isInvoice ? "success" : "warning"}
          label={`Origem do Produto: ${isInvoice ? "Nota Fiscal" : "Carga de Planilha"}`}
        />
        <Chip color="info" label={`Grupo de Alias: ${line.aliasGroup?.description ?? ""}`} />
      </Stack>
    </FormSection>
  );
});
