/*
 * Takes the customer's choice of prize and credit card, and sends both to pay for the activation.
 * The fields live in local state and go out together on submit: `pay` checks them, then calls the
 * store. An error from either step comes back through `useRequest` and is shown above the buttons.
 * After success the address changes to `finalization`, which makes `Activation` show the last
 * screen from then on.
 */
import { Box, Paper, RadioGroup, Stack, Typography } from "@mui/material";
import { CpfFormatter, CurrencyFormatter, Form, messageOr, type TypedText, useRouter } from "@trevon/core";
import { RestingFields } from "components";
import { Input, Radio } from "draft";
import { observer } from "mobx-react-lite";
import { Fragment, type ReactNode, useState } from "react";
import { phoneText } from "shared/format/phoneText";
import { useRequest } from "shared/hooks/useRequest";
import { MaskCardCode, MaskCardExpiry, MaskCardNumber } from "shared/migration/masks";
import { activationIntegrationsStore, type CustomerPayment } from "stores";
import { Choice, Column, Title } from "./ActivationFrame";
import { useVisit } from "./visit";

/** What the backend gets from a customer who leaves the choice alone, whether it is offered or not. */
const USUAL_PRIZE = 30;
/**
 * Added after the prizes of the backend as the last option; choosing it sends 0 as
 * `selectedPrize`.
 */
const NO_PRIZE = { id: 0, description: "Sem prêmio" };

/**
 * Its keys are also the names under which the card is sent, as `handleSubmit` spreads it into the
 * payment.
 */
const EMPTY_CARD = { creditCardNumber: "", creditCardName: "", creditCardExpireDate: "", cvv: "" };
type CardField = keyof typeof EMPTY_CARD;

/**
 * The least length of each field, separators included: "MM/AA" has 5 characters, and 16 digits in
 * groups of four have 19 with their three gaps. The order is that of the form, as the first field
 * that falls short gives the message.
 */
const checks: [field: CardField, length: number, message: string][] = [
  ["creditCardNumber", 19, "Preencha o número do cartão corretamente"],
  ["creditCardName", 3, "Preencha o nome exatamente como está no cartão"],
  ["creditCardExpireDate", 5, "Preencha a data de vencimento do cartão corretamente"],
  ["cvv", 3, "Preencha corretamente o CVV"],
];

/**
 * Throws before anything is sent if a field is too short. Only lengths are compared, so a past
 * date or a mistyped digit is left to the backend. The form has `noValidate`, which leaves these
 * messages as the ones the customer sees.
 */
async function pay(payment: CustomerPayment) {
  for (const [field, length, message] of checks) if (payment[field].length < length) throw new Error(message);
  await activationIntegrationsStore.customerPay(payment);
}

