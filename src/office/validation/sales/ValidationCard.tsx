/*
 * Renders one validation as a card: its facts first, then a small card for each credit. The caller
 * supplies the menu, so the actions stay outside and this code only displays. A credit without a
 * transaction shows "-" in place of an amount, and a validation without credits shows a line that
 * says so.
 */
import { Box, Typography } from "@mui/material";
import { DateTimeFormatter } from "@trevon/core";
import { FormHeader, MicroCard } from "components";
import type { ReactNode } from "react";
import type { Validation, ValidationCredit } from "stores";
import { Card, Facts } from "../cards";
import { linkTo } from "./links";
import { incorrectPayment, POINTS } from "./tracking";

/** Until it is paid, a credit has no transaction. */
function creditTitle({ transaction, rewardDistributionDetail: detail }: ValidationCredit) {
  const { level } = detail?.targetConfig ?? {};
  // Detail 5 for "Vendedor" at level 3 reads "5-Vendedor-3"; without a level the last part is
  // dropped along with its dash.
  const target = detail && `${detail.id}-${detail.rewardDistributionTarget?.name}${level ? `-${level}` : ""}`;
  // Filtering before the join keeps an unpaid credit from starting with a stray " - ".
  return [DateTimeFormatter(transaction?.created), target].filter(Boolean).join(" - ");
}

/**
 * Shared with the tracking page, so that the decision dialog names a phase just as its card does.
 */
export const phaseOf = ({ step, id }: Validation) => `Fase ${step} - Id ${id}`;

/**
 * Rows that make sense only with data are `false` when it is lacking: the explanation needs a
 * message, and the products found need an array. An empty array still gives a row, with the
 * singular title.
 */
export function ValidationCard({ validation, menu }: { validation: Validation; menu: ReactNode }) {
  const { validationBatch: batch, statusDetail, evidenceDetails, credits } = validation;
  const budget = batch?.monthlyBudget;
  // The evidence details keep Portuguese keys, `produtos` and `descricao`, unlike the rest of the
  // validation.
  const found = evidenceDetails?.produtos;
  const foundList = (
    <Box component="ul" sx={{ m: 0, pl: 2.5 }}>
      {found?.map(({ descricao }, i) => (
        <li key={i}>{descricao}</li>
      ))}
    </Box>
  );
  return (
    <Card title={`Validação: ${phaseOf(validation)}`} menu={menu}>
      <Facts
        of={[
          ["Lote", batch && `${batch.id} - ${batch.description}`, linkTo("batch", batch?.id)],
          ["Status", validation.status?.description],
          ["Detalhe Status", statusDetail && `${statusDetail.id} - ${statusDetail.description}`],
          Array.isArray(found) && [
            found.length > 1 ? "Produtos encontrados na nota fiscal" : "Produto encontrado na nota fiscal",
            foundList,
          ],
          ["Orçamento", budget && `${budget.id} - ${budget.month}/${budget.year}`],
          ["Tipo Evidência", validation.evidenceType?.description],
          Boolean(evidenceDetails?.message) && ["Explicação", evidenceDetails?.message],
          ["Evidência", validation.evidenceId],
          ["Prêmio", validation.reward],
          ["Pagamento Incorreto", incorrectPayment(validation)],
          ["Data de criação", DateTimeFormatter(validation.created)],
        ]}
      />
      <FormHeader>Créditos</FormHeader>
      <div>
        {credits?.map((credit) => (
          <MicroCard
            key={credit.id}
            title={creditTitle(credit)}
            value={credit.transaction?.amount ?? "-"}
            valueSufix={POINTS}
          />
        ))}
        {!credits?.length && <Typography color="textSecondary">Nenhum crédito encontrado</Typography>}
      </div>
    </Card>
  );
}
