/*
 * Holds the wizard's screens from the client's data to the outcome of the payment. The first
 * writes its fields straight into activationsStore; identity, address and card take their fields
 * and sending from shared hooks; the last reads the result back from the store. They all pass
 * through OfficeStep, and next decides the path: a boleto goes from identity to the confirmation,
 * a card by way of address and card data.
 */
import { InputAdornment } from "@mui/material";
import { Failure, UserStore } from "@trevon/core";
import { AlertDialog, MigrationQuestions, MigrationSuccess, TextField, UnansweredPayment } from "draft";
import { when } from "mobx";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { MaskCPF, MaskDigits, phoneMask } from "shared/format/masks";
import {
  areaCode,
  endMigration,
  lineToMigrate,
  mayBePaid,
  paymentType,
  sendConsumer,
} from "shared/migration/migration";
import { useAddressStep, useCardStep, useIdentityStep } from "shared/migration/steps";
import { selectText } from "shared/selectText";
import { activationsStore, type PaymentAnswer } from "stores";
import { isEmailAccepted } from "./email";
import { CONFIRMATION, OfficeStep, START } from "./OfficeStep";

export const OfficeMigrationClientDataStep = observer(function OfficeMigrationClientDataStep() {
  const { clientDataParams } = activationsStore;
  const { phoneNumber = "", clientCpf = "", email = "" } = clientDataParams.attributes;
  // The store is the state of these fields, so what was typed is still there when the user comes
  // back to this step.
  const field = (name: "phoneNumber" | "clientCpf" | "email") => ({
    required: true,
    autoComplete: "off",
    value: clientDataParams.g(name),
    onChange: (text: string) => clientDataParams.s(name, text),
  });
  // Lengths are those of masked texts: "98765-0011" has 10 characters, as the area code stands
  // apart in the adornment, and a CPF has 14. An empty e-mail passes isEmailAccepted.
  return (
    <OfficeStep
      title="Dados para migração"
      subtitle="Informe os dados básicos abaixo"
      incomplete="Preencha os campos corretamente"
      isReached={Boolean(paymentType())}
      isReady={phoneNumber.length === 10 && clientCpf.length === 14 && isEmailAccepted(email)}
      send={() => sendConsumer({ email, userId: UserStore.logged?.id })}
      next="/migration/user-data"
    >
      <TextField
        {...field("phoneNumber")}
        label="Telefone da migração"
        mask={phoneMask(areaCode())}
        autoFocus
        slotProps={{
          input: { startAdornment: <InputAdornment position="start">{areaCode()}</InputAdornment> },
          // On the way back it holds a number, which is to be corrected.
          htmlInput: { ref: selectText },
        }}
      />
      <TextField {...field("clientCpf")} label="CPF do consumidor" mask={MaskCPF} />
      <TextField
        {...field("email")}
        label="E-mail do cliente"
        type="email"
        helperText="Recomendado para envio do recibo"
      />
    </OfficeStep>
  );
});

export const OfficeMigrationIdentityStep = observer(function OfficeMigrationIdentityStep() {
  // A boleto needs neither address nor card data, so byBoleto leads past both steps.
  const { step, questions, byBoleto } = useIdentityStep();
  return (
    <OfficeStep
      {...step}
      title="Confirme os dados do cliente"
      subtitle="Selecione o nome da mãe e a idade do cliente abaixo"
      next={byBoleto ? CONFIRMATION : "/migration/user-address"}
    >
      <MigrationQuestions questions={questions} />
    </OfficeStep>
  );
});

export const OfficeMigrationAddressStep = observer(function OfficeMigrationAddressStep() {
  const { step, cep, street, isEditable, number, detail, forgetStreet, failure } = useAddressStep("typing");
  // Wraps the hook's own send to have the street forgotten after a Failure. The reason is thrown
  // again in either case: swallowed here, the promise would resolve as if the address had been
  // accepted.
  const send = async () => {
    try {
      await step.send?.();
    } catch (reason) {
      if (reason instanceof Failure) forgetStreet();
      throw reason;
    }
  };
  // The spread comes first, so this send replaces the one within step; the other way round, the
  // wrapper would never run.
  return (
    <OfficeStep
      {...step}
      title="Endereço do cliente"
      subtitle="É necessário que o endereço seja identico ao do cartão de crédito"
      send={send}
      next="/migration/user-payment"
    >
      <TextField {...cep} label="CEP" required autoFocus />
      <TextField {...street} label="Endereço" disabled={!isEditable} />
      <TextField {...number} label="Número residencial" required mask={MaskDigits} />
      <TextField {...detail} label="Complemento" />
      <AlertDialog {...failure} />
    </OfficeStep>
  );
});

export const OfficeMigrationCardStep = observer(function OfficeMigrationCardStep() {
  // Readiness and sending come with the hook's step; this screen adds texts and the path to the
  // confirmation.
  const { step, number, name, expiry, cvv } = useCardStep();
  return (
    <OfficeStep
      {...step}
      title="Cartão de crédito"
      subtitle="Preencha abaixo os dados referentes ao cartão de crédito utilizado para pagamento"
      next={CONFIRMATION}
    >
      <TextField {...number} label="Número do cartão" required autoFocus />
      <TextField {...name} label="Nome do cartão" required />
      <TextField {...expiry} label="Data de validade do cartão" required />
      <TextField {...cvv} label="CVV" required />
    </OfficeStep>
  );
});

/** Where the carrier has no texts of its own. */
const SUCCESS: PaymentAnswer = { tipColor: "black", tipTitle: "Ativação realizada com sucesso" };

export function OfficeMigrationSuccessStep() {
  // Taken once, when the step mounts, because endMigration runs while the screen is still open and
  // the outcome must stay readable. Null means that no payment can have been made; isReached is
  // then false and the user is sent to the start.
  const [answer] = useState(() => (mayBePaid() ? activationsStore.paymentResult : null));
  // Kept for the same reason. The function itself is passed, so React calls it for the first
  // render and not again.
  const [phone] = useState(lineToMigrate);
  const { unansweredFor } = answer ?? {};
  // A payment that got no answer is not over: its screen comes back after a reload until the user
  // asks for a new migration.
  const isOver = answer !== null && !unansweredFor;
  // The end waits until the payment is no longer being written. The disposer that when returns is
  // the effect's cleanup, so leaving the screen earlier drops the wait.
  useEffect(() => {
    // There is no sale to register: with its outcome shown and noted, the migration is over wherever the user turns.
    if (isOver) return when(() => !activationsStore.isWriting("payment"), endMigration);
  }, [isOver]);
  // With an unanswered payment the button itself calls endMigration; otherwise the effect above
  // has seen to it and the button just leads to the start. Members of the answer win over those of
  // SUCCESS, which fills in what is missing.
  return (
    <OfficeStep
      label={unansweredFor ? "Nova migração" : "Finalizar"}
      isReached={answer !== null}
      isReady
      isLast
      onlyReads
      send={unansweredFor ? endMigration : undefined}
      next={START}
    >
      {unansweredFor ? (
        <UnansweredPayment phone={unansweredFor} />
      ) : (
        <MigrationSuccess phone={phone} answer={{ ...SUCCESS, ...answer }} />
      )}
    </OfficeStep>
  );
}
