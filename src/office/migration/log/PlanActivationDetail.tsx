/*
 * Shows one activation record: who sold it, the client, the product and its documents.
 * `RecordPage` gets the id from the route, while the seller is looked up separately by CPF.
 * Client, product and seller all go through `Facts`, which swaps in a message where there are no
 * lines, and `Document` draws nested values by calling itself.
 */
import { Box, Step, StepContent, StepLabel, Stepper, Typography } from "@mui/material";
import { type ScreenProps, useLoad } from "@trevon/core";
import { Center, DetailLine, DetailLines, FormSection, RecordPage } from "components";
import { LoadFailures } from "draft";
import type { ReactNode } from "react";
import { type ActivationIntegration, activationIntegrationsStore, usersStore } from "stores";
import { documentsOf, type Shown } from "./documents";
import { paymentName } from "./paymentName";

export function PlanActivationDetail({ match }: ScreenProps) {
  return (
    <RecordPage store={activationIntegrationsStore} id={match.params.id}>
      {(record) => <Activation activation={record.toJS()} />}
    </RecordPage>
  );
}

function Activation({ activation }: { activation: ActivationIntegration }) {
  // May be missing; the falsy value then goes through `product &&` as `lines`, and `Facts` shows
  // its message.
  const product = activation.itgActivationProduct;
  // No step is active through `activeStep={-1}`; each one opens by its own `active`, so all steps
  // with a document are open at once and the others show their label alone.
  return (
    <Center>
      <LoadFailures />
      <Seller cpf={activation.sellerCpf} />
      <Facts
        title="Cliente"
        lines={{
          CPF: activation.clientCpf,
          Nome: activation.name,
          "Nome da mãe": activation.motherName,
          Telefone: activation.phoneNumber,
          Email: activation.email,
          "Data de nascimento": activation.birthDate,
          CEP: activation.postalCode,
          Endereço: activation.address,
          Número: activation.addressNumber,
        }}
      />
      <Facts
        title="Produto"
        missing="Produto não identificado"
        lines={
          product && {
            ID: product.id,
            SKU: product.sku,
            Pagamento: paymentName(product.paymentType),
            Nome: product.name,
            Preço: product.price,
          }
        }
      />
      <FormSection>
        <Stepper orientation="vertical" activeStep={-1}>
          {documentsOf(activation).map(({ label, document }) => (
            <Step key={label} active={document !== undefined}>
              <StepLabel>{label}</StepLabel>
              <StepContent>{document && <Document value={document} />}</StepContent>
            </Step>
          ))}
        </Stepper>
      </FormSection>
    </Center>
  );
}

/**
 * Takes the first row for the CPF. The default `[]` covers the time before an answer and the case
 * without a CPF, where no query is made.
 */
function Seller({ cpf }: { cpf: string | null }) {
  // Without a CPF the condition would be left out, and the first of all users taken for the seller.
  const { answer: [user] = [], busy } = useLoad(
    () => (cpf ? usersStore.scope().include({ seller: "store" }).where({ cpf }).rows() : undefined),
    [cpf],
  );
  // A user without seller or store still gets all the lines, the store ones with undefined values.
  const store = user?.seller?.store;
  return (
    <Facts
      title="Vendedor"
      missing={busy ? "Buscando dados do vendedor..." : "Vendedor não identificado"}
      lines={
        user && {
          ID: user.id,
          CPF: user.cpf,
          Nome: user.name,
          Email: user.email,
          DDD: store?.ddd,
          "ID Loja": store?.id,
          "ID Rede": store?.merchantId,
          CNPJ: store?.cnpj,
          "Nome Loja": store?.name,
        }
      }
    />
  );
}

interface FactsProps {
  title: string;
  /**
   * Label to value, drawn in insertion order; labels that look like whole numbers would be moved
   * to the front by the language.
   */
  lines?: Record<string, ReactNode>;
  /** Stands in the place of the lines. */
  missing?: string;
}

function Facts({ title, lines, missing }: FactsProps) {
  return (
    <FormSection md={4} span padding={false}>
      {lines ? (
        <Box sx={{ p: 1 }}>
          <DetailLines title={title} striped>
            {Object.entries(lines).map(([label, value]) => (
              <DetailLine key={label} label={label} value={value} />
            ))}
          </DetailLines>
        </Box>
      ) : (
        <Typography align="center" color="textSecondary" sx={{ p: 5 }}>
          {missing}
        </Typography>
      )}
    </FormSection>
  );
}

/**
 * A text ends the recursion; a list of pairs becomes a bordered table whose values are drawn the
 * same way, so `[["a", "x"], ["b", [["c", "y"]]]]` gives two lines, the second holding a table of
 * one. Names are React keys and must differ within one list.
 */
function Document({ value }: { value: Shown }) {
  if (typeof value === "string") return <span style={{ overflowWrap: "anywhere" }}>{value}</span>;
  return (
    <Box sx={{ border: 1, borderColor: "divider", bgcolor: "background.paper" }}>
      <DetailLines striped>
        {value.map(([name, member]) => (
          <DetailLine key={name} label={name} value={<Document value={member} />} />
        ))}
      </DetailLines>
    </Box>
  );
}
