/*
 * Leads the seller through a plan migration, from the consumer's phone and CPF to the conclusion
 * of the sale. Each page gives StepPage its fields, its send and the path of the page that
 * follows. The path forks twice: a boleto goes from the identity questions straight to the
 * confirmation, and a consumer who pays by link skips the card. The pages share activationsStore,
 * where the address page marks the sale that currentConclusion later picks up.
 */
import { Button } from "@mui/material";
import { UserStore, useRouter } from "@trevon/core";
import { AlertDialog, MigrationQuestions, MigrationSuccess, UnansweredPayment, useAction } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { digitsOf } from "shared/format/digitsOf";
import { MaskCPF, phoneMask } from "shared/format/masks";
import { phoneText } from "shared/format/phoneText";
import { areaCode, campaignId, paymentType, sendConsumer } from "shared/migration/migration";
import {
  useAddressStep,
  useCardStep,
  useIdentityStep,
  usePaymentSettled,
  useTexts,
} from "shared/migration/steps";
import { activationsStore, type PaymentAnswer } from "stores";
import { currentConclusion, isConsumerPaid } from "./relatedSale";
import { CONFIRMATION, StepField, StepPage } from "./StepPage";

// One module for all steps: a poor connection must not stop the seller between two of them.
export { MigrationProductsStep } from "./MigrationProductsStep";

/**
 * The phone number goes straight into clientDataParams of the store, while CPF and e-mail are held
 * by useTexts and reach sendConsumer as arguments.
 */
export const MigrationConsumerStep = observer(function MigrationConsumerStep() {
  const { texts, field } = useTexts({ clientCpf: "", email: "" });
  const { clientDataParams } = activationsStore;
  const phoneNumber = clientDataParams.g("phoneNumber") ?? "";
  // The fallback for the CNPJ stands inside String(), because String(undefined) would send the
  // word "undefined" when the seller has no store.
  const send = () =>
    sendConsumer({
      ...texts,
      cnpj: String(UserStore.logged?.seller?.store?.cnpj ?? ""),
      sellerCpf: UserStore.logged?.cpf ?? "",
      campaignId: campaignId(),
    });
  // Digits are counted, not characters: a CPF masked as 000.000.000-00 has 14 characters but 11
  // digits. The phone needs 9 because the area code is shown beside the field and is not part of
  // the value. The e-mail is optional and does not hold the button back.
  return (
    <StepPage
      isReached={Boolean(paymentType())}
      isReady={digitsOf(phoneNumber).length === 9 && digitsOf(texts.clientCpf).length === 11}
      send={send}
      next="/migration-user-data"
    >
      <StepField
        label="Telefone da migração*"
        placeholder="9 Digitos"
        helperText="Insira o telefone sem o DDD"
        adornment={`(${areaCode()})`}
        autoComplete="off"
        mask={phoneMask(areaCode())}
        value={phoneNumber}
        onChange={(text) => clientDataParams.s("phoneNumber", text)}
      />
      <StepField {...field("clientCpf")} label="CPF do consumidor*" placeholder="11 Digitos" mask={MaskCPF} />
      <StepField
        {...field("email")}
        label="E-mail do cliente"
        placeholder="Recomendado para envio do recibo"
        type="email"
      />
    </StepPage>
  );
});

/**
 * With a boleto there is no card to ask for, so both the address and the card page are left out.
 */
export const MigrationIdentityStep = observer(function MigrationIdentityStep() {
  const { step, questions, byBoleto } = useIdentityStep();
  return (
    <StepPage {...step} next={byBoleto ? CONFIRMATION : "/migration-user-address"}>
      <MigrationQuestions questions={questions} />
    </StepPage>
  );
});

/**
 * Whether the consumer pays by link is decided here, since this is the last page that both ways
 * have in common.
 */
