import { InputAdornment } from "@mui/material";
import { Failure, UserStore } from "@trevon/core";
import { AlertDialog, MigrationQuestions, Success, TextField, UnansweredPayment } from "draft";
import { observer } from "mobx-react-lite";
import { MaskCPF, MaskDigits, phoneMask } from "shared/format/masks";
import { areaCode, endMigration, mayBePaid, paymentType, sendConsumer } from "shared/migration/migration";
import { useAddressStep, useCardStep, useIdentityStep } from "shared/migration/steps";
import { activationsStore } from "stores";
import { isEmailAccepted } from "./email";
import { CONFIRMATION, OfficeStep, START } from "./OfficeStep";

export const OfficeMigrationClientDataStep = observer(function OfficeMigrationClientDataStep() {
  const { clientDataParams } = activationsStore;
  const { phoneNumber = "", clientCpf = "", email = "" } = clientDataParams.attributes;
  const field = (name: "phoneNumber" | "clientCpf" | "email") => ({
    required: true,
    autoComplete: "off",
    value: clientDataParams.g(name),
    onChange: (text: string) => clientDataParams.s(name, text),
  });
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
  const send = async () => {
    try {
      await step.send?.();
    } catch (reason) {
      if (reason instanceof Failure) forgetStreet();
      throw reason;
    }
  };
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

export const OfficeMigrationSuccessStep = observer(function OfficeMigrationSuccessStep() {
  const outcome = activationsStore.paymentResult ?? {};
  const {
    tipColor = "black",
    tipTitle = "Ativação realizada com sucesso",
    confirmation,
    tipMessage,
    unansweredFor,
  } = outcome;
  return (
    <OfficeStep
      label={unansweredFor ? "Nova migração" : "Finalizar"}
      isReached={mayBePaid()}
      isReady
      isLast
      onlyReads
      send={endMigration}
      next={START}
    >
      {unansweredFor ? (
        <UnansweredPayment phone={unansweredFor} />
      ) : (
        <Success tipColor={tipColor} tipTitle={tipTitle} reminder={confirmation} info={tipMessage} />
      )}
    </OfficeStep>
  );
});
