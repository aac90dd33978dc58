/*
 * Shows one validation as a set of cards: its status, evidence, origin, batch and a card for each
 * credit. RecordPage loads the record and passes it down as plain data together with a reload
 * function. The menu on the first card processes the validation, and a success reloads the record
 * so that the cards show the new state. Relations may be absent, so the cards read them with
 * optional chaining and leave the values empty.
 */
import { CircularProgress, MenuItem } from "@mui/material";
import { DateTimeFormatter, type ScreenProps, UserStore } from "@trevon/core";
import { FormHeader, RecordPage } from "components";
import { MenuButton, useAction } from "draft";
import { yesNo } from "shared/format/yesNo";
import {
  type Validation,
  type ValidationBatch,
  type ValidationCredit,
  validationsDetailedStore,
} from "stores";
import { Card, Cards, Facts } from "../cards";
import { processResult } from "../processResult";

/**
 * The cards only read, so they get toJS() and not the model itself.
 */
export function ValidationDetail({ match }: ScreenProps) {
  return (
    <RecordPage store={validationsDetailedStore} id={match.params.id}>
      {(validation, reload) => <ValidationCards validation={validation.toJS()} reload={reload} />}
    </RecordPage>
  );
}

function ValidationCards({ validation, reload }: { validation: Validation; reload: () => Promise<void> }) {
  const action = useAction();
  const { id, company, status, statusDetail, evidenceType, sourceType } = validation;

  // Takes the menu's own close function, because the menu stays open with a spinner in the item
  // while the request runs.
  const handleProcess = (closeMenu: () => void) =>
    action.run({
      // finally closes the menu after a failure as well as after a success.
      send: () => validationsDetailedStore.process(id).finally(closeMenu),
      // Only an answer with a resume is turned into a result notice.
      success: (answer) => (answer?.resume ? processResult(answer.resume) : undefined),
      onSuccess: reload,
    });
  // The item is disabled while an action is busy, which keeps a second click from starting another
  // processing, and also under an admin login.
  const menu = (
    <MenuButton>
      {(close) => (
        <MenuItem disabled={action.busy || UserStore.adminLogin} onClick={() => handleProcess(close)}>
          {action.busy ? <CircularProgress size={20} aria-label="Processando..." /> : "Processar validação"}
        </MenuItem>
      )}
    </MenuButton>
  );
  return (
    <Cards>
      <Card title="Validação" menu={menu}>
        <Facts
          of={[
            ["Id", id],
            ["Fornecedor", company?.name],
            ["App", company?.vendor?.realm],
            ["Data criação", DateTimeFormatter(validation.created)],
          ]}
        />
        <FormHeader>Status</FormHeader>
        <Facts
          of={[
            ["Status", status?.description],
            ["Detalhe status", statusDetail?.description],
            ["Mensagem detalhe status ", statusDetail?.message],
            ["Recompensa calculada", validation.reward],
          ]}
        />
      </Card>
      <Card title="Evidência">
        <Facts
          of={[
            ["Id", evidenceType?.id],
            ["Código", evidenceType?.key],
            ["Nome", evidenceType?.name],
            ["Descrição", evidenceType?.description],
            ["Id objeto da evidência", validation.evidenceId],
          ]}
        />
      </Card>
      <Card title="Origem">
        <Facts
          of={[
            ["Id", sourceType?.id],
            ["Código", sourceType?.key],
            ["Descrição", sourceType?.description],
            ["Id objeto de origem", validation.sourceId],
          ]}
        />
      </Card>
      <BatchCard batch={validation.validationBatch} />
      {validation.credits?.map((credit) => (
        <CreditCard key={credit.id} credit={credit} />
      ))}
      {action.dialogs}
    </Cards>
  );
}

/**
 * The card is drawn even without a batch, with its values left empty.
 */
function BatchCard({ batch }: { batch?: ValidationBatch | null }) {
  // The empty object lets the destructuring work on null or undefined; budget and rule are then
  // undefined.
  const { monthlyBudget: budget, validationRule: rule } = batch ?? {};
  // The difference is rounded to cents, since 0.3 - 0.1 gives 0.19999999999999998 in floating
  // point: times 100, rounded to 20 and divided by 100 it becomes 0.2. An open budget with month 3
  // and year 2024 reads "3/2024 (Aberto)". The guards on batch keep a missing batch from being
  // shown as a "no" to the ignore settings.
  return (
    <Card title="Lote de Validação">
      <Facts
        of={[
          ["Id", batch?.id],
          ["Descrição", batch?.description],
          ["Orçamento", budget && `${budget.month}/${budget.year} (${budget.closed ? "Fechado" : "Aberto"})`],
          ["Orçamento Disponível ($)", budget && Math.round((budget.budget - budget.spend) * 100) / 100],
          ["Regra de validação", rule && `${rule.id} - ${rule.description}`],
        ]}
      />
      <FormHeader>Configuração</FormHeader>
      <Facts
        of={[
          ["Ignorar loja", batch && yesNo(batch.ignoreStore)],
          ["Ignorar rede", batch && yesNo(batch.ignoreMerchant)],
          ["Status inicial (apenas para PreSales)", batch?.initialStatus],
        ]}
      />
    </Card>
  );
}

function CreditCard({ credit }: { credit: ValidationCredit }) {
  const user = credit.account?.user;
  // A credit without distribution detail leaves all three undefined, and the distribution section
  // below is then left out.
  const {
    rewardDistribution: distribution,
    rewardDistributionTarget: target,
    level,
  } = credit.rewardDistributionDetail ?? {};
  // The user is written as id and CPF in one value, with the name as secondary value; without a
  // user the first stays empty.
  return (
    <Card title={`Crédito: ${credit.id}`}>
      <Facts
        of={[
          ["Id transação", credit.transactionId],
          ["Valor pago", credit.transaction?.amount],
          ["Valor disponível", credit.currentBalance],
        ]}
      />
      <FormHeader>Conta</FormHeader>
      <Facts
        of={[
          ["Id Conta", credit.accountId],
          [
            "Usuário",
            user && `${user.id} - ${user.cpf}`,
            { secondaryTitle: "Nome usuário", secondaryValue: user?.name },
          ],
        ]}
      />
      {distribution?.id && (
        <>
          <FormHeader>Distribuição</FormHeader>
          <Facts
            of={[
              ["Nome", `${distribution.id} - ${distribution.name}`],
              ["Alvo", target?.name],
              ["Nível", level],
            ]}
          />
        </>
      )}
    </Card>
  );
}
