/*
 * Lets an operator create calculations for a ranking campaign and pay out one of them.
 * `RecordPage` loads the campaign, and the main component draws its calculations, its prizes and
 * the current ranking. Clicking a calculation makes it the chosen one, which opens the budget form
 * and the grid of its items. The form writes the validation rule and the integration switch onto
 * that chosen model, and payment sends the same model. Both actions run through one helper that
 * asks first, then sends, then refreshes the campaign.
 */
import { Button, CircularProgress, Stack } from "@mui/material";
import { DataGrid, DataGridColumn, type ScreenProps, UserStore } from "@trevon/core";
import { Center, FormSection, RecordPage } from "components";
import { PeriodNavigator, Switch, useAction } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { resultText } from "shared/format/resultText";
import { lastingPeriod } from "shared/period/Period";
import {
  type CampaignModel,
  type RankingCalculationModel,
  rankingCalculationsStore,
  rankingCampaignsStore,
  validationRulesStore,
} from "stores";
import { FieldRow } from "../common/FieldRow";
import { RecordSelect } from "../common/RecordSelect";
import { CalculationGrid, CurrentRankingGrid, PrizeGrid } from "./rankingGrids";

/**
 * One object for the whole module: the navigator in `Budget` changes it and the payment reads it.
 * Nothing here resets it when another calculation is chosen, so the month picked before stays in
 * force.
 */
const budgetMonth = lastingPeriod();

/** Takes snapshots of a ranking and delivers the prizes of one of them. */
export const RankingCalculationPage = ({ match }: ScreenProps) => (
  <RecordPage store={rankingCampaignsStore} id={match.params.id}>
    {(campaign, reload) => <Calculations campaign={campaign} refresh={reload} />}
  </RecordPage>
);

interface Props {
  campaign: CampaignModel;
  /**
   * Loads the campaign again, so that new calculations reach the grid.
   */
  refresh: () => Promise<void>;
}

/**
 * Must stay an observer: the validation rule is set on the chosen model by `Budget`, outside this
 * component's state, and the hint and the pay button have to follow it.
 */
const Calculations = observer(function Calculations({ campaign, refresh }: Props) {
  const { id, internalName, rankingCalculations, rankingConfig } = campaign.attributes;
  const prizes = rankingConfig?.rankingAwardGroup?.rankingAwards;
  const action = useAction();
  // Built from the clicked row's plain data instead of being the row itself; the form edits this
  // model and payment sends it. Null hides the budget form and the item grid.
  const [chosen, setChosen] = useState<RankingCalculationModel | null>(null);
  // Locks both buttons while a request runs, so a second click cannot start another calculation or
  // payment. An admin login can look but not act.
  const isLocked = action.busy || UserStore.adminLogin;
  // Holds the name of what is still to be chosen, or false. No calculation gives "uma apuração", a
  // calculation without a rule gives "a regra de validação", and one with a rule gives false,
  // which frees the pay button.
  const missing = chosen ? !chosen.g("validationRuleId") && "a regra de validação" : "uma apuração";
  // Its line stays when nothing is missing, so that the page below does not jump.
  const hint = missing ? `Escolha ${missing} para entregar os prêmios.` : " ";

  // The common path of both actions. `title` heads the success notice only; a failure has the same
  // title for both.
  const settle = (message: string, agreeButtonMessage: string, title: string, send: () => Promise<unknown>) =>
    action.run({
      question: { title: "Confirmação", message, agreeButtonMessage, disagreeButtonMessage: "Cancelar" },
      send,
      success: (answer) => ({ title, message: resultText(answer) }),
      failure: { title: "Erro no processamento" },
      // The choice is dropped because it was built from a row that is now out of date; the
      // operator picks again from the refreshed grid. After a failure it is kept with its rule, so
      // the payment can be tried again at once.
      onSuccess: () => {
        setChosen(null);
        refresh();
      },
    });
  const handleCalculateClick = () =>
    settle(
      "Tem certeza que deseja criar uma nova apuração para a campanha?",
      "Criar apuração",
      "Resultado do calculo",
      () => rankingCalculationsStore.calculate(id),
    );
  // The button is already disabled without a choice; the check also tells TypeScript that `chosen`
  // is not null inside the callback.
  const handlePayClick = () =>
    chosen &&
    settle(
      "Tem certeza que deseja realizar os pagamento dessa campanha?",
      "Iniciar pagamento",
      "Resultado do pagamento",
      () => {
        // The month is set as part of sending, not when the calculation is chosen, so the
        // navigator's value at that moment counts. It has to come before `pay`, which takes no
        // arguments and works from the model.
        chosen.set({ month: budgetMonth.date });
        return chosen.pay();
      },
    );

  return (
    <Center>
      <FormSection
        title={`Campanha ${id}`}
        subtitle={internalName}
        rightTitle={
          <Stack direction="row" spacing={2} sx={{ alignItems: "center", whiteSpace: "nowrap" }}>
            {action.busy && <CircularProgress size={30} aria-label="Carregando..." />}
            <Button variant="contained" disabled={isLocked} onClick={handleCalculateClick}>
              Gerar apuração
            </Button>
            <Button variant="contained" disabled={isLocked || Boolean(missing)} onClick={handlePayClick}>
              Entregar prêmios
            </Button>
          </Stack>
        }
      />
      {rankingCalculations && (
        <DataGrid
          title="Apurações"
          rows={rankingCalculations}
          disableSummary
          statusLeft={hint}
          chosenId={chosen?.id}
          onItemClick={(_, row) => setChosen(rankingCalculationsStore.build(row.toJS()))}
        >
          <DataGridColumn title="Id" field="id" width={90} />
          <DataGridColumn title="Data de referência" field="referenceDate" formatter="dateTime" />
          <DataGridColumn title="Data de criação" field="created" formatter="dateTime" />
          <DataGridColumn title="Fechamento" field="closure" />
          <DataGridColumn title="Resumo" field="resume" renderer="json" />
        </DataGrid>
      )}
      {prizes && <PrizeGrid prizes={prizes} />}
      {chosen && (
        <>
          <Budget calculation={chosen} />
          <CalculationGrid key={chosen.id} id={chosen.id} />
        </>
      )}
      <CurrentRankingGrid campaignId={id} />
      {action.dialogs}
    </Center>
  );
});

/**
 * Writes straight onto the calculation it is given and keeps no state, so there is no save step:
 * the values go out with the payment. The month belongs to the shared period and not to the
 * calculation until then.
 */
const Budget = observer(function Budget({ calculation }: { calculation: RankingCalculationModel }) {
  return (
    <FormSection
      title="Orçamento"
      subtitle="Selecione do orçamento de qual mês serão descontados os pagamentos desse lote."
      rightTitle={<PeriodNavigator period={budgetMonth} />}
    >
      <FieldRow min={300}>
        <Switch
          label="Desabilitar integração automática dos prêmios"
          checked={Boolean(calculation.g("disableIntegration"))}
          onChange={(disableIntegration) => calculation.set({ disableIntegration })}
        />
        <RecordSelect
          label="Regra de Validação"
          store={validationRulesStore}
          value={calculation.g("validationRuleId")}
          onChange={(validationRuleId) => calculation.set({ validationRuleId })}
        />
      </FieldRow>
    </FormSection>
  );
});
