/*
 * Shows how many validations of each kind an automatic batch would create. The texts in `KINDS`
 * determine the entries and their order, and the preview supplies the counts. The spinner and the
 * list depend on separate props, so a preview already at hand stays visible while another load is
 * busy.
 */
import { Box, CircularProgress, Typography } from "@mui/material";
import { figure, type Load } from "@trevon/core";
import { FormSection } from "components";
import type { BatchEvidence, BatchPreview } from "stores";

/**
 * The `Record` type demands a text for each kind of evidence, so a new kind does not compile until
 * it is described here.
 */
const KINDS: Record<BatchEvidence, string> = {
  level: "validações complementares;",
  msisdn: "validações de número de celular;",
  nfe: "validações de nota fiscal;",
  invite: "validações de indicação de amigo;",
  target: "validações de metas;",
  slave: "validações de vendas de campanhas escravas;",
  generic: "validações de vendas com input generico;",
  targetToStore: "validações de metas com pagamento para loja (gerente);",
  targetRange: "validações de metas por faixa de premiação;",
  migration: "validação de migração;",
  plivaro: "validações de integração plivaro;",
  search: "validações de pesquisa de mercado;",
  requestVek: "validações de fibra Vek;",
  targetDaily: "validações de meta diária;",
  quiz: "validações de quiz;",
  imeiQuenby: "validações de imei Quenby;",
};

export function BatchPreviewSection({
  preview,
  load,
}: {
  preview: BatchPreview | null;
  load: Load<unknown>;
}) {
  return (
    <FormSection title="Prévia do lote automático">
      <Typography>Um lote será criado com:</Typography>
      {load.busy && (
        <div>
          <CircularProgress size={28} aria-label="Carregando..." />
        </div>
      )}
      {preview && (
        <Box component="ul" sx={{ m: 0, columns: "2 320px", fontSize: 14, lineHeight: 2 }}>
          {Object.entries(KINDS).map(([kind, text]) => {
            // A kind that the preview leaves out is listed as 0 in the paler colour, not hidden.
            const count = preview[kind as BatchEvidence] ?? 0;
            return (
              <Box component="li" key={kind} sx={{ color: count ? "text.primary" : "text.secondary" }}>
                <b>{figure(count)}</b> {text}
              </Box>
            );
          })}
        </Box>
      )}
    </FormSection>
  );
}