export const MigrationAddressStep = observer(function MigrationAddressStep() {
  const { step, cep, street, isEditable, number, detail, failure } = useAddressStep("leaving");
  // Read at render, so that send marks the sale this page was drawn for, even if the store holds
  // another one by the time the request is answered.
  const { relatedSale } = activationsStore;
  // While the participant's campaigns do not include the current one this is false, and the path
  // leads to the card.
  const byConsumer = isConsumerPaid();
  // The mark is set only after the address was accepted; if step.send throws, the sale stays as it
  // was. Without the mark, currentConclusion finds nothing to conclude on this path, because no
  // payment has been made yet.
  const send = async () => {
    await step.send?.();
    if (byConsumer) relatedSale?.set({ migrationConsumer: true });
  };
  const placeholder = "O mesmo do cartão de crédito";
  return (
    <StepPage {...step} send={send} next={byConsumer ? CONFIRMATION : "/migration-user-payment"}>
      <StepField {...cep} label="CEP*" placeholder={placeholder} />
      <StepField
        {...street}
        label="ENDEREÇO*"
        placeholder={placeholder}
        enabled={isEditable}
        disabledLabel={street.value}
      />
      <StepField
        {...number}
        label="Número residencial*"
        placeholder="Número residencial"
        slotProps={{ htmlInput: { inputMode: "numeric" } }}
      />
      <StepField {...detail} label="Complemento" placeholder="Apto, casa..." />
      <AlertDialog {...failure} />
    </StepPage>
  );
});

/**
 * The address page leads here when the campaign does not let the consumer pay by link. The card
 * data live in useCardStep, and this component keeps no copy.
 */
export const MigrationPaymentStep = observer(function MigrationPaymentStep() {
  const { step, number, expiry, name, cvv } = useCardStep();
  return (
    <StepPage {...step} next={CONFIRMATION}>
      <StepField {...number} label="Cartão de crédito*" placeholder="Número do cartão" />
      <StepField {...expiry} label="Data de vencimento do cartão*" placeholder="MM/AA" />
      <StepField {...name} label="Nome no cartão de crédito*" placeholder="Exatamente como no cartão" />
      <StepField {...cvv} label="CVV*" placeholder="Código de segurança do cartão" />
    </StepPage>
  );
});

/**
 * Shown in place of a payment result when no card was charged here. It has no unansweredFor, so
 * this path always ends in MigrationSuccess.
 */
const SMS_FOLLOWS: PaymentAnswer = {
  tipColor: "#C30000",
  tipTitle: "Próximos passos:",
  confirmation: "Tudo certo!",
  tipMessage:
    "Ao clicar no botão abaixo, o cliente receberá um SMS com um link para que ele realize o pagamento do plano através do cartão de crédito.",
};

/**
 * Conclusion looks up its data just once, when it mounts, so it must not mount before the payment
 * is settled; it would keep an undefined result.
 */
export const MigrationConfirmationStep = () => usePaymentSettled() && <Conclusion />;

function Conclusion() {
  // The function is passed, not called, so React runs it on the first render and keeps the result.
  // A fresh lookup after the sale is registered could come back empty, since the migration has
  // ended by then.
  const [conclusion] = useState(currentConclusion);
  if (!conclusion) return <StepPage isReached={false} isReady={false} next="/" />;
  // A second press of the button after a failure repeats only what failed: if the SMS went out but
  // the sale was not registered, send tries the registration alone.
  const { byConsumer, phone, outcome, send, beginAnew, nextPage } = conclusion;
  // Spreading turns a missing outcome into an empty object, so unansweredFor can be read without a
  // check.
  const answer = byConsumer ? SMS_FOLLOWS : { ...outcome };
  const { unansweredFor } = answer;
  const label = byConsumer ? "Enviar SMS para o consumidor" : unansweredFor ? "Registrar venda" : "Finalizar";
  return (
    <StepPage
      isReached
      isReady
      isLast
      label={label}
      // Its failure may be read at the next customer's offers.
      heading={phoneText(phone)}
      send={send}
      next={nextPage()}
    >
      {unansweredFor ? (
        <UnknownOutcome phone={unansweredFor} beginAnew={beginAnew} />
      ) : (
        <MigrationSuccess phone={phone} answer={answer} />
      )}
    </StepPage>
  );
}

/**
 * The seller has two ways out when nobody knows whether the payment went through: the button of
 * StepPage registers the sale, and the one here drops it.
 */
function UnknownOutcome({ phone, beginAnew }: { phone: string; beginAnew: () => string }) {
  const router = useRouter();
  const { run, dialogs } = useAction();
  // The question comes first because beginAnew ends the migration. It returns the path of the
  // offers, and replace keeps the finished confirmation out of the browser history.
  const handleBeginAnew = () =>
    run({
      question: { message: "Começar de novo, sem registrar a venda?" },
      send: beginAnew,
      onSuccess: router.replace,
    });
  return (
    <>
      <UnansweredPayment phone={phone}>Se foi, registre a venda.</UnansweredPayment>
      <Button fullWidth onClick={handleBeginAnew}>
        Começar de novo
      </Button>
      {dialogs}
    </>
  );
}