export const ActivationPaymentScreen = observer(function ActivationPaymentScreen() {
  const router = useRouter();
  // Without `consumerRewardItems` the list holds just `NO_PRIZE`. No option is marked then until
  // the customer picks it, and `USUAL_PRIZE` is what gets sent.
  const { id, path, act, consumerRewardItems } = useVisit();
  const [selectedPrize, setSelectedPrize] = useState(USUAL_PRIZE);
  const [card, setCard] = useState(EMPTY_CARD);
  const { send, busy, isPressed, errorMessage } = useRequest();

  // The props that the four card inputs have in common; each input adds its own label, mask and
  // autocomplete name.
  const field = (name: CardField) => ({
    value: card[name],
    sx: { "& label": { fontWeight: 700 } },
    // Builds on the state before it, so that several fields filled in at once, as a browser does
    // with a saved card, do not overwrite each other.
    onChange: ({ target: { value } }: TypedText) => setCard((before) => ({ ...before, [name]: value })),
  });
  const handleSubmit = () =>
    send(async () => {
      // A rejection here skips the change of address, so the form stays with what was typed and
      // can be sent again.
      await pay({ activationId: id, selectedPrize, ...card });
      // Another of its pages may have been opened meanwhile, which must not offer to pay once more.
      if (router.pathname.startsWith(path)) router.replace(`${path}/finalization`);
    });
  return (
    <Column>
      <Title>
        Olá, <b>{act.name}!</b>
      </Title>
      <Typography>
        Confira seus dados abaixo, escolha seu prêmio e preencha sua opção de pagamento para finalizar sua
        migração.
      </Typography>
      <Summary />
      <Form noValidate onSubmit={handleSubmit}>
        <Column>
          <RestingFields rest={isPressed}>
            <Card title="Selecione o seu prêmio">
              <RadioGroup
                aria-label="Selecione o seu prêmio"
                value={selectedPrize}
                onChange={(_, prize) => setSelectedPrize(Number(prize))}
              >
                {[...(consumerRewardItems ?? []), NO_PRIZE].map(({ id, description }) => (
                  <Radio key={id} label={description} value={id} />
                ))}
              </RadioGroup>
            </Card>
            <Card title="Dados de pagamento">
              <Input
                {...field("creditCardNumber")}
                label="Cartão de crédito*"
                placeholder="Número do cartão"
                autoComplete="cc-number"
                mask={MaskCardNumber}
              />
              <Input
                {...field("creditCardName")}
                label="Nome no cartão*"
                placeholder="Exatamente como está no cartão"
                autoComplete="cc-name"
              />
              <Stack direction="row" sx={{ gap: 2, alignItems: "flex-end" }}>
                <Input
                  {...field("creditCardExpireDate")}
                  label="Data de vencimento*"
                  placeholder="MM/AA"
                  autoComplete="cc-exp"
                  mask={MaskCardExpiry}
                />
                <Input
                  {...field("cvv")}
                  label="CVV*"
                  placeholder="Cód. segurança"
                  autoComplete="cc-csc"
                  mask={MaskCardCode}
                />
              </Stack>
            </Card>
          </RestingFields>
          {errorMessage && (
            <Typography role="alert" color="error">
              {messageOr(errorMessage, "Erro, entre em contato com o vendedor")}
            </Typography>
          )}
          <Choice no="Cancelar" onNo={() => router.returnTo(path)} yes="Confirmar migração" busy={busy} />
        </Column>
      </Form>
    </Column>
  );
});

/**
 * What the customer is about to agree to: plan with price, phone number, CPF and seller.
 */
function Summary() {
  const { act, seller } = useVisit();
  // An activation without a product still gives a summary, with name and price left undefined. The
  // empty `ddd` keeps the word "undefined" out of the phone number.
  const { name, price, ddd = "" } = act.itgActivationProduct ?? {};
  // The keys are the labels on the page, and their order is the order of the rows.
  const lines = {
    Plano: (
      <b>
        {name}
        <br />
        {CurrencyFormatter(price)}
      </b>
    ),
    Número: phoneText(`${ddd}${act.phoneNumber}`),
    CPF: CpfFormatter(act.clientCpf),
    Vendedor: seller?.name,
  };
  // Each pair stands in a Fragment, not in an element of its own, so that `dt` and `dd` are direct
  // children of the grid and fall into its two columns.
  return (
    <Card>
      <Box component="dl" sx={{ display: "grid", gridTemplateColumns: "auto 1fr", gap: "8px 16px", m: 0 }}>
        {Object.entries(lines).map(([label, value]) => (
          <Fragment key={label}>
            <Typography component="dt" align="right" color="textSecondary">
              {label}
            </Typography>
            <Typography component="dd">{value}</Typography>
          </Fragment>
        ))}
      </Box>
    </Card>
  );
}

/**
 * Without a title, as in `Summary`, no heading is drawn.
 */
const Card = ({ title, children }: { title?: string; children: ReactNode }) => (
  <Paper component="section" sx={{ display: "grid", gap: 2, p: 2 }}>
    {title && (
      <Typography component="h2" variant="h6">
        {title}
      </Typography>
    )}
    {children}
  </Paper>
);
